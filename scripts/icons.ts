/**
 * Draws the icon font: one glyph for each class in ICON_CLASSES, from the open icon set or, where
 * that has none, from scripts/icons/<name>.svg (one filled path on a 256 grid).
 */
import { readFileSync, writeFileSync } from 'node:fs';
import set from '@iconify-json/ph/icons.json' with { type: 'json' };
import svg2ttf from 'svg2ttf';
import svgpath from 'svgpath';
import { compress } from 'wawoff2';
import { ICON_CLASSES } from '../src/app/shared/icon/icon-classes.ts';

/**
 * Drawings are 256 units wide and the font's em is 1024, so each coordinate grows fourfold.
 */
const GRID = 256;
const EM = 1024;
/**
 * Lies in Unicode's private use area, so no icon takes the place of a real character.
 */
const FIRST_CHARACTER = 0xe900;
/**
 * Marks the icons whose drawing comes from an SVG file named after them, not from the icon set.
 */
const OWN = 'own';

/** Class name without its beginning → name in the icon set. */
const DRAWINGS: Record<string, string> = {
  add: 'plus-bold',
  'add-circle': 'plus-circle',
  'add-stroke': 'plus',
  apartment: 'buildings',
  approve: 'check-circle',
  'approve-filled': 'check-circle-fill',
  'arrow-down': 'arrow-down-bold',
  'arrow-left': 'arrow-left-bold',
  'arrow-right': 'arrow-right-bold',
  'arrow-up': 'arrow-up-bold',
  'bag-cart': 'tote',
  'bag-filled': 'tote-fill',
  bell: 'bell',
  'bell-2': 'bell-ringing',
  bill: 'file-text',
  bolt: 'lightning',
  'bolt-filled': 'lightning-fill',
  'bottom-nav-category': 'squares-four',
  'bottom-nav-category-filled': 'squares-four-fill',
  'bottom-nav-home': 'house',
  'bottom-nav-home-filled': 'house-fill',
  'bottom-nav-order': 'package',
  'bottom-nav-order-filled': 'package-fill',
  calendar: 'calendar-blank',
  camera: 'camera',
  card: 'credit-card',
  cart: 'shopping-cart',
  'cart-filled': 'shopping-cart-fill',
  'checkbox-checked': 'check-square-fill',
  'checkbox-unchecked': 'square',
  'chevron-down': 'caret-down-bold',
  'chevron-left': 'caret-left-bold',
  'chevron-right': 'caret-right-bold',
  'chevron-up': 'caret-up-bold',
  'circle-arrow-right': 'arrow-circle-right',
  clear: 'x-circle-fill',
  clock: 'clock',
  comment: 'chat-centered-dots',
  'comment-info': 'chat-centered-text',
  'comment-slash': 'chat-centered-slash',
  'copy-code': 'copy',
  cross: 'x-bold',
  deals: 'tag',
  delete: 'trash',
  delivery: 'truck',
  'delivery-bike': 'moped',
  door: 'door',
  'download-bill': 'download-simple',
  'drop-down': 'caret-down-fill',
  'drop-up': 'caret-up-fill',
  edit: 'pencil-simple',
  error: 'warning-circle',
  'error-circle-path1': 'warning-circle',
  'error-circle-path2': 'warning-circle-fill',
  'error-filled': 'warning-circle-fill',
  'error-octagon': 'warning-octagon',
  'error-triangle': 'warning',
  'error-v2': 'warning-octagon-fill',
  'filled-square-checkbox': 'check-square-fill',
  'filled-tick': 'check-circle-fill',
  food: 'bowl-food',
  'forward-arrow-in-circle': 'arrow-circle-right-fill',
  'forward-arrow-in-circle-white': 'arrow-circle-right',
  gallery: 'image',
  gate: OWN,
  gift: 'gift',
  gps: 'gps-fix',
  headphones: 'headset',
  heart: 'heart',
  'heart-filled': 'heart-fill',
  'individual-house': 'house-line',
  'info-filled': 'info-fill',
  location: 'map-pin',
  'location-pin': 'map-pin-fill',
  'location-v2': 'crosshair',
  lock: 'lock-simple',
  locked: 'lock-simple-fill',
  logo: OWN,
  logout: 'sign-out',
  menu: 'list-bold',
  mute: 'speaker-slash',
  netbanking: 'bank',
  'no-bell': 'bell-slash',
  nonveg: OWN,
  offer: 'seal-percent-fill',
  'offer-outline': 'seal-percent',
  'offers-hexagon': OWN,
  pause: 'pause',
  'pause-filled': 'pause-fill',
  'phone-slash': 'phone-slash',
  plant: 'plant',
  play: 'play-fill',
  profile: 'user',
  'profile-filled': 'user-fill',
  promo: 'ticket',
  question: 'question',
  'radio-checked': 'radio-button-fill',
  receipt: 'receipt',
  'recharge-sub': 'hand-coins',
  refresh: 'arrow-clockwise-bold',
  reorder: 'clock-counter-clockwise',
  repeat: 'repeat',
  rice: 'grains',
  rupee: 'currency-inr-bold',
  search: 'magnifying-glass-bold',
  security: 'shield-check',
  settings: 'gear-six',
  share: 'share-network',
  'share-ios': 'export',
  skip: 'skip-forward',
  'star-outline': 'star',
  'stop-watch': 'timer',
  subscription: 'calendar-check',
  subtract: 'minus-bold',
  table: 'picnic-table',
  'thumbs-down': 'thumbs-down',
  'thumbs-up': 'thumbs-up',
  tick: 'check-bold',
  'tick-filled': 'check-circle-fill',
  'time-filled': 'clock-fill',
  'title-highlight-left': OWN,
  'title-highlight-right': OWN,
  trending: 'trend-up-bold',
  trophy: 'trophy',
  unchecked: 'circle',
  'unfilled-square-checkbox': 'square',
  unlocked: 'lock-simple-open',
  unmute: 'speaker-high',
  'upload-image': 'camera-plus',
  veg: OWN,
  'wallet-home': 'wallet',
  'wallet-outline': 'wallet',
  'wallet-v2': 'wallet-fill',
  'warning-filled': 'warning-fill',
  weather: 'cloud-sun',
  weight: 'scales',
  whatsapp: 'whatsapp-logo',
};

/** Kept off the root: these stand only in their own class. */
const WITHOUT_PROPERTY = [
  'error-circle-path1',
  'error-circle-path2',
  'forward-arrow-in-circle-white',
];

interface Glyph {
  path: string;
  character: number;
}

/**
 * Turns a drawing into one path in font units. Only the `d` attributes are read, so strokes,
 * transforms and other shapes in the markup have no effect. A name that the icon set lacks leaves
 * no markup, and so no paths, and ends in the error below.
 */
function outline(name: string, drawing: string): string {
  const icons: Partial<Record<string, { body: string }>> = set.icons;
  const markup =
    drawing === OWN
      ? readFileSync(new URL(`icons/${name}.svg`, import.meta.url), 'utf8')
      : icons[drawing]?.body;
  // The space before `d` keeps attributes that merely end in that letter, such as `id`, from
  // matching.
  const paths = [...(markup ?? '').matchAll(/ d="([^"]+)"/g)].map((match) => match[1]);
  if (!paths.length) throw new Error(`No drawing "${drawing}" for the icon "${name}"`);
  // SVG counts y downwards and fonts count it upwards, so y is flipped and then lifted by one em:
  // the top edge 0 becomes 1024, and the bottom edge 256 becomes -1024 + 1024 = 0. Rounding to
  // whole units comes after the scaling, so that it costs little detail.
  return svgpath(paths.join(''))
    .scale(EM / GRID, -EM / GRID)
    .translate(0, EM)
    .abs()
    .round(0)
    .toString();
}

/**
 * Keyed by the finished path, so that icons drawn alike share one glyph. `characters` is keyed by
 * icon name and may point several names to the same character.
 */
const glyphs = new Map<string, Glyph>();
const characters = new Map<string, number>();
for (const iconClass of Object.values(ICON_CLASSES)) {
  const name = (iconClass ?? '').replace('vexa-icon-', '');
  const drawing = DRAWINGS[name];
  // Stops the run before a file is written when a class has no entry in DRAWINGS, so a new icon
  // class needs its drawing there first.
  if (!drawing) throw new Error(`Nothing drawn for the icon "${name}"`);
  const path = outline(name, drawing);
  // A known path keeps its character; a new one takes the next free number. The first gets e900
  // and the second e901, while `filled-tick` and `tick-filled`, both `check-circle-fill`, get the
  // same. The size has to be read before the path is added, and since a repeated path does not
  // enlarge the map, the numbers have no gaps.
  const character = glyphs.get(path)?.character ?? FIRST_CHARACTER + glyphs.size;
  glyphs.set(path, { path, character });
  characters.set(name, character);
}

/**
 * The ascent of one em and descent of 0 match the range from 0 to 1024 that `outline` draws in.
 * Characters are written as decimal references here: e900 becomes `&#59648;`.
 */
const svgFont = `<svg xmlns="http://www.w3.org/2000/svg"><defs>
<font id="Vexa-Icon-Font" horiz-adv-x="${EM}">
<font-face font-family="Vexa-Icon-Font" units-per-em="${EM}" ascent="${EM}" descent="0"/>
<missing-glyph/>
${[...glyphs.values()]
  .map(({ path, character }) => `<glyph unicode="&#${character};" d="${path}"/>`)
  .join('\n')}
</font></defs></svg>`;

// A fixed time keeps the file the same from run to run.
const ttf = svg2ttf(svgFont, { ts: 0 }).buffer;
/**
 * The font is made as SVG, then TTF, then WOFF2, because each tool takes only the form before it.
 */
const font = await compress(Buffer.from(ttf));
writeFileSync(new URL('../src/styles/fonts/vexa-icons.woff2', import.meta.url), font);

/**
 * Writes a character as a CSS escape in quotes: 59648 becomes `'\e900'`.
 */
const text = (character: number) => `'\\${character.toString(16)}'`;
/**
 * Pairs of name and character, used twice below: for the properties on the root and for the
 * classes. A name in WITHOUT_PROPERTY gets its character written straight into its class, since
 * there is no property for it to refer to.
 */
const shown = [...characters];
const css = `/* Written by scripts/icons.ts */
@font-face {
  font-family: 'Vexa-Icon-Font';
  src: url('./fonts/vexa-icons.woff2') format('woff2');
  font-weight: 400;
  font-display: block;
}

:root {
  --vexa-icon-font-family: 'Vexa-Icon-Font';
${shown
  .filter(([name]) => !WITHOUT_PROPERTY.includes(name))
  .map(([name, character]) => `  --vexa-icon-${name}: ${text(character)};`)
  .join('\n')}
}

[class^='vexa-icon-']::before,
[class*=' vexa-icon-']::before {
  font: 400 1em / 1 var(--vexa-icon-font-family);
  letter-spacing: 0;
  text-transform: none;
  -webkit-font-smoothing: antialiased;
}

${shown
  .map(([name, character]) => {
    const value = WITHOUT_PROPERTY.includes(name) ? text(character) : `var(--vexa-icon-${name})`;
    return `.vexa-icon-${name}::before {\n  content: ${value};\n}`;
  })
  .join('\n')}
`;
// The numbers follow the order of ICON_CLASSES and can shift when it changes, so this file and the
// font belong together and must come from the same run.
writeFileSync(new URL('../src/styles/icons.css', import.meta.url), css);
// Where there are fewer glyphs than icons, the difference is the number of names that share a
// drawing.
console.log(`${characters.size} icons, ${glyphs.size} glyphs, ${font.length} bytes`);
