/*
 * Answers a typed query in two ways: a short list of terms to complete it, and a full results
 * page. For results, the query goes through the word finder first, and only an empty answer sends
 * it through a table of substitute words and a second search. The products found then decide the
 * widgets: a bannered section for a substituted word, otherwise the plain grid with one
 * recommendation above it. The finished widgets go through cataloguePage, which adds the product
 * records they refer to.
 */
import { randomUUID } from 'node:crypto';
import { collectionsOf } from './collections.ts';
import { findByWords } from './find-words.ts';
import { productGrid } from './pages.ts';
import type { Catalogue, Product } from './products.ts';
import { cataloguePage, defaultSku, toCollection, widget, type Widget } from './widgets.ts';

const MOST_RESULTS = 100;
const MOST_SUGGESTIONS = 8;

/** Words that no pack bears, and what their customers mean. */
const meanings: Record<string, string> = {
  dahi: 'curd',
  doodh: 'milk',
  anda: 'eggs',
  chawal: 'rice',
  aubergine: 'gourd',
  pepsi: 'cola',
};

const nameOf = (product: Product): string => defaultSku(product).skuName;

/** The shelf says more than a word within the name: fish fingers come after the fish. */
const textsOf = (product: Product): string[] => [
  product.aisle.name,
  product.category.name,
  nameOf(product),
  defaultSku(product).brand.brandName,
];

/**
 * The cut comes after the word finder has answered, so it keeps the front of that list. Every
 * later step, the count included, sees at most 100 products.
 */
const find = ({ products }: Catalogue, query: string): Product[] =>
  findByWords(products, query, nameOf, textsOf).slice(0, MOST_RESULTS);

/**
 * Product names and aisle names are searched as one list of strings. The Set matters because an
 * ordinary and a premium product can bear the same name, which would otherwise be suggested twice.
 */
export function suggestions({ products, categories }: Catalogue, query = '') {
  const names = products.map(nameOf);
  const aisles = categories.flatMap((category) => category.aisles.map(({ name }) => name));
  const terms = findByWords([...new Set([...names, ...aisles])], query, (name) => name);
  return {
    pageData: { searchTerm: query },
    widgets: [
      widget(1, 'autoSuggestions', {
        items: terms.slice(0, MOST_SUGGESTIONS).map((term, index) => ({
          itemId: index + 1,
          itemType: 'autoSuggestionTile',
          itemData: { searchTerm: term.toLowerCase() },
        })),
      }),
    ],
  };
}

export function searchResults(catalogue: Catalogue, query = '') {
  const found = find(catalogue, query);
  // The whole query, trimmed and in lower case, must be a key: " Dahi " gives "curd", but "dahi
  // fresh" gives nothing. A direct hit wins, so the table never replaces real results.
  const meaning = found.length ? undefined : meanings[query.trim().toLowerCase()];
  const products = meaning ? find(catalogue, meaning) : found;
  // The count is that of the products shown after any substitution, while searchTerm stays as the
  // customer typed it.
  const pageData = {
    count: products.length,
    searchTerm: query,
    queryId: randomUUID(),
    ...(meaning && { alternateQueryId: randomUUID(), alternateSearchTerm: meaning }),
  };
  return cataloguePage(catalogue, pageData, widgetsFor(catalogue, products, meaning));
}

/**
 * The grid is the last widget whenever there is one; the tests read the first hit from there. With
 * a meaning, the grid itself is relabelled and gets the banner, and no recommendation is added.
 */
function widgetsFor(catalogue: Catalogue, products: Product[], meaning?: string): Widget[] {
  const grid = productGrid(products);
  if (meaning) {
    const banner = { mediaUrl: `banners/e9b872/${meaning}.jpg` };
    return [
      {
        ...grid,
        widgetType: 'alternateProductSection',
        widgetData: { banner, ...grid.widgetData },
      },
    ];
  }
  // This has to come before the recommendation: with nothing found each share would be 0 / 0, and
  // NaN slips past the "less than 0.5" check.
  if (!products.length) return [];
  const collection = recommendedCollection(catalogue, products);
  return [...(collection.length ? collection : recommendedProduct(products)), grid];
}

/** The collection that holds most of what was found. */
function recommendedCollection(catalogue: Catalogue, found: Product[]): Widget[] {
  // With 10 products found and 6 of them in a collection, its share is 0.6. The comparison is by
  // object identity, so a collection must hold the very product objects that the search returns.
  const shares = collectionsOf(catalogue.products).map((collection) => ({
    collection,
    share: found.filter((product) => collection.products.includes(product)).length / found.length,
  }));
  // The sort is stable, so of two equal shares the collection listed earlier wins. A share of
  // exactly 0.5 is still enough.
  const [best] = shares.sort((one, other) => other.share - one.share);
  if (!best || best.share < 0.5) return [];
  const { id, title, image, products } = best.collection;
  return [
    widget(2, 'recommendedCollection', {
      title,
      subtitle: `${products.length} things that go well together, picked by our buyers`,
      image,
      target: toCollection(id, 'Explore'),
      chip: {
        text: 'Collection of the week',
        textColor: '#17564e',
        highlightedText: 'week',
        highLightedTextColor: '#a85a00',
        backgroundColor: '#eaf6f1',
      },
    }),
  ];
}

/**
 * Takes the first match in search order and looks only at the default SKU. Without a bestseller in
 * stock the list is empty and the grid stands alone.
 */
function recommendedProduct(found: Product[]): Widget[] {
  const pick = found.find((product) => {
    const { tag, oosInfo } = defaultSku(product);
    return tag === 'Bestseller' && !oosInfo.outOfStock;
  });
  if (!pick) return [];
  const { itemId } = pick.item;
  return [
    widget(3, 'recommendedProduct', {
      title: 'Loved by your neighbours',
      entityId: itemId,
      entityType: 'item',
    }),
  ];
}
