/*
 * Shows the introduction to a new customer as a page of its own. Media from the store reaches the
 * layout as a signal, and the status bar is recoloured on entering the page.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ViewDidEnter } from '@ionic/angular';
import { PlatformService } from '../../core/native/platform.service';
import { OnboardingLayout } from './onboarding-layout';
import { OnboardingAdapter } from './onboarding.adapter';

const STATUS_BAR_COLOUR = '#ffffff';

@Component({
  selector: 'onboarding-page',
  imports: [OnboardingLayout],
  template: `<onboarding-layout [onboardingMedia]="onboardingMedia()" />`,
})
export class OnboardingPage implements ViewDidEnter {
  private readonly platformService = inject(PlatformService);

  /**
   * Undefined until a first value arrives; the subscription ends with the page.
   */
  protected readonly onboardingMedia = toSignal(inject(OnboardingAdapter).onboardingMedia$);

  /**
   * Ionic can keep a page alive in its outlet, so this runs on each entry, not just on creation.
   */
  ionViewDidEnter(): void {
    void this.platformService.setStatusBarCustom(STATUS_BAR_COLOUR, true);
  }
}
