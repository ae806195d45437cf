/*
 * Holds the drawing helpers shared by the picture collections. They return SVG text and keep no
 * state, so results can be joined, nested in turned or repeated freely. Here ball and leaf take
 * bare hex digits and add the #, while line, shape and dots use the colour exactly as given.
 */
import { dark, light } from './colours.ts';

/** Draws one article into a square of 100 by 100, standing on its lower edge. */
export type Form = (colour: string) => string;

/**
 * Bare digits, to suit ball and leaf; the two colours below carry their # and suit the other
 * helpers.
 */
export const GREEN = '6f9f5c';
export const CREAM = '#fffaf0';
export const WOOD = '#8a6a4f';

/** Something round, lit from the upper left. */
export const ball = (colour: string, x: number, y: number, rx: number, ry = rx): string =>
  `<g transform="translate(${x} ${y}) scale(${(rx / 38).toFixed(2)} ${(ry / 38).toFixed(2)})"><circle r="38" fill="#${colour}"/><path d="M-37 8A38 38 0 0 0 33 19 46 46 0 0 1-37 8z" fill="${dark(colour, 0.14)}"/><ellipse cx="-14" cy="-17" rx="9" ry="5.5" transform="rotate(-38 -14 -17)" fill="${light(colour, 0.5)}"/></g>`;

/**
 * Grows from (x, y) towards the right and slightly up before turning; positive turns go clockwise,
 * so -90 swings it upwards.
 */
export const leaf = (x: number, y: number, turn: number, size = 1, colour = GREEN): string =>
  `<path d="M0 0Q9-13 27-9 20 7 0 0z" transform="translate(${x} ${y}) rotate(${turn}) scale(${size})" fill="#${colour}"/>`;

export const line = (path: string, colour: string, width: number): string =>
  `<path d="${path}" stroke="${colour}" stroke-width="${width}" fill="none" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * Turns a whole drawing about the pivot (x, y), in degrees; positive is clockwise.
 */
export const turned = (turn: number, drawing: string, x = 50, y = 55): string =>
  `<g transform="rotate(${turn} ${x} ${y})">${drawing}</g>`;

export const shape = (path: string, fill: string): string => `<path d="${path}" fill="${fill}"/>`;

export const dots = (fill: string, r: number, ...places: [x: number, y: number][]): string =>
  `<g fill="${fill}">${places.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="${r}"/>`).join('')}</g>`;
