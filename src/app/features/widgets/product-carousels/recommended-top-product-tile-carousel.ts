/*
 * Draws a widget's products in a framed row with their ranks. Nothing is sorted here: the row
 * numbers the items from 1 as they come, and that position is handed down as the rank, so the list
 * must already be in order. The indicator appears when the widget's data asks for autoscroll, and
 * a missing value counts as no.
 */
import { Component, computed, input } from '@angular/core';
import { WidgetFrame } from '../content-widget/widget-frame';
import type { Widget } from '../widget.records';
import { WIDGET_ANALYTICS } from '../widget-analytics';
import { carouselAttributes } from './carousel-attributes';
import { ProductRow } from './product-row';
import { TopProductTileCarouselContainer } from './top-product-tile-carousel-container';

/** A row of products in the order of their success. */
@Component({
  selector: 'recommended-top-product-tile-carousel',
  imports: [ProductRow, TopProductTileCarouselContainer, WidgetFrame],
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
        [showIndicator]="widget()?.widgetData?.autoscroll"
      >
        <ng-template let-entry>
          <top-product-tile-carousel-container
            [widgetItem]="entry.item"
            [widgetId]="widget()?.widgetId"
            [itemIndex]="entry.position"
            [analyticsAttributeMeta]="entry.attributes"
          />
        </ng-template>
      </product-row>
    </widget-frame>
  `,
  styles: `
    /* The ranks stand in the gaps. */
    :host {
      --item-gap: 36px;
      --row-start: 36px;

      display: block;
    }
  `,
})
export class RecommendedTopProductTileCarousel {
  readonly widget = input<Widget>();
  readonly analyticsAttributeMeta = input<Record<string, unknown>>();

  protected readonly impression = WIDGET_ANALYTICS.IMPRESSION.RECOMMENDED_TOP_PRODUCT_TILE_CAROUSEL;
  protected readonly textTypes = { header: 'h6StyledText', subtitle: 'ac1' };
  /**
   * These go to the frame. The tiles get the entry's attributes instead, which the row builds from
   * analyticsAttributeMeta, the widget's id and the position.
   */
  protected readonly attributes = computed(() => carouselAttributes(this.widget()));
}
