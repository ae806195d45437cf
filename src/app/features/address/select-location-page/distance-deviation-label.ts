/*
 * Renders one warning line from the two halves of a DeviationText, with an icon before it, and
 * reports its impression to analytics. The halves are joined without a space because the value
 * brings its own colon, as in "Your location accuracy is low: 100 metres".
 */
import { Component, input } from '@angular/core';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaText } from '../../../shared/text/vexa-text';
import { ADDRESS_ANALYTICS } from '../constants/address-analytics';
import type { DeviationText } from './deviation-text';

/** Warns that the pin stands away from where the device is. */
@Component({
  selector: 'distance-deviation-label',
  imports: [SaImpression, VexaIcon, VexaText],
  template: `
    <div class="row" role="status" saImpression [saObjectName]="names.OBJECT_NAME">
      <vexa-icon name="warning_filled" />
      <vexa-text type="b3Medium">{{ deviation().text }}{{ deviation().value }}</vexa-text>
    </div>
  `,
  styles: `
    .row {
      --vexa-icon-font-size: 16px;

      display: flex;
      gap: var(--vexa-space-small);
      align-items: center;
      justify-content: center;
      padding: var(--vexa-space-small) var(--vexa-space-medium);
      background: var(--vexa-color-warning-tint);
      color: var(--vexa-color-warning);
    }
  `,
})
export class DistanceDeviationLabel {
  /**
   * Required and without an empty state: deviationText may return undefined, so the label should
   * be rendered only when there is a text.
   */
  readonly deviation = input.required<DeviationText>();

  protected readonly names = ADDRESS_ANALYTICS.IMPRESSION.DISTANCE_DEVIATION_CALL_OUT;
}
