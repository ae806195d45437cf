/*
 * Sorts the products into themed collections. Each row of the table pairs a title and picture with
 * a rule, which tests a product by category, tag or name. collectionsOf runs all products through
 * each rule, so one product can stand in several collections. A collection whose rule fits nothing
 * stays in the list with no products.
 */
import { chance } from '../chance.ts';
import type { Product } from './products.ts';
import { defaultSku } from './widgets.ts';

export interface Collection {
  id: number;
  key: string;
  title: string;
  image: string;
  products: Product[];
}

type Rule = (product: Product) => boolean;

const within =
  (...categories: number[]): Rule =>
  ({ category }) =>
    categories.includes(category.id);
const tagged =
  (tag: string): Rule =>
  ({ tags }) =>
    tags.includes(tag);
/**
 * Looks at the name of the default SKU only, and capitals count. The patterns must not carry the g
 * flag, since test would then remember its position from one product to the next.
 */
const named =
  (words: RegExp): Rule =>
  (product) =>
    words.test(defaultSku(product).skuName);

const MOST_PRODUCTS = 60;

/**
 * A row's place gives the collection its id, so breakfast is 1 and sunday 3. New rows belong at
 * the end, or the later ids shift.
 */
const collections: readonly (readonly [key: string, title: string, picture: string, rule: Rule])[] =
  [
    ['breakfast', 'Breakfast in ten minutes', 'loaf-egg/d9a25f-f1d9b8', within(104, 109, 111, 112)],
    ['tiffin', 'Tiffin box favourites', 'bowl-roti/e6a05c-ecc98f', within(110, 111, 121)],
    ['sunday', 'The Sunday roast', 'chicken-potato/d98f62-d6b078', within(107, 108)],
    ['steals', 'Steals under ₹50', 'basket-coupon/8f86cf-e59a72', tagged('Under ₹50')],
    ['loved', 'Loved by the neighbours', 'heart-basket/e07f73-dba36c', tagged('Bestseller')],
    ['new', 'New on the shelf', 'parcel-glass/7f9fbd-fffaf0', tagged('New')],
    ['organic', 'Straight from organic farms', 'greens-carrot/5c9a5c-ee9148', tagged('Organic')],
    ['chai', 'Chai o’clock', 'cup-cookie/b9713f-d9a468', within(110, 122, 125)],
    [
      'monsoon',
      'Monsoon fries and pakoras',
      'onion-potato/b5677a-d6b078',
      named(/Besan|Potato|Fries|Wedges|Onion|Oil|Tikki/),
    ],
    [
      'salad',
      'Salad days',
      'lettuce-tomato/9cc66c-e2614a',
      named(/Lettuce|Tomato|Cucumber|Capsicum|Feta|Olive|Dressing|Sprouts/),
    ],
    ['mango', 'Mango season', 'mango/f2b13e', named(/Mango/)],
    ['millet', 'Millet month', 'wheat-bowl/d9ab5c-e0c28a', named(/Millet|Ragi|Jowar|Bajra/)],
    ['midnight', 'Midnight snacks', 'chocolate-popcorn/8a5c48-d9705f', within(122, 123, 124)],
    ['home', 'A cleaner, greener home', 'spray-bubbles/6fb9aa-7cb8cf', within(129, 130)],
    ['baby', 'Little ones', 'duck-bottle/f2c95c-f0b3bd', within(127)],
  ];

export function collectionsOf(products: Product[]): Collection[] {
  return collections.map(([key, title, picture, rule], index) => {
    // Called anew for each comparison, so the sort needs the same number for the same item and
    // title. The filter has made a new array by then, which leaves the caller's order alone;
    // cutting comes last, so that the mixing decides who stays.
    const mixed = (product: Product) => chance(product.item.itemId, title);
    return {
      id: index + 1,
      key,
      title,
      image: `scenes/${picture}.jpg`,
      products: products
        .filter(rule)
        .sort((one, other) => mixed(one) - mixed(other))
        .slice(0, MOST_PRODUCTS),
    };
  });
}
