/*
 * Runs the real effects, reducer and adapter against a mocked API and storage. A test queues the
 * answer of `post`, calls the adapter as a page would, and then reads the state and error from the
 * adapter's streams or checks which services were called. The session store is a mock that loads
 * nothing, so an accepted code stays in the waiting state unless a test dispatches what the
 * configuration would bring.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { NEVER, type Observable, Subject, firstValueFrom, of, throwError } from 'rxjs';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { AppsFlyerService } from '../../../core/analytics/apps-flyer.service';
import { MoengageService } from '../../../core/analytics/moengage.service';
import { ApiService } from '../../../core/api/api.service';
import { StartUp } from '../../../core/session/session-ports';
import { SessionStore } from '../../../core/session/session-store';
import { fetchConfigError } from '../../../core/config/store/miscellaneous.actions';
import { PlatformService } from '../../../core/native/platform.service';
import { AuthService } from '../../../core/session/auth.service';
import { UserService } from '../../../core/session/user.service';
import { DbService } from '../../../core/storage/db.service';
import { STORAGE_KEYS } from '../../../core/storage/storage-keys';
import { ToastService } from '../../../core/ui/toast.service';
import { CartAdapter } from '../../cart/cart.adapter';
import { LoginAdapter } from '../login.adapter';
import { AuthCurrentState } from '../sign-in.records';
import { AuthEffects } from './auth.effects';
import { authReducer } from './auth.reducer';

const MOBILE = 9876543210;
const REFEREE_LINK = STORAGE_KEYS.DEFERRED_DEEP_LINKING_URL_FOR_REFEREE;
const DEEP_LINK = STORAGE_KEYS.DEFERRED_DEEPLINK_URL;

/**
 * Returns undefined unless an answer was queued, so each expected request needs one.
 */
const post = vi.fn<(options: { path: string; body: unknown }) => Observable<unknown>>();
const authService = { setAuthToken: vi.fn() };
const userService = { setIsAnonymousUser: vi.fn() };
const sessionStore = { fetchMandatoryConfig: vi.fn() };
const startUp = { initializeCrons: vi.fn() };
const toastService = { present: vi.fn() };
const cartAdapter = { fetchMiniCart: vi.fn() };
const appsFlyerService = { trackSignup: vi.fn(), trackReferral: vi.fn() };
const moengageService = { trackLogin: vi.fn(), trackSignup: vi.fn() };
/**
 * What the mocked database holds; a new map for each test, filled by the test before it checks a
 * code.
 */
let stored: Map<string, unknown>;

let adapter: LoginAdapter;
beforeEach(() => {
  vi.clearAllMocks();
  stored = new Map();
  TestBed.configureTestingModule({
    providers: [
      provideStore({ auth: authReducer }),
      provideEffects(AuthEffects),
      { provide: ApiService, useValue: { post } },
      { provide: AuthService, useValue: authService },
      { provide: UserService, useValue: userService },
      { provide: SessionStore, useValue: sessionStore },
      { provide: StartUp, useValue: startUp },
      { provide: PlatformService, useValue: { isIOS: () => false } },
      { provide: ToastService, useValue: toastService },
      { provide: CartAdapter, useValue: cartAdapter },
      { provide: AppsFlyerService, useValue: appsFlyerService },
      { provide: MoengageService, useValue: moengageService },
      {
        provide: DbService,
        useValue: {
          // A missing key gives null. Being async, it delays the check's request, which is why
          // `verify` has to wait.
          getData: async (key: string) => stored.get(key) ?? null,
          removeData: async (key: string) => stored.delete(key),
        },
      },
    ],
  });
  adapter = TestBed.inject(LoginAdapter);
});

/**
 * Reads the state of this moment, since the stream gives its current value on subscription.
 */
const state = () => firstValueFrom(adapter.authState$);
const error = () => firstValueFrom(adapter.authErrorMessage$);

/**
 * Submits a code, lets the given answer arrive and returns the body that was posted.
 */
async function verify(answer: Observable<unknown>, otp = 123456): Promise<unknown> {
  post.mockReturnValueOnce(answer);
  // Counted from the calls so far, because a test may check several codes in a row. The request
  // follows only after the stored referral code has been read.
  const calls = post.mock.calls.length;
  adapter.verifyOtp(MOBILE, otp);
  await vi.waitFor(() => expect(post.mock.calls.length).toBe(calls + 1));
  await Promise.resolve();
  return post.mock.lastCall?.[0].body;
}

describe('asking for a code', () => {
  // The columns are the name, the answer, the state, the error and the number of toasts. Only a
  // refusal brings a toast; a thrown error is merely put into the store.
  test.each([
    ['sent', of({ statusCode: 0 }), AuthCurrentState.SENDING_OTP_SUCCESS, '', 0],
    [
      'refused',
      of({ statusCode: 1 }),
      AuthCurrentState.SENDING_OTP_FAILED,
      'OTP could not be sent, please retry.',
      1,
    ],
    [
      'unreachable',
      throwError(() => ({ title: 'No net' })),
      AuthCurrentState.SENDING_OTP_FAILED,
      { title: 'No net' },
      0,
    ],
  ])('%s', async (_case, answer, expectedState, expectedError, toasts) => {
    post.mockReturnValueOnce(answer);
    adapter.requestOtp(MOBILE);
    // The mocked platform isn't iOS, hence `useRecaptcha` is true. Unlike a check, this request is
    // posted synchronously, so nothing has to be waited for.
    expect(post).toHaveBeenCalledWith({
      path: 'REQUEST_OTP',
      body: { phone_number: '9876543210' },
      useRecaptcha: true,
    });
    expect(await state()).toBe(expectedState);
    expect(await error()).toEqual(expectedError);
    expect(toastService.present).toHaveBeenCalledTimes(toasts);
  });

  test('the newest request counts, and ends a check that has no answer yet', async () => {
    const lost = new Subject();
    // The first request is left open and the second is never answered, so a change of state could
    // only come from the first.
    post.mockReturnValueOnce(lost).mockReturnValueOnce(NEVER);
    adapter.requestOtp(MOBILE);
    adapter.requestOtp(MOBILE + 1);
    // A late success of the replaced request must not count: the state stays at sending.
    lost.next({ statusCode: 0 });
    expect(await state()).toBe(AuthCurrentState.SENDING_OTP);

    // Reuses the open subject, now as the answer of a check that is still pending when another
    // code is requested.
    await verify(lost);
    post.mockReturnValueOnce(NEVER);
    adapter.requestOtp(MOBILE);
    lost.next({ statusCode: 1 });
    expect(await state()).toBe(AuthCurrentState.SENDING_OTP);
    // While a check is pending, further ones are ignored. That this one goes through shows that
    // the new code request really ended the pending one.
    await verify(of({ key: 'secret' }));
    expect(authService.setAuthToken).toHaveBeenCalled();
  });
});

describe('checking a code', () => {
  test('a good one starts the session and waits for the configuration', async () => {
    const answer = { key: 'secret', user_type: 'existing', customer_id: 7 };
    // Without a valid referral in the answer, this link has to survive the sign-in.
    stored.set(DEEP_LINK, 'home');
    expect(await verify(of(answer))).toEqual({
      username: '9876543210',
      otp: 123456,
      referral_code: null,
    });
    expect(authService.setAuthToken).toHaveBeenCalledWith('secret');
    expect(userService.setIsAnonymousUser).toHaveBeenCalledWith(false);
    // The order matters here: the crons may start only once the user no longer counts as
    // anonymous.
    expect(startUp.initializeCrons).toHaveBeenCalledAfter(userService.setIsAnonymousUser);
    expect(sessionStore.fetchMandatoryConfig).toHaveBeenCalledWith(true, answer);
    expect(cartAdapter.fetchMiniCart).toHaveBeenCalled();
    expect(moengageService.trackSignup).not.toHaveBeenCalled();
    expect(appsFlyerService.trackReferral).not.toHaveBeenCalled();
    expect(stored.has(DEEP_LINK)).toBe(true);
    // Still verifying, although the code was accepted: success waits for the configuration, which
    // the mock never delivers.
    expect(await state()).toBe(AuthCurrentState.VERIFYING_OTP);
  });

  // In turn: the first text of the server is used, status 1 outweighs a key, an empty key is no
  // key, and no answer at all is a refusal as well.
  test.each([
    [{ statusCode: 1, data: { otp: ['Wrong code.', 'x'] } }, 'Wrong code.'],
    [{ statusCode: 1, key: 'secret' }, 'Oops something went wrong'],
    [{ statusCode: 0, key: '' }, 'Oops something went wrong'],
    [null, 'Oops something went wrong'],
  ])('%j is a refusal', async (answer, message) => {
    await verify(of(answer));
    expect(await state()).toBe(AuthCurrentState.VERIFYING_OTP_FAILED);
    expect(await error()).toBe(message);
    expect(authService.setAuthToken).not.toHaveBeenCalled();
  });

  test('the referral outlives refusals and failures, and ends with the sign-in', async () => {
    stored.set(REFEREE_LINK, JSON.stringify({ referralCode: 'HELLO7' }));
    stored.set(DEEP_LINK, 'refer');
    const referral = { referral_code: 'HELLO7' };
    // The link is read afresh for each check, so the code must be sent again after a refusal and
    // after a failed request.
    expect(await verify(of({ statusCode: 1 }))).toMatchObject(referral);
    expect(await verify(throwError(() => 'down'))).toMatchObject(referral);
    const trackCustom = vi.spyOn(TestBed.inject(AnalyticsService), 'trackCustom');

    const referralInfo = { isReferralValid: true };
    const accepted = { key: 'secret', user_type: 'new', customer_id: 7, referralInfo };
    expect(await verify(of(accepted))).toMatchObject(referral);
    // Both links are gone: the referee link because the code was accepted, the other because the
    // answer confirmed the referral.
    expect(stored.size).toBe(0);
    expect(trackCustom).toHaveBeenCalledWith('referral_tracked_on_signup', {
      object_value: 'referral_tracking',
      event_name: 'referral_tracking',
      object_name: 'referral_tracking',
      attribute1: '{"isReferralValid":true}',
    });
    expect(appsFlyerService.trackSignup).toHaveBeenCalledWith(7);
    expect(moengageService.trackSignup).toHaveBeenCalledWith({ userID: 7 });
  });

  test('a spoilt referral link is no reason to refuse', async () => {
    // Not valid JSON: parsing throws, and the check goes on without a referral code.
    stored.set(REFEREE_LINK, '{half');
    expect(await verify(of({ key: 'secret' }))).toMatchObject({ referral_code: null });
    expect(authService.setAuthToken).toHaveBeenCalled();
  });

  test('a missing configuration ends the waiting, an optional one does not', async () => {
    const store = TestBed.inject(Store);
    await verify(of({ key: 'secret' }));
    // Dispatched by hand, as the mocked session store fetches nothing. Only an error with
    // `blockAppGlobally` ends the waiting.
    store.dispatch(fetchConfigError({ data: null }));
    expect(await state()).toBe(AuthCurrentState.VERIFYING_OTP);
    store.dispatch(fetchConfigError({ data: null, blockAppGlobally: true }));
    expect(await state()).toBe(AuthCurrentState.VERIFYING_OTP_FAILED);
  });
});
