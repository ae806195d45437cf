/*
 * Gives page builders a way to choose products and collections from one catalogue. Collections are
 * worked out once when the shelf is made and then looked up by key. Products are found by SKU, or
 * by a condition together with a purpose that settles their order.
 */
import { collectionsOf, type Collection } from './collections.ts';
import { chance } from '../chance.ts';
import type { Catalogue, Category, Product } from './products.ts';
import { defaultSku } from './widgets.ts';

/** Looks up what the page puts on show. */
export class Shelf {
  readonly #catalogue: Catalogue;
  readonly #collections: Collection[];

  constructor(catalogue: Catalogue) {
    this.#catalogue = catalogue;
    this.#collections = collectionsOf(catalogue.products);
  }

  get categories(): Category[] {
    return this.#catalogue.categories;
  }

  collection(key: string): Collection {
    // An unknown key throws, so a misspelt one fails at once instead of leaving a gap on the page.
    const found = this.#collections.find((one) => one.key === key);
    if (!found) throw new Error(`No collection "${key}"`);
    return found;
  }

  collections(...keys: string[]): Collection[] {
    return keys.map((key) => this.collection(key));
  }

  /** The products of these SKUs, each once. */
  holding(skuIds: number[]): Product[] {
    const { items, skus } = this.#catalogue;
    // An unknown SKU falls back to item 0, which finds nothing because item ids start at 20001.
    // The undefined it leaves is dropped below, and the Set merges two SKUs of one product while
    // keeping the order asked for.
    const found = skuIds.map((id) => items.get(skus.get(id)?.itemId ?? 0));
    return [...new Set(found)].filter((product) => product !== undefined);
  }

  /** Products in stock, in an order of their own for each purpose. */
  products(purpose: string, count: number, matches: (product: Product) => boolean): Product[] {
    // The sort key depends on purpose and item only, so two purposes can order the same products
    // differently. The filter below makes a new array, which keeps the sort from reordering the
    // catalogue itself.
    const place = ({ item }: Product) => chance(purpose, item.itemId);
    return this.#catalogue.products
      .filter((product) => matches(product) && !defaultSku(product).oosInfo.outOfStock)
      .sort((one, other) => place(one) - place(other))
      .slice(0, count);
  }

  from(count: number, ...categories: number[]): Product[] {
    // The ids joined, such as "101,103", serve as the purpose. Giving the same ids in another
    // order makes another purpose, and so possibly another choice.
    const purpose = categories.join();
    return this.products(purpose, count, ({ category }) => categories.includes(category.id));
  }
}
