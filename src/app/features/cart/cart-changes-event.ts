/*
 * Sums the add-on lines of a cart and packs the figures into one analytics event, as a JSON list
 * of name and value pairs.
 */
import { CartItemType, type Cart } from './cart.records';

/** Tells what a checked cart is worth; nothing for an empty one. */
export function cartChangesEvent(cart: Cart | undefined) {
  if (!cart?.items?.length) return undefined;
  const addons = cart.items.filter(({ type }) => type === CartItemType.ADDON);
  // Add-ons of 120 and 80 beside another type's 50 give 200; a missing amount counts as 0.
  const worth = addons.reduce((sum, line) => sum + (line.payment_data?.post_discount ?? 0), 0);
  const values = {
    cartId: cart.uuid,
    rd_value: worth,
    total_addon_value: worth,
    total_cart_value: cart.meta?.payment_data?.post_discount ?? '-',
    sku_ids: JSON.stringify(addons.map(({ sku_id }) => sku_id)),
  };
  return {
    event_name: 'cart-changes',
    object_name: 'cart-changes',
    attribute1: JSON.stringify(Object.entries(values).map(([name, value]) => ({ name, value }))),
  };
}
