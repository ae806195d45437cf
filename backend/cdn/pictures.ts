/*
 * Turns a media path and a string of transformation words into one complete SVG. drawPicture picks
 * a Picture by the first part of the path, or by the file's name through ownPicture, works out the
 * frame and lets the Picture draw into it. The drawings are strings joined from back to front.
 * disc, place and heading take positions as parts of the frame, so what they draw follows the
 * asked size. The font is added last, because it is cut to the texts found in the finished
 * drawing.
 */
import { drawArticle, isPack } from './articles.ts';
import { dark, light, night, paler } from './colours.ts';
import { contentsOf } from './contents.ts';
import { lettering, lines } from './lettering.ts';
import { line } from './shapes.ts';
import { noticeFor, type Notice } from './notices.ts';

/**
 * Size of the finished picture in whole pixels. The viewBox uses the same numbers, so one drawing
 * unit is one pixel.
 */
interface Frame {
  width: number;
  height: number;
}

/** Draws the picture that a media path describes. Every path gives one, always the same. */
export async function drawPicture(path: string, transform: string): Promise<string> {
  // "products/apple/c9302c/x/gala-2.jpg" loses its ending and gives the kind "products" and the
  // rest "apple", "c9302c", "x", "gala-2".
  const [kind = '', ...rest] = path.replace(/\.\w+$/, '').split('/');
  // The own-property check keeps a first part such as "constructor" from finding something that
  // objects inherit.
  const picture = (Object.hasOwn(pictures, kind) && pictures[kind]) || ownPicture(path);
  const frame = frameOf(transform, picture.size);
  const { width, height } = frame;
  const look = transform.includes('e_grayscale') ? ' style="filter:grayscale(1)"' : '';
  // Must be complete before lettering is called, which reads the letters out of it.
  const drawing = picture.draw(frame, rest);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"${look}>${await lettering(drawing)}${drawing}</svg>`;
}

/** The size that the transformation words ask for; a missing side follows from the other. */
function frameOf(transform: string, [width, height]: Size): Frame {
  // A word counts only at the start or after a comma. A missing one gives NaN, which is falsy like
  // 0, so the || chains below move on to the next choice.
  const asked = (word: string) =>
    Number(new RegExp(`(?:^|,)${word}_([\\d.]+)`).exec(transform)?.[1]);
  const ratio = asked('ar') || width / height;
  // Whole pixels between 1 and 4000, whatever is asked.
  const limit = (side: number) => Math.min(4000, Math.max(1, Math.round(side)));
  const [w, h] = [asked('w'), asked('h')];
  // For a default of 300 by 400 the ratio is 0.75: "w_600" gives 600 by 800, "h_200" gives 150 by
  // 200, and "ar_1" alone keeps the width and gives 300 by 300.
  return {
    width: limit(w || (h ? h * ratio : width)),
    height: limit(h || (w ? w / ratio : width / ratio)),
  };
}

type Size = [width: number, height: number];

/**
 * size is the default when the transformation names none; draw gets the parts of the path after
 * the first, without the file's ending.
 */
interface Picture {
  size: Size;
  draw: (frame: Frame, path: string[]) => string;
}

/** A thing to draw, and what its pack tells about it. */
interface Article {
  form: string;
  colour: string;
  name?: string;
  /**
   * Set only for products; other pictures pass a name at most.
   */
  label?: string;
}

/**
 * Bare digits, as the shading helpers expect; it also stands in for any colour that colourIn turns
 * down.
 */
const BRAND = '498969';

const pictures: Record<string, Picture> = {
  products: {
    size: [300, 400],
    // The third part of the path is skipped on purpose by the empty place in the pattern.
    draw: (frame, [form = '', colour, , file = '']) => {
      // "gala-apple-2" gives the words "gala-apple" and view "2". Without a single last digit
      // nothing matches and the whole file name is used.
      const [, words = file, view] = /^(.*)-(\d)$/.exec(file) ?? [];
      const tint = colourIn(colour);
      const name = titleOf(words);
      const article = { form, colour: tint, name, label: name };
      const views: Record<string, string> = {
        2: place(frame, article, 0.36, 0.46, 0.58) + place(frame, article, 0.62, 0.58, 0.66),
        3: place(frame, article, 0.5, 0.54, 1.1),
      };
      // View 2 shows two of the article and view 3 a close one; any other digit, or none, shows
      // one at 0.86.
      return ground(frame, tint) + (views[view ?? ''] ?? place(frame, article, 0.5, 0.52, 0.86));
    },
  },

  tiles: {
    size: [300, 400],
    draw: (frame, path) => {
      const [first, second] = pair(path);
      return (
        ground(frame, tintOf(path)) +
        place(frame, second, 0.33, 0.62, 0.52) +
        place(frame, first, 0.64, 0.7, 0.6)
      );
    },
  },

  scenes: {
    size: [780, 780],
    // The second article is painted on both sides and the first after them, so it stands in front.
    draw: (frame, path) => {
      const [first, second] = pair(path);
      const { width, height } = frame;
      const tint = first.colour;
      // Large ones leave room for words on the left.
      const [x, zoom] = width > height * 1.2 ? [0.5, 1.5] : [0.67, 1];
      return (
        gradient(night(tint, 0.68), night(tint, 0.9)) +
        `<rect width="${width}" height="${height}" fill="url(#g)"/>` +
        disc(frame, x, 0.5, 0.42 * zoom, light(first.colour, 0.2), 0.28) +
        place(frame, second, x - 0.19, 0.6, 0.34 * zoom) +
        place(frame, second, x + 0.17, 0.58, 0.32 * zoom) +
        place(frame, first, x, 0.64, 0.46 * zoom)
      );
    },
  },

  posters: {
    size: [250, 330],
    // The wall uses the path's first colour, not first.colour: for a pack, pair may put the
    // contents and their colour first. The third part serves as heading and as the name that pair
    // looks up.
    draw: (frame, path) => {
      const [first, second] = pair(path);
      const { width, height } = frame;
      // At 250 by 330 this is the smaller of 28.75 and 33, so neither narrow nor low frames get
      // oversized words.
      const size = Math.min(width * 0.115, height * 0.1);
      return (
        ground(frame, tintOf(path)) +
        disc(frame, 0.5, 0.68, 0.4, '#fff', 0.45) +
        place(frame, second, 0.34, 0.62, 0.46) +
        place(frame, first, 0.62, 0.7, 0.54) +
        heading(frame, sentenceOf(path[2]), dark(tintOf(path), 0.72), size, 0.15)
      );
    },
  },

  banners: {
    size: [720, 180],
    draw: (frame, [colour, title]) => {
      const tint = colourIn(colour);
      const article = (form: string) => ({ form, colour: paler(tint, 0.35) });
      return (
        ground(frame, tint) +
        place(frame, article('greens'), 0.14, 0.56, 0.62) +
        place(frame, article('basket'), 0.82, 0.56, 0.62) +
        heading(frame, sentenceOf(title), dark(tint, 0.72), frame.width * 0.05, 0.56)
      );
    },
  },

  sheets: {
    size: [720, 480],
    draw: (frame, [colour, title]) => {
      const tint = colourIn(colour);
      const ink = dark(tint, 0.72);
      // Built before the wall but joined after it, since only the order of joining decides what
      // lies on top.
      const steps = [
        ['greens', '6fa35a', 'Picked at dawn'],
        ['parcel', 'd9a877', 'Packed by night'],
        ['door', '7fa9a5', 'Yours by seven'],
      ].map(([form = '', paint = '', words = ''], index) => {
        // Gives 0.2, 0.5 and 0.8 for the three steps.
        const x = 0.2 + index * 0.3;
        return (
          disc(frame, x, 0.56, 0.21, '#fff', 0.5) +
          place(frame, { form, colour: paint }, x, 0.55, 0.28) +
          text(frame.width * x, frame.height * 0.87, frame.width * 0.03, ink, words)
        );
      });
      return (
        ground(frame, tint) +
        heading(frame, sentenceOf(title), ink, frame.width * 0.05, 0.2) +
        steps.join('')
      );
    },
  },

  logos: {
    size: [72, 72],
    // A radius of 0.5 makes the disc touch the frame's shorter sides.
    draw: (frame, [colour, form = '']) =>
      disc(frame, 0.5, 0.5, 0.5, light(colourIn(colour), 0.82), 1) +
      place(frame, { form, colour: colourIn(colour) }, 0.5, 0.5, 0.6, false),
  },

  badges: {
    size: [120, 120],
    draw: (frame, [name = '']) => {
      const form = { fresh: 'greens', local: 'pin', tested: 'tick' }[name] ?? 'heart';
      return (
        disc(frame, 0.5, 0.5, 0.5, light(BRAND, 0.82), 1) +
        place(frame, { form, colour: '6fa98f' }, 0.5, 0.5, 0.56)
      );
    },
  },
};

const fallback: Picture = {
  size: [300, 300],
  draw: (frame) =>
    ground(frame, 'a9beb4') + place(frame, { form: 'bag', colour: 'c9d6cf' }, 0.5, 0.5, 0.46),
};

const footer: Picture = {
  size: [640, 440],
  // The heading's size is 62 pixels whatever the frame, while the five things stand at 0.14 to
  // 0.86 of its width.
  draw: (frame) =>
    heading(frame, 'Good food, every morning', '#8fa79c', 62, 0.24) +
    ['bottle', 'loaf', 'greens', 'jar', 'apple']
      .map((form, index) =>
        place(frame, { form, colour: 'c3d3cb' }, 0.14 + index * 0.18, 0.78, 0.24),
      )
      .join(''),
};

/**
 * Drawn in pixels of its default size; the path doesn't use the frame.
 */
const marker: Picture = {
  size: [72, 72],
  draw: () =>
    '<path d="M36 70C14 44 12 4 36 4s22 40 0 66z" fill="#287c71"/><circle cx="36" cy="28" r="9" fill="#fff"/>',
};

const divider: Picture = {
  size: [180, 28],
  // The lines leave 66 to 114 free, and at the default size the leaves take up 76 to 104 of it.
  draw: (frame) =>
    line('M4 14h62M114 14h62', '#c5d5cc', 2) +
    place(frame, { form: 'greens', colour: '8fb39f' }, 0.5, 0.5, 1, false),
};

/** Photos and banners fill their frame; other pictures lie on the page with a soft patch behind. */
function notice({ things, title }: Notice, path: string): Picture {
  const articles = things.map((thing) => {
    // "heart e58f7b" becomes the form and its colour.
    const [form = '', colour = ''] = thing.split(' ');
    return { form, colour };
  });
  const [first = { form: 'bag', colour: BRAND }, second] = articles;
  // Small pictures show just the first thing, without wall, disc or shadow.
  if (/icon|marker|upload|\.svg$/i.test(path)) {
    return { size: [64, 64], draw: (frame) => place(frame, first, 0.5, 0.5, 0.94, false) };
  }
  const full = /banner|\.jpe?g$/i.test(path);
  return {
    size: full ? [720, 320] : [460, 424],
    draw: (frame) => {
      // The default 720 by 320 is wide, 460 by 424 is not.
      const wide = frame.width > frame.height * 1.5;
      // Words are laid over the left of a wide photo.
      const side = wide && (title || /\.jpe?g$/i.test(path)) ? 0.74 : 0.5;
      // place takes x as a part of the width but size as a part of the shorter side. This turns
      // 0.2 of the shorter side into a part of the width: 64 pixels, or about 0.089, at 720 by
      // 320.
      const step = (Math.min(frame.width, frame.height) / frame.width) * 0.2;
      const size = wide ? 0.62 : 0.5;
      // The second thing goes under the first. A title appears only in a wide frame or one taller
      // than 1.5 times its width; between those it is left out.
      return (
        (full ? ground(frame, first.colour) : '') +
        disc(
          frame,
          side,
          0.5,
          full ? 0.42 : 0.47,
          full ? '#fff' : light(first.colour, 0.78),
          full ? 0.45 : 1,
        ) +
        (second ? place(frame, second, side + step, 0.48, size * 0.76) : '') +
        place(frame, first, side - (second ? step * 0.7 : 0), 0.54, size) +
        (title && wide
          ? heading(frame, title, dark(first.colour, 0.72), frame.height * 0.15, 0.42, 0.27)
          : '') +
        (title && frame.height > frame.width * 1.5
          ? heading(frame, title, dark(first.colour, 0.72), frame.width * 0.09, 0.17)
          : '')
      );
    },
  };
}

/** The pictures that the app itself names; what isn't drawn here is a plain bag. */
function ownPicture(path: string): Picture {
  const name = path.split('/').at(-1) ?? '';
  if (name.startsWith('marker')) return marker;
  if (name.startsWith('home-footer')) return footer;
  if (name.startsWith('home_widget_end')) return divider;
  // "fallback-item" is settled here first, as words in its folders could otherwise match a notice.
  const found = name.startsWith('fallback-item') ? undefined : noticeFor(path);
  return found ? notice(found, path) : fallback;
}

/**
 * Takes the first colour of the second part, so "c9302c-cdd36b" gives c9302c.
 */
const tintOf = ([, colours = '']: string[]): string => colourIn(colours.split('-')[0]);

/**
 * Accepts exactly six lower-case hex digits; capitals, short forms and a missing part give BRAND.
 * This also keeps other path text out of the fill attributes.
 */
const colourIn = (text = ''): string => (/^[\da-f]{6}$/.test(text) ? text : BRAND);

/**
 * What a path like "apple-pear/c9302c-cdd36b/fruit" shows: both, or the one twice. A pack stands
 * behind what it holds.
 */
function pair([forms = '', colours = '', name = '']: string[]): [Article, Article] {
  const [form = '', other = form] = forms.split('-');
  const [colour, otherColour = colour] = colours.split('-');
  const first = { form, colour: colourIn(colour), name: titleOf(name) };
  // Only a pack's name is looked up. If nothing is known about it, the pack is treated like any
  // other form and shown twice when it stands alone.
  const contents = isPack(form) ? contentsOf(first.name) : undefined;
  if (contents) return [{ form: contents.drawing, colour: contents.colour }, first];
  return [first, { form: other, colour: colourIn(otherColour), name: first.name }];
}

/** Only letters, digits and blanks come out of a path. */
const wordsOf = (slug = ''): string => slug.replace(/[^\w]+/g, ' ').trim();

/**
 * "gala-apple" becomes "Gala Apple".
 */
const titleOf = (slug?: string): string =>
  wordsOf(slug).replace(/\b[a-z]/g, (letter) => letter.toUpperCase());

/**
 * Raises the first letter only: "fresh-at-seven" becomes "Fresh at seven".
 */
const sentenceOf = (slug?: string): string =>
  wordsOf(slug).replace(/^[a-z]/, (letter) => letter.toUpperCase());

/**
 * Runs from top to bottom, as x2 is 0 and y2 is 1. The id is fixed, so a picture should hold one
 * gradient: use ground or this, not both.
 */
const gradient = (top: string, bottom: string): string =>
  `<linearGradient id="g" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>`;

/** A pastel wall over a table in the same tint. */
function ground({ width, height }: Frame, colour: string): string {
  // Garlic on white would be lost.
  const tint =
    Math.min(...(colour.match(/../g) ?? []).map((part) => parseInt(part, 16))) > 205
      ? 'c9b08f'
      : colour;
  // By now f0e6d8, whose smallest part is d8 or 216, has been swapped for the darker tint, while
  // c9302c, with 44, is kept.
  return (
    gradient(light(tint, 0.9), light(tint, 0.74)) +
    `<rect width="${width}" height="${height}" fill="url(#g)"/>`
  );
}

function disc(
  { width, height }: Frame,
  x: number,
  y: number,
  size: number,
  fill: string,
  opacity: number,
): string {
  // The radius follows the shorter side, so the disc stays round and keeps its size when a frame
  // only gets longer.
  const r = Math.min(width, height) * size;
  return `<circle cx="${(width * x).toFixed(1)}" cy="${(height * y).toFixed(1)}" r="${r.toFixed(1)}" fill="${fill}" opacity="${opacity}"/>`;
}

/** One article with its middle at a part of the frame, in a part of the frame's shorter side. */
function place(
  { width, height }: Frame,
  { form, colour, name, label }: Article,
  x: number,
  y: number,
  size: number,
  shadow = true,
): string {
  // Articles are drawn in a box of 100 units. In 300 by 400 a size of 0.86 gives a scale of 2.58,
  // and a middle at 0.5, 0.52 puts the corner at 21, 79.
  const scale = (Math.min(width, height) * size) / 100;
  const [left, top] = [width * x - scale * 50, height * y - scale * 50];
  return `<g transform="translate(${left.toFixed(1)} ${top.toFixed(1)}) scale(${scale.toFixed(3)})">${shadow ? '<ellipse cx="50" cy="92" rx="42" ry="5" opacity=".1"/>' : ''}${drawArticle(form, colour, name, label)}</g>`;
}

function heading(
  { width, height }: Frame,
  words: string,
  colour: string,
  size: number,
  y: number,
  x = 0.5,
): string {
  // Words are centred on x, so left of the middle the room shrinks: at 0.27 it is 0.486 of the
  // width instead of 0.9.
  const room = width * 0.9 * Math.min(1, x * 2);
  // A letter is taken as 0.55 of the size. With 225 pixels of room and size 28.75 that makes 14
  // letters a line. y is the baseline of the first line, and a longer word is not split.
  return lines(words, Math.floor(room / (size * 0.55)))
    .map((row, index) => text(width * x, height * y + index * size * 1.15, size, colour, row))
    .join('');
}

/**
 * The words go in unchanged, so they must hold no markup: callers pass words from a path through
 * wordsOf or give fixed ones. lettering looks for this plain form, with nothing nested inside.
 */
const text = (x: number, y: number, size: number, colour: string, words: string): string =>
  `<text x="${x.toFixed(1)}" y="${y.toFixed(1)}" font-size="${size.toFixed(1)}" fill="${colour}">${words}</text>`;
