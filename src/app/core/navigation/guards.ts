import { Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { RouteConfigLoadEnd, Router } from '@angular/router';
import type { CanActivateFn, CanMatchFn, Route } from '@angular/router';
import { AuthService } from '../session/auth.service';
import { UserService } from '../session/user.service';
import { ROUTES } from './routes';

/** The features that this start of the app has fetched. */
@Injectable({ providedIn: 'root' })
export class FetchedFeatures {
  private readonly routes = new WeakSet<Route>();

  constructor() {
    inject(Router)
      .events.pipe(takeUntilDestroyed())
      .subscribe((event) => {
        if (event instanceof RouteConfigLoadEnd) this.routes.add(event.route);
      });
  }

  has(route: Route): boolean {
    return this.routes.has(route);
  }
}

/** Asked before a feature is fetched; from then on it stays open until the app restarts. */
export const authGuard: CanMatchFn = (route) =>
  inject(FetchedFeatures).has(route) ||
  !!inject(AuthService).getAuthToken() ||
  inject(UserService).getSkipAuthGuardCheck() ||
  inject(Router).createUrlTree(['/', ROUTES.LOGIN.PATH]);

export const loginPageGuard: CanActivateFn = () =>
  !inject(AuthService).getAuthToken() || inject(Router).createUrlTree(['/', ROUTES.HOME.PATH]);

/** For pages that have nothing to show to who browses without signing in. */
export const signedInGuard: CanActivateFn = () =>
  !inject(UserService).getIsAnonymousUser() ||
  inject(Router).createUrlTree(['/', ROUTES.LOGIN.PATH]);
