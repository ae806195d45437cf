/*
 * Picks single fields out of the collection page's state for its readers.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { CollectionState } from '../catalogue.records';

/**
 * This key has to match the reducer's registration, or the selectors have no state to read.
 */
const selectCollection = createFeatureSelector<CollectionState>('collection');

export const selectCollectionLoading = createSelector(
  selectCollection,
  (state) => state.loadingWidgets,
);
export const selectCollectionError = createSelector(selectCollection, (state) => state.isError);
export const selectCollectionPageData = createSelector(
  selectCollection,
  (state) => state.collectionPageData,
);
export const selectCollectionWidgets = createSelector(selectCollection, (state) => state.widgets);
