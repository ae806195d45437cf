import { createReducer, on } from '@ngrx/store';
import { AddressCurrentState, ReverseGeocodeState, type AddressState } from '../address.records';
import {
  fetchReverseGeocode,
  fetchReverseGeocodeFailureAction,
  fetchReverseGeocodeSuccessAction,
} from './address.actions';

export const initialAddressState: AddressState = {
  currentState: AddressCurrentState.NO_ACTION,
  currentReverseGeocodeState: ReverseGeocodeState.NO_ACTION,
  currentLocationStatusState: ReverseGeocodeState.NO_ACTION,
  error: null,
  selectedAddress: null,
  premise: [],
  popularPremise: [],
  premiseAddress: null,
  showAddressRetroModal: false,
};

export const addressReducer = createReducer(
  initialAddressState,
  on(fetchReverseGeocode, (state) => ({
    ...state,
    currentReverseGeocodeState: ReverseGeocodeState.FETCHING_API,
  })),
  on(fetchReverseGeocodeSuccessAction, (state, { payload }) => ({
    ...state,
    currentReverseGeocodeState: ReverseGeocodeState.NO_ACTION,
    reverseGeocodeData: payload,
  })),
  on(fetchReverseGeocodeFailureAction, (state) => ({
    ...state,
    currentReverseGeocodeState: ReverseGeocodeState.NO_ACTION,
  })),
);
