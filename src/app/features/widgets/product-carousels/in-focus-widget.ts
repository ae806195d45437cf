/*
 * Shows a widget's products as large tiles, one to a view, inside a frame and with the scroll
 * indicator switched on. The widget goes both to the frame and to the row; the row hands an entry
 * back to the template, which takes from it the id and type that the tile needs. Frame and tiles
 * report the same computed attributes, so the position that the row adds to its entries is not
 * used here.
 */
import { Component, computed, input } from '@angular/core';
import { WidgetFrame } from '../content-widget/widget-frame';
import type { Widget } from '../widget.records';
import { LazyInFocusProductTile } from './lazy-in-focus-product-tile';
import { ProductRow } from './product-row';

/** A row of large tiles on a dark ground. */
@Component({
  selector: 'in-focus-widget',
  imports: [LazyInFocusProductTile, ProductRow, WidgetFrame],
  template: `
    <widget-frame [widget]="widget()" [impression]="impression" [attributes]="attributesMeta()">
      <product-row showIndicator [tilesInView]="1" [widget]="widget()">
        <ng-template let-entry>
          <lazy-in-focus-product-tile
            [entityId]="entry.item.itemData.entityId"
            [entityType]="entry.item.itemData.entityType"
            [analyticsAttributeMeta]="attributesMeta()"
          />
        </ng-template>
      </product-row>
    </widget-frame>
  `,
  styles: `
    :host {
      --background-color: var(--vexa-color-brand-deep);
      --vexa-text-color: var(--vexa-color-on-dark);
      --item-wrapper-width: calc(var(--vexa-column-width) / 2);
      --indicator-track-color: rgb(255 255 255 / 25%);
      --indicator-color: var(--vexa-color-on-dark);

      display: block;
      color: var(--vexa-color-on-dark);
    }
  `,
})
export class InFocusWidget {
  readonly widget = input<Widget>();
  readonly analyticsAttributeMeta = input<Record<string, unknown>>();

  protected readonly impression = { EVENT_NAME: 'widget_impression', OBJECT_NAME: 'widget' };
  /**
   * The id is spread last, so it wins over a widget_id that comes from outside. Without a widget
   * it is undefined.
   */
  protected readonly attributesMeta = computed(() => ({
    ...this.analyticsAttributeMeta(),
    widget_id: this.widget()?.widgetId,
  }));
}
