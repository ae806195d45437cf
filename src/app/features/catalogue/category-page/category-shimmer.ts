/*
 * Lays out placeholders in the shape of a category page: the real header without a title, a banner
 * block, the product tile shimmer and a round-edged block at the lower right. Its one input lifts
 * that last block.
 */
import { Component, input } from '@angular/core';
import { Shimmer } from '../../../shared/shimmer/shimmer';
import { CategoryHeader } from '../../../shared/category-header/category-header';
import { ProductTileWithFilterShimmer } from '../product-grid/product-tile-with-filter-shimmer';

/** The category page while it loads; its back button works already. */
@Component({
  selector: 'category-shimmer',
  imports: [CategoryHeader, ProductTileWithFilterShimmer, Shimmer],
  template: `
    <category-header />
    <shimmer class="banner" [height]="190" />
    <product-tile-with-filter-shimmer />
    <shimmer
      class="switcher"
      [width]="110"
      [height]="44"
      [style.bottom.px]="offsetTopFromFloatingCart()"
    />
  `,
  styles: `
    :host {
      display: block;
      height: 100%;
      overflow: hidden;
    }
    .banner {
      --shimmer-width: calc(100% - 2 * var(--vexa-space-medium));

      margin: var(--vexa-space-medium) var(--vexa-space-medium) 0;
    }
    .switcher {
      --shimmer-border-radius: var(--vexa-border-radius-round);

      position: absolute;
      right: var(--vexa-space-medium);
    }
  `,
})
export class CategoryShimmer {
  /**
   * Pixels from the bottom for the switcher block. The styles here give the host no position, so
   * the distance counts from the nearest positioned ancestor; the default 0 puts the block at its
   * edge.
   */
  readonly offsetTopFromFloatingCart = input(0);
}
