/*
 * Joins refunds with the items of a delivery, so that a row can show both.
 */
import type { OrderItem } from '../../orders/orders.records';
import type { RefundSection, RefundedOrderDetail } from '../complaints.records';

/**
 * Here order_details is the single matching item, whereas in RefundSection the same name stands
 * for the list of refunds.
 */
export interface RefundedItem extends RefundedOrderDetail {
  order_details: OrderItem;
}

/** The refunds whose items are known to be part of the delivery. */
export function refundedItemsOf(
  section: RefundSection | null | undefined,
  orders: readonly OrderItem[] | null | undefined,
): RefundedItem[] {
  return (section?.order_details ?? []).flatMap((refund) => {
    // The first item with the refund's order id is taken; without one, the empty array below makes
    // flatMap drop the refund.
    const order_details = orders?.find(({ orderId }) => orderId === refund.order_id);
    return order_details ? [{ ...refund, order_details }] : [];
  });
}
