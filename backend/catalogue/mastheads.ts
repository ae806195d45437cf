/*
 * Supplies the top of the home page as one pair of type and data, in one of three forms: a slim
 * strip, a single banner or a carousel of stories. homePage puts the chosen one first, and
 * homeWidgets reuses the banner further down. The shared callout keeps the delivery promise the
 * same in all three. Home is imported as a type alone, which vanishes at compile time, so home.ts
 * and this module do not load each other in a circle.
 */
import type { Home } from './home.ts';
import type { Shelf } from './shelf.ts';
import { toCategory, toCollection, type Part, type Target } from './widgets.ts';

const CALLOUT = 'Order by 11 PM, at your door by 7 AM';

/**
 * The first two kinds return early, and whatever is left gets the carousel, so header needs no
 * test of its own. The shelf is consulted just for the carousel, to find the id of the mango
 * collection.
 */
export function masthead(kind: Home['masthead'], shelf: Shelf): Part {
  if (kind === 'miniHeader') {
    return ['miniHeader', { header: CALLOUT, style: { backgroundColor: '#eaf6f1' } }];
  }
  if (kind === 'headerV2') return banner();
  // The texts are fixed and do not follow the catalogue. The ₹18 repeats the price of Tomato in
  // goods, so a new price there has to be copied here.
  const stories: [title: string, subtitle: string, target: Target, media: object][] = [
    [
      'Tomatoes with the morning still on them',
      'Picked at dawn, from ₹18',
      toCategory(101),
      { url: 'scenes/tomato-greens/e2614a-5c9a5c.jpg' },
    ],
    [
      'Bread that was flour last night',
      'Baked while you sleep',
      toCategory(109),
      { url: 'scenes/loaf-bun/cf9a5e-dba265.jpg', videoUrl: 'videos/kitchen.mp4' },
    ],
    [
      'Mango season is short',
      'Eat fast',
      toCollection(shelf.collection('mango').id),
      { url: 'scenes/mango/f2b13e.jpg' },
    ],
  ];
  // The target is used twice: bare for the tile and, in a spread copy, with a label for the
  // button, so the label does not end up on the tile's own link. Spreading media lets the bread
  // story carry a videoUrl beside its still picture while the others have a url alone.
  return [
    'header',
    {
      header: CALLOUT,
      autoscroll: true,
      style: { backgroundColor: '#17564e' },
      items: stories.map(([title, subtitle, target, media], index) => ({
        itemId: index + 1,
        itemType: 'imageTile',
        itemData: {
          ...media,
          header: 'Tomorrow morning',
          title,
          subtitle,
          target,
          ctaInfo: { target: { ...target, label: 'Shop now' } },
        },
      })),
    },
  ];
}

/**
 * Used as a masthead and also as a section in the body, so a home page set to headerV2 shows it
 * twice. Each call builds a new object, so changing one would not affect the other.
 */
export function banner(): Part {
  return [
    'headerV2',
    {
      url: 'tiles/greens-lettuce/5c9a5c-9cc66c.jpg',
      title: 'Greens from farms an hour away',
      header: CALLOUT,
      ctaInfo: { target: { ...toCategory(103), label: 'Fill a bag' } },
      style: { backgroundColor: '#ffffff' },
    },
  ];
}
