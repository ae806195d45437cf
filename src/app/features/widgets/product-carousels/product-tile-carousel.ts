/*
 * Puts a widget's products into a framed row whose tiles are scaled by the width of the column.
 * The row makes the entries, and the template gives their item and attributes to the tile, with
 * image swiping off, as a sideways swipe is what scrolls the row. Two sets of attributes are in
 * play: the frame reports those computed from the widget, the tiles those handed in from outside
 * with id and position added.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Column } from '../../../core/ui/column';
import { WidgetFrame } from '../content-widget/widget-frame';
import type { Widget } from '../widget.records';
import { WIDGET_ANALYTICS } from '../widget-analytics';
import { carouselAttributes } from './carousel-attributes';
import { carouselScale } from './carousel-scale';
import { ProductRow } from './product-row';
import { ProductTileCarouselContainer } from './product-tile-carousel-container';

/** A row of products. */
@Component({
  selector: 'product-tile-carousel',
  imports: [ProductRow, ProductTileCarouselContainer, WidgetFrame],
  template: `
    <widget-frame
      [widget]="widget()"
      [impression]="impression"
      [attributes]="attributes()"
      [textTypes]="textTypes"
    >
      <product-row
        [widget]="widget()"
        [analyticsAttributeMeta]="analyticsAttributeMeta()"
        [scale]="scale()"
        [showIndicator]="widget()?.widgetData?.autoscroll"
      >
        <ng-template let-entry>
          <product-tile-carousel-container
            [widgetItem]="entry.item"
            [imageSwipeEnabled]="false"
            [analyticsAttributeMeta]="entry.attributes"
          />
        </ng-template>
      </product-row>
    </widget-frame>
  `,
  styles: `
    :host {
      /* The group's, where it stands in one. */
      --widget-title-color: var(--title-color);

      display: block;
    }
  `,
})
export class ProductTileCarousel {
  private readonly column = inject(Column);

  readonly widget = input<Widget>();
  readonly analyticsAttributeMeta = input<Record<string, unknown>>();

  protected readonly impression = WIDGET_ANALYTICS.IMPRESSION.PRODUCT_TILE_CAROUSEL;
  protected readonly textTypes = { header: 'h6StyledText', subtitle: 'ac1' };
  protected readonly attributes = computed(() => carouselAttributes(this.widget()));
  /**
   * The row sets this as the CSS zoom of its slots, so the tiles grow with their contents.
   */
  protected readonly scale = computed(() => carouselScale(this.column.width()));
}
