/*
 * Checks that the shop's stock can be drawn and that a picture carries a font cut to its own
 * texts. The first test compares drawings with the one for an unknown form, and the second reads
 * the font back out of finished pictures.
 */
import assert from 'node:assert/strict';
import { describe, it } from 'node:test';
import { createCatalogue } from '../catalogue/stock.ts';
import { drawArticle } from './articles.ts';
import { contentsOf } from './contents.ts';
import { drawPicture } from './pictures.ts';

describe('pictures', () => {
  it('have a drawing for all that the shop sells', () => {
    const { categories, skus } = createCatalogue();
    const paths = [
      ...categories.flatMap(({ image, aisles }) => [image, ...aisles.map((aisle) => aisle.image)]),
      ...[...skus.values()].flatMap(({ media }) => media.map(({ path }) => path)),
    ];
    // The second part of a path names one or two forms: "apple-pear" gives both.
    const shown = paths.flatMap((path) => path.split('/')[1]?.split('-') ?? []);
    const held = [...skus.values()].map(({ skuName }) => contentsOf(skuName)?.drawing ?? 'sack');
    // An unknown form still gives a drawing, so equality with this one marks a missing form. The
    // colour must be the same in both calls.
    const unknown = drawArticle('nothing', 'cccccc');
    const missing = [...new Set([...shown, ...held])].filter(
      (form) => form !== 'sack' && drawArticle(form, 'cccccc') === unknown,
    );
    // Comparing with an empty list makes a failure print the missing names.
    assert.deepEqual(missing, []);
  });

  it('bring the letters of their texts, and only those', async () => {
    const fontIn = async (path: string) =>
      /src:url\(data:font\/ttf;base64,([^)]+)\)/.exec(await drawPicture(path, ''))?.[1] ?? '';
    const short = await fontIn('posters/loaf/cf9a5e/bun.jpg');
    const long = await fontIn('posters/loaf/cf9a5e/quick-brown-fox-jumps.jpg');
    assert.equal(Buffer.from(short, 'base64').readUInt32BE(), 0x00010000);
    assert.ok(short.length < long.length && long.length < 12_000);
    // A scene has no text, so no font is put in.
    assert.equal(await fontIn('scenes/loaf/cf9a5e.jpg'), '');
  });
});
