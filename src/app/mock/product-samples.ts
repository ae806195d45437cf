/**
 * Supplies product data for the mocks in two families: display SKUs, made from compact rows, and
 * signed SKUs, whose price carries a signature and an issuing time. Each family is built as a list
 * first and then indexed by id, and items are put together from variants that belong to them. The
 * constants depend on earlier ones at load time, so their order matters.
 */
const PROPOSITION = 'Picked the evening before it reaches you.';

const picture = (name: string, view = 1) => `prod/media/products/${name}-${view}.png`;
const pictures = (name: string) => [1, 2, 3].map((view) => ({ path: picture(name, view) }));

/**
 * Numeric ids become string keys. When two records share an id the later one replaces the earlier,
 * and integer-like keys are listed in ascending order, not in the order of the records.
 */
export const byId = <T>(records: T[], idOf: (record: T) => number): Record<string, T> =>
  Object.fromEntries(records.map((record) => [idOf(record), record]));

/**
 * The SKU id comes first here and the item id second, the reverse of `SkuRow` in the order
 * samples.
 */
type DisplayRow = [
  skuId: number,
  itemId: number,
  name: string,
  unit: string,
  mrp: number,
  price: number,
  max: number,
  more?: { min?: number; highlighted?: boolean; skuName?: string },
];

function displaySku([skuId, itemId, name, variantUnit, mrp, price, max, more = {}]: DisplayRow) {
  // Rounded to whole percents: 400 instead of 440 is 9.09 and reads '9% off'. The text is used
  // only when the price is below the MRP; at 95 for 95 `discountInfo` is null.
  const value = `${Math.round((1 - price / mrp) * 100)}% off`;
  return {
    brand: { brandId: 41, brandName: 'Green Heron' },
    dietary: 'VEG',
    discountInfo: price < mrp ? { highlighted: more.highlighted ?? true, value } : null,
    itemId,
    media: pictures(name.toLowerCase().replaceAll(' ', '-')),
    oosInfo: { nextAvailableDate: null, outOfStock: false },
    pricingInfo: { unitMrp: mrp, unitPrice: price },
    productProposition: PROPOSITION,
    quantity: { max, min: more.min ?? 1 },
    shelfLifeInfo: 'Stays good for 3 days in a cool place.',
    skuId,
    skuName: more.skuName ?? `Green Heron - ${name}`,
    source: 'Nashik',
    tag: 'Fresh',
    variantUnit,
  };
}

/**
 * `satisfies` checks each row as a tuple; without it the rows would be inferred as plain mixed
 * arrays, which `displaySku` doesn't accept.
 */
const DISPLAY_SKUS = (
  [
    [7101, 5101, 'Cow Milk', '500 ml', 40, 36, 10],
    [7102, 5102, 'Curd', '400 gm', 45, 40.5, 5],
    [7103, 5103, 'Paneer', '200 gm', 95, 95, 5],
    [7104, 5104, 'Banana', '6 pc', 60, 48, 10],
    [7105, 5105, 'Tomato', '500 gm', 35, 31.5, 10],
    [7106, 5106, 'Onion', '1 Pkt', 42, 42, 10],
    [7107, 5107, 'Brown Bread', '400 gm', 50, 45, 3, { highlighted: false }],
    [7108, 5108, 'Coconut Water', '1 L', 120, 102, 5],
    [7109, 5109, 'Spinach', '250 gm', 30, 24, 10, { highlighted: false }],
    [7110, 5110, 'Eggless Cake', '1 pc', 85, 85, 3, { skuName: 'Placeholder' }],
  ] satisfies DisplayRow[]
).map(displaySku);

export const HOME_SKU_DATA = byId(DISPLAY_SKUS, ({ skuId }) => skuId);
export const HOME_SKU_IDS = DISPLAY_SKUS.map(({ skuId }) => skuId);

/**
 * The 500 ml pack is taken from the home SKUs, so row 7101 has to stay there. It must also stay
 * first, because the first pack becomes the default of the item.
 */
const milkPacks = [
  HOME_SKU_DATA['7101']!,
  ...(
    [
      [7121, 5101, 'Cow Milk', '1 L', 78, 72, 10],
      [7122, 5101, 'Cow Milk', '250 ml', 22, 22, 10, { min: 2 }],
      [7123, 5101, 'Cow Milk', '2 L', 150, 138, 5],
      [7124, 5101, 'Cow Milk', '6 L', 440, 400, 3],
    ] satisfies DisplayRow[]
  ).map(displaySku),
];

/**
 * Needs at least one variant: the item id and the default SKU are read from the first, and an
 * empty list would throw while the module loads.
 */
const itemOf = (variants: typeof DISPLAY_SKUS) => ({
  itemId: variants[0]!.itemId,
  defaultSku: variants[0]!.skuId,
  variantSkus: variants.map(({ skuId }) => skuId),
  skuData: byId(variants, ({ skuId }) => skuId),
});

export const HOME_ITEM_DATA = { '5101': itemOf(milkPacks) };
/**
 * Holds only the first pack of the same item, where the home data holds all five.
 */
export const DETAILS_ITEM_DATA = { '5101': itemOf(milkPacks.slice(0, 1)) };

const SIGNED_SKUS = [
  { skuId: 8201, name: 'Carrot', unitMrp: 44 },
  { skuId: 8202, name: 'Cucumber', unitMrp: 38 },
];

interface Stock {
  outOfStock: boolean;
  nextAvailableDate: string | null;
}
const IN_STOCK: Stock = { outOfStock: false, nextAvailableDate: null };
const SOLD_OUT: Stock = { outOfStock: true, nextAvailableDate: null };
/**
 * Also out of stock; only the date sets it apart from `SOLD_OUT`.
 */
const BACK_SOON: Stock = { outOfStock: true, nextAvailableDate: '2026-03-14' };

/**
 * Without a price the SKU costs its MRP, and without a stock it is available.
 */
function signedSku(
  { skuId, name, unitMrp }: (typeof SIGNED_SKUS)[number],
  variantUnit: string,
  unitPrice = unitMrp,
  stock = IN_STOCK,
) {
  // The signature depends on the SKU id alone: 8201 is 2009 in hexadecimal, padded to `00002009`
  // and repeated to 64 characters. Other packs and prices of the SKU therefore carry the same one.
  return {
    skuName: `Green Heron - ${name}`,
    skuId,
    variantUnit,
    media: pictures(name.toLowerCase()),
    quantity: { max: 10, min: 1 },
    oosInfo: { ...stock, notifyEnabled: false },
    pricingInfo: {
      unitMrp,
      unitPrice,
      meta: {
        signature: skuId.toString(16).padStart(8, '0').repeat(8),
        issuingTime: '2026-03-12T09:41:07.318204',
      },
    },
    brand: { brandName: 'Green Heron', brandId: 41 },
    source: 'Ooty',
    productProposition: PROPOSITION,
  };
}

export const MOCK_SKU_DATA = byId(
  SIGNED_SKUS.map((sku) => signedSku(sku, '500 gm')),
  ({ skuId }) => skuId,
);
export const SIGNED_SKU_IDS = SIGNED_SKUS.map(({ skuId }) => skuId);
export const SIGNED_ITEM_IDS = Array.from({ length: 11 }, (_, index) => 6301 + index);

/** The same two SKUs in every item, in packs and at discounts of the item's own. */
export const MOCK_ITEM_DATA = byId(
  SIGNED_ITEM_IDS.map((itemId, index) => {
    // Grows by one point per item, from 5% for 6301 to 15% for 6311.
    const discount = 5 + index;
    const isLast = index === SIGNED_ITEM_IDS.length - 1;
    const variants = SIGNED_SKUS.map((sku, variant) => {
      // Rounded to whole units: in the first item 44 less 5% is 41.8 and becomes 42.
      const price = Math.round(sku.unitMrp * (1 - discount / 100));
      // Both variants of the last item are sold out, the first variant of the first item is back
      // soon, and the rest are in stock.
      const stock = isLast ? SOLD_OUT : index === 0 && variant === 0 ? BACK_SOON : IN_STOCK;
      // Pack sizes follow both positions: 100 and 200 gm in the first item, 1100 and 2200 gm in
      // the last.
      return {
        ...signedSku(sku, `${(index + 1) * (variant + 1) * 100} gm`, price, stock),
        discountInfo: { value: `${discount}% off`, highlighted: true },
        tag: 'Fresh',
      };
    });
    // The default is the second SKU, so the first item opens on a variant in stock. All items
    // share one `variantSkus` array, and a change made through one would show in the others.
    return {
      itemId,
      defaultSku: SIGNED_SKU_IDS[1]!,
      variantSkus: SIGNED_SKU_IDS,
      skuData: byId(variants, ({ skuId }) => skuId),
    };
  }),
  ({ itemId }) => itemId,
);
