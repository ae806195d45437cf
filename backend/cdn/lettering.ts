import { readFile } from 'node:fs/promises';
import subsetFont from 'subset-font';

const display = new URL('../../src/styles/fonts/fraunces.woff2', import.meta.url);
const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789 ';

let bold: Promise<Buffer> | undefined;
const cuts = new Map<string, Promise<string>>();

/**
 * The headings' typeface for a drawing's texts, with just their letters: a picture can't use the
 * fonts of the page that shows it.
 */
export async function lettering(drawing: string): Promise<string> {
  const texts = [...drawing.matchAll(/>([^<]+)<\/text>/g)].map(([, text]) => text);
  if (!texts.length) return '';
  const letters = [...new Set(texts.join(''))].sort().join('');
  let cut = cuts.get(letters);
  if (!cut) cuts.set(letters, (cut = cutFont(letters)));
  return `<style>@font-face{font-family:d;src:url(data:font/ttf;base64,${await cut})}text{font-family:d,serif;font-weight:700;text-anchor:middle}</style>`;
}

async function cutFont(letters: string): Promise<string> {
  bold ??= readFile(display).then((font) =>
    subsetFont(font, LETTERS, { targetFormat: 'truetype', variationAxes: { wght: 700 } }),
  );
  // Packing it smaller takes fifty times as long, and a page asks for dozens at once.
  const font = await subsetFont(await bold, letters, {
    targetFormat: 'truetype',
    noLayoutClosure: true,
  });
  return font.toString('base64');
}

/** Breaks a text into lines of about that many letters. */
export function lines(text: string, length: number): string[] {
  const broken: string[] = [];
  for (const word of text.split(' ').filter(Boolean)) {
    const last = broken.at(-1);
    if (last !== undefined && last.length + word.length < length) {
      broken[broken.length - 1] = `${last} ${word}`;
    } else {
      broken.push(word);
    }
  }
  return broken;
}
