/*
 * Decides, a second after the page has come to the front, whether a customer who has just ordered
 * sees the referral sheet or is asked for a review. The referral signal drives the template:
 * content opens the modal, null or undefined removes it. Both ways out of the sheet go through
 * ModalService, and the modal's handleClose then leads to endReferral.
 */
import { Component, inject, signal } from '@angular/core';
import { NudgeService } from '../../../core/analytics/nudge.service';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import { PlatformService } from '../../../core/native/platform.service';
import type { NavigationTarget } from '../../../core/navigation/navigation-target';
import { RouterService } from '../../../core/navigation/router.service';
import { BottomNavService } from '../../../core/ui/bottom-nav.service';
import { ModalService } from '../../../core/ui/modal.service';
import { whileInFront } from '../../../core/ui/while-in-front';
import { VexaModal } from '../../../shared/modal/vexa-modal';
import { OrderClosingService } from '../../checkout/order-closing.service';
import { AppReviewService } from './app-review.service';
import { type ReferralNudge, ReferrerBottomSheet } from './referrer-bottom-sheet';

const LOOK_AROUND_MS = 1000;
const REFERRAL_NUDGE = 'shareReferral';

/** After an order: invite friends, or else rate the app. */
@Component({
  selector: 'post-order-prompt',
  imports: [ReferrerBottomSheet, VexaModal],
  template: `
    @if (referral(); as content) {
      <vexa-modal hideHeaderPin (handleClose)="endReferral()">
        <referrer-bottom-sheet
          [referrerModalContent]="content"
          (handleCloseClick)="modalService.closeModal()"
          (handlePrimaryCTAClick)="follow($event)"
        />
      </vexa-modal>
    }
  `,
})
export class PostOrderPrompt {
  protected readonly modalService = inject(ModalService);
  private readonly routerService = inject(RouterService);
  private readonly nudgeService = inject(NudgeService);
  private readonly platformService = inject(PlatformService);
  private readonly settingsService = inject(SettingsService);
  private readonly appReviewService = inject(AppReviewService);
  private readonly orderClosing = inject(OrderClosingService);
  private readonly bottomNavService = inject(BottomNavService);

  protected readonly referral = signal<ReferralNudge | null | undefined>(null);
  /**
   * Tells endReferral whether the sheet was left through its main button, in which case the hint
   * in the bottom navigation is left out.
   */
  private isFollowed = false;

  constructor() {
    whileInFront(() => {
      const wait = setTimeout(() => void this.prompt(), LOOK_AROUND_MS);
      // Cancels the pending prompt, so leaving within the second neither opens anything nor uses
      // up the new order.
      return () => clearTimeout(wait);
    });
  }

  protected follow(target?: NavigationTarget): void {
    this.isFollowed = true;
    // The flag must be set before this, because closing leads to endReferral, which reads it.
    this.modalService.closeModal();
    this.routerService.navigateToTarget(target);
  }

  protected endReferral(): void {
    this.referral.set(null);
    // Shows where to find it later.
    if (!this.isFollowed) this.bottomNavService.tooltipToggle$.next('profile');
  }

  private async prompt(): Promise<void> {
    // Stands before takeNewOrder, so that a landing from elsewhere doesn't touch the mark of a new
    // order.
    if (!this.routerService.getQueryParams()['fromOrderSuccess']) return;
    // The address keeps saying so, also after a restart.
    if (!this.orderClosing.takeNewOrder()) return;
    // Left over from an earlier sheet, it would suppress the hint for this one.
    this.isFollowed = false;
    if (await this.nudgeService.shouldShowNudge(REFERRAL_NUDGE)) {
      // A due referral rules out the review for this order, as that is asked for in the other
      // branch.
      this.referral.set(this.nudgeService.getNudgeData<ReferralNudge>(REFERRAL_NUDGE)?.nudgeData);
    } else if (
      this.platformService.isDeviceBuild() &&
      this.settingsService.getSettingsValue(SETTINGS_KEYS.ENABLE_APP_RATING, false)
    ) {
      void this.appReviewService.openReviewModal();
    }
  }
}
