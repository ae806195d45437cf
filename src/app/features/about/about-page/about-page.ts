/*
 * Connects the about state to its layout: it asks for the data on creation and hands loading flag,
 * banner and widgets down as signals.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AboutAdapter } from '../about.adapter';
import { AboutLayout } from './about-layout';

@Component({
  selector: 'about-page',
  imports: [AboutLayout],
  template: `
    <about-layout [showLoader]="isLoading()" [bannerImage]="bannerImage()" [widgets]="widgets()" />
  `,
})
export class AboutPage {
  private readonly aboutAdapter = inject(AboutAdapter);

  /**
   * A store selection emits on subscription, so these signals need no initial value; a source that
   * stayed silent would throw here.
   */
  protected readonly isLoading = toSignal(this.aboutAdapter.isLoading$, { requireSync: true });
  protected readonly bannerImage = toSignal(this.aboutAdapter.bannerImage$, { requireSync: true });
  protected readonly widgets = toSignal(this.aboutAdapter.widgets$, { requireSync: true });

  constructor() {
    // Each new instance of the page fetches again, even if the store already holds widgets.
    this.aboutAdapter.fetchAboutData();
  }
}
