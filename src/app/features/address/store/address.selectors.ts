/*
 * Gives the rest of the app its read access to the 'address' slice of the store. One helper makes
 * a memoized selector for a key of the state, and the derived selectors at the end build on those.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import { AddressCurrentState, type AddressState } from '../address.records';

const selectAddressFeature = createFeatureSelector<AddressState>('address');

/**
 * The key also fixes the result type, so a misspelled or removed key fails to compile.
 */
const member = <Key extends keyof AddressState>(key: Key) =>
  createSelector(selectAddressFeature, (state) => state[key]);

export const selectSelectedAddress = member('selectedAddress');
export const selectAddressState = member('currentState');
export const selectAddressSaves = member('saves');
export const selectErrorMsg = member('error');
export const selectPremise = member('premise');
export const selectPopularPremise = member('popularPremise');
export const selectPremiseAddress = member('premiseAddress');
export const selectGooglePremise = member('googlePremise');
export const selectReverseGeocodeData = member('reverseGeocodeData');

/**
 * Stays undefined as long as there is no premise address.
 */
export const selectBuildings = createSelector(
  selectPremiseAddress,
  (premise) => premise?.buildings,
);
export const selectIsFetchingPremiseList = createSelector(
  selectAddressState,
  (state) => state === AddressCurrentState.SEARCHING_SOCIETIES,
);
export const selectIsFetchingGooglePremiseList = createSelector(
  selectAddressState,
  (state) => state === AddressCurrentState.SEARCHING_GOOGLE_SOCIETIES,
);
