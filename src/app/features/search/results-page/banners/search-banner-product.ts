/*
 * Derives from one SKU and its item what a product banner displays: picture, stock state,
 * struck-through price and number of variants. The same two inputs feed the attributes for the
 * cart button and for the impression, so both reports agree. A tap leads to the product page, with
 * the attributes passed on in the URL.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { SaImpression } from '../../../../core/analytics/sa-impression';
import { RouterService } from '../../../../core/navigation/router.service';
import { RupeePipe } from '../../../../shared/rupee/rupee.pipe';
import { VexaText } from '../../../../shared/text/vexa-text';
import { AddToCartButtonContainer } from '../../../cart/add-to-cart/add-to-cart-button-container';
import { ProductTileImageSwiper } from '../../../product/product-tile/product-tile-image-swiper';
import type { ProductItem, ProductSku } from '../../../goods/goods.records';
import { SkuService } from '../../../product/sku.service';

/** Recommends one of the products that were found. */
@Component({
  selector: 'search-banner-product',
  imports: [AddToCartButtonContainer, ProductTileImageSwiper, RupeePipe, SaImpression, VexaText],
  templateUrl: './search-banner-product.html',
  styleUrl: './search-banner-product.css',
})
export class SearchBannerProduct {
  private readonly skuService = inject(SkuService);
  private readonly routerService = inject(RouterService);

  readonly sku = input<ProductSku | null>();
  /** Groups the variants; a single SKU has none. */
  readonly item = input<ProductItem | null>();
  readonly itemId = input<number | null>();
  readonly title = input<string | null>();
  readonly widgetId = input<number | null>();
  readonly analyticsAttributeMeta = input<Record<string, unknown> | null>();

  readonly handleQuantityUpdate = output<{ qty: number; skuId?: number | null }>();

  /**
   * At most one picture reaches the swiper; a SKU without media gives undefined.
   */
  protected readonly images = computed(() => this.sku()?.media?.slice(0, 1));
  protected readonly isOOS = computed(() => this.skuService.isProductOutOfStock(this.sku()));
  protected readonly showStrikeThroughMrp = computed(() =>
    this.skuService.shouldShowStrikePrice(this.sku()),
  );
  protected readonly variantOptions = computed(() => {
    const count = this.skuService.getVariantSkusCount(this.item());
    // Three variants give "3 Options"; one or none gives no label, as there is nothing to choose.
    return count > 1 ? `${count} Options` : '';
  });

  /**
   * The banner's own widget id is spread in last and so wins over one in the SKU's attributes.
   */
  protected readonly addToCartAttributes = computed(() => ({
    ...this.skuService.getSkuImpressionAttributeMap(
      this.item(),
      this.sku(),
      this.analyticsAttributeMeta() ?? {},
    ),
    widget_id: this.widgetId(),
  }));
  protected readonly saAttributeList = computed(() => [
    JSON.stringify({ ...this.addToCartAttributes(), sku_id: this.sku()?.skuId }),
  ]);

  protected goToProductPage(): void {
    const sku = this.sku();
    // The id that was handed in goes before the SKU's own, so the page can be reached before the
    // SKU is there.
    const itemId = this.itemId() ?? sku?.itemId;
    // Without either id there is no page to go to.
    if (!itemId) return;
    void this.routerService.goToProductDetailsPage(itemId, {
      queryParams: {
        selectedSkuId: sku?.skuId,
        ...this.analyticsAttributeMeta(),
        widget_id: this.widgetId(),
      },
    });
  }
}
