import { Component } from '@angular/core';
import { Shimmer } from '../../../shared/shimmer/shimmer';
import { CategoryProductTileLoader } from './category-product-tile-loader';

/** The shape of a product grid. */
@Component({
  selector: 'product-tile-with-filter-shimmer',
  imports: [CategoryProductTileLoader, Shimmer],
  template: `
    <div class="chips">
      @for (chip of [1, 2, 3, 4]; track chip) {
        <shimmer [width]="103" [height]="36" />
      }
    </div>
    <shimmer class="count" [width]="109" [height]="20" />
    <div class="tiles">
      @for (tile of [1, 2, 3, 4, 5, 6]; track tile) {
        <category-product-tile-loader />
      }
    </div>
  `,
  styles: `
    :host {
      display: block;
      overflow: hidden;
      background: var(--vexa-color-surface);
    }
    .chips {
      display: flex;
      gap: var(--vexa-space-small);
      padding: 12px var(--vexa-space-medium) 10px;
    }
    .chips shimmer {
      flex: none;
    }
    .count {
      margin: var(--vexa-space-small) var(--vexa-space-medium) var(--vexa-space-regular);
    }
    .tiles {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: var(--vexa-space-extra-large) 15px;
      padding: 0 var(--vexa-space-medium);
    }
  `,
})
export class ProductTileWithFilterShimmer {}
