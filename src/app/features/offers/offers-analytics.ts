const COUPON = 'coupon_code';

export const OFFERS_ANALYTICS = {
  CLICK: {
    COUPON_TILE_CLICK: { EVENT_NAME: 'offer_coupon_click', OBJECT_NAME: 'apply_coupon' },
    COUPON_INPUT_BOX_CLICK: { EVENT_NAME: 'offer_text_box_click', OBJECT_NAME: 'offer_text_box' },
    VIEW_PRODUCTS_CLICK: { EVENT_NAME: 'view_products_button_click', OBJECT_NAME: COUPON },
    COPY_COUPON_CLICK: { EVENT_NAME: 'copy_coupon_button_click', OBJECT_NAME: COUPON },
    ACCORDING_CLICK: { EVENT_NAME: 'accordion_click', OBJECT_NAME: 'terms_and_conditions' },
  },
  IMPRESSION: {
    COUPON_TILE_IMPRESSION: { EVENT_NAME: 'offer_coupon_impression', OBJECT_NAME: 'offer_viewed' },
  },
} as const;
