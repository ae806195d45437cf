import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { AddressState } from '../address.records';

const selectAddressFeature = createFeatureSelector<AddressState>('address');

export const selectSelectedAddress = createSelector(
  selectAddressFeature,
  (state) => state.selectedAddress,
);
export const selectReverseGeocodeData = createSelector(
  selectAddressFeature,
  (state) => state.reverseGeocodeData,
);
