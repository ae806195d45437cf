/*
 * Stands between the pages and the orders store, so that they neither dispatch actions nor name
 * selectors. Methods dispatch and return nothing, so their results arrive through the streams.
 * Home page data and the full list of future orders are fetched, dropped and checked separately.
 * As one instance serves the whole app, an item picked on one page is seen by the others until it
 * is reset.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import type { Observable } from 'rxjs';
import type { OrderItemRef } from './orders.records';
import * as actions from './store/orders.actions';
import * as selectors from './store/orders.selectors';

@Injectable({ providedIn: 'root' })
export class OrdersAdapter {
  private readonly store = inject(Store);

  readonly isLoading$ = this.store.select(selectors.selectLoadingState);
  readonly loadingPastOrders$ = this.store.select(selectors.selectPastOrdersLoadingState);
  readonly pastOrders$ = this.store.select(selectors.selectPastOrders);
  readonly futureOrders$ = this.store.select(selectors.selectFutureOrders);
  /**
   * Feeds the orders page, while `futureOrders$` feeds the page of active orders.
   */
  readonly homePageFutureOrders = this.store.select(selectors.selectHomePageFutureOrders);
  readonly noOrdersTemplate$ = this.store.select(selectors.selectNoOrdersTemplate);
  readonly orderForCancellation$ = this.store.select(selectors.selectOrderForCancellation);
  readonly orderForStatusContext$ = this.store.select(selectors.selectOrderForStatusContext);
  readonly refreshRequired$ = this.store.select(selectors.selectRefreshRequiredFlag);
  readonly areFutureOrdersOutdated$ = this.store.select(selectors.selectAreFutureOrdersOutdated);
  readonly widgets$ = this.store.select(selectors.selectWidgets);

  /**
   * Signals here, because the fetch-missing methods need the current value at once, without a
   * subscription.
   */
  private readonly isHomePageMissing = this.store.selectSignal(selectors.selectIsHomePageMissing);
  private readonly areFutureOrdersMissing = this.store.selectSignal(
    selectors.selectAreFutureOrdersMissing,
  );

  /**
   * The defaults serve first loads and refreshes. To extend the past orders after page 2, the
   * orders page calls this with (3, true).
   */
  fetchHomePageData(page = 1, appendPastOrders = false): void {
    this.store.dispatch(actions.fetchHomePageDataAction({ page, appendPastOrders }));
  }

  /** For a page that leaves the front; it asks again when it is back. */
  dropHomePageData(): void {
    this.store.dispatch(actions.dropHomePageDataAction());
  }

  fetchFutureOrdersData(): void {
    this.store.dispatch(actions.fetchFutureOrdersAction());
  }

  dropFutureOrdersData(): void {
    this.store.dispatch(actions.dropFutureOrdersAction());
  }

  /** For a page that comes back to the front: what failed meanwhile is asked for again. */
  fetchMissingHomePageData(): void {
    if (this.isHomePageMissing()) this.fetchHomePageData();
  }

  fetchMissingFutureOrdersData(): void {
    if (this.areFutureOrdersMissing()) this.fetchFutureOrdersData();
  }

  setOrderForCancellation(item: OrderItemRef): void {
    this.store.dispatch(actions.setOrderForCancellation(item));
  }

  /**
   * `homePage` tells which page cancelled: it stays true for the orders page and is false for the
   * active orders.
   */
  cancelOrder(entityId: number, homePage = true): void {
    this.store.dispatch(actions.cancelOrder({ entityId, homePage }));
  }

  resetOrderForCancellation(): void {
    this.store.dispatch(actions.resetOrderForCancellation());
  }

  setOrderForStatusContext(item: OrderItemRef): void {
    this.store.dispatch(actions.setOrderForStatusContext(item));
  }

  resetOrderForStatusContext(): void {
    this.store.dispatch(actions.resetOrderForStatusContext());
  }

  getModalAttributes(
    item: OrderItemRef,
    futureOrders = false,
  ): Observable<Record<string, unknown>> {
    // Merges the flag into the reference, so the selector gets entity id, type, date and
    // `futureOrders` in one object. The result follows the store until unsubscribed; `PickedOrder`
    // passes true for a cancellation and switches to the newest stream.
    return this.store.select(selectors.selectModalAttributes({ ...item, futureOrders }));
  }
}
