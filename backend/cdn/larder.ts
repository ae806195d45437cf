/*
 * Builds SVG fragments as strings, one function per form, inside a box of about 100 by 100 units.
 * A form gets its colour as bare hex digits: it adds the "#" itself for a direct fill, while
 * results of dark and light go into fills as they are, and deeper and paler give bare digits that
 * can be passed on as a colour. Strings are joined in painting order, so a later piece covers an
 * earlier one and reordering changes what is hidden. There is no shared state, and positions are
 * fixed numbers, so pieces that meet have to be moved together.
 */
import { dark, deeper, light, paler } from './colours.ts';
import { ball, CREAM, dots, GREEN, leaf, line, shape, turned, type Form } from './shapes.ts';

/**
 * The outline is drawn around 0,0, from -26 to 26 across and -34 to 32 down, so x and y place its
 * middle and size scales it about that point. The second path repeats the lower edge to shade it.
 */
const egg = (colour: string, x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size})"><path d="M0-34c15 0 26 24 26 40S14 32 0 32-26 22-26 6-15-34 0-34z" fill="#${colour}"/><path d="M25 0c1 18-14 25-28 24-11 0-18-4-22-11C-23 26-12 32 0 32S26 22 26 6q0-3-1-6z" fill="${dark(colour, 0.1)}"/><ellipse cx="-9" cy="-13" rx="4.5" ry="8" transform="rotate(24 -9 -13)" fill="#fff" opacity=".7"/></g>`;

/**
 * Fills the whole box; chicken scales it down. The bone comes first so that the meat covers its
 * inner end, and the darker shape shares the meat's lower edge, so both paths must change
 * together.
 */
const drumstick = (colour: string) =>
  line('M62 62L84 80', '#f3dfc0', 10) +
  dots('#f3dfc0', 7.5, [90, 78], [82, 87]) +
  shape(
    'M12 36C14 12 42 4 58 20c14 14 12 28 16 46q-2 8-10 7C46 70 32 72 20 60 13 53 11 46 12 36z',
    `#${colour}`,
  ) +
  shape(
    'M70 48q1 9 4 18-2 8-10 7C46 70 32 72 20 60q-6-6-8-14c14 16 42 22 58 2z',
    dark(colour, 0.12),
  ) +
  line('M22 34q2-10 11-13', light(colour, 0.5), 5);

/**
 * Chips are placed and sized as parts of r, so they stay inside at any radius: the farthest is
 * about 0.58r from the middle and 0.11r wide on each side, which ends near 0.69r.
 */
const cookie = (colour: string, x: number, y: number, r: number) =>
  ball(colour, x, y, r) +
  dots(
    dark(colour, 0.5),
    r * 0.11,
    [x + r * 0.3, y - r * 0.4],
    [x - r * 0.4, y + r * 0.2],
    [x + r * 0.1, y + r * 0.1],
    [x + r * 0.5, y + r * 0.3],
    [x - r * 0.1, y + r * 0.55],
  );

/** Fish, meat, eggs, and what packs hold. */
export const larder: Record<string, Form> = {
  // Fins and tail go first so that the body covers their inner edges. The eye is two dots at the
  // same point, and the smaller dark one must come second to be seen.
  fish: (colour) =>
    shape('M44 34q10-16 26-12l-6 16zM46 72q6 12 18 12l-4-14z', dark(colour, 0.2)) +
    shape('M72 54l20-20q5 20 0 40z', dark(colour, 0.2)) +
    shape('M4 56C16 30 54 24 80 54 56 84 18 82 4 56z', `#${colour}`) +
    shape('M5 58c20 10 50 8 75-4C56 84 18 82 5 58z', light(colour, 0.5)) +
    line('M30 40q8 14 0 32', dark(colour, 0.18), 2.4) +
    line('M44 46q4 5 0 10M55 46q4 5 0 10M49 56q4 5 0 10', dark(colour, 0.14), 2) +
    dots('#fff', 4, [20, 50]) +
    dots('#2f3a3c', 2.2, [20, 50]),
  // The body is one thick curved stroke of width 21, with the light bands laid across it
  // afterwards.
  prawn: (colour) =>
    line('M30 30Q18 12 6 16M32 28Q28 8 16 4', dark(colour, 0.15), 2.2) +
    line('M34 36C66 18 88 44 74 66 68 76 56 80 46 78', `#${colour}`, 21) +
    line('M56 24l-6 17M76 32L62 45M84 54l-17 1M74 76L63 63', light(colour, 0.5), 2.6) +
    shape('M48 68L22 70q-6 8 2 10-6 8 2 12l24-4z', dark(colour, 0.14)) +
    dots('#3b3232', 2.6, [36, 32]),
  // The back piece is deeper in colour and covers x from 34 to 96; the front one, at 0.8 and 20
  // lower, is painted over it.
  chicken: (colour) =>
    `<g transform="translate(34 0) scale(.62)">${drumstick(deeper(colour, 0.07))}</g><g transform="translate(0 20) scale(.8)">${drumstick(colour)}</g>`,
  // Each path is stroked twice, 19 wide and then 3 wide in a lighter shade, so the shine follows
  // the bend exactly.
  sausage: (colour) =>
    ['M16 44q30 24 64-12', 'M20 72q34 22 66-14']
      .map((path) => line(path, `#${colour}`, 19) + line(path, light(colour, 0.25), 3))
      .join(''),
  // The deeper egg is painted first, since the two overlap between about x 38 and 57.
  egg: (colour) => egg(deeper(colour, 0.05), 32, 58, 0.98) + egg(colour, 64, 60, 1),
  // At 0.6 an egg is 31.2 wide but they stand 28 apart, so neighbours overlap slightly. The tray
  // is painted over them and hides their lower ends, which reach y 63.
  eggs: (colour) =>
    [22, 50, 78].map((x) => egg(colour, x, 44, 0.6)).join('') +
    shape(
      'M6 50q8 9 16 9t14-9q7 9 14 9t14-9q6 9 14 9t16-9l-5 38q-1 4-5 4H16q-4 0-5-4z',
      '#a7b3ae',
    ) +
    line('M14 68l2 16M36 68v16M64 68v16M86 68l-2 16', '#93a19b', 3),
  // The last hole, at x 88 with radius 4, just touches the block's right edge at 92; farther right
  // it would stick out.
  cheese: (colour) =>
    shape('M8 56L66 22q22 8 26 34z', light(colour, 0.35)) +
    shape('M8 56h84v32q0 4-4 4H12q-4 0-4-4z', `#${colour}`) +
    dots(dark(colour, 0.14), 6, [28, 74], [72, 72]) +
    dots(dark(colour, 0.14), 4, [50, 66], [54, 84], [88, 84]),
  // Top, end and front are three shades that meet at the corner 74,46. The dish starts at y 79,
  // one unit above the block's foot, so no gap shows.
  butter: (colour) =>
    shape('M20 46l12-12h52L74 46z', light(colour, 0.5)) +
    shape('M74 46l10-12v30L74 78z', dark(colour, 0.12)) +
    shape('M20 46h54v34H20z', `#${colour}`) +
    line('M36 46v34', dark(colour, 0.1), 2) +
    `<rect x="6" y="79" width="88" height="10" rx="5" fill="#a9c1c9"/>`,
  // The third cube sits midway between the other two (31 lies between 12 and 50) and ends at y 58,
  // four units over their tops. Coming last, it covers them there.
  cubes: (colour) =>
    (
      [
        [12, 54],
        [50, 54],
        [31, 22],
      ] as const
    )
      .map(
        ([x, y]) =>
          `<rect x="${x}" y="${y}" width="36" height="36" rx="6" fill="#${colour}"/><path d="M${x + 4} ${y}h28q4 0 4 6v4H${x}v-4q0-6 4-6z" fill="#fff" opacity=".6"/><path d="M${x + 30} ${y + 12}v24q6 0 6-6V${y + 12}z" fill="${dark(colour, 0.1)}"/>`,
      )
      .join(''),
  // The drink starts 20 units below the rim at 10. Its surface ellipse, 25 to each side of 50,
  // matches the drink's top edge from 25 to 75.
  glass: (colour) =>
    shape('M22 10h56l-7 78q-1 4-5 4H34q-4 0-5-4z', '#b5d0d8') +
    shape('M25 30h50l-5 54q-1 3-4 3H34q-3 0-4-3z', `#${colour}`) +
    `<ellipse cx="50" cy="30" rx="25" ry="5" fill="${light(colour, 0.4)}"/>` +
    line('M34 42l3 34', light(colour, 0.6), 4),
  // The heap ends at y 52 and the bowl starts at 50, so the bowl hides the flat cut. The lowest
  // speck reaches 49.4, just clear of the rim.
  bowl: (colour) =>
    shape('M12 52C16 22 36 18 50 18s34 4 38 34z', `#${colour}`) +
    shape('M50 18c14 0 34 4 38 34H62c8-12 4-26-12-34z', dark(colour, 0.08)) +
    dots(
      dark(colour, 0.16),
      2.4,
      [30, 42],
      [42, 32],
      [52, 42],
      [64, 34],
      [74, 45],
      [38, 47],
      [58, 26],
    ) +
    shape('M6 50h88c0 22-12 36-26 40H32C18 86 6 72 6 50z', '#86a9a5') +
    shape('M6 50h88v7H6z', '#a4c0bc'),
  // The body comes last because it covers the front of the rim. Its top edge sags to y 57 in the
  // middle, just below the soup's lower edge at 56.5, so the surface stays visible.
  soup: (colour) =>
    line('M36 30q-6-8 0-14t0-12M54 30q-6-8 0-14t0-12', '#d8dcd6', 4) +
    `<ellipse cx="50" cy="48" rx="44" ry="12" fill="#a4c0bc"/><ellipse cx="50" cy="48" rx="37" ry="8.5" fill="#${colour}"/>` +
    leaf(44, 49, 0, 0.6) +
    shape('M6 48c4 12 84 12 88 0 0 24-12 38-26 42H32C18 86 6 72 6 48z', '#86a9a5'),
  // The sticks are painted before the heap, which hides their lower ends. The bowl's outline is
  // the same as in bowl, in other colours.
  noodles: (colour) =>
    line('M60 40L88 4M68 42L96 10', '#a9825c', 4) +
    shape('M12 52C16 26 36 22 50 22s34 4 38 30z', `#${colour}`) +
    line(
      'M20 46q8-20 22-14t20 14M36 48q4-16 18-16t24 14M28 34q14-10 30-4',
      dark(colour, 0.2),
      2.6,
    ) +
    shape('M6 50h88c0 22-12 36-26 40H32C18 86 6 72 6 50z', '#d98268') +
    shape('M6 50h88v7H6z', '#e6a08b'),
  // Three copies of one ear turn about 50,98, just under the foot of the stalk at 94, so they fan
  // out from one spot. The upright one is last and lies in front. Grains come in pairs at y + 8,
  // that is at 22, 34, 46 and 58, with the second of a pair deeper.
  wheat: (colour) =>
    [-20, 20, 0]
      .map((turn) =>
        turned(
          turn,
          line('M50 94V20', dark(colour, 0.15), 3) +
            [14, 26, 38, 50]
              .map(
                (y) =>
                  leaf(50, y + 8, -56, 0.66, colour) +
                  leaf(50, y + 8, -102, 0.66, deeper(colour, 0.1)),
              )
              .join('') +
            leaf(50, 16, -72, 0.6, colour),
          50,
          98,
        ),
      )
      .join(''),
  // The crust is the full outline; the paler crumb is a smaller copy laid on it, leaving the crust
  // as a border.
  loaf: (colour) =>
    shape('M10 52q-6-26 18-28h44q24 2 18 28v34q0 6-6 6H16q-6 0-6-6z', `#${colour}`) +
    shape('M16 53q-5-21 14-23h40q19 2 14 23v28q0 5-5 5H21q-5 0-5-5z', light(colour, 0.62)) +
    line('M31 44l4 9M48 42l3 10M65 44l2 9', light(colour, 0.25), 3.4),
  // The lower half starts at y 76 and the crown reaches down to 78, so the crown has to be painted
  // second to cover the seam.
  bun: (colour) =>
    shape('M10 76h80q4 16-12 16H22Q6 92 10 76z', light(colour, 0.2)) +
    shape('M8 72q-2-44 42-44t42 44q0 6-6 6H14q-6 0-6-6z', `#${colour}`) +
    line('M20 58q3-14 17-18', light(colour, 0.45), 5) +
    dots(light(colour, 0.75), 2.3, [48, 40], [60, 46], [52, 54], [70, 56], [40, 60]),
  // The stack is painted from the bottom up. Each round is a dark ellipse with a coloured one 4
  // units higher, which leaves a dark edge below. The spots belong to the top round, whose middle
  // is at y 60.
  roti: (colour) =>
    [80, 72, 64]
      .map(
        (y) =>
          `<ellipse cx="50" cy="${y}" rx="44" ry="13" fill="${dark(colour, 0.12)}"/><ellipse cx="50" cy="${y - 4}" rx="44" ry="13" fill="#${colour}"/>`,
      )
      .join('') +
    `<g fill="${dark(colour, 0.25)}" opacity=".6"><ellipse cx="36" cy="58" rx="8" ry="2.6"/><ellipse cx="60" cy="63" rx="9" ry="2.8"/><ellipse cx="66" cy="54" rx="5" ry="2"/></g>`,
  // The larger cookie is painted second and covers part of the deeper one behind.
  cookie: (colour) => cookie(deeper(colour, 0.08), 64, 40, 27) + cookie(colour, 38, 62, 31),
  // The icing comes after the case and hides the upper ends of the pleats at y 56. The ball's
  // colour has no "#", unlike the shapes' fixed colours, because ball takes bare digits.
  cake: (colour) =>
    shape('M20 52h60l-8 36q-1 4-5 4H33q-4 0-5-4z', '#e8b7a0') +
    line('M34 56l4 32M50 56v32M66 56l-4 32', '#d69d84', 3) +
    shape('M14 54q-4-14 8-17 2-17 28-17t28 17q12 3 8 17-36 8-72 0z', `#${colour}`) +
    ball('d5524f', 50, 17, 7),
  // The path is drawn around 0,0 and SVG applies the transform from right to left: scale, turn,
  // then move. So each nut turns about its own middle.
  nut: (colour) =>
    (
      [
        [-28, 30, 36],
        [30, 66, 42],
        [-70, 48, 72],
      ] as const
    )
      .map(
        ([turn, x, y]) =>
          `<g transform="translate(${x} ${y}) rotate(${turn}) scale(.95)"><path d="M0-28c12 8 18 22 16 32-2 12-10 18-16 18s-14-6-16-18C-18-6-12-20 0-28z" fill="#${colour}"/><path d="M0-18v32M-7-8q-3 10 0 20M7-8q3 10 0 20" stroke="${dark(colour, 0.2)}" stroke-width="2" fill="none" stroke-linecap="round"/></g>`,
      )
      .join(''),
  // The ellipse has no cx or cy, so it lies at 0,0 and turns about its own middle before it is
  // moved into place.
  bean: (colour) =>
    (
      [
        [-30, 32, 42],
        [36, 68, 48],
        [80, 46, 74],
      ] as const
    )
      .map(
        ([turn, x, y]) =>
          `<g transform="translate(${x} ${y}) rotate(${turn})"><ellipse rx="15" ry="22" fill="#${colour}"/><path d="M1-20q-9 12 0 20t-1 20" stroke="${light(colour, 0.35)}" stroke-width="3" fill="none" stroke-linecap="round"/></g>`,
      )
      .join(''),
  drop: (colour) =>
    shape('M50 8c14 24 30 38 30 56 0 18-14 28-30 28S20 82 20 64C20 46 36 32 50 8z', `#${colour}`) +
    line('M32 62q0 14 13 18', light(colour, 0.6), 5),
  // Only the drink takes the colour. The handle is painted before the cup, which hides its ends.
  cup: (colour) =>
    line('M36 28q-6-7 0-12t0-11M54 28q-6-7 0-12t0-11', '#cfd2c8', 4) +
    line('M74 48q20-3 16 13-3 12-20 11', '#e9dccb', 7) +
    shape('M12 38h66v28q0 22-22 22H34q-22 0-22-22z', '#f7ecdd') +
    `<ellipse cx="45" cy="39" rx="33" ry="8" fill="#e9dccb"/><ellipse cx="45" cy="40" rx="28" ry="5.5" fill="#${colour}"/><rect x="4" y="87" width="82" height="6" rx="3" fill="#e0cfba"/>`,
  // Bar, squares and wrapper are turned as one group so that they stay aligned. The wrapper comes
  // last, covers the foot of the lower row, and is four units wider than the bar on each side.
  chocolate: (colour) =>
    turned(
      -10,
      `<rect x="16" y="12" width="68" height="76" rx="7" fill="#${colour}"/>` +
        [20, 42]
          .map((y) =>
            [22, 42, 62]
              .map(
                (x) =>
                  `<rect x="${x}" y="${y - 2}" width="17" height="18" rx="3" fill="${light(colour, 0.16)}"/>`,
              )
              .join(''),
          )
          .join('') +
        shape('M12 60l9-5 8 5 9-5 8 5 9-5 8 5 9-5 8 5 8-4v32q0 6-6 6H18q-6 0-6-6z', '#e7b98d'),
    ),
  // The wrapper's ends reach in to x 30 and 70, and the ball covers 25 to 75, so their points are
  // hidden.
  sweet: (colour) =>
    turned(
      -24,
      shape('M30 50L6 34q4 16 0 32zM70 50l24-16q-4 16 0 32z', light(colour, 0.35)) +
        ball(colour, 50, 50, 25) +
        line('M40 32q14 18 4 37M56 30q12 18 4 38', light(colour, 0.6), 3.4),
    ),
  // The coloured ellipse is smaller and moved up by 3, so about 5 units of the dark one show below
  // it as thickness.
  chips: (colour) =>
    (
      [
        [-24, 34, 38],
        [28, 64, 46],
        [-8, 44, 72],
      ] as const
    )
      .map(
        ([turn, x, y]) =>
          `<g transform="translate(${x} ${y}) rotate(${turn})"><ellipse rx="28" ry="17" fill="${dark(colour, 0.12)}"/><ellipse cx="-1" cy="-3" rx="27" ry="15" fill="#${colour}"/><path d="M-16-4q14 9 30 0" stroke="${light(colour, 0.5)}" stroke-width="3" fill="none" stroke-linecap="round"/></g>`,
      )
      .join(''),
  // The popped corn is painted first and the tub, from y 44, hides its lower part. CREAM is used
  // as a fill without adding "#", while colour needs it.
  popcorn: (colour) =>
    dots('#fff3cf', 13, [32, 34], [50, 26], [68, 34], [42, 42], [60, 42]) +
    dots('#f2cf74', 4, [34, 36], [52, 26], [66, 38], [48, 42]) +
    shape('M20 44h60l-8 44q-1 4-5 4H33q-4 0-5-4z', CREAM) +
    shape('M20 44h13l3 48h-3q-4 0-5-4zM45 44h12l-2 48h-9zM80 44H69l-4 48h2q4 0 5-4z', `#${colour}`),
  // The two lower balls reach y 58 and cover the cone's top edge at 48. The paler one is painted
  // before them, so it sits behind.
  cone: (colour) =>
    shape('M27 48h46L53 92q-3 4-6 0z', '#dfa566') +
    line('M36 54l18 22M64 54L46 76', '#c98d50', 2.4) +
    ball(paler(colour, 0.3), 50, 24, 19) +
    ball(colour, 36, 41, 17) +
    ball(colour, 63, 41, 17),
  // One petal at the top is turned about 50,36 in steps of 60 degrees. Turns of 0, 120 and 240
  // leave no remainder and get the lighter shade, so the shades alternate. The middle dot is last,
  // to cover the petals' inner ends.
  flower: (colour) =>
    line('M50 56q2 22-4 38', `#${GREEN}`, 5) +
    leaf(49, 82, -10, 1.1) +
    [0, 60, 120, 180, 240, 300]
      .map((turn) =>
        turned(
          turn,
          `<ellipse cx="50" cy="18" rx="12" ry="16" fill="${turn % 120 ? `#${colour}` : light(colour, 0.25)}"/>`,
          50,
          36,
        ),
      )
      .join('') +
    dots('#f3c763', 10, [50, 36]),
  // The highlight is a quarter circle of 0.6r. For r 30 at 40,58 it runs from 22,58 to 40,40 with
  // a stroke of 4.8, so it keeps its proportions at any size.
  bubbles: (colour) =>
    (
      [
        [40, 58, 30],
        [72, 36, 18],
        [76, 74, 13],
        [34, 18, 10],
      ] as const
    )
      .map(
        ([x, y, r]) =>
          `<circle cx="${x}" cy="${y}" r="${r}" fill="${light(colour, 0.55)}"/><path d="M${x - r * 0.6} ${y}a${r * 0.6} ${r * 0.6} 0 0 1 ${r * 0.6}-${r * 0.6}" stroke="#fff" stroke-width="${r * 0.16}" fill="none" stroke-linecap="round"/>`,
      )
      .join(''),
  // Side, shaded edge and top are light shades of one colour; the top ellipse is painted last to
  // close the side's straight upper edge.
  roll: (colour) =>
    shape('M24 22h52v62q0 8-26 8t-26-8z', light(colour, 0.72)) +
    shape('M64 24h12v60q0 4-12 6z', light(colour, 0.5)) +
    `<ellipse cx="50" cy="22" rx="26" ry="10" fill="${light(colour, 0.86)}"/><ellipse cx="50" cy="22" rx="9" ry="3.6" fill="#b99b7c"/>`,
  shirt: (colour) =>
    shape(
      'M34 14q16 12 32 0l26 16-11 22-11-6v44q0 3-3 3H33q-3 0-3-3V46l-11 6L8 30z',
      `#${colour}`,
    ) + line('M34 15q16 14 32 0', light(colour, 0.5), 4),
  duck: (colour) =>
    shape(
      'M8 52q12 10 30 4-10-8-8-20 2-20 22-20t22 20q0 10-5 16 22 6 22 20-4 20-42 20T8 52z',
      `#${colour}`,
    ) +
    shape('M70 32l18 4q-2 9-18 8z', '#ee8b4d') +
    dots('#3d3a36', 3, [60, 30]) +
    line('M34 68q12 12 30 2', dark(colour, 0.15), 4),
};
