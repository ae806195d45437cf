/*
 * Runs checkPageUrl over pairs of URL and key: page names in the query don't count, showMiniCart
 * there does, and a key such as constructor, which plain objects inherit, matches nothing.
 */
import { expect, test } from 'vitest';
import { checkPageUrl } from './page-url';

const withCart = '/search/results?searchTerm=milk&showMiniCart=true';

test.each([
  ['/', 'HOME', true],
  ['/home?from=cart', 'HOME', true],
  ['/home?from=cart', 'CART', false],
  ['?next=/home', 'HOME', false],
  [withCart, 'SEARCH_RESULTS_WITH_CART', true],
  [withCart, 'SEARCH_RESULTS_WITHOUT_CART', false],
  ['/search/results', 'SEARCH_RESULTS_WITHOUT_CART', true],
  ['/support/faq/12', 'SUPPORT', true],
  ['/home', 'constructor', false],
])('%s as %s', (url, key, expected) => {
  expect(checkPageUrl(url, key)).toBe(expected);
});
