/*
 * Reads single fields of the state registered under `productDetails`. The selectors are memoized,
 * so a change of status alone doesn't notify those who watch the page data.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { ProductDetailsState } from '../product-details.records';

const selectProductDetailsState = createFeatureSelector<ProductDetailsState>('productDetails');

export const selectProductDetailsItemId = createSelector(
  selectProductDetailsState,
  (state) => state.itemId,
);
export const selectProductDetailsPageData = createSelector(
  selectProductDetailsState,
  (state) => state.pageData,
);
export const selectWidgetDataDict = createSelector(
  selectProductDetailsState,
  (state) => state.widgetDataDict,
);
