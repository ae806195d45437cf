/*
 * Hands a widget and its analytics attributes to the hinted carousel, with a nudge type of its own
 * and narrower tiles. The width is a custom property on the host, which the elements inside
 * inherit, so no input is needed for it.
 */
import { Component, input } from '@angular/core';
import { NudgeType } from '../../../core/analytics/nudge-type';
import type { Widget } from '../widget.records';
import { HintedProductCarousel } from './hinted-product-carousel';

/** What the customer has bought before, to buy again. */
@Component({
  selector: 'reorder-product-tile-carousel',
  imports: [HintedProductCarousel],
  template: `
    <hinted-product-carousel
      [widget]="widget()"
      [analyticsAttributeMeta]="analyticsAttributeMeta()"
      [nudgeType]="nudgeType"
    />
  `,
  styles: ':host { --item-wrapper-width: 140px; display: block; }',
})
export class ReorderProductTileCarousel {
  readonly widget = input<Widget>();
  readonly analyticsAttributeMeta = input<Record<string, unknown>>();

  protected readonly nudgeType =
    NudgeType.REORDER_PRODUCT_TILE_CAROUSEL_HORIZONTAL_SHAKING_ANIMATION;
}
