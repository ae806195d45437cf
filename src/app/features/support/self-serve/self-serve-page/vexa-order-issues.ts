/*
 * Prepares the items of a delivery as display rows and reports quantity steps to the parent and to
 * analytics. The rows are computed from the input map, so a change appears once the parent
 * supplies a new map; nothing is edited here. The quantity that analytics receives is worked out
 * locally from the item as it was before the step.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { RudderService } from '../../../../core/analytics/rudder.service';
import { VexaImage } from '../../../../shared/image/vexa-image';
import { VexaText } from '../../../../shared/text/vexa-text';
import { OrderService } from '../../../orders/order.service';
import { SUPPORT_ANALYTICS_CONSTANTS } from '../../constants/support-analytics';
import type { SelfServeEntry, SelfServeIssueItem, SelfServeSection } from '../../support.records';
import { VexaOrderDetails } from './vexa-order-details';
import { VexaSelfServeListItem } from './vexa-self-serve-list-item';

/** What came that day, to tick what was wrong with it. */
@Component({
  selector: 'vexa-order-issues',
  imports: [VexaImage, VexaOrderDetails, VexaSelfServeListItem, VexaText],
  templateUrl: './vexa-order-issues.html',
  styleUrl: './vexa-order-issues.css',
})
export class VexaOrderIssues {
  private readonly rudderService = inject(RudderService);
  private readonly orderService = inject(OrderService);

  /**
   * Object.entries gives the keys back as strings, so each row turns its own into a number again.
   */
  readonly orderRelatedIssues = input<Record<number, SelfServeIssueItem>>({});
  readonly orderData = input<SelfServeSection>();
  readonly quantityData = input<SelfServeSection>();
  readonly interactionId = input<string>();
  readonly selectSelectedIssueType = input<Partial<SelfServeEntry> | null>();

  readonly orderSelected = output<{ selectedItem: SelfServeIssueItem; selected: boolean }>();
  readonly quantityChanged = output<{ direction: number; itemId: number }>();

  /** In the order of their ids, as object keys are. */
  protected readonly computedOrders = computed(() =>
    Object.entries(this.orderRelatedIssues()).map(([id, item]) => ({
      id: Number(id),
      item,
      name: item.sku_name || item.orderData?.skuInfo?.skuName,
      amount: [item.orderData?.skuInfo?.variantUnit, item.orderData?.deliveredQuantity]
        .filter(Boolean)
        .join(' · '),
      // What was ordered, where something else came.
      ordered:
        item.orderData && this.orderService.isOrderTooltipRequired(item.orderData)
          ? item.orderData.scheduledQuantity
          : '',
      image: this.orderService.getPrimaryImageFromSku(item.orderData?.skuInfo),
    })),
  );

  /**
   * Takes the item as it stood before the step. A direction above zero is tracked as plus,
   * anything else as minus.
   */
  protected updateItemQty(itemId: number, item: SelfServeIssueItem, direction: number): void {
    // The parent may update its state during this call, but `item` still holds the old quantity as
    // long as updates copy items, as changeItem does. An update in place would make the sum below
    // count the step twice.
    this.quantityChanged.emit({ direction, itemId });
    const { SUPPORT_QUANTITY_CHANGE_PLUS: plus, SUPPORT_QUANTITY_CHANGE_MINUS: minus } =
      SUPPORT_ANALYTICS_CONSTANTS.CLICK;
    const { OBJECT_NAME, EVENT_NAME } = direction > 0 ? plus : minus;
    // With quantity 2, direction 1 and maxQuantity 3 this gives 3, so max_quantity is reported as
    // true. From 1 with direction -1 it gives 0 and the minimum flag is true. A missing quantity
    // counts as 0.
    const quantity = (item.quantity ?? 0) + direction;
    this.rudderService.trackClick({
      object_name: OBJECT_NAME,
      event_name: EVENT_NAME,
      object_value: String(itemId),
      attribute1: JSON.stringify({
        interaction_id: this.interactionId(),
        order_id: itemId,
        min_quanitity: quantity === 0,
        max_quantity: quantity === item.maxQuantity,
        sku_quantity: quantity,
        complaint: this.selectSelectedIssueType()?.name,
      }),
    });
  }
}
