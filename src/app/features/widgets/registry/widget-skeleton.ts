import { Component } from '@angular/core';
import { Shimmer } from '../../../shared/shimmer/shimmer';

/** The shape of a usual widget: a heading over a row of tiles. */
@Component({
  selector: 'widget-skeleton',
  imports: [Shimmer],
  template: `
    <div class="row">
      <shimmer [width]="20" [height]="20" />
      <shimmer [width]="200" [height]="30" />
      <shimmer [width]="20" [height]="20" />
    </div>
    <shimmer [width]="200" [height]="10" />
    <div class="row items">
      <shimmer [width]="250" [height]="300" />
      <shimmer [width]="250" [height]="300" />
      <shimmer [width]="250" [height]="300" />
    </div>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: 100%;
      gap: var(--vexa-space-medium);
      justify-items: center;
      padding: 40px 0;
      overflow: hidden;
      background: var(--vexa-color-page);
    }
    .row {
      display: flex;
      align-items: center;
      gap: var(--vexa-space-small);
    }
    .items {
      --shimmer-border-radius: var(--vexa-border-radius-large);

      justify-self: start;
      gap: var(--vexa-space-large);
      padding: 0 var(--vexa-space-medium);
    }
  `,
})
export class WidgetSkeleton {}
