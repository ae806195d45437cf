/*
 * Drives `DeliveryPin` through a fake API whose answers the tests release by hand, so they decide
 * which request is answered and when. Each move first asks for an address and, if that doesn't
 * settle the matter, for the delivery status; `requests` holds both kinds in the order they were
 * made. The address service is the real one, which lets the tests check what the pin leaves
 * behind.
 */
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { beforeEach, expect, test } from 'vitest';
import { ApiService } from '../../../core/api/api.service';
import { AddressService } from '../address.service';
import { DeliveryPin } from './delivery-pin';

const HOME = { lat: 12.97, lng: 77.59 };
const MILL = { lat: 12.98, lng: 77.6 };

interface Request {
  path: string;
  queryParams: Record<string, unknown>;
  answer: Subject<unknown>;
}

/**
 * Both are renewed before each test, so an index into `requests` counts from that test's first
 * request.
 */
let requests: Request[];
let pin: DeliveryPin;
beforeEach(() => {
  requests = [];
  // Records the request and returns a silent subject; nothing is answered until a test calls
  // `next` or `error` on it.
  const get = (options: Omit<Request, 'answer'>) => {
    const answer = new Subject<unknown>();
    requests.push({ ...options, answer });
    return answer;
  };
  TestBed.configureTestingModule({
    providers: [DeliveryPin, { provide: ApiService, useValue: { get } }],
  });
  pin = TestBed.inject(DeliveryPin);
});

const geocoded = (name: string, location = HOME) => ({
  results: [
    {
      formatted_address: `${name}, Bengaluru`,
      address_components: [{ short_name: name }],
      geometry: { location },
    },
  ],
});
const served = { city: { id: 6, name: 'Bengaluru' }, unServiceableMessage: '' };
const asked = () => requests.map(({ path }) => path);

// The requests are, in order: address of HOME, status of HOME, address of MILL, status of MILL.
// The second is answered after the pin has moved on, when `switchMap` has already dropped it, so
// the verdict keeps its initial value and the check goes on.
test('a late answer for an earlier pin decides nothing', () => {
  pin.moveTo(HOME);
  requests[0]?.answer.next(geocoded('Neem House'));
  pin.moveTo(MILL);
  requests[1]?.answer.next({ unServiceableMessage: 'Not here' });
  expect(pin.verdict().isServed).toBe(true);
  expect(pin.isChecking()).toBe(true);

  requests[2]?.answer.next(geocoded('Old Mill'));
  requests[3]?.answer.next(served);
  expect(pin.isChecking()).toBe(false);
  const { location, formattedAddress } = TestBed.inject(AddressService).getAddressData();
  expect(location).toEqual(MILL);
  expect(formattedAddress).toEqual({
    addressText: 'Old Mill, Bengaluru',
    firstAddressComponent: 'Old Mill',
    city: served.city,
    state: 'Karnataka',
  });
});

test('a place that was chosen is looked up again only once the pin has left it', () => {
  const choose = () => pin.moveToPlace('mill');
  choose();
  requests[0]?.answer.next(geocoded('Old Mill', MILL));
  requests[1]?.answer.next(served);
  expect(pin.location()).toEqual(MILL);
  choose();
  // The pin still stands on the very location object found for "mill", so choosing it again asks
  // nothing.
  expect(requests).toHaveLength(2);
  pin.moveTo(HOME);
  choose();
  expect(requests.at(-1)?.queryParams['place_id']).toBe('mill');
});

// The address alone decides here, so the list of requests must show no status request after the
// geocoding.
test('a chawl is not served, whatever the server would say', () => {
  pin.moveTo(HOME);
  requests[0]?.answer.next(geocoded('Weavers Chawl'));
  expect(pin.verdict()).toEqual({ isServed: false, by: 'chawl' });
  expect(asked()).toEqual(['REVERSE_GEOCODE']);
});

test('without an address the check ends, and the same place can be tried again', () => {
  pin.moveTo(HOME);
  requests[0]?.answer.error(new Error('down'));
  expect(pin.isChecking()).toBe(false);
  expect(pin.address()).toBeNull();
  // A copy with equal coordinates is normally ignored, but only while there is an address text.
  // The failure cleared it, so a second request goes out.
  pin.moveTo({ ...HOME });
  expect(requests).toHaveLength(2);
});

// The endings are functions because the table is built before `beforeEach` has made a pin.
test.each([
  ['only tried', () => undefined, HOME],
  ['confirmed', () => pin.confirm(), MILL],
])('a pin that was %s gives the address the right place', (_name, end, location) => {
  const addressService = TestBed.inject(AddressService);
  // Has to come before `begin`, which remembers the old place only when there is one.
  addressService.setAddressData(HOME, 'location');
  pin.begin();
  pin.moveTo(MILL);
  end();
  // Destroys the injector and with it the pin, whose destroy hook puts HOME back unless the pin
  // was confirmed. The address service was fetched beforehand, so the same instance can still be
  // read.
  TestBed.resetTestingModule();
  expect(addressService.getAddressData('location')).toEqual(location);
});
