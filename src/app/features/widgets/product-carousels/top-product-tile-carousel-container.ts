/*
 * Joins two sources for a ranked tile: the product looked up by the entity's id and type, and the
 * picture, title and footer that the widget's item may bring along. Rank and widget id pass
 * through from the row outside. Where the item has no data, the special fields are undefined.
 */
import { Component, computed, input } from '@angular/core';
import { EntityType } from '../../../core/constants/widgets';
import { shownProduct } from '../../product/shown-product';
import type { WidgetItem } from '../widget.records';
import { TopProductTile } from './top-product-tile';

/** The ranked tile of a widget's entry, which may have words and a picture of its own. */
@Component({
  selector: 'top-product-tile-carousel-container',
  imports: [TopProductTile],
  template: `
    <top-product-tile
      [itemId]="itemId()"
      [item]="shown()?.item"
      [sku]="shown()?.sku"
      [analyticsAttributeMeta]="analyticsAttributeMeta()"
      [specialImageUrl]="data()?.url"
      [specialSkuTitle]="data()?.title"
      [specialFooter]="data()?.subtitle"
      [itemIndex]="itemIndex()"
      [widgetId]="widgetId()"
    />
  `,
  styles: ':host { display: block; }',
})
export class TopProductTileCarouselContainer {
  readonly widgetItem = input<WidgetItem>();
  readonly widgetId = input<number>();
  readonly itemIndex = input.required<number>();
  readonly analyticsAttributeMeta = input<Record<string, unknown>>();

  protected readonly data = computed(() => this.widgetItem()?.itemData);
  /**
   * Set for items alone; for a variant the tile has to go by what the lookup in shown yields.
   */
  protected readonly itemId = computed(() =>
    this.data()?.entityType === EntityType.ITEM ? this.data()?.entityId : undefined,
  );
  protected readonly shown = shownProduct(
    computed(() => ({ id: this.data()?.entityId, type: this.data()?.entityType, isFixed: true })),
  );
}
