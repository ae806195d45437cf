export const EntityType = { SKU: 'sku', ITEM: 'item' } as const;
export type EntityType = (typeof EntityType)[keyof typeof EntityType];

export const NUDGE_COMPONENT_STATUS = { FOUND: 'found', NOT_FOUND: 'not-found' } as const;

/** The only nudge types that are shown, each with the URLs on which it may show. */
export const NUDGE_TYPE_ROUTES = {
  reorder_on_orders_nav_item: ['/home'],
  reorder_on_reorder_nav_item: ['/home'],
} as const;
