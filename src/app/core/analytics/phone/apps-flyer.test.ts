import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { environment } from '../../../../environments/environment';
import { ApiService } from '../../api/api.service';
import { ADVERTISING_ID } from '../../native/advertising-id';
import { RouterService } from '../../navigation/router.service';
import { UserService } from '../../session/user.service';
import { DbService } from '../../storage/db.service';
import { AnalyticsService } from '../analytics.service';
import { AppsFlyer } from './apps-flyer';
import { ATTRIBUTION_SDK, type AttributionAnswer } from './attribution-sdk';
import { FirebaseService } from '../firebase.service';
import { IS_LIVE_PHONE } from '../live-phone';

type Listener = (answer: AttributionAnswer) => void;

/**
 * Keyed by event name: each test's service replaces the listeners of the one before, so `link`
 * reaches the current one.
 */
const listeners: Record<string, Listener> = {};
const sdk = {
  addListener: (event: string, listener: Listener) => (listeners[event] = listener),
  initSDK: vi.fn(async () => ({ res: 'ok' })),
  setOneLinkCustomDomain: vi.fn(async () => undefined),
  setCustomerUserId: vi.fn(async () => undefined),
  getAppsFlyerUID: vi.fn(async () => ({ uid: 'instance' })),
  logEvent: vi.fn(async () => ({ res: 'ok' })),
};
const stored = new Map<string, unknown>();
const goToUrl = vi.fn();
const post = vi.fn((_request: object) => of(null));
/**
 * Takes the app's own notes about attribution, while `logEvent` below belongs to the phone's
 * plugin and `sdk.logEvent` to the attribution.
 */
const noted = vi.fn();
const logEvent = vi.fn();
let service: AppsFlyer;

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  stored.clear();
  // Has to come before the service is created, which reads the key once in a field.
  Object.assign(environment.appsFlyer, { key: 'key' });
  TestBed.configureTestingModule({
    providers: [
      { provide: IS_LIVE_PHONE, useValue: true },
      { provide: ATTRIBUTION_SDK, useValue: () => sdk },
      { provide: ADVERTISING_ID, useValue: async () => Promise.reject(new Error('none')) },
      { provide: RouterService, useValue: { goToUrl } },
      { provide: ApiService, useValue: { post } },
      { provide: FirebaseService, useValue: { logEvent } },
      {
        provide: AnalyticsService,
        useValue: { trackCustom: noted, setUtmParamsFromData: vi.fn() },
      },
      {
        provide: DbService,
        useValue: { setData: async (key: string, value: unknown) => stored.set(key, value) },
      },
    ],
  });
  service = TestBed.inject(AppsFlyer);
  // Vitest runs a function returned from `beforeEach` as the clean-up after the test.
  return () => vi.useRealTimers();
});

const link = (data: object) =>
  listeners['oaoa_callback']?.({ callbackName: 'onAppOpenAttribution', data });
/**
 * Taken from the environment, so that the table holds for whichever website is configured.
 */
const website = new URL(environment.links.website).host;

// The last two columns are the pages opened and the link kept for later. 'orders%3Ftab%3Dpast'
// decodes to 'orders?tab=past', while 'orders%3' ends inside an escape and is dropped. A website
// link loses its '/app' and opens even for somebody signed out.
test.each([
  ['a signed-in customer', false, { url: 'orders%3Ftab%3Dpast' }, ['orders?tab=past'], undefined],
  ['somebody signed out', true, { url: 'product%2F7' }, [], 'product/7'],
  ['a link cut short', false, { url: 'orders%3' }, [], undefined],
  ['a website link', true, { host: website, path: '/app/cart' }, ['/cart'], undefined],
  ['a foreign website', false, { host: 'elsewhere.test', path: '/app/cart' }, [], undefined],
])('a link opens its page: %s', async (_case, isSignedOut, data, opened, kept) => {
  await service.initialize(isSignedOut);
  link(data);
  // Long enough for the wait before a link opens to run out.
  await vi.advanceTimersByTimeAsync(1000);
  expect(goToUrl.mock.calls.map(([url]) => url)).toEqual(opened);
  expect(stored.get('deferredDeepLinkUrl')).toBe(kept);
});

// The second link comes 500 ms after the first, while that one is still waiting, and takes its
// place; the further 2000 ms show that the first doesn't follow.
test('of two links in a row the later one opens, once', async () => {
  await service.initialize();
  link({ url: 'orders' });
  await vi.advanceTimersByTimeAsync(500);
  link({ url: 'cart' });
  await vi.advanceTimersByTimeAsync(2000);
  expect(goToUrl.mock.calls).toEqual([['cart']]);
});

test('an invitation that led to the install waits for the sign-in', async () => {
  // Starts without a delay, so it is the first launch alone that holds the link back.
  await service.initialize();
  const data = { is_first_launch: true, url: 'refer', referralCode: 'ASHA' };
  listeners['conversion_callback']?.({ callbackName: 'onConversionDataSuccess', data });
  await vi.advanceTimersByTimeAsync(1000);
  expect(goToUrl).not.toHaveBeenCalled();
  expect(stored.get('deferredDeepLinkUrl')).toBe('refer');
  expect(JSON.parse(String(stored.get('deferredDeepLinkingUrlForReferee')))).toEqual({
    deeplinkingMeta: data,
    referralCode: 'ASHA',
  });
});

test('a purchase is reported to the attribution and, under other names, to the plugin', async () => {
  const line = (sku_id: number, coupon_code?: string) => ({
    sku_id,
    type: 'addon',
    quantity: 1,
    coupon_code,
    payment_data: { pre_discount: 50, post_discount: 40 },
  });
  const lines = [line(1, 'A'), line(2), line(3, 'C')];
  // Before the start the event is noted instead of sent. The plugin hears of it all the same,
  // which is why its check below looks at the last call and the SDK's at exactly one.
  service.trackPurchase(lines);
  expect(sdk.logEvent).not.toHaveBeenCalled();
  expect(noted.mock.lastCall?.[0]).toBe('event-not-sent-as-service-not-enabled');

  await service.initialize();
  service.trackPurchase(lines);
  await vi.runAllTimersAsync();
  // The revenue is 40 after discount for each of three lines, so 120. The line without a coupon
  // keeps its empty place, giving 'A,,C', so that codes still match the ids by position.
  const values = { af_content_id: '[1,2,3]', af_coupon_code: 'A,,C', af_revenue: '120' };
  expect(sdk.logEvent).toHaveBeenCalledExactlyOnceWith({
    eventName: 'af_purchase',
    eventValue: expect.objectContaining(values),
  });
  expect(logEvent).toHaveBeenLastCalledWith(
    'f_purchase',
    expect.objectContaining({ f_revenue: '120' }),
  );
});

test('the customer is named once, and the backend learns the instance without an advertising id', async () => {
  const { getUpdatedUser$ } = TestBed.inject(UserService);
  // Both arrive in the same turn, before the SDK has started: one flag keeps the start to a single
  // run, another the naming.
  getUpdatedUser$.next({ id: 7 } as never);
  getUpdatedUser$.next({ id: 7 } as never);
  await vi.runAllTimersAsync();
  expect(sdk.initSDK).toHaveBeenCalledOnce();
  expect(sdk.setCustomerUserId).toHaveBeenCalledExactlyOnceWith({ cuid: '7' });
  // The lookup of the advertising id rejects in this setup, and the report goes out with an empty
  // one.
  expect(post).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({
      path: 'CUSTOMER_APP_ATTRIBUTES',
      silent: true,
      body: expect.objectContaining({ appsflyer_id: 'instance', advertising_id: '' }),
    }),
  );
});
