/*
 * Fills an account with deliveries from `days` days ago up to yesterday. It walks from the oldest
 * day forward because `placeOrders` appends, so the list ends up oldest first. SKU and quantity
 * are drawn by `pick` and `chance`, keyed by day and line index, and on some days a missing unit
 * also becomes a ticket through `openTicket`.
 */
import type { Catalogue } from '../catalogue/products.ts';
import { chance, pick } from '../chance.ts';
import { placeOrders } from '../placed-orders.ts';
import { dayFromNow } from '../text.ts';
import type { Account } from '../world.ts';
import { openTicket } from './tickets.ts';

const DAY_MS = 86_400_000;

/** Gives a customer deliveries of the days before today. Some of them went wrong. */
export function makePast(account: Account, catalogue: Catalogue, days: number): void {
  const skus = [...catalogue.skus.values()];
  for (let ago = days; ago > 0; ago -= 1) {
    const date = dayFromNow(-ago);
    const count = 1 + Math.floor(chance('count', ago) * 5);
    const orders = Array.from({ length: count }, (_, index) => {
      const sku = pick(skus, 'sku', ago, index);
      const quantity = 1 + Math.floor(chance('quantity', ago, index) * 3);
      const { unitPrice, unitMrp } = sku.pricingInfo;
      // The first line comes up one unit short on days 2, 6, 10 and so on.
      const isShort = index === 0 && ago % 4 === 2;
      return {
        skuId: sku.skuId,
        quantity,
        unitPrice,
        unitMrp,
        paid: unitPrice * quantity,
        deliveryDate: date,
        timeSlot: '5 AM - 7 AM',
        placedAt: Date.now() - (ago + 1) * DAY_MS,
        ...(isShort && { missing: 1 }),
      };
    });
    placeOrders(account, orders);
    const short = orders.find(({ missing }) => missing);
    // Of those days, 2 and 10 lead to a complaint but 6 doesn't. Day 2 stays in progress, since
    // `isResolved` needs more than 3 days.
    if (!short || ago % 8 !== 2) continue;
    openTicket(account, {
      orderDate: date,
      complaintType: 'missing_item',
      complaintTypeText: 'Item missing',
      skuNames: [catalogue.skus.get(short.skuId)?.skuName ?? ''],
      raisedAt: new Date(`${date}T08:12:46`),
      updatedAt: new Date(`${date}T12:58`),
      isResolved: ago > 3,
    });
  }
}
