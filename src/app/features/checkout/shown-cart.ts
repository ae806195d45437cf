import { lineText } from '../cart/order-text';
import { couponInForce } from '../cart/cart-request';
import type { CartState } from '../cart/cart.records';

/**
 * What the customer agrees to with a tap on pay: lines, quantities, days, slots, the sum, and the
 * coupon, which may bring money back later.
 */
export function shownCart({ cartItems, unavailableItems = [], cartMeta }: CartState): string {
  const lines = [...cartItems, ...unavailableItems].map(
    (line) => `${lineText(line)},${line.time_slot ?? ''}`,
  );
  // The amount to pay may be told less what the wallet holds: a top-up would change it.
  const sum = cartMeta?.payment_data?.real_amount ?? cartMeta?.cart_footer?.value?.text;
  return JSON.stringify([...lines.sort(), sum, couponInForce(cartMeta)]);
}
