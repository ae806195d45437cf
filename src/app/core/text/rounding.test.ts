/*
 * Pins down rounding where floating point would mislead: ties go towards positive infinity (2.5 to
 * 3, -2.5 to -2), and numbers printed with an exponent still work.
 */
import { expect, test } from 'vitest';
import { round, roundNumber } from './rounding';

test.each([
  [2.5, 0, 3],
  [-2.5, 0, -2],
  [1.005, 2, 1.01],
  [-1.005, 2, -1],
  [0.1 + 0.2 - 0.3, 2, 0],
  [1e21, 2, 1e21],
  [1.5e-7, 7, 2e-7],
  [-0.004, 2, 0],
])('%d at %d places is %d', (value, digits, expected) => {
  expect(round(value, digits)).toBe(expected);
});

test('takes numeric text and keeps a missing value apart from zero', () => {
  expect(roundNumber('12.345')).toBe(12.35);
  expect(roundNumber(null)).toBeNaN();
});
