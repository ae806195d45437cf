/*
 * Checks the push token and analytics service against fake plugins, with the phone check switched
 * on. The fakes are shared by the tests and only have their calls cleared, while TestBed builds a
 * new service for each test. Timers are faked, so a test runs the pending ones before it looks at
 * what was called.
 */
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { ApiService } from '../../api/api.service';
import { PlatformService } from '../../native/platform.service';
import { UserService } from '../../session/user.service';
import { FIREBASE } from './firebase-ports';
import { Firebase } from './firebase';
import { IS_LIVE_PHONE } from '../live-phone';

/**
 * It has to return a promise, because the service calls catch on what the plugins give back.
 */
const done = () => vi.fn(async (_options: object) => undefined);
let report: (event: { token: string }) => void;
const firebase = {
  analytics: {
    setEnabled: done(),
    setUserId: done(),
    setUserProperty: done(),
    setCurrentScreen: done(),
    logEvent: done(),
  },
  performance: { setEnabled: done() },
  crashlytics: { setEnabled: done(), setUserId: done() },
  messaging: {
    getToken: async () => ({ token: 'first' }),
    // Keeps the service's listener, so that a test can report tokens as the native side would.
    addListener: (_event: string, listener: typeof report) => (report = listener),
  },
};
const post = vi.fn((_request: { body: { fcm_token: string } }) => of(null));

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  TestBed.configureTestingModule({
    providers: [
      { provide: IS_LIVE_PHONE, useValue: true },
      { provide: FIREBASE, useValue: firebase },
      { provide: ApiService, useValue: { post } },
    ],
  });
  // Vitest runs a function returned from beforeEach as the cleanup after each test.
  return () => vi.useRealTimers();
});

test('each push token of a signed-in customer’s iPhone reaches the backend', async () => {
  const isIOS = vi.spyOn(TestBed.inject(PlatformService), 'isIOS').mockReturnValue(false);
  const service = TestBed.inject(Firebase);
  const userService = TestBed.inject(UserService);
  // This call stops at the platform check and the next at the anonymous customer. Neither may mark
  // the token as watched, or the calls further down would do nothing.
  service.fetchFcmToken();
  isIOS.mockReturnValue(true);
  service.fetchFcmToken();
  await vi.runAllTimersAsync();
  expect(post).not.toHaveBeenCalled();

  userService.setIsAnonymousUser(false);
  service.fetchFcmToken();
  // Finds the token already watched, so 'first' is posted once.
  service.fetchFcmToken();
  await vi.runAllTimersAsync();
  report({ token: 'second' });
  report({ token: '' });
  expect(post.mock.calls.map(([{ body }]) => body.fcm_token)).toEqual(['first', 'second']);
});

test('the first customer record names the customer; empty properties stay unset', async () => {
  const service = TestBed.inject(Firebase);
  // No customer record has started the plugins yet, so this event is dropped and not queued; the
  // single logEvent call expected at the end depends on it.
  service.logEvent('too_early');
  const { getUpdatedUser$ } = TestBed.inject(UserService);
  // The second record has another id, yet the customer stays named as 7.
  for (const id of [7, 8]) {
    getUpdatedUser$.next({ id } as never);
    await vi.runAllTimersAsync();
  }
  expect(firebase.analytics.setUserId).toHaveBeenCalledExactlyOnceWith({ userId: '7' });
  expect(firebase.analytics.setUserProperty).not.toHaveBeenCalled();

  // The null coupon disappears and the array becomes an object keyed by index, without its null
  // entry: [1, null] turns into { 0: 1 }.
  service.logEvent('f_purchase', { items: [1, null], coupon: null });
  await vi.runAllTimersAsync();
  expect(firebase.analytics.logEvent).toHaveBeenCalledExactlyOnceWith({
    name: 'f_purchase',
    params: { items: { 0: 1 } },
  });
});
