/*
 * Derives what the order pages show from the state, and finds single items in it. Upcoming orders
 * exist twice, as a section of the home page and as the full list, and the two are joined where an
 * item is looked up. The state holds just the date, id and type of a picked item; the item itself
 * is looked up in the lists, so it is undefined once they no longer contain it. The functions that
 * take arguments build a new selector at each call, and its memoised result lasts as long as that
 * selector is kept.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import { OrderSectionType } from '../constants/orders';
import type { OrderDeliveryInfo, OrderItem, OrderItemRef, OrdersState } from '../orders.records';

export const selectFeature = createFeatureSelector<OrdersState>('orders');

/**
 * Ties the type of each selector to its key, so a renamed state field fails to compile here.
 */
const pick = <K extends keyof OrdersState>(key: K) =>
  createSelector(selectFeature, (state) => state[key]);

export const selectLoadingState = pick('loading');
export const selectPastOrdersLoadingState = pick('loadingMorePastOrders');
export const selectFutureOrders = pick('futureOrders');
export const selectRefreshRequiredFlag = pick('refreshRequired');
export const selectAreFutureOrdersOutdated = pick('areFutureOrdersOutdated');
export const selectWidgets = pick('widgets');
const selectHomePageData = pick('homePageData');

/** Nothing has come, and nothing is on its way. */
export const selectIsHomePageMissing = createSelector(
  selectFeature,
  ({ homePageData, loadingMorePastOrders }) => !homePageData && !loadingMorePastOrders,
);
/** It has come, and nothing is known to have changed since. */
export const selectIsHomePageNew = createSelector(
  selectFeature,
  ({ homePageData, refreshRequired, loading }) => !!homePageData && !refreshRequired && !loading,
);
/**
 * The loading flag is shared, so this is also false while "My Orders" loads or a cancellation
 * runs, even though the list hasn't been asked for.
 */
export const selectAreFutureOrdersMissing = createSelector(
  selectFeature,
  ({ futureOrders, loading }) => !futureOrders && !loading,
);

export const selectHomePageFutureOrders = createSelector(
  selectHomePageData,
  (data) => data?.futureOrders,
);
export const selectPastOrders = createSelector(selectHomePageData, (data) => data?.pastOrders);
export const selectNoOrdersTemplate = createSelector(
  selectHomePageData,
  (data) => data?.noOrdersState,
);

/**
 * An empty list stands for "not loaded" as well as for "none"; selectIsHomePageMissing tells the
 * first case.
 */
export const selectPastOrdersDeliveryInfo = createSelector(
  selectPastOrders,
  (orders) => orders?.deliveryInfo ?? [],
);
/** Of both pages, so that each finds the items that it shows. */
export const selectFutureOrdersDeliveryInfo = createSelector(
  selectHomePageFutureOrders,
  selectFutureOrders,
  (first, all) => [...(first?.deliveryInfo ?? []), ...(all?.deliveryInfo ?? [])],
);

/** Past deliveries first: a date that stands in both lists is found among them. */
export const selectOrders = createSelector(
  selectPastOrders,
  selectPastOrdersDeliveryInfo,
  selectFutureOrdersDeliveryInfo,
  (list, past, upcoming) => ({ ...list, deliveryInfo: [...past, ...upcoming] }),
);

/**
 * Searches upcoming deliveries alone, from both lists, so the pick works from either page.
 */
export const selectOrderForCancellation = createSelector(
  selectFeature,
  selectFutureOrdersDeliveryInfo,
  (state, deliveries) =>
    itemOf(
      deliveries,
      state.deliveryDateForCancellation,
      state.entityIdForCancellation,
      state.entityTypeForCancellation,
    ),
);
/**
 * Unlike a cancellation, a status can be asked of past items too, hence the search through all
 * deliveries.
 */
export const selectOrderForStatusContext = createSelector(
  selectFeature,
  selectOrders,
  (state, { deliveryInfo }) =>
    itemOf(
      deliveryInfo,
      state.deliveryDateForStatusContext,
      state.entityIdForStatusContext,
      state.entityTypeForStatusContext,
    ),
);

/** Reads what "My Orders" has loaded. */
export const selectPastOrderDeliveryByDate = (date: string) =>
  createSelector(
    selectHomePageData,
    (data) =>
      deliveryOf(data?.pastOrders?.deliveryInfo, date) ??
      deliveryOf(data?.futureOrders?.deliveryInfo, date),
  );

/** What the sheets over an item report of it. */
export const selectModalAttributes = ({
  entityId,
  entityType,
  deliveryDate,
  futureOrders,
}: OrderItemRef & { futureOrders: boolean }) =>
  createSelector(
    futureOrders ? selectFutureOrdersDeliveryInfo : selectPastOrdersDeliveryInfo,
    (deliveries): Record<string, unknown> => {
      const delivery = deliveryOf(deliveries, deliveryDate);
      // The delivery may have gone from the list by now; the report is then empty.
      if (!delivery) return {};
      // Searched anew across all deliveries of that date, because the first one found above
      // needn't be the one that holds the item.
      const item = itemOf(deliveries, deliveryDate, entityId, entityType);
      return {
        title: delivery.title,
        text: delivery.description,
        section: OrderSectionType.UPCOMING,
        delivery_date: delivery.deliveryDate,
        sku_id: item?.skuInfo?.skuId,
        sku_name: item?.skuInfo?.skuName,
        quantity: item?.scheduledQuantity,
        pack_size: item?.skuInfo?.variantUnit,
        unit_price: item?.skuInfo?.pricingInfo?.unitPrice,
      };
    },
  );

/**
 * Gives the first delivery of a date. Where lists are joined, their order therefore decides which
 * one is found.
 */
function deliveryOf(
  deliveries: readonly OrderDeliveryInfo[] | null | undefined,
  date: string | undefined,
): OrderDeliveryInfo | undefined {
  return deliveries?.find(({ deliveryDate }) => deliveryDate === date);
}

/** A date may stand in several lists, and an item in only one of them. */
function itemOf(
  deliveries: readonly OrderDeliveryInfo[],
  date: string | undefined,
  id: number | undefined,
  type: string | undefined,
): OrderItem | undefined {
  // All deliveries of the date are searched: if the first list has item 7 on 2026-01-03 and the
  // second has item 8 on the same date, stopping at the first would miss item 8. Id and type must
  // both match.
  return deliveries
    .filter(({ deliveryDate }) => deliveryDate === date)
    .flatMap(({ orders }) => orders ?? [])
    .find(({ entityId, entityType }) => entityId === id && entityType === type);
}
