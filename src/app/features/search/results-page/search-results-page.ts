/*
 * Ties one search to its view, the router and the reports. SearchFlow holds the state; the
 * template hands it down to the view and sends the view's events back to the flow or to the small
 * methods here. Navigation drives the flow as well: the constructor opens the term of the URL, and
 * each later navigation makes the flow follow the URL or marks the page as left.
 */
import { Component, DestroyRef, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import type { ViewDidEnter, ViewWillEnter } from '@ionic/angular';
import { queryParam } from '../../../core/navigation/route-params';
import { PageTimingService } from '../../../core/analytics/page-timing.service';
import { pathSegment } from '../../../core/api/path-segment';
import { PlatformService } from '../../../core/native/platform.service';
import { GlobalEventsService } from '../../../core/navigation/global-events.service';
import type { NavigationTarget } from '../../../core/navigation/navigation-target';
import { textParams } from '../../../core/navigation/route-params';
import { RouterService } from '../../../core/navigation/router.service';
import type { SuggestionSelection } from '../../../shared/search-auto-suggestions-widget/search-auto-suggestions-widget';
import { SearchAdapter } from '../search.adapter';
import { SearchEventName, SearchEventType, SearchReferenceType } from '../search.records';
import { SearchService } from '../search.service';
import { SearchFlow } from './search-flow';
import { type QuantityChange, SearchResults } from './search-results';

/**
 * The flow is provided here, so that each page has its own and its subscriptions end with the
 * page. A product's position is raised by one before it is recorded: position 0 is reported as 1.
 */
@Component({
  selector: 'search-results-page',
  imports: [SearchResults],
  providers: [SearchFlow],
  template: `
    <search-results
      [view]="flow.view()"
      [searchTerm]="flow.term()"
      [searchedTerm]="flow.searchedTerm()"
      [queryId]="pageData().queryId"
      [homeWidgets]="homeWidgets()"
      [suggestionViewWidgets]="flow.suggestions()"
      [suggestionAttributes]="flow.suggestionAttributes()"
      [loadingSuggestionsData]="flow.isLoadingSuggestions()"
      [resultViewWidgets]="flow.results()?.widgets"
      [resultsAttributes]="flow.resultsAttributes()"
      [loadingResultsData]="flow.isLoadingResults()"
      [noSearchResults]="!pageData().count || !flow.results()?.widgets?.length"
      [isFailed]="flow.isFailed()"
      (handleBackClick)="routerService.handleBackButtonClick()"
      (handleSearchTermChange)="flow.type($event)"
      (handleSuggestionClick)="search($event)"
      (handleQuantityUpdate)="recordAdding($event, $event.position + 1)"
      (handleVariantQuantityUpdate)="recordAdding($event, searchService.getVariantPosition())"
      (handleProductScroll)="recordScroll()"
      (handleCollectionBannerClick)="openCollection($event)"
      (handleSearchFeedbackClick)="goToFeedbackPage()"
      (retry)="flow.retry()"
    />
  `,
})
export class SearchResultsPage implements ViewWillEnter, ViewDidEnter {
  protected readonly flow = inject(SearchFlow);
  protected readonly routerService = inject(RouterService);
  protected readonly searchService = inject(SearchService);
  private readonly platformService = inject(PlatformService);
  private readonly pageTiming = inject(PageTimingService);

  protected readonly homeWidgets = toSignal(inject(SearchAdapter).homeWidgets$);
  /**
   * An empty object stands in until there are results, so the template can read count and queryId;
   * a missing count then means no results.
   */
  protected readonly pageData = computed(() => this.flow.results()?.pageData ?? {});

  constructor() {
    // Starts the search before any navigation event arrives. When one then ends here with the same
    // term, the flow sees no difference and does not ask again.
    this.flow.open(queryParam('searchTerm') ?? '');
    inject(GlobalEventsService)
      .snapshotOnNavigationEnd$.pipe(takeUntilDestroyed())
      .subscribe(({ component, queryParams }) => {
        // Other pages stand over this one, some with a `searchTerm` of their own.
        if (component === SearchResultsPage) this.flow.follow(textParams(queryParams));
        else this.flow.leave();
      });
    // These two values live in a service that the page merely borrows, so they must be cleared or
    // the next search would report them.
    inject(DestroyRef).onDestroy(() => {
      this.searchService.clearSkuIdForSearchInstrumentation();
      this.searchService.clearVariantPosition();
    });
  }

  /**
   * Ionic may keep the page alive under others, so this runs on each return, when the constructor
   * does not.
   */
  ionViewWillEnter(): void {
    void this.platformService.setStatusBarCustom('#ffffff', true);
  }

  ionViewDidEnter(): void {
    this.pageTiming.recordEntered();
  }

  protected search({ searchTerm, isShowAll }: SuggestionSelection): void {
    const { SHOW_ALL, AUTO_SUGGESTION } = SearchReferenceType;
    this.flow.search(searchTerm, isShowAll ? SHOW_ALL : AUTO_SUGGESTION);
  }

  protected recordAdding({ qty, skuId }: QuantityChange, position: number | null): void {
    // A quantity of 0 means that the product was taken out, which is no click worth recording.
    if (qty < 1) return;
    this.flow.record(SearchEventName.CLICK, SearchEventType.CLICK, { skuId, position });
  }

  protected recordScroll(): void {
    // Read at the moment of the report, so it names the products gathered up to then.
    const objectIds = this.searchService.getSkuIdForSearchInstrumentation();
    this.flow.record(SearchEventName.SCROLL, SearchEventType.SCROLL, { objectIds });
  }

  protected openCollection({ type, data }: NavigationTarget): void {
    // The id alone goes through pathSegment; the type is used as it comes.
    void this.routerService.goToUrl(`${type}/${pathSegment(data?.targetId ?? '')}`);
  }

  /** One after the other: a second navigation would end the first. */
  protected async goToFeedbackPage(): Promise<void> {
    // Must be read first: clearing the flow empties the searched term, and the feedback page would
    // get nothing.
    const searchTerm = this.flow.searchedTerm();
    await this.flow.clear();
    await this.routerService.goToSearchFeedbackPage({ queryParams: { searchTerm } });
  }
}
