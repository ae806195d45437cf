import { isRecord } from '../../core/text/records';
import type { Cart } from './cart.records';

export const isEmptyCart = ({ items, unavailable_items }: Cart): boolean =>
  !items?.length && !unavailable_items?.length;

/** Without lists it is an empty one, if it can be told from an answer that says nothing. */
export function isUsableCart(cart: unknown): cart is Cart {
  if (!isRecord(cart)) return false;
  const lists = [cart['items'], cart['unavailable_items']].filter((list) => list != null);
  if (!lists.every(Array.isArray) || !(lists.length || cart['uuid'])) return false;
  return isRecord(cart['meta']) || lists.every((list) => !list.length);
}
