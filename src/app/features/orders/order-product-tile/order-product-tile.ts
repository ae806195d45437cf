/*
 * Draws one ordered product and decides what a click on it does. OrderService takes image and unit
 * price out of the product data, and computed signals hold the results. Cancel and status clicks
 * are left to the parent. A normal product opens its own page from here, while a deprecated one is
 * reported upwards instead.
 */
import { Component, booleanAttribute, computed, inject, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { RouterService } from '../../../core/navigation/router.service';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';
import { RupeePipe } from '../../../shared/rupee/rupee.pipe';
import { ORDERS_ANALYTICS } from '../constants/orders';
import { OrderService } from '../order.service';
import type { OrderSkuInfo, OrderStatusInfo } from '../orders.records';

/** One ordered item. Its texts are plain elements: a long list holds hundreds of tiles. */
@Component({
  selector: 'order-product-tile',
  imports: [RupeePipe, SaClick, SaImpression, VexaIcon, VexaImage],
  templateUrl: './order-product-tile.html',
  styleUrl: './order-product-tile.css',
})
export class OrderProductTile {
  private readonly orderService = inject(OrderService);
  private readonly routerService = inject(RouterService);

  readonly skuData = input<OrderSkuInfo | null>();
  readonly quantity = input<string | null>();
  readonly statusInfo = input<OrderStatusInfo | null>();
  /**
   * A bare showPriceInfo in a template counts as true, which is how the order sheets set it.
   */
  readonly showPriceInfo = input(false, { transform: booleanAttribute });
  readonly showCancelCta = input(false, { transform: booleanAttribute });
  readonly allowItemClick = input(true, { transform: booleanAttribute });
  /** What events tell of the tile and of its place. */
  readonly orderId = input<number | null>();
  readonly saPosition = input<number | null>();
  readonly attributes = input<Record<string, unknown> | null>();

  /**
   * The outputs carry nothing: the parent knows which item it gave to this tile.
   */
  readonly handleCancelCta = output<void>();
  readonly handleStatusClick = output<void>();
  readonly handleDeprecatedTileClick = output<void>();

  protected readonly analytics = ORDERS_ANALYTICS;
  protected readonly image = computed(() =>
    this.orderService.getPrimaryImageFromSku(this.skuData()),
  );
  /**
   * The price of one unit, not multiplied by the quantity, and 0 while prices are hidden.
   */
  protected readonly price = computed(() =>
    this.showPriceInfo() ? this.orderService.getUnitPriceFromSku(this.skuData()) : 0,
  );
  /**
   * Needs both attributes and product; a sheet that passes no attributes gets an empty list. The
   * unit price is asked of the service again, because the price signal is 0 when the price isn't
   * shown.
   */
  protected readonly saAttributeList = computed(() => {
    const [attributes, sku] = [this.attributes(), this.skuData()];
    if (!attributes || !sku) return [];
    return [
      JSON.stringify({
        ...attributes,
        order_id: this.orderId(),
        position: this.saPosition(),
        ordered_quantity: this.quantity(),
        item_id: sku.itemId,
        sku_name: sku.skuName,
        unit_price: this.orderService.getUnitPriceFromSku(sku),
        pack_size: sku.variantUnit,
      }),
    ];
  });

  /**
   * With allowItemClick off nothing happens, not even for a deprecated product. That check
   * precedes the one for itemId, so a deprecated product is reported even without an id. Otherwise
   * the page is opened by itemId, with skuId as the selected variant; without an itemId the click
   * has no effect.
   */
  protected openProduct(): void {
    const sku = this.skuData();
    if (!sku || !this.allowItemClick()) return;
    if (sku.deprecated) {
      this.handleDeprecatedTileClick.emit();
    } else if (sku.itemId) {
      const queryParams = { selectedSkuId: sku.skuId };
      void this.routerService.goToProductDetailsPage(sku.itemId, { queryParams });
    }
  }
}
