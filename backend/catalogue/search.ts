import { toSearch, widget, type WidgetData } from './widgets.ts';

const terms = [
  'milk',
  'sourdough',
  'tomato',
  'paneer',
  'ragi flour',
  'mango',
  'filter coffee',
  'eggs',
];

const pictures = [
  'bottle/6fa8dc',
  'loaf/e9b44c',
  'round/e4572e',
  'box/8ecae6',
  'sack/c9a36a',
  'round/f2a51f',
  'jar/a47148',
  'eggs/e9b872',
];

const searches = (itemType: string, extra: (index: number) => object) =>
  terms.map((searchTerm, index) => ({
    itemId: index + 1,
    itemType,
    itemData: { searchTerm, target: toSearch(searchTerm), ...extra(index) },
  }));

export const recentSearches = (): WidgetData => ({
  title: 'Recent searches',
  items: searches('recentSearchTile', () => ({})).reverse(),
});

export const trendingSearches = (): WidgetData => ({
  title: 'Trending in Bengaluru',
  items: searches('trendingSearchTile', (index) => ({
    image: `tiles/${pictures[index]}/term.png`,
  })),
});

export const searchHome = () => ({
  widgets: [
    widget(1, 'recentSearches', recentSearches()),
    widget(2, 'trendingSearches', trendingSearches()),
  ],
});
