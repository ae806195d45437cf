/*
 * Stands between the sign-in pages and the auth store. Requests go in as actions through methods
 * that return nothing, and their outcome is seen only in the streams. Both pages read the same
 * state, so each also sees what the other set off and has to tell its own requests apart.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { sendOtpRequest, verifyOtpRequest } from './store/auth.actions';
import {
  selectAuthErrorMessage,
  selectAuthState,
  selectMobileNumber,
  selectSendingOtp,
  selectVerifyingOtp,
  selectVerifyingOtpSuccess,
} from './store/auth.selectors';

@Injectable({ providedIn: 'root' })
export class LoginAdapter {
  private readonly store = inject(Store);

  readonly mobileNumber$ = this.store.select(selectMobileNumber);
  readonly sendingOtp$ = this.store.select(selectSendingOtp);
  readonly verifyingOtp$ = this.store.select(selectVerifyingOtp);
  readonly verifyingOtpSuccess$ = this.store.select(selectVerifyingOtpSuccess);
  readonly authErrorMessage$ = this.store.select(selectAuthErrorMessage);
  readonly authState$ = this.store.select(selectAuthState);

  requestOtp(mobileNumber: number): void {
    this.store.dispatch(sendOtpRequest({ mobileNumber }));
  }

  verifyOtp(mobileNumber: number, otp: number): void {
    this.store.dispatch(verifyOtpRequest({ mobileNumber, otp }));
  }
}
