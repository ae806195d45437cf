/*
 * Checks steps around the minimum: going down lands on it or drops to 0, while going up from 1
 * gives 2 even with a minimum of 5.
 */
import { expect, test } from 'vitest';
import { quantityAfter } from './quantity-after';

test.each([
  { quantity: 3, minimum: 2, change: -1, next: 2 },
  { quantity: 2, minimum: 2, change: -1, next: 0 },
  { quantity: 1, minimum: 2, change: -1, next: 0 },
  { quantity: 1, minimum: 1, change: -1, next: 0 },
  { quantity: 1, minimum: 5, change: 1, next: 2 },
])('$quantity with a minimum of $minimum and $change is $next', (given) => {
  expect(quantityAfter(given.change, given.quantity, given.minimum)).toBe(given.next);
});
