/*
 * Reads the sign-in state: one selector finds the slice, the others pick a field of it or compare
 * the current step with one value.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import { AuthCurrentState, type AuthState } from '../sign-in.records';

/**
 * The name has to be the key that the auth reducer is registered under; otherwise the slice is
 * undefined and reading a field of it throws.
 */
const selectAuthFeature = createFeatureSelector<AuthState>('auth');

export const selectAuthState = createSelector(selectAuthFeature, (state) => state.currentState);
export const selectMobileNumber = createSelector(selectAuthFeature, (state) => state.auth.mobile);
export const selectAuthErrorMessage = createSelector(selectAuthFeature, (state) => state.errorMsg);
export const selectSendingOtp = createSelector(
  selectAuthState,
  (state) => state === AuthCurrentState.SENDING_OTP,
);
export const selectVerifyingOtp = createSelector(
  selectAuthState,
  (state) => state === AuthCurrentState.VERIFYING_OTP,
);
export const selectVerifyingOtpSuccess = createSelector(
  selectAuthState,
  (state) => state === AuthCurrentState.VERIFYING_OTP_SUCCESS,
);
