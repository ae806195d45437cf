/*
 * Builds SVG drawings of fruit and vegetables as strings, with one function per kind, looked up by
 * name in produce. An entry takes its colour as bare hex digits and joins elements made by the
 * shared drawing helpers; nothing is kept between calls. Later elements paint over earlier ones,
 * so the order of the joined parts decides what lies in front. Colours come in two spellings:
 * results of dark and light go into attributes as they are, while results of deeper and paler go
 * to places where a # is still put in front.
 */
import { dark, deeper, light, paler } from './colours.ts';
import { ball, dots, GREEN, leaf, line, shape, turned, WOOD, type Form } from './shapes.ts';

/**
 * Built once on loading, as it depends on no colour passed in. It starts at y 26, just inside the
 * ball of round, whose top is at 58 - 35 = 23, so no gap shows between fruit and stalk.
 */
const stalk = line('M50 26q-1-9 5-14', WOOD, 4) + leaf(53, 20, -4);
/**
 * The six small leaves share one base point and differ only in their turn, so they spread out from
 * it like a star. Callers add it last, to cover the top of the fruit.
 */
const calyx = (x: number, y: number) =>
  [-160, -115, -65, -20, 25, 155].map((turn) => leaf(x, y, turn, 0.62)).join('');
/**
 * An unturned leaf already points about 18 degrees above the horizontal, so 16 is added to make
 * the middle one stand almost upright: -90 + 16 = -74, which leaves its tip at about -92. Indexes
 * 0 and 2 take the fixed lighter green and index 1 takes the given colour.
 */
const leaves = (x: number, y: number, colour = GREEN) =>
  [-128, -90, -52]
    .map((turn, index) => leaf(x, y, turn + 16, 1.15, index % 2 ? colour : '85b06f'))
    .join('');

/** A cut fruit, seen from the cut. */
const slice = (colour: string, x: number, y: number, r: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="#${colour}"/><circle cx="${x}" cy="${y}" r="${r * 0.86}" fill="${light(colour, 0.85)}"/><circle cx="${x}" cy="${y}" r="${r * 0.76}" fill="${light(colour, 0.3)}"/>` +
  line(
    [0, 60, 120]
      .map((turn) => {
        // Half a spoke as an x and y offset, reaching 0.7 of the radius so that it ends within the
        // inner disc of 0.76. With x 68, y 70, r 22 and turn 0 it is 15.4 and 0, giving the path
        // M52.6 70.0L83.4 70.0. Three full diameters 60 degrees apart make six segments.
        const [dx, dy] = [Math.cos, Math.sin].map((part) => part((turn * Math.PI) / 180) * r * 0.7);
        return `M${(x - (dx ?? 0)).toFixed(1)} ${(y - (dy ?? 0)).toFixed(1)}L${(x + (dx ?? 0)).toFixed(1)} ${(y + (dy ?? 0)).toFixed(1)}`;
      })
      .join(''),
    light(colour, 0.85),
    2,
  );

/**
 * Drawn upright with its tip near the bottom. The second shape follows the right edge of the first
 * in a darker tone, which gives the root its shaded side; the leaves come first, so the root
 * covers their base.
 */
const root = (colour: string) =>
  leaves(50, 28) +
  shape('M35 34q15-13 30 0 3 8-3 22L53 90q-3 5-6 0L38 56q-6-14-3-22z', `#${colour}`) +
  shape('M65 34q3 8-3 22L53 90q-3 5-6 0 12-24 18-56z', dark(colour, 0.12)) +
  line('M38 44h9M42 58h8M58 50h-6', dark(colour, 0.2), 2);

/**
 * The darker shape hugs the lower edge as a shadow, and the three short curves on top are the
 * eyes. It fills most of the square, so callers scale it down to fit two.
 */
const tuber = (colour: string) =>
  shape('M12 58c0-20 20-30 40-26s38 14 36 34-24 26-42 24S12 78 12 58z', `#${colour}`) +
  shape('M13 64c6 16 24 18 40 17s28-8 35-19c2 20-22 30-42 28S15 78 13 64z', dark(colour, 0.12)) +
  line('M32 50q4 3 8 0M58 46q4 3 8 0M50 64q4 3 8 0', dark(colour, 0.28), 2);

/**
 * One berry filling the square. The seeds must follow the body and the calyx must follow both, or
 * the body would hide them.
 */
const strawberry = (colour: string) =>
  shape(
    'M50 34c12-8 34-2 32 18-2 18-20 38-32 40-12-2-30-22-32-40-2-20 20-26 32-18z',
    `#${colour}`,
  ) +
  dots(light(colour, 0.7), 1.8, [36, 50], [50, 48], [64, 50], [42, 62], [58, 62], [50, 74]) +
  calyx(50, 33);

/**
 * The key is the only link between a caller and a drawing, so renaming one breaks lookups by the
 * old name. An unknown key yields undefined in spite of the declared type.
 */
export const produce: Record<string, Form> = {
  round: (colour) => ball(colour, 50, 58, 35) + stalk,
  // The last number is a separate vertical radius: 39 across and 33 down makes the fruit wider
  // than tall, with its lower edge at 59 + 33 = 92.
  tomato: (colour) => ball(colour, 50, 59, 39, 33) + calyx(50, 31),
  // The darker second shape repeats the lower right outline of the first as a shadow. A short
  // light stroke at the upper left is the shine, which matches the lighting of ball; several
  // entries below are built the same way.
  apple: (colour) =>
    shape(
      'M50 32C40 22 12 22 12 54c0 24 16 38 26 38 6 0 8-3 12-3s6 3 12 3c10 0 26-14 26-38 0-32-28-32-38-22z',
      `#${colour}`,
    ) +
    shape(
      'M78 31c16 26 2 52-28 54-10 1-22-2-31-10 6 11 14 17 19 17 6 0 8-3 12-3s6 3 12 3c10 0 26-14 26-38 0-12-4-19-10-23z',
      dark(colour, 0.13),
    ) +
    line('M24 50q1-12 10-15', light(colour, 0.5), 5) +
    line('M50 33q-1-11 4-17', WOOD, 4) +
    leaf(53, 24, -4),
  pear: (colour) =>
    shape(
      'M50 18c12 0 14 10 16 21 3 12 18 18 18 33 0 14-14 20-34 20S16 86 16 72c0-15 15-21 18-33 2-11 4-21 16-21z',
      `#${colour}`,
    ) +
    shape(
      'M80 60c2 18-20 24-38 22-12-1-20-4-25-9 1 13 14 19 33 19s34-6 34-20q0-7-4-12z',
      dark(colour, 0.12),
    ) +
    line('M29 62q2-9 9-14', light(colour, 0.5), 5) +
    line('M50 19q0-7 4-11', WOOD, 4) +
    leaf(53, 14, 2, 0.9),
  // The cut half comes last so that it lies in front of the whole fruit. Its lower edge is at 70 +
  // 22 = 92.
  citrus: (colour) => ball(colour, 42, 52, 33) + leaf(40, 20, -12) + slice(colour, 68, 70, 22),
  lemon: (colour) =>
    shape(
      'M6 52q7-3 11-10c7-12 18-18 30-18s24 6 30 18q4 7 11 10-7 4-11 10c-6 12-18 18-30 18s-23-6-30-18q-4-6-11-10z',
      `#${colour}`,
    ) +
    line('M26 44q6-9 16-11', light(colour, 0.6), 5) +
    leaf(50, 25, -20) +
    slice(colour, 68, 70, 22),
  // The half-transparent ellipse is a blush in a fixed colour, so the passed colour still shows
  // through it.
  mango: (colour) =>
    shape(
      'M30 30C50 14 90 28 90 60c0 22-18 32-38 32C28 92 10 76 13 56c1-12 9-20 17-26z',
      `#${colour}`,
    ) +
    shape(
      'M88 48c2 22-18 32-38 32-18 0-30-8-37-20 1 18 18 32 39 32 20 0 38-10 38-32q0-6-2-12z',
      dark(colour, 0.12),
    ) +
    `<ellipse cx="66" cy="42" rx="15" ry="10" transform="rotate(32 66 42)" fill="#e8663d" opacity=".4"/>` +
    line('M26 52q3-9 11-13', light(colour, 0.55), 5) +
    line('M32 29q-3-7-1-13', WOOD, 4) +
    leaf(32, 22, -6),
  // One fruit drawn three times, turned about a point in its upper end (25, 14), so the copies fan
  // out from a shared stem. The middle one is slightly darker to set it apart from its neighbours.
  // The final rectangle covers the joint and must stay last.
  banana: (colour) =>
    [26, 8, -10]
      .map((turn, index) =>
        turned(
          turn,
          shape(
            'M21 12h8c2 30 22 48 54 51 7 1 7 9 1 11C46 84 14 58 21 12z',
            index === 1 ? dark(colour, 0.07) : `#${colour}`,
          ) +
            line('M27 30c5 24 24 38 50 41', dark(colour, 0.15), 2) +
            shape('M83 63c7 1 7 9 1 11l-4 0q1-7-1-12z', '#7a5c3e'),
          25,
          14,
        ),
      )
      .join('') + `<rect x="18" y="6" width="14" height="13" rx="4" fill="#8f7a3c"/>`,
  // Skin, flesh, hollow and seeds are nested from the outside in. The skin runs from x 20 to 80
  // and the flesh from 25 to 75, which leaves a rim of 5 units. All of it is turned together, so
  // the layers stay aligned.
  papaya: (colour) =>
    turned(
      28,
      shape('M50 8c14 0 30 24 30 50S68 94 50 94 20 84 20 58 36 8 50 8z', '#8fae55') +
        shape('M50 14c11 0 25 22 25 44S65 89 50 89 25 80 25 58s14-44 25-44z', `#${colour}`) +
        shape('M50 36c6 0 11 12 11 24s-4 18-11 18-11-6-11-18 5-24 11-24z', light(colour, 0.5)) +
        dots('#4b4438', 2.8, [47, 48], [54, 54], [46, 58], [53, 64], [47, 69]),
    ),
  // A whole melon with a cut piece in front. The piece is three half ellipses that share the flat
  // top at y 58 and have depths of 34, 30 and 26, so rind and pale layer each show as a band 4
  // units thick at the bottom.
  melon: (colour) =>
    ball(colour, 46, 48, 38, 34) +
    line('M34 18q-16 28 0 60M52 15q6 32 0 64M70 22q14 24 0 50', dark(colour, 0.3), 4) +
    shape('M22 58h72a36 34 0 0 1-72 0z', light(colour, 0.2)) +
    shape('M26 58h64a32 30 0 0 1-64 0z', '#f5f2dc') +
    shape('M30 58h56a28 26 0 0 1-56 0z', '#ec6a5e') +
    dots('#4b3838', 1.8, [46, 66], [58, 72], [70, 66], [58, 63]),
  pomegranate: (colour) =>
    shape('M40 28l-6-16 10 6 6-10 6 10 10-6-6 16z', dark(colour, 0.1)) +
    ball(colour, 50, 58, 36, 34) +
    shape('M54 62q18-12 30-2-2 26-24 29-14-10-6-27z', '#f8e3c4') +
    dots('#d0314d', 3.6, [62, 66], [71, 64], [60, 75], [69, 73], [77, 70], [65, 82]),
  // The added 18 cancels the upward slant of an unturned leaf, so the middle one stands upright:
  // -90 + 18 = -72, and its tip ends at about -90. The body follows the leaves and hides their
  // base.
  pineapple: (colour) =>
    [-140, -115, -90, -65, -40].map((turn) => leaf(50, 38, turn + 18, 1.25, '6a9a58')).join('') +
    `<ellipse cx="50" cy="63" rx="25" ry="29" fill="#${colour}"/>` +
    line('M31 46l34 40M44 36l30 36M69 46L35 86M56 36L26 72', dark(colour, 0.2), 2),
  // Takes no colour, which the Form type allows; one that is passed has no effect.
  coconut: () =>
    ball('8d6b4f', 40, 50, 32) +
    `<ellipse cx="62" cy="70" rx="28" ry="22" fill="#7c5c43"/><ellipse cx="62" cy="66" rx="27" ry="18" fill="#fffaf0"/><ellipse cx="62" cy="67" rx="19" ry="11" fill="#e9eee6"/>`,
  // Twelve small balls in rows of three, four, three and two. Those at indexes 0, 3, 6 and 9 are
  // deeper, so that neighbours can be told apart. The deeper helper is used because ball puts the
  // # in front itself.
  berry: (colour) =>
    line('M50 30q0-12 6-18', WOOD, 4) +
    leaf(52, 20, 4, 1.2) +
    leaf(50, 22, -160, 1) +
    [
      [32, 36],
      [50, 33],
      [68, 37],
      [24, 52],
      [42, 51],
      [60, 51],
      [76, 53],
      [34, 67],
      [52, 67],
      [68, 67],
      [44, 81],
      [59, 81],
    ]
      .map(([x = 0, y = 0], index) => ball(index % 3 ? colour : deeper(colour, 0.08), x, y, 11))
      .join(''),
  // The name inside the template is the single berry defined above, not this entry, so nothing
  // calls itself. The deeper copy is drawn first and lies behind. The front one ends at 92 * 0.74
  // + 24, about 92.
  strawberry: (colour) =>
    `<g transform="translate(-4 2) scale(.7)">${strawberry(deeper(colour, 0.08))}</g><g transform="translate(30 24) scale(.74)">${strawberry(colour)}</g>`,

  potato: (colour) =>
    `<g transform="translate(30 4) scale(.68)">${tuber(deeper(colour, 0.07))}</g><g transform="translate(2 24) scale(.76)">${tuber(colour)}</g>`,
  // Both pivots lie near the tips, so the tops swing apart to the left and right while the tips
  // stay close together.
  carrot: (colour) =>
    turned(-24, root(deeper(colour, 0.07)), 40, 90) + turned(20, root(colour), 46, 80),
  onion: (colour) =>
    line('M46 22q-1-9-6-13M53 22q1-9 7-12', '#9aae72', 4) +
    shape('M50 16c3 18 38 20 38 47 0 19-17 29-38 29S12 82 12 63c0-27 35-29 38-47z', `#${colour}`) +
    shape(
      'M86 54c4 20-16 30-38 29-18 0-29-6-35-14 3 15 18 23 37 23 21 0 38-10 38-29q0-5-2-9z',
      dark(colour, 0.12),
    ) +
    line(
      'M49 22c-4 20-21 23-20 44 0 11 6 18 12 22M51 22c4 20 21 23 20 44 0 11-6 18-12 22',
      dark(colour, 0.2),
      1.8,
    ) +
    line('M21 60q1-9 7-14', light(colour, 0.5), 5),
  beet: (colour) =>
    line('M50 40L38 16M50 40V12M50 40l12-24', dark(colour, 0.05), 4) +
    leaf(40, 22, -100, 1.1) +
    leaf(50, 18, -68, 1.1, '85b06f') +
    leaf(60, 22, -40, 1.1) +
    ball(colour, 50, 62, 31, 28) +
    line('M50 88q1 4 5 6', `#${colour}`, 4),
  garlic: () =>
    shape('M44 12h12c0 22 32 28 32 52 0 18-16 28-38 28S12 82 12 64c0-24 32-30 32-52z', '#f4eee6') +
    shape('M87 56c4 20-16 28-37 28-19 0-31-6-37-14 3 14 18 22 37 22 22 0 38-10 38-28z', '#e3d8cd') +
    line('M47 24c-3 20-20 24-19 46M53 24c3 20 20 24 19 46M50 28v56', '#d8c8c4', 2),
  ginger: (colour) =>
    shape(
      'M10 62c0-12 12-14 22-14-4-14 2-22 11-22s13 8 12 18c6 0 10 0 12-6 3-10 20-12 23 0 3 10-5 14-9 18 6 6 5 16-4 18-8 3-14-2-18-5-2 12-4 21-14 21s-14-8-13-18c-10 4-22 2-22-10z',
      `#${colour}`,
    ) + line('M30 54q5 3 4 10M52 50q-6 4-12 2M64 48q6 2 7 8', dark(colour, 0.2), 2.2),
  // Only the whole fruit is turned. The slice is added outside the group, so it keeps its own
  // place at (74, 76).
  gourd: (colour) =>
    turned(
      52,
      `<rect x="30" y="4" width="32" height="88" rx="16" fill="#${colour}"/>` +
        shape('M52 5q10 3 10 15v56q0 13-10 16 4-44 0-87z', dark(colour, 0.13)) +
        line('M38 20v50', light(colour, 0.45), 3.5),
      48,
      50,
    ) + slice(colour, 74, 76, 16),
  // The rows mix texts and numbers, so String and Number only settle the types and change no
  // value. A shade of 0 still goes through dark, because line adds no # of its own. Each pod is a
  // thick stroke with a thin lighter one along its middle.
  beans: (colour) =>
    [
      ['M14 74Q44 66 74 22', 0.12],
      ['M20 86Q60 74 86 36', 0],
      ['M12 58Q34 44 52 14', 0],
    ]
      .map(
        ([path, shade]) =>
          line(String(path), dark(colour, Number(shade)), 10) +
          line(String(path), light(colour, 0.22), 2.4),
      )
      .join(''),
  // The green cap goes on last, over the top of the body. GREEN is bare digits and shape uses its
  // fill as given, hence the added #.
  capsicum: (colour) =>
    shape(
      'M50 32c-8-9-35-8-37 17-2 26 11 43 22 43 7 0 9-3 15-3s8 3 15 3c11 0 24-17 22-43-2-25-29-26-37-17z',
      `#${colour}`,
    ) +
    line('M38 36c-9 14-8 34-2 50M62 36c9 14 8 34 2 50', dark(colour, 0.16), 3) +
    line('M23 52q1-8 6-11', light(colour, 0.5), 5) +
    shape('M36 34q4-8 11-8 1-8-4-14l9-3q6 8 5 17 6 1 8 8-7 4-15 1-8 3-14-1z', `#${GREEN}`),
  // The stem comes first so that the heads cover its upper end. Of the five heads, the two upper
  // ones are last and overlap the middle one. The const assertion keeps x, y and r typed as
  // present numbers.
  broccoli: (colour) =>
    shape('M36 54h28l-5 34q-9 7-18 0z', light(colour, 0.5)) +
    line('M50 62v22', light(colour, 0.25), 3) +
    (
      [
        [26, 48, 17],
        [74, 48, 17],
        [50, 54, 18],
        [38, 30, 18],
        [62, 30, 18],
      ] as const
    )
      .map(([x, y, r]) => ball(colour, x, y, r))
      .join(''),
  // The two husk leaves follow the cob so that they wrap around its lower part.
  corn: (colour) =>
    turned(
      18,
      `<rect x="33" y="8" width="34" height="74" rx="17" fill="#${colour}"/>` +
        line(
          'M42 14v56M50 10v60M58 14v56M34 26h32M34 36h32M34 46h32M34 56h32',
          dark(colour, 0.14),
          1.8,
        ) +
        shape('M50 94C24 90 20 62 26 40c12 10 20 26 24 54z', '#85b06f') +
        shape('M50 94c26-4 30-32 24-54-12 10-20 26-24 54z', `#${GREEN}`),
    ),
  // The peas at indexes 0 and 3 get radius 8 and the two between them 10, to suit a pod that
  // narrows at both ends.
  peas: (colour) =>
    turned(
      -28,
      shape('M2 50q48-34 96 0-48 40-96 0z', dark(colour, 0.12)) +
        [24, 41, 59, 76]
          .map((x, index) => ball(paler(colour, 0.2), x, 50, index % 3 ? 10 : 8))
          .join(''),
    ),
  // The turn also picks the colour: 0 counts as false and gives the darker fruit behind, 24 gives
  // the plain one in front. Changing the first turn to another number would lose that shade.
  chilli: (colour) =>
    [0, 24]
      .map((turn) =>
        turned(
          turn,
          shape(
            'M66 22c18 6 14 30-6 46-14 11-32 16-46 14 20-8 34-22 36-42 1-12 6-20 16-18z',
            turn ? `#${colour}` : dark(colour, 0.12),
          ) + line('M62 24q4-10 12-12', `#${GREEN}`, 5),
          70,
          20,
        ),
      )
      .join(''),
  // The turns run from the outside in, so the upright leaf is painted last and stands in front.
  // Even indexes are darker: -34, -17 and 0. The pivot (50, 98) lies just below the stems, which
  // keeps them together under the band drawn at the end.
  greens: (colour) =>
    [-34, 34, -17, 17, 0]
      .map((turn, index) =>
        turned(
          turn,
          line('M50 94V50', light(colour, 0.5), 4) +
            shape(
              'M50 66C28 58 30 24 50 8c20 16 22 50 0 58z',
              index % 2 ? `#${colour}` : dark(colour, 0.12),
            ) +
            line('M50 62V24M50 48l-8-7M50 48l8-7M50 36l-6-6M50 36l6-6', light(colour, 0.35), 1.6),
          50,
          98,
        ),
      )
      .join('') + `<rect x="39" y="75" width="22" height="7" rx="3.5" fill="#e0a96d"/>`,
  // Four stems, each with three pairs of leaves and one at the tip. Going down, the pairs sit at y
  // 26, 40 and 54 with sizes 0.6, 0.7 and 0.8. The outer index sets the colour, so a stem's pairs
  // share one tone, deeper for turns -32 and -11.
  herb: (colour) =>
    [-32, 32, -11, 11]
      .map((turn, index) =>
        turned(
          turn,
          line('M50 94V24', light(colour, 0.3), 2.6) +
            [20, 34, 48]
              .map(
                (y, step) =>
                  leaf(
                    50,
                    y + 6,
                    -50,
                    0.6 + step * 0.1,
                    index % 2 ? colour : deeper(colour, 0.13),
                  ) +
                  leaf(
                    50,
                    y + 6,
                    -108,
                    0.6 + step * 0.1,
                    index % 2 ? colour : deeper(colour, 0.13),
                  ),
              )
              .join('') +
            leaf(50, 24, -72, 0.7, colour),
          50,
          98,
        ),
      )
      .join('') + `<rect x="41" y="77" width="18" height="6" rx="3" fill="#e0a96d"/>`,
  // Three layers of leaves from the outside in, each smaller and lighter than the one before;
  // reversing the order would hide the heart of the head.
  lettuce: (colour) =>
    shape(
      'M50 92C20 94 4 74 10 56c-4-12 8-20 14-22 2-14 16-18 26-14 10-4 24 0 26 14 6 2 18 10 14 22 6 18-10 38-40 36z',
      dark(colour, 0.12),
    ) +
    shape(
      'M50 90C32 88 20 70 24 54c0-10 10-14 14-15 4-8 20-8 24 0 4 1 14 5 14 15 4 16-8 34-26 36z',
      `#${colour}`,
    ) +
    shape('M50 88c-10-6-16-20-12-32 4-8 20-8 24 0 4 12-2 26-12 32z', light(colour, 0.3)) +
    line('M50 88V54M50 74l-8-9M50 74l8-9', light(colour, 0.65), 2.4),
};
