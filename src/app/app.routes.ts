/*
 * Maps each address to a feature whose code is fetched on first use, and sets up the router around
 * that table. The router takes the first entry that matches, so the catch-all has to stay last.
 * Where `canMatch` refuses, the entry is skipped before its code is requested. The entries have no
 * component of their own, so their `data` is inherited by the child routes that a feature brings.
 */
import { LocationStrategy } from '@angular/common';
import { inject, makeEnvironmentProviders } from '@angular/core';
import {
  RouteReuseStrategy,
  provideRouter,
  withNavigationErrorHandler,
  withRouterConfig,
} from '@angular/router';
import type { Routes } from '@angular/router';
import { IonicRouteStrategy, NavController } from '@ionic/angular';
import { BrowserHistory } from './core/navigation/browser-history';
import { authGuard, loginPageGuard } from './core/navigation/guards';
import { handleNavigationError } from './core/navigation/navigation-error';
import { PageStack } from './core/navigation/page-stack';
import { REFRESH_ROUTE } from './core/navigation/refresh-page';
import { ROUTES } from './core/navigation/routes';
import { screenData } from './core/navigation/screen-data';
import { HomeAdapter } from './features/home/home.adapter';

/** On an exit path the back button leaves the app. */
export const APP_ROUTES: Routes = [
  { path: '', pathMatch: 'full', redirectTo: ROUTES.HOME.PATH },
  {
    path: ROUTES.HOME.PATH,
    data: { ...screenData('HOME'), isExitPath: true },
    canMatch: [authGuard],
    // The import is started first and the home data requested right after, without waiting, so
    // code and data travel at the same time. `inject` works here only because it is called
    // synchronously; after an `await` it would throw. The router keeps the loaded routes, so later
    // visits do not come through here.
    loadChildren: () => {
      const routes = import('./features/home/home.routes');
      inject(HomeAdapter).fetchAhead();
      return routes;
    },
  },
  {
    path: ROUTES.CATEGORY_LIST.PATH,
    data: screenData('CATEGORY_LIST'),
    canMatch: [authGuard],
    // The router unwraps the default export of the imported module, so a routes file has to export
    // its routes as default.
    loadChildren: () => import('./features/catalogue/category-list.routes'),
  },
  {
    path: ROUTES.CATEGORY_DETAILS.PATH,
    data: screenData('CATEGORY_DETAILS'),
    canMatch: [authGuard],
    loadChildren: () => import('./features/catalogue/category-details.routes'),
  },
  {
    path: ROUTES.COLLECTION.PATH,
    data: screenData('COLLECTION_DETAILS'),
    canMatch: [authGuard],
    // The screen name is not always the key of the route: here `COLLECTION` goes with
    // `COLLECTION_DETAILS`, and search and offers differ likewise.
    loadChildren: () => import('./features/catalogue/collection.routes'),
  },
  {
    path: ROUTES.SEARCH_EXPLORE.PATH,
    data: screenData('SEARCH_HOME'),
    canMatch: [authGuard],
    loadChildren: () => import('./features/search/search-explore.routes'),
  },
  {
    path: ROUTES.SEARCH_RESULTS.PATH,
    data: screenData('SEARCH_RESULTS'),
    canMatch: [authGuard],
    loadChildren: () => import('./features/search/search-results.routes'),
  },
  {
    path: ROUTES.PRODUCT_DETAILS.PATH,
    data: screenData('PRODUCT_DETAILS'),
    canMatch: [authGuard],
    loadChildren: () => import('./features/product/product-details.routes'),
  },
  {
    path: ROUTES.ACCOUNT.PATH,
    data: screenData('ACCOUNT'),
    canMatch: [authGuard],
    loadChildren: () => import('./features/account/account.routes'),
  },
  {
    path: ROUTES.SEARCH_NO_RESULT_FEEDBACK.PATH,
    data: screenData('SEARCH_FEEDBACK'),
    canMatch: [authGuard],
    loadChildren: () => import('./features/search/search-feedback.routes'),
  },
  {
    path: ROUTES.ADDRESS.PATH,
    canMatch: [authGuard],
    // No screen data is set at this level, so the pages inside inherit none from here.
    loadChildren: () => import('./features/address/address.routes'),
  },
  {
    path: ROUTES.ORDERS.PATH,
    data: screenData('ORDERS'),
    canMatch: [authGuard],
    loadChildren: () => import('./features/orders/orders.routes'),
  },
  {
    path: ROUTES.ONBOARDING.PATH,
    data: screenData('ONBOARDING'),
    canMatch: [authGuard],
    loadChildren: () => import('./features/onboarding/onboarding.routes'),
  },
  {
    path: ROUTES.CART.PATH,
    data: screenData('CART'),
    canMatch: [authGuard],
    loadChildren: () => import('./features/cart/cart.routes'),
  },
  {
    path: ROUTES.LOGIN.PATH,
    data: { ...screenData('LOGIN'), isExitPath: true },
    canActivate: [loginPageGuard],
    // `canActivate` runs after the route has matched and its children are loaded, so the sign-in
    // code is fetched even for a customer who is then turned away. A `canMatch` guard would skip
    // the entry instead.
    loadChildren: () => import('./features/sign-in/sign-in.routes'),
  },
  {
    path: ROUTES.SUPPORT.PATH,
    data: screenData('SUPPORT'),
    // From here down to the billing details the entries have no guard and open without a session
    // too.
    loadChildren: () => import('./features/support/support.routes'),
  },
  {
    path: ROUTES.COMPLAINTS.PATH,
    data: screenData('COMPLAINTS'),
    loadChildren: () => import('./features/complaints/complaints.routes'),
  },
  {
    path: ROUTES.WALLET.PATH,
    data: screenData('WALLET'),
    loadChildren: () => import('./features/wallet/wallet.routes'),
  },
  {
    path: ROUTES.TRANSACTIONS.PATH,
    data: screenData('TRANSACTIONS'),
    // Shares a folder with the wallet but has its own routes file, so either can be opened without
    // loading the other's routes.
    loadChildren: () => import('./features/wallet/transactions.routes'),
  },
  {
    path: ROUTES.OFFERS.PATH,
    data: screenData('OFFERS_LIST'),
    loadChildren: () => import('./features/offers/offers.routes'),
  },
  {
    path: ROUTES.ABOUT.PATH,
    data: screenData('ABOUT'),
    loadChildren: () => import('./features/about/about.routes'),
  },
  {
    path: ROUTES.OFFERS_DETAILS.PATH,
    data: screenData('OFFERS_DETAILS'),
    // A top-level entry beside the list, not a child of it; the offer's code follows as a further
    // segment.
    loadChildren: () => import('./features/offers/offer-details.routes'),
  },
  {
    path: ROUTES.DELIVERY_PROOF.PATH,
    data: screenData('DELIVERY_PROOF'),
    loadChildren: () => import('./features/delivery-proof/delivery-proof.routes'),
  },
  {
    path: ROUTES.CLOSE_ACCOUNT.PATH,
    data: screenData('CLOSE_ACCOUNT'),
    loadChildren: () => import('./features/close-account/close-account.routes'),
  },
  {
    path: ROUTES.BILLING_DETAILS.PATH,
    data: screenData('BILLING_DETAILS'),
    loadChildren: () => import('./features/billing-details/billing-details.routes'),
  },
  {
    path: ROUTES.REFER.PATH,
    data: screenData('REFER'),
    canMatch: [authGuard],
    loadChildren: () => import('./features/refer/refer.routes'),
  },
  REFRESH_ROUTE,
  { path: '**', redirectTo: ROUTES.HOME.PATH },
];

/**
 * Navigating to the address already shown runs again instead of being ignored, and a failed
 * navigation resolves to false, so callers must look at the result and not rely on a rejection.
 * With `useExisting`, asking for `LocationStrategy` or `BrowserHistory` gives the same object, as
 * does `NavController` or `PageStack`; two instances would each keep their own idea of the
 * history.
 */
export const appRouterProviders = makeEnvironmentProviders([
  provideRouter(
    APP_ROUTES,
    withRouterConfig({
      onSameUrlNavigation: 'reload',
      paramsInheritanceStrategy: 'emptyOnly',
      resolveNavigationPromiseOnError: true,
    }),
    withNavigationErrorHandler(handleNavigationError),
  ),
  { provide: RouteReuseStrategy, useClass: IonicRouteStrategy },
  { provide: LocationStrategy, useExisting: BrowserHistory },
  { provide: NavController, useExisting: PageStack },
]);
