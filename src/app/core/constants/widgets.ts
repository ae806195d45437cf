/**
 * Names entity kinds and nudge outcomes; `EntityType` is both table and union type.
 */
export const EntityType = { SKU: 'sku', ITEM: 'item' } as const;
export type EntityType = (typeof EntityType)[keyof typeof EntityType];

export const NUDGE_COMPONENT_STATUS = { FOUND: 'found', NOT_FOUND: 'not-found' } as const;
