/*
 * Pins down the helpers behind the address searches: distance texts, the order of towers and
 * societies, the choice of a tower's flats, the match of an address against banned words and the
 * trimming of landmark terms. The tables hold mostly edge cases.
 */
import { expect, test } from 'vitest';
import type { ReverseGeocodeResponse } from './address.records';
import {
  formatBuildingsSearchResult,
  formatSocietySearchResults,
  getFlatsFromPremiseDetails,
} from './address-search-items';
import { formatDistanceToShow } from './distance-text';
import { isAddressNSA } from './geocode-answers';
import { trimLandmarkSearchTerm } from './landmark-term';

// 1000 still reads in metres and 1001 in kilometres. 9999 is rounded up to 10 km, while 10 900
// loses its fraction instead of becoming 11. A million metres, NaN and undefined give no text.
test.each([
  [0, '0 m'],
  [295, '300 m'],
  [301, '300 m'],
  [1000, '1000 m'],
  [1001, '1 km'],
  [1234, '1.2 km'],
  [9999, '10 km'],
  [10_900, '10 km'],
  [1_000_000, ''],
  [NaN, ''],
  [undefined, ''],
])('%s metres read "%s"', (metres, text) => {
  expect(formatDistanceToShow(metres)).toBe(text);
});

test('towers stand in the order in which people count them', () => {
  const sorted = (...names: string[]) =>
    formatBuildingsSearchResult(names.map((name, id) => ({ id, name, doors: [] }))).map(
      ({ title }) => title,
    );
  expect(sorted('10', '2', 'b', 'A')).toEqual(['2', '10', 'A', 'b']);
  // Plain character order would give A, C, b, so this row shows that case is ignored.
  expect(sorted('C', 'b', 'A')).toEqual(['A', 'b', 'C']);
});

test('the nearest society comes first, those at one distance as they came', () => {
  const premise = (id: number, distance: number) => ({
    id,
    distance,
    name: '',
    streetAddress: '',
  });
  // Societies 2 and 3 tie at 40 and must keep their incoming order, ahead of society 1 at 90.
  const items = formatSocietySearchResults([premise(1, 90), premise(2, 40), premise(3, 40)]);
  expect(items.map(({ id }) => id)).toEqual([2, 3, 1]);
});

test('flats are those of the tower, found by its id or else by its name', () => {
  // Door ids differ by tower, so the result shows which tower was chosen.
  const doors = (id: number) => [{ id, name: String(id) }];
  const premise = {
    buildings: [
      { id: 1, name: 'A', doors: doors(11) },
      { id: 2, name: 'B', doors: doors(22) },
    ],
  };
  // The id of one tower is paired with the name of the other to prove that the id wins.
  expect(getFlatsFromPremiseDetails(premise, { id: 2, name: 'A' })).toEqual(doors(22));
  expect(getFlatsFromPremiseDetails(premise, { name: 'A' })).toEqual(doors(11));
  expect(getFlatsFromPremiseDetails(premise, { name: 'C' })).toEqual([]);
  expect(getFlatsFromPremiseDetails(null, { id: 1 })).toEqual([]);
});

// A banned word must match as a whole word, whatever its case. '(' is not a valid regular
// expression on its own and must neither throw nor match. The last row passes a bare string
// instead of a list.
test.each([
  ['12, Rose Chawl, MG Road', ['chawl'], true],
  ['12, Rose Chawls, MG Road', ['chawl'], false],
  ['12, Rose Chawl', ['('], false],
  ['12, Rose Chawl', 'chawl', true],
])('"%s" against %s', (formatted_address, words, isBanned) => {
  const answer = { results: [{ formatted_address }] } as ReverseGeocodeResponse;
  expect(isAddressNSA(answer, words)).toBe(isBanned);
  // The check must leave the answer it was given unchanged.
  expect(answer.results[0]?.formatted_address).toBe(formatted_address);
});

// Only one leading term is removed, so 'near opposite bus stop' keeps 'opposite'. 'next' stands
// before 'next to' in the list, and 'next to mall' keeps its 'to'.
test.each([
  ['near', ''],
  ['Near City Mall ', 'City Mall'],
  ['next to mall', 'to mall'],
  ['near opposite bus stop', 'opposite bus stop'],
  ['City Mall', 'City Mall'],
])('a landmark typed as "%s" is searched as "%s"', (typed, searched) => {
  const filter = { enabled: true, bannedTerms: ['near', 'next', 'next to', 'opposite'] };
  expect(trimLandmarkSearchTerm(typed, filter)).toBe(searched);
  // With the filter off, the text comes back exactly as typed, trailing blank included.
  expect(trimLandmarkSearchTerm(typed, { ...filter, enabled: false })).toBe(typed);
});
