/*
 * Drives StoreService through the real root reducers and MiscellaneousEffects, with HTTP answered
 * by hand and the router replaced by recording stubs. A test asks for a configuration, flushes the
 * pending request, and then reads the outcome from the services, the store state and the calls
 * made to the router. Fetching a mandatory configuration and applying it are separate steps, so
 * the tests that look at what it applied wait for a router call first.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { AddressService } from '../features/address/address.service';
import type { LoginResponse } from '../core/session/login.records';
import { AppUpdateService } from '../core/config/app-update.service';
import { SettingsService } from '../core/config/settings.service';
import { RouterService } from '../core/navigation/router.service';
import { UserService } from '../core/session/user.service';
import { InitializeService } from './initialize.service';
import { MiscellaneousEffects } from './miscellaneous.effects';
import { ROOT_REDUCERS } from './root-store';
import type { AppState } from './root-store';
import { StoreService } from './store.service';

describe('configuration', () => {
  const routerService = {
    getCurrentUrl: vi.fn(() => '/home'),
    finishFrom: async () => undefined,
    handleUserFirstLoadFlow: vi.fn(),
    goToReasonToCollectLatlong: vi.fn(),
  };
  // Takes the place of the whole service, whose real constructor would start timers and
  // subscriptions of its own.
  const postNonMandatoryInitialize = vi.fn();
  let http: HttpTestingController;
  let storeService: StoreService;
  const state = () => firstValueFrom(TestBed.inject<Store<AppState>>(Store));
  // Matches on the end of the URL, so the host does not matter, and 'config/v1/mandatory' does not
  // match 'config/v1/non-mandatory'. expectOne throws unless exactly one open request fits, so the
  // request must already have been sent when this is called.
  const answer = (path: string, data: unknown) =>
    http.expectOne((request) => request.url.endsWith(path)).flush({ statusCode: 0, data });

  beforeEach(() => {
    // Forgets recorded calls but keeps implementations: getCurrentUrl goes on answering '/home'.
    vi.clearAllMocks();
    localStorage.clear();
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        provideStore(ROOT_REDUCERS),
        provideEffects(MiscellaneousEffects),
        { provide: RouterService, useValue: routerService },
        { provide: InitializeService, useValue: { postNonMandatoryInitialize } },
      ],
    });
    http = TestBed.inject(HttpTestingController);
    storeService = TestBed.inject(StoreService);
  });

  it('sets the customer, the settings and the update check, then picks the first screen', async () => {
    const customer = { id: 7, address: { skipAddressLocation: { lat: 12.9, lng: 77.6 } } };
    // Not awaited yet: the promise cannot settle before the request is flushed below.
    const fetched = storeService.fetchMandatoryConfig();
    answer('config/v1/mandatory', {
      customer,
      appConfig: { criticalUpdateEnabled: 'true', optionalUpdateEnabled: 'TRUE' },
      appFeatureConfig: { isStorefrontClosed: 'true' },
    });
    expect(await fetched).toEqual(customer);
    // The effect waits for the stored update dismissal before it applies anything, so the router
    // call may come after the fetch has resolved.
    await vi.waitFor(() =>
      expect(routerService.handleUserFirstLoadFlow).toHaveBeenCalledWith(false, {
        replaceUrl: false,
      }),
    );

    expect(TestBed.inject(UserService).getUser()).toEqual(customer);
    expect((await state()).user.user).toEqual(customer);
    // The text 'true' of the answer is read back as a boolean.
    expect(TestBed.inject(SettingsService).getSettingsValue('isStorefrontClosed')).toBe(true);
    expect(TestBed.inject(AddressService).getAddressData('location.lat')).toBe(12.9);
    // The flags are compared with the exact text 'true', so 'TRUE' counts as off.
    expect(await firstValueFrom(TestBed.inject(AppUpdateService).appUpdateInfo$)).toMatchObject({
      criticalUpdateEnabled: true,
      optionalUpdateEnabled: false,
    });
  });

  it('leaves the place that the customer is choosing when it comes late', async () => {
    const addressService = TestBed.inject(AddressService);
    addressService.setAddressData({ lat: 13, lng: 77 }, 'location');
    // Holds for one call only; later calls get '/home' again. With a kept location and an address
    // page open, the effect must not write 12.9 over 13.
    routerService.getCurrentUrl.mockReturnValueOnce('/address/map');
    void storeService.fetchMandatoryConfig();
    const customer = { id: 7, address: { skipAddressLocation: { lat: 12.9, lng: 77.6 } } };
    answer('config/v1/mandatory', { customer });
    // The place is settled before the router is called, so after this call the check below cannot
    // pass too early.
    await vi.waitFor(() => expect(routerService.handleUserFirstLoadFlow).toHaveBeenCalled());
    expect(addressService.getAddressData('location.lat')).toBe(13);
  });

  // Without an address there is nothing that asks for a position, so the usual first-load flow is
  // taken; the flag on the address leads to the other screen.
  it.each([
    [{ id: 7 }, 'handleUserFirstLoadFlow'],
    [{ id: 7, address: { enableInitialLatLngCollection: true } }, 'goToReasonToCollectLatlong'],
  ] as const)('completes a sign-in for %j', async (customer, screen) => {
    const login: LoginResponse = { key: 't0ken', user_type: 'new' };
    void storeService.fetchMandatoryConfig(true, login);
    answer('config/v1/mandatory', { customer });
    await vi.waitFor(() => expect(routerService[screen]).toHaveBeenCalledTimes(1));
    // The key of the login response ends up as the token in the state, by way of the success
    // action that the effect adds after a sign-in.
    await vi.waitFor(async () => expect((await state()).auth.auth?.token).toBe('t0ken'));
  });

  // Columns: name, whether it follows a sign-in, the data answered, whether the app ends up
  // blocked. Undefined data stands for a failed request. A missing customer blocks the app only
  // after a sign-in.
  it.each([
    ['no customer at start', false, { err: 'none' }, false],
    ['no customer after sign-in', true, { err: 'none' }, true],
    ['a failure', false, undefined, true],
  ])('%s: the app is blocked %s', async (_, fromVerifyOtp, data, blocked) => {
    const fetched = storeService.fetchMandatoryConfig(fromVerifyOtp, {});
    if (data) answer('config/v1/mandatory', data);
    else http.expectOne(() => true).flush('', { status: 503, statusText: 'Unavailable' });
    // In all three cases the promise resolves to false instead of rejecting.
    expect(await fetched).toBe(false);
    expect((await state()).miscellaneous.blockAppGlobally).toBe(blocked);
  });

  // An empty answer has no appConfig, so applying it throws inside the effect. The error is caught
  // within that one request, which leaves the effect listening for the second one. There, the text
  // '[1]' is parsed into an array.
  it('goes on after an optional configuration that makes no sense, and takes the next one', async () => {
    storeService.fetchNonMandatoryConfig();
    answer('config/v1/non-mandatory', {});
    expect(postNonMandatoryInitialize).toHaveBeenCalledTimes(1);
    storeService.fetchNonMandatoryConfig();
    answer('config/v1/non-mandatory', { appConfig: {}, appFeatureConfig: { x: '[1]' } });
    expect(postNonMandatoryInitialize).toHaveBeenCalledTimes(2);
    expect(TestBed.inject(SettingsService).getSettingsValue('x')).toEqual([1]);
  });
});
