/*
 * Picks single fields out of the category list's state for its readers.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { CategoryListState } from '../catalogue.records';

/**
 * The reducer must be registered under this same key, or the selectors find no state to read.
 */
const selectCategoryList = createFeatureSelector<CategoryListState>('categoryList');

export const selectCategoryListLoading = createSelector(
  selectCategoryList,
  (state) => state.isLoading,
);
export const selectCategoryListError = createSelector(selectCategoryList, (state) => state.isError);
export const selectCategoryListPageData = createSelector(
  selectCategoryList,
  (state) => state.pageData,
);
export const selectCategoryListWidgets = createSelector(
  selectCategoryList,
  (state) => state.widgets,
);
