/*
 * Builds the whole catalogue from a plain text list of goods. Each section of the text becomes a
 * category, each further line in it an aisle, and each entry on that line two products, one
 * ordinary and one premium, with one or more pack sizes. Ids are counted from what the catalogue
 * already holds, so the order of the text decides them. Prices, stock, offers and tags are drawn
 * through chance and pick, keyed mostly by item id, so moving an entry in the list changes more
 * than its place.
 */
import { chance, pick } from '../chance.ts';
import { dayFromNow, slug } from '../text.ts';
import { goods, houses, origins, packs, type House, type Sizes } from './goods.ts';
import {
  price,
  type Aisle,
  type Catalogue,
  type Category,
  type ProductItem,
  type ProductSku,
} from './products.ts';

/** What a category gives all of its goods. */
interface Kind {
  house: House;
  sizes: Sizes;
  dietary: string;
}

interface Good {
  name: string;
  cost: number;
  form: string;
  colour: string;
}

const packColours = [
  'd98a6c',
  '7fae9f',
  'e3bb69',
  '7f9fbd',
  'c97b6b',
  '8aa874',
  'a594c4',
  'e3a59b',
];

export function createCatalogue(): Catalogue {
  const catalogue: Catalogue = { categories: [], products: [], items: new Map(), skus: new Map() };
  // A blank line ends a section. Its first line is the heading, which loses its two leading
  // characters and splits at " / " into name, colour, house, pack and diet; a diet of "-" or none
  // becomes ''.
  for (const section of goods.trim().split('\n\n')) {
    const [heading = '', ...aisles] = section.split('\n');
    const [name = '', colour = '', house = '', pack = '', diet] = heading.slice(2).split(' / ');
    const kind = {
      house: known(houses, house),
      sizes: known(packs, pack),
      dietary: diet === '-' ? '' : (diet ?? ''),
    };
    // Taken before the push, so the first category is 101.
    const id = 101 + catalogue.categories.length;
    const category: Category = { id, name, colour, image: '', aisles: [] };
    catalogue.categories.push(category);
    for (const aisle of aisles) stockAisle(catalogue, category, kind, aisle);
  }
  return catalogue;
}

function stockAisle(catalogue: Catalogue, category: Category, kind: Kind, line: string): void {
  // For instance "Roots (round, kilo): Carrot 40, Beet 35" gives the name, the form "round", the
  // pack "kilo" and the list. The pack is optional and falls back to the category's sizes. A line
  // that does not fit leaves the list empty, and readGood then throws on the empty entry.
  const [, name = '', form = '', pack, list = ''] =
    /^(.+?) \((\w+)(?:, (\w+))?\): (.+)$/.exec(line) ?? [];
  const stock = list.split(', ').map((entry) => readGood(entry, form));
  const sizes = pack ? known(packs, pack) : kind.sizes;

  const picture = `tiles/${onShow(list, form, category.colour)}`;
  // The first aisle of category 101 is 1011. Ids stay apart as long as no category has more than
  // ten aisles.
  const id = category.id * 10 + category.aisles.length + 1;
  const aisle: Aisle = { id, name, image: `${picture}/${slug(name)}.png` };
  category.aisles.push(aisle);
  // Only the first aisle sets this, so a category shows the picture of its first aisle under its
  // own name.
  category.image ||= `${picture}/${slug(category.name)}.png`;

  for (const good of stock) {
    // The ordinary product comes first, so the first good gets items 20001 and 20002. The id must
    // be read before the push, and both lookup maps are filled here so that they agree with the
    // product list.
    for (const premium of [false, true]) {
      const itemId = 20001 + catalogue.products.length;
      const skus = makeSkus(good, premium, { ...kind, sizes }, itemId);
      const variantSkus = skus.map((sku) => sku.skuId);
      const item: ProductItem = {
        itemId,
        defaultSku: itemId * 10 + 1,
        variantSkus,
        skuData: Object.fromEntries(skus.map((sku) => [sku.skuId, sku])),
      };
      const product = { item, category, aisle, tags: tagsOf(skus) };
      catalogue.products.push(product);
      catalogue.items.set(itemId, product);
      for (const sku of skus) catalogue.skus.set(sku.skuId, sku);
    }
  }
}

/** Two kinds of an aisle's loose goods in their own colours, else its pack in the category's. */
function onShow(list: string, form: string, colour: string): string {
  // Picks out the entries that carry their own form and colour. "Carrot 40 long ee9148, Beet 35
  // round a3405c" ends as "long-round/ee9148-a3405c"; a list without such entries ends as the
  // aisle's form and the category's colour.
  const loose = [...list.matchAll(/ \d+ (\w+) (\w{6})/g)].map(([, kind, paint]) => [kind, paint]);
  const [first = [form, colour]] = loose;
  const other = loose.find(([kind]) => kind !== first[0]);
  const chosen = other ? [first, other] : [first];
  return [0, 1].map((part) => chosen.map((one) => one[part]).join('-')).join('/');
}

function readGood(entry: string, aisleForm: string): Good {
  // Form and colour come together or not at all. Without them the good takes the aisle's form and
  // a pack colour picked by its name.
  const [, name = '', cost, form = aisleForm, colour = pick(packColours, name)] =
    /^(.+?) (\d+)(?: (\w+) (\w{6}))?$/.exec(entry) ?? [];
  if (!cost) throw new Error(`Cannot read "${entry}" in the list of goods`);
  return { name, cost: Number(cost), form, colour };
}

function known<T>(table: Record<string, T>, name: string): T {
  const found = table[name];
  if (!found) throw new Error(`The list of goods names "${name}", which nobody knows`);
  return found;
}

function makeSkus(
  good: Good,
  premium: boolean,
  { house, sizes, dietary }: Kind,
  itemId: number,
): ProductSku[] {
  // The draw uses the name alone, so both versions start from the same place and the premium one
  // moves on by one brand. A draw of 0.8 gives place 3, and the premium version wraps round to 0.
  const place = (Math.floor(chance(good.name, 'brand') * 4) + Number(premium)) % 4;
  const brandName = house.brands[place] ?? '';
  const fresh = house === houses['farm'];
  const skuName = fresh && premium ? `Organic ${good.name}` : good.name;
  const picture = `products/${good.form}/${good.colour}/${slug(brandName)}/${slug(skuName)}`;
  const soldOut = chance(itemId, 'stock') < 0.05;
  const onOffer = chance(itemId, 'offer') < 0.45;
  // With three sizes a draw of 0.5 gives 1 + floor(1.5) = 2 variants. They are taken from the
  // front, so the first size is there for every item, which defaultSku depends on.
  const variants = 1 + Math.floor(chance(itemId, 'variants') * sizes.length);

  return sizes.slice(0, variants).map(([variantUnit, times], index) => {
    // A cost of 50 in a size of 2 gives 100, or 120 for premium. An offer takes off from 4 up to
    // 28 percent, drawn anew for each size: a cut of 0.1 brings 120 down to 108.
    const mrp = Math.round(good.cost * times * (premium ? 1.2 : 1));
    const cut = onOffer ? 0.04 + chance(itemId, index, 'cut') * 0.24 : 0;
    // Item 20001 has SKUs 200011, 200012 and so on. The first of them is the number that
    // stockAisle names as the default.
    const sku: ProductSku = {
      skuId: itemId * 10 + index + 1,
      itemId,
      skuName,
      variantUnit,
      brand: {
        brandId: Object.values(houses).indexOf(house) * 4 + place + 1,
        brandName,
      },
      dietary,
      media: [1, 2, 3].map((view) => ({ path: `${picture}-${view}.png` })),
      pricingInfo: { unitPrice: mrp, unitMrp: mrp },
      discountInfo: null,
      oosInfo: {
        outOfStock: soldOut || (index > 0 && chance(itemId, index, 'stock') < 0.08),
        nextAvailableDate: chance(itemId, index, 'later') < 0.04 ? dayFromNow(3) : null,
        btnInfo: { title: 'Sold out', subtitle: 'Back soon' },
      },
      quantity: { min: 1, max: pick([5, 10, 10, 20], itemId, 'max') },
      tag: pick(['', '', '', 'Bestseller', 'New', 'Loved locally'], itemId, 'tag'),
      source: fresh ? pick(origins, itemId, 'origin') : '',
      productProposition:
        chance(itemId, 'proposition') < 0.6 ? pick(house.claims, itemId, 'words') : '',
      shelfLifeInfo: 'Best before the date printed on the pack',
    };
    // Called once the SKU is complete, with the selling price first and the full price second. The
    // lower bound of 1 keeps a cheap good from rounding down to nothing.
    price(sku, Math.max(1, Math.round(mrp * (1 - cut))), mrp);
    return sku;
  });
}

/**
 * Apart from "Family packs", which counts the variants, the tags describe the first SKU only. It
 * must run after makeSkus has priced the SKUs, since it reads both the discount and the unit
 * price. The filter drops failed conditions and an empty tag alike.
 */
function tagsOf(skus: ProductSku[]): string[] {
  const [sku] = skus;
  if (!sku) return [];
  return [
    sku.skuName.startsWith('Organic') && 'Organic',
    sku.discountInfo && 'On offer',
    sku.pricingInfo.unitPrice < 50 && 'Under ₹50',
    skus.length > 1 && 'Family packs',
    sku.tag,
  ].filter((text): text is string => Boolean(text));
}
