/*
 * Names the events of the refer store: three requests, each with a success and an error action,
 * and two actions that clear a result. The effects listen to the requests and answer with success
 * or error, and the reducer turns all of them into state.
 */
import { createAction, props } from '@ngrx/store';
import type { RefereeDelightInfo, RefereeGiftClaimResult, ReferrerInfo } from '../refer.records';

export const fetchReferrerDataRequestAction = createAction('[Refer] Fetch referrer data Request');
/**
 * Null data mean that the request went through but brought nothing to show, which is not the same
 * as the error action.
 */
export const referrerDataSuccessAction = createAction(
  '[Refer] Referrer data fetch Success',
  props<{ data: ReferrerInfo | null }>(),
);
export const referrerDataErrorAction = createAction(
  '[Refer] Referrer data fetch Failure',
  props<{ error: unknown }>(),
);

export const fetchRefereeDelightDataRequestAction = createAction(
  '[Refer] Fetch referee delight data Request',
);
export const refereeDelightDataSuccessAction = createAction(
  '[Refer] referee delight data fetch Success',
  props<{ data: RefereeDelightInfo | null }>(),
);
/**
 * The error is null when the silent request ended without a value, so null here still means
 * failure.
 */
export const refereeDelightDataErrorAction = createAction(
  '[Refer] referee delight data fetch Failure',
  props<{ error: unknown }>(),
);
export const clearRefereeDelightDataRequestAction = createAction(
  '[Refer] Clear referee delight data Request',
);

export const applyRefereeGiftCodeRequestAction = createAction(
  '[Referee] Apply Referee gift code Request',
  props<{ giftCode: string }>(),
);
export const applyRefereeGiftCodeSuccessAction = createAction(
  '[Referee]Apply Referee gift code  Success',
  props<{ data: RefereeGiftClaimResult | null }>(),
);
export const applyRefereeGiftCodeErrorAction = createAction(
  '[Referee] Apply Referee gift code  Failure',
  props<{ error: unknown }>(),
);
/**
 * Resets the claim result, the error and the fetch state. The referrer data and the delight info
 * stay in the store.
 */
export const clearStoreDataRequestAction = createAction(
  '[Referee] Apply Referee gift code  clear store data',
);
