/**
 * Gathers the object and event names used for tracking on the product page, sorted into clicks and
 * impressions, so that components pick an entry and need not spell the strings. Some entries share
 * an event name and differ only by object: plus and minus both send quantity_change_click.
 */
const event = (OBJECT_NAME: string, EVENT_NAME: string) => ({ OBJECT_NAME, EVENT_NAME });

/**
 * The const assertion makes the table read-only, but the pairs built by the helper are typed as
 * plain strings.
 */
export const PRODUCTS_DETAILS_ANALYTICS_CONSTANTS = {
  CLICK: {
    BACK: event('back_button', 'button_click'),
    SHARE: event('pdp_share_button', 'share_button'),
    THUMBNAIL: event('pdp_thumbnail', 'thumbnail_click'),
    SKU_VARIANT: event('sku_variant', 'sku_variant_click'),
    CONTINUE_TO_SHOP: event('continue_to_shop', 'button_click'),
    QUANTITY_CHANGE_PLUS: event('sku_quantity_plus', 'quantity_change_click'),
    QUANTITY_CHANGE_MINUS: event('sku_quantity_minus', 'quantity_change_click'),
    SWIPE: event('pdp_thumbnail_swipe', 'swipe'),
    ADD_TO_CART: event('add_to_cart', 'add_to_cart_click'),
  },
  IMPRESSION: {
    PAGE: event('product_details_page', 'screen_view'),
    STORY: event('story_widget', 'story_widget_impression'),
    WIDGET: event('pd_widget', 'widget_impression'),
    VIDEO: event('pdp_video', 'video_impression'),
    MARQUEE: event('marquee', 'marquee_impression'),
    SKU: event('sku_viewed', 'sku_impressions'),
    SHARE: event('pdp_share_button', 'button_click'),
  },
  EVENT_NAME: {
    SHARE_SUCCESSFUL: 'pdp_share_successful',
    SHARE_FAILED: 'pdp_share_failed',
  },
} as const;
