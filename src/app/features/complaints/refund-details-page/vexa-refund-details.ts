/*
 * Renders a heading with the total, one tile for each refunded item and a button, all within one
 * element that also carries the impression data. The item list decides whether the block exists;
 * the heading and button texts are read with optional chaining and merely stay blank when absent.
 * Tiles are tracked by position, so a reordered list updates the existing tiles in place.
 */
import { Component, computed, input, output } from '@angular/core';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { VexaText } from '../../../shared/text/vexa-text';
import { COMPLAINT_ANALYTICS } from '../complaint-analytics';
import type { RefundSection } from '../complaints.records';
import { VexaOrderHistoryContainer } from '../order-item-tile/vexa-order-history-container';
import type { RefundedItem } from './refunded-items';

/** What went back into the wallet, item by item. */
@Component({
  selector: 'vexa-refund-details',
  imports: [SaImpression, VexaOrderHistoryContainer, VexaText],
  template: `
    @if (refundedOrderDetails().length) {
      <div
        class="refunds"
        saImpression
        saObjectValue="wallet_refund"
        [saEventName]="names.EVENT_NAME"
        [saObjectName]="names.OBJECT_NAME"
        [saAttributeList]="attributes()"
      >
        <div class="heading">
          <vexa-text type="b2Bold">{{ refundHeaderInfo()?.title }}</vexa-text>
          <vexa-text class="accent" type="b2Bold">{{ refundHeaderInfo()?.total_amount }}</vexa-text>
        </div>
        <div class="items">
          @for (item of refundedOrderDetails(); track $index) {
            <vexa-order-history-container
              isComplaintRefund
              [order]="item.order_details"
              [instantRefundInfo]="item"
              [sku_name]="item.sku_name"
              [sku_item_id]="item.sku_id"
              [date]="orderDate()"
            />
          }
        </div>
        <button
          type="button"
          class="accent b2Bold"
          (click)="handleCtaClick.emit(refundCtaInfo()?.url)"
        >
          {{ refundCtaInfo()?.title }}
        </button>
      </div>
    }
  `,
  styleUrl: './vexa-refund-details.css',
})
export class VexaRefundDetails {
  /**
   * The empty default hides the whole block, heading and button included, until items are bound.
   */
  readonly refundedOrderDetails = input<readonly RefundedItem[]>([]);
  readonly refundHeaderInfo = input<RefundSection['heading_section']>();
  readonly refundCtaInfo = input<RefundSection['redirection_cta']>();
  /**
   * One date for the whole list: the same value goes to the tile of each item.
   */
  readonly orderDate = input<string>();
  readonly complaintIds = input<readonly number[]>();
  readonly interactionId = input<string>();
  /**
   * Carries the url of the button, or undefined when no button info was bound.
   */
  readonly handleCtaClick = output<string | undefined>();

  protected readonly names = COMPLAINT_ANALYTICS.IMPRESSION.SUPPORT_REFUND_STATUS_IMPRESSION;
  /**
   * The details are packed into one JSON string, the sole entry of the array. JSON.stringify drops
   * fields that are undefined, so a missing interaction id leaves no key behind. Order ids follow
   * the items one to one without removing duplicates: two items of order 7 give [7,7].
   */
  protected readonly attributes = computed(() => [
    JSON.stringify({
      interaction_id: this.interactionId(),
      refund_amount: this.refundHeaderInfo()?.total_amount,
      complaint_id: this.complaintIds(),
      order_id: this.refundedOrderDetails().map(({ order_id }) => order_id),
    }),
  ]);
}
