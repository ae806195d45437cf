/*
 * Shows a search box that cannot be typed into, and below it either a loader or the home widgets.
 * A button without content lies over the box and opens the results page. It starts 46px plus a
 * space from the left, which keeps the back control of the box within reach.
 */
import { Component, booleanAttribute, inject, input } from '@angular/core';
import { RouterService } from '../../../core/navigation/router.service';
import { VexaSearchInput } from '../../../shared/search-input/vexa-search-input';
import type { Widget } from '../../widgets/widget.records';
import { SearchHomeWidgets } from '../home-widgets/search-home-widgets';
import { TrendingSearchesLoader } from './trending-searches-loader';

/** The way into search: its box is a button to the page where it can be typed into. */
@Component({
  selector: 'search-explore',
  imports: [SearchHomeWidgets, TrendingSearchesLoader, VexaSearchInput],
  template: `
    <header>
      <vexa-search-input
        disabled
        [placeholder]="placeholder"
        (handleBackClick)="routerService.handleBackButtonClick()"
      />
      <button
        type="button"
        [attr.aria-label]="placeholder"
        (click)="routerService.goToSearchResultsPage()"
      ></button>
    </header>
    <main>
      @if (loading()) {
        <trending-searches-loader />
      } @else {
        <search-home-widgets [widgets]="widgets()" />
      }
    </main>
  `,
  styleUrl: '../search-screen.css',
  styles: `
    button {
      position: absolute;
      inset: 0 var(--vexa-space-medium) 0 calc(46px + var(--vexa-space-medium));
    }
  `,
})
export class SearchExplore {
  protected readonly routerService = inject(RouterService);

  /**
   * True until the parent binds a value, so the loader comes first and not an empty list. The
   * transform also accepts the bare attribute.
   */
  readonly loading = input(true, { transform: booleanAttribute });
  /**
   * Passed on as it is: null and undefined are allowed for when no widgets have come.
   */
  readonly widgets = input<readonly Widget[] | null>();

  /**
   * Serves as the placeholder and as the label of the button, which has no text of its own for a
   * screen reader.
   */
  protected readonly placeholder = 'Search for fruits, bread, atta and more';
}
