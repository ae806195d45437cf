/*
 * Two lookup tables turn a widget's type string into the component that draws it. The grouped
 * table is spread into the page table, so a line added to it can be drawn both inside a group and
 * on a page, while the six lines after the spread count for a page only; a repeated key there
 * would replace the grouped one. `widgetOfWidgets` is in neither table, because its component
 * imports the grouped table and listing it here would make the two modules import each other.
 */
import type { Type } from '@angular/core';
import { CategoryWidget } from '../category-widget/category-widget';
import { CollapsibleImageWidget } from '../collapsible-image-widget/collapsible-image-widget';
import { CollectionTile } from '../collection-tile/collection-tile';
import { FeaturedCategories } from '../featured-categories/featured-categories';
import { FeaturedCollections } from '../featured-collections/featured-collections';
import { FeaturedProducts } from '../featured-products/featured-products';
import { Masthead } from '../mastheads/masthead';
import { MastheadV2 } from '../mastheads/masthead-v2';
import { MiniMasthead } from '../mastheads/mini-masthead';
import { InFocusWidget } from '../product-carousels/in-focus-widget';
import { ProductLargeTileCarousel } from '../product-carousels/product-large-tile-carousel';
import { ProductTileCarousel } from '../product-carousels/product-tile-carousel';
import { RecommendedTopProductTileCarousel } from '../product-carousels/recommended-top-product-tile-carousel';
import { ReorderProductTileCarousel } from '../product-carousels/reorder-product-tile-carousel';
import { RecentSearchesWidget } from '../recent-searches-widget/recent-searches-widget';
import { StoryWidget } from '../story-widget/story-widget';
import { TrendingSearchesWidget } from '../trending-searches-widget/trending-searches-widget';

/**
 * Keys are plain strings because a widget may carry a type that has no line; `get` then gives
 * undefined, which callers must handle. `Type<unknown>` lets components with different inputs
 * share a table, so the compiler doesn't check which inputs they take.
 */
type WidgetComponents = Map<string, Type<unknown>>;

/** Widget type to its component, for what may also stand inside a group of widgets. */
export const GROUPED_WIDGET_COMPONENTS: WidgetComponents = new Map<string, Type<unknown>>([
  ['header', Masthead],
  ['simpleCarousel', FeaturedCollections],
  ['tileGridCarousel', FeaturedCategories],
  ['tileCarousel', CollectionTile],
  ['grid', FeaturedProducts],
  ['stories', StoryWidget],
  ['collapsibleImage', CollapsibleImageWidget],
  ['productTileCarousel', ProductTileCarousel],
  ['l2ProductTileCarousel', InFocusWidget],
  ['recentSearches', RecentSearchesWidget],
  ['trendingSearches', TrendingSearchesWidget],
]);

/** The same for what stands on a page. A type without a line draws nothing. */
export const WIDGET_COMPONENTS: WidgetComponents = new Map<string, Type<unknown>>([
  ...GROUPED_WIDGET_COMPONENTS,
  ['miniHeader', MiniMasthead],
  ['headerV2', MastheadV2],
  ['categorySection', CategoryWidget],
  ['reorderProductTileCarousel', ReorderProductTileCarousel],
  ['productLargeTileCarousel', ProductLargeTileCarousel],
  ['recommendedTopProductTileCarousel', RecommendedTopProductTileCarousel],
]);
