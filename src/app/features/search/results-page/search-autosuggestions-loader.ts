/*
 * Draws grey rows, each with a round icon and a bar of text, while suggestions load, and announces
 * itself to screen readers as loading.
 */
import { Component } from '@angular/core';
import { Shimmer } from '../../../shared/shimmer/shimmer';

/** The shape of the suggestions to come. */
@Component({
  selector: 'search-autosuggestions-loader',
  imports: [Shimmer],
  host: { role: 'status', 'aria-label': 'Loading' },
  template: `
    @for (row of rows; track row) {
      <div>
        <shimmer class="icon" [width]="30" [height]="30" />
        <shimmer class="text" [height]="24" />
      </div>
    }
  `,
  styles: `
    div {
      display: flex;
      gap: var(--vexa-space-regular);
      align-items: center;
      height: 48px;
      padding: 0 var(--vexa-space-medium);
    }
    .icon {
      --shimmer-border-radius: 50%;

      flex: none;
    }
    .text {
      flex: 1;
    }
  `,
})
export class SearchAutosuggestionsLoader {
  /**
   * One number for each row drawn; they are distinct because the template tracks rows by value.
   */
  protected readonly rows = [1, 2, 3, 4, 5];
}
