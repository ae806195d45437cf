/*
 * Groups an account's placed orders into deliveries by date and builds the cards that show them. A
 * delivery is not stored: deliveriesOf derives it afresh from the orders and from the journey's
 * stage, and deliveryInfo turns it into titles, order lines, a timeline and tickets. The rules on
 * what may still be changed are here too, so that the card and the cancelling of an order agree.
 */
import type { Catalogue } from '../catalogue/products.ts';
import { placedOrders, type PlacedOrder } from '../placed-orders.ts';
import { dayFromNow } from '../text.ts';
import type { Account } from '../world.ts';
import { momentOf, stageOf, stages, type Stage } from './journey.ts';
import { orderItem } from './order-item.ts';
import { ticketsOf } from './tickets.ts';

/**
 * The orders are the account's own entries as placedOrders gives them, and there is at least one,
 * since a date gets its entry from an order.
 */
export interface Delivery {
  date: string;
  stage: Stage;
  orders: PlacedOrder[];
}

/** What was ordered for each date, the earliest date first. */
export function deliveriesOf(account: Account): Delivery[] {
  const byDate = new Map<string, PlacedOrder[]>();
  for (const order of placedOrders(account)) {
    const { deliveryDate } = order;
    byDate.set(deliveryDate, [...(byDate.get(deliveryDate) ?? []), order]);
  }
  // Dates are written year first with padded numbers, so comparing them as text puts them in order
  // of time.
  return [...byDate]
    .map(([date, orders]) => ({ date, orders, stage: stageOf(account, date) }))
    .sort((a, b) => a.date.localeCompare(b.date));
}

/**
 * One order that still stands keeps the delivery alive. An empty list would count as cancelled,
 * but deliveriesOf does not produce one.
 */
const isCancelled = ({ orders }: Delivery): boolean => orders.every((one) => one.isCancelled);

/**
 * Goes by the stage alone, so a delivery whose orders were all cancelled is over as well once its
 * stage is DELIVERED.
 */
export const isOver = ({ stage }: Delivery): boolean => stage === 'DELIVERED';

/** Until midnight, an hour longer than customers are told. */
export const canChange = ({ stage, date }: Omit<Delivery, 'orders'>): boolean =>
  stage === 'ORDER_SCHEDULED' && date > dayFromNow(0);

/** The card of one delivery. */
export function deliveryInfo(account: Account, delivery: Delivery, catalogue: Catalogue) {
  const { date, stage, orders } = delivery;
  const tickets = ticketsOf(account).filter(({ orderDate }) => orderDate === date);
  const isOpen = canChange(delivery);
  // Later deliveries can be changed too, but items can be added just to tomorrow's, and not when
  // all of it was cancelled.
  const isNext = isOpen && date === dayFromNow(1);
  const takesMore = isNext && !isCancelled(delivery);
  return {
    deliveryDate: date,
    ...titlesOf(delivery),
    ordersCountInfo: orders.length === 1 ? '1 item' : `${orders.length} items`,
    showAddCta: takesMore,
    addCtaInfo: takesMore ? addItems : null,
    description: isOpen
      ? `You can change this order until 11 PM ${isNext ? 'today' : 'on the day before'}.`
      : '',
    showCancelCta: isOpen,
    showHelp: isOver(delivery),
    orders: orders.map((order) => orderItem(order, stage, catalogue)),
    deliveryTimeline: timelineOf(account, delivery),
    complaintList: tickets.length ? tickets : null,
  };
}

const addItems = {
  target: { type: 'category-list', label: 'Add items' },
  descriptionText: 'Forgot something? Add it by 11 PM and it comes along.',
};

function titlesOf({ date, stage }: Delivery) {
  // The time is needed: a bare date is parsed as UTC, which in zones west of it would give the
  // weekday before.
  const day = new Date(`${date}T00:00`);
  const weekday = day.toLocaleDateString('en-IN', { weekday: 'long' });
  const subtitle = day.toLocaleDateString('en-IN', {
    day: 'numeric',
    month: 'long',
    year: 'numeric',
  });
  if (stage === 'DELIVERED') return { title: weekday, subtitle };
  // Looks the date up among two computed keys. Tomorrow's Friday becomes "Tomorrow's Order
  // (Friday)", and a later one finds nothing and becomes "Friday's Order".
  const near = { [dayFromNow(0)]: 'Today', [dayFromNow(1)]: 'Tomorrow' }[date];
  return { title: near ? `${near}'s Order (${weekday})` : `${weekday}'s Order`, subtitle };
}

function timelineOf(account: Account, delivery: Delivery) {
  const { date, stage } = delivery;
  // The fields stay, with empty values, so the card has the same shape either way.
  if (isCancelled(delivery)) return { icon: null, title: null, timeline: [] };
  // Position of the current stage: 0 placed, 1 picked up, 2 delivered. At 1 the first two steps
  // count as achieved, and just the second shows when it was updated, as the first step is left
  // without a time.
  const reached = stages.indexOf(stage);
  const time = (one: Stage) => clock(momentOf(account, date, one));
  const titles: Record<Stage, string> = {
    ORDER_SCHEDULED: 'Order placed',
    PICKED_UP: reached >= 1 ? 'Out for delivery' : 'Leaves our kitchen by 4 AM',
    DELIVERED: reached === 2 ? 'Delivered' : 'Arriving by 7 AM',
  };
  // All three texts are built although one is used. That works before delivery as well, because
  // momentOf makes up an early morning time when none is recorded.
  const headers: Record<Stage, string> = {
    ORDER_SCHEDULED: 'Arriving by 7 AM',
    PICKED_UP: 'On its way, arriving by 7 AM',
    DELIVERED: `Delivered at ${time('DELIVERED')}`,
  };
  return {
    icon: stage === 'ORDER_SCHEDULED' ? 'stop_watch' : 'delivery_bike',
    title: headers[stage],
    timeline: stages.map((one, index) => ({
      status: one,
      achieved: index <= reached,
      title: titles[one],
      ...(index > 0 && index <= reached && { subtitle: `Updated at ${time(one)}` }),
      showDeliveryProofCta: one === 'DELIVERED' && reached === 2,
    })),
  };
}

const clock = (moment: Date): string =>
  moment.toLocaleTimeString('en-US', { hour: 'numeric', minute: '2-digit' });
