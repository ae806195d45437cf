/*
 * Reads the explore state from the store under the key 'searchExplore', which must be the one its
 * reducer is registered with.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { SearchExploreState } from '../search.records';

const selectSearchExploreState = createFeatureSelector<SearchExploreState>('searchExplore');

export const selectSearchExploreLoading = createSelector(
  selectSearchExploreState,
  (state) => state.loadingWidgets,
);
export const selectSearchExploreWidgets = createSelector(
  selectSearchExploreState,
  (state) => state.widgets,
);
