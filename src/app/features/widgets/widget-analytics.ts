/**
 * Holds the names under which views and clicks of widgets are reported, for components to read
 * from one table. `event` pairs the object's name with the event's, in that order; both are plain
 * strings, so the compiler won't notice when they are swapped. The attribute names serve as
 * computed keys in the objects that components build, such as the ids of a group's widgets.
 */
const event = (OBJECT_NAME: string, EVENT_NAME: string) => ({ OBJECT_NAME, EVENT_NAME });

/**
 * Event names may repeat: both mastheads and the story widget send `story_widget_impression` and
 * differ by object name. `as const` keeps the attribute names as literal types, so
 * `[ATTRIBUTES.AUTOSCROLL]` gives a typed `autoscroll` member; the pairs from `event` stay plain
 * strings.
 */
export const WIDGET_ANALYTICS = {
  CLICK: {
    HEADER_SEARCH_BUTTON: event('search_button', 'search_button_click'),
    EXPLORE_ALL_CLICK: event('explore_all', 'button_click'),
    EXPLORE_ALL_CATEGORY_CLICK: event('explore_all_category', 'button_click'),
    BANNER_IMPRESSION: event('featured_item', 'item_widget_click'),
    MASTHEAD_CTA_CLICK: event('masthead_cta', 'masthead_cta_click'),
  },
  IMPRESSION: {
    MASTHEAD: event('mast_head', 'story_widget_impression'),
    MASTHEAD_V2: event('mast_head_v2', 'story_widget_impression'),
    FEATURED_COLLECTIONS: event('col_widget', 'widget_impression'),
    FEATURED_CATEGORIES: event('cat_widget', 'widget_impression'),
    WIDGET_OF_WIDGETS: event('wow_widget', 'widget_impression'),
    COLLECTION_TILE: event('col_tile_widget', 'widget_impression'),
    PRODUCT_TILE_CAROUSEL: event('product_tile_widget', 'widget_impression'),
    FEATURED_PRODUCTS: event('product_featured_widget', 'widget_impression'),
    COLLAPSIBLE_IMAGE: event('banner', 'widget_impression'),
    STORY_WIDGET: event('story_widget', 'story_widget_impression'),
    BANNER_IMPRESSION: event('featured_item', 'item_widget_impression'),
    RECOMMENDED_TOP_PRODUCT_TILE_CAROUSEL: event(
      'recommended_top_product_tile_widget',
      'widget_impression',
    ),
    PRODUCT_LARGE_TILE_CAROUSEL: event('reorder_widget', 'widget_impression'),
    REORDER_PRODUCT_TILE_CAROUSEL: event('reorder_widget', 'widget_impression'),
  },
  ATTRIBUTES: {
    WIDGET_ID: 'widget_id',
    TYPE_OF_COL: 'type_of_col',
    ASSOCIATED_ITEM_IDS: 'associated_item_ids',
    ASSOCIATED_SKU_IDS: 'associated_sku_ids',
    ASSOCIATED_WIDGET_IDS: 'associated_widget_ids',
    ASSOCIATED_CAT_IDS: 'associated_cat_ids',
    ASSOCIATED_SUBCAT_IDS: 'associated_subcat_ids',
    AUTOSCROLL: 'autoscroll',
  },
  ATTRIBUTE_VALUES: {
    COLLECTION_OF_COLLECTIONS: 'collection_of_collections',
    COLLECTION: 'collection',
    PRODUCT: 'product',
  },
} as const;
