import { createReducer } from '@ngrx/store';
import { ReferFetchState, type ReferState } from '../refer.records';

export const initialReferState: ReferState = {
  currentState: ReferFetchState.NO_ACTION,
  error: null,
  referrerData: null,
  refereeGiftApplyData: null,
  refereeDelightInfo: null,
};

export const referReducer = createReducer(initialReferState);
