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
const named =
  (words: RegExp): Rule =>
  (product) =>
    words.test(defaultSku(product).skuName);

const MOST_PRODUCTS = 60;

const collections: readonly (readonly [key: string, title: string, picture: string, rule: Rule])[] =
  [
    ['breakfast', 'Breakfast in ten minutes', 'loaf/e9b44c', within(104, 109, 111, 112)],
    ['tiffin', 'Tiffin box favourites', 'box/f4978e', within(110, 111, 121)],
    ['sunday', 'The Sunday roast', 'tub/c8553d', within(107, 108)],
    ['steals', 'Steals under ₹50', 'pouch/5b4bc4', tagged('Under ₹50')],
    ['loved', 'Loved by the neighbours', 'jar/2a9d8f', tagged('Bestseller')],
    ['new', 'New on the shelf', 'box/457b9d', tagged('New')],
    ['organic', 'Straight from organic farms', 'leaf/4f9a4a', tagged('Organic')],
    ['chai', 'Chai o’clock', 'box/a47148', within(110, 122, 125)],
    [
      'monsoon',
      'Monsoon fries and pakoras',
      'pouch/f29e4c',
      named(/Besan|Potato|Fries|Wedges|Onion|Oil|Tikki/),
    ],
    [
      'salad',
      'Salad days',
      'leaf/8cc152',
      named(/Lettuce|Tomato|Cucumber|Capsicum|Feta|Olive|Dressing|Sprouts/),
    ],
    ['mango', 'Mango season', 'round/f2a51f', named(/Mango/)],
    ['millet', 'Millet month', 'sack/c9a36a', named(/Millet|Ragi|Jowar|Bajra/)],
    ['midnight', 'Midnight snacks', 'bar/7b4b3a', within(122, 123, 124)],
    ['home', 'A cleaner, greener home', 'spray/48c9b0', within(129, 130)],
    ['baby', 'Little ones', 'bottle/f7b2bd', within(127)],
  ];

export function collectionsOf(products: Product[]): Collection[] {
  return collections.map(([key, title, picture, rule], index) => {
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
