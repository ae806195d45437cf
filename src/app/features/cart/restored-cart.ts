import { isRecord } from '../../core/text/records';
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
  const items = linesIn(stored?.items);
  const unavailable_items = linesIn(stored?.unavailable_items);
  if (!stored || !(items.length || unavailable_items.length)) return null;
  return {
    ...stored,
    items: added.reduce(updateLines, items),
    unavailable_items,
    uuid: stored.uuid ?? '',
    couponApplying: Boolean(stored.coupon_code),
  };
}

/** The server refuses a whole cart for one spoilt line, time and again. */
const linesIn = (list: unknown): CartItem[] => (Array.isArray(list) ? list.filter(isLine) : []);

const isLine = (line: unknown): line is CartItem =>
  isRecord(line) && [line['sku_id'], line['quantity']].every((part) => Number.isInteger(part));
