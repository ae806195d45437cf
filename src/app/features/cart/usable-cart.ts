import { isRecord } from '../../core/text/records';
import type { Cart } from './cart.records';

export const isEmptyCart = ({ items, unavailable_items }: Cart): boolean =>
  !items?.length && !unavailable_items?.length;

/** A cart is empty when the server says so, not when it says nothing. */
export function isUsableCart(cart: unknown): cart is Cart {
  if (!isRecord(cart)) return false;
  const lists = [cart['items'], cart['unavailable_items']].filter((list) => list != null);
  if (!lists.length || !lists.every(Array.isArray)) return false;
  return isRecord(cart['meta']) || lists.every((list) => !list.length);
}
