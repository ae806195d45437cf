/*
 * Checks the thumb's width on the 48 px track, as in 48 / (3 - 1.3) = 28.2.
 */
import { expect, test } from 'vitest';
import { indicatorWidth } from './indicator-width';

test.each([
  [1, 2.3, 48],
  [2, 2.3, 48],
  [3, 2.3, 28.2],
  [5, 2.3, 13],
  [1, 1, 48],
  [4, 1, 12],
  [5, 1, 9.6],
])('%i tiles, %f of them in view: a thumb of %f px', (tiles, tilesInView, width) => {
  expect(indicatorWidth(tiles, tilesInView)).toBeCloseTo(width, 1);
});
