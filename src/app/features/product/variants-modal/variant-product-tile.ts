/*
 * Takes an item and one of its variants and prepares the analytics attributes for that variant's
 * add-to-cart control. Clicks and quantity changes leave as outputs, so the parent decides what
 * follows.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { VexaImage } from '../../../shared/image/vexa-image';
import { RupeePipe } from '../../../shared/rupee/rupee.pipe';
import { VexaText } from '../../../shared/text/vexa-text';
import { AddToCartButtonContainer } from '../../cart/add-to-cart/add-to-cart-button-container';
import type { ProductItem, ProductSku } from '../../goods/goods.records';
import { SkuService } from '../sku.service';

/** One variant in the sheet: its control always means this one. */
@Component({
  selector: 'variant-product-tile',
  imports: [AddToCartButtonContainer, RupeePipe, VexaImage, VexaText],
  templateUrl: './variant-product-tile.html',
  styleUrl: './variant-product-tile.css',
})
export class VariantProductTile {
  protected readonly skuService = inject(SkuService);

  readonly item = input<ProductItem>();
  readonly sku = input<ProductSku>();
  readonly analyticsAttributeMeta = input<Record<string, unknown>>();
  readonly handleClick = output<void>();
  readonly handleQuantityUpdate = output<{ qty: number; skuId?: number | null }>();

  /**
   * Worked out again when the item, the variant or the passed attributes change. Where names
   * collide, the product's own values replace the passed ones, so a tile can't report another
   * variant's price.
   */
  protected readonly addToCartAttributes = computed(() =>
    this.skuService.getSkuImpressionAttributeMap(
      this.item(),
      this.sku(),
      this.analyticsAttributeMeta(),
    ),
  );
}
