/**
 * Holds the fixed measures that the widgets share, as plain numbers for calculation and, in one
 * case, as ready-made styles. They are read-only constants, and some depend on each other, so a
 * change to one may call for a change to its neighbours.
 */
export const HOME_HEADER_LAYOUT = {
  fullHeaderHeight: 155,
  headerSearchHeight: 52,
  stickyHeaderHeight: 52,
  stickyHeaderFallbackWidth: 400,
  mastheadHeight: 380,
  miniMastheadHeight: 189,
  mastheadV2Height: 328,
  toggleStickyHeaderPanDownDistance: 20,
  toggleStickyHeaderPanUpDistance: 200,
  hideStoryElementsDistance: 50,
  toggleHeaderAnimationDistance: 375,
  toggleMiniHeaderAnimationDistance: 185,
  headerWrapperEndDistance: 5,
  headerSearchIconEndDistance: 8,
  hideHeaderDistance: 200,
} as const;

/**
 * Sizes appear both as styles and as numbers, and the two must agree. The padded width is the 150
 * of the tile plus 16.
 */
export const FEATURED_CATEGORIES_LAYOUT = {
  oddStyle: { width: '150px', height: '150px' },
  evenStyle: { width: '150px', height: '200px' },
  oddHeight: 150,
  evenHeight: 200,
  width: 150,
  widthWithPadding: 166,
} as const;

export const FEATURED_PRODUCTS_LAYOUT = {
  tileHeight: 225,
  tileWidth: 150,
  tileGutterSpacing: 58,
} as const;

export const COLLECTION_TILE_IMAGE_SIZE = { height: 75, width: 100 } as const;

/**
 * The timer is in milliseconds: it is how long a picture stays before the slider moves on.
 */
export const FEATURED_COLLECTIONS_LAYOUT = {
  height: 330,
  width: 250,
  sliderTrackerWidth: 48,
  fillerWidth: 20,
  autoscrollTimer: 2500,
} as const;

/**
 * At full size 2.3 tiles of 180 take 414 px, the width from which carouselScale stops shrinking
 * them.
 */
export const PRODUCT_TILE_CAROUSEL_LAYOUT = {
  width: 180,
  numberOfVisibleTilePerView: 2.3,
} as const;

/** An item of the story widget is as high as the column is wide, times this. */
export const STORY_WIDGET_LAYOUT = { ASPECT_RATIO: 1.11 } as const;

export const CART_BENEFIT_IMAGE_WIDTH = 328;
export const CART_BENEFIT_IMAGE_MARGIN = 32;

/** About what `product-rows` works out on a phone 390 px wide. */
export const VIRTUAL_SCROLL_TILE_HEIGHTS = {
  TILE_HEIGHT_WITH_PROP: 449,
  TILE_HEIGHT_WITHOUT_PROP: 405,
} as const;
