/*
 * Pins down the edge cases of reading a dot path, testing for emptiness and comparing by content.
 */
import { describe, expect, test } from 'vitest';
import { compareObjects, isEmpty } from './records';
import { getNestedValue } from './store-helpers';

describe('getNestedValue', () => {
  // The fallback is 5 throughout: it replaces undefined, but a null found at the path's end is
  // returned as it is.
  test.each([
    ['a.b', { a: { b: 1 } }, 1],
    ['a.b', { a: null }, 5],
    ['a', { a: null }, null],
    ['a.b.c', {}, 5],
    ['list.1', { list: ['x', 'y'] }, 'y'],
  ])('%s of %j', (path, record, expected) => {
    expect(getNestedValue(record, path, 5)).toBe(expected);
  });

  // An empty segment throws even where the value before it is already missing, as in 'a..b'.
  test.each(['', '.a', 'a.', 'a..b'])('refuses the empty segment of "%s"', (path) => {
    expect(() => getNestedValue({ a: {} }, path)).toThrow('Impossible to set null property');
  });
});

test('isEmpty', () => {
  for (const value of [undefined, null, '', 0, NaN, false, [], {}]) {
    expect(isEmpty(value), String(value)).toBe(true);
  }
  for (const value of ['0', 1, [0], { a: undefined }, () => 0, new Date()]) {
    expect(isEmpty(value), String(value)).toBe(false);
  }
});

// Comparison goes by own keys and values, so an empty object equals an empty array, while NaN
// differs even from itself.
test.each([
  [{ a: 1, b: [2] }, { b: [2], a: 1 }, true],
  [{ a: 1 }, { a: 1, b: 2 }, false],
  [{ a: undefined }, { b: undefined }, false],
  [{}, [], true],
  [['x'], { 0: 'x' }, true],
  [null, {}, false],
  [NaN, NaN, false],
  [new Date(1), new Date(2), false],
])('compareObjects %j with %j', (a, b, expected) => {
  expect(compareObjects(a, b)).toBe(expected);
});
