import type { CartItem } from '../cart/cart.records';
import type { OrderDeliveryInfo } from '../orders/orders.records';

export interface OrderedLine {
  orderId: number;
  skuId?: number;
  quantity?: number;
  isCancelled: boolean;
}

export const orderedLines = (deliveries: readonly OrderDeliveryInfo[]): OrderedLine[] =>
  deliveries.flatMap(({ orders }) =>
    (orders ?? []).map(({ orderId, skuId, scheduledQty, cancelledOrder }) => ({
      orderId,
      skuId,
      quantity: scheduledQty,
      isCancelled: cancelledOrder === true,
    })),
  );

/** Whether all lines of a cart stand among those ordered; "cancelled" when none of them comes. */
export function findOrder(
  cart: readonly CartItem[],
  ordered: readonly OrderedLine[],
): 'placed' | 'cancelled' | 'missing' {
  const left = [...ordered].sort((a, b) => Number(a.isCancelled) - Number(b.isCancelled));
  const found = cart.map(({ sku_id, quantity }) => {
    const place = left.findIndex((one) => one.skuId === sku_id && one.quantity === quantity);
    return place < 0 ? undefined : left.splice(place, 1)[0];
  });
  if (found.some((line) => !line)) return 'missing';
  return found.every((line) => line?.isCancelled) ? 'cancelled' : 'placed';
}
