/*
 * Draws a loading placeholder over the whole of its nearest positioned ancestor: a header block
 * with rows of bars below it.
 */
import { Component } from '@angular/core';
import { Shimmer } from '../../../shared/shimmer/shimmer';

@Component({
  selector: 'account-shimmer',
  imports: [Shimmer],
  template: `
    <shimmer class="header" [height]="183" />
    @for (row of rows; track row) {
      <div>
        <shimmer [width]="113" [height]="22" />
        @if (!$last) {
          <shimmer [width]="213" [height]="22" />
        }
      </div>
    }
  `,
  styles: `
    :host {
      position: absolute;
      inset: 0;
      overflow: hidden;
      background: var(--vexa-color-surface);
    }
    .header {
      --shimmer-border-radius: 0 0 var(--vexa-border-radius-extra-large)
        var(--vexa-border-radius-extra-large);
    }
    div {
      display: grid;
      gap: var(--vexa-space-small);
      padding: var(--vexa-space-medium);
    }
  `,
})
export class AccountShimmer {
  /**
   * The numbers serve as tracking keys and must stay distinct; their count sets the rows. Six rows
   * give six short bars and five long ones, as the last row has no second bar.
   */
  protected readonly rows = [1, 2, 3, 4, 5, 6];
}
