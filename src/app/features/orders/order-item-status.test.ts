/*
 * Checks which status, type and text an item is shown with, for current, older, refunded and
 * unknown statuses.
 */
import { expect, test } from 'vitest';
import { getOrderItemStatus } from './order-item-status';
import type { OrderItem } from './orders.records';

/**
 * An array that also carries a refundType property. Object.assign skips undefined, so without a
 * type the array stays bare.
 */
const refunded = (refundType?: string) =>
  Object.assign([], refundType && { refundType }) as OrderItem['statusContext'];

// A refund without a type shows nothing. 'toString' is there because plain objects inherit that
// name, and a careless lookup would find it.
test.each([
  [{ status: 'ORDER_SCHEDULED' }, 'ORDER_SCHEDULED', 'frequency', undefined],
  [{ status: 'DELIVERED' }, 'DELIVERED', 'text', 'Delivered'],
  [{ status: 'CANCELED' }, 'CANCELED', 'info', 'Order cancelled & refund issued'],
  [{ status: 'CANCELLED' }, 'Cancelled', 'warning', 'Cancelled'],
  [
    { status: 'REFUND_PARTIAL', statusContext: refunded('CARRY_FORWARD') },
    'CARRY_FORWARD',
    'info',
    'Updated subscription balance',
  ],
  [{ status: 'REFUND_FULL', statusContext: refunded() }, undefined, undefined, undefined],
  [{ status: 'toString' }, undefined, undefined, undefined],
])('%j is shown', (item, status, statusType, statusText) => {
  const shown = getOrderItemStatus(item);
  expect([shown.status, shown.statusType, shown.statusText]).toEqual([
    status,
    statusType,
    statusText,
  ]);
});
