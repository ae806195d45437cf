import { provideHttpClient } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { RouteConfigLoadStart, Router } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { beforeEach, expect, test, vi } from 'vitest';
import { ErrorService } from './core/analytics/error.service';
import { APP_ROUTES, appRouterProviders } from './app.routes';
import { ROOT_REDUCERS } from './boot/root-store';
import { AuthService } from './core/session/auth.service';
import { SessionStore } from './core/session/session-store';
import { StartUp } from './core/session/session-ports';
import { UserService } from './core/session/user.service';
import { HomeAdapter } from './features/home/home.adapter';

/**
 * Empty means no session. The fakes read it at each call, so a test can set it after the module is
 * configured.
 */
let token: string;
let isBrowsing: boolean;
let router: Router;
/**
 * Paths of lazy routes in the order their loading began.
 */
let fetched: (string | undefined)[];

// Every test gets a new router, since a router that has loaded a feature does not load it again
// and `fetched` would stay short.
beforeEach(() => {
  token = '';
  isBrowsing = false;
  fetched = [];
  TestBed.configureTestingModule({
    providers: [
      appRouterProviders,
      // Some features bring effects of their own.
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(ROOT_REDUCERS),
      provideEffects(),
      { provide: SessionStore, useValue: {} },
      { provide: StartUp, useValue: {} },
      { provide: AuthService, useValue: { getAuthToken: () => token } },
      {
        provide: UserService,
        useValue: { getSkipAuthGuardCheck: () => isBrowsing, getIsAnonymousUser: () => !token },
      },
      { provide: HomeAdapter, useValue: { fetchAhead: () => undefined } },
    ],
  });
  router = TestBed.inject(Router);
  // The event comes when loading begins, after `canMatch` has let the route through, so a refused
  // route leaves no entry.
  router.events.subscribe((event) => {
    if (event instanceof RouteConfigLoadStart) fetched.push(event.route.path);
  });
});

// Brings the code of the whole app.
test('every feature opens for a signed-in customer', async () => {
  token = 'abc';
  // Login is left out because its guard sends a signed-in customer home.
  const features = APP_ROUTES.filter(({ loadChildren, path }) => loadChildren && path !== 'login');
  // A parameter gets the value 7: `a/:id` becomes `/a/7`. Only the first one in a path is
  // replaced.
  const samples = features.map(({ path = '' }) => `/${path.replace(/:\w+/, '7')}`);
  for (const url of samples) {
    // Offer details are opened with a code as a further segment, which is why the check below
    // compares only the start of the address.
    await router.navigateByUrl(url === '/offer-details' ? '/offer-details/NEW50' : url);
    expect(router.url.startsWith(url)).toBe(true);
  }
  // Equal lists mean that each feature was loaded once, when its own address was opened and not
  // earlier.
  expect(fetched).toEqual(features.map(({ path }) => path));
}, 30_000);

test.each([
  ['/', '/home'],
  ['/nowhere/at/all', '/home'],
  ['/**', '/home'],
  ['/login', '/home'],
  ['/address', '/address/map'],
  ['/refer', '/refer/referrer'],
  ['/support/self-serve/image-upload', '/support/self-serve/image-upload'],
])('with a session %s ends on %s', async (url, end) => {
  token = 'abc';
  await router.navigateByUrl(url);
  expect(router.url).toBe(end);
});

test('without a session the cart is not even fetched until the customer browses', async () => {
  await router.navigateByUrl('/wallet');
  expect(router.url).toBe('/wallet');
  await router.navigateByUrl('/cart');
  expect(router.url).toBe('/login');
  // No `cart` here: the guard refused before its code was requested.
  expect(fetched).toEqual(['wallet', 'login']);

  isBrowsing = true;
  await router.navigateByUrl('/cart');
  expect(router.url).toBe('/cart');

  // Taking the permission back does not shut the cart once it has been opened.
  isBrowsing = false;
  await router.navigateByUrl('/wallet');
  await router.navigateByUrl('/cart');
  expect(router.url).toBe('/cart');
});

test('a feature that cannot be fetched leaves the page and tells the customer', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const shown: unknown[] = [];
  TestBed.inject(ErrorService).errorState$.subscribe((error) => shown.push(error));
  const offline = () => Promise.reject(new TypeError('Failed to fetch'));
  // Put in front because the first match wins, and the catch-all route at the end of the table
  // would send `/lost` home.
  router.resetConfig([{ path: 'lost', loadChildren: offline }, ...APP_ROUTES]);

  // A failed load resolves to false instead of rejecting, as the router is configured to do.
  expect(await router.navigateByUrl('/lost')).toBe(false);
  await router.navigateByUrl('/wallet');
  expect(await router.navigateByUrl('/lost')).toBe(false);
  expect(router.url).toBe('/wallet');
  // The first failure had no page behind it and carries 999; the second happened on top of the
  // wallet and carries something else.
  expect(shown).toEqual([
    expect.objectContaining({ statusCode: 999 }),
    expect.not.objectContaining({ statusCode: 999 }),
  ]);
});
