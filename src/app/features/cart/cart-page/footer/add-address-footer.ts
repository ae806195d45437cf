/*
 * Shows the place found for the customer and offers two ways on: changing it on the map or
 * completing its details, both left to the parent as events. The address text is derived from the
 * look-up's answer. With shouldShowBackground the host gets the class "joined", which draws the
 * strip's colour beside the round corners. That drawing is positioned absolutely, so it aligns
 * with the nearest positioned ancestor, and it lets taps through.
 */
import { Component, booleanAttribute, computed, input, output } from '@angular/core';
import { SaImpression } from '../../../../core/analytics/sa-impression';
import { readPath } from '../../../../core/text/records';
import { VexaButton } from '../../../../shared/button/vexa-button';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { VexaText } from '../../../../shared/text/vexa-text';

/** Asks to complete the address of the place where the app found the customer. */
@Component({
  selector: 'add-address-footer',
  imports: [SaImpression, VexaButton, VexaIcon, VexaText],
  template: `
    <div
      class="place"
      saImpression
      saEventName="add_address_footer_v2_impression"
      saObjectName="add_address_footer_v2"
    >
      <vexa-text type="b1Bold">Your delivery location is</vexa-text>
      <div class="row">
        <vexa-icon name="LOCATION_V2" />
        <vexa-text class="address" type="b3Regular" truncate>{{ address() }}</vexa-text>
        <button type="button" (click)="handleGotoMapPage.emit()">
          <vexa-text type="bt5">Change</vexa-text>
        </button>
      </div>
    </div>
    <vexa-button
      class="mainButton"
      text="Complete address details"
      textType="bt2"
      (handleClick)="handleSelectAddressType.emit()"
    />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--vexa-space-regular);
      padding-block: var(--vexa-space-medium);
    }
    /* The strip's colour shows beside the footer's round corners, and nowhere else. */
    :host(.joined)::before {
      --radius: var(--vexa-border-radius-large);
      --outside: transparent var(--radius), var(--vexa-mini-cart-bg-color) var(--radius);

      position: absolute;
      inset: 0 0 auto;
      height: var(--radius);
      background:
        radial-gradient(circle at right bottom, var(--outside)) left / var(--radius) no-repeat,
        radial-gradient(circle at left bottom, var(--outside)) right / var(--radius) no-repeat;
      content: '';
      pointer-events: none;
    }
    .row {
      --vexa-icon-font-size: 20px;
      --vexa-icon-color: var(--vexa-color-brand);

      display: flex;
      gap: var(--vexa-space-small);
      align-items: center;
    }
    .address {
      --vexa-text-truncate-line-count: 2;
      --vexa-text-color: var(--vexa-color-text-secondary);

      flex: 1;
    }
    button {
      min-height: var(--vexa-touch-target);
      color: var(--vexa-color-positive);
    }
  `,
  host: { '[class.joined]': 'shouldShowBackground()' },
})
export class AddAddressFooter {
  /** The answer of the last look-up of a place. */
  readonly reverseGeocodeData = input<unknown>();
  /** Joins the footer to the mini cart's strip above it. */
  readonly shouldShowBackground = input(false, { transform: booleanAttribute });
  /**
   * Emitted by the main button without a value: the type itself is still to be chosen elsewhere.
   */
  readonly handleSelectAddressType = output<void>();
  readonly handleGotoMapPage = output<void>();

  /**
   * Has three results: "Loading..." while there is no answer, the address once it is there, and an
   * empty text for an answer from which no address can be read.
   */
  protected readonly address = computed(() => {
    const place = this.reverseGeocodeData();
    if (!place) return 'Loading...';
    // The fallback covers only null and undefined, so the row keeps its place without a text and
    // doesn't go back to "Loading...", which would promise an answer that has already come.
    return readPath(place, 'locationDetails.googleAddress', 'Empty name in path') ?? '';
  });
}
