/*
 * Tables that turn an item's status string into the type, icon and text it is shown with. Current
 * statuses, refund types and older statuses each have their own table, and small helpers build the
 * rows that share a look. The keys are plain strings to the type checker, so a lookup has to allow
 * for a missing row.
 */
import type { OrderStatusDisplay } from '../orders.records';

/** "CANCELED" is not the "CANCELLED" of older records, which are shown by a table of their own. */
export const OrderItemStatus = {
  ORDER_SCHEDULED: 'ORDER_SCHEDULED',
  PICKED_UP: 'PICKED_UP',
  DELIVERED_PARTIAL: 'DELIVERED_PARTIAL',
  NO_DELIVERY: 'NO_DELIVERY',
  DELAYED: 'DELAYED',
  DELIVERED: 'DELIVERED',
  REFUND_FULL: 'REFUND_FULL',
  REFUND_PARTIAL: 'REFUND_PARTIAL',
  CANCELED: 'CANCELED',
  AWAITING_DELIVERY_CONFIRMATION: 'AWAITING_DELIVERY_CONFIRMATION',
  REFUND_IN_PROGRESS: 'REFUND_IN_PROGRESS',
  DELIVERY_ATTEMPT_FAILED: 'DELIVERY_ATTEMPT_FAILED',
  RESCHEDULED: 'RESCHEDULED',
} as const;

/**
 * Has no status, because the key that a row is found under serves as one.
 */
type Row = Omit<OrderStatusDisplay, 'status'>;

const ON_ITS_WAY: Row = { statusType: 'frequency' };
const DELIVERING_SOON: Row = {
  statusType: 'warning',
  statusIcon: 'stop_watch',
  statusText: 'Delivering Soon',
};
const info = (statusText: string): Row => ({
  statusType: 'info',
  statusIcon: 'approve',
  statusText,
});
const pending = (statusText: string): Row => ({
  statusType: 'text',
  statusIcon: 'error_octagon',
  statusText,
});
/**
 * The later statusType replaces the 'text' that pending sets; icon and text stay.
 */
const failed = (statusText: string): Row => ({ ...pending(statusText), statusType: 'warning' });

/**
 * REFUND_FULL and REFUND_PARTIAL have no row here: what they show depends on the type of refund.
 */
export const ORDER_ITEM_STATUS_DISPLAY: Readonly<Record<string, Row>> = {
  ORDER_SCHEDULED: ON_ITS_WAY,
  PICKED_UP: ON_ITS_WAY,
  DELIVERED_PARTIAL: DELIVERING_SOON,
  NO_DELIVERY: DELIVERING_SOON,
  DELAYED: DELIVERING_SOON,
  DELIVERED: { statusType: 'text', statusIcon: 'approve', statusText: 'Delivered' },
  CANCELED: info('Order cancelled & refund issued'),
  AWAITING_DELIVERY_CONFIRMATION: pending('Update pending'),
  REFUND_IN_PROGRESS: pending('Refund initiated'),
  DELIVERY_ATTEMPT_FAILED: failed('Delivery attempted'),
  RESCHEDULED: info('Rescheduled for next day'),
};

/**
 * Keyed by refund type, not by item status.
 */
export const REFUND_STATUS_DISPLAY: Readonly<Record<string, Row>> = {
  WALLET_REFUND: info('Amount Refunded'),
  CARRY_FORWARD: info('Updated subscription balance'),
};

/**
 * These rows bring a status of their own, which replaces the key when spread after it: 'CANCELLED'
 * becomes 'Cancelled'.
 */
export const LEGACY_ORDER_ITEM_STATUS_DISPLAY: Readonly<Record<string, OrderStatusDisplay>> = {
  SCHEDULED: { status: 'Scheduled', ...DELIVERING_SOON },
  PROCESSED: { status: 'Processed', ...DELIVERING_SOON },
  CANCELLED: { status: 'Cancelled', ...failed('Cancelled') },
};
