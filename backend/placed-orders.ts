import { customerState } from './state.ts';
import type { Account } from './world.ts';

/** One line of a paid cart. Each is an order of its own: it can be changed or cancelled alone. */
export interface PlacedOrder {
  orderId: number;
  skuId: number;
  quantity: number;
  unitPrice: number;
  unitMrp: number;
  /** What the customer paid for the line, less its share of a coupon. */
  paid: number;
  deliveryDate: string;
  timeSlot: string;
  /** Epoch milliseconds. */
  placedAt: number;
  isCancelled?: boolean;
  /** Units that didn't come and were paid back. */
  missing?: number;
}

const placedOf = customerState<{ orders: PlacedOrder[] }>('placedOrders', () => ({ orders: [] }));

/** Oldest first; the list is the orders' own, to change as deliveries go on. */
export const placedOrders = (account: Account): PlacedOrder[] => placedOf(account).orders;

export function placeOrders(account: Account, orders: Omit<PlacedOrder, 'orderId'>[]): void {
  const placed = placedOrders(account);
  const first = account.customer.id * 1000 + placed.length + 1;
  placed.push(...orders.map((order, index) => ({ orderId: first + index, ...order })));
}
