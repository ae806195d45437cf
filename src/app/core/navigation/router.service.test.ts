/*
 * Drives RouterService through a real router, with mocks for the platform, the user, modals and
 * storage, and judges it mostly by the URL it ends at. Every test gets new routes, a new store and
 * new spies, while the mock objects at the top are shared. Where a method doesn't hand back its
 * navigation, the test waits with settle before it looks at the URL.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { NavController } from '@ionic/angular';
import { beforeEach, expect, test, vi } from 'vitest';
import { PlatformService } from '../native/platform.service';
import { UserService } from '../session/user.service';
import { DbService } from '../storage/db.service';
import { ModalService } from '../ui/modal.service';
import { GlobalEventsService } from './global-events.service';
import { RouterService } from './router.service';

@Component({ selector: 'any-page', template: '' })
class AnyPage {}

const platformService = {
  isPlatformReady: () => Promise.resolve(),
  isDeviceBuild: () => false,
  isIOS: vi.fn(() => false),
  isAndroid: vi.fn(() => true),
  exitApp: vi.fn(),
};
const userService = { getIsAnonymousUser: vi.fn(() => false) };
const modalService = { isModalOpened: vi.fn(() => false), closeModal: vi.fn() };

/**
 * The guard of wallet/closed reads this when it runs, so a test can shut that page after the
 * router has been set up.
 */
let isOpen: boolean;
/**
 * Contents of the mocked database. Tests fill it after setup and check which keys the service has
 * left.
 */
let stored: Map<string, unknown>;
let service: RouterService;
let router: Router;
let pop: ReturnType<typeof vi.spyOn>;
let openWindow: ReturnType<typeof vi.spyOn>;

beforeEach(async () => {
  // Restoring gives back the real methods that the previous test spied on; clearing empties the
  // call records of the shared mocks, which would otherwise add up from test to test.
  vi.restoreAllMocks();
  vi.clearAllMocks();
  isOpen = true;
  stored = new Map();
  const dbService = {
    getData: async (key: string) => stored.get(key) ?? null,
    removeData: async (key: string) => stored.delete(key),
  };
  TestBed.configureTestingModule({
    providers: [
      provideRouter([
        { path: 'home', component: AnyPage, data: { isExitPath: true } },
        { path: 'wallet/closed', canActivate: [() => isOpen], component: AnyPage },
        { path: '**', component: AnyPage },
      ]),
      { provide: PlatformService, useValue: platformService },
      { provide: UserService, useValue: userService },
      { provide: ModalService, useValue: modalService },
      { provide: DbService, useValue: dbService },
    ],
  });
  TestBed.inject(GlobalEventsService).initializeGlobalEvents();
  service = TestBed.inject(RouterService);
  router = TestBed.inject(Router);
  // No outlet is rendered here, so pop is replaced and reports success without changing the URL.
  // Tests therefore count its calls.
  pop = vi.spyOn(TestBed.inject(NavController), 'pop').mockResolvedValue(true);
  openWindow = vi.spyOn(window, 'open').mockReturnValue(null);
  // Yields once, so that a continuation already queued on a resolved promise, such as that of
  // isPlatformReady, runs before the test.
  await Promise.resolve();
});

/**
 * Retries until no navigation is under way. It passes at once if none was started, which suits the
 * targets that lead nowhere.
 */
const settle = () => vi.waitFor(() => expect(router.currentNavigation()).toBeNull());

// Unless encoded, the slash in a/b?c would start another segment and the question mark a query.
test('opens each page under its path, with an id as one segment', async () => {
  const pages: [() => Promise<boolean>, string][] = [
    [() => service.goToProductDetailsPage('a/b?c'), '/product/details/a%2Fb%3Fc'],
    [() => service.goToCollectionPage(5, { queryParams: { x: 1 } }), '/collection/5?x=1'],
    [() => service.goToUpcomingOrdersPage(), '/orders/upcoming'],
    [() => service.goToAddressMapEditPage(), '/address/map/edit'],
    [() => service.goToFaqL4SupportPage({}, 7, 'NEW 50'), '/support/faq/faq-l4/7/NEW%2050'],
    [() => service.goToFaqL4SupportPage({}, 7), '/support/faq/faq-l4/7'],
    [() => service.goToReferrerFaqSupportPage(), '/support/faq/1304'],
    [
      () => service.goToIssueTypeSelectionPage({}, '2026-01-02'),
      '/support/self-serve/issue-types/2026-01-02',
    ],
  ];
  for (const [open, url] of pages) {
    expect(await open()).toBe(true);
    expect(router.url).toBe(url);
  }
  // The dots are steps within a path and an empty id leaves no segment, so none of them can name a
  // product.
  for (const id of ['..', '.', '']) expect(await service.goToProductDetailsPage(id)).toBe(false);
});

test('reads query values as text', async () => {
  await router.navigateByUrl('/search/results?a=1&a=2');
  expect(service.getQueryParams()).toEqual({ a: '2' });
  expect(service.getQueryParamFromActiveRoute('b')).toBeUndefined();
  // The new values replace the whole query: both values of a are gone and only b=x is left.
  await service.updateQueryParametersInUrl({ b: 'x' });
  expect(router.url).toBe('/search/results?b=x');
  await service.clearQueryParams();
  expect(router.url).toBe('/search/results');
});

// The link's own value beats the option: x is 1 in the first case, and 2 where the link has none.
// The undefined z is left out, and the plus sign is read as a space.
test.each([
  ['search/results?searchTerm=soya+milk&x=1', '/search/results?x=1&y=3&searchTerm=soya%20milk'],
  ['/cart', '/cart?x=2&y=3'],
])('opens the app link %s', async (url, opened) => {
  await service.goToUrl(url, { queryParams: { x: 2, y: 3, z: undefined } });
  expect(router.url).toBe(opened);
});

// A collection that is already open stays, even though the target names another id. The address
// map gets its own query instead of the target's. A missing or null id, an unknown type and no
// target at all leave the URL as it is.
test.each([
  ['/home', { type: 'collection', data: { targetId: 7 } }, '/collection/7'],
  ['/collection/5', { type: 'collection', data: { targetId: 7 } }, '/collection/5'],
  [
    '/home',
    { type: 'addressMap', data: { queryParams: { a: 'b' } } },
    '/address/map?address_flow=create',
  ],
  ['/home', { type: 'pdp' }, '/home'],
  ['/home', { type: 'pdp', data: { targetId: null } }, '/home'],
  ['/home', { type: 'constructor' }, '/home'],
  ['/home', undefined, '/home'],
])('on %s the target %o leads to %s', async (from, target, to) => {
  await router.navigateByUrl(from);
  service.navigateToTarget(target);
  await settle();
  expect(router.url).toBe(to);
});

test('a target whose page did not open can be tried again', async () => {
  await router.navigateByUrl('/home');
  isOpen = false;
  // The guard refuses, so the URL is still /home. This failed attempt must not make the service
  // believe that the wallet is open already.
  await router.navigateByUrl('/wallet/closed');
  service.navigateToTarget({ type: 'wallet' });
  await settle();
  expect(router.url).toBe('/wallet');
});

test('an anonymous customer signs in before the wallet', async () => {
  // Holds for one call only, so later tests have a signed-in customer again.
  userService.getIsAnonymousUser.mockReturnValueOnce(true);
  await service.goToWalletPage();
  expect(router.url).toBe('/login');
});

// Here pop means one step back in Ionic's stack, and a URL means a navigation to it. Results
// without a search term lead home, while those for milk step back. From /orders the way is home
// although /wallet was visited in between, and with one page or none there is nothing to pop.
test.each([
  { visited: ['/home', '/product/details/1'], back: 'pop' },
  { visited: ['/home', '/wallet', '/orders'], back: '/home' },
  { visited: ['/home', '/search/results'], back: '/home' },
  { visited: ['/home', '/search/results?searchTerm=milk'], back: 'pop' },
  { visited: ['/home', '/cart', '/cart?x=1'], back: 'pop' },
  { visited: ['/product/details/1'], back: '/home' },
  { visited: [], back: '/home' },
])('back after $visited is $back', async ({ visited, back }) => {
  for (const url of visited) await router.navigateByUrl(url);
  service.handleBackButtonClick();
  await settle();
  expect(pop).toHaveBeenCalledTimes(back === 'pop' ? 1 : 0);
  if (back !== 'pop') expect(router.url).toBe(back);
});

test('back after a link that was tapped twice leads to the page with the link', async () => {
  await router.navigateByUrl('/home');
  await router.navigateByUrl('/account');
  // Not awaited, so that the second call overlaps the first as a double tap would.
  void service.goToWalletPage();
  await service.goToWalletPage();
  service.handleBackButtonClick();
  expect(pop).toHaveBeenCalledOnce();
});

test('back closes a modal first, and leaves the app on its exit pages', async () => {
  await router.navigateByUrl('/home');
  modalService.isModalOpened.mockReturnValueOnce(true);
  service.handleBackButtonClick();
  expect(modalService.closeModal).toHaveBeenCalledOnce();
  expect(platformService.exitApp).not.toHaveBeenCalled();

  const click = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockReturnValue();
  // From here the first press follows the link back and the second exits: the link is used up once
  // it has been followed.
  service.setSessionInitiatedFromKarvell();
  service.handleBackButtonClick();
  // An anchor turned into a string gives its href, so the recorded callers show which link was
  // clicked.
  expect(click.mock.contexts.map(String)).toEqual(['karvell://']);
  expect(platformService.exitApp).not.toHaveBeenCalled();

  service.handleBackButtonClick();
  expect(platformService.exitApp).toHaveBeenCalledOnce();
});

test('goes home when there is no page to go back to', async () => {
  // A pop that resolves to false means that nothing was left to go back to, and the service has to
  // navigate itself.
  pop.mockResolvedValueOnce(false);
  await service.goBack();
  expect(router.url).toBe('/home');
});

test('only harmless links leave the app', () => {
  const click = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockReturnValue();
  // The second entry hides a line break in its scheme. URL parsing strips it along with the
  // leading space, so a check of the raw text would miss it. The last one has no scheme and can't
  // be parsed on its own.
  const unsafe = [
    'javascript:alert(1)',
    ' java\nscript:alert(1)',
    'data:text/html,x',
    'file:///etc',
    'cart',
  ];
  for (const isIOS of [true, false]) {
    platformService.isIOS.mockReturnValue(isIOS);
    for (const url of unsafe) {
      service.openExternalUrl(url);
      service.openInAppBrowser(url);
      service.openIntentUrl(url);
      service.navigateUrlByType(url, 'external');
      service.navigateUrlByType(url, 'in_app');
    }
  }
  expect(openWindow).not.toHaveBeenCalled();
  expect(click).not.toHaveBeenCalled();

  service.navigateUrlByType('https://shop.test/a', 'external');
  expect(openWindow).toHaveBeenCalledWith('https://shop.test/a', '_blank', 'noopener,noreferrer');
  service.openIntentUrl('whatsapp://send?text=Hi');
  expect(click).toHaveBeenCalledOnce();
});

// Both URLs are stored each time. On Android the payment comes first and the deep link stays
// stored; elsewhere it is the other way round. Only the entry that was used is removed.
test.each([
  { isAndroid: true, opened: '/wallet?paid=1', left: ['deferredDeepLinkUrl'] },
  { isAndroid: false, opened: '/refer?code=A', left: ['razorpay_ongoing_payment_url'] },
])('starts where the customer was interrupted: $opened', async ({ isAndroid, opened, left }) => {
  platformService.isAndroid.mockReturnValue(isAndroid);
  stored.set('razorpay_ongoing_payment_url', '/wallet?paid=1');
  stored.set('deferredDeepLinkUrl', 'refer?code=A');
  await service.handleUserFirstLoadFlow(true);
  await settle();
  expect(router.url).toBe(opened);
  expect([...stored.keys()]).toEqual(left);
});

// With nothing stored, the call without an argument leaves /about open, and true leads to /home.
test('starts at home only when asked to', async () => {
  await router.navigateByUrl('/about');
  await service.handleUserFirstLoadFlow();
  await settle();
  expect(router.url).toBe('/about');
  await service.handleUserFirstLoadFlow(true);
  await settle();
  expect(router.url).toBe('/home');
});
