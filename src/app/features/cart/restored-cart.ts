import { isRecord } from '../../core/text/records';
import type { CartItem, CartRequestBody, StoredCart } from './cart.records';

export type RestoredCart = CartRequestBody & StoredCart;

/** Asks for what an empty cart is offered. */
export const EMPTY_CART: CartRequestBody = { items: [], meta: null, uuid: '' };

/** The cart to go on with; nothing when it has no lines. */
export function restoredCart(stored: StoredCart): RestoredCart | undefined {
  const items = linesIn(stored.items);
  const unavailable_items = linesIn(stored.unavailable_items);
  if (!items.length && !unavailable_items.length) return undefined;
  return {
    ...stored,
    items,
    unavailable_items,
    uuid: stored.uuid ?? '',
    couponApplying: Boolean(stored.coupon_code),
  };
}

export const linesOfCopy = (stored: StoredCart | null): CartItem[] => [
  ...linesIn(stored?.items),
  ...linesIn(stored?.unavailable_items),
];

/** The server refuses a whole cart for one spoilt line, time and again. */
const linesIn = (list: unknown): CartItem[] => (Array.isArray(list) ? list.filter(isLine) : []);

const isLine = (line: unknown): line is CartItem =>
  isRecord(line) && [line['sku_id'], line['quantity']].every((part) => Number.isInteger(part));
