/*
 * Checks which category stands open at first, as an index into the list, for a linked id, for the
 * server's flags alone and for no match.
 */
import { expect, test } from 'vitest';
import { categoryToOpen } from './category-to-open';

/**
 * Ids 7 and 9 both have collapse false, so the later one, index 2, wins; 10 has no flag and does
 * not count as open.
 */
const categories = [
  { id: 7, collapse: false, l2Categories: [] },
  { id: 8, collapse: true, l2Categories: [] },
  { id: 9, collapse: false, l2Categories: [] },
  { id: 10, l2Categories: [] },
];

test.each([
  ['the last of the server’s choices', undefined, 2],
  ['the link’s category', '8', 1],
  ['none for a link that leads nowhere', '99', -1],
])('opens %s', (_case, linkedId, index) => {
  expect(categoryToOpen(categories, linkedId)).toBe(index);
});

test('opens nothing when the server leaves all closed', () => {
  expect(categoryToOpen([{ id: 1, l2Categories: [] }])).toBe(-1);
});
