/*
 * Runs ownListing through the situations of a page that shares its slice with others: first load,
 * failure, answer, reload and foreign changes. Each row gives the held slice, its ownership, the
 * earlier listing and the expected one.
 */
import { expect, test } from 'vitest';
import { type Listing, ownListing } from './own-listing';

const loading = { isLoading: true, isError: false };
const failed = { isLoading: false, isError: true };
const there = { isLoading: false, isError: false };
/**
 * Without an id the pageData key is left out altogether, as in the default listing.
 */
const listing = (state: typeof there, id?: number): Listing => ({
  ...state,
  widgets: [],
  ...(id && { pageData: { id } }),
});

// In the last row both flags are held as true; loading wins, so the expected listing has isError
// false.
test.each([
  [
    'its first load shows nothing of the last page',
    listing(loading, 1),
    true,
    undefined,
    listing(loading),
  ],
  ['a first load that fails neither', listing(failed, 1), true, undefined, listing(failed)],
  ['what has come is shown', listing(there, 2), true, undefined, listing(there, 2)],
  [
    'it stays while a shelf of it loads',
    listing(loading, 1),
    true,
    listing(there, 2),
    listing(loading, 2),
  ],
  [
    'another page’s load changes nothing',
    listing(loading, 2),
    false,
    listing(there, 2),
    listing(there, 2),
  ],
  ['nor does its answer', listing(there, 3), false, listing(there, 2), listing(there, 2)],
  [
    'a new try ends the failure',
    listing({ isLoading: true, isError: true }),
    true,
    listing(failed),
    listing(loading),
  ],
])('%s', (_, held, isOwn, before, shown) => {
  expect(ownListing(held, isOwn, before)).toEqual(shown);
});
