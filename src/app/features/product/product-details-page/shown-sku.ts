import { StoryType } from '../../../shared/stories/story.records';
import type { ProductSection, ProductVariantDetails } from '../product-details.records';
import type { ProductItem, ProductSku } from '../../goods/goods.records';
import type { ProductRecords } from './loaded-product';

/** A SKU with what the page tells of it beyond its record. */
export type ShownSku = Omit<ProductSku, 'media'> & ProductVariantDetails;

/** One pack size to choose. */
export interface VariantInfo {
  id: number;
  unit: string;
  unitPrice?: number;
  discountInfo?: ProductSku['discountInfo'];
  selected: boolean;
  /** In the cart. */
  quantity: number;
  isOOS: boolean;
  oosBtnInfo?: { title?: string; subtitle?: string };
}

/** The first of the ids that the product still has. */
export function firstHeld(
  item: ProductItem | undefined,
  ...skuIds: (number | undefined)[]
): number | undefined {
  return skuIds.find((skuId) => skuId && item?.skuData[skuId]);
}

export function shownSku({ item, pageData }: ProductRecords, skuId = 0): ShownSku | undefined {
  const sku = item?.skuData[skuId];
  // The record's own pictures are for tiles; they stand in where the page brings none.
  const media = pageData ? sku?.media?.map(({ path }) => ({ path, type: StoryType.IMAGE })) : [];
  return sku && { ...sku, media, ...pageData?.variants?.[skuId] };
}

export function sectionsOf(
  { pageData, widgetDataDict }: ProductRecords,
  skuId = 0,
): ProductSection[] {
  const ids = pageData?.variants?.[skuId]?.widgetIds ?? [];
  return ids.flatMap((id) => widgetDataDict?.[id] ?? []);
}

export function variantsOf(
  item: ProductItem | undefined,
  shownId: number | undefined,
  quantityOf: (skuId: number) => number,
): VariantInfo[] {
  return (item?.variantSkus ?? []).flatMap((id) => {
    const sku = item?.skuData[id];
    if (!sku) return [];
    return {
      id,
      unit: sku.variantUnit,
      unitPrice: sku.pricingInfo?.unitPrice,
      discountInfo: sku.discountInfo,
      selected: id === shownId,
      quantity: quantityOf(id),
      isOOS: sku.oosInfo?.outOfStock ?? false,
      oosBtnInfo: sku.oosInfo?.btnInfo,
    };
  });
}
