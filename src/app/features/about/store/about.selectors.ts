/*
 * Reads the store slice under the key 'about' and derives the loading flag, the banner and the
 * widgets from it. The selectors are memoized, so an unchanged slice gives back the same result.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import { AboutCurrentState, type AboutState } from '../about.records';

const selectAboutState = createFeatureSelector<AboutState>('about');

export const selectAboutIsLoading = createSelector(
  selectAboutState,
  ({ currentState }) => currentState === AboutCurrentState.FETCHING_DATA,
);
export const selectAboutBannerImage = createSelector(
  selectAboutState,
  ({ bannerImage }) => bannerImage,
);
export const selectAboutWidgets = createSelector(selectAboutState, ({ widgets }) => widgets);
