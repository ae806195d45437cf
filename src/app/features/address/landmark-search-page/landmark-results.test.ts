/*
 * Pins down the rules for landmark rows: which are kept, in what order, and what is stored of the
 * chosen one.
 */
import { expect, test } from 'vitest';
import type { ApartmentSuggestion } from '../address.records';
import { landmarkOf, nearbyLandmarks, searchedLandmarks } from './landmark-results';

const titles = (items: { title: string }[]) => items.map(({ title }) => title);

test('near places keep the server’s order, without what is too far or the own society', () => {
  const found = [
    { name: 'Mall', distance_meters: 199 },
    { name: 'Temple', distance_meters: 20 },
    { name: 'Lake', distance_meters: 200 },
    { name: 'Neem Court', distance_meters: 5 },
  ];
  // The radius itself is outside: 199 stays and 200 goes. Neem Court is near enough at 5 but is
  // dropped by its name.
  expect(titles(nearbyLandmarks(found, 200, 'Neem Court'))).toEqual(['Mall', 'Temple']);
  expect(nearbyLandmarks(undefined, 200)).toEqual([]);
});

test('places found by name come nearest first', () => {
  const suggestion = (main_text: string, distance_meters: number) =>
    ({ structured_formatting: { main_text }, distance_meters }) as ApartmentSuggestion;
  const found = [suggestion('Mall', 700), suggestion('Temple', 20), suggestion('Lake', 750)];
  // 750 equals the radius and goes; the other two swap places, 20 before 700.
  expect(titles(searchedLandmarks(found, 750))).toEqual(['Temple', 'Mall']);
});

test('a landmark without a place is kept by its name alone', () => {
  const item = { title: 'Mall', place_id: '', distance_meters: 5 };
  // The distance is dropped along with the place, though the item has one.
  expect(landmarkOf(item)).toEqual({ name: 'Mall' });
  expect(landmarkOf({ ...item, place_id: 'p', location: { lat: 1, lng: 2 } })).toEqual({
    name: 'Mall',
    placeId: 'p',
    deviation: 5,
    placeCoordinates: { lat: 1, lng: 2 },
  });
});
