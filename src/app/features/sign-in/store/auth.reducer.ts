/*
 * Keeps the state of a sign-in with a mobile number and a one-time code. Both request actions move
 * currentState to a waiting value and clear the old error; the matching success or failure action
 * then moves it on, with the answer's data or a message. The number stored at the first request
 * stays in auth while later answers are spread in beside it.
 */
import { createReducer, on } from '@ngrx/store';
import { fetchConfigError } from '../../../core/config/store/miscellaneous.actions';
import { AuthCurrentState, type AuthState } from '../sign-in.records';
import {
  logout,
  sendOtpRequest,
  sendOtpRequestFailure,
  sendOtpRequestSuccess,
  verifyOtpRequest,
  verifyOtpRequestFailure,
  verifyOtpRequestSuccess,
} from './auth.actions';

/**
 * Logging out returns to this very object. The token is null here but absent after sendOtpRequest,
 * so test it for being falsy rather than for null.
 */
export const initialAuthState: AuthState = {
  auth: { token: null },
  errorMsg: '',
  currentState: AuthCurrentState.NO_ACTION,
  logout: false,
};

/**
 * sendOtpRequest replaces auth whole, so a token or data of an earlier attempt does not outlive a
 * new number. For a config error in any state but VERIFYING_OTP the same object is returned, and
 * selectors see no change.
 */
export const authReducer = createReducer(
  initialAuthState,
  on(sendOtpRequest, (state, { mobileNumber }) => ({
    ...state,
    currentState: AuthCurrentState.SENDING_OTP,
    auth: { mobile: mobileNumber },
    errorMsg: '',
  })),
  on(sendOtpRequestSuccess, (state, { data }) => ({
    ...state,
    currentState: AuthCurrentState.SENDING_OTP_SUCCESS,
    auth: { ...state.auth, data },
    errorMsg: '',
  })),
  on(sendOtpRequestFailure, (state, { data }) => ({
    ...state,
    currentState: AuthCurrentState.SENDING_OTP_FAILED,
    errorMsg: data,
  })),
  on(verifyOtpRequest, (state) => ({
    ...state,
    currentState: AuthCurrentState.VERIFYING_OTP,
    errorMsg: '',
  })),
  on(verifyOtpRequestSuccess, (state, { data }) => ({
    ...state,
    currentState: AuthCurrentState.VERIFYING_OTP_SUCCESS,
    auth: { ...state.auth, token: data.key, userType: data.user_type },
    errorMsg: '',
  })),
  on(verifyOtpRequestFailure, (state, { data }) => ({
    ...state,
    currentState: AuthCurrentState.VERIFYING_OTP_FAILED,
    errorMsg: data,
  })),
  // Accepted code, but nothing to go on with: the app offers a restart, the page stops waiting.
  on(fetchConfigError, (state, { blockAppGlobally }) =>
    blockAppGlobally && state.currentState === AuthCurrentState.VERIFYING_OTP
      ? { ...state, currentState: AuthCurrentState.VERIFYING_OTP_FAILED }
      : state,
  ),
  on(logout, () => initialAuthState),
);
