/*
 * Lists an account's deliveries, cancels single orders and hands the refund to the wallet.
 * Deliveries are derived from the placed orders on each request, so a cancellation or a step in
 * the journey shows in the next answer without further work. Registering these routes also
 * registers the delivery photos and the control routes that move deliveries on or create past
 * ones.
 */
import type { Api } from '../api.ts';
import { Refusal } from '../envelope.ts';
import { placedOrders } from '../placed-orders.ts';
import { give } from '../wallet.ts';
import type { Account } from '../world.ts';
import { type Delivery, canChange, deliveriesOf, deliveryInfo, isOver } from './delivery.ts';
import { deliveryProof } from './delivery-proof.ts';
import { moveTo, stageOf, stages, type Stage } from './journey.ts';
import { makePast } from './past.ts';

const PAST_PAGE = 10;
const SOON = 3;

const noOrdersState = {
  bannerUrl: 'prod/media/assets/images/no-orders.png',
  title: 'Nothing on its way yet',
  subtitle: 'Order by 11 PM, and it stands at your door by 7 AM.',
  ctaInfo: { target: { type: 'home', label: 'Start shopping' } },
};

/** Deliveries made of what was paid for in the cart. */
export function orders(api: Api): void {
  const { world } = api;
  const cards = (account: Account, deliveries: Delivery[]) =>
    deliveries.map((one) => deliveryInfo(account, one, world.catalogue));
  const upcoming = (account: Account) => deliveriesOf(account).filter((one) => !isOver(one));

  api.on('GET orders/v4/my-orders', ({ account, query }) => {
    // Text that is not a number, a fraction, 0 and negatives are all refused below. A missing page
    // means the first.
    const page = Number(query['page'] ?? 1);
    if (!Number.isInteger(page) || page < 1) throw new Refusal('No such page.');
    const next = upcoming(account);
    // Deliveries come earliest first, so the past is turned round. Reversing in place touches just
    // the new list that filter made.
    const past = deliveriesOf(account).filter(isOver).reverse();
    // Page 2 ends at 20 and shows entries 10 to 19. A page beyond the end is an empty list, not a
    // refusal.
    const end = page * PAST_PAGE;
    return {
      pageData: {
        futureOrders: {
          deliveryInfo: cards(account, next.slice(0, SOON)),
          totalDeliveryCount: next.length,
          showViewAll: next.length > SOON,
        },
        pastOrders: {
          deliveryInfo: cards(account, past.slice(end - PAST_PAGE, end)),
          page,
          nextPageExists: past.length > end,
        },
        noOrdersState,
      },
      widgets: [],
      itemData: {},
      skuData: null,
    };
  });

  api.on('GET orders/v1/future-orders/all', ({ account }) => {
    const next = upcoming(account);
    return { deliveryInfo: cards(account, next), totalDeliveryCount: next.length };
  });

  api.on('DELETE addon/v1/addon/:id', ({ account, params }) => {
    // The id in the path is text, so the order's number is compared as text.
    const order = placedOrders(account).find(({ orderId }) => String(orderId) === params['id']);
    if (!order) throw new Refusal('There is no such order.');
    if (order.isCancelled) throw new Refusal('This is cancelled already.');
    const date = order.deliveryDate;
    // The same rule decides whether the card offers cancelling, but the card may be old by the
    // time it is used, so it is checked again here.
    if (!canChange({ date, stage: stageOf(account, date) })) {
      throw new Refusal('This order is on its way and can no longer be cancelled.');
    }
    // Marked before the money is given, and the check above refuses a marked order, so a repeated
    // request does not pay twice.
    order.isCancelled = true;
    // The sum is what was paid for the whole line, not the unit price times the quantity.
    give(account, order.paid, {
      kind: 'Refund',
      title: 'Order cancelled',
      description: world.catalogue.skus.get(order.skuId)?.skuName,
    });
    return null;
  });

  deliveryProof(api);
  control(api);
}

function control(api: Api): void {
  api.onControl<{ date?: string; to?: Stage }>(
    'POST deliveries/advance',
    ({ account, body }) => {
      // Without a date this takes the earliest delivery that is not over, as the list is sorted by
      // date. A named date may also pick one that is.
      const delivery = deliveriesOf(account).find((one) =>
        body.date ? one.date === body.date : !isOver(one),
      );
      if (!delivery) throw new Refusal('There is nothing to deliver.', null, 404);
      // Past the last stage the list has no entry, so a finished delivery stays DELIVERED.
      const next = stages[stages.indexOf(delivery.stage) + 1] ?? 'DELIVERED';
      moveTo(account, delivery.date, body.to ?? next);
      // The stage is read back because it can differ from the one asked for: moving a delivered
      // one to PICKED_UP records a moment, but DELIVERED still wins in stageOf.
      return { date: delivery.date, stage: stageOf(account, delivery.date) };
    },
    {
      type: 'object',
      properties: { date: { type: 'string' }, to: { enum: [...stages] } },
    },
  );

  api.onControl<{ days: number }>(
    'POST deliveries/past',
    ({ account, body }) => makePast(account, api.world.catalogue, body.days),
    {
      type: 'object',
      required: ['days'],
      properties: { days: { type: 'integer', minimum: 1, maximum: 1000 } },
    },
  );
}
