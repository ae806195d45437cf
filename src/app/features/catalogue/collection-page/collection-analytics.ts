/**
 * Holds the names under which collection events are sent, with object names under IMPRESSION and
 * event names under EVENT_NAME. The "as const" keeps each value a literal type.
 */
export const COLLECTION_ANALYTICS = {
  IMPRESSION: { WIDGET_NAME: 'widget', SHARE_BUTTON: 'collection_share_button' },
  EVENT_NAME: {
    WIDGET_NAME: 'widget_impression',
    SHARE_SUCCESSFUL: 'collection_share_successful',
    SHARE_FAILED: 'collection_share_failed',
    SHARE_BUTTON: 'share_button',
  },
} as const;

/**
 * The shelf animation is one object but three events: seen, clicked and swiped.
 */
export const COLLECTION_SUB_CATEGORY_ANALYTICS = {
  IMPRESSION: {
    SUB_CAT: 'sub_category',
    HORIZONTAL_SUBCATEGORY_ANIMATION: 'horizontal_subcategory_animation',
  },
  EVENT_NAME: {
    SUB_CAT: 'subcategory_impressions',
    HORIZONTAL_SUBCATEGORY_ANIMATION_IMPRESSION: 'horizontal_subcategory_animation_impression',
    HORIZONTAL_SUBCATEGORY_ANIMATION_CLICK: 'horizontal_subcategory_animation_click',
    HORIZONTAL_SUBCATEGORY_ANIMATION_SWIPE: 'horizontal_subcategory_animation_swipe',
  },
} as const;
