import type { Home } from './home.ts';
import type { Shelf } from './shelf.ts';
import { toCategory, toCollection, type Part, type Target } from './widgets.ts';

const CALLOUT = 'Order by 11 PM, at your door by 7 AM';

export function masthead(kind: Home['masthead'], shelf: Shelf): Part {
  if (kind === 'miniHeader') {
    return ['miniHeader', { header: CALLOUT, style: { backgroundColor: '#eaf6f1' } }];
  }
  if (kind === 'headerV2') return banner();
  const stories: [title: string, subtitle: string, target: Target, media: object][] = [
    [
      'Tomatoes with the morning still on them',
      'Picked at dawn, from ₹18',
      toCategory(101),
      { url: 'scenes/round/e4572e.jpg' },
    ],
    [
      'Bread that was flour last night',
      'Baked while you sleep',
      toCategory(109),
      { url: 'scenes/loaf/e9b44c.jpg', videoUrl: 'videos/kitchen.mp4' },
    ],
    [
      'Mango season is short',
      'Eat fast',
      toCollection(shelf.collection('mango').id),
      { url: 'scenes/round/f2a51f.jpg' },
    ],
  ];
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

export function banner(): Part {
  return [
    'headerV2',
    {
      url: 'tiles/leaf/4f9a4a.jpg',
      title: 'Greens from farms an hour away',
      header: CALLOUT,
      ctaInfo: { target: { ...toCategory(103), label: 'Fill a bag' } },
      style: { backgroundColor: '#ffffff' },
    },
  ];
}
