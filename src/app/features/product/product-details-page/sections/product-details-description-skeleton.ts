import { Component } from '@angular/core';
import { Shimmer } from '../../../../shared/shimmer/shimmer';

/** In the place of the sections: an information block and one with pictures. */
@Component({
  selector: 'product-details-description-skeleton',
  imports: [Shimmer],
  template: `
    <section>
      <shimmer [width]="180" [height]="24" />
      <div class="tags">
        @for (tag of [1, 2, 3]; track tag) {
          <shimmer [width]="100" [height]="100" />
        }
      </div>
      <shimmer [height]="16" />
      <shimmer [width]="140" [height]="16" />
      <div class="bullet">
        <shimmer class="round" [width]="36" [height]="36" />
        <div>
          <shimmer [width]="120" [height]="16" />
          <shimmer [height]="12" />
          <shimmer [width]="160" [height]="12" />
        </div>
      </div>
      <div class="callout">
        <shimmer [width]="120" [height]="16" />
        <shimmer [height]="12" />
        <shimmer [height]="12" />
      </div>
    </section>
    <section>
      <shimmer [width]="220" [height]="24" />
      <shimmer [height]="200" />
      <shimmer [height]="200" />
      @for (line of [1, 2, 3, 4, 5]; track line) {
        <shimmer [width]="$even ? undefined : 160" [height]="12" />
      }
      <shimmer [width]="180" [height]="24" />
      @for (point of [1, 2]; track point) {
        <shimmer [width]="120" [height]="16" />
        <shimmer [height]="12" />
        <shimmer [width]="160" [height]="12" />
      }
    </section>
  `,
  styles: `
    :host {
      --shimmer-width: 100%;

      flex: none;
    }
    section,
    section div {
      display: grid;
      gap: var(--vexa-space-small);
    }
    section {
      gap: var(--vexa-space-regular);
      padding: var(--vexa-space-large) var(--vexa-space-medium);
      border-top: 8px solid var(--vexa-color-sunken);
    }
    section .tags {
      display: flex;
      justify-content: space-between;
    }
    section .bullet {
      grid-template-columns: auto 1fr;
    }
    .round {
      --shimmer-border-radius: var(--vexa-border-radius-round);
    }
    section .callout {
      padding: var(--vexa-space-medium);
      border: 1px solid var(--vexa-color-border);
      border-radius: var(--vexa-border-radius-small);
    }
  `,
})
export class ProductDetailsDescriptionSkeleton {}
