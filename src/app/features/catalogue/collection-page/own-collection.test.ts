/*
 * Checks ownCollection case by case: what a page shows, given the shared slice, whether that slice
 * is its own, and what it showed before. The fixtures combine a loading state with an optional
 * page id, so a mix-up of two pages shows in the id.
 */
import { expect, test } from 'vitest';
import { type Collection, ownCollection } from './own-collection';

const loading = { isLoading: true, isError: false };
const failed = { isLoading: false, isError: true };
const there = { isLoading: false, isError: false };
const collection = (state: typeof there, id?: number): Collection => ({
  ...state,
  widgets: [],
  ...(id && { pageData: { id } }),
});

// An undefined third argument selects the default, an empty loading collection. For the shelf,
// held page 1 is loading and page 2 was shown, so page 2 stays with isLoading true.
test.each([
  [
    'its first load shows nothing of the last page',
    collection(loading, 1),
    true,
    undefined,
    collection(loading),
  ],
  ['a first load that fails neither', collection(failed, 1), true, undefined, collection(failed)],
  ['what has come is shown', collection(there, 2), true, undefined, collection(there, 2)],
  [
    'it stays while a shelf of it loads',
    collection(loading, 1),
    true,
    collection(there, 2),
    collection(loading, 2),
  ],
  [
    'another page’s load changes nothing',
    collection(loading, 2),
    false,
    collection(there, 2),
    collection(there, 2),
  ],
  ['nor does its answer', collection(there, 3), false, collection(there, 2), collection(there, 2)],
  [
    'a new try ends the failure',
    collection({ isLoading: true, isError: true }),
    true,
    collection(failed),
    collection(loading),
  ],
])('%s', (_, held, isOwn, before, shown) => {
  expect(ownCollection(held, isOwn, before)).toEqual(shown);
});
