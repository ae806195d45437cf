/**
 * Fixed values that the order components share: the names of the two sections, an image size and
 * the names of analytics events. Components pick an entry of ORDERS_ANALYTICS and build the
 * attributes that go with it themselves. The const assertions keep the literal types, which the
 * section type is derived from.
 */
export const OrderSectionType = { PAST: 'past_orders', UPCOMING: 'upcoming_orders' } as const;
/**
 * The union 'past_orders' | 'upcoming_orders'. It shares its name with the constant, so one import
 * brings both value and type.
 */
export type OrderSectionType = (typeof OrderSectionType)[keyof typeof OrderSectionType];

export const NO_ORDERS_IMAGE_SIZE = { height: 212, width: 230 } as const;

/**
 * Clicks and impressions may use the same key for different events: PRODUCT_TILE is
 * 'sku_thumbnail_click' in one and 'sku_impressions' in the other. Many clicks share
 * 'button_click', so there OBJECT_NAME tells them apart. OBJECT_VALUE is present on a few entries
 * only.
 */
export const ORDERS_ANALYTICS = {
  CLICK: {
    ADD_ITEM: {
      EVENT_NAME: 'add_item_click',
      OBJECT_NAME: 'add_item',
      OBJECT_VALUE: 'upcoming_orders',
    },
    PRODUCT_TILE: { EVENT_NAME: 'sku_thumbnail_click', OBJECT_NAME: 'sku_image' },
    GET_HELP: { EVENT_NAME: 'button_click', OBJECT_NAME: 'get_help' },
    CANCEL_ITEM: { EVENT_NAME: 'button_click', OBJECT_NAME: 'cancel' },
    CANCEL_CONFIRM: { EVENT_NAME: 'button_click', OBJECT_NAME: 'confirm_cancel' },
    TIMELINE: { EVENT_NAME: 'accordion_click', OBJECT_NAME: 'delivery_status_accordion' },
    TIMELINE_IMAGE: { EVENT_NAME: 'button_click', OBJECT_NAME: 'view_image' },
    SUPPORT: { EVENT_NAME: 'accordion_click', OBJECT_NAME: 'support_ticket_accordion' },
    SUPPORT_ITEM: { EVENT_NAME: 'button_click', OBJECT_NAME: 'view_ticket' },
    ORDER_STATUS: { EVENT_NAME: 'button_click', OBJECT_NAME: 'order_status_component' },
    ORDER_STATUS_MODAL_BTN: {
      EVENT_NAME: 'button_click',
      OBJECT_NAME: 'order_status_confirmation',
    },
    DELIVERY_IMAGE_PRIMARY_FEEDBACK: {
      EVENT_NAME: 'button_click',
      OBJECT_NAME: 'delivery_image_feedback_selection',
    },
    DELIVERY_IMAGE_FEEDBACK_SUBMIT: {
      EVENT_NAME: 'button_click',
      OBJECT_NAME: 'submit',
      OBJECT_VALUE: 'delivery_image_feedback',
    },
    ALL_TRANSACTIONS: { EVENT_NAME: 'all_transactions_click', OBJECT_NAME: 'all_transactions' },
  },
  IMPRESSION: {
    PRODUCT_TILE: { EVENT_NAME: 'sku_impressions', OBJECT_NAME: 'sku_viewed' },
    TIMELINE: {
      EVENT_NAME: 'delivery_status_accordion_impression',
      OBJECT_NAME: 'delivery_status_accordion',
    },
    SUPPORT: {
      EVENT_NAME: 'support_ticket_accordion_impression',
      OBJECT_NAME: 'support_ticket_accordion',
    },
    DELIVERY_IMAGE: { EVENT_NAME: 'delivery_image_impression', OBJECT_NAME: 'delivery_image' },
  },
} as const;
