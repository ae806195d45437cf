/** Cuts the app's two text fonts down to the characters and weights it shows. */
import { readFileSync, writeFileSync } from 'node:fs';
import subsetFont from 'subset-font';

const range = (from: number, to: number) =>
  String.fromCharCode(...Array.from({ length: to - from + 1 }, (_, index) => from + index));
const LATIN = range(0x20, 0x7e);
const ACCENTED = range(0xa0, 0xff);
const PUNCTUATION = '–—‘’“”•…‹›€™−';

const source = (path: string) =>
  readFileSync(new URL(`../node_modules/@fontsource-variable/${path}`, import.meta.url));

const text = await subsetFont(
  source('figtree/files/figtree-latin-wght-normal.woff2'),
  LATIN + ACCENTED + PUNCTUATION,
  { targetFormat: 'woff2' },
);
const display = await subsetFont(
  source('fraunces/files/fraunces-latin-full-normal.woff2'),
  LATIN + PUNCTUATION,
  {
    targetFormat: 'woff2',
    variationAxes: { opsz: 72, SOFT: 50, WONK: 0, wght: { min: 600, max: 800 } },
  },
);
// Every price needs this sign, which the latin file lacks; inline, it costs no request.
const rupee = await subsetFont(source('figtree/files/figtree-latin-ext-wght-normal.woff2'), '₹', {
  targetFormat: 'woff2',
});

// The page asks for this one by name, before it has read the styles.
writeFileSync(new URL('../src/assets/fonts/figtree.woff2', import.meta.url), text);
writeFileSync(new URL('../src/styles/fonts/fraunces.woff2', import.meta.url), display);
writeFileSync(
  new URL('../src/styles/fonts.css', import.meta.url),
  `/* Written by scripts/fonts.ts */
@font-face {
  font-family: 'Figtree Variable';
  src: url('/assets/fonts/figtree.woff2') format('woff2');
  font-weight: 300 900;
  font-display: swap;
}

@font-face {
  font-family: 'Figtree Variable';
  src: url('data:font/woff2;base64,${rupee.toString('base64')}')
    format('woff2');
  font-weight: 300 900;
  unicode-range: U+20B9;
}

@font-face {
  font-family: 'Fraunces Variable';
  src: url('./fonts/fraunces.woff2') format('woff2');
  font-weight: 600 800;
  font-display: swap;
}
`,
);
console.log(`text ${text.length}, display ${display.length}, rupee ${rupee.length} bytes`);
