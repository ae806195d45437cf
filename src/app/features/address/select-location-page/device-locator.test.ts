/*
 * Runs a real DeviceLocator against a fake device, pin, event sink and router, and reads the
 * outcome from its signals and from where the pin ends up. The fakes live at module level and are
 * shared, so the setup before each test puts them back to a phone that allows everything and
 * answers with DOOR. Time is faked: a test starts a search, moves the clock, and may move the pin
 * or the permission in between. The settings in force have the permission flow and triangulation
 * switched on, which these expectations rely on.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { LocationFix } from '../../../core/native/location.records';
import { GlobalEventsService } from '../../../core/navigation/global-events.service';
import { RouterService } from '../../../core/navigation/router.service';
import type { LatLng } from '../../../core/session/customer.records';
import { AddressService } from '../address.service';
import { LocationService } from '../location.service';
import { DeliveryPin } from './delivery-pin';
import { DeviceLocator } from './device-locator';
import { MapEvents } from './map-events';

const DOOR: LocationFix = { lat: 12.97, lng: 77.59, accuracy: 20, staleness: 0, isGPSOn: true };
/**
 * About 0.003 degrees of latitude from DOOR, some 0.33 km, while FAR is 0.02 degrees or some 2.2
 * km off. The deviation threshold has to lie between the two for the tests below to tell them
 * apart.
 */
const NEAR = { lat: 12.973, lng: 77.59 };
const FAR = { lat: 12.99, lng: 77.59 };
const BENGALURU = { lat: 12.9716, lng: 77.5946 };

const device = {
  getLocationAuthorizationStatus: vi.fn<() => Promise<string | null>>(),
  requestLocationAuthorization: vi.fn<() => Promise<string | null>>(),
  isLocationEnabled: vi.fn<() => Promise<boolean>>(),
  navigateToSettings: vi.fn(),
  getGPSStatus: vi.fn<() => Promise<boolean | null>>(),
  fetchCurrentLocation: vi.fn<() => Promise<LocationFix>>(),
};
/**
 * Stands outside the fake pin so that a test can move the pin as a customer would, without going
 * through the locator.
 */
const location = signal<LatLng | undefined>(undefined);
const pin = {
  location,
  isConfirmed: false,
  moveTo: (to: LatLng) => location.set(to),
  giveUp: vi.fn(),
};
const events = {
  context: () => ({ address_flow: 'create' }),
  located: vi.fn(),
  triangulationStarted: vi.fn(),
  triangulationEnded: vi.fn(),
};
const router = { goToAddressSearchPage: vi.fn() };

let locator: DeviceLocator;
beforeEach(() => {
  vi.useFakeTimers();
  // Clears the recorded calls but not the implementations, which is why the answers are set anew
  // below.
  vi.clearAllMocks();
  location.set(undefined);
  pin.isConfirmed = false;
  device.getLocationAuthorizationStatus.mockResolvedValue('GRANTED');
  device.isLocationEnabled.mockResolvedValue(true);
  device.getGPSStatus.mockResolvedValue(true);
  device.fetchCurrentLocation.mockResolvedValue(DOOR);
  TestBed.configureTestingModule({
    providers: [
      DeviceLocator,
      { provide: LocationService, useValue: device },
      { provide: DeliveryPin, useValue: pin },
      { provide: MapEvents, useValue: events },
      { provide: RouterService, useValue: router },
    ],
  });
  locator = TestBed.inject(DeviceLocator);
});
afterEach(() => void vi.useRealTimers());

/**
 * Twenty seconds outlast a whole triangulation; the async variant also lets pending promises run
 * between timers.
 */
const settle = () => vi.advanceTimersByTimeAsync(20_000);
/**
 * Gives a device answer that arrives after so many milliseconds, being DOOR except for the fields
 * passed in.
 */
const after = (ms: number, fix: Partial<LocationFix>) => () =>
  new Promise<LocationFix>((resolve) => setTimeout(() => resolve({ ...DOOR, ...fix }), ms));

test.each([
  ['NOT_REQUESTED', true, 'permission'],
  ['DENIED_ALWAYS', true, 'settings'],
  ['GRANTED', false, 'deviceLocation'],
])('with permission %s and location on: %s it asks for %s', async (status, isOn, prompt) => {
  device.getLocationAuthorizationStatus.mockResolvedValue(status);
  device.isLocationEnabled.mockResolvedValue(isOn);
  const city = { id: 6, name: 'Bengaluru' };
  // The saved city gives the locator a place to assume while a prompt keeps it from asking the
  // device.
  TestBed.inject(AddressService).setAddressData({ city }, 'savedAddress');
  await locator.start(true);
  expect(locator.prompt()).toBe(prompt);
  expect(device.fetchCurrentLocation).not.toHaveBeenCalled();
  expect(pin.location()).toEqual(BENGALURU);

  // Matters to the permission case only; the other prompts don't request authorization.
  device.requestLocationAuthorization.mockResolvedValue('GRANTED');
  await locator.answerPrompt();
  await settle();
  expect(locator.prompt()).toBeUndefined();
  // The settings prompt leads to the search page and not to a fix. In the other cases the pin
  // stood on an assumed city, so the fix may replace it at any distance.
  if (prompt === 'settings') expect(router.goToAddressSearchPage).toHaveBeenCalled();
  else expect(pin.location()).toEqual(DOOR);
});

test('it asks until the answer is exact, and says so when that takes too long', async () => {
  device.fetchCurrentLocation.mockImplementation(after(1100, { accuracy: 800 }));
  await locator.start(true);
  // The first answer, at 1100 ms, is too inexact, so the second question is already under way.
  await vi.advanceTimersByTimeAsync(1200);
  expect(locator.isTriangulating()).toBe(true);
  await settle();
  // Answers come at 1100, 2200, 3300, 4400 and 5500 ms; the fifth is the first one past the time
  // limit, which makes the search late and brings up the retry prompt.
  expect(device.fetchCurrentLocation).toHaveBeenCalledTimes(5);
  expect([locator.isFetching(), locator.isTriangulating()]).toEqual([false, false]);
  expect(locator.prompt()).toBe('retry');
  expect(pin.location()).toMatchObject({ accuracy: 800 });
});

test.each([
  ['stays', NEAR, NEAR],
  ['is brought home', FAR, DOOR],
])('a pin that stands %s after a long search', async (_name, put, end) => {
  await locator.start(true);
  await settle();
  location.set(put);
  // Retrying arms triangulation again, which the first search used up. Without that the fix would
  // move the pin in both cases.
  locator.prompt.set('retry');
  await locator.answerPrompt();
  await settle();
  expect(pin.location()).toEqual(end);
});

test('who moves the map meanwhile knows better', async () => {
  device.fetchCurrentLocation.mockImplementation(after(3000, {}));
  locator.locateMe();
  await vi.advanceTimersByTimeAsync(1000);
  expect(locator.isFetching()).toBe(true);
  location.set(FAR);
  // The device still answers at 3000 ms, but by then its search has been overtaken and the fix is
  // dropped.
  locator.stop();
  expect(locator.isFetching()).toBe(false);
  await settle();
  expect(pin.location()).toEqual(FAR);
});

test('without a position and a city there is still a way on', async () => {
  device.fetchCurrentLocation.mockRejectedValue(new Error());
  await locator.start(true);
  await settle();
  expect(locator.isFetching()).toBe(false);
  expect(pin.giveUp).toHaveBeenCalled();
});

test.each([
  ['is used on return', false, DOOR],
  ['leaves a confirmed place alone', true, FAR],
])('a permission given in the phone’s settings %s', async (_name, isConfirmed, end) => {
  device.getLocationAuthorizationStatus.mockResolvedValue('denied_always');
  await locator.start(true);
  device.getLocationAuthorizationStatus.mockResolvedValue('authorized_when_in_use');
  // The refusal left the search armed, so the fix counts as triangulated and replaces this pin
  // only because it is far off; one at NEAR would stay.
  location.set(FAR);
  pin.isConfirmed = isConfirmed;
  TestBed.inject(GlobalEventsService).resumeEventData$.next(new Event('resume'));
  await settle();
  expect(pin.location()).toEqual(end);
});
