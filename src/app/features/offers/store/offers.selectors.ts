import { createFeatureSelector, createSelector } from '@ngrx/store';
import { REFUSAL_TEXT } from '../../../core/api/api-error';
import { ApiStatusError } from '../../../core/api/api-request';
import { selectQueryParams, selectRouteParams } from '../../../core/navigation/router-state';
import { OffersCurrentState, type OffersState } from '../offers.records';

const selectOffersState = createFeatureSelector<OffersState>('offers');

export const selectOfferSections = createSelector(
  selectOffersState,
  ({ centralOfferRes }) => centralOfferRes.offer_sections,
);

/** The offer of the page in front. Few links name its id. */
export const selectOfferDetails = createSelector(
  selectOffersState,
  selectQueryParams,
  selectRouteParams,
  ({ offerDetails }, { offerId }, { offerName }) => {
    const held = Object.values(offerDetails);
    return (
      held.find((offer) => offerId && String(offer.offerId) === offerId) ??
      held.find((offer) => offer.offerName === offerName)
    );
  },
);

/** Why there is nothing to show of it. */
export const selectOfferDetailsError = createSelector(
  selectOffersState,
  ({ currentState, error }) => {
    if (!error || currentState !== OffersCurrentState.IDLE) return undefined;
    return error instanceof ApiStatusError ? error.message : REFUSAL_TEXT;
  },
);

const isIn = (state: OffersCurrentState) =>
  createSelector(selectOffersState, ({ currentState }) => currentState === state);

export const selectIsFetchingOffers = isIn(OffersCurrentState.FETCHING_OFFERS);
export const selectIsFetchingOffersDetails = isIn(OffersCurrentState.FETCHING_OFFER_DETAILS);
export const selectIsOfferApiFailure = isIn(OffersCurrentState.NO_OFFER_AVAILABLE_API_FAILURE);
