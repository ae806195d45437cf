/*
 * Shows the item with its price and quantity above a button that confirms the cancellation.
 * Nothing is cancelled here: the button emits handleConfirmation, the parent does the work, and
 * its progress comes back through the cancelling input as the button's loading state.
 */
import { Component, booleanAttribute, computed, input, output } from '@angular/core';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaText } from '../../../shared/text/vexa-text';
import { ORDERS_ANALYTICS } from '../constants/orders';
import { OrderProductTile } from '../order-product-tile/order-product-tile';
import type { OrderItem } from '../orders.records';
import { withReferenceModal } from './sheet-attributes';

export const ORDER_CANCEL_TEXTS = {
  TITLE: 'Do you want to proceed?',
  SUBTITLE: 'Cancellation amount will instantly reflect in your wallet balance',
  CONFIRM_CANCEL: 'Confirm Cancel',
} as const;

/** Asks before an item is cancelled. */
@Component({
  selector: 'order-cancel-confirm',
  imports: [OrderProductTile, VexaButton, VexaText],
  template: `
    <header>
      <vexa-text type="h5Bold" role="heading" aria-level="2">{{ texts.TITLE }}</vexa-text>
      <vexa-text class="subtitle" type="b3Regular">{{ texts.SUBTITLE }}</vexa-text>
    </header>
    <order-product-tile
      showPriceInfo
      [skuData]="order().skuInfo"
      [quantity]="order().scheduledQuantity"
      [allowItemClick]="false"
    />
    <vexa-button
      class="mainButton negative"
      textType="bt2"
      [text]="texts.CONFIRM_CANCEL"
      [loading]="cancelling()"
      [saEventName]="click.EVENT_NAME"
      [saObjectName]="click.OBJECT_NAME"
      [saAttributeList]="saAttributeList()"
      (handleClick)="handleConfirmation.emit()"
    />
  `,
  styleUrl: './order-sheet.css',
})
export class OrderCancelConfirm {
  /**
   * Required, because the template reads fields of the order without a null check.
   */
  readonly order = input.required<OrderItem>();
  readonly cancelling = input(false, { transform: booleanAttribute });
  readonly attributeList = input<readonly string[] | null>();
  /**
   * Carries no data, as the parent supplied the order itself.
   */
  readonly handleConfirmation = output<void>();

  /**
   * A template reaches only members of its class, so the module's constants are repeated as
   * fields.
   */
  protected readonly texts = ORDER_CANCEL_TEXTS;
  protected readonly click = ORDERS_ANALYTICS.CLICK.CANCEL_CONFIRM;
  /**
   * A missing or empty list gives an empty list, and withReferenceModal is called only with at
   * least one entry.
   */
  protected readonly saAttributeList = computed(() =>
    this.attributeList()?.length ? withReferenceModal(this.attributeList(), 'confirm_cancel') : [],
  );
}
