import { pick } from '../chance.ts';
import type { Spot } from './plane.ts';

/** Streets wind a little around a grid, so that every spot on earth has one nearby. */
export const BLOCK = 160;
/** Every fifth one is a main road. */
export const MAIN = 5;
const WINDING = 22;

export type Axis = 'north' | 'east';

const trees = [
  'Neem Tree',
  'Jasmine',
  'Old Mill',
  'Palm',
  'Lake View',
  'Peepal',
  'Hibiscus',
  'Potters',
  'Well',
  'Kite Makers',
  'Mango Grove',
  'Lantern',
  'Temple Bell',
  'Weavers',
  'Lotus',
];

/** Where the street stands across its own direction, at a place along it. */
export function streetAt(axis: Axis, index: number, along: number): number {
  return index * BLOCK + WINDING * Math.sin(along / 310 + index * (axis === 'north' ? 1.7 : 2.3));
}

/** The corner where two streets meet. */
export function crossing(column: number, row: number): Spot {
  let spot = { x: column * BLOCK, y: row * BLOCK };
  for (let round = 0; round < 3; round++) {
    spot = { x: streetAt('north', column, spot.y), y: streetAt('east', row, spot.x) };
  }
  return spot;
}

/** The ground between four streets, as far in from its south-western corner as asked, from 0 to 1. */
export function spotInBlock(column: number, row: number, right: number, up: number): Spot {
  const [a, b] = [crossing(column, row), crossing(column + 1, row)];
  const [c, d] = [crossing(column, row + 1), crossing(column + 1, row + 1)];
  const mix = (axis: 'x' | 'y') =>
    (a[axis] * (1 - right) + b[axis] * right) * (1 - up) +
    (c[axis] * (1 - right) + d[axis] * right) * up;
  return { x: mix('x'), y: mix('y') };
}

export function streetName(axis: Axis, index: number): string {
  const isMain = index % MAIN === 0;
  const kinds = isMain ? ['Road', 'Avenue'] : ['Street', 'Lane', 'Cross'];
  return `${pick(trees, 'street', axis, index)} ${pick(kinds, 'kind', axis, index)}`;
}

/** The street that a house at this spot stands on, and its number there. */
export function nearestStreet(spot: Spot): { name: string; number: number } {
  const found = (['north', 'east'] as const).flatMap((axis) => {
    const [across, along] = axis === 'north' ? [spot.x, spot.y] : [spot.y, spot.x];
    const middle = Math.round(across / BLOCK);
    return [middle - 1, middle, middle + 1].map((index) => ({
      axis,
      index,
      along,
      away: Math.abs(across - streetAt(axis, index, along)),
    }));
  });
  const { axis, index, along } = found.reduce((a, b) => (b.away < a.away ? b : a));
  return { name: streetName(axis, index), number: 1 + (Math.floor(Math.abs(along) / 12) % 200) };
}
