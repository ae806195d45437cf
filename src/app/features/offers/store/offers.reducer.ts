import { createReducer } from '@ngrx/store';
import { OffersCurrentState, type OffersState } from '../offers.records';

export const initialOffersState: OffersState = {
  currentState: OffersCurrentState.IDLE,
  error: null,
  offerDetails: {},
  basketOffersIntentFlag: false,
  centralOfferRes: { latest_expiring_offer: {}, offer_sections: [] },
};

export const offersReducer = createReducer(initialOffersState);
