/*
 * Names everything that can happen in a story and draws random steps from these names. A Step
 * holds only the name and how long to wait after it, so a failed sequence can be printed and read;
 * the deed itself is looked up in DEEDS when it is played. Deeds work on the customer they are
 * given: on his tab, the clock, the wire or the backend. The names in `anyStep` and the keys of
 * DEEDS come from the same tables and must go on doing so.
 */
import * as fc from 'fast-check';
import { RouterService } from '../../app/core/navigation/router.service';
import { OrdersAdapter } from '../../app/features/orders/orders.adapter';
import type { Customer } from './customer';
import { closeSheet, findOut, hasPayButton, piecesInCart, tapPay } from './taps';
import { FATES, type FateName, type Matter } from './wire';

/** Those that are no more than a wish tell what was done. */
type Deed = (customer: Customer) => unknown;

/** In stock, for ₹200 a piece: delivery is free. */
export const [APPLES, BREAD] = [200011, 200211] as const;
/**
 * Names each field that a sku step below changes, so that putting it back undoes a higher price,
 * an empty shelf and a later delivery alike. A new sku step that touches another field needs it
 * here too.
 */
export const ON_SALE = { unitPrice: 200, unitMrp: 200, outOfStock: false, nextAvailableDate: null };

/**
 * `change` runs when the step is played, not when the table is built, so a date is reckoned from
 * the day on which the story has arrived.
 */
const sku =
  (id: number, change: (now: Date) => object): Deed =>
  ({ backend, clock }) =>
    clock.work(backend.changeSku(id, change(new Date())));

/**
 * Takes the last `most` open orders of the list: `slice(-1)` gives one, `slice(-Infinity)` gives
 * all, and an empty list cancels nothing. The backend's state is fetched anew for the books, since
 * the first copy dates from before the cancelling.
 */
async function cancel(customer: Customer, most: number): Promise<void> {
  const { placedOrders } = await customer.known();
  const open = placedOrders.orders.filter(({ isCancelled }) => !isCancelled);
  for (const { orderId } of open.slice(-most)) {
    customer.tab.get(OrdersAdapter).cancelOrder(orderId);
    await customer.clock.settle();
  }
  customer.books.noteCancelled(await customer.known());
}

/**
 * `setDate` rolls over the month's end: 31 January 2026 becomes day 33, which is 2 February, so
 * "2026-02-02". It is put together from local parts, as `toISOString` would give the day in UTC.
 */
const dayAfterTomorrow = (now: Date): string => {
  const day = new Date(now);
  day.setDate(day.getDate() + 2);
  return [day.getFullYear(), day.getMonth() + 1, day.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');
};

/** What somebody does who only wants to shop: towards the order, wherever he stands. */
const GO_ON = 'goes on';
/**
 * The order of the questions matters: a sheet lies over the page, and an open gateway over the
 * cart, so they are dealt with first. With apples in the cart and the home page in front, one call
 * opens the cart and the next taps pay. The returned text stands in the report in place of "goes
 * on".
 */
const goOn: Deed = (customer) => {
  const { tab } = customer;
  if (closeSheet(tab)) return 'closes the sheet';
  if (tab.gateway.isOpen) return customer.approvePayment().then(() => 'approves the payment');
  if (!piecesInCart(tab).size) {
    customer.add(APPLES);
    return 'takes apples';
  }
  if (hasPayButton(tab)) {
    tapPay(tab);
    return 'taps pay';
  }
  customer.openCart();
  return 'opens the cart';
};

/**
 * Drawn whether or not they suit the moment; a tap on something that isn't there does nothing.
 * `play` awaits what a deed returns, so `void` drops the promise of a navigation and leaves the
 * pace to the step's `then`.
 */
const CUSTOMER_STEPS: Record<string, Deed> = {
  'taps pay': ({ tab }) => tapPay(tab),
  'closes the sheet': ({ tab }) => closeSheet(tab),
  'looks again, or at the orders': ({ tab }) => findOut(tab),
  'takes apples': (customer) => customer.add(APPLES),
  'takes bread': (customer) => customer.add(BREAD),

  'opens the cart': (customer) => customer.openCart(),
  'opens the wallet': (customer) => customer.openWallet(),
  'opens "My Orders"': ({ tab }) => void tab.get(RouterService).goToOrdersPage(),
  'goes home': ({ tab }) => void tab.get(RouterService).goToHomePage(),
  'goes back': ({ tab }) => tab.goBack(),
  'goes forward': ({ tab }) => tab.goForward(),
  'taps the back arrow': ({ tab }) => tab.get(RouterService).handleBackButtonClick(),
  'reloads the page': ({ tab }) => tab.reload(),
  'has the page built anew after an error': ({ tab }) =>
    void tab.get(RouterService).refreshCurrentRoute(),
  'closes the app and opens it again': (customer) => customer.startAnew(),
  'turns to the other tab': (customer) => customer.turnToOtherTab(),
  'signs out and in again': async (customer) => {
    customer.signOut();
    await customer.signIn();
  },

  'approves the payment': (customer) => customer.approvePayment(),
  'approves the payment, and the gateway falls silent': (customer) =>
    customer.approvePayment(false),
  'closes the gateway': ({ tab }) => tab.gateway.dismiss(),

  'cancels a line': (customer) => cancel(customer, 1),
  'cancels all lines': (customer) => cancel(customer, Infinity),
};

const WORLD_STEPS: Record<string, Deed> = {
  'ten seconds go by': (customer) => customer.wait(10_000),
  'half a minute goes by': (customer) => customer.wait(30_000),
  'two minutes go by': (customer) => customer.wait(120_000),
  // Nothing is on its way for longer than a minute.
  'midnight comes': async (customer) => {
    await customer.wait(60_000);
    await customer.clock.sleepUntilMidnight();
  },
  'the clock is put back': ({ clock }) => clock.putBack(),
  'the storage is full for half a minute': ({ browser }) => {
    // The deed returns at once, and the steps after it meet the full storage until the timer ends
    // it.
    browser.isStorageFull = true;
    setTimeout(() => (browser.isStorageFull = false), 30_000);
  },
  'no list of orders comes for three minutes': ({ wire }) => wire.loseLists(180_000),
  'the wallet is spent elsewhere': (customer) => customer.spendElsewhere(150),
  'the order list tells quantities as texts only': ({ wire }) => void (wire.hasOnlyTexts = true),
  'apples cost more': sku(APPLES, () => ({ unitPrice: 230, unitMrp: 230 })),
  'apples run out': sku(APPLES, () => ({ outOfStock: true })),
  'bread comes a day later': sku(BREAD, (now) => ({ nextAvailableDate: dayAfterTomorrow(now) })),
  'apples are as before': sku(APPLES, () => ON_SALE),
};

/** Orders without an answer are what most of the road is there for. */
const SPOILT: Record<Matter, number> = {
  order: 5,
  'order list': 2,
  capture: 2,
  cart: 1,
  'gateway order': 1,
};
/**
 * Makes both the key in DEEDS and the name that is drawn, such as "the next capture request gets
 * no answer". Were the two worded apart, `play` would find no such step.
 */
const spoil = (matter: Matter, fate: FateName): string => `the next ${matter} request ${fate}`;
/** A cart that the server answers with a no loses the change that was asked for. */
const fatesOf = (matter: Matter): FateName[] =>
  (Object.keys(FATES) as FateName[]).filter(
    (name) => matter !== 'cart' || !('body' in FATES[name]),
  );
const SPOILING_STEPS = Object.fromEntries(
  (Object.keys(SPOILT) as Matter[]).flatMap((matter) =>
    fatesOf(matter).map((fate): [string, Deed] => [
      spoil(matter, fate),
      ({ wire }) => wire.spoil(matter, fate),
    ]),
  ),
);

export const DEEDS: Record<string, Deed> = {
  [GO_ON]: goOn,
  ...CUSTOMER_STEPS,
  ...WORLD_STEPS,
  ...SPOILING_STEPS,
};

/**
 * The weight belongs to the group, and its names share it evenly. The weights add up to 57, so
 * "goes on" is drawn in 24 of 57 cases, and a new customer step makes its neighbours rarer but not
 * the other groups.
 */
const one = (weight: number, names: readonly string[]) => ({
  weight,
  arbitrary: fc.constantFrom(...names),
});

export interface Step {
  does: string;
  /** How much of what it sets off is awaited before the next one. */
  then: 'waits' | 'hears one answer' | 'goes on at once';
}

/**
 * "waits" stands twice among four, for half of the draws, and first, because fast-check shrinks
 * `constantFrom` towards its first value.
 */
export const anyStep: fc.Arbitrary<Step> = fc.record({
  does: fc.oneof(
    one(24, [GO_ON]),
    one(14, Object.keys(CUSTOMER_STEPS)),
    one(8, Object.keys(WORLD_STEPS)),
    ...Object.entries(SPOILT).map(([matter, weight]) =>
      one(
        weight,
        fatesOf(matter as Matter).map((fate) => spoil(matter as Matter, fate)),
      ),
    ),
  ),
  then: fc.constantFrom<Step['then'][]>('waits', 'hears one answer', 'goes on at once', 'waits'),
});
