/** A server nudge may carry any other text. */
export const NudgeType = {
  REORDER_ON_ORDERS_NAV_ITEM: 'reorder_on_orders_nav_item',
  REORDER_ON_REORDER_NAV_ITEM: 'reorder_on_reorder_nav_item',
  TEST_NUDGE: 'test_nudge',
  SHARE_REFERRAL: 'share_referral',
  PRODUCT_LARGE_TILE_CAROUSEL_HORIZONTAL_SHAKING_ANIMATION:
    'product_large_tile_carousel_horizontal_shaking_animation',
  REORDER_PRODUCT_TILE_CAROUSEL_HORIZONTAL_SHAKING_ANIMATION:
    'reorder_product_tile_carousel_horizontal_shaking_animation',
} as const;
/**
 * The union of the values above, such as 'test_nudge', and not of their keys. Sharing the name
 * lets one import serve as both value and type.
 */
export type NudgeType = (typeof NudgeType)[keyof typeof NudgeType];
