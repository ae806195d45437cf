/*
 * Holds the packs, each as a drawing function and the rectangle on it that is free for a name and
 * contents. Both use the same box of about 100 units, and nothing derives one from the other, so a
 * changed outline needs its plate checked by hand. As with other forms, draw takes bare hex digits
 * and later pieces cover earlier ones.
 */
import { dark, light } from './colours.ts';
import { CREAM, dots, line, shape } from './shapes.ts';

export interface Pack {
  /**
   * Returns a fragment without an svg element around it; whoever uses it sets place and scale.
   */
  draw: (colour: string) => string;
  /** Where name and contents are shown. */
  plate: readonly [x: number, y: number, width: number, height: number];
}

export const packs: Record<string, Pack> = {
  bottle: {
    // The neck starts at y 13, one unit inside the cap that ends at 14, so no gap shows. The plate
    // spans the body's full width, 24 to 76.
    draw: (colour) =>
      `<rect x="39" y="2" width="22" height="12" rx="4" fill="${dark(colour, 0.35)}"/>` +
      shape('M41 13h18v8q17 7 17 22v41q0 8-8 8H32q-8 0-8-8V43q0-15 17-22z', `#${colour}`) +
      line('M31 44q0-9 7-13', light(colour, 0.5), 4),
    plate: [24, 44, 52, 40],
  },
  jar: {
    draw: (colour) =>
      `<rect x="17" y="20" width="66" height="72" rx="13" fill="#${colour}"/><rect x="21" y="7" width="58" height="15" rx="5" fill="${dark(colour, 0.35)}"/>` +
      line('M26 30h12', light(colour, 0.5), 4),
    plate: [17, 36, 66, 44],
  },
  carton: {
    // The dark strip repeats the right edge of the front, so the two paths must change together.
    draw: (colour) =>
      shape('M22 30l9-17h38l9 17v58q0 4-4 4H26q-4 0-4-4z', `#${colour}`) +
      shape('M66 30l3-17 9 17v58q0 4-4 4h-8z', dark(colour, 0.13)) +
      `<rect x="31" y="5" width="38" height="10" rx="3" fill="${light(colour, 0.4)}"/>`,
    plate: [26, 36, 48, 48],
  },
  pouch: {
    draw: (colour) =>
      shape('M19 8h62q3 0 3 4-4 38 0 76 0 4-3 4H19q-3 0-3-4 4-38 0-76 0-4 3-4z', `#${colour}`) +
      shape('M19 8h62q3 0 3 4l-.6 6H16.6L16 12q0-4 3-4z', dark(colour, 0.14)) +
      line('M24 26q-2 28 0 56', light(colour, 0.35), 3),
    plate: [24, 27, 52, 52],
  },
  box: {
    // The front is painted last, over the edges of top and side. The plate keeps 5 units from its
    // left and right edges.
    draw: (colour) =>
      shape('M16 16l9-8h60l-9 8z', light(colour, 0.35)) +
      shape('M76 16l9-8v74l-9 10z', dark(colour, 0.18)) +
      shape('M16 16h60v76H20q-4 0-4-4z', `#${colour}`),
    plate: [21, 25, 50, 54],
  },
  tub: {
    // The lid covers y 20 to 33 and so hides the tub's upper edge at 30.
    draw: (colour) =>
      shape('M11 30h78l-7 56q-1 6-7 6H25q-6 0-7-6z', `#${colour}`) +
      `<rect x="6" y="20" width="88" height="13" rx="6" fill="${light(colour, 0.45)}"/>`,
    plate: [22, 39, 56, 45],
  },
  tube: {
    draw: (colour) =>
      shape('M22 6h56q3 0 2 4l-9 68H29L20 10q-1-4 2-4z', `#${colour}`) +
      shape('M22 6h56q3 0 2 4l-1 5H21l-1-5q-1-4 2-4z', dark(colour, 0.14)) +
      `<rect x="33" y="76" width="34" height="16" rx="4" fill="${dark(colour, 0.35)}"/>`,
    plate: [30, 21, 40, 48],
  },
  spray: {
    // The head reaches y 36 and the can starts at 34, so the can is painted second to cover the
    // join.
    draw: (colour) =>
      shape('M32 8h36q8 1 10 12l-16 2-2 14H42V22H32q-3 0-3-3v-8q0-3 3-3z', dark(colour, 0.35)) +
      shape('M40 34h22q14 6 14 20v30q0 8-8 8H32q-8 0-8-8V54q0-14 16-20z', `#${colour}`),
    plate: [24, 49, 52, 36],
  },
  bar: {
    // The plate, from 22 to 78, stays between the two seams at 14 and 86.
    draw: (colour) =>
      shape(
        'M4 36l5-4h82l5 4-4 6 4 6-4 6 4 6-4 6 4 6-5 4H9l-5-4 4-6-4-6 4-6-4-6 4-6z',
        `#${colour}`,
      ) + line('M14 36v36M86 36v36', dark(colour, 0.16), 3),
    plate: [22, 35, 56, 38],
  },
  sack: {
    // The tie is painted last because it hides the join at y 21 to 22 between the gathered top and
    // the body.
    draw: (colour) =>
      shape('M24 6q26 9 52 0l-8 15H32z', dark(colour, 0.12)) +
      shape('M32 22q-20 18-20 50 0 20 15 20h46q15 0 15-20 0-32-20-50z', `#${colour}`) +
      `<rect x="29" y="17" width="42" height="7" rx="3.5" fill="${dark(colour, 0.35)}"/>`,
    plate: [23, 36, 54, 48],
  },
  flour: {
    // The heap comes first, so the bag covers its foot. The light band repeats the bag's upper
    // edge.
    draw: (colour) =>
      shape('M18 26q0-14 14-12 6-10 18-10t18 10q14-2 14 12z', CREAM) +
      dots(light(colour, 0.55), 1.8, [36, 18], [50, 12], [62, 19]) +
      shape('M16 22q34 10 68 0l4 62q0 8-8 8H20q-8 0-8-8z', `#${colour}`) +
      shape('M16 22q34 10 68 0l1 10q-35 9-70 0z', light(colour, 0.4)),
    plate: [23, 38, 54, 46],
  },
};
