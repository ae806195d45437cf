type Attributes = Record<string, unknown> | null | undefined;

/** What a tap on the control is reported as; each event carries the attributes of its tile. */
export const ADD_TO_CART_EVENTS = {
  ADD: { event_name: 'add_to_cart_click', object_name: 'add_to_cart' },
  PLUS: { event_name: 'quantity_change_click', object_name: 'sku_quanity_plus' },
  MINUS: { event_name: 'quantity_change_click', object_name: 'sku_quanity_minus' },
  VARIANTS: { event_name: 'sku_variant_drop_down_click', object_name: 'sku_variant_drop_down' },
} as const;

export const variantAttributes = (
  itemId: number | null | undefined,
  variantSkuIds: readonly number[],
  tile: Attributes,
): Record<string, unknown> => ({
  item_id: itemId,
  variant_ids: variantSkuIds.join(', '),
  ...tile,
});
