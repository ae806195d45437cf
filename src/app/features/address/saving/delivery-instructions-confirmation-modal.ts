/*
 * Draws how far a save is and reports an impression as each stage begins. The parent drives it
 * with two flags: the loader shows while `isLoading` is true, the tick shows once `isLoading` is
 * false and `success` true, and with both false nothing is drawn. Two effects follow the same
 * flags and hand their entry to `report`, which adds the flow parameters.
 */
import { Component, effect, inject, input, untracked } from '@angular/core';
import { RudderService } from '../../../core/analytics/rudder.service';
import type { AddressFlowParams } from '../address-flow-params';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaLoader } from '../../../shared/loader/vexa-loader';
import { VexaText } from '../../../shared/text/vexa-text';
import { DELIVERY_CONFIRMATION_CONSTANTS } from '../constants/address';
import { ADDRESS_ANALYTICS } from '../constants/address-analytics';

const { HOLD_MODAL, ADDRESS_SAVED_MODAL } = ADDRESS_ANALYTICS.IMPRESSION;

/** In a central modal: how far a save is. */
@Component({
  selector: 'delivery-instructions-confirmation-modal',
  imports: [VexaIcon, VexaLoader, VexaText],
  template: `
    @if (isLoading()) {
      <vexa-loader />
      <vexa-text type="h5Bold">{{ texts.IN_PROGRESS.HEADING }}</vexa-text>
      <vexa-text type="b2Regular">{{ texts.IN_PROGRESS.SUBHEADING }}</vexa-text>
    } @else if (success()) {
      <vexa-icon name="tick" />
      <vexa-text type="h5Bold">{{ texts.COMPLETION.HEADING }}</vexa-text>
      <vexa-text type="b2Regular">{{ texts.COMPLETION.SUBHEADING }}</vexa-text>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--vexa-space-small);
      justify-items: center;
      min-height: 200px;
      padding: var(--vexa-space-extra-large) var(--vexa-space-large);
      align-content: center;
      text-align: center;
    }
    vexa-loader {
      --vexa-loader-width: 64px;
      --vexa-loader-height: 64px;
      --vexa-loader-border-width: 4px;
    }
    vexa-icon {
      --vexa-icon-font-size: 24px;
      --vexa-icon-color: var(--vexa-color-on-dark);
      --vexa-icon-wrapper-size: 56px;

      margin-bottom: var(--vexa-space-small);
      border-radius: 50%;
      background: var(--vexa-color-positive);
    }
  `,
})
export class DeliveryInstructionsConfirmationModal {
  private readonly rudderService = inject(RudderService);

  readonly isLoading = input(false);
  readonly success = input(false);
  readonly saContextHasAddress = input<AddressFlowParams>();

  protected readonly texts = DELIVERY_CONFIRMATION_CONSTANTS;

  /**
   * The effects are set up here because `effect` needs an injection context; both end with the
   * component.
   */
  constructor() {
    effect(() => {
      // `untracked` keeps the flow parameters that `report` reads from becoming a dependency.
      // Otherwise a new parameters object during loading would send the same impression again.
      if (this.isLoading()) untracked(() => this.report(HOLD_MODAL));
    });
    effect(() => {
      // Follows `success` alone, so a second report needs the flag to go back to false and then to
      // true.
      if (this.success()) untracked(() => this.report(ADDRESS_SAVED_MODAL));
    });
  }

  /**
   * Without flow parameters `JSON.stringify` yields undefined, so `attribute1` then carries no
   * text.
   */
  private report(entry: { OBJECT_NAME: string; EVENT_NAME: string }): void {
    this.rudderService.trackImpression({
      object_name: entry.OBJECT_NAME,
      event_name: entry.EVENT_NAME,
      attribute1: JSON.stringify(this.saContextHasAddress()),
    });
  }
}
