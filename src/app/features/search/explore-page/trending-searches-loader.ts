/*
 * Draws grey shapes in place of the trending searches while they load: one line for the heading
 * and a grid of tiles, each with a picture and two lines of text. The host announces itself as a
 * loading status, as the shapes say nothing to a screen reader.
 */
import { Component } from '@angular/core';
import { Shimmer } from '../../../shared/shimmer/shimmer';

/** The shape of the terms to come. */
@Component({
  selector: 'trending-searches-loader',
  imports: [Shimmer],
  host: { role: 'status', 'aria-label': 'Loading' },
  template: `
    <shimmer style="--shimmer-width: 60%" [height]="24" />
    <div class="tiles">
      @for (tile of tiles; track tile) {
        <div class="tile">
          <shimmer style="--shimmer-width: 100%" [height]="95" />
          <shimmer style="--shimmer-width: 75%" [height]="10" />
          <shimmer style="--shimmer-width: 75%" [height]="10" />
        </div>
      }
    </div>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--vexa-space-medium);
      padding: var(--vexa-space-medium);
    }
    .tiles {
      display: grid;
      grid-template-columns: repeat(4, minmax(0, 1fr));
      gap: var(--vexa-space-medium) var(--vexa-space-regular);
    }
    .tile {
      display: grid;
      gap: 6px;
      justify-items: center;
    }
  `,
})
export class TrendingSearchesLoader {
  /**
   * Eight tiles in four columns make two rows. The numbers are not shown, but they are the track
   * keys of the loop and so have to differ.
   */
  protected readonly tiles = [1, 2, 3, 4, 5, 6, 7, 8];
}
