/*
 * Turns one placed order into the line that the app shows, including what was delivered and what
 * was refunded. The stage comes from the delivery, while cancelled and missing items come from the
 * order itself, and orderItem combines the two. It reads the order and the catalogue and changes
 * neither, so the money itself is moved elsewhere.
 */
import type { Catalogue } from '../catalogue/products.ts';
import type { PlacedOrder } from '../placed-orders.ts';
import { rupees } from '../text.ts';
import type { Stage } from './journey.ts';

const GREEN = '#0f7d58';
const AMBER = '#a85a00';
/**
 * The last row of a list is set off by a darker label and a border.
 */
const row = (label: string, value: string, isLast = false) => ({
  label: { text: label, textProminence: isLast ? 'dark' : 'light' },
  value: { text: value, textProminence: 'dark' },
  showBorder: isLast,
});
const units = (count: number): string => `${count} ${count === 1 ? 'pc' : 'pcs'}`;

/** Rupees that went back for what did not come. */
export const refundOf = ({ paid, quantity, missing = 0 }: PlacedOrder): number =>
  Math.round((paid / quantity) * missing * 100) / 100;

/** One ordered line as the app shows it. */
export function orderItem(order: PlacedOrder, stage: Stage, catalogue: Catalogue) {
  const sku = catalogue.skus.get(order.skuId);
  const { orderId, skuId, quantity, missing = 0, isCancelled = false } = order;
  // Nothing counts as delivered before the last stage or after a cancellation. Of 3 ordered with 1
  // missing, 2 are delivered.
  const delivered = stage === 'DELIVERED' && !isCancelled ? quantity - missing : 0;
  return {
    orderId,
    entityId: orderId,
    entityType: 'addon',
    skuId,
    status: statusOf(order, stage),
    ...outcomeOf(order, delivered),
    statusContext: [],
    scheduledQuantity: units(quantity),
    deliveredQuantity: units(delivered),
    scheduledQty: quantity,
    deliveredQty: delivered,
    cancelledOrder: isCancelled,
    meta: null,
    skuInfo: {
      skuId,
      itemId: sku?.itemId ?? 0,
      skuName: sku?.skuName ?? 'Product',
      variantUnit: sku?.variantUnit ?? '',
      media: (sku?.media ?? []).map(({ path }) => ({ path, type: 'image' })),
      pricingInfo: { unitMrp: order.unitMrp, unitPrice: order.unitPrice },
      deprecated: !sku,
    },
  };
}

function statusOf({ isCancelled, missing }: PlacedOrder, stage: Stage): string {
  // Cancellation comes first, so a cancelled order keeps this status even after its date has
  // passed.
  if (isCancelled) return 'CANCELED';
  // Missing items show up as a partial refund just after delivery. Until then the plain stage is
  // told.
  return stage === 'DELIVERED' && missing ? 'REFUND_PARTIAL' : stage;
}

/** Told only where something else happened than was ordered. */
function outcomeOf(order: PlacedOrder, delivered: number) {
  const { isCancelled, missing, quantity, paid } = order;
  // An empty object adds no fields when orderItem spreads it.
  if (!isCancelled && !missing) return {};
  // A cancelled order returns all that was paid. Otherwise the share of the missing items goes
  // back: 90 paid for 2 with 1 missing gives 45.
  const refund = rupees(isCancelled ? paid : refundOf(order));
  return {
    statusInfo: isCancelled
      ? { icon: 'APPROVE_FILLED', message: `Cancelled, ${refund} refunded`, color: GREEN }
      : {
          icon: 'INFO_FILLED',
          message: `${delivered} of ${quantity} delivered, ${refund} refunded`,
          color: AMBER,
        },
    statusBottomsheetInfo: {
      title: isCancelled ? 'Order cancelled' : 'Some of it is missing',
      subtitle: 'The money is in your wallet.',
      items: [
        row('Ordered', units(quantity)),
        ...(isCancelled ? [] : [row('Delivered', units(delivered))]),
        row('Amount refunded', refund, true),
      ],
    },
  };
}
