/** One sellable variant of a product. */
export interface ProductSku {
  skuId: number;
  itemId: number;
  skuName: string;
  variantUnit: string;
  brand?: { brandId: number; brandName: string };
  /** Name of the diet mark's icon. */
  dietary?: string;
  /** The first entry is the primary image. */
  media?: { path: string }[];
  /** Missing while a variant has no price. */
  pricingInfo?: { unitPrice: number; unitMrp: number };
  discountInfo?: { value: string; suffix: string; highlighted: boolean } | null;
  oosInfo?: {
    outOfStock: boolean;
    nextAvailableDate: string | null;
    btnInfo?: { title: string; subtitle: string };
  };
  /** Limits of one cart line. */
  quantity?: { min: number; max: number };
  tag?: string;
  source?: string;
  productProposition?: string;
}

/** A product with its variants. */
export interface ProductItem {
  itemId: number;
  defaultSku: number;
  /** Every variant, in display order. */
  variantSkus: number[];
  skuData: Record<string, ProductSku>;
}

export type SkuDict = Record<string, ProductSku>;
export type ItemDict = Record<string, ProductItem>;

export interface ProductState {
  skuDict: SkuDict;
  itemDict: ItemDict;
  /** Refresh results merged so far; the short refresh loader watches it. */
  cronUpdateCounter: number;
  variantModalItemId?: number | null;
}
