import type { Widget } from '../widgets/widget.records';
import type { ItemDict, SkuDict } from './product.records';

export const ProductDetailsStatus = {
  IDLE: 'idle',
  FETCHING_PRODUCT_DETAILS: 'fetching_product_details',
} as const;
export type ProductDetailsStatus = (typeof ProductDetailsStatus)[keyof typeof ProductDetailsStatus];

/** What the page shows of a variant beyond its SKU record. */
export interface ProductVariantPage {
  media?: { type: 'image' | 'video'; path: string; thumbnail?: string }[];
  urgencyInfo?: string;
  freshnessInfo?: string[];
  ctaInfo?: {
    text?: string;
    disable?: boolean;
    labels?: { icon: string; texts: { text: string; highlighted?: boolean }[] }[];
  };
  widgetIds?: string[];
}

export interface ProductDetailsPageData {
  defaultSku?: number;
  variants?: Record<string, ProductVariantPage>;
}

export interface ProductDetailsResponse {
  pageData: ProductDetailsPageData;
  widgetDataDict: Record<string, Widget>;
  itemData?: ItemDict;
  skuData?: SkuDict;
}

export interface ProductDetailsState {
  pageData: ProductDetailsPageData | null;
  widgetDataDict: Record<string, Widget> | null;
  currentState: ProductDetailsStatus;
  error: unknown;
}
