/*
 * Draws objects such as gifts, parcels and buildings as SVG strings, looked up by name in props. A
 * function takes bare hex digits and joins its elements from back to front, mixing shades of that
 * colour with fixed colours for parts such as ribbon and paper. Two drawings hold another at a
 * smaller scale: the envelope contains the heart and the door contains the bag.
 */
import { dark, light } from './colours.ts';
import { ball, CREAM, dots, GREEN, leaf, line, shape, turned, WOOD, type Form } from './shapes.ts';

/**
 * Serves both as an entry of its own and as a part of the envelope, so a change to its outline
 * shows in both.
 */
const heart = (colour: string) =>
  shape('M50 88C14 62 8 46 12 32c6-18 30-18 38 0 8-18 32-18 38 0 4 14-2 30-38 56z', `#${colour}`);

/** Things that notices and empty pages tell of. */
export const props: Record<string, Form> = {
  // The bow comes first so that the lid covers its lower end, and the upright ribbon comes last so
  // that it crosses both lid and box.
  gift: (colour) =>
    line('M50 30C28 30 22 8 36 8q12 2 14 22 2-20 14-22c14 0 8 22-14 22z', '#f0b64a', 6) +
    `<rect x="14" y="42" width="72" height="50" rx="6" fill="#${colour}"/><rect x="8" y="28" width="84" height="18" rx="5" fill="${light(colour, 0.18)}"/>` +
    shape('M43 28h14v64H43z', '#f0b64a'),
  // The letter is painted between the back and the front pocket, which hides its lower part and
  // makes it look tucked in. The heart is centred on it: 50 * 0.34 + 33 = 50.
  envelope: (colour) =>
    shape('M8 44L50 12l42 32v44q0 4-4 4H12q-4 0-4-4z', dark(colour, 0.15)) +
    `<rect x="20" y="14" width="60" height="60" rx="5" fill="${CREAM}"/><g transform="translate(33 22) scale(.34)">${heart('e2725b')}</g>` +
    shape('M8 44l42 28 42-28v44q0 4-4 4H12q-4 0-4-4z', `#${colour}`) +
    line('M12 90l32-24M88 90L56 66', dark(colour, 0.12), 2.4),
  heart,
  // The rim spans y 42 to 54 and is drawn last, so it hides the handle's ends at y 46 and the top
  // of the body.
  basket: (colour) =>
    line('M28 46Q30 12 50 12t22 34', WOOD, 6) +
    shape('M14 50h72l-9 38q-1 4-6 4H29q-5 0-6-4z', `#${colour}`) +
    line('M33 60l4 24M50 60v24M67 60l-4 24M24 72h52', dark(colour, 0.16), 3) +
    `<rect x="6" y="42" width="88" height="12" rx="6" fill="${light(colour, 0.25)}"/>`,
  // The leaf's colour is CREAM without its #, because leaf puts one in front itself.
  bag: (colour) =>
    line('M36 34q0-24 14-24t14 24', WOOD, 5) +
    shape('M16 30h68l5 58q0 4-5 4H16q-5 0-5-4z', `#${colour}`) +
    shape('M76 30h8l5 58q0 4-5 4h-8z', dark(colour, 0.1)) +
    leaf(44, 72, -52, 1.1, 'fffaf0'),
  parcel: (colour) =>
    shape('M10 40l12-16h56l12 16z', light(colour, 0.25)) +
    `<rect x="10" y="38" width="80" height="54" rx="5" fill="#${colour}"/>` +
    shape('M42 24h16l3 34q-11 6-22 0z', light(colour, 0.55)) +
    line('M20 80h16', dark(colour, 0.2), 4),
  // The faint ellipse is a shadow on the ground under the tip, so it has to come before the pin.
  pin: (colour) =>
    `<ellipse cx="50" cy="90" rx="20" ry="4" fill="${dark(colour, 0.3)}" opacity=".25"/>` +
    shape('M50 90C24 62 18 48 18 36a32 32 0 0 1 64 0c0 12-6 26-32 54z', `#${colour}`) +
    dots(CREAM, 13, [50, 36]),
  house: (colour) =>
    shape('M18 46h64v46H18z', CREAM) +
    shape('M50 10L8 48q2 6 10 4l32-28 32 28q8 2 10-4z', `#${colour}`) +
    shape('M42 92V68q0-8 8-8t8 8v24z', dark(colour, 0.2)) +
    `<rect x="25" y="58" width="11" height="13" rx="2" fill="#a9cbd2"/><rect x="64" y="58" width="11" height="13" rx="2" fill="#a9cbd2"/>`,
  // Windows are strokes 8 long and 7 thick whose round ends add 3.5 on both sides, so each comes
  // out 15 by 7. The last two, at x 14, belong to the lower building; the others belong to the
  // tall one.
  tower: (colour) =>
    `<rect x="6" y="36" width="34" height="56" rx="3" fill="${light(colour, 0.35)}"/><rect x="34" y="8" width="42" height="84" rx="4" fill="#${colour}"/>` +
    line(
      'M44 22h8M60 22h8M44 36h8M60 36h8M44 50h8M60 50h8M44 64h8M60 64h8M14 50h8M14 64h8',
      CREAM,
      7,
    ) +
    shape('M49 92V78h12v14z', dark(colour, 0.3)) +
    line('M86 92V76', WOOD, 4) +
    ball(GREEN, 86, 68, 11, 14),
  // The bag is looked up when a door is drawn, by which time the record is complete, so an entry
  // can use another one wherever it stands in the list.
  door: (colour) =>
    `<rect x="10" y="6" width="54" height="86" rx="5" fill="${dark(colour, 0.2)}"/><rect x="16" y="12" width="42" height="80" rx="3" fill="#${colour}"/>` +
    dots('#f0c86a', 3, [51, 54]) +
    `<g transform="translate(48 46) scale(.46)">${props['bag']?.('dca873') ?? ''}</g>`,
  clock: (colour) =>
    `<circle cx="50" cy="50" r="42" fill="#${colour}"/><circle cx="50" cy="50" r="33" fill="${CREAM}"/>` +
    line('M50 28v22l14 9', dark(colour, 0.5), 5),
  phone: (colour) =>
    `<rect x="24" y="4" width="52" height="88" rx="10" fill="${dark(colour, 0.45)}"/><rect x="29" y="10" width="42" height="76" rx="6" fill="${light(colour, 0.75)}"/>` +
    line('M50 64V34M38 46l12-12 12 12', `#${colour}`, 6),
  // The handle goes first so that the ring covers the end where they meet.
  lens: (colour) =>
    line('M66 64l22 24', WOOD, 10) +
    `<circle cx="42" cy="40" r="34" fill="#${colour}"/><circle cx="42" cy="40" r="26" fill="#eef6f4"/>` +
    line('M26 38q2-12 13-15', '#fff', 5),
  // The two arcs of radius 9 curve inwards and cut a notch between y 42 and 60 on either side. The
  // slanted stroke and the two dots form a percent sign.
  coupon: (colour) =>
    turned(
      -12,
      shape(
        'M8 26h84q3 0 3 3v13a9 9 0 0 0 0 18v13q0 3-3 3H8q-3 0-3-3V60a9 9 0 0 0 0-18V29q0-3 3-3z',
        `#${colour}`,
      ) +
        line('M32 32v4M32 44v4M32 56v4M32 68v2', CREAM, 3) +
        line('M52 64l24-26', CREAM, 5) +
        dots(CREAM, 5.5, [54, 40], [74, 62]),
    ),
  camera: (colour) =>
    shape('M34 26l5-10h22l5 10h20q6 0 6 6v50q0 6-6 6H14q-6 0-6-6V32q0-6 6-6z', `#${colour}`) +
    `<circle cx="50" cy="56" r="19" fill="${CREAM}"/><circle cx="50" cy="56" r="12" fill="${dark(colour, 0.35)}"/>`,
  photo: (colour) =>
    `<rect x="8" y="14" width="84" height="74" rx="9" fill="#${colour}"/><rect x="16" y="22" width="68" height="58" rx="4" fill="${light(colour, 0.8)}"/>` +
    dots('#f3c763', 7, [66, 38]) +
    shape('M16 76l22-28 18 20 8-8 20 18v2H16z', dark(colour, 0.15)),
  // The stroke and the dot above it form the letter i.
  info: (colour) =>
    `<circle cx="50" cy="50" r="42" fill="#${colour}"/>` +
    line('M50 48v22', '#fff', 8) +
    dots('#fff', 5, [50, 32]),
  // Only the hand is turned; the two movement strokes are added outside the group and stay where
  // their path puts them.
  wave: (colour) =>
    turned(
      14,
      shape(
        'M28 50V26q0-7 6-7t6 7v-9q0-7 6-7t6 7v6q0-7 6-7t6 7v10q0-6 6-6t6 6v28q0 30-26 30-16 0-24-14L12 58q-3-7 3-9t9 4z',
        `#${colour}`,
      ) + line('M40 28v18M52 26v20M64 34v14', dark(colour, 0.14), 2.4),
    ) + line('M8 26q2-10 10-14M88 84q6-6 6-14', '#c9b79f', 4),
  card: (colour) =>
    `<rect x="4" y="20" width="92" height="62" rx="9" fill="#${colour}"/>` +
    shape('M4 34h92v13H4z', dark(colour, 0.4)) +
    `<rect x="14" y="57" width="17" height="13" rx="3" fill="#f0c86a"/>` +
    line('M58 68h26', light(colour, 0.6), 5),
  // The clasp reaches x 96, past the body's edge at 92, so that it looks folded over the side.
  wallet: (colour) =>
    shape('M18 30l52-18q6-2 8 4l6 18z', light(colour, 0.5)) +
    `<rect x="6" y="28" width="86" height="60" rx="10" fill="#${colour}"/>` +
    `<rect x="62" y="47" width="34" height="23" rx="8" fill="${dark(colour, 0.28)}"/>` +
    dots('#f0c86a', 4.5, [74, 58.5]),
  // The pillars' round ends add 5 above and below, so they run from y 45 to 79 and just fit
  // between the roof's edge at 40 and the base at 80.
  bank: (colour) =>
    shape('M50 8l44 24v8H6v-8z', `#${colour}`) +
    line('M20 50v24M40 50v24M60 50v24M80 50v24', light(colour, 0.3), 10) +
    `<rect x="6" y="80" width="88" height="12" rx="3" fill="#${colour}"/>` +
    dots(CREAM, 5, [50, 27]),
  // The stacked coins are 13 high and 16 apart, which leaves gaps of 3. The one at y 60 is
  // lighter. The plain colour needs its # added here, while the result of light is used as it is.
  coins: (colour) =>
    [76, 60, 44]
      .map(
        (y) =>
          `<rect x="10" y="${y}" width="46" height="13" rx="6" fill="${y === 60 ? light(colour, 0.25) : `#${colour}`}"/>`,
      )
      .join('') +
    `<circle cx="66" cy="38" r="26" fill="#f0c86a"/><circle cx="66" cy="38" r="18" fill="#e0ae45"/>`,
  tick: (colour) =>
    `<circle cx="50" cy="50" r="42" fill="#${colour}"/>` + line('M31 51l13 13 25-27', '#fff', 8),
};
