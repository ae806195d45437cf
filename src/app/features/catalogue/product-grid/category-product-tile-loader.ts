import { Component } from '@angular/core';
import { Shimmer } from '../../../shared/shimmer/shimmer';

/** The shape of a product tile. */
@Component({
  selector: 'category-product-tile-loader',
  imports: [Shimmer],
  template: `
    <shimmer class="picture" />
    <shimmer style="--shimmer-width: 80%" />
    <shimmer style="--shimmer-width: 70%" />
    <shimmer style="--shimmer-width: 35%" />
    <div>
      <shimmer style="--shimmer-width: 35%" />
      <shimmer [width]="82" [height]="32" />
    </div>
  `,
  styles: `
    :host {
      --shimmer-height: 14px;

      display: grid;
      gap: var(--vexa-space-small);
      opacity: 0.7;
    }
    .picture {
      --shimmer-width: 100%;
      --shimmer-height: var(--image-height, auto);
      --shimmer-border-radius: var(--vexa-border-radius-medium);

      aspect-ratio: 3 / 4;
    }
    div {
      display: flex;
      align-items: center;
      justify-content: space-between;
      padding-top: var(--vexa-space-small);
    }
  `,
})
export class CategoryProductTileLoader {}
