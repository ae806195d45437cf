/*
 * Holds what the order pages have loaded, which item is picked, and what is under way. The flag
 * loading is shared by the first page, the list of all upcoming orders and cancellations;
 * loadingMorePastOrders is raised by fetches of the home page alone. Together they tell the
 * requests apart: page 1 raises both, an appended page just the second. A failed first page clears
 * the old data, while a failed further page or list of upcoming orders leaves what is there.
 */
import { createReducer, on } from '@ngrx/store';
import type { OrderDeliveryList, OrdersPageData, OrdersState } from '../orders.records';
import * as actions from './orders.actions';

/**
 * Neither homePageData nor futureOrders is set: undefined means "not loaded", which the selectors
 * tell apart from an empty list.
 */
export const initialOrdersState: OrdersState = {
  loading: false,
  refreshRequired: false,
  loadingMorePastOrders: false,
  areFutureOrdersOutdated: false,
  widgets: [],
};

/**
 * Spread over the state both on a reset and when the picked item's own cancellation completes, so
 * the three fields are cleared together.
 */
const NO_CANCELLATION = {
  entityIdForCancellation: undefined,
  entityTypeForCancellation: undefined,
  deliveryDateForCancellation: undefined,
};

export const ordersReducer = createReducer(
  initialOrdersState,
  on(actions.fetchHomePageDataAction, (state, { appendPastOrders, isAside }) =>
    isAside
      ? state
      : {
          ...state,
          refreshRequired: false,
          loading: !appendPastOrders,
          loadingMorePastOrders: true,
          areFutureOrdersOutdated: true,
        },
  ),
  on(actions.dropHomePageDataAction, (state) =>
    state.loading && state.loadingMorePastOrders
      ? { ...state, loading: false, loadingMorePastOrders: false, refreshRequired: true }
      : state,
  ),
  on(actions.fetchHomePageDataCompleteAction, (state, { data }) => ({
    ...state,
    loading: false,
    loadingMorePastOrders: false,
    homePageData: data,
  })),
  on(actions.appendPastOrdersAction, (state, { data }) => ({
    ...state,
    loading: false,
    loadingMorePastOrders: false,
    homePageData: data ? withNextPage(state.homePageData, data) : state.homePageData,
  })),

  // It is "My Orders" that has to load anew: this list is another.
  on(actions.fetchFutureOrdersAction, (state) => ({
    ...state,
    loading: true,
    areFutureOrdersOutdated: false,
  })),
  // "My Orders" may be loading by now.
  on(actions.dropFutureOrdersAction, (state) => ({
    ...state,
    loading: state.loading && state.loadingMorePastOrders,
    areFutureOrdersOutdated: state.areFutureOrdersOutdated || state.loading,
  })),
  on(actions.fetchFutureOrdersCompleteAction, (state, { data }) => ({
    ...state,
    loading: false,
    futureOrders: data ?? state.futureOrders,
  })),

  on(
    actions.setOrderForCancellation,
    (state, { entityId, entityType, deliveryDate }): OrdersState => ({
      ...state,
      entityIdForCancellation: entityId,
      entityTypeForCancellation: entityType,
      deliveryDateForCancellation: deliveryDate,
    }),
  ),
  on(actions.resetOrderForCancellation, (state) => ({ ...state, ...NO_CANCELLATION })),
  on(actions.cancelOrder, (state) => ({ ...state, loading: true })),
  on(actions.orderCancellationCompleted, (state, { entityId }) => ({
    ...state,
    // Another item may have been picked meanwhile.
    ...(state.entityIdForCancellation === entityId && NO_CANCELLATION),
    loading: false,
  })),

  on(
    actions.setOrderForStatusContext,
    (state, { entityId, entityType, deliveryDate }): OrdersState => ({
      ...state,
      entityIdForStatusContext: entityId,
      entityTypeForStatusContext: entityType,
      deliveryDateForStatusContext: deliveryDate,
    }),
  ),
  on(actions.resetOrderForStatusContext, (state) => ({
    ...state,
    entityIdForStatusContext: undefined,
    entityTypeForStatusContext: undefined,
    deliveryDateForStatusContext: undefined,
  })),

  on(actions.setRefreshRequiredFlag, (state, { flag }) => ({ ...state, refreshRequired: flag })),
  on(actions.setOrdersPageWidgets, (state, { widgets }) => ({ ...state, widgets })),
);

/**
 * Adds a page of past deliveries behind those held. Page 1 with 2026-01-02 and then page 2 with
 * 2026-01-01 give both dates in that order, with page 2 as the current one. Dates aren't compared,
 * so a delivery that comes twice stands there twice.
 */
function withNextPage(
  held: OrdersPageData | undefined,
  { page, nextPageExists, deliveryInfo }: OrderDeliveryList,
): OrdersPageData {
  // With no page held, the list starts with the new one.
  const past = held?.pastOrders?.deliveryInfo ?? [];
  // The other sections of the page are kept; page and nextPageExists come from the newest answer,
  // so that paging goes on from there.
  return {
    ...held,
    pastOrders: { page, nextPageExists, deliveryInfo: [...past, ...(deliveryInfo ?? [])] },
  };
}
