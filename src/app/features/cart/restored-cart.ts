import type { CartItem, CartRequestBody, StoredCart } from './cart.records';
import { updateLines } from './line-update';

export type RestoredCart = CartRequestBody & StoredCart;

/** Asks for what an empty cart is offered. */
export const EMPTY_CART: CartRequestBody = { items: [], meta: null, uuid: '' };

/**
 * The cart to go on with; nothing when no line was stored. Lines that were added before the copy
 * could be read win over stored ones.
 */
export function mergeCarts(
  stored: StoredCart | null,
  added: readonly CartItem[],
): RestoredCart | null {
  const items = (stored?.items ?? []).filter(Boolean);
  if (!stored || !items.length) return null;
  return {
    ...stored,
    items: added.reduce(updateLines, items),
    uuid: stored.uuid ?? '',
    couponApplying: Boolean(stored.coupon_code),
  };
}
