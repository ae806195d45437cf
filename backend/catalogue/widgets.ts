/*
 * Defines the shape of a page of widgets and the small builders for its tiles and link targets.
 * Tiles carry only an entity id and type, not the product itself. cataloguePage goes through the
 * finished widgets, looks those ids up in the catalogue and puts the matching records beside them.
 * Build all widgets before calling it, because a tile added later would have no record.
 */
import type { Catalogue, Product, ProductItem, ProductSku } from './products.ts';

export interface Target {
  type: string;
  label?: string;
  data?: { targetId?: number; subTargetId?: number; queryParams?: Record<string, unknown> };
}

export interface WidgetItem {
  itemId: number;
  itemType: string;
  itemData: Record<string, unknown>;
}

/**
 * Widgets may hold further widgets, which is why cataloguePage walks them recursively. Other
 * fields are free and pass through unread.
 */
export interface WidgetData {
  items?: WidgetItem[];
  widgets?: Widget[];
  [field: string]: unknown;
}

export interface Widget {
  widgetId: number;
  widgetType: string;
  rank: number;
  widgetData: WidgetData;
}

/** A widget before it has its place on a page. */
export type Part = [widgetType: string, widgetData: WidgetData];

export interface CataloguePage {
  pageData: Record<string, unknown>;
  widgets: Widget[];
  skuData: Record<string, ProductSku>;
  itemData: Record<string, ProductItem>;
}

/**
 * The rank is simply the id, so the number a caller chooses sets both.
 */
export const widget = (widgetId: number, widgetType: string, widgetData: WidgetData): Widget => ({
  widgetId,
  widgetType,
  rank: widgetId,
  widgetData,
});

/**
 * The cast relies on item.defaultSku being a key of skuData. The stock code ensures this by giving
 * every item a first SKU numbered itemId * 10 + 1.
 */
export const defaultSku = ({ item }: Product): ProductSku =>
  item.skuData[item.defaultSku] as ProductSku;

export const toCategory = (categoryId: number, subCategoryId?: number): Target => ({
  type: 'category-detail',
  data: {
    targetId: categoryId,
    subTargetId: subCategoryId,
    queryParams: subCategoryId ? { subCategoryId } : {},
  },
});

export const toCollection = (targetId: number, label?: string): Target => ({
  type: 'collection',
  label,
  data: { targetId },
});

export const toSearch = (searchTerm: string): Target => ({
  type: 'searchResults',
  data: { queryParams: { searchTerm } },
});

/** Entries for whole products, whose tiles offer the choice of variants. */
export const itemTiles = (products: Product[]): WidgetItem[] =>
  products.map(({ item: { itemId }, tags }) => ({
    itemId,
    itemType: 'itemTile',
    itemData: { entityId: itemId, entityType: 'item', target: toProduct(itemId), filterTags: tags },
  }));

/** Entries for one pack size of each product. */
export const skuTiles = (products: Product[], itemType = 'skuTile'): WidgetItem[] =>
  products.map(({ item: { itemId, defaultSku: skuId }, tags }) => ({
    itemId: skuId,
    itemType,
    itemData: { entityId: skuId, entityType: 'sku', target: toProduct(itemId), filterTags: tags },
  }));

/**
 * Declared below its users, which works because they call it only once the module has loaded.
 */
const toProduct = (targetId: number): Target => ({ type: 'pdp', data: { targetId } });

/** A page with the records of every product that its widgets name. */
export function cataloguePage(
  { items, skus }: Catalogue,
  pageData: Record<string, unknown>,
  widgets: Widget[],
): CataloguePage {
  const page: CataloguePage = { pageData, widgets, skuData: {}, itemData: {} };
  // Follows nested widgets first, then the tiles of this one. Records are keyed by id, so a
  // product named by several widgets is stored once.
  const collect = ({ widgetData }: Widget): void => {
    widgetData.widgets?.forEach(collect);
    for (const { itemData } of widgetData.items ?? []) {
      // A tile without an entityId, such as a search term, gives NaN, which neither map holds, so
      // it is passed over.
      const id = Number(itemData['entityId']);
      const sku = skus.get(id);
      const product = items.get(id);
      // The id is looked up in both maps, and entityType decides which record counts. An id the
      // catalogue does not know is left out without an error.
      if (itemData['entityType'] === 'sku' && sku) page.skuData[id] = sku;
      if (itemData['entityType'] === 'item' && product) page.itemData[id] = product.item;
    }
  };
  widgets.forEach(collect);
  return page;
}
