import type { Type } from '@angular/core';

/** The widgets that may also stand inside a group of widgets. */
export const NESTED_WIDGET_COMPONENTS: Readonly<Record<string, Type<unknown> | null>> = {
  header: null,
  simpleCarousel: null,
  tileGridCarousel: null,
  tileCarousel: null,
  productTileCarousel: null,
  grid: null,
  stories: null,
  recentSearches: null,
  l2ProductTileCarousel: null,
  trendingSearches: null,
  collapsibleImage: null,
};
