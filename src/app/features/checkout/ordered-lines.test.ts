/*
 * Pins down how a cart is recognised among the lines of an order list, and how a line's quantity
 * is read. The first table hands ready-made lines to `findOrder` with one fixed cart; the second
 * goes through `orderedLines`, because the function that reads quantities isn't exported.
 */
import { expect, test } from 'vitest';
import type { CartItem } from '../cart/cart.records';
import type { OrderDeliveryInfo } from '../orders/orders.records';
import { findOrder, orderedLines } from './ordered-lines';

const cart = [
  { type: 'addon', sku_id: 1, quantity: 2 },
  { type: 'addon', sku_id: 2, quantity: 1 },
] as CartItem[];
const line = (skuId: number, quantity: number, isCancelled = false) => ({
  orderId: skuId,
  skuId,
  quantity,
  isCancelled,
});

// Order again after a cancellation: live lines are sorted before cancelled ones, so SKU 1 takes
// its live line and the cart counts as placed.
test.each([
  ['all its lines', [line(2, 1), line(3, 9), line(1, 2)], 'placed'],
  ['one of them cancelled since', [line(2, 1, true), line(1, 2)], 'placed'],
  ['all of them cancelled since', [line(2, 1, true), line(1, 2, true)], 'cancelled'],
  ['cancelled once and ordered again', [line(1, 2, true), line(2, 1), line(1, 2)], 'placed'],
  ['another quantity', [line(1, 3), line(2, 1)], 'missing'],
  ['a part of it', [line(1, 2)], 'missing'],
  ['nothing', [], 'missing'],
  [
    'a quantity that can’t be read',
    [line(1, 2), { ...line(2, 1), quantity: undefined }],
    'unclear',
  ],
] as const)('an order of which the list shows %s', (_, ordered, fate) => {
  expect(findOrder(cart, ordered)).toBe(fate);
});

// A number wins over the text, hence 3 and not 2.
test.each([
  [{ scheduledQty: 3, scheduledQuantity: '2 Pcs' }, 3],
  [{ scheduledQuantity: '2 Pcs' }, 2],
  [{ scheduledQuantity: '12' }, 12],
  [{ scheduledQuantity: '1.5 kg' }, undefined],
  [{ scheduledQuantity: 'a few' }, undefined],
  [{}, undefined],
])('a quantity told as %o', (told, quantity) => {
  const deliveries = [{ deliveryDate: '', orders: [{ orderId: 1, ...told }] }];
  expect(orderedLines(deliveries as OrderDeliveryInfo[])[0]?.quantity).toBe(quantity);
});
