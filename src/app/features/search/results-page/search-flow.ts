import { Injectable, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EMPTY, Subject, map, switchMap } from 'rxjs';
import type { RouteParams } from '../../../core/navigation/route-params';
import { RouterService } from '../../../core/navigation/router.service';
import { compareObjects } from '../../../core/text/records';
import { UtilService } from '../../../core/text/util.service';
import type { Widget } from '../../widgets/widget.records';
import {
  SearchEventName,
  SearchEventType,
  type SearchReferenceType,
  type SearchResultsData,
} from '../search.records';
import { getSearchInstrumentationData } from '../search-instrumentation';
import { SearchService } from '../search.service';
import { SearchResultsService } from './search-results.service';
import { hasSearchTermChanged } from './term-change';

export type SearchResultsView = 'home' | 'suggestions' | 'results';

interface RecordedProducts {
  skuId?: number | null;
  position?: number | null;
  objectIds?: string[];
}

/**
 * One search from the first letter to its results. The URL holds the term that was last searched
 * for, so that back, forward and reload lead to what the box then shows.
 */
@Injectable()
export class SearchFlow {
  private readonly searchResultsService = inject(SearchResultsService);
  private readonly searchService = inject(SearchService);
  private readonly routerService = inject(RouterService);
  private readonly utilService = inject(UtilService);

  readonly view = signal<SearchResultsView>('home');
  /** What the box shows. */
  readonly term = signal('');
  /** What the results are for. */
  readonly searchedTerm = signal('');
  readonly suggestions = signal<Widget[]>([]);
  readonly isLoadingSuggestions = signal(false);
  readonly results = signal<SearchResultsData | null>(null);
  readonly isLoadingResults = signal(false);

  readonly suggestionAttributes = computed(() => [
    JSON.stringify(
      this.searchResultsService.getSuggestionsInstAttributes(this.suggestions(), this.term()),
    ),
  ]);

  /** What every product found takes along: to its page, into the cart and into reports. */
  readonly resultsAttributes = computed(() => {
    const {
      queryId = '',
      alternateQueryId = '',
      alternateSearchTerm = '',
    } = this.results()?.pageData ?? {};
    return {
      query_id: queryId,
      query: this.searchedTerm(),
      alternate_query_id: alternateQueryId,
      alternate_searched_term: alternateSearchTerm,
    };
  });
  readonly isFailed = computed(() => !this.results() && !!this.searchedTerm().trim());

  /** Of the page's own URL, as it is or is about to be. */
  private params: RouteParams = {};
  private readonly suggestionRequests = new Subject<string>();
  /** Null when nobody waits for results any longer. */
  private readonly resultRequests = new Subject<string | null>();
  /** Another page is in front. */
  private isLeft = false;

  constructor() {
    this.suggestionRequests
      .pipe(
        switchMap((term) => this.searchResultsService.getAutoSuggestions(term)),
        takeUntilDestroyed(),
      )
      .subscribe((widgets) => {
        this.suggestions.set(widgets);
        this.isLoadingSuggestions.set(false);
      });
    this.resultRequests
      .pipe(
        switchMap((term) =>
          term === null
            ? EMPTY
            : this.searchResultsService
                .getSearchResults(term)
                .pipe(map((results) => ({ term, results }))),
        ),
        takeUntilDestroyed(),
      )
      .subscribe(({ term, results }) => this.show(term, results));
  }

  /** The term of the URL that the page is entered with. */
  open(term: string): void {
    if (term) this.lookFor(term);
    else this.reset();
  }

  /** After each navigation that ends at this page. */
  follow(params: RouteParams): void {
    this.isLeft = false;
    this.params = params;
    const term = params['searchTerm'] ?? '';
    if (term !== this.searchedTerm()) this.open(term);
    void this.updateUrl();
  }

  type(text: string): void {
    // The last letters are told a moment later: by then the URL may be another page's.
    if (this.isLeft) return;
    if (!text) {
      void this.clear();
      return;
    }
    if (this.view() === 'home') this.view.set('suggestions');
    if (!hasSearchTermChanged(this.term(), text)) return;
    this.term.set(text);
    this.searchResultsService.sendSearchInitiatedEvent(text);
    this.searchResultsService.generateSearchID(text);
    this.isLoadingSuggestions.set(true);
    this.suggestionRequests.next(text);
    void this.updateUrl();
  }

  clear(): Promise<unknown> {
    this.record(SearchEventName.CLEAR_SEARCH, SearchEventType.CUSTOM_CLICK);
    this.reset();
    return this.updateUrl();
  }

  search(term: string, reference: SearchReferenceType): void {
    this.lookFor(term);
    this.searchResultsService.sendSearchInitiatedEvent(term);
    this.searchService.setSearchReference(reference);
    void this.updateUrl();
  }

  retry(): void {
    this.lookFor(this.searchedTerm());
  }

  /** What was typed over the results and never searched for is gone when the customer returns. */
  leave(): void {
    this.isLeft = true;
    if (this.view() === 'results') this.term.set(this.searchedTerm());
  }

  record(
    name: SearchEventName | undefined,
    type: SearchEventType,
    { skuId, position, objectIds }: RecordedProducts = {},
  ): void {
    const queryId = this.results()?.pageData.queryId;
    this.searchService.batchAlgoliaSearchInstrumentation(
      getSearchInstrumentationData(skuId, queryId, this.term(), type, name, position, objectIds),
    );
  }

  private lookFor(term: string): void {
    this.searchedTerm.set(term);
    this.term.set(term);
    this.view.set('results');
    this.isLoadingResults.set(true);
    this.resultRequests.next(term);
  }

  private reset(): void {
    this.searchedTerm.set('');
    this.term.set('');
    this.view.set('home');
    this.suggestionRequests.next('');
    this.isLoadingResults.set(false);
    this.resultRequests.next(null);
  }

  private show(term: string, results: SearchResultsData | null): void {
    this.results.set(results);
    this.isLoadingResults.set(false);
    const { count = 0, queryId = '' } = results?.pageData ?? {};
    this.searchResultsService.sendSearchCompletedEvent(term, queryId, count);
    if (queryId) this.record(this.searchService.getSearchReference(), SearchEventType.CUSTOM_CLICK);
  }

  /** The cart's bar stands under results, and gives way to the keyboard while the next term is typed. */
  private async updateUrl(): Promise<void> {
    const searchTerm = this.searchedTerm() || null;
    const isShown = this.view() === 'results' && this.term() === searchTerm;
    const params = this.utilService.removeNullAtributes({
      ...this.params,
      searchTerm,
      showMiniCart: isShown ? 'true' : null,
    }) as RouteParams;
    // A step to the same URL would make the way back lead home.
    if (compareObjects(params, this.params)) return;
    const replaceUrl = params['searchTerm'] === this.params['searchTerm'];
    this.params = params;
    await this.routerService.updateQueryParametersInUrl(params, { replaceUrl });
  }
}
