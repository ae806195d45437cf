/*
 * Keeps the state of the refer feature: the referrer data, the delight info, the result of a gift
 * claim, and one fetch state with one error for all three. A request marks the state as fetching
 * and keeps the data it already holds. A success fills its own field and clears the error, and an
 * error action empties that same field and keeps what went wrong.
 */
import { createReducer, on } from '@ngrx/store';
import { ReferFetchState, type ReferState } from '../refer.records';
import * as actions from './refer.actions';

/**
 * Before anything is requested nothing counts as loading, and the three results are null.
 */
export const initialReferState: ReferState = {
  currentState: ReferFetchState.NO_ACTION,
  error: null,
  referrerData: null,
  refereeGiftApplyData: null,
  refereeDelightInfo: null,
};

const { NO_ACTION, FETCHING_DATA, ERROR_FETCHING_DATA } = ReferFetchState;

/**
 * The fetch state and the error are shared, so they tell what the latest handled action set,
 * whichever of the three requests it belonged to. A new request also clears the error of the one
 * before it.
 */
export const referReducer = createReducer(
  initialReferState,
  on(
    actions.fetchReferrerDataRequestAction,
    actions.fetchRefereeDelightDataRequestAction,
    actions.applyRefereeGiftCodeRequestAction,
    (state) => ({ ...state, currentState: FETCHING_DATA, error: null }),
  ),

  on(actions.referrerDataSuccessAction, (state, { data }) => ({
    ...state,
    currentState: NO_ACTION,
    referrerData: data,
    error: null,
  })),
  on(actions.referrerDataErrorAction, (state, { error }) => ({
    ...state,
    currentState: ERROR_FETCHING_DATA,
    referrerData: null,
    error,
  })),

  on(actions.refereeDelightDataSuccessAction, (state, { data }) => ({
    ...state,
    currentState: NO_ACTION,
    refereeDelightInfo: data,
    error: null,
  })),
  on(actions.refereeDelightDataErrorAction, (state, { error }) => ({
    ...state,
    currentState: ERROR_FETCHING_DATA,
    refereeDelightInfo: null,
    error,
  })),
  on(actions.clearRefereeDelightDataRequestAction, (state) => ({
    ...state,
    currentState: ERROR_FETCHING_DATA,
    refereeDelightInfo: null,
  })),

  on(actions.applyRefereeGiftCodeSuccessAction, (state, { data }) => ({
    ...state,
    currentState: NO_ACTION,
    refereeGiftApplyData: data,
    error: null,
  })),
  on(actions.applyRefereeGiftCodeErrorAction, (state, { error }) => ({
    ...state,
    currentState: ERROR_FETCHING_DATA,
    refereeGiftApplyData: null,
    error,
  })),
  on(actions.clearStoreDataRequestAction, (state) => ({
    ...state,
    currentState: NO_ACTION,
    refereeGiftApplyData: null,
    error: null,
  })),
);
