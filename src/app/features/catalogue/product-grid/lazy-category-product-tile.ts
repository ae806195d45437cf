/*
 * Turns an entity id and type into the inputs of a product tile. shownProduct supplies the item
 * and its sku, while the layout and analytics inputs pass straight through and quantity updates
 * are emitted onwards unchanged.
 */
import { Component, computed, input, output } from '@angular/core';
import { EntityType } from '../../../core/constants/widgets';
import { CategoryProductTile } from '../../product/product-tile/category-product-tile';
import { shownProduct } from '../../product/shown-product';

/** A cell of the grid. */
@Component({
  selector: 'lazy-category-product-tile',
  imports: [CategoryProductTile],
  template: `
    <category-product-tile
      [item]="shown()?.item"
      [itemId]="itemId()"
      [sku]="shown()?.sku"
      [hideProposition]="layoutMeta()?.hideProposition"
      [analyticsAttributeMeta]="analyticsAttributeMeta()"
      (handleQuantityUpdate)="handleQuantityUpdate.emit($event)"
    />
  `,
  styles: ':host { display: block; }',
})
export class LazyCategoryProductTile {
  readonly entityId = input<number>();
  readonly entityType = input<EntityType>();
  readonly layoutMeta = input<{ hideProposition: boolean }>();
  readonly analyticsAttributeMeta = input<Record<string, unknown>>();
  readonly handleQuantityUpdate = output<{ qty: number; skuId?: number | null }>();

  /**
   * Only an entity of type ITEM has an id that is an item's; for other types the tile gets
   * undefined.
   */
  protected readonly itemId = computed(() =>
    this.entityType() === EntityType.ITEM ? this.entityId() : undefined,
  );
  /**
   * Takes a computed rather than plain values, so id and type can still change after construction.
   */
  protected readonly shown = shownProduct(
    computed(() => ({ id: this.entityId(), type: this.entityType() })),
  );
}
