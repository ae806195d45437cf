import { Component, booleanAttribute, computed, inject, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { RouterService } from '../../../core/navigation/router.service';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaText } from '../../../shared/text/vexa-text';
import { ORDERS_ANALYTICS, type OrderSectionType } from '../constants/orders';
import { OrderProductTile } from '../order-product-tile/order-product-tile';
import type { OrderDeliveryInfo, OrderItem, OrderItemRef, OrderSkuInfo } from '../orders.records';
import { OrderSupportTicket } from './order-support-ticket';
import { OrderTimeline } from './order-timeline';

/** The card of one delivery date. */
@Component({
  selector: 'order-items-section',
  imports: [
    OrderProductTile,
    OrderSupportTicket,
    OrderTimeline,
    SaClick,
    SaImpression,
    VexaButton,
    VexaText,
  ],
  templateUrl: './order-items-section.html',
  styleUrl: './order-items-section.css',
})
export class OrderItemsSection {
  private readonly routerService = inject(RouterService);

  readonly deliveryInfo = input<OrderDeliveryInfo | null>();
  readonly section = input<OrderSectionType>();
  /** The topic that the help button leads to. */
  readonly nodeId = input<string | null>();
  readonly allowItemClick = input(true, { transform: booleanAttribute });
  readonly saEventName = input<string>();
  readonly saObjectName = input<string>();

  readonly handleCancelCta = output<OrderItemRef>();
  readonly handleStatusClick = output<OrderItemRef>();
  readonly handleDeprecatedTileClick = output<OrderSkuInfo>();

  protected readonly click = ORDERS_ANALYTICS.CLICK;
  protected readonly attributes = computed(() => {
    const { title, description, deliveryDate } = this.deliveryInfo() ?? {};
    return { section: this.section(), title, text: description, delivery_date: deliveryDate };
  });
  protected readonly helpAttributeList = computed(() => [JSON.stringify(this.attributes())]);
  protected readonly cardAttributeList = computed(() => {
    const { title, delivery_date } = this.attributes();
    return this.deliveryInfo() ? [JSON.stringify({ title, delivery_date })] : [];
  });
  protected readonly items = computed(() => {
    const { orders, showCancelCta } = this.deliveryInfo() ?? {};
    return (orders ?? []).map((item) => ({
      item,
      canCancel: !!showCancelCta && !item.cancelledOrder,
      attributes: { ...this.attributes(), quantity: item.scheduledQuantity },
    }));
  });

  protected refOf({ entityId, entityType }: OrderItem, deliveryDate: string): OrderItemRef {
    return { entityId, entityType, deliveryDate };
  }

  protected reportDeprecated({ skuInfo }: OrderItem): void {
    if (skuInfo) this.handleDeprecatedTileClick.emit(skuInfo);
  }

  protected goToHelp(): void {
    const date = this.deliveryInfo()?.deliveryDate;
    if (!date) return;
    const state = { node_id: this.nodeId() };
    void this.routerService.goToIssueTypeSelectionPage({ state }, date);
  }

  protected goToAddItems(): void {
    this.routerService.navigateToTarget(this.deliveryInfo()?.addCtaInfo?.target);
  }
}
