/*
 * Holds the place of a widget that isn't drawn yet. The `height` input fixes the host's height,
 * the two heading bars take the rows they need and the tiles stretch over what is left; tiles that
 * reach past the edge are cut off.
 */
import { Component, input } from '@angular/core';
import { Shimmer } from '../../../shared/shimmer/shimmer';

/** The shape of a usual widget: a heading over a row of tiles. */
@Component({
  selector: 'widget-skeleton',
  imports: [Shimmer],
  template: `
    <shimmer [width]="200" [height]="30" />
    <shimmer [width]="120" [height]="10" />
    <div>
      <shimmer [width]="250" />
      <shimmer [width]="250" />
    </div>
  `,
  styles: `
    :host {
      display: grid;
      grid-template: auto auto minmax(0, 1fr) / 100%;
      gap: var(--vexa-space-medium);
      justify-items: center;
      padding: var(--vexa-space-large) 0;
      overflow: hidden;
      background: var(--vexa-color-page);
    }
    div {
      --shimmer-height: 100%;

      display: flex;
      gap: var(--vexa-space-large);
      justify-self: start;
      padding: 0 var(--vexa-space-medium);
    }
    div shimmer {
      flex: none;
    }
  `,
  host: { '[style.height.px]': 'height()' },
})
export class WidgetSkeleton {
  /**
   * In pixels, and the same number that `widgetHeight` gives for a type it doesn't list.
   */
  readonly height = input(450);
}
