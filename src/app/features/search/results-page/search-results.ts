/*
 * Shows the search box and, depending on the view, the home widgets, suggestions or results below
 * it. State comes in through inputs, and what the customer does goes out through outputs; no
 * search is started here. The class itself looks after the scrolling area: it returns to the top
 * when results load, hides the keyboard when the list is dragged, and reports scrolling among the
 * products at a slow pace.
 */
import {
  Component,
  DOCUMENT,
  DestroyRef,
  ElementRef,
  afterNextRender,
  booleanAttribute,
  effect,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { outputFromObservable, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Subject, filter, fromEvent, throttleTime } from 'rxjs';
import type { NavigationTarget } from '../../../core/navigation/navigation-target';
import {
  type SuggestionSelection,
  SearchAutoSuggestionsWidget,
} from '../../../shared/search-auto-suggestions-widget/search-auto-suggestions-widget';
import { VexaSearchInput } from '../../../shared/search-input/vexa-search-input';
import { ListingFailure } from '../../catalogue/listing-failure';
import { ProductTileWithFilterShimmer } from '../../catalogue/product-grid/product-tile-with-filter-shimmer';
import { ProductTileWithFilters } from '../../catalogue/product-grid/product-tile-with-filters';
import { VariantsModal } from '../../product/variants-modal/variants-modal';
import { WidgetsContainer } from '../../widgets/registry/widgets-container';
import { type Widget, WidgetType } from '../../widgets/widget.records';
import { SearchHomeWidgets } from '../home-widgets/search-home-widgets';
import { SearchBannerCollection } from './banners/search-banner-collection';
import { SearchBannerNoResult } from './banners/search-banner-no-result';
import { SearchProductTileContainer } from './banners/search-product-tile-container';
import { NoSearchResult } from './no-search-result';
import { SearchAutosuggestionsLoader } from './search-autosuggestions-loader';
import type { SearchResultsView } from './search-flow';

/**
 * Limits how often positions are measured, as measuring can force a layout.
 */
const SCROLL_MS = 100;
/**
 * Limits how often a scroll is reported, counted from the last one that was.
 */
const SCROLL_RECORD_MS = 5000;

export interface QuantityChange {
  qty: number;
  skuId?: number | null;
}

/** The search box, and under it what it has led to so far. */
@Component({
  selector: 'search-results',
  imports: [
    ListingFailure,
    NoSearchResult,
    ProductTileWithFilters,
    ProductTileWithFilterShimmer,
    SearchAutoSuggestionsWidget,
    SearchAutosuggestionsLoader,
    SearchBannerCollection,
    SearchBannerNoResult,
    SearchHomeWidgets,
    SearchProductTileContainer,
    VariantsModal,
    VexaSearchInput,
    WidgetsContainer,
  ],
  templateUrl: './search-results.html',
  styleUrls: ['../search-screen.css', './search-results.css'],
})
export class SearchResults {
  private readonly document = inject(DOCUMENT);
  private readonly destroyRef = inject(DestroyRef);
  /**
   * Required, so the template has to render it in every view; reading it would throw otherwise.
   */
  private readonly scroller = viewChild.required<ElementRef<HTMLElement>>('scroller');
  /**
   * The element is read instead of the component because its position is what counts. Undefined
   * while no grid is rendered.
   */
  private readonly grid = viewChild(ProductTileWithFilters, { read: ElementRef<HTMLElement> });

  readonly view = input.required<SearchResultsView>();
  readonly searchTerm = input.required<string>();
  readonly searchedTerm = input.required<string>();
  readonly queryId = input<string>();
  readonly homeWidgets = input<readonly Widget[] | null>();
  readonly suggestionViewWidgets = input<readonly Widget[] | null>();
  readonly suggestionAttributes = input<readonly string[]>();
  readonly loadingSuggestionsData = input(false, { transform: booleanAttribute });
  readonly resultViewWidgets = input<readonly Widget[] | null>();
  readonly resultsAttributes = input<Record<string, unknown>>();
  readonly loadingResultsData = input(false, { transform: booleanAttribute });
  readonly noSearchResults = input(false, { transform: booleanAttribute });
  readonly isFailed = input(false, { transform: booleanAttribute });

  readonly handleBackClick = output<void>();
  readonly handleSearchTermChange = output<string>();
  readonly handleSuggestionClick = output<SuggestionSelection>();
  readonly handleQuantityUpdate = output<QuantityChange & { position: number }>();
  /**
   * Has no position, unlike the output above; the page takes it from SearchService.
   */
  readonly handleVariantQuantityUpdate = output<QuantityChange>();
  readonly handleCollectionBannerClick = output<NavigationTarget>();
  readonly handleSearchFeedbackClick = output<void>();
  readonly retry = output<void>();

  /**
   * Scrolls at 0, 50 and 120 ms are measured at 0 and 120. The filter stands before the long
   * throttle, so that scrolling above the products does not use up the five seconds.
   */
  private readonly scrolls = new Subject<void>();
  /** At most every five seconds, while the customer is among the products. */
  readonly handleProductScroll = outputFromObservable(
    this.scrolls.pipe(
      throttleTime(SCROLL_MS),
      filter(() => this.isAmongProducts()),
      throttleTime(SCROLL_RECORD_MS),
    ),
  );

  protected readonly types = WidgetType;
  protected readonly placeholder = 'Search fruits, grocery and more';

  constructor() {
    // The scrolling element does not exist until the first render.
    afterNextRender(() => this.listen());
    effect(() => {
      // Read just to be tracked: a change of view during loading then also returns to the top.
      this.view();
      // Done when loading starts, so new results are not met halfway down. When loading ends the
      // effect runs again and leaves the position alone.
      if (this.loadingResultsData()) this.scroller().nativeElement.scrollTop = 0;
    });
  }

  /** Not in the template, where each of these events would redraw the page. */
  private listen(): void {
    const { nativeElement } = this.scroller();
    // The DestroyRef is passed in because this runs after rendering, outside the injection context
    // that takeUntilDestroyed would otherwise need. Passive listeners let the browser scroll
    // without waiting for them.
    fromEvent(nativeElement, 'scroll', { passive: true })
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.scrolls.next());
    // Whoever moves the list is done typing: the keyboard goes.
    fromEvent(nativeElement, 'touchmove', { passive: true })
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => (this.document.activeElement as HTMLElement | null)?.blur());
  }

  private isAmongProducts(): boolean {
    // Undefined without a grid, which counts as not being among products.
    const top = this.grid()?.nativeElement.getBoundingClientRect().top;
    // With the scroller's top at 60, a grid at 200 has not been reached; scrolled up by 150 it
    // stands at 50, and the customer is among the products.
    return top !== undefined && top < this.scroller().nativeElement.getBoundingClientRect().top;
  }
}
