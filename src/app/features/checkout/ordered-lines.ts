import type { CartItem } from '../cart/cart.records';
import type { OrderDeliveryInfo, OrderItem } from '../orders/orders.records';

export interface OrderedLine {
  orderId: number;
  skuId?: number;
  /** Missing when it can't be read. */
  quantity?: number;
  isCancelled: boolean;
}

export const orderedLines = (deliveries: readonly OrderDeliveryInfo[]): OrderedLine[] =>
  deliveries.flatMap(({ orders }) =>
    (orders ?? []).map((item) => ({
      orderId: item.orderId,
      skuId: item.skuId,
      quantity: quantityOf(item),
      isCancelled: item.cancelledOrder === true,
    })),
  );

/** Some lists carry only the text: "2 Pcs" is two, "1.5 kg" could be anything. */
function quantityOf({ scheduledQty, scheduledQuantity }: OrderItem): number | undefined {
  if (typeof scheduledQty === 'number') return scheduledQty;
  const [, pieces] = /^\s*(\d+)(?![\d.,])/.exec(scheduledQuantity ?? '') ?? [];
  return pieces === undefined ? undefined : Number(pieces);
}

/**
 * Whether all lines of a cart stand among those ordered: "cancelled" when none of them comes,
 * "unclear" when that depends on a quantity that can't be read.
 */
export function findOrder(
  cart: readonly CartItem[],
  ordered: readonly OrderedLine[],
): 'placed' | 'cancelled' | 'missing' | 'unclear' {
  const left = [...ordered].sort((a, b) => Number(a.isCancelled) - Number(b.isCancelled));
  const found = cart.map(({ sku_id, quantity }) => {
    const place = left.findIndex((one) => one.skuId === sku_id && one.quantity === quantity);
    return place < 0 ? undefined : left.splice(place, 1)[0];
  });
  if (found.every((line) => line?.isCancelled)) return 'cancelled';
  if (found.every(Boolean)) return 'placed';
  const isReadable = cart.every(
    ({ sku_id }, index) =>
      found[index] || !left.some((one) => one.skuId === sku_id && one.quantity === undefined),
  );
  return isReadable ? 'missing' : 'unclear';
}
