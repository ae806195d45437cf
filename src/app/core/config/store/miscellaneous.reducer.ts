/*
 * Folds the results of two configuration fetches, mandatory and optional, into one state. Each
 * fetch has its own loading flag, and either may answer first, because the settings it brings are
 * merged over those already held. `blockAppGlobally` outlives later failures and falls only with a
 * mandatory success or `clearConfig`.
 */
import { createReducer, on } from '@ngrx/store';
import type { MiscellaneousState } from '../config.records';
import {
  clearConfig,
  fetchConfigError,
  fetchMandatoryConfigRequest,
  fetchMandatoryConfigSuccess,
  fetchNonMandatoryConfigRequest,
  fetchNonMandatoryConfigSuccess,
  updateIsUserNSA,
} from './miscellaneous.actions';

/**
 * Also what `clearConfig` returns to, so a field added here is reset with the rest.
 */
export const initialMiscellaneousState: MiscellaneousState = {
  blockAppGlobally: false,
  appConfig: {},
  appFeatureConfig: {},
  onboardingStoryType: null,
  experiments: {},
  fetchingNonMandatoryConfig: false,
  fetchingMandatoryConfig: false,
  error: null,
};

/**
 * Server data is spread last and wins key by key: `{ a: '1', b: '1' }` followed by `{ b: '2' }`
 * gives `{ a: '1', b: '2' }`. Experiments are replaced whole, so one that the server dropped
 * disappears. A failure clears both loading flags, whichever fetch it came from.
 */
export const miscellaneousReducer = createReducer(
  initialMiscellaneousState,
  on(fetchNonMandatoryConfigRequest, (state) => ({ ...state, fetchingNonMandatoryConfig: true })),
  on(fetchNonMandatoryConfigSuccess, (state, { data }) => ({
    ...state,
    fetchingNonMandatoryConfig: false,
    appConfig: { ...state.appConfig, ...data.appConfig },
    appFeatureConfig: { ...state.appFeatureConfig, ...data.appFeatureConfig },
    experiments: data.experiments,
  })),
  on(fetchMandatoryConfigRequest, (state) => ({ ...state, fetchingMandatoryConfig: true })),
  on(fetchMandatoryConfigSuccess, (state, { data }) => ({
    ...state,
    fetchingMandatoryConfig: false,
    blockAppGlobally: false,
    appConfig: { ...state.appConfig, ...data.appConfig },
    appFeatureConfig: { ...state.appFeatureConfig, ...data.appFeatureConfig },
    onboardingStoryType: data.onboardingStoryType ?? null,
  })),
  on(fetchConfigError, (state, { data, blockAppGlobally }) => ({
    ...state,
    error: data,
    // The optional configuration may fail after the mandatory one: that lifts no block.
    blockAppGlobally: state.blockAppGlobally || !!blockAppGlobally,
    fetchingNonMandatoryConfig: false,
    fetchingMandatoryConfig: false,
  })),
  on(clearConfig, () => initialMiscellaneousState),
  on(updateIsUserNSA, (state, { isNsaCustomer }) => ({
    ...state,
    appFeatureConfig: { ...state.appFeatureConfig, isNsaCustomer },
  })),
);
