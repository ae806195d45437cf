import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { MiscellaneousState, OnboardingMedia } from '../config.records';
import { ONBOARDING_STORY_MEDIA } from '../onboarding-story-media';

export const selectMiscellaneousState = createFeatureSelector<MiscellaneousState>('miscellaneous');

export const selectAppFeatureConfig = createSelector(
  selectMiscellaneousState,
  (state) => state.appFeatureConfig,
);

export const selectOnboardingMedia = createSelector(
  selectMiscellaneousState,
  ({ onboardingStoryType }): OnboardingMedia | undefined =>
    onboardingStoryType ? ONBOARDING_STORY_MEDIA[onboardingStoryType] : undefined,
);

export const selectBlockAppGlobally = createSelector(
  selectMiscellaneousState,
  (state) => state.blockAppGlobally || undefined,
);

/** As held: the server's text or the app's own flag. Read it with `isFlagOn`. */
export const selectIsUserNSA = createSelector(
  selectAppFeatureConfig,
  (config) => config['isNsaCustomer'],
);

/** The server's flags are texts, and the text "false" is truthy. */
export function isFlagOn(value: unknown): boolean {
  return value === true || value === 'true';
}

/** The same as a plain flag, for screens. */
export const selectIsOutsideServedArea = createSelector(selectIsUserNSA, isFlagOn);
