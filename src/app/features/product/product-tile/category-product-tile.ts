import { Component, booleanAttribute, computed, inject, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaVirtualScrollImpression } from '../../../core/analytics/sa-virtual-scroll-impression';
import { RouterService } from '../../../core/navigation/router.service';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { RupeePipe } from '../../../shared/rupee/rupee.pipe';
import { AddToCartButtonContainer } from '../../cart/add-to-cart/add-to-cart-button-container';
import { CategoryDetailService } from '../../catalogue/category-detail.service';
import type { ProductItem, ProductSku } from '../product.records';
import { SkuService } from '../sku.service';
import { ProductTileImageSwiper } from './product-tile-image-swiper';

/**
 * A product as it stands on every shelf. Its texts are plain elements in classes of the type
 * scale: a grid draws a row of tiles within one frame of a thumb's scroll.
 */
@Component({
  selector: 'category-product-tile',
  imports: [
    AddToCartButtonContainer,
    ProductTileImageSwiper,
    RupeePipe,
    SaClick,
    SaVirtualScrollImpression,
    VexaIcon,
  ],
  templateUrl: './category-product-tile.html',
  styleUrl: './category-product-tile.css',
})
export class CategoryProductTile {
  private readonly skuService = inject(SkuService);
  private readonly routerService = inject(RouterService);
  private readonly categoryDetailService = inject(CategoryDetailService);

  /** Without its id nothing is drawn. */
  readonly sku = input<ProductSku | null>();
  /** Groups the variants; a single SKU has none. */
  readonly item = input<ProductItem | null>();
  readonly itemId = input<number | null>();
  readonly hideProposition = input(false, { transform: booleanAttribute });
  /** What the host knows of the tile's place; it also goes along to the product's page. */
  readonly analyticsAttributeMeta = input<Record<string, unknown> | null>();
  readonly imageSwipeEnabled = input(true, { transform: booleanAttribute });
  readonly hideSkuTagSource = input(false, { transform: booleanAttribute });

  readonly handleQuantityUpdate = output<{ qty: number; skuId?: number | null }>();

  protected readonly isOOS = computed(() => this.skuService.isProductInSoldOutState(this.sku()));
  protected readonly showStrikeThroughMrp = computed(() =>
    this.skuService.shouldShowStrikePrice(this.sku()),
  );
  protected readonly images = computed(() => {
    const media = this.sku()?.media;
    return this.imageSwipeEnabled() ? media : media?.slice(0, 1);
  });
  protected readonly variantOptions = computed(() => {
    const count = this.skuService.getVariantSkusCount(this.item());
    return count > 1 ? `${count} Options` : '';
  });
  protected readonly nextAvailableDate = computed(() =>
    this.skuService.getNextAvailableDate(this.sku()),
  );

  protected readonly addToCartAttributes = computed(() => {
    const meta = this.analyticsAttributeMeta();
    return meta === undefined
      ? undefined
      : this.skuService.getSkuImpressionAttributeMap(this.item(), this.sku(), meta ?? {});
  });
  protected readonly tileImpressionAttributes = computed(() => {
    const attributes = this.addToCartAttributes();
    return attributes && [JSON.stringify(attributes)];
  });

  goToPDPPage(): void {
    if (this.categoryDetailService.getPDPNavigationStatus()) return;
    const itemId = this.itemId() ?? this.skuService.getItemIdFromSku(this.sku());
    if (!itemId) return;
    const selectedSkuId = this.skuService.getSkuId(this.sku());
    void this.routerService.goToProductDetailsPage(itemId, {
      queryParams: { selectedSkuId, ...this.analyticsAttributeMeta() },
    });
  }
}
