/*
 * Reads the refer state for the rest of the app: whether something is being fetched, and the three
 * results, with null standing for any that is missing.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import { ReferFetchState, type ReferState } from '../refer.records';

/**
 * The name has to be the key under which the reducer is registered.
 */
const selectReferState = createFeatureSelector<ReferState>('refer');

/**
 * One answer for all three requests, since they share the fetch state.
 */
export const selectReferIsLoading = createSelector(
  selectReferState,
  ({ currentState }) => currentState === ReferFetchState.FETCHING_DATA,
);
export const selectReferrerData = createSelector(
  selectReferState,
  ({ referrerData }) => referrerData || null,
);
export const selectRefereeGiftApplyData = createSelector(
  selectReferState,
  ({ refereeGiftApplyData }) => refereeGiftApplyData || null,
);
export const selectRefereeDelightInfo = createSelector(
  selectReferState,
  ({ refereeDelightInfo }) => refereeDelightInfo || null,
);
