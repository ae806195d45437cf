/*
 * Draws placeholders in the outline of a collection: a banner, eight round pictures with a title
 * line each, and the shimmer of the product grid below. With isSubCategoryShimmer set, the banner
 * and the pictures are left out and the grid's shimmer remains. The host is one screen high and
 * cuts off what reaches beyond it.
 */
import { Component, booleanAttribute, input } from '@angular/core';
import { Shimmer } from '../../../shared/shimmer/shimmer';
import { ProductTileWithFilterShimmer } from '../product-grid/product-tile-with-filter-shimmer';

/** The shape of a collection, or only of its products. */
@Component({
  selector: 'collection-shimmer',
  imports: [ProductTileWithFilterShimmer, Shimmer],
  template: `
    @if (!isSubCategoryShimmer()) {
      <shimmer class="banner" [height]="280" />
      <div class="subCategories">
        @for (subCategory of [1, 2, 3, 4, 5, 6, 7, 8]; track subCategory) {
          <div>
            <shimmer class="picture" [width]="66" [height]="66" />
            <shimmer [width]="66" [height]="14" />
          </div>
        }
      </div>
    }
    <product-tile-with-filter-shimmer />
  `,
  styles: `
    :host {
      display: block;
      height: 100vh;
      overflow: hidden;
    }
    .banner {
      --shimmer-border-radius: 0 0 var(--vexa-border-radius-extra-large)
        var(--vexa-border-radius-extra-large);
      --shimmer-width: 100%;
    }
    .subCategories {
      display: flex;
      gap: var(--vexa-space-medium);
      padding: var(--vexa-space-regular) var(--vexa-space-medium);
    }
    .subCategories > div {
      display: grid;
      flex: none;
      gap: var(--vexa-space-small);
    }
    .picture {
      --shimmer-border-radius: var(--vexa-border-radius-round);
    }
  `,
})
export class CollectionShimmer {
  /**
   * The transform lets a parent write the bare attribute without a binding; the text "false" still
   * counts as false.
   */
  readonly isSubCategoryShimmer = input(false, { transform: booleanAttribute });
}
