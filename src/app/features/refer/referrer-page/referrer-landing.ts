/*
 * Lays out the page for a referrer who can still invite friends: the code to copy, the claim
 * status and two ways to share. Copying is done here and answered with a toast, while both share
 * buttons only emit, so the parent builds and sends the invitation. The view and the copy button
 * report the same analytics attributes, worked out once from the referrer info.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { copyText } from '../../../core/native/clipboard';
import { ToastService } from '../../../core/ui/toast.service';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaText } from '../../../shared/text/vexa-text';
import type { ReferrerInfo } from '../refer.records';
import { ClaimStatus } from './claim-status';
import { ReferrerFrame } from './referrer-frame';

/** For who has vouchers to give. */
@Component({
  selector: 'referrer-landing',
  imports: [ClaimStatus, ReferrerFrame, SaClick, SaImpression, VexaButton, VexaIcon, VexaText],
  template: `
    <referrer-frame
      faqObjectName="referrer_faq"
      [referrerInfo]="referrerInfo()"
      saImpression
      saObjectName="refer_exists"
      saEventName="screen_view"
      [saObjectValue]="referrerInfo().referralCode"
      [saAttributeList]="couponCodeAttributes()"
    >
      <button
        type="button"
        class="aboveImage"
        aria-label="Copy your code"
        saClick
        saObjectName="unique_code"
        saObjectValue="copy_code"
        saEventName="button_click"
        [saAttributeList]="couponCodeAttributes()"
        (click)="handleCopyClick()"
      >
        <vexa-text type="b1Regular">Your Unique Code:</vexa-text>
        <vexa-text class="code" type="b1Bold">{{ referrerInfo().referralCode }}</vexa-text>
        <vexa-icon name="COPY_CODE" />
      </button>
      <claim-status
        [referrerInfo]="referrerInfo()"
        [hasInfo]="!!referrerInfo().referralCountInfo"
      />
      <vexa-button
        class="mainButton"
        text="Share on Whatsapp"
        textType="bt2"
        icon="WHATSAPP"
        saObjectName="share_on_whatsapp"
        saObjectValue="share"
        saEventName="button_click"
        (handleClick)="handleWhatsappShareClick.emit()"
      />
      <vexa-button
        class="quietButton"
        text="Share via other methods"
        textType="bt2"
        saObjectName="share_via_other_methods"
        saObjectValue="share"
        saEventName="button_click"
        (handleClick)="handleOtherShareClick.emit()"
      />
    </referrer-frame>
  `,
  styles: `
    .aboveImage {
      display: flex;
      gap: var(--vexa-space-small);
      align-items: center;
      min-height: var(--vexa-touch-target);
      padding-inline: var(--vexa-space-medium);
      border-radius: var(--vexa-border-radius-round);
      background: var(--vexa-color-surface);
    }
    .code {
      text-decoration: underline dashed;
      text-underline-offset: 4px;
    }
  `,
})
export class ReferrerLanding {
  private readonly toastService = inject(ToastService);

  readonly referrerInfo = input.required<ReferrerInfo>();
  /**
   * Two outputs without a payload: the parent has the referrer info already and needs to know only
   * which way was chosen.
   */
  readonly handleWhatsappShareClick = output<void>();
  readonly handleOtherShareClick = output<void>();

  /**
   * A list with a single JSON string, as the analytics attributes take a list. It is worked out
   * anew only when the referrer info changes.
   */
  protected readonly couponCodeAttributes = computed(() => {
    // The counts are optional. Without them both numbers are reported as 0, so the keys are there
    // in every report; with 2 of 5 claimed they are 2 and 5.
    const { referralCode, referralCountInfo } = this.referrerInfo();
    return [
      JSON.stringify({
        your_unique_code: referralCode || '',
        claimed_referrals: referralCountInfo?.claimedReferrals || 0,
        total_allowed_referrals: referralCountInfo?.totalAllowedReferrals || 0,
      }),
    ];
  });

  /**
   * Either outcome ends in one toast, so the customer learns of a failed copy as well.
   */
  protected async handleCopyClick(): Promise<void> {
    // Taken once before the wait, so the toast names the code that was copied even if new info
    // comes in meanwhile.
    const { referralCode } = this.referrerInfo();
    // The second handler turns a rejection into a text. Without it the await would throw, and no
    // toast would come.
    const text = await copyText(referralCode).then(
      () => `Coupon code ‘${referralCode}’ has been copied`,
      () => 'Error copying code',
    );
    // Not awaited, since nothing here depends on the toast being shown.
    void this.toastService.present(text, { cssClass: 'vexaToastUpperBottom' });
  }
}
