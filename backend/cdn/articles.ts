/*
 * Draws a single article as SVG markup from its form and colour. Loose things are drawn directly;
 * packs get a cream plate on top that shows a small drawing of the contents, chosen by name, and a
 * label of up to two lines. The plate's position comes from the pack, and front fits picture and
 * text into it.
 */
import { dark } from './colours.ts';
import { contentsOf } from './contents.ts';
import { larder } from './larder.ts';
import { packs, type Pack } from './packs.ts';
import { produce } from './produce.ts';
import { props } from './props.ts';
import { CREAM, type Form } from './shapes.ts';
import { lines } from './lettering.ts';

/**
 * When two of these tables share a name, the one spread later wins.
 */
const loose: Record<string, Form> = { ...produce, ...larder, ...props };

export const isPack = (form: string): boolean => Object.hasOwn(packs, form);

/** Draws a thing by its name into a square of 100 by 100; a pack shows what it holds. */
export function drawArticle(form: string, colour: string, name = '', label = ''): string {
  // Loose things are tried before packs. Any form that neither knows is drawn as a sack, so a new
  // form name still gives a picture.
  if (Object.hasOwn(loose, form)) return loose[form]?.(colour) ?? '';
  const pack = (isPack(form) && packs[form]) || packs['sack'];
  return pack ? pack.draw(colour) + front(pack, colour, name, label) : '';
}

function front(
  { plate: [x, y, width, height] }: Pack,
  colour: string,
  name: string,
  label: string,
) {
  const contents = contentsOf(name);
  // With neither contents nor label there is no plate, and the bare pack shows.
  if (!contents && !label) return '';
  const text = label ? lines(label, 12).slice(0, 2) : [];
  const letters = Math.max(7, ...text.map((one) => one.length));
  // The longest line sets the size, counted as at least 7 letters. On a plate 52 wide, 12 letters
  // give 48 / 6.72, about 7.1, while 7 letters would give 12.2 and are held at 8.
  const size = Math.min(8, (width - 4) / (letters * 0.56));
  const textHeight = text.length * size * 1.05;
  const room = height - textHeight - (text.length ? 6 : 8);
  // Drawings are 100 units wide and high, so the smaller of the free height and width divided by
  // 100 makes them fit both ways.
  const scale = Math.min(room, width - 8) / 100;
  const picture =
    contents &&
    `<g transform="translate(${(x + width / 2 - scale * 50).toFixed(1)} ${y + 3}) scale(${scale.toFixed(3)})">${loose[contents.drawing]?.(contents.colour) ?? ''}</g>`;
  // Under a picture the text sits at the foot of the plate; alone it is centred.
  const top = contents ? y + height - textHeight - 2 : y + (height - textHeight) / 2;
  return (
    `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="6" fill="${CREAM}"/>` +
    (picture ?? '') +
    text
      .map(
        (one, index) =>
          `<text x="${x + width / 2}" y="${(top + (index + 0.8) * size * 1.05).toFixed(1)}" font-size="${size.toFixed(1)}" fill="${dark(colour, 0.6)}">${one}</text>`,
      )
      .join('')
  );
}
