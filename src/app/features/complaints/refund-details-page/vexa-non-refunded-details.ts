/*
 * Draws a bordered row with an HTML title and a button, and nothing at all when the input is null,
 * undefined or has an empty title. The border and button colours come from the details; where one
 * is missing, the stylesheet's negative colour stays. A press does not navigate here: it hands the
 * url to the parent.
 */
import { Component, input, output } from '@angular/core';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaText } from '../../../shared/text/vexa-text';
import type { NonRefundedDetails } from '../complaints.records';

/** Which complaints brought no refund, and where to go about them. */
@Component({
  selector: 'vexa-non-refunded-details',
  imports: [VexaIcon, VexaText],
  template: `
    @if (nonRefundedDetails(); as details) {
      @if (details.title) {
        <div class="box" [style.border-color]="details.border_colour">
          <vexa-text type="b3Regular" [innerHtmlString]="details.title" />
          <button
            type="button"
            class="b3Bold"
            [style.color]="details.cta?.colour"
            (click)="handleCtaClick.emit(details.cta?.url)"
          >
            {{ details.cta?.title }}
            <vexa-icon [name]="details.cta?.icon_image_type" />
          </button>
        </div>
      }
    }
  `,
  styles: `
    .box {
      display: flex;
      gap: var(--vexa-space-regular);
      align-items: center;
      justify-content: space-between;
      padding: var(--vexa-space-small) var(--vexa-space-medium);
      border: 1px solid var(--vexa-color-negative);
      border-radius: var(--vexa-border-radius-medium);
      background: var(--vexa-color-surface);
    }
    button {
      display: flex;
      flex: none;
      gap: var(--vexa-space-tiny);
      align-items: center;
      max-width: 45%;
      min-height: var(--vexa-touch-target);
      color: var(--vexa-color-negative);
    }
  `,
})
export class VexaNonRefundedDetails {
  /**
   * It has no default, so it is undefined until the parent binds it; the template's outer check
   * covers that as well as null.
   */
  readonly nonRefundedDetails = input<NonRefundedDetails | null>();
  /**
   * Emits undefined when the details carry no cta, so a listener must expect a press without a
   * url.
   */
  readonly handleCtaClick = output<string | undefined>();
}
