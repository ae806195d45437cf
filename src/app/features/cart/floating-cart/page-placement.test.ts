/*
 * Checks that pageKindOf isn't misled by typed search words or by query parameters that contain
 * the name of another page.
 */
import { expect, test } from 'vitest';
import { pageKindOf } from './page-placement';

test.each([
  ['/search/results?searchTerm=milk&showMiniCart=true', 'listing'],
  ['/search/results?searchTerm=milk%20carton&showMiniCart=true', 'listing'],
  ['/search/results?searchTerm=showMiniCart', 'hidden'],
  ['/cart', 'cart'],
  ['/product/details/7?cart_total=14', 'hidden'],
])('%s is a page of the kind "%s"', (url, kind) => {
  expect(pageKindOf(url)).toBe(kind);
});
