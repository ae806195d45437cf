/*
 * Fetches suggestions and results for a term and turns the answers into widgets that the search
 * can show. Both requests end in a value rather than an error: an empty list for suggestions, null
 * for results. The events of a search are sent from here too, joined by a search id that has to be
 * generated before they can carry it.
 */
import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, map, of } from 'rxjs';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { SEARCH_EVENTS } from '../../../core/analytics/search-events';
import { ApiService } from '../../../core/api/api.service';
import { needs } from '../../../core/api/usable-answer';
import { UtilService } from '../../../core/text/util.service';
import { SkuService } from '../../product/sku.service';
import { readCataloguePage } from '../../widgets/read-catalogue-page';
import { type Widget, WidgetType } from '../../widgets/widget.records';
import { WidgetService } from '../../widgets/widget.service';
import { SearchAdapter } from '../search.adapter';
import type { SearchResultsData, SearchResultsPageData } from '../search.records';
import { SearchService } from '../search.service';

/** Asks for suggestions and results, and reports how a search went. */
@Injectable()
export class SearchResultsService {
  private readonly apiService = inject(ApiService);
  private readonly skuService = inject(SkuService);
  private readonly widgetService = inject(WidgetService);
  private readonly searchAdapter = inject(SearchAdapter);
  private readonly searchService = inject(SearchService);
  private readonly analyticsService = inject(AnalyticsService);
  private readonly utilService = inject(UtilService);

  private searchId?: string;

  /**
   * "milk" at 1700000000000 gives "milk_1700000000000". The id stays until the next call, so
   * events sent in between share it.
   */
  generateSearchID(term: string): void {
    this.searchId = `${term}_${Date.now()}`;
  }

  /** Without an answer there are none, and no word of it: the customer is still typing. */
  getAutoSuggestions(term: string): Observable<Widget[]> {
    // Blanks alone cost no request, but still give an answer, which replaces the earlier
    // suggestions.
    if (!term.trim()) return of([]);
    const request = {
      path: 'SEARCH_AUTO_SUGGESTIONS',
      queryParams: { query: term },
      useCustomErrorHandler: true,
    } as const;
    // Caught inside the inner stream: an error that got through would end the flow's subscription,
    // and later letters would bring no suggestions.
    return this.apiService.get<unknown>(request).pipe(
      map((answer) => readCataloguePage(answer).widgets ?? []),
      catchError(() => of([])),
    );
  }

  /** Null when the search failed, or had nothing to look for. */
  getSearchResults(term: string): Observable<SearchResultsData | null> {
    // Null rather than an empty page, as nothing was searched for.
    if (!term.trim()) return of(null);
    const request = { path: 'SEARCH_RESULTS', queryParams: { query: term } } as const;
    // The catch stands last and so covers a failure while the answer is prepared as well as one of
    // the request.
    return this.apiService.get<Partial<SearchResultsData>>(request).pipe(
      // It says how many there are; without, nobody knows that there is nothing.
      needs('pageData'),
      map((answer) => this.prepare(answer)),
      catchError(() => of(null)),
    );
  }

  getSuggestionsInstAttributes(
    widgets: readonly Widget[],
    search_term: string,
  ): Record<string, unknown> {
    const list = this.widgetService.getWidgetFromWidgetList(widgets, WidgetType.AUTO_SUGGESTIONS);
    // A page without a list of suggestions has nothing to report, not even the term.
    if (!list) return {};
    const items = list.widgetData.items ?? [];
    const terms = items.map((item) => this.widgetService.getSearchTermFromWidgetItem(item));
    return {
      list_of_suggestions: terms.join(', '),
      number_of_suggestions: items.length,
      search_term,
    };
  }

  sendSearchInitiatedEvent(searchTerm: string): void {
    this.send(SEARCH_EVENTS.SEARCH_INITIATED, searchTerm, { searchTerm });
  }

  sendSearchCompletedEvent(searchTerm: string, query_id: string, result_count: number): void {
    this.send(SEARCH_EVENTS.SEARCH_COMPLETED, searchTerm, { query_id, result_count });
  }

  private prepare(answer: unknown): SearchResultsData {
    const page = this.skuService.filterMissingProductsFromSearch(
      readCataloguePage<SearchResultsPageData>(answer),
    );
    // The alternate grid is preferred when the page has one; otherwise the layout goes to the
    // usual grid with filters.
    const grid =
      page.widgets.find(({ widgetType }) => widgetType === ALTERNATE_GRID)?.widgetType ??
      WidgetType.PRODUCT_GRID_WITH_FILTERS;
    const { widgets, pageData = {} } = this.skuService.addLayoutPropsToProductGrid(page, grid);
    // Shares the page from which missing products have been filtered, not the raw answer.
    this.searchAdapter.shareProducts(page);
    return { widgets, pageData };
  }

  private send(name: string, object_value: string, own: Record<string, unknown>): void {
    // Put together now and not when idle, so the event keeps the id and reference of its own
    // search even if another begins before it is sent.
    const attributes = {
      ...own,
      search_id: this.searchId,
      search_reference: this.searchService.getSearchReference(),
    };
    // The attributes are spread last and would win over the three names above them.
    const traits = {
      object_value,
      event_name: name,
      object_name: name,
      ...this.analyticsService.getAttributeMap([JSON.stringify(attributes)]),
    };
    this.utilService.executeWhenIdle(() => this.analyticsService.trackCustom(name, traits));
  }
}

/**
 * May stand below the class because it is read when prepare runs, after the whole module has been
 * evaluated.
 */
const ALTERNATE_GRID: string = WidgetType.SEARCH_ALTERNATE_PRODUCT_SECTION;
