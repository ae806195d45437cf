/*
 * Expands a compact table of past deliveries into a full order history. Each row of PAST goes
 * through pastDelivery, which turns its letters into orders, its outcome into a delivery timeline,
 * and the entry of ISSUES at the same index into complaints. The two tables therefore have to keep
 * the same order and length. All times derive from the row's date in UTC, never from the clock, so
 * the result does not depend on when the module is loaded.
 */
import { OrderItemStatus } from '../features/orders/constants/order-status';
import { SupportTicketStatus } from '../features/orders/constants/support-ticket';
import {
  AWAITING,
  COMPLAINT_TEXTS,
  type ComplaintType,
  DUPLICATE,
  EXPECTED,
  REOPENED,
  STATUS_STYLES,
} from './complaint-samples';
import {
  creationText,
  dateText,
  dayText,
  hoursAfter,
  resolutionText,
  updateText,
} from './sample-times';

const { DELIVERED, REFUND_FULL, REFUND_PARTIAL } = OrderItemStatus;

const PRODUCT = 'Green Heron - Curd 400 gm';
const PRODUCT_SKU_ID = 7102;
const SUBSCRIPTION_ID = 4410927;

const displayDate = (time: Date) => `${dayText(time)}, ${time.getUTCFullYear()}`;
/**
 * The fixed time zone keeps the weekday the same on every machine; in a local zone, a time early
 * in the UTC day could fall on the day before.
 */
const weekday = (time: Date) => time.toLocaleString('en-US', { weekday: 'long', timeZone: 'UTC' });

/** Delivered, failed, partly delivered; in lower case where it belongs to a subscription. */
const ITEM_STATUSES: Record<string, string> = { D: DELIVERED, F: REFUND_FULL, P: REFUND_PARTIAL };

/**
 * Builds an order from its letter and its running number over all deliveries. The 'P' of the
 * newest delivery has number 5: 1 of 2 units arrives, so it reads '1 pc' delivered, '1 pc'
 * refunded and '₹ 20.5', with order id 298400105.
 */
function orderItem(code: string, number: number) {
  const isSubscription = code === code.toLowerCase();
  // Only D, F and P have a status. The assertion hides any other letter from the compiler, and the
  // order would then have status undefined.
  const status = ITEM_STATUSES[code.toUpperCase()]!;
  const isFirst = number === 0;
  // Varies the unit by number: none for 1, 'Pkt' for 0 and multiples of 4, 'pc' for the rest.
  // Order 1 therefore reads '2 ' with a trailing space.
  const unit = number === 1 ? '' : number % 4 ? 'pc' : 'Pkt';
  // A full refund has no entry in the lookup and falls back to 0 units.
  const units = { [DELIVERED]: 2, [REFUND_PARTIAL]: 1 }[status] ?? 0;
  const delivered = units ? `${units} ${unit}` : '0 pc';
  const orderId = 298_400_100 + number;
  const quantities = [
    { title: 'Units Ordered', value: `2 ${unit}` },
    { title: 'Units Delivered', value: delivered },
  ];
  // Every order is for 2 units at 20.5 each. A fully refunded add-on gives '₹ 41.0', whereas a
  // subscription order shows '₹ 0.0'.
  const refund = isSubscription ? 0 : (2 - units) * 20.5;
  return {
    deliveredQuantity: delivered,
    entityId: isSubscription ? SUBSCRIPTION_ID : orderId + 5000,
    entityType: isSubscription ? 'subscription' : 'addon',
    meta: isSubscription ? null : { isSample: false, skuMaskDetails: null, tag: null },
    orderId,
    scheduledQuantity: `2 ${unit}`,
    skuId: isFirst ? PRODUCT_SKU_ID : 7500 + number,
    skuInfo: {
      itemId: 5102,
      media: [{ path: 'prod/media/products/curd-1.png', type: 'image' }],
      skuId: PRODUCT_SKU_ID,
      skuName: PRODUCT,
      variantUnit: '400 gm',
    },
    status,
    statusContext:
      status === DELIVERED
        ? [quantities]
        : [
            [...quantities, { title: 'Units Refunded', value: `${2 - units} ${unit || 'pc'}` }],
            [{ title: 'Amount Refunded', value: `₹ ${refund.toFixed(1)}` }],
          ],
  };
}

const lost = (which: string) =>
  `${which} of your orders were not delivered. See the orders for details.`;

const OUTCOMES: Record<string, { title: string; text: string }> = {
  [DELIVERED]: { title: 'Delivered', text: '1 item delivered successfully.' },
  [REFUND_PARTIAL]: { title: 'Partially delivered', text: lost('Some') },
  [REFUND_FULL]: { title: 'Delivery failed', text: lost('All') },
};

/**
 * Lists two or three steps, the last of which carries the outcome as its status. A fully refunded
 * delivery skips the pick-up step and has neither the doorstep sentence nor the delivery proof
 * flag. The steps are timed at -6, 0 and 1 hours from the delivery time.
 */
function deliveryTimeline(morning: Date, status: string) {
  const { title, text } = OUTCOMES[status]!;
  const isSeen = status !== REFUND_FULL;
  const updated = (hours: number) => `Updated at ${updateText(hoursAfter(morning, hours))}`;
  const doorstep = isSeen ? 'The items were left at your doorstep.  ' : '';
  return {
    icon: 'delivery_bike',
    timeline: [
      {
        achieved: true,
        status: 'ORDER_SCHEDULED',
        subtitle: updated(-6),
        title: 'Arriving by 7 AM',
      },
      ...(isSeen
        ? [{ achieved: true, status: 'PICKED_UP', subtitle: updated(0), title: 'On the way' }]
        : []),
      {
        achieved: true,
        ...(isSeen && { show_delivery_proof_cta: true }),
        status,
        subtitle: `${text} ${doorstep}${updated(1)}`,
        title,
      },
    ],
    title,
  };
}

/**
 * A complaint in short form. Without isOpen it counts as resolved, and without hasSupport it gets
 * no support details.
 */
interface Issue {
  type: ComplaintType;
  /**
   * A function serves tags that quote a time, since the creation time is known only once complaint
   * has worked it out from the delivery.
   */
  tag: string | ((created: Date) => string);
  isOpen?: boolean;
  hasSupport?: boolean;
}

const RING = 'Ring not followed';
const FIXED = 'Issue Resolved';

/** By delivery, newest first. */
const ISSUES: (Issue[] | null)[] = [
  [
    { type: RING, tag: REOPENED, isOpen: true },
    { type: 'Partial order delivered', tag: REOPENED, isOpen: true },
    { type: RING, tag: FIXED, hasSupport: true },
    { type: RING, tag: FIXED, hasSupport: true },
    ...Array.from({ length: 4 }, () => ({ type: RING, tag: DUPLICATE }) as const),
    { type: 'Bag not followed', tag: DUPLICATE },
    { type: 'Bag not followed', tag: DUPLICATE },
  ],
  null,
  [
    {
      type: 'Order not delivered',
      tag: (created) => `${EXPECTED}${resolutionText(hoursAfter(created, 1))}`,
      isOpen: true,
    },
  ],
  [
    {
      type: 'Quality - not good',
      tag: (created) => `${EXPECTED}10:00 PM | ${dayText(created)}`,
      isOpen: true,
    },
    { type: 'Partial order delivered', tag: FIXED },
    { type: 'Quality - not good', tag: AWAITING },
  ],
  [
    {
      type: 'Delivered late',
      tag: 'We tried reaching out to you. Request you to call us back in the next 2-4 hours',
      isOpen: true,
    },
    { type: 'Delivered late', tag: 'Issue resolved' },
    { type: 'Unhygienic delivery', tag: 'Issue resolved' },
    { type: 'Wrong order delivered', tag: DUPLICATE },
  ],
  null,
  [
    {
      type: 'Order not delivered',
      tag: `Issue Resolved & Subscription balance extended for ${PRODUCT}`,
    },
  ],
];

/**
 * Complaints of these types are about the delivery, not a product, so they get null for skuNames
 * and an empty timeSlot.
 */
const WITHOUT_PRODUCT: ComplaintType[] = [
  RING,
  'Bag not followed',
  'Delivered late',
  'Unhygienic delivery',
];

/**
 * Takes the delivery first and returns a function that fits map over its issues. Ids fall with
 * both indexes and stay unique up to 1000 issues a delivery: the tenth issue of the newest
 * delivery gets 4099991, the only one of the third 4098000.
 */
const complaint = (morning: Date, date: number) => (issue: Issue, index: number) => {
  const { type, tag, isOpen, hasSupport } = issue;
  // Each further issue is created an hour earlier, from 12 hours after the delivery down to 3 for
  // the tenth, which keeps the list newest first.
  const created = hoursAfter(morning, 12 - index);
  const status = isOpen ? SupportTicketStatus.PROGRESS : SupportTicketStatus.RESOLVED;
  const { colour, bgColour, icon } = STATUS_STYLES[status];
  const namesProduct = !WITHOUT_PRODUCT.includes(type);
  return {
    complaintId: 4_100_000 - date * 1000 - index,
    complaintCreationTime: creationText(created),
    orderDate: dateText(morning),
    timeSlot: namesProduct ? '03:00-07:00' : '',
    complaintType: type,
    complaintTypeText: COMPLAINT_TEXTS[type],
    skuNames: namesProduct ? [PRODUCT] : null,
    complaintStatusTimeline: {
      complaintStatusTag: typeof tag === 'string' ? tag : tag(created),
      complaintStatus: status,
      colour,
      updatedAt: updateText(created),
      bgColour,
      iconImageType: icon,
    },
    complaintTimeline: null,
    channel: 'inhouse self serve',
    feedbackInfo: null,
    ccSupportDetails: hasSupport
      ? {
          customer_action: [{ text: 'Chat with us', type: 'chat' }],
          title: 'Still not resolved?',
        }
      : null,
  };
};

/**
 * Newest first, with one letter for each order. The outcome is written by hand and has to fit the
 * letters: here a row of mixed letters is a partial refund. Adding or moving letters shifts the
 * running numbers of all later orders, and with them their ids and units.
 */
const PAST: [date: string, items: string, outcome: string][] = [
  ['2026-03-11', 'DDDdfP', REFUND_PARTIAL],
  ['2026-03-04', 'd', DELIVERED],
  ['2026-02-20', 'dFP', REFUND_PARTIAL],
  ['2026-02-02', 'DDDDDDddFFFfP', REFUND_PARTIAL],
  ['2026-01-09', 'f', REFUND_FULL],
  ['2025-12-18', 'f', REFUND_FULL],
  ['2025-11-14', 'F', REFUND_FULL],
];

function pastDelivery([date, items, outcome]: (typeof PAST)[number], index: number) {
  const morning = new Date(`${date}T05:10:00Z`);
  // Counts the letters of the earlier rows so that numbering carries on across deliveries. The
  // third row starts at 6 + 1 = 7, so its orders are 7, 8 and 9.
  const before = PAST.slice(0, index).reduce((count, [, earlier]) => count + earlier.length, 0);
  // A null entry in ISSUES comes out as a null complaintList, not as an empty list.
  return {
    deliveryDate: date,
    title: weekday(morning),
    subtitle: displayDate(morning),
    description: '',
    showAddCta: false,
    showCancelCta: false,
    showHelp: true,
    orders: [...items].map((code, place) => orderItem(code, before + place)),
    deliveryTimeline: deliveryTimeline(morning, outcome),
    complaintList: ISSUES[index]?.map(complaint(morning, index)) ?? null,
  };
}

/**
 * The one future delivery has no orders yet. Its date and its 'Tomorrow' title are fixed text, so
 * they have to be edited together with the dates in PAST.
 */
export const ORDER_HISTORY = {
  futureOrders: {
    showViewAll: false,
    totalDeliveryCount: 0,
    deliveryInfo: [
      {
        deliveryDate: '2026-03-13',
        title: "Tomorrow's order (Friday)",
        subtitle: '13 Mar, 2026',
        description: 'Add or edit until 11 PM today',
        showAddCta: true,
        showCancelCta: true,
        showHelp: false,
        orders: [],
        deliveryTimeline: { icon: 'stop_watch', timeline: [], title: null },
        complaintList: null,
      },
    ],
  },
  pastOrders: { page: 1, nextPageExists: true, deliveryInfo: PAST.map(pastDelivery) },
};
