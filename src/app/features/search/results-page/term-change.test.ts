/*
 * Pins down which edits count as another term: added blanks do not, while letters added or removed
 * do.
 */
import { expect, test } from 'vitest';
import { hasSearchTermChanged } from './term-change';

test.each([
  ['milk', 'milk  ', false],
  ['milk', '', true],
  ['milk', 'mil', true],
  ['', '   ', false],
  [undefined, 'm', true],
])('from "%s" to "%s" the term changes: %s', (held, text, isChanged) => {
  expect(hasSearchTermChanged(held, text)).toBe(isChanged);
});
