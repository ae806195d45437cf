/*
 * Keeps the category page and its loading state through request, success and failure.
 */
import { createReducer, on } from '@ngrx/store';
import type { CategoryDetailsState } from '../catalogue.records';
import {
  fetchCategoryPageDataAction,
  fetchCategoryPageDataCompleteAction,
  fetchCategoryPageDataErrorAction,
} from './category-details.actions';

/**
 * Widgets start as null, so "not loaded yet" differs from an empty list.
 */
export const initialCategoryDetailsState: CategoryDetailsState = {
  loadingWidgets: false,
  isError: false,
  categoryPageData: null,
  widgets: null,
};

/**
 * Request and failure leave the stored page alone, so the last one stays available. A request
 * doesn't touch isError either; a completed load resets it.
 */
export const categoryDetailsReducer = createReducer(
  initialCategoryDetailsState,
  on(fetchCategoryPageDataAction, (state) => ({ ...state, loadingWidgets: true })),
  on(fetchCategoryPageDataCompleteAction, (state, { data }) => ({
    ...state,
    loadingWidgets: false,
    isError: false,
    categoryPageData: data.pageData ?? null,
    widgets: data.widgets ?? null,
  })),
  on(fetchCategoryPageDataErrorAction, (state) => ({
    ...state,
    loadingWidgets: false,
    isError: true,
  })),
);
