/*
 * Keeps the collection page and its loading state through request, success and failure.
 */
import { createReducer, on } from '@ngrx/store';
import type { CollectionState } from '../catalogue.records';
import {
  fetchCollectionPageDataAction,
  fetchCollectionPageDataCompleteAction,
  fetchCollectionPageDataErrorAction,
} from './collection.actions';

/**
 * Widgets start as an empty list, unlike those of the category page, which start as null.
 */
export const initialCollectionState: CollectionState = {
  loadingWidgets: false,
  isError: false,
  collectionPageData: null,
  widgets: [],
};

/**
 * Request and failure spread the old state, so the last collection stays stored.
 */
export const collectionReducer = createReducer(
  initialCollectionState,
  on(fetchCollectionPageDataAction, (state) => ({ ...state, loadingWidgets: true })),
  on(fetchCollectionPageDataCompleteAction, (state, { data }) => ({
    ...state,
    loadingWidgets: false,
    isError: false,
    collectionPageData: data.pageData ?? null,
    widgets: data.widgets ?? [],
  })),
  on(fetchCollectionPageDataErrorAction, (state) => ({
    ...state,
    loadingWidgets: false,
    isError: true,
  })),
);
