/*
 * Works out what the row of one ordered item shows: its picture, a status chip, the refund and the
 * quantities. Each part is computed from the inputs, partly by asking OrderService, and is empty
 * when there is nothing to tell. The parts don't depend on each other, so a missing refund doesn't
 * affect the chip.
 */
import { Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaText } from '../../../shared/text/vexa-text';
import { OrderService } from '../../orders/order.service';
import type { OrderItem } from '../../orders/orders.records';
import type { RefundedOrderDetail } from '../complaints.records';

@Component({
  selector: 'vexa-order-history-product-tile',
  imports: [VexaIcon, VexaImage, VexaText],
  templateUrl: './vexa-order-history-product-tile.html',
  styleUrl: './vexa-order-history-product-tile.css',
})
export class VexaOrderHistoryProductTile {
  private readonly orderService = inject(OrderService);

  readonly order = input<OrderItem | null>();
  readonly issueLabel = input<string | null>();
  readonly instantRefundInfo = input<RefundedOrderDetail | null>();
  readonly isComplaintRefund = input(false, { transform: booleanAttribute });
  /** Without it no quantities are shown. */
  readonly sku_name = input<string | null>();

  protected readonly skuImageSrc = computed(() =>
    this.orderService.getPrimaryImageFromSku(this.order()?.skuInfo),
  );
  /** Only what is out of the ordinary gets a chip. */
  protected readonly chip = computed(() => {
    const order = this.order();
    const status = order && this.orderService.getOrderItemStatus(order);
    // Other status types yield no chip, and neither does an info or warning without a text.
    const isShown = status?.statusType === 'info' || status?.statusType === 'warning';
    return isShown && status.statusText ? status : null;
  });
  protected readonly refund = computed(() => {
    const { refund_amount, days_extended } = this.instantRefundInfo() ?? {};
    // The amount wins: '₹49.00' with '2 days' gives '₹49.00', while a null amount with '1 day'
    // gives '1 day'. An empty amount falls through as well, which `??` wouldn't do.
    return refund_amount || days_extended;
  });
  protected readonly quantities = computed(() => {
    const order = this.order();
    // Null means no quantities at all; an empty scheduled text below means that only the delivered
    // one counts.
    if (!order || !this.sku_name()) return null;
    return {
      delivered: order.deliveredQuantity,
      scheduled: this.orderService.isOrderTooltipRequired(order) ? order.scheduledQuantity : '',
    };
  });
}
