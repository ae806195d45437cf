/*
 * Pins the rules of the address flow through its real services and helper functions, without
 * rendering a page. State is put into `AddressService` first, because the form checks and the
 * request builder work from it. The cases then follow an address from the saved record through
 * forms and validation to the request body, and end with its texts and the arithmetic on
 * coordinates.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test } from 'vitest';
import type { Address } from './address.records';
import { AddressFormService } from './address-form.service';
import { getAddressRequestData, getModifiedAddress } from './address-request';
import { AddressService } from './address.service';
import { getAddressSummary, getAddressText } from './address-texts';
import { AddressType } from './constants/address';
import { compareLocations, getDistance, isValidLocation } from './coordinates';

const { INDIVIDUAL_HOUSE, KNOWN_SOCIETY, SKIP, UNKNOWN_SOCIETY } = AddressType;

test('forms get a copy of the saved address, and a kind chosen before wins over its kind', () => {
  const service = TestBed.inject(AddressService);
  const saved: Address = {
    type: KNOWN_SOCIETY,
    location: { latLong: { latitude: 1, longitude: 2 } },
  };
  // Comes before the two initial calls on purpose: `setInitialAddressData` leaves
  // `formAddressType` alone, so this choice is still there when the forms are filled.
  service.setAddressData(INDIVIDUAL_HOUSE, 'formAddressType');
  service.setInitialAddressData(saved);
  service.setInitialFormData(saved);
  expect(service.getAddressData('individualHouseFormData')).toEqual(saved);
  // Equal but not the same object: editing the form must not change the saved address.
  expect(service.getAddressData('individualHouseFormData')).not.toBe(saved);
  expect(service.getAddressData('apartmentFormData')).toBeNull();
  // Not taken from the saved address: a house is no society kind, so `apartmentType` falls back to
  // `KNOWN_SOCIETY`.
  expect(service.getAddressData('apartmentType')).toBe(KNOWN_SOCIETY);
  // A dotted path reads inside the data. The saved `longitude` of 2 has become `lng`.
  expect(service.getAddressData('location.lng')).toBe(2);

  service.setInitialFormData(null);
  // For `SKIP` the apartment form is read first and then the house form; both were emptied by the
  // call above.
  expect(service.getFormData(SKIP)).toBeNull();
  expect(service.getAddressData('formAddressType')).toBe(INDIVIDUAL_HOUSE);
  // Removing differs from resetting: the key itself goes, and no initial value takes its place.
  service.removeAddressDataKey('gps');
  expect(service.getAddressData('gps')).toBeUndefined();
});

// Each row gives the kind of address, the field, its value and the expected error, where
// `undefined` means accepted. The same value can fare differently by kind: door 'B' fails in an
// unknown society but passes in a known one, whose door and building names go unchecked.
test.each([
  [INDIVIDUAL_HOUSE, 'doorNumber', 'NA', 'Please enter valid house/plot number'],
  [INDIVIDUAL_HOUSE, 'doorNumber', 'C Wing 4', 'Please select apartment as house type'],
  [INDIVIDUAL_HOUSE, 'doorNumber', '12', undefined],
  [INDIVIDUAL_HOUSE, 'doorNumber', '1'.repeat(20), 'Text must not contain more than 20 characters'],
  [INDIVIDUAL_HOUSE, 'doorNumber', 'SINGLE_HOUSE', undefined],
  [INDIVIDUAL_HOUSE, 'floorNumber', 'x'.repeat(41), 'Please enter less than 40 characters'],
  [
    INDIVIDUAL_HOUSE,
    'streetAddress',
    'MG Rd',
    'Text has to be more than 5 alphabetical characters',
  ],
  [INDIVIDUAL_HOUSE, 'landmark', { name: 'Mill' }, undefined],
  [INDIVIDUAL_HOUSE, 'landmark', '', 'Please enter landmark'],
  [UNKNOWN_SOCIETY, 'doorNumber', 'B', 'Text must contain atleast one numeric character'],
  [UNKNOWN_SOCIETY, 'societyName', 'Oak', 'Text must contain atleast 5 alphabetical characters'],
  [KNOWN_SOCIETY, 'doorNumber', 'B', undefined],
  [KNOWN_SOCIETY, 'buildingName', 'x'.repeat(36), undefined],
])('%s: %s %j is answered with %j', (type, field, value, error) => {
  // The result is keyed by field, and a valid field has no entry, hence the optional access.
  const form = TestBed.inject(AddressFormService);
  expect(form.validateForm([field], { [field]: value }, type)[field]?.error).toBe(error);
});

test('a listed society may have any name, and directions no phone number', () => {
  const form = TestBed.inject(AddressFormService);
  const service = TestBed.inject(AddressService);
  // A real `premiseId` marks the society as listed, whereas -1 would mean that the customer named
  // it. 'Oak' is refused in the table above for an unknown society.
  service.setAddressData({ premiseId: 7 }, 'apartmentFormData');
  expect(form.validateForm(['societyName'], { societyName: 'Oak' }, KNOWN_SOCIETY)).toEqual({});

  service.setShowInstructionsTextField(true);
  // Gives the error of the text alone, so each case below varies just the text and the recording.
  const fault = (textInstruction: string | null, voiceInstruction: string | null = null) =>
    form.getInvalidFieldsInDeliveryInstructionsForm(
      form.deliveryInstructionsFormConfig[INDIVIDUAL_HOUSE],
      {
        textInstruction,
        voiceInstruction,
        preferredDeliveryPlace: null,
        doorImage1: null,
        doorImage2: null,
      },
    )?.['textInstruction']?.error;
  expect(fault(null)).toBe('Please enter instructions to help us find your house');
  expect(fault('Call 9876543210')).toContain('mobile number');
  expect(fault('Green gate')).toBeUndefined();
  // A voice recording stands in for the text: the same empty text without one was refused above.
  expect(fault(null, 'voice/1.wav')).toBeUndefined();
});

test('each kind of address sends its own members, in their order', () => {
  const service = TestBed.inject(AddressService);
  const photo = { url: 'blob:1', reference_path: 'door/1.png' };
  service.setAddressData({ lat: 12.9, lng: 77.5 }, 'location');
  service.setAddressData(
    { addressText: 'Mill Road', city: { id: 6, name: 'B' } },
    'formattedAddress',
  );
  const form = {
    premiseId: 7,
    buildingName: 'Tower A',
    doorNumber: '101',
    landmark: { name: 'Mill', placeId: '' },
    instruction: {
      textInstruction: 'Left',
      voiceInstruction: null,
      preferredDeliveryPlace: null,
      doorImage1: photo,
      // Never finished uploading.
      doorImage2: { url: 'blob:2', reference_path: '' },
    },
  };
  // The form holds names and the request needs ids: 'Tower A' is looked up here as 70, and door
  // '101' within it as 701.
  const towers = [{ id: 70, name: 'Tower A', doors: [{ id: 701, name: '101' }] }];
  // Changes the kind and nothing else, so the differences between the bodies come from the kind
  // alone.
  const body = (type: AddressType) => {
    service.setAddressData(type, 'formAddressType');
    return getAddressRequestData(getModifiedAddress(service.getAddressData(), form, towers));
  };

  const known = body(KNOWN_SOCIETY);
  expect(known).toMatchObject({ societyId: 7, buildingId: 70, doorId: 701 });
  // A city and a point were both stored above, yet a known society is sent without either; its ids
  // are sent instead.
  expect(known).not.toHaveProperty('cityId');
  expect(known?.['location']).not.toHaveProperty('latLong');
  // A photo goes out as its reference path alone, and one whose path is still empty goes out as
  // null.
  expect(known?.['instruction']).toMatchObject({ doorImage1: 'door/1.png', doorImage2: null });
  // Building the body must not touch the form: the page still needs the whole record, with its
  // `url`, to show the photo.
  expect(form.instruction.doorImage1).toBe(photo);

  const house = body(INDIVIDUAL_HOUSE);
  // Joined into one text because `toMatchObject` ignores the order of members, which is part of
  // what is checked here.
  expect(Object.keys(house ?? {}).join()).toBe(
    'type,floorNumber,doorNumber,streetAddress,cityId,buildingName,location,instructions,gps,landmark,instruction',
  );
  expect(house).toMatchObject({ cityId: 6, landmark: { name: 'Mill' } });
  // The empty `placeId` of a typed landmark is left out rather than sent as an empty text.
  expect(house?.['landmark']).not.toHaveProperty('placeId');
  // The same form is passed in, but a skipped address drops its door, landmark and instruction.
  expect(Object.keys(body(SKIP) ?? {}).join()).toBe('type,cityId,location,instructions');
});

test('saved before the map has answered, an address keeps its street and its city', () => {
  const service = TestBed.inject(AddressService);
  // This also sets `formattedAddress` to null, so with an empty form the street and city can come
  // from the saved address alone.
  service.setInitialAddressData({ streetAddress: 'MG Road', city: { id: 6, name: 'Bengaluru' } });
  service.setAddressData(UNKNOWN_SOCIETY, 'formAddressType');
  const body = getAddressRequestData(getModifiedAddress(service.getAddressData(), {}));
  expect(body).toMatchObject({ streetAddress: 'MG Road', cityId: 6 });
});

test('an address reads in one line', () => {
  const address: Address = {
    type: INDIVIDUAL_HOUSE,
    doorNumber: '12',
    floorNumber: '2',
    buildingName: 'Rose Villa',
    streetAddress: 'MG Road',
    city: { id: 6, name: 'Bengaluru' },
  };
  expect(getAddressText(address)).toBe('12 - 2 - Rose Villa - MG Road, Bengaluru');
  // The cast is needed because `hasAddress` is no member of `Address`.
  expect(getAddressText({ hasAddress: false } as Address)).toBe('ADD AN ADDRESS');
  // Two things drop out: the floor, since `SINGLE_FLOOR` is a marker and not a text to show, and
  // the city, because of the second argument.
  expect(getAddressText({ ...address, floorNumber: 'SINGLE_FLOOR' }, true)).toBe(
    '12 - Rose Villa - MG Road',
  );
  // An empty building name leaves no gap or stray comma. The address holds no state, so the last
  // word comes from the function.
  expect(getAddressSummary({ ...address, buildingName: '' }, null)).toBe(
    'Door: 12, Floor: 2, MG Road, Bengaluru, Karnataka',
  );
});

test('places are compared as written, and measured along the ground', () => {
  const a = { lat: 12.92341, lng: 77.6 };
  // The third argument is the number of decimals: at four both latitudes read 12.9234, at five
  // they end in 1 and 4 and differ.
  expect(compareLocations(a, { lat: 12.92344, lng: 77.6 }, 4)).toBe(true);
  expect(compareLocations(a, { lat: 12.92344, lng: 77.6 }, 5)).toBe(false);
  // A latitude of 0 counts as no location, even beside a usable longitude.
  expect(isValidLocation({ lat: 0, lng: 77.6 })).toBe(false);
  // One degree of latitude in kilometres: 6371 × π / 180 is about 111.19.
  expect(getDistance({ lat: 12, lng: 77 }, { lat: 13, lng: 77 })).toBeCloseTo(111.19, 1);
  // A missing place gives 0 instead of an error, so 0 alone doesn't show that two places coincide.
  expect(getDistance(a, undefined)).toBe(0);
});
