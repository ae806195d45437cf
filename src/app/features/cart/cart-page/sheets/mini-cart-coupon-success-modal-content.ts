/*
 * Draws the message shown after a coupon is applied: three lines of text from the parent between a
 * cross and a "YAY!" button. Both buttons emit the same closeModal event and differ in the value
 * they report, "cross" or "yay", so the reports show which one was used. There is no state of its
 * own, and removing the modal is left to the parent.
 */
import { Component, input, output } from '@angular/core';
import { SaClick } from '../../../../core/analytics/sa-click';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { VexaText } from '../../../../shared/text/vexa-text';

/** Celebrates a coupon that was applied from the mini cart. */
@Component({
  selector: 'mini-cart-coupon-success-modal-content',
  imports: [SaClick, VexaIcon, VexaText],
  template: `
    <button
      type="button"
      class="iconButton cross"
      aria-label="Close"
      saClick
      saEventName="button_click"
      saObjectName="cross"
      saObjectValue="cross"
      [saAttributeList]="attributes"
      (click)="closeModal.emit()"
    >
      <vexa-icon name="cross" />
    </button>
    <vexa-text class="muted" type="b2Medium">{{ title() }}</vexa-text>
    <vexa-text type="h2Black">{{ description() }}</vexa-text>
    <vexa-text type="b2Medium">{{ subtitle() }}</vexa-text>
    <button
      type="button"
      class="yay"
      saClick
      saEventName="button_click"
      saObjectName="cross"
      saObjectValue="yay"
      [saAttributeList]="attributes"
      (click)="closeModal.emit()"
    >
      <vexa-text type="bt2">YAY!</vexa-text>
    </button>
  `,
  styles: `
    :host {
      position: relative;
      display: grid;
      gap: var(--vexa-space-small);
      justify-items: center;
      padding: 56px var(--vexa-space-medium) var(--vexa-space-medium);
      text-align: center;
    }
    .cross {
      --vexa-icon-color: var(--vexa-color-text-muted);
      --vexa-icon-font-size: 16px;

      position: absolute;
      top: 6px;
      right: 2px;
    }
    .muted {
      --vexa-text-color: var(--vexa-color-text-muted);
    }
    .yay {
      min-width: 120px;
      min-height: var(--vexa-touch-target);
      color: var(--vexa-color-positive);
    }
  `,
})
export class MiniCartCouponSuccessModalContent {
  /**
   * The three texts may be missing. Angular's interpolation draws null and undefined as empty
   * text, so the element stays in the layout without words.
   */
  readonly title = input<string | null>();
  readonly description = input<string | null>();
  readonly subtitle = input<string | null>();
  readonly closeModal = output<void>();

  /**
   * Built once and shared by both buttons: a list with the single JSON text
   * {"reference_modal":"cart_page"}. As a field it stays the same array between checks, so the two
   * bindings don't change.
   */
  protected readonly attributes = [JSON.stringify({ reference_modal: 'cart_page' })];
}
