/*
 * Holds the place of the product carousel while it loads: one large picture with four progress
 * bars and a callout laid over it, and a strip of five thumbnails below. It takes no inputs and
 * has no state.
 */
import { Component } from '@angular/core';
import { Shimmer } from '../../../../shared/shimmer/shimmer';

/**
 * Five tiles of 64px with four gaps of 16px and 32px of padding need 416px. On a narrower screen
 * the tiles keep their size through flex: none, and the strip cuts off the rest.
 */
@Component({
  selector: 'product-details-carousel-skeleton',
  imports: [Shimmer],
  template: `
    <div class="player">
      <shimmer class="picture" />
      <div class="bars">
        @for (bar of [1, 2, 3, 4]; track bar) {
          <span></span>
        }
      </div>
      <span class="callout"></span>
    </div>
    <div class="strip">
      @for (thumbnail of [1, 2, 3, 4, 5]; track thumbnail) {
        <shimmer [width]="64" [height]="64" />
      }
    </div>
  `,
  styles: `
    .player {
      position: relative;
      height: var(--stories-height);
    }
    .picture {
      --shimmer-border-radius: 0;
      --shimmer-width: 100%;
      --shimmer-height: 100%;
    }
    .bars {
      position: absolute;
      inset: 0 0 auto;
      display: flex;
      gap: var(--vexa-space-tiny);
      padding: var(--vexa-space-small) var(--vexa-space-regular);
    }
    span {
      flex: 1;
      height: 3px;
      border-radius: var(--vexa-border-radius-round);
      background: var(--vexa-color-surface);
    }
    .callout {
      position: absolute;
      right: 16px;
      bottom: 16px;
      left: 16px;
      height: 48px;
      border-radius: var(--vexa-border-radius-medium);
    }
    .strip {
      display: flex;
      gap: 16px;
      padding: 16px 16px 10px;
      overflow: hidden;
    }
    .strip shimmer {
      flex: none;
    }
  `,
})
export class ProductDetailsCarouselSkeleton {}
