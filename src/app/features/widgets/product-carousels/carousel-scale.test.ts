/*
 * Checks the rounding to two decimals and the cap at full size from 414 px.
 */
import { expect, test } from 'vitest';
import { carouselScale } from './carousel-scale';

test.each([
  [360, 0.87],
  [375, 0.91],
  [390, 0.94],
  [414, 1],
  [480, 1],
])('on %i px the tiles are drawn at %f of their size', (screenWidth, scale) => {
  expect(carouselScale(screenWidth)).toBe(scale);
});
