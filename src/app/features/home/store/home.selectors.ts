/*
 * Reads the home slice of the store. The gift flag is derived through the page data and stays
 * undefined until an answer or a toggle sets it.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { HomeState } from '../home.records';

const selectHomeState = createFeatureSelector<HomeState>('home');

export const selectHomeWidgets = createSelector(selectHomeState, (state) => state.widgets);
export const selectHomeLoader = createSelector(selectHomeState, (state) => state.loader);
export const selectHomePageData = createSelector(selectHomeState, (state) => state.pageData);
export const selectShowGiftIcon = createSelector(
  selectHomePageData,
  (pageData) => pageData?.referral?.showGiftIcon,
);
