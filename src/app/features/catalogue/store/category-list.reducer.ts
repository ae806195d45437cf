/*
 * Keeps the category list and its loading state through request, success and failure.
 */
import { createReducer, on } from '@ngrx/store';
import type { CategoryListState } from '../catalogue.records';
import {
  fetchCategoryListPageDataAction,
  fetchCategoryListPageDataCompleteAction,
  fetchCategoryListPageDataErrorAction,
} from './category-list.actions';

/**
 * Widgets are never null here, so only the flags and pageData hint at whether a list was loaded.
 */
export const initialCategoryListState: CategoryListState = {
  pageData: null,
  widgets: [],
  isLoading: false,
  isError: false,
};

/**
 * A failure keeps the last list and merely sets the flag.
 */
export const categoryListReducer = createReducer(
  initialCategoryListState,
  on(fetchCategoryListPageDataAction, (state) => ({ ...state, isLoading: true })),
  on(fetchCategoryListPageDataCompleteAction, (state, { pageData, widgets }) => ({
    ...state,
    isLoading: false,
    isError: false,
    pageData: pageData ?? null,
    widgets: widgets ?? [],
  })),
  on(fetchCategoryListPageDataErrorAction, (state) => ({
    ...state,
    isLoading: false,
    isError: true,
  })),
);
