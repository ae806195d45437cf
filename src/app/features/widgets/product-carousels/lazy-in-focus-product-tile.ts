/*
 * Looks up the product behind an entity id and type and hands its item and variant to the large
 * tile. Until there is a product to show, the tile gets undefined for both.
 */
import { Component, computed, input } from '@angular/core';
import { EntityType } from '../../../core/constants/widgets';
import { shownProduct } from '../../product/shown-product';
import { InFocusProductTile } from './in-focus-product-tile';

/** The large tile of a widget's entry. */
@Component({
  selector: 'lazy-in-focus-product-tile',
  imports: [InFocusProductTile],
  template: `
    <in-focus-product-tile
      [itemId]="itemId()"
      [item]="shown()?.item"
      [sku]="shown()?.sku"
      [analyticsAttributeMeta]="analyticsAttributeMeta()"
    />
  `,
  styles: ':host { display: block; }',
})
export class LazyInFocusProductTile {
  readonly entityId = input<number>();
  readonly entityType = input<EntityType>();
  readonly analyticsAttributeMeta = input<Record<string, unknown>>();

  /**
   * An id of another type, such as a variant's, must not pass for an item's, so it becomes
   * undefined.
   */
  protected readonly itemId = computed(() =>
    this.entityType() === EntityType.ITEM ? this.entityId() : undefined,
  );
  protected readonly shown = shownProduct(
    computed(() => ({ id: this.entityId(), type: this.entityType(), isFixed: true })),
  );
}
