/*
 * Checks how taps on a push are read, and what the engagement service does with taps, customer
 * records and events. The fake SDK keeps the handlers that the service registers, and a test plays
 * the native side by calling them by name. The fakes are shared by the tests and their calls are
 * cleared before each, while the service is built anew. Timers are faked, so a test steps through
 * the delay before a page opens.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { environment } from '../../../../environments/environment';
import { PlatformService } from '../../native/platform.service';
import { RouterService } from '../../navigation/router.service';
import { UserService } from '../../session/user.service';
import { AnalyticsService } from '../analytics.service';
import { ENGAGEMENT_SDK } from './engagement-sdk';
import { IS_LIVE_PHONE } from '../live-phone';
import { Moengage } from './moengage';
import { readPushTap } from './push-navigation';

const link = { pnType: 'deeplink', url: 'orders' };
/**
 * The rich content travels as JSON text inside the payload, so the reader has to parse it before
 * it finds the link.
 */
const richPush = (defaultActions: object[]) => ({
  moeFeatures: JSON.stringify({ richPush: { defaultActions } }),
});
/**
 * A tap on the push itself has its payload beside isDefaultAction; a tap on a button has it inside
 * clickedAction.
 */
const body = (payload: object) => ({ data: { isDefaultAction: true, payload } });
const button = (payload: object) => ({ data: { clickedAction: { payload } } });

// Unreadable content and a missing action give null, while an undefined event on iOS gives an
// empty object; the service opens no page for either. A URL in a button's value is split into its
// parameters, and its url stays encoded as 'a%20b'.
test.each([
  ['its body', 'android', body(link), link],
  ['its body, with rich content', 'android', body(richPush([{ kvPairs: link }])), link],
  ['its body, without an action', 'android', body(richPush([])), null],
  ['its body, unreadable', 'android', body({ moeFeatures: '{' }), null],
  ['a button', 'android', button({ kvPair: link }), link],
  [
    'a button with a URL',
    'android',
    button({ kvPair: {}, value: 'app://x?pnType=deeplink&url=a%20b' }),
    { pnType: 'deeplink', url: 'a%20b' },
  ],
  ['anywhere on iOS', 'ios', { clickedAction: { payload: { kvPair: link } } }, link],
  ['nothing known', 'ios', undefined, {}],
] as const)('reads a tap on %s of a push', (_case, platform, event, data) => {
  expect(readPushTap(event, platform)).toEqual(data);
});

const handlers: Record<string, (event: unknown) => void> = {};
const sdk = {
  // A service started later overwrites the handlers of the one before, so a test reaches the one
  // that it started itself.
  on: (event: string, handler: (event: unknown) => void) => (handlers[event] = handler),
  requestPushPermissionAndroid: vi.fn(),
  showInApp: vi.fn(),
  setAppStatus: vi.fn(),
  setUserAttribute: vi.fn(),
  logout: vi.fn(),
  trackEvent: vi.fn(),
  resetCurrentContext: vi.fn(),
  setCurrentContext: vi.fn(),
};
const goToUrl = vi.fn();
const mirrored = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  // The service reads the key while it is constructed and stays off without one, so the key has to
  // be there before TestBed creates it.
  Object.assign(environment.moengage, { app_key: 'KEY' });
  TestBed.configureTestingModule({
    providers: [
      { provide: IS_LIVE_PHONE, useValue: true },
      { provide: ENGAGEMENT_SDK, useValue: () => sdk },
      { provide: RouterService, useValue: { goToUrl } },
      {
        provide: AnalyticsService,
        useValue: { trackMoEngageEvent: mirrored, setUtmParamsFromData: vi.fn() },
      },
    ],
  });
  vi.spyOn(TestBed.inject(PlatformService), 'getPlatform').mockReturnValue('android');
  return () => vi.useRealTimers();
});

test('a tap after the logout is left to the next application', async () => {
  await TestBed.inject(Moengage).initialize();
  // This destroys the service and its injector, but the fake SDK still holds the handler.
  TestBed.resetTestingModule();
  // A destroyed injector throws when it is asked for a service, so the handler has to stop before
  // it gets that far.
  expect(() => handlers['onPushClick']?.(body(link))).not.toThrow();
});

test('a push opens its page once the app has settled; two taps open one', async () => {
  await TestBed.inject(Moengage).initialize();
  handlers['onPushClick']?.(body(link));
  // Comes within the delay and replaces 'orders' by 'cart'. The first timer opens 'cart' and
  // clears it, so the second finds nothing to open.
  handlers['onInAppClick']?.({ navigation: { kvPair: { pnType: 'deeplink', url: 'cart' } } });
  // Another pnType must leave the waiting page as it is.
  handlers['onInAppCustomAction']?.({ navigation: { kvPair: { pnType: 'other', url: 'no' } } });
  expect(goToUrl).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(2000);
  expect(goToUrl.mock.calls).toEqual([['cart']]);
});

test('a customer is identified once and described each time; events are mirrored', async () => {
  const service = TestBed.inject(Moengage);
  // The SDK has not been started, so the event is neither sent nor mirrored; the single calls
  // expected at the end depend on it.
  service.trackLogin();
  expect(sdk.trackEvent).not.toHaveBeenCalled();
  const { getUpdatedUser$ } = TestBed.inject(UserService);
  // Both records carry id 7: the unique id is set for the first, the name for both.
  for (const firstName of ['Asha', 'Ila']) {
    getUpdatedUser$.next({ id: 7, firstName } as never);
    await vi.runAllTimersAsync();
  }
  const set = (name: string) => sdk.setUserAttribute.mock.calls.filter(([key]) => key === name);
  expect(set('USER_ATTRIBUTE_UNIQUE_ID')).toHaveLength(1);
  expect(set('USER_ATTRIBUTE_USER_FIRST_NAME').map(([, name]) => name)).toEqual(['Asha', 'Ila']);
  // Without an address the city id is sent as an empty string, not as undefined.
  expect(set('USER_CITY_ID')[0]?.[1]).toBe('');

  // With no lines the total stays at its starting value 0, and the credits left out here take
  // their default of 0.
  service.trackInitiateCheckout([], 20);
  const traits = { cart_size: 0, cart_total: 0, wallet_balance: 20, vexa_credits_balance: 0 };
  expect(sdk.trackEvent).toHaveBeenCalledExactlyOnceWith('INITIATE_CHECKOUT', traits);
  expect(mirrored).toHaveBeenCalledExactlyOnceWith('INITIATE_CHECKOUT', traits);
});
