/*
 * Maps available and unavailable cart lines through one function to the flat records of analytics;
 * a missing list becomes an empty one.
 */
import type { CartItem, SkuInstrumentation } from './cart.records';

/** The lines as events report them, all numbers but the id as texts. */
export const skuInstrumentation = (cart: {
  items?: readonly CartItem[];
  unavailable_items?: readonly CartItem[];
}): SkuInstrumentation => ({
  available_sku: (cart.items ?? []).map(asReported),
  unavailable_sku: (cart.unavailable_items ?? []).map(asReported),
});

function asReported(line: CartItem): SkuInstrumentation['available_sku'][number] {
  // The defaults apply before String does, so a line without prices reports empty texts and not
  // the word "undefined".
  const { unit_mrp = '', unit_price = '' } = line.pricing_info ?? {};
  return {
    sku_id: line.sku_id,
    date: line.delivery_date,
    coupon_code: line.coupon_code,
    unit_mrp: String(unit_mrp),
    unit_price: String(unit_price),
    sku_name: line.sku_details?.name,
    quantity: String(line.quantity),
  };
}
