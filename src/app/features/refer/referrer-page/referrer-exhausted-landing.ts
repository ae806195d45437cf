/*
 * Lays out the page for a referrer with nothing left to give: the shared frame with its
 * subheading, the claim status, and a button to share the app all the same. It reads the info it
 * is given and passes the tap up; the sharing itself is left to the parent.
 */
import { Component, computed, input, output } from '@angular/core';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { VexaButton } from '../../../shared/button/vexa-button';
import type { ReferrerInfo } from '../refer.records';
import { ClaimStatus } from './claim-status';
import { ReferrerFrame } from './referrer-frame';

/** For whose vouchers have all been claimed. */
@Component({
  selector: 'referrer-exhausted-landing',
  imports: [ClaimStatus, ReferrerFrame, SaImpression, VexaButton],
  template: `
    <referrer-frame
      showSubHeading
      [referrerInfo]="referrerInfo()"
      saImpression
      saObjectName="refer_exhausted"
      saEventName="screen_view"
    >
      <claim-status [referrerInfo]="referrerInfo()" [lead]="20" [hasInfo]="hasVoucherLeft()" />
      <vexa-button
        class="mainButton"
        text="Share Quellfair anyway!"
        textType="bt2"
        icon="SHARE"
        saObjectName="share_anyway_button"
        saObjectValue="share"
        saEventName="button_click"
        (handleClick)="handleShareAnywayClick.emit()"
      />
    </referrer-frame>
  `,
})
export class ReferrerExhaustedLanding {
  readonly referrerInfo = input.required<ReferrerInfo>();
  readonly handleShareAnywayClick = output<void>();

  /**
   * True as soon as one voucher is unclaimed, which keeps the info button beside the count. If all
   * are claimed, or the list is missing or empty, it is false and the button goes.
   */
  protected readonly hasVoucherLeft = computed(
    () => this.referrerInfo().claimStatus?.some(({ isClaimed }) => !isClaimed) ?? false,
  );
}
