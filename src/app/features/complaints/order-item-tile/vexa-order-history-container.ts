import { Component, booleanAttribute, input } from '@angular/core';
import type { OrderItem } from '../../orders/orders.records';
import type { RefundedOrderDetail } from '../complaints.records';
import { VexaOrderHistoryProductTile } from './vexa-order-history-product-tile';

/**
 * An ordered item as one row. A screen that can't offer it dims it through `--order-tile-name-color`,
 * `--order-tile-image-opacity` and `--order-tile-text-color`.
 */
@Component({
  selector: 'vexa-order-history-container',
  imports: [VexaOrderHistoryProductTile],
  template: `
    <vexa-order-history-product-tile
      [order]="order()"
      [issueLabel]="issueLabel()"
      [instantRefundInfo]="instantRefundInfo()"
      [isComplaintRefund]="isComplaintRefund()"
      [sku_name]="sku_name()"
    />
  `,
  styles: ':host { display: block; }',
})
export class VexaOrderHistoryContainer {
  readonly order = input<OrderItem | null>();
  readonly issueLabel = input<string | null>();
  readonly instantRefundInfo = input<RefundedOrderDetail | null>();
  readonly isComplaintRefund = input(false, { transform: booleanAttribute });
  readonly sku_name = input<string | null>();
  /** Nothing that is shown depends on these two. */
  readonly date = input<string | null>();
  readonly sku_item_id = input<number | null>();
}
