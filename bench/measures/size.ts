/*
 * Weighs the built app as Brotli would send it, beside the empty page for comparison. A script or
 * style sheet belongs to the first download when its name occurs in index.html, and counts as lazy
 * otherwise.
 */
import { readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync } from 'node:zlib';
import { kilobytes, row } from '../report.ts';
import { APP, EMPTY } from '../stage.ts';

export function size(): void {
  const app = sizes(APP);
  row('First download (empty page)', `${kilobytes(app.first)} (${kilobytes(sizes(EMPTY).first)})`);
  row('Largest lazy part', kilobytes(app.largestLazy));
}

function sizes(folder: string): { first: number; largestLazy: number } {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const files = readdirSync(folder).filter((file) => /\.(js|css)$/.test(file));
  const first = files.filter((file) => page.includes(file));
  const lazy = files.filter((file) => !first.includes(file));
  const compressed = (file: string) => brotliCompressSync(readFileSync(join(folder, file))).length;
  // The 0 is the answer for a build without lazy parts, where Math.max alone would give -Infinity.
  return {
    first: first.reduce((sum, file) => sum + compressed(file), 0),
    largestLazy: Math.max(0, ...lazy.map(compressed)),
  };
}
