/*
 * Checks the sample data against fixed counts, so that an edit which shifts the mix of statuses,
 * types or ranks fails here. Each test reads an exported sample, flattens it where entries are
 * nested, and mostly tallies one field with countBy. The expected numbers describe the samples as
 * they stand and have to be changed along with them.
 */
import { describe, expect, it } from 'vitest';
import { COMPLAINT_LIST_V2 } from './complaint-samples';
import { HOME } from './home-sample';
import { ORDER_HISTORY } from './order-history-sample';

/**
 * Tallies entries by the string form of whatever nameOf returns. A missing value is therefore
 * counted under the key 'undefined', which the complaint test relies on for its 7 entries without
 * a support title.
 */
function countBy<T>(list: T[], nameOf: (entry: T) => unknown): Record<string, number> {
  const counts: Record<string, number> = {};
  for (const name of list.map(nameOf).map(String)) counts[name] = (counts[name] ?? 0) + 1;
  return counts;
}

describe('generated samples', () => {
  it('spreads the complaints as the server once did', () => {
    const list = COMPLAINT_LIST_V2.complaint_list;
    const ids = list.map(({ complaint_id }) => complaint_id);
    // The Set drops repeats before the descending sort, so this one comparison fails both on a
    // duplicate id and on a wrong order.
    expect(ids).toEqual([...new Set(ids)].sort((one, other) => other - one));
    expect(countBy(list, (entry) => entry.complaint_status_timeline.complaint_status)).toEqual({
      'In-progress': 100,
      Resolved: 16,
    });
    expect(countBy(list, ({ complaint_type }) => complaint_type)).toEqual({
      'Partial order delivered': 107,
      'Ring not followed': 3,
      'Bag not followed': 2,
      'DE misbehaviour': 2,
      'Order not delivered': 1,
      'Quality - not good': 1,
    });
    expect(countBy(list, ({ cc_support_details: details }) => details?.title)).toEqual({
      'Need more help?': 98,
      'Still not resolved?': 11,
      undefined: 7,
    });
    expect(list.filter(({ feedback_info }) => feedback_info)).toHaveLength(10);
    expect(Object.values(countBy(list, ({ order_date }) => order_date)).sort()).toHaveLength(4);
    expect(list.filter(({ sku_names }) => sku_names?.length === 2)).toHaveLength(1);
  });

  it('keeps the odd mix of past deliveries', () => {
    const dates = ORDER_HISTORY.pastOrders.deliveryInfo;
    const orders = dates.flatMap((date) => date.orders);
    const complaints = dates.flatMap((date) => date.complaintList ?? []);
    // These sizes add up to 26, the same total as the status counts and the entity type counts
    // below.
    expect(dates.map((date) => date.orders.length)).toEqual([6, 1, 3, 13, 1, 1, 1]);
    expect(countBy(orders, ({ status }) => status)).toEqual({
      DELIVERED: 14,
      REFUND_FULL: 9,
      REFUND_PARTIAL: 3,
    });
    expect(countBy(orders, ({ entityType }) => entityType)).toEqual({ addon: 17, subscription: 9 });
    // Only the very first order repeats the id of its skuInfo; the others carry an id of their
    // own.
    expect(orders.filter(({ skuId, skuInfo }) => skuId === skuInfo.skuId)).toHaveLength(1);
    expect(countBy(complaints, ({ complaintType }) => complaintType)).toEqual({
      'Ring not followed': 7,
      'Bag not followed': 2,
      'Partial order delivered': 2,
      'Quality - not good': 2,
      'Order not delivered': 2,
      'Delivered late': 2,
      'Wrong order delivered': 1,
      'Unhygienic delivery': 1,
    });
    // A partial match, because some tags hold a time worked out from the complaint and are left
    // out here.
    expect(
      countBy(complaints, (entry) => entry.complaintStatusTimeline.complaintStatusTag),
    ).toMatchObject({
      'Closed - duplicate complaint': 7,
      'Issue Resolved': 3,
      'Issue resolved': 2,
    });
    expect(countBy(complaints, ({ timeSlot }) => timeSlot)).toEqual({ '03:00-07:00': 7, '': 12 });
  });

  it('offers on home what its product list holds', () => {
    expect(Object.keys(HOME.skuData)).toHaveLength(10);
    // The last widget repeats rank 5 after rank 8, so array order and rank order differ on purpose
    // of the test.
    expect(HOME.widgets.map(({ rank }) => rank)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 5]);
  });
});
