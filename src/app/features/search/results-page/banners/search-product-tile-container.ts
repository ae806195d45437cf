/*
 * Turns an entity id and type into the product that the banner needs, and hands quantity changes
 * up untouched. Title, widget id and attributes pass straight through.
 */
import { Component, computed, input, output } from '@angular/core';
import { EntityType } from '../../../../core/constants/widgets';
import { shownProduct } from '../../../product/shown-product';
import { SearchBannerProduct } from './search-banner-product';

@Component({
  selector: 'search-product-tile-container',
  imports: [SearchBannerProduct],
  template: `
    <search-banner-product
      [sku]="shown()?.sku"
      [item]="shown()?.item"
      [itemId]="itemId()"
      [title]="title()"
      [widgetId]="widgetId()"
      [analyticsAttributeMeta]="analyticsAttributeMeta()"
      (handleQuantityUpdate)="handleQuantityUpdate.emit($event)"
    />
  `,
  styles: ':host { display: block; }',
})
export class SearchProductTileContainer {
  readonly entityId = input<number>();
  readonly entityType = input<EntityType>();
  readonly widgetId = input<number>();
  readonly title = input<string | null>();
  readonly analyticsAttributeMeta = input<Record<string, unknown> | null>();

  readonly handleQuantityUpdate = output<{ qty: number; skuId?: number | null }>();

  /**
   * An entity id is an item id just for items; for other types the banner falls back on the item
   * id of the SKU.
   */
  protected readonly itemId = computed(() =>
    this.entityType() === EntityType.ITEM ? this.entityId() : undefined,
  );
  /**
   * Id and type travel in one signal, so that a change of either is seen by the lookup.
   */
  protected readonly shown = shownProduct(
    computed(() => ({ id: this.entityId(), type: this.entityType() })),
  );
}
