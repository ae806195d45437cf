/*
 * The events of the sign-in, by which the pages, the effects and the reducer talk to each other.
 * Each request is followed by a success or a failure.
 */
import { createAction, props } from '@ngrx/store';
import type { LoginResponse } from '../../../core/session/login.records';

export const sendOtpRequest = createAction(
  '[Auth] Send OTP Request',
  props<{ mobileNumber: number }>(),
);
export const sendOtpRequestSuccess = createAction(
  '[Auth] Send OTP Request Success',
  props<{ data: unknown }>(),
);
/** `data` is a message text or the error that the request threw. */
export const sendOtpRequestFailure = createAction(
  '[Auth] Send OTP Request Failure',
  props<{ data: unknown }>(),
);
export const verifyOtpRequest = createAction(
  '[Auth] Verify OTP Request',
  props<{ mobileNumber: number; otp: number }>(),
);
/**
 * Not what the effects answer to an accepted code: at that point they ask for configuration first.
 */
export const verifyOtpRequestSuccess = createAction(
  '[Auth] Verify OTP Request Success',
  props<{ data: LoginResponse }>(),
);
/**
 * `data` is a message text or a thrown error here too.
 */
export const verifyOtpRequestFailure = createAction(
  '[Auth] Verify OTP Request Failure',
  props<{ data: unknown }>(),
);
export const logout = createAction('[Auth] Logout, Clearing store');
