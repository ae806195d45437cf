/*
 * Draws a placeholder for the category list: the real header with a fixed title, a three-column
 * grid of shimmer blocks and a closing line of text. It takes no inputs; block sizes and text
 * colour reach the child components through custom properties on the host.
 */
import { Component } from '@angular/core';
import { CategoryHeader } from '../../../shared/category-header/category-header';
import { Shimmer } from '../../../shared/shimmer/shimmer';
import { VexaText } from '../../../shared/text/vexa-text';

@Component({
  selector: 'category-list-shimmer',
  imports: [CategoryHeader, Shimmer, VexaText],
  template: `
    <category-header headerText="All categories" />
    <div>
      @for (tile of tiles; track tile) {
        <shimmer />
      }
    </div>
    <vexa-text type="h6StyledItalicText">There is no sincerer love than the love of food</vexa-text>
  `,
  styles: `
    :host {
      --shimmer-width: 100%;
      --shimmer-height: 148px;
      --vexa-text-color: var(--vexa-color-text-disabled);
    }
    div {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      gap: 13px;
      padding: var(--vexa-space-large) var(--vexa-space-medium);
    }
    div + vexa-text {
      padding: 0 var(--vexa-space-medium);
    }
  `,
})
export class CategoryListShimmer {
  /**
   * Eighteen entries, 0 to 17, fill six rows of three; being distinct, each can be its own track
   * key.
   */
  protected readonly tiles = Array.from({ length: 18 }, (_, index) => index);
}
