/*
 * Describes a catalogue page as data: a page holds widgets, a widget holds its data, and the data
 * holds items or further widgets. SKU and item records travel beside the widgets in the response.
 * These are compile-time shapes that check nothing at run time, so code that reads them needs a
 * fallback for each optional member.
 */
import type { EntityType } from '../../core/constants/widgets';
import type { NavigationTarget } from '../../core/navigation/navigation-target';
import type { ItemDict, SkuDict } from '../goods/goods.records';

/**
 * A line here doesn't make a type drawable; that takes one in the component tables. `masthead` and
 * `autoSuggestions`, for example, have none there.
 */
export const WidgetType = {
  WIDGET_OF_WIDGETS: 'widgetOfWidgets',
  SIMPLE_CAROUSEL: 'simpleCarousel',
  TILE_GRID_CAROUSEL: 'tileGridCarousel',
  TILE_CAROUSEL: 'tileCarousel',
  PRODUCT_TILE_CAROUSEL: 'productTileCarousel',
  L2_PRODUCT_TILE_CAROUSAL: 'l2ProductTileCarousel',
  STORIES: 'stories',
  GRID: 'grid',
  MASTHEAD: 'masthead',
  HEADER: 'header',
  HEADER_V2: 'headerV2',
  MINI_HEADER: 'miniHeader',
  RECENT_SEARCHES: 'recentSearches',
  TRENDING_SEARCHES: 'trendingSearches',
  AUTO_SUGGESTIONS: 'autoSuggestions',
  PRODUCT_GRID_WITH_FILTERS: 'productSection',
  COLLAPSIBLE_IMAGE: 'collapsibleImage',
  L1_CATEGORIES_WIDGET: 'l1CategoriesWidget',
  SEARCH_RECOMMENDED_COLLECTION: 'recommendedCollection',
  SEARCH_RECOMMENDED_PRODUCT: 'recommendedProduct',
  SEARCH_ALTERNATE_PRODUCT_SECTION: 'alternateProductSection',
  CATEGORY_SECTION: 'categorySection',
  RECOMMENDED_TOP_PRODUCT_TILE_CAROUSEL: 'recommendedTopProductTileCarousel',
  PRODUCT_LARGE_TILE_CAROUSEL: 'productLargeTileCarousel',
  REORDER_PRODUCT_TILE_CAROUSEL: 'reorderProductTileCarousel',
} as const;
/**
 * The union of the values, not of the keys: `grid` fits, `GRID` doesn't.
 */
export type WidgetType = (typeof WidgetType)[keyof typeof WidgetType];

/**
 * Mind two similar keys: `IMAGE` stands for `imageTile`, but `IMAGE_TILE` for `imageWithTextTile`.
 */
export const ItemType = {
  SKU: 'skuTile',
  ITEM: 'itemTile',
  IMAGE: 'imageTile',
  VIDEO: 'videoTile',
  RECENT_SEARCH: 'recentSearchTile',
  AUTO_SUGGESTION: 'autoSuggestionTile',
  TRENDING_SEARCH: 'trendingSearchTile',
  IMAGE_TILE: 'imageWithTextTile',
  ITEMIZED_SKU_TILE: 'itemizedSkuTile',
} as const;
export type ItemType = (typeof ItemType)[keyof typeof ItemType];

export interface WidgetItemData {
  /** A SKU or an item id, as `entityType` says. */
  entityId?: number;
  entityType?: EntityType;
  url?: string;
  videoUrl?: string;
  image?: string;
  header?: string;
  title?: string;
  subtitle?: string;
  ctaInfo?: { target?: NavigationTarget; [member: string]: unknown };
  /**
   * May be null as well as absent, unlike the `target` of `WidgetData`.
   */
  target?: NavigationTarget | null;
  filterTags?: string[];
  searchTerm?: string;
  defaultSkuId?: number;
  /** Worked out on the device, so that neighbours in a grid row align. */
  layoutMeta?: { hideProposition: boolean; propositionExists: boolean };
}

export interface WidgetItem {
  itemId: number;
  itemType: ItemType;
  itemData: WidgetItemData;
}

/** Which members are filled depends on the kind of the widget. */
export interface WidgetData {
  title?: string;
  subtitle?: string;
  header?: string;
  items?: WidgetItem[];
  /**
   * Filled for a group. The type allows groups within groups, but the grouped component table has
   * no line to draw them.
   */
  widgets?: Widget[];
  /**
   * Keys are in camel case, as in `backgroundColor`, which a group reads for its widgets.
   */
  style?: Record<string, string>;
  autoscroll?: boolean;
  target?: NavigationTarget;
  ctaInfo?: { target?: NavigationTarget };
  url?: string;
  filters?: string[];
  banner?: { mediaUrl: string };
  chip?: {
    text?: string;
    textColor?: string;
    highlightedText?: string;
    highLightedTextColor?: string;
    backgroundColor?: string;
  };
  image?: string;
  entityId?: number;
  entityType?: EntityType;
}

/**
 * Don't count on `widgetId` being unique in a list; the group's test has the same id twice.
 */
export interface Widget {
  widgetId: number;
  /** Usually a `WidgetType`; kinds that a newer server adds are not drawn. */
  widgetType: string;
  rank: number;
  widgetData: WidgetData;
}

/**
 * `PageData` types the page's own part and is an open record unless the caller names a shape. A
 * response may lack any of the members, `widgets` included.
 */
export interface CataloguePageResponse<PageData = Record<string, unknown>> {
  pageData?: PageData;
  widgets?: Widget[];
  skuData?: SkuDict;
  itemData?: ItemDict;
}
