/*
 * Passes a widget and its analytics attributes on to the hinted carousel, and adds the nudge type
 * that tells this carousel's shaking hint from that of others. The drawing is left to the inner
 * component.
 */
import { Component, input } from '@angular/core';
import { NudgeType } from '../../../core/analytics/nudge-type';
import type { Widget } from '../widget.records';
import { HintedProductCarousel } from './hinted-product-carousel';

/** Products in large tiles. */
@Component({
  selector: 'product-large-tile-carousel',
  imports: [HintedProductCarousel],
  template: `
    <hinted-product-carousel
      [widget]="widget()"
      [analyticsAttributeMeta]="analyticsAttributeMeta()"
      [nudgeType]="nudgeType"
    />
  `,
  styles: ':host { display: block; }',
})
export class ProductLargeTileCarousel {
  readonly widget = input<Widget>();
  readonly analyticsAttributeMeta = input<Record<string, unknown>>();

  protected readonly nudgeType = NudgeType.PRODUCT_LARGE_TILE_CAROUSEL_HORIZONTAL_SHAKING_ANIMATION;
}
