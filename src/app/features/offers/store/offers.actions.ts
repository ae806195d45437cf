import { createAction, props } from '@ngrx/store';
import type { OfferDetails, OfferDiscoveryResponse } from '../offers.records';

export const fetchOfferDetailsRequestAction = createAction(
  '[Offer store] Fetch offer details request',
);
export const fetchOfferDetailsRequestSuccessAction = createAction(
  '[Offer store] Fetch offer details request success',
  props<{ payload: OfferDetails }>(),
);
export const fetchOfferDetailsRequestFailureAction = createAction(
  '[Offer store] Fetch offer details request failure',
  props<{ payload: unknown }>(),
);

export const toggleBasketOffersIntentFlag = createAction(
  '[Offer store] Toggle basket offers intent flag',
  props<{ payload: boolean }>(),
);

export const fetchOffersRequestAction = createAction('[Offer store] Fetch offers request');
export const fetchOffersRequestSuccessAction = createAction(
  '[Offer store] Fetch offers request success',
  props<{ payload: OfferDiscoveryResponse }>(),
);
export const fetchOffersRequestFailureAction = createAction(
  '[Offer store] Fetch offers request failure',
  props<{ payload: unknown }>(),
);
export const refreshOffersAction = createAction('[Offer store] Refresh offers');
