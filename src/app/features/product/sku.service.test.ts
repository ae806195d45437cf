/*
 * Pins the rules of `SkuService` with small hand-made products, tiles and widgets. The service
 * needs no injected parts, so one plain instance serves all the tests. The builders below give
 * each test only the fields that its rule looks at.
 */
import { describe, expect, test } from 'vitest';
import { ItemType, type Widget, type WidgetItem } from '../widgets/widget.records';
import type { ProductItem, ProductSku } from '../goods/goods.records';
import { SkuService } from './sku.service';

const skus = new SkuService();

/**
 * `more` is spread last, so what a test passes replaces the defaults.
 */
const sku = (skuId: number, more: Partial<ProductSku> = {}): ProductSku => ({
  skuId,
  itemId: 1,
  skuName: 'Milk',
  variantUnit: '500 ml',
  pricingInfo: { unitMrp: 30, unitPrice: 28 },
  ...more,
});
const soldOut = { oosInfo: { outOfStock: true, nextAvailableDate: null } };
/**
 * The usual variant is fixed at 1, so an item needs a variant 1 for the fallback to find anything.
 */
const item = (...variants: ProductSku[]): ProductItem => ({
  itemId: 1,
  defaultSku: 1,
  variantSkus: variants.map(({ skuId }) => skuId),
  skuData: Object.fromEntries(variants.map((variant) => [variant.skuId, variant])),
});
const tile = (itemType: WidgetItem['itemType'], entityId?: number): WidgetItem => ({
  itemId: entityId ?? 0,
  itemType,
  itemData: { entityId },
});
const widget = (widgetType: string, widgetData: Widget['widgetData']): Widget => ({
  widgetId: 1,
  widgetType,
  rank: 1,
  widgetData,
});

describe('the variant that a tile shows', () => {
  // The usual variant is sold out too, which shows that the fallback is taken without a look at
  // its stock.
  const milk = item(sku(1, soldOut), sku(2), sku(3, soldOut));

  // Variant 2 is in stock and wins. Variant 3 is sold out and 9 isn't in the item, so both end at
  // variant 1.
  test.each([
    ['nothing asked for', undefined, 1],
    ['the preferred one', 2, 2],
    ['a preferred one that is sold out', 3, 1],
    ['a preferred one of another item', 9, 1],
  ])('outside the cart, %s', (_case, preferred, shown) => {
    expect(skus.getDefaultSkuDataFromItem(milk, preferred)?.skuId).toBe(shown);
  });

  // A single variant in the cart is shown even when sold out, as 3 is. With 2 and 3 both there,
  // neither stands for the item and the usual one is shown.
  test.each([
    [[3], 3],
    [[2, 3], 1],
  ])('with %j in the cart', (inCart, shown) => {
    expect(skus.getSelectedSkuWhenItemInCart(milk, inCart)?.skuId).toBe(shown);
  });
});

// An empty discount object is truthy, so it counts as a discount, yet it holds nothing to strike a
// price with.
test('a discount without a value strikes no price', () => {
  const empty = sku(1, { discountInfo: {} as ProductSku['discountInfo'] });
  expect([skus.isProductDiscounted(empty), skus.shouldShowStrikePrice(empty)]).toEqual([
    true,
    false,
  ]);
  expect(skus.isProductDiscounted(sku(1, { discountInfo: null }))).toBe(false);
});

// The caller's `unit_price` of 1 gives way to the product's 28, while `widget_id` has no
// counterpart and stays.
test('analytics describe the product as it is, whatever the caller adds', () => {
  const traits = skus.getSkuImpressionAttributeMap(item(sku(1)), sku(1, soldOut), {
    widget_id: '7',
    unit_price: 1,
  });
  expect(traits).toMatchObject({
    widget_id: '7',
    unit_price: 28,
    item_id: '1',
    sold_out_flag: 1,
    sku_variant_available_flag: 1,
    next_available_date: null,
  });
  // Stock info that is missing gives an empty date, unlike the explicit null above.
  expect(skus.getSkuImpressionAttributeMap(undefined, sku(1))).toMatchObject({
    next_available_date: '',
    sku_variant_available_flag: 0,
  });
});

test('products that a page names but does not bring are left out, in nested widgets too', () => {
  const items = [
    tile(ItemType.ITEM, 1),
    tile(ItemType.ITEM, 2),
    tile(ItemType.SKU, 1),
    tile(ItemType.SKU, 2),
    tile(ItemType.ITEM),
    tile(ItemType.IMAGE, 2),
  ];
  const page = {
    widgets: [
      widget('widgetOfWidgets', { widgets: [widget('productTileCarousel', { items })] }),
      widget('reorderProductTileCarousel', { items }),
      widget('productSection', { items: [tile(ItemType.SKU, 2)] }),
    ],
    skuData: { 1: sku(1) },
    itemData: { 1: item(sku(1)) },
  };
  const before = structuredClone(page);
  const { widgets } = skus.filterMissingProductsFromHome(page);

  // Item 2 and SKU 2 have no data on the page and go. The tile without an entity id and the image
  // stay, as neither names a product that could be missing.
  const left = [items[0], items[2], items[4], items[5]];
  expect(widgets[0]?.widgetData.widgets?.[0]?.widgetData.items).toEqual(left);
  // The reorder carousel keeps its tiles, even those without data.
  expect(widgets[1]?.widgetData.items).toEqual(items);
  // A widget that loses its last tile stays in the page with an empty list.
  expect(widgets[2]?.widgetData.items).toEqual([]);
  // The page passed in must come out unchanged; the filter answers with a copy where it drops
  // something.
  expect(page).toEqual(before);
  expect(skus.filterMissingProductsFromHome({}).widgets).toEqual([]);
});

test('both tiles of a grid row keep the room for a proposition, or neither does', () => {
  const skuData = { 1: sku(1), 2: sku(2), 3: sku(3, { productProposition: 'Rich in iron' }) };
  const grid = widget('productSection', { items: [1, 2, 3].map((id) => tile(ItemType.SKU, id)) });
  const [shown] = skus.addLayoutPropsToProductGrid(
    { widgets: [grid], skuData },
    'productSection',
  ).widgets;
  const items = shown?.widgetData.items ?? [];
  const hidden = (list: WidgetItem[]) =>
    list.map(({ itemData }) => itemData.layoutMeta?.hideProposition);

  // Tiles 1 and 2 share a row without a proposition and hide the room for it; tile 3 has one and
  // keeps it.
  expect(hidden(items)).toEqual([true, true, false]);
  const filtered = items.filter((_item, index) => index !== 1);
  // Without the second tile, 1 moves into a row with 3, so both keep the room. The list before it
  // must not change with them.
  expect(hidden(skus.updateLayoutPropsOfProductGrid(filtered))).toEqual([false, false]);
  expect(hidden(items)).toEqual([true, true, false]);
});
