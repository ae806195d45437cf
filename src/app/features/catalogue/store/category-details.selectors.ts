/*
 * Picks single fields out of the category page's state for its readers.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { CategoryDetailsState } from '../catalogue.records';

/**
 * The key must equal the one the reducer is registered under, or the state is undefined and the
 * selectors throw on it.
 */
const selectCategoryDetails = createFeatureSelector<CategoryDetailsState>('categoryDetails');

export const selectCategoryDetailsLoading = createSelector(
  selectCategoryDetails,
  (state) => state.loadingWidgets,
);
export const selectCategoryDetailsError = createSelector(
  selectCategoryDetails,
  (state) => state.isError,
);
export const selectCategoryPageData = createSelector(
  selectCategoryDetails,
  (state) => state.categoryPageData,
);
export const selectCategoryDetailsWidgets = createSelector(
  selectCategoryDetails,
  (state) => state.widgets,
);
