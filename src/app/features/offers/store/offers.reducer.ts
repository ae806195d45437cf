import { createReducer, on } from '@ngrx/store';
import { OffersCurrentState, type OffersState } from '../offers.records';
import * as actions from './offers.actions';

export const initialOffersState: OffersState = {
  currentState: OffersCurrentState.IDLE,
  error: null,
  offerDetails: {},
  basketOffersIntentFlag: false,
  centralOfferRes: { latest_expiring_offer: {}, offer_sections: [] },
};

const {
  IDLE,
  FETCHING_OFFERS,
  FETCHING_OFFER_DETAILS,
  NO_OFFER_AVAILABLE_API_FAILURE,
  REFRESH_REQUIRED,
} = OffersCurrentState;

/** The list may still be on its way when the page of one offer opens over it. */
const unlessOfferIsFetched = (state: OffersState, next: OffersCurrentState): OffersCurrentState =>
  state.currentState === FETCHING_OFFER_DETAILS ? FETCHING_OFFER_DETAILS : next;

export const offersReducer = createReducer(
  initialOffersState,
  on(actions.fetchOfferDetailsRequestAction, (state) => ({
    ...state,
    currentState: FETCHING_OFFER_DETAILS,
    error: null,
  })),
  on(actions.fetchOfferDetailsRequestSuccessAction, (state, { payload }) => ({
    ...state,
    currentState: IDLE,
    offerDetails: { ...state.offerDetails, [payload.offerId || payload.offerName]: payload },
  })),
  on(actions.fetchOfferDetailsRequestFailureAction, (state, { payload }) => ({
    ...state,
    currentState: IDLE,
    error: payload,
  })),
  on(actions.toggleBasketOffersIntentFlag, (state, { payload }) => ({
    ...state,
    basketOffersIntentFlag: payload,
  })),

  on(actions.fetchOffersRequestAction, (state) => ({ ...state, currentState: FETCHING_OFFERS })),
  on(actions.fetchOffersRequestSuccessAction, (state, { payload }) => ({
    ...state,
    currentState: unlessOfferIsFetched(state, IDLE),
    centralOfferRes: payload,
  })),
  on(actions.fetchOffersRequestFailureAction, (state, { payload }) => ({
    ...state,
    currentState: unlessOfferIsFetched(state, NO_OFFER_AVAILABLE_API_FAILURE),
    error: payload,
  })),
  on(actions.refreshOffersAction, (state) => ({ ...state, currentState: REFRESH_REQUIRED })),
);
