/*
 * Finds how an item's status is shown. Refunds are looked up by refund type, other statuses in the
 * current table and then in the older one.
 */
import {
  LEGACY_ORDER_ITEM_STATUS_DISPLAY,
  ORDER_ITEM_STATUS_DISPLAY,
  OrderItemStatus,
  REFUND_STATUS_DISPLAY,
} from './constants/order-status';
import type { OrderItem, OrderStatusDisplay } from './orders.records';

const REFUNDED: readonly string[] = [OrderItemStatus.REFUND_FULL, OrderItemStatus.REFUND_PARTIAL];

/** Statuses that this version doesn't know show nothing. */
export function getOrderItemStatus({
  status,
  statusContext,
}: Pick<OrderItem, 'status' | 'statusContext'>): OrderStatusDisplay {
  // Returns even without a match, so a refund never reaches the other tables.
  if (REFUNDED.includes(status)) {
    return rowOf(REFUND_STATUS_DISPLAY, statusContext?.refundType);
  }
  const display = rowOf(ORDER_ITEM_STATUS_DISPLAY, status);
  return display.status ? display : rowOf(LEGACY_ORDER_ITEM_STATUS_DISPLAY, status);
}

/**
 * Own keys only, so an inherited name finds nothing. The row is spread last and may replace the
 * status.
 */
function rowOf(table: Readonly<Record<string, OrderStatusDisplay>>, key = ''): OrderStatusDisplay {
  return Object.hasOwn(table, key) ? { status: key, ...table[key] } : {};
}
