/*
 * Holds a table of SVG drawings by form name, each a function of colour and label. Natural things
 * such as fruit and leaves ignore the label, while packs pass it to tag, which lays a pale plate
 * with up to three lines of text over the drawing. tag breaks the text with wrap and sizes it to
 * the plate. SVG paints in order, so in these strings whatever comes later covers what came
 * before.
 */
import { dark, light } from './colours.ts';

/** Draws one article into a square of 100 by 100, standing on its lower edge. */
type Form = (colour: string, label: string) => string;

/**
 * Colours arrive as six hex digits without a hash. A plain fill adds it here, whereas dark and
 * light return it already in place.
 */
export const forms: Record<string, Form> = {
  round: (colour) =>
    `<circle cx="50" cy="58" r="38" fill="#${colour}"/>
<path d="M18 66a34 34 0 0 0 60 14 38 38 0 0 1-60-14z" fill="${dark(colour, 0.2)}"/>
<ellipse cx="36" cy="42" rx="10" ry="6" transform="rotate(-35 36 42)" fill="${light(colour, 0.55)}"/>
<path d="M50 24q-1-9 5-14" stroke="#6b4f3a" stroke-width="4" fill="none" stroke-linecap="round"/>
<path d="M53 19q14-13 26-4-10 13-26 4z" fill="#5c9f4a"/>`,

  // Draws the same shape twice. The turns -12 and 14 become rotations of 20 and 46 degrees, with
  // shifts of -6 and 9. The first is darker and painted first, so it lies behind.
  long: (colour) =>
    [-12, 14]
      .map(
        (turn, index) =>
          `<g transform="rotate(${turn + 32} 50 55) translate(${index * 15 - 6} 0)">
<path d="M38 20q12-9 24 0l-5 62q-7 14-14 0z" fill="${index ? `#${colour}` : dark(colour, 0.16)}"/>
<path d="M44 26q2-2 5-2l-2 44z" fill="${light(colour, 0.45)}"/>
<path d="M42 18q2-12 8-12t8 12z" fill="#5c9f4a"/></g>`,
      )
      .join(''),

  // The order of the turns is the order of painting: the outer leaves, then the inner pair, then
  // the upright one on top. The leaves turn about a point just below their base, so they fan out
  // from one spot, and the band painted last covers where they meet. Odd places, the leaves at 36
  // and 19 degrees, are darker.
  leaf: (colour) =>
    [-36, 36, -19, 19, 0]
      .map(
        (turn, index) =>
          `<g transform="rotate(${turn} 50 92)"><path d="M50 88C26 66 30 26 50 12c20 14 24 54 0 76z" fill="${index % 2 ? dark(colour, 0.18) : `#${colour}`}"/>
<path d="M50 90V26" stroke="${light(colour, 0.4)}" stroke-width="1.6"/></g>`,
      )
      .join('') + `<rect x="40" y="80" width="20" height="7" rx="3" fill="#d9a066"/>`,

  bulb: (colour) =>
    `<path d="M50 14c3 18 38 22 38 50 0 20-17 28-38 28S12 84 12 64c0-28 35-32 38-50z" fill="#${colour}"/>
<path d="M50 16c-2 22-20 26-20 50 0 14 8 24 20 26M50 16c2 22 20 26 20 50 0 14-8 24-20 26" stroke="${dark(colour, 0.22)}" stroke-width="1.8" fill="none"/>
<ellipse cx="28" cy="56" rx="5" ry="10" transform="rotate(20 28 56)" fill="${light(colour, 0.5)}"/>
<path d="M46 18q-2-10-8-14M52 18q1-10 8-14" stroke="#7fa05a" stroke-width="4" fill="none" stroke-linecap="round"/>`,

  // The berries are listed from top to bottom, so lower ones overlap those above. Each highlight
  // sits 4 units up and left of its berry's centre.
  berry: (colour) =>
    [
      [34, 36],
      [56, 34],
      [24, 54],
      [46, 52],
      [68, 52],
      [36, 70],
      [58, 70],
      [48, 84],
    ]
      .map(
        ([x = 0, y = 0]) =>
          `<circle cx="${x}" cy="${y}" r="12" fill="#${colour}" stroke="${dark(colour, 0.25)}" stroke-width="1"/><circle cx="${x - 4}" cy="${y - 4}" r="3" fill="${light(colour, 0.6)}"/>`,
      )
      .join('') +
    `<path d="M46 24q4-12 14-16" stroke="#6b4f3a" stroke-width="4" fill="none" stroke-linecap="round"/><path d="M48 22q-18-14-30 0 14 12 30 0z" fill="#5c9f4a"/>`,

  // The plate's numbers follow the body: it spans 29 to 71 across, and the label starts at 29 with
  // a width of 42. Change one and the other must move with it.
  bottle: (colour, label) =>
    `<path d="M41 20h18v10q12 6 12 18v38q0 6-6 6H35q-6 0-6-6V48q0-12 12-18z" fill="#${colour}"/>
<path d="M33 50q0-8 6-13v50h-3q-3 0-3-4z" fill="${light(colour, 0.45)}"/>
<rect x="39" y="8" width="22" height="12" rx="3" fill="${dark(colour, 0.45)}"/>${tag(29, 52, 42, 28, colour, label)}`,

  jar: (colour, label) =>
    `<rect x="20" y="24" width="60" height="68" rx="11" fill="#${colour}"/>
<rect x="25" y="32" width="6" height="52" rx="3" fill="${light(colour, 0.45)}"/>
<rect x="23" y="10" width="54" height="15" rx="4" fill="${dark(colour, 0.45)}"/>${tag(20, 42, 60, 32, colour, label)}`,

  // The label is as wide as the whole carton, 27 to 73, and is painted after the shaded side, so
  // it wraps over it.
  carton: (colour, label) =>
    `<path d="M27 34l9-18h28l9 18v58H27z" fill="#${colour}"/><path d="M62 34l2-18 9 18v58H62z" fill="${dark(colour, 0.18)}"/>
<rect x="34" y="8" width="32" height="9" rx="2" fill="${light(colour, 0.35)}"/><path d="M27 34h46" stroke="${light(colour, 0.5)}" stroke-width="1.5"/>${tag(27, 46, 46, 30, colour, label)}`,

  // The sides bend inwards by 2 units at most, so a plate from 24 to 76 stays within them.
  pouch: (colour, label) =>
    `<path d="M22 12h56q-4 20 0 40t0 40H22q4-20 0-40t0-40z" fill="#${colour}"/>
<path d="M22 12h56l-1 8H23zM23 84h54l1 8H22z" fill="${dark(colour, 0.22)}"/>
<path d="M30 24q-3 28 0 56" stroke="${light(colour, 0.45)}" stroke-width="4" fill="none" stroke-linecap="round"/>${tag(24, 36, 52, 34, colour, label)}`,

  // The label covers the front face only, 18 to 70, and leaves the shaded side clear.
  box: (colour, label) =>
    `<path d="M18 18h52v74H18z" fill="#${colour}"/><path d="M70 18l13-8v72l-13 10z" fill="${dark(colour, 0.28)}"/>
<path d="M18 18l13-8h52l-13 8z" fill="${light(colour, 0.35)}"/><path d="M18 78h52v8H18z" fill="${light(colour, 0.3)}"/>${tag(18, 34, 52, 34, colour, label)}`,

  tub: (colour, label) =>
    `<path d="M14 34h72l-8 54q-1 4-5 4H27q-4 0-5-4z" fill="#${colour}"/>
<rect x="10" y="24" width="80" height="12" rx="5" fill="${light(colour, 0.5)}"/>
<path d="M24 42l5 42" stroke="${light(colour, 0.4)}" stroke-width="4" stroke-linecap="round"/>${tag(24, 46, 52, 32, colour, label)}`,

  tube: (colour, label) =>
    `<path d="M28 8h44l-6 68H34z" fill="#${colour}"/><path d="M28 8h44l-1 8H29z" fill="${dark(colour, 0.2)}"/>
<rect x="36" y="76" width="28" height="16" rx="3" fill="${dark(colour, 0.45)}"/>${tag(31, 28, 38, 32, colour, label)}`,

  spray: (colour, label) =>
    `<path d="M36 36h22q12 6 12 18v32q0 6-6 6H34q-6 0-6-6V52q0-12 8-16z" fill="#${colour}"/>
<path d="M36 12h34q6 0 6 7v5H62l-4 12H40V24h-4z" fill="${dark(colour, 0.4)}"/><path d="M66 24l8 14" stroke="${dark(colour, 0.4)}" stroke-width="4" stroke-linecap="round"/>${tag(28, 54, 42, 28, colour, label)}`,

  // Crust and crumb have fixed colours. The colour given reaches only the label's letters, so
  // unlabelled loaves all look the same.
  loaf: (colour, label) =>
    `<path d="M10 52q-6-24 18-26h44q24 2 18 26v34q0 6-6 6H16q-6 0-6-6z" fill="#c98546"/>
<path d="M15 54q-5-20 14-22h42q19 2 14 22v28q0 5-5 5H20q-5 0-5-5z" fill="#f0cf9b"/>
<path d="M30 30l6 10M48 28l4 11M66 30l2 10" stroke="#c98546" stroke-width="3" stroke-linecap="round"/>${tag(22, 50, 56, 28, colour, label)}`,

  // The crate is painted after the eggs and hides their lower part. Here too the colour serves the
  // label alone.
  eggs: (colour, label) =>
    [24, 50, 76]
      .map(
        (x) =>
          `<path d="M${x} 18c9 0 14 14 14 24s-6 16-14 16-14-6-14-16 5-24 14-24z" fill="#f3e0c6" stroke="#dfc19b"/>`,
      )
      .join('') +
    `<path d="M6 46q9 10 18 0 13 12 26 0 13 12 26 0 9 10 18 0l-5 42q-1 4-5 4H16q-4 0-5-4z" fill="#8f9aa3"/>${tag(22, 58, 56, 26, colour, label)}`,

  // The label is inside the rotated group, so it tilts with the bar.
  bar: (colour, label) =>
    `<g transform="rotate(-14 50 56)"><rect x="8" y="34" width="84" height="44" rx="5" fill="#${colour}"/>
<path d="M8 39q-4 3 0 6-4 4 0 8-4 4 0 8-4 4 0 8M92 39q4 3 0 6 4 4 0 8 4 4 0 8 4 4 0 8" stroke="${dark(colour, 0.3)}" stroke-width="4" fill="none"/>
<path d="M12 40h76" stroke="${light(colour, 0.4)}" stroke-width="3"/>${tag(20, 46, 60, 26, colour, label)}</g>`,

  sack: (colour, label) =>
    `<path d="M30 22q-18 20-16 52 0 18 14 18h44q14 0 14-18 2-32-16-52z" fill="#${colour}"/>
<path d="M26 8q24 9 48 0l-6 15H32z" fill="${dark(colour, 0.18)}"/><rect x="29" y="19" width="42" height="6" rx="3" fill="${dark(colour, 0.45)}"/>
<path d="M24 44q-4 18-1 34" stroke="${light(colour, 0.45)}" stroke-width="4" fill="none" stroke-linecap="round"/>${tag(24, 44, 52, 34, colour, label)}`,
};

function tag(
  x: number,
  y: number,
  width: number,
  height: number,
  colour: string,
  label: string,
): string {
  // Without a label there is no plate either, and the drawing shows whole.
  if (!label) return '';
  const plate = `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="#fffdf7"/>`;
  // Text beyond the third line is dropped without a mark.
  const lines = wrap(label, 11).slice(0, 3);
  // The longest line sets the size: on a plate 42 wide, 10 letters give 38 / 5.8, about 6.6, and
  // shorter lines stop at 8. Counting at least 4 letters keeps the divisor above zero when the
  // label is nothing but spaces.
  const size = Math.min(8, (width - 4) / (Math.max(4, ...lines.map((line) => line.length)) * 0.58));
  // The baseline of the first line, placed so that the block is centred. With y and height both
  // 34, size 8 and two lines it is 51 - 4.4 + 2.8 = 49.4, and the second line follows at 58.2.
  const top = y + height / 2 - ((lines.length - 1) * size * 1.1) / 2 + size * 0.35;
  return (
    plate +
    lines
      .map(
        (line, index) =>
          `<text x="${x + width / 2}" y="${(top + index * size * 1.1).toFixed(1)}" font-size="${size.toFixed(1)}" fill="${dark(colour, 0.6)}" ${FONT}>${line}</text>`,
      )
      .join('')
  );
}

/**
 * The middle anchor belongs with the x that tag computes: it passes the centre of the plate, and
 * another anchor would push the text to one side.
 */
export const FONT = 'font-family="Georgia,serif" font-weight="700" text-anchor="middle"';

/** Breaks a text into lines of about that many letters. */
export function wrap(text: string, length: number): string[] {
  const lines: string[] = [];
  // The filter drops the empty pieces that double spaces leave, so a blank text gives no lines at
  // all.
  for (const word of text.split(' ').filter(Boolean)) {
    const last = lines.at(-1);
    // The strict comparison leaves room for the joining space. With a length of 11, "Whole" and
    // "Wheat" add up to 10 and share a line of exactly 11, while "Tomato" and "Sauce" add up to 11
    // and are parted.
    if (last !== undefined && last.length + word.length < length) {
      lines[lines.length - 1] = `${last} ${word}`;
    } else {
      // A word longer than the limit also lands here and stays whole, so a line can exceed the
      // length; tag answers that with smaller letters.
      lines.push(word);
    }
  }
  return lines;
}
