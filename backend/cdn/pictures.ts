import { dark, light } from './colours.ts';
import { FONT, forms, wrap } from './forms.ts';

interface Frame {
  width: number;
  height: number;
}

/** Draws the picture that a media path describes. Every path gives one, always the same. */
export function drawPicture(path: string, transform: string): string {
  const [kind = '', ...rest] = path.replace(/\.\w+$/, '').split('/');
  const picture = Object.hasOwn(pictures, kind) ? (pictures[kind] ?? fallback) : ownPicture(rest);
  const frame = frameOf(transform, picture.size);
  const { width, height } = frame;
  const look = transform.includes('e_grayscale') ? ' style="filter:grayscale(1)"' : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"${look}>${picture.draw(frame, rest)}</svg>`;
}

/** The size that the transformation words ask for; a missing side follows from the other. */
function frameOf(transform: string, [width, height]: Size): Frame {
  const asked = (word: string) =>
    Number(new RegExp(`(?:^|,)${word}_([\\d.]+)`).exec(transform)?.[1]);
  const ratio = asked('ar') || width / height;
  const limit = (side: number) => Math.min(4000, Math.max(1, Math.round(side)));
  const [w, h] = [asked('w'), asked('h')];
  return {
    width: limit(w || (h ? h * ratio : width)),
    height: limit(h || (w ? w / ratio : width / ratio)),
  };
}

type Size = [width: number, height: number];

interface Picture {
  size: Size;
  draw: (frame: Frame, path: string[]) => string;
}

const BRAND = '498969';

const pictures: Record<string, Picture> = {
  products: {
    size: [300, 400],
    draw: (frame, [form, colour, , name = '']) => {
      const [, words = name, view] = /^(.*)-(\d)$/.exec(name) ?? [];
      const tint = colourIn(colour);
      const label = titleOf(words);
      const place = (x: number, size: number) => article(frame, form, tint, label, x, 0.52, size);
      const views: Record<string, string> = {
        2: place(0.36, 0.62) + place(0.66, 0.7),
        3: place(0.5, 1.15),
      };
      return ground(frame, '#ffffff', light(tint, 0.82)) + (views[view ?? ''] ?? place(0.5, 0.84));
    },
  },

  tiles: {
    size: [300, 400],
    draw: (frame, [form, colour]) => {
      const tint = colourIn(colour);
      return (
        ground(frame, light(tint, 0.86), light(tint, 0.62)) +
        article(frame, form, tint, '', 0.32, 0.66, 0.56) +
        article(frame, form, tint, '', 0.64, 0.7, 0.72)
      );
    },
  },

  scenes: {
    size: [780, 780],
    draw: (frame, [form, colour]) => {
      const tint = colourIn(colour);
      return (
        ground(frame, dark(tint, 0.35), dark(tint, 0.72)) +
        sun(frame, 0.74, 0.42, 0.36, tint) +
        article(frame, form, tint, '', 0.5, 0.66, 0.36) +
        article(frame, form, tint, '', 0.9, 0.64, 0.42) +
        article(frame, form, tint, '', 0.7, 0.68, 0.58)
      );
    },
  },

  posters: {
    size: [250, 330],
    draw: (frame, [form, colour, title = '']) => {
      const tint = colourIn(colour);
      return (
        ground(frame, light(tint, 0.78), light(tint, 0.4)) +
        sun(frame, 0.5, 0.72, 0.42, tint) +
        article(frame, form, tint, '', 0.5, 0.68, 0.66) +
        heading(frame, titleOf(title), dark(tint, 0.75), frame.width * 0.115, 0.15)
      );
    },
  },

  banners: {
    size: [720, 180],
    draw: (frame, [colour, title = '']) => {
      const tint = colourIn(colour);
      const size = frame.width * 0.05;
      return (
        ground(frame, light(tint, 0.8), light(tint, 0.55)) +
        heading(frame, titleOf(title), dark(tint, 0.75), size, 0.55)
      );
    },
  },

  sheets: {
    size: [720, 480],
    draw: (frame, [colour, title = '']) => {
      const tint = colourIn(colour);
      const ink = dark(tint, 0.75);
      const steps = [
        ['leaf', 'Picked at dawn'],
        ['box', 'Packed by night'],
        ['sack', 'Yours by seven'],
      ].map(([form, words = ''], index) => {
        const x = 0.2 + index * 0.3;
        const y = frame.height * 0.86;
        return `${article(frame, form, tint, '', x, 0.58, 0.34)}<text x="${frame.width * x}" y="${y}" font-size="${frame.width * 0.03}" fill="${ink}" ${FONT}>${words}</text>`;
      });
      return (
        ground(frame, light(tint, 0.8), light(tint, 0.5)) +
        heading(frame, titleOf(title), ink, frame.width * 0.05, 0.2) +
        steps.join('')
      );
    },
  },
};

const fallback: Picture = {
  size: [300, 300],
  draw: (frame) =>
    ground(frame, '#f4f7f5', '#e9eeeb') + article(frame, 'sack', 'cfd9d4', '', 0.5, 0.52, 0.5),
};

const footer: Picture = {
  size: [640, 440],
  draw: (frame) =>
    heading(frame, 'Good food, every morning', '#9fb3aa', 62, 0.24) +
    ['bottle', 'loaf', 'leaf', 'jar', 'round']
      .map((form, index) => article(frame, form, 'cfdcd6', '', 0.14 + index * 0.18, 0.78, 0.26))
      .join(''),
};

const marker: Picture = {
  size: [72, 72],
  draw: () =>
    '<path d="M36 70C14 44 12 4 36 4s22 40 0 66z" fill="#287c71"/><circle cx="36" cy="28" r="9" fill="#fff"/>',
};

const gift: Picture = {
  size: [64, 64],
  draw: ({ width }) =>
    `<g transform="scale(${width / 64})"><path d="M8 26h48v32H8z" fill="#5b4bc4"/><path d="M5 18h54v10H5zM28 18h8v40h-8z" fill="#f5b301"/><path d="M32 18C16 18 16 2 26 6q6 3 6 12 0-9 6-12c10-4 10 12-6 12z" fill="none" stroke="#f5b301" stroke-width="4"/></g>`,
};

/** The pictures that the app itself names; what isn't drawn here is a plain bag. */
function ownPicture(path: string[]): Picture {
  const name = path.at(-1) ?? '';
  if (name === 'marker') return marker;
  if (name === 'home-footer') return footer;
  return name.startsWith('gift') ? gift : fallback;
}

const colourIn = (text = ''): string => (/^[\da-f]{6}$/.test(text) ? text : BRAND);

/** "masala-oats" → "Masala Oats"; only letters, digits and blanks come out of a path. */
const titleOf = (slug: string): string =>
  slug
    .replace(/[^\w]+/g, ' ')
    .trim()
    .replace(/\b[a-z]/g, (letter) => letter.toUpperCase());

function ground({ width, height }: Frame, top: string, bottom: string): string {
  return `<linearGradient id="g" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient><rect width="${width}" height="${height}" fill="url(#g)"/>`;
}

function sun({ width, height }: Frame, x: number, y: number, size: number, colour: string): string {
  return `<circle cx="${width * x}" cy="${height * y}" r="${Math.min(width, height) * size}" fill="${light(colour, 0.35)}" opacity=".35"/>`;
}

/** One article with its middle at a part of the frame, in a part of the frame's shorter side. */
function article(
  { width, height }: Frame,
  form = '',
  colour: string,
  label: string,
  x: number,
  y: number,
  size: number,
): string {
  const scale = (Math.min(width, height) * size) / 100;
  const [left, top] = [width * x - scale * 50, height * y - scale * 50];
  const draw = Object.hasOwn(forms, form) ? forms[form] : forms['sack'];
  return `<g transform="translate(${left.toFixed(1)} ${top.toFixed(1)}) scale(${scale.toFixed(3)})"><ellipse cx="50" cy="92" rx="40" ry="5" opacity=".12"/>${draw?.(colour, label)}</g>`;
}

function heading(frame: Frame, text: string, colour: string, size: number, y: number): string {
  return wrap(text, Math.floor((frame.width * 0.9) / (size * 0.55)))
    .map(
      (line, index) =>
        `<text x="${frame.width / 2}" y="${(frame.height * y + index * size * 1.15).toFixed(1)}" font-size="${size.toFixed(1)}" fill="${colour}" ${FONT}>${line}</text>`,
    )
    .join('');
}
