/*
 * Shows a customer the landing that fits their referral data and sends the invitations they start
 * from it. The template tests eligibility first and an exhausted referral count second, and shows
 * the loader while there is no data. The landings only emit clicks: the handlers here turn them
 * into a message and share options, and pass both to the share service. The message texts come
 * from the settings, with the referral code put in where there is one. While the page is in front,
 * a timer makes sure that the loader does not stay for good.
 */
import { Component, computed, inject, input } from '@angular/core';
import { takeUntil, timer } from 'rxjs';
import { ErrorService } from '../../../core/analytics/error.service';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import { TOAST_TEXTS } from '../../../core/constants/toast-texts';
import type { ShareOptions } from '../../../core/native/one-link';
import { SocialShareService } from '../../../core/native/social-share.service';
import { RouterService } from '../../../core/navigation/router.service';
import { isEmpty } from '../../../core/text/records';
import { ToastService } from '../../../core/ui/toast.service';
import { whileInFront } from '../../../core/ui/while-in-front';
import { VexaNavigationLoader } from '../../../shared/navigation-loader/vexa-navigation-loader';
import type { ReferrerInfo } from '../refer.records';
import { INVITATION_WITHOUT_GIFT, invitationWith } from './invitation';
import { ReferrerExhaustedLanding } from './referrer-exhausted-landing';
import { ReferrerLanding } from './referrer-landing';
import { ReferrerNotEligibleLanding } from './referrer-not-eligible-landing';

/**
 * In milliseconds: how long the loader may wait for data before the customer is led away.
 */
const PATIENCE_MS = 2000;
/**
 * Has to match the marker in the settings text letter for letter. As a plain string pattern it
 * replaces the first occurrence and leaves later ones as they are.
 */
const CODE_PLACE = '$COUPON_CODE';

@Component({
  selector: 'referrer-layout',
  imports: [
    ReferrerExhaustedLanding,
    ReferrerLanding,
    ReferrerNotEligibleLanding,
    VexaNavigationLoader,
  ],
  template: `
    @if (referrerData(); as info) {
      @if (!info.isReferrerEligible) {
        <referrer-not-eligible-landing
          [referrerInfo]="info"
          (handleStartShoppingClick)="routerService.goToCategoryListPage()"
        />
      } @else if (info.maxReferralCountExhausted) {
        <referrer-exhausted-landing
          [referrerInfo]="info"
          (handleShareAnywayClick)="handleShareAnywayClick()"
        />
      } @else {
        <referrer-landing
          [referrerInfo]="info"
          (handleWhatsappShareClick)="handleWhatsappShareClick()"
          (handleOtherShareClick)="handleOtherShareClick()"
        />
      }
    } @else {
      <vexa-navigation-loader />
    }
  `,
})
export class ReferrerLayout {
  protected readonly routerService = inject(RouterService);
  private readonly errorService = inject(ErrorService);
  private readonly settingsService = inject(SettingsService);
  private readonly socialShareService = inject(SocialShareService);
  private readonly toastService = inject(ToastService);

  readonly referrerData = input<ReferrerInfo | null>();

  /**
   * Follows the input, so a share takes the code of the data shown at that moment. It is empty
   * while there is no data and when the data bring no code.
   */
  private readonly code = computed(() => this.referrerData()?.referralCode ?? '');

  constructor() {
    whileInFront(() => {
      // An error has a page of its own, which tries again here.
      const wait = timer(PATIENCE_MS)
        .pipe(takeUntil(this.errorService.errorState$))
        .subscribe(() => {
          // The input is read when the timer fires, not when it starts: data that came after 1500
          // ms, say, keep the customer on this page.
          if (!isEmpty(this.referrerData())) return;
          void this.toastService.present(TOAST_TEXTS.SOME_THING_WENT_WRONG);
          void this.routerService.handleUserFirstLoadFlow(true);
        });
      // Without this a timer started here could still show its toast and navigate after the
      // customer has moved on to another page.
      return () => wait.unsubscribe();
    });
  }

  /**
   * Tries WhatsApp first and falls back to the other ways of sharing when it cannot be used. The
   * options differ by route, so the two outcomes can be told apart.
   */
  protected async handleWhatsappShareClick(): Promise<void> {
    if (await this.socialShareService.canShareOverWhatsApp()) {
      const options = invitationWith(this.code(), 'share_via_whatsapp');
      // Bold, in WhatsApp.
      await this.socialShareService.shareViaWhatsapp(this.message(`*${this.code()}*`), options);
      return;
    }
    // Not awaited, so the fallback opens without waiting for the toast.
    void this.toastService.present('Whatsapp not found!', { cssClass: 'vexaToastUpperBottom' });
    await this.share(
      this.message(this.code()),
      invitationWith(this.code(), 'share_via_other_options_after_whatsapp_not_found'),
    );
  }

  protected handleOtherShareClick(): Promise<void> {
    const options = invitationWith(this.code(), 'share_via_other_options');
    return this.share(this.message(this.code()), options);
  }

  protected handleShareAnywayClick(): Promise<void> {
    return this.share(
      this.textOf(SETTINGS_KEYS.SOCIAL_SHARE_MESSAGE_WITHOUT_COUPON),
      INVITATION_WITHOUT_GIFT,
    );
  }

  /**
   * Tests the code itself and not the argument: without a code the WhatsApp handler passes "**",
   * which would count as text. With the code HI0001 that handler passes "*HI0001*", and this lands
   * where the marker stood.
   */
  private message(shownCode: string): string {
    if (!this.code()) return this.textOf(SETTINGS_KEYS.SOCIAL_SHARE_MESSAGE_WITHOUT_COUPON);
    // A function, since a plain text may hold "$&" and the like.
    return this.textOf(SETTINGS_KEYS.SOCIAL_SHARE_MESSAGE).replace(CODE_PLACE, () => shownCode);
  }

  private textOf(key: 'socialShareMessage' | 'socialShareMessageWithoutCoupon'): string {
    // A setting that is absent or has no text gives an empty message instead of an exception.
    return this.settingsService.getSettingsValue(key)?.text ?? '';
  }

  /**
   * A rejection ends here, so the promise that the handlers return resolves whether or not
   * anything was shared.
   */
  private async share(message: string, options: ShareOptions): Promise<void> {
    // Where nothing can be shared, the service has already offered the link to copy.
    await this.socialShareService.shareViaAllOtherMethods(message, options).catch(() => undefined);
  }
}
