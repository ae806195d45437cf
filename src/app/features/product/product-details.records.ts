import type { Story } from '../../shared/stories/story.records';
import type { ItemDict, SkuDict } from '../goods/goods.records';

export const ProductDetailsStatus = {
  IDLE: 'idle',
  FETCHING_PRODUCT_DETAILS: 'fetching_product_details',
} as const;
export type ProductDetailsStatus = (typeof ProductDetailsStatus)[keyof typeof ProductDetailsStatus];

export interface ProductMedia extends Story {
  path: string;
  /** The preview of a video. */
  thumbnail?: string;
}

/** A line above the footer's button, in pieces. */
export interface MarqueeText {
  icon: string;
  texts: { text: string; highlighted?: boolean }[];
}

/** What the page shows of a variant beyond its SKU record. */
export interface ProductVariantDetails {
  media?: ProductMedia[];
  urgencyInfo?: string;
  freshnessInfo?: string[];
  ctaInfo?: { text?: string; disable?: boolean; labels?: MarqueeText[] };
  /** The sections to show, in order. */
  widgetIds?: string[];
}

/** One entry of a section; its type decides what `itemData` holds. */
export interface ProductInfoItem {
  itemType: string;
  itemData: Record<string, unknown>;
}

export interface ProductSection {
  widgetId: number;
  widgetType: string;
  widgetData: { title?: string; items?: ProductInfoItem[] };
}

export interface ProductDetailsPageData {
  defaultSku?: number;
  variants?: Record<string, ProductVariantDetails>;
}

export interface ProductDetailsResponse {
  pageData?: ProductDetailsPageData | null;
  widgetDataDict?: Record<string, ProductSection> | null;
  itemData?: ItemDict | null;
  skuData?: SkuDict;
}

export interface ProductDetailsState {
  /** Whose page it is. */
  itemId: string;
  pageData: ProductDetailsPageData | null;
  widgetDataDict: Record<string, ProductSection> | null;
  currentState: ProductDetailsStatus;
  error: unknown;
}
