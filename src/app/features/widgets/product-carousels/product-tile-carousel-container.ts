/*
 * Takes the entity out of a widget's item, looks up the product to show for it and passes item and
 * variant to the category tile. The switches for swiping, proposition and tag go through
 * unchanged. Both the item id and the lookup start from the same data, so a new widget item renews
 * them together.
 */
import { Component, booleanAttribute, computed, input } from '@angular/core';
import { EntityType } from '../../../core/constants/widgets';
import { CategoryProductTile } from '../../product/product-tile/category-product-tile';
import { shownProduct } from '../../product/shown-product';
import type { WidgetItem } from '../widget.records';

/** The product tile of a widget's entry. */
@Component({
  selector: 'product-tile-carousel-container',
  imports: [CategoryProductTile],
  template: `
    <category-product-tile
      [itemId]="itemId()"
      [item]="shown()?.item"
      [sku]="shown()?.sku"
      [analyticsAttributeMeta]="analyticsAttributeMeta()"
      [imageSwipeEnabled]="imageSwipeEnabled()"
      [hideProposition]="hideProposition()"
      [hideSkuTagSource]="hideSkuTagSource()"
    />
  `,
  styles: ':host { display: block; }',
})
export class ProductTileCarouselContainer {
  readonly widgetItem = input<WidgetItem>();
  readonly analyticsAttributeMeta = input<Record<string, unknown>>();
  readonly imageSwipeEnabled = input(true, { transform: booleanAttribute });
  readonly hideProposition = input(false, { transform: booleanAttribute });
  readonly hideSkuTagSource = input(false, { transform: booleanAttribute });
  /** The variant to show while the cart holds none. */
  readonly overrideSkuId = input<number>();

  private readonly data = computed(() => this.widgetItem()?.itemData);
  /**
   * Stays undefined for an entity that is not an item, so that a variant's id is not taken for an
   * item's.
   */
  protected readonly itemId = computed(() =>
    this.data()?.entityType === EntityType.ITEM ? this.data()?.entityId : undefined,
  );
  /**
   * The wanted variant goes in as a preference beside the entity, and may be undefined.
   */
  protected readonly shown = shownProduct(
    computed(() => ({
      id: this.data()?.entityId,
      type: this.data()?.entityType,
      preferredSkuId: this.overrideSkuId(),
    })),
  );
}
