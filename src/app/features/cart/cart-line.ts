/*
 * Builds add-on lines that state the quantity wanted, not the difference; a quantity of 0 takes
 * the line out.
 */
import { CartItemType, type CartItem } from './cart.records';

export interface SkuPrices {
  unitMrp?: number;
  unitPrice?: number;
}

/**
 * Without prices both amounts are undefined, and JSON leaves them out of its text.
 */
export function cartLine(
  skuId: number,
  quantity: number,
  deliveryDate: string,
  prices?: SkuPrices | null,
): CartItem {
  return {
    type: CartItemType.ADDON,
    sku_id: skuId,
    quantity,
    is_reward_sku: false,
    delivery_date: deliveryDate,
    pricing_info: { unit_mrp: prices?.unitMrp, unit_price: prices?.unitPrice },
  };
}

/** Takes its line out of the cart when it is sent. */
export const removalLine = (line: CartItem, deliveryDate: string): CartItem => ({
  type: CartItemType.ADDON,
  sku_id: line.sku_id,
  quantity: 0,
  is_reward_sku: line.is_reward_sku,
  delivery_date: deliveryDate,
});
