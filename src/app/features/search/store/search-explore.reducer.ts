/*
 * Keeps the explore widgets and whether a fetch is running. The widgets of the last success stay
 * while a new fetch runs and also after it fails; a successful answer without widgets empties the
 * list.
 */
import { createReducer, on } from '@ngrx/store';
import type { SearchExploreState } from '../search.records';
import {
  fetchSearchExploreWidgetsAction,
  fetchSearchExploreWidgetsCompleteAction,
  noopAction,
} from './search-explore.actions';

export const initialSearchExploreState: SearchExploreState = { widgets: [], loadingWidgets: false };

export const searchExploreReducer = createReducer(
  initialSearchExploreState,
  on(fetchSearchExploreWidgetsAction, (state) => ({ ...state, loadingWidgets: true })),
  on(fetchSearchExploreWidgetsCompleteAction, (state, { data }) => ({
    ...state,
    loadingWidgets: false,
    widgets: data.widgets ?? [],
  })),
  on(noopAction, (state) => ({ ...state, loadingWidgets: false })),
);
