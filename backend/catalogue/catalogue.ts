/*
 * Connects the addresses for browsing with the functions that build their pages. Each handler
 * takes ids and search words from the request as text, converts them and passes them on with the
 * shared catalogue. Only the search results also write something: they note the term for the
 * account. The two POST routes look up many SKUs or items at once.
 */
import type { Api } from '../api.ts';
import { productDetails } from './details.ts';
import { homePage } from './home.ts';
import { categoryList, categoryPage, collectionPage } from './pages.ts';
import { searchResults, suggestions } from './search-results.ts';
import { rememberSearch, searchHome } from './search.ts';

/**
 * Describes a body that must carry a list of whole numbers under the given name.
 */
const idList = (name: string) => ({
  type: 'object',
  required: [name],
  properties: { [name]: { type: 'array', items: { type: 'integer' } } },
});

/**
 * Missing and empty text both mean that no id was chosen, so an empty one doesn't turn into 0.
 */
const optionalId = (text?: string): number | undefined => (text ? Number(text) : undefined);

export function catalogue(api: Api): void {
  const { world } = api;
  api.onBrowse('home/v1', ({ account }) => homePage(world.catalogue, account));
  api.onBrowse('search/v1/home', ({ account }) => searchHome(account));
  api.onBrowse('search/v1/auto-suggestions', ({ query }) =>
    suggestions(world.catalogue, query['query']),
  );
  api.onBrowse('search/v1/results', ({ account, query }) => {
    const results = searchResults(world.catalogue, query['query']);
    const term = query['query']?.trim().toLowerCase();
    // Remembered only for a known account and a search that found something. " Milk " is kept as
    // "milk".
    if (account && term && results.widgets.length) rememberSearch(account, term);
    return results;
  });
  api.onBrowse('category/v1/l1-categories', () => categoryList(world.catalogue));
  api.onBrowse('category/v1/l1-category/:id', ({ params, query }) =>
    categoryPage(world.catalogue, Number(params['id']), optionalId(query['l2-category-id'])),
  );
  api.onBrowse('collections/v1/:id', ({ params, query }) =>
    collectionPage(world.catalogue, Number(params['id']), optionalId(query['filter-id'])),
  );
  api.onBrowse('products/v1/item/:id', ({ params, query }) =>
    productDetails(world.catalogue, Number(params['id']), optionalId(query['selected-sku-id'])),
  );

  api.on<{ skuIds: number[] }>(
    'POST products/v1/skus',
    ({ body }) => ({ skuData: found(body.skuIds, (id) => world.catalogue.skus.get(id)) }),
    idList('skuIds'),
  );
  api.on<{ itemIds: number[] }>(
    'POST products/v1/items',
    ({ body }) => ({ itemData: found(body.itemIds, (id) => world.catalogue.items.get(id)?.item) }),
    idList('itemIds'),
  );
}

/**
 * Ids that aren't found are left out instead of failing the request, and repeated ones share a
 * key: 7, 7 and an unknown 99 give one entry.
 */
function found<T>(ids: number[], look: (id: number) => T | undefined): Record<string, T> {
  return Object.fromEntries(
    ids.flatMap((id) => {
      const one = look(id);
      return one ? [[id, one]] : [];
    }),
  );
}
