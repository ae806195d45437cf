/*
 * Shows a customer who cannot refer yet how many deliveries are done, and offers a button to go
 * shopping. The referral data go on to the surrounding frame, and the progress line is derived
 * from the same input. The click is only emitted: where it leads is up to the parent.
 */
import { Component, computed, input, output } from '@angular/core';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaText } from '../../../shared/text/vexa-text';
import type { ReferrerInfo } from '../refer.records';
import { ReferrerFrame } from './referrer-frame';

/** For who has to receive some deliveries first. */
@Component({
  selector: 'referrer-not-eligible-landing',
  imports: [ReferrerFrame, SaImpression, VexaButton, VexaIcon, VexaText],
  template: `
    <referrer-frame
      showSubHeading
      [referrerInfo]="referrerInfo()"
      saImpression
      saObjectName="referrer_not_eligible"
      saEventName="screen_view"
    >
      @if (claimCurrentDeliveryInfo(); as text) {
        <div class="aboveImage">
          <vexa-icon name="TICK" />
          <vexa-text type="b1Bold">{{ text }}</vexa-text>
        </div>
      }
      <vexa-button
        class="mainButton"
        text="Yayy, start shopping!"
        textType="bt2"
        saObjectName="yay_start_shopping_button"
        saObjectValue="start_shopping"
        saEventName="button_click"
        (handleClick)="handleStartShoppingClick.emit()"
      />
    </referrer-frame>
  `,
  styles: `
    .aboveImage {
      display: flex;
      gap: var(--vexa-space-small);
      align-items: center;
      color: var(--vexa-color-positive);
    }
  `,
})
export class ReferrerNotEligibleLanding {
  readonly referrerInfo = input.required<ReferrerInfo>();
  /**
   * Carries no value. The referrer layout answers it by going to the category list.
   */
  readonly handleStartShoppingClick = output<void>();

  protected readonly claimCurrentDeliveryInfo = computed(() => {
    const { deliveryInfo } = this.referrerInfo();
    if (!deliveryInfo) return '';
    return `${deliveryInfo.successfulDelivery} / ${deliveryInfo.totalRequiredDelivery} completed`;
  });
}
