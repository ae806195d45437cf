/*
 * Maps the sign-in paths to the number page and the code page, and guards the second. Without a
 * mobile number in the store the guard answers with the address of the first page.
 */
import { inject } from '@angular/core';
import { type CanActivateFn, Router, type Routes } from '@angular/router';
import { map, take } from 'rxjs';
import { ROUTES } from '../../core/navigation/routes';
import { screenData } from '../../core/navigation/screen-data';
import { LoginAdapter } from './login.adapter';
import { LoginPage } from './login-page/login-page';
import { OtpVerificationPage } from './otp-verification-page/otp-verification-page';

/** After a reload of the code page nobody knows which number the code was for. */
const hasMobileNumber: CanActivateFn = () => {
  // Returning a `UrlTree` makes the router redirect, where false would only cancel the navigation.
  const loginPage = inject(Router).createUrlTree(['/', ROUTES.LOGIN.PATH]);
  return inject(LoginAdapter).mobileNumber$.pipe(
    take(1),
    map((mobileNumber) => !!mobileNumber || loginPage),
  );
};

export default [
  { path: '', title: 'Sign in', component: LoginPage },
  {
    path: ROUTES.LOGIN.CHILDREN.VERIFY.PATH,
    title: 'Enter the code',
    data: { ...screenData('OTP_VERIFY'), isExitPath: false },
    canActivate: [hasMobileNumber],
    component: OtpVerificationPage,
  },
] satisfies Routes;
