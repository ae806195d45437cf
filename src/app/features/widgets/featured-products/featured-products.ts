/*
 * Splits a widget's products into a left and a right column and draws them in the shared frame.
 * The columns and the ids reported with the impression come from the same list of items, so they
 * change together when the widget does.
 */
import { Component, computed, input } from '@angular/core';
import { FEATURED_PRODUCTS_LAYOUT } from '../layout-sizes';
import { VexaImage } from '../../../shared/image/vexa-image';
import type { Widget } from '../widget.records';
import { WidgetEntry } from '../content-widget/widget-entry';
import { WidgetFrame } from '../content-widget/widget-frame';
import { WIDGET_ANALYTICS } from '../widget-analytics';

const { ATTRIBUTES, ATTRIBUTE_VALUES, IMPRESSION } = WIDGET_ANALYTICS;

/** Product pictures in two columns, the right one set lower. */
@Component({
  selector: 'featured-products',
  imports: [VexaImage, WidgetEntry, WidgetFrame],
  templateUrl: './featured-products.html',
  styleUrl: './featured-products.css',
})
export class FeaturedProducts {
  readonly widget = input<Widget>();
  readonly lazyloadImages = input(true);

  protected readonly impression = IMPRESSION.FEATURED_PRODUCTS;
  protected readonly typeOfCollection = ATTRIBUTE_VALUES.PRODUCT;
  protected readonly imageWidth = FEATURED_PRODUCTS_LAYOUT.tileWidth;
  protected readonly textTypes = { header: 'h6StyledText', subtitle: 'ac1' };
  private readonly items = computed(() => this.widget()?.widgetData.items ?? []);
  protected readonly productColumns = computed(() => {
    const items = this.items();
    // An odd item goes to the left: of five, the left column gets indexes 0 to 2 and the right one
    // 3 and 4. Without items both are empty.
    const left = Math.ceil(items.length / 2);
    // Each column carries the index of its first item in the whole list, so that a place within
    // the column can be turned back into the overall one: 3 + 1 = 4 for the last of five.
    return [
      { first: 0, items: items.slice(0, left) },
      { first: left, items: items.slice(left) },
    ];
  });
  protected readonly attributes = computed(() => ({
    [ATTRIBUTES.TYPE_OF_COL]: ATTRIBUTE_VALUES.COLLECTION_OF_COLLECTIONS,
    [ATTRIBUTES.ASSOCIATED_ITEM_IDS]: this.items().map(({ itemId }) => itemId),
    [ATTRIBUTES.AUTOSCROLL]: this.widget()?.widgetData.autoscroll,
  }));
}
