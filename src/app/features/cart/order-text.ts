import type { CartItem } from './cart.records';

export const lineText = (line: CartItem): string =>
  [
    line.type,
    line.sku_id,
    line.subscription_id,
    Boolean(line.is_reward_sku),
    line.quantity,
    line.delivery_date,
  ].join();

/** Equal for carts with the same lines, in whatever order. */
export const orderText = (lines: readonly CartItem[]): string =>
  JSON.stringify(lines.map(lineText).sort());
