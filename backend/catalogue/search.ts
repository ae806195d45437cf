/*
 * Keeps a short list of past searches for each customer and builds the search home page from it.
 * rememberSearch writes the list and recentSearches reads it, both through the same per-account
 * state. The home page puts the customer's own terms above a fixed list of trending ones, and a
 * guest gets only the latter.
 */
import { customerState } from '../state.ts';
import type { Account } from '../world.ts';
import { toSearch, widget, type Part, type WidgetData } from './widgets.ts';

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

/**
 * Matched to the terms above by position: "eggs" is eighth and takes 'egg/e9c49c'. A term added or
 * moved there needs the same change here.
 */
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

const MOST_RECENT = 8;

/** What each customer has looked for, the latest first. */
const searchesOf = customerState('searches', () => ({ terms: [] as string[] }));

export function rememberSearch(account: Account, term: string): void {
  const searches = searchesOf(account);
  // A repeated term moves to the front instead of appearing twice: searching c with [a, b, c]
  // stored gives [c, a, b]. The comparison is exact, so callers must pass terms in one spelling
  // and case.
  const earlier = searches.terms.filter((one) => one !== term);
  searches.terms = [term, ...earlier].slice(0, MOST_RECENT);
}

/**
 * Numbers the tiles from 1 and spreads extra last, so a caller may add fields or override the two
 * set here.
 */
const searches = (
  list: string[],
  itemType: string,
  extra: (index: number) => object = () => ({}),
) =>
  list.map((searchTerm, index) => ({
    itemId: index + 1,
    itemType,
    itemData: { searchTerm, target: toSearch(searchTerm), ...extra(index) },
  }));

/** None for those who have searched for nothing yet. */
export function recentSearches(account?: Account): Part[] {
  const recent = account ? searchesOf(account).terms : [];
  const items = searches(recent, 'recentSearchTile');
  return items.length ? [['recentSearches', { title: 'Recent searches', items }]] : [];
}

export const trendingSearches = (): WidgetData => ({
  title: 'Trending in Bengaluru',
  items: searches(terms, 'trendingSearchTile', (index) => ({
    image: `tiles/${pictures[index]}/term.png`,
  })),
});

/**
 * Recent searches, when there are any, come before the trending ones; the tests rely on that
 * order.
 */
export const searchHome = (account?: Account) => ({
  widgets: [
    ...recentSearches(account).map(([type, data]) => widget(1, type, data)),
    widget(2, 'trendingSearches', trendingSearches()),
  ],
});
