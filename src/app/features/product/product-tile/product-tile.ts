import { Directive, computed, inject, input, output } from '@angular/core';
import { RouterService } from '../../../core/navigation/router.service';
import { CategoryDetailService } from '../../catalogue/category-detail.service';
import type { ProductItem, ProductSku } from '../../goods/goods.records';
import { SkuService } from '../sku.service';

type Attributes = Record<string, unknown> | null | undefined;

/** What all tiles know of their product, however they look. */
@Directive()
export abstract class ProductTile {
  private readonly skuService = inject(SkuService);
  private readonly routerService = inject(RouterService);
  private readonly categoryDetailService = inject(CategoryDetailService);

  /** Without its id nothing is drawn. */
  readonly sku = input<ProductSku | null>();
  /** Groups the variants; a single SKU has none. */
  readonly item = input<ProductItem | null>();
  readonly itemId = input<number | null>();
  /** What the host knows of the tile's place; it also goes along to the product's page. */
  readonly analyticsAttributeMeta = input<Record<string, unknown> | null>();

  readonly handleQuantityUpdate = output<{ qty: number; skuId?: number | null }>();

  protected readonly isOOS = computed(() => this.skuService.isProductInSoldOutState(this.sku()));
  protected readonly showStrikeThroughMrp = computed(() =>
    this.skuService.shouldShowStrikePrice(this.sku()),
  );
  protected readonly variantOptions = computed(() => {
    const count = this.skuService.getVariantSkusCount(this.item());
    return count > 1 ? `${count} Options` : '';
  });
  protected readonly nextAvailableDate = computed(() =>
    this.skuService.getNextAvailableDate(this.sku()),
  );
  protected readonly addToCartAttributes = computed(() => {
    const attributes = this.reportedAttributes();
    return attributes === undefined
      ? undefined
      : this.skuService.getSkuImpressionAttributeMap(this.item(), this.sku(), attributes ?? {});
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
      queryParams: { selectedSkuId, ...this.passedAttributes() },
    });
  }

  /** Of the tile's place, for its events. */
  protected reportedAttributes(): Attributes {
    return this.analyticsAttributeMeta();
  }

  /** Of the tile's place, for the product's page. */
  protected passedAttributes(): Attributes {
    return this.analyticsAttributeMeta();
  }
}
