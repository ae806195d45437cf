import { CartItemType, type CartItem } from '../cart.records';

/** Reward and recharge lines have keys of their own, so that a SKU id finds its paid line. */
export function lineKey({ sku_id, type, is_reward_sku }: CartItem): string {
  if (is_reward_sku) return `${sku_id}_RW`;
  return type === CartItemType.SUBSCRIPTION_RECHARGE ? `${sku_id}_SR` : `${sku_id}`;
}

export const linesByKey = (items: readonly CartItem[]): Record<string, CartItem> =>
  Object.fromEntries(
    items.filter((item) => item.sku_id && item.type).map((item) => [lineKey(item), item]),
  );
