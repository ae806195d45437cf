import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ViewDidEnter } from '@ionic/angular';
import { StartUp } from '../../../core/session/session-ports';
import { AboutAdapter } from '../about.adapter';
import { AboutLayout } from './about-layout';

@Component({
  selector: 'about-page',
  imports: [AboutLayout],
  template: `
    <about-layout [showLoader]="isLoading()" [bannerImage]="bannerImage()" [widgets]="widgets()" />
  `,
})
export class AboutPage implements ViewDidEnter {
  private readonly aboutAdapter = inject(AboutAdapter);

  protected readonly isLoading = toSignal(this.aboutAdapter.isLoading$, { requireSync: true });
  protected readonly bannerImage = toSignal(this.aboutAdapter.bannerImage$, { requireSync: true });
  protected readonly widgets = toSignal(this.aboutAdapter.widgets$, { requireSync: true });

  private readonly startUp = inject(StartUp);

  constructor() {
    this.aboutAdapter.fetchAboutData();
  }

  ionViewDidEnter(): void {
    // News in a message start the app here.
    this.startUp.endLandingPageRendering$.next();
  }
}
