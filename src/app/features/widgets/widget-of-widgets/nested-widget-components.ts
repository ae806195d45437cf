import { CollapsibleImageWidget } from '../collapsible-image-widget/collapsible-image-widget';
import { FeaturedProducts } from '../featured-products/featured-products';
import { CollectionTile } from '../collection-tile/collection-tile';
import { FeaturedCategories } from '../featured-categories/featured-categories';
import { FeaturedCollections } from '../featured-collections/featured-collections';
import { Masthead } from '../mastheads/masthead';
import type { WidgetComponents } from '../registry/widget-registry';
import { StoryWidget } from '../story-widget/story-widget';

/** The widgets that may also stand inside a group of widgets. */
export const NESTED_WIDGET_COMPONENTS: WidgetComponents = {
  header: Masthead,
  simpleCarousel: FeaturedCollections,
  tileGridCarousel: FeaturedCategories,
  tileCarousel: CollectionTile,
  productTileCarousel: null,
  grid: FeaturedProducts,
  stories: StoryWidget,
  recentSearches: null,
  l2ProductTileCarousel: null,
  trendingSearches: null,
  collapsibleImage: CollapsibleImageWidget,
};
