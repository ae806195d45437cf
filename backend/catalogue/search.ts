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
  'glass/fffaf0',
  'loaf/cf9a5e',
  'tomato/e2614a',
  'cubes/f4ecdd',
  'wheat/ddb062',
  'mango/f2b13e',
  'bean/7b5340',
  'egg/e9c49c',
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
