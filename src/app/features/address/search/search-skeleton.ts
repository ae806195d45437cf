/*
 * Draws a fixed set of shimmering double lines in place of results, announced to screen readers as
 * a loading status.
 */
import { Component } from '@angular/core';
import { Shimmer } from '../../../shared/shimmer/shimmer';

/** Rows to come. */
@Component({
  selector: 'search-skeleton',
  imports: [Shimmer],
  host: { role: 'status', 'aria-label': 'Loading' },
  template: `
    @for (row of rows; track row) {
      <div>
        <shimmer [height]="20" [width]="180" />
        <shimmer [height]="16" [width]="260" />
      </div>
    }
  `,
  styles: `
    div {
      display: grid;
      gap: var(--vexa-space-small);
      padding-block: var(--vexa-space-regular);
    }
  `,
})
export class SearchSkeleton {
  /**
   * The numbers serve only as distinct `track` keys; the array's length sets how many rows appear.
   */
  protected readonly rows = [1, 2, 3, 4, 5];
}
