/*
 * Follows orders from payment to cancellation, delivery and feedback. Tests either buy through the
 * cart with `order` or write finished orders straight into the customer's state with
 * `placeOrders`, which is quicker when several days are needed. Results are checked on screen and,
 * where money or feedback is involved, in the state that `customer.look` returns. Several tests
 * leave a page while a request is under way and make sure that its outcome does not spoil what is
 * shown next.
 */
import type { Locator } from '@playwright/test';
import type { Customer } from './control.ts';
import { type Page, expect, openOver, requestEnds, test } from './support.ts';

interface Known {
  customer: { walletBalance: number };
}

/**
 * Reads the wallet from the server's state and not from the screen, so a refund that is merely
 * displayed would not pass.
 */
const balance = async (customer: Customer) => (await customer.look<Known>()).customer.walletBalance;

const MILK = 201031;

/** Pays for a cart with milk in it, due tomorrow; the app then opens "My Orders". */
async function order(page: Page, customer: Customer): Promise<void> {
  // The cart has to be filled before the page opens, as there is nothing to pay for otherwise.
  await customer.keepCart(page, { [MILK]: 2 });
  await page.goto('/cart');
  await page.getByRole('button', { name: 'Pay from Wallet' }).click();
  await expect(page).toHaveURL(/\/orders/);
}

/** One for each of the next days. */
async function placeOrders(customer: Customer, days: number): Promise<void> {
  const line = { skuId: MILK, quantity: 1, unitPrice: 50, unitMrp: 60, paid: 50, timeSlot: '' };
  const orders = Array.from({ length: days }, (_, index) => {
    // The 'sv' locale writes dates as YYYY-MM-DD, in the local time zone, whereas `toISOString`
    // would give the UTC day and could be one off near midnight. Index 0 adds one day of
    // 86,400,000 ms and so means tomorrow; with `days` at 4 the last order is due in four days.
    const deliveryDate = new Date(Date.now() + (index + 1) * 86_400_000).toLocaleDateString('sv');
    return { ...line, orderId: index + 1, deliveryDate, placedAt: 1 };
  });
  await customer.set({ placedOrders: { orders } });
}

/**
 * The space at the end of the pattern matters: without it, a button reading “Cancelled, ₹50
 * refunded” would match as well, and the checks that no cancel button is left would fail.
 */
const cancel = (page: Page | Locator) => page.getByRole('button', { name: /^Cancel / });
const confirm = (page: Page) => page.getByRole('button', { name: 'Confirm Cancel' });

test('an order comes tomorrow; cancelled, its money is back in the wallet', async ({
  page,
  customer,
}) => {
  await order(page, customer);
  await expect(page.getByRole('heading', { name: /^Tomorrow's Order/ })).toBeVisible();
  // Taken after payment, so the refund shows as a plain difference of 50 whatever the wallet held
  // at the start.
  const paid = await balance(customer);

  await cancel(page).click();
  await confirm(page).click();
  await expect(page.getByText('Amount refunded to wallet')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Cancelled, ₹50 refunded' })).toBeVisible();
  await expect(cancel(page)).toBeHidden();
  expect(await balance(customer)).toBe(paid + 50);
});

// The number is the distance in pixels from the lower edge of the window to the top of the button.
// At 40 the question slides up over the button, at 640 the button stays clear of it.
for (const [where, bottom] of [
  ['the question comes up', 40],
  ['the question leaves free', 640],
] as const) {
  test(`a double tap on “Cancel” where ${where} only asks`, async ({ page, customer, control }) => {
    await placeOrders(customer, 9);
    await page.goto('/orders/upcoming');
    // The fifth of nine has orders above and below it, which leaves room to scroll it to the
    // wanted height.
    const button = cancel(page).nth(4);
    await button.evaluate((element, y) => {
      // Moves the top of the button to `innerHeight - y`. In a window 800 high with the button at
      // 1000 and `y` at 40, it scrolls by 240 and the button ends at 760.
      element.closest('main')?.scrollBy(0, element.getBoundingClientRect().y - innerHeight + y);
    }, bottom);
    // Measured once, before the first tap. The second must hit the same spot on the glass, even if
    // something else has come up there.
    const { x = 0, y = 0 } = (await button.boundingBox()) ?? {};
    await page.touchscreen.tap(x + 10, y + 10);
    await page.waitForTimeout(250);
    await page.touchscreen.tap(x + 10, y + 10);
    // Gives a cancellation set off by the second tap time to reach the server before the requests
    // are counted.
    await page.waitForTimeout(600);
    expect(await control.asked('addon/v1/addon', 'DELETE')).toHaveLength(0);
    await expect(confirm(page)).toBeVisible();
  });
}

test('a cancellation that comes too late says so and gives nothing back', async ({
  page,
  customer,
}) => {
  await order(page, customer);
  const paid = await balance(customer);
  await cancel(page).click();
  // The delivery moves on while the question is already open. The screen still offers the
  // cancellation, and the server has to turn it down.
  await customer.tell('deliveries/advance');
  await confirm(page).click();
  await expect(page.getByText('can no longer be cancelled')).toBeVisible();
  await expect(page.getByText('Amount refunded to wallet')).toBeHidden();
  await expect(page.getByRole('button', { name: 'On its way, arriving by 7 AM' })).toBeVisible();
  await expect(cancel(page)).toBeHidden();
  expect(await balance(customer)).toBe(paid);
});

test('whoever left before confirming is not asked again on return', async ({ page, customer }) => {
  await order(page, customer);
  await page.getByRole('navigation').getByText('Home').click();
  await expect(page).toHaveURL(/home/);
  await page.getByRole('navigation').getByText('Orders').click();
  await cancel(page).click();
  await expect(confirm(page)).toBeVisible();
  // Leaves with the question still open. On return the order must be cancellable again, but with
  // the question gone and not waiting under the other page.
  await openOver(page, '/about');
  await page.goBack();
  await expect(cancel(page)).toBeVisible();
  await expect(confirm(page)).toHaveCount(0);
});

test('orders that fail when the customer has gone on hide no other page', async ({
  page,
  control,
}) => {
  const goTo = (name: string) => page.getByRole('navigation').getByText(name).click();
  await page.goto('/home');
  await control.next('orders/v4/my-orders', 'fails', { delay: 3000 });
  // Has to be set up before the click that sends the request; it is awaited further down, when the
  // customer is back at home.
  const failure = requestEnds(page, /my-orders/);
  await goTo('Orders');
  await expect(page.locator('orders-skeleton')).toBeVisible();
  await goTo('Home');
  await expect(page).toHaveURL(/home/);
  await failure;
  await page.waitForTimeout(500);
  await expect(page.getByRole('button', { name: 'Try again later' })).toHaveCount(0);
  // The fault was spent on the first request, so opening the tab again has to bring a proper
  // answer instead of the old failure.
  await goTo('Orders');
  await expect(page.getByText('Nothing on its way yet')).toBeVisible();
});

test('back from a list that takes long, the shorter one is there at once', async ({
  page,
  customer,
  control,
}) => {
  await placeOrders(customer, 4);
  await page.goto('/orders');
  const all = page.getByRole('button', { name: 'View all (4)' });
  // Holds up the full list for good. Going back must therefore rely on the three orders already
  // loaded, and the second visit, which gets a normal answer, shows the fourth.
  await control.next('orders/v1/future-orders/all', 'never comes');
  await all.click();
  await expect(page).toHaveURL(/upcoming/);
  await page.goBack();
  await expect(cancel(page)).toHaveCount(3);
  await all.click();
  await expect(cancel(page)).toHaveCount(4);
});

test('all active orders stay in their list when the help was open over it', async ({
  page,
  customer,
}) => {
  await placeOrders(customer, 5);
  await page.goto('/orders');
  await page.getByRole('button', { name: 'View all (5)' }).click();
  // Looks inside this page alone, since the orders page beneath may stay in the document with
  // cancel buttons of its own.
  const front = page.locator('upcoming-orders-page');
  await expect(cancel(front)).toHaveCount(5);
  // Listening starts before the help opens, because the reload happens around that moment and
  // could be missed. Awaiting it later makes sure the answer has arrived while the full list is
  // covered; that list must not shrink because of it.
  const isLoadedAgain = page.waitForResponse(/my-orders/);
  await openOver(page, '/support');
  await isLoadedAgain;
  await page.goBack();
  await expect(page).toHaveURL(/upcoming/);
  await expect(cancel(front)).toHaveCount(5);
  await cancel(front).last().click();
  await confirm(page).click();
  await expect(cancel(front)).toHaveCount(4);
});

test('further deliveries that do not come leave those on screen, and a way to try again', async ({
  page,
  customer,
  control,
}) => {
  // Fifteen deliveries are more than the ten shown at first, so one further load brings the
  // remaining five and the button has nothing left to offer.
  await customer.tell('deliveries/past', { days: 15 });
  await page.goto('/orders');
  const deliveries = page.getByRole('heading', { level: 3 });
  const more = page.getByRole('button', { name: 'View More' });
  await expect(deliveries).toHaveCount(10);

  // Lasts until `mend`, unlike a fault set with `next`, so a silent repetition by the app would
  // fail too.
  await control.always('orders/v4/my-orders', 'fails');
  await more.click();
  await expect(page.getByText('Oops! Something went wrong')).toBeVisible();
  await expect(deliveries).toHaveCount(10);

  await control.mend();
  await more.click();
  await expect(deliveries).toHaveCount(15);
  await expect(more).toBeHidden();
});

test('the photo of a delivery can be judged', async ({ page, customer, control }) => {
  await customer.tell('deliveries/past', { days: 1 });
  await page.goto('/orders');
  await page.getByRole('button', { name: /^Delivered at/ }).click();
  await page.getByRole('button', { name: 'View image' }).click();
  const answers = page.getByRole('group', { name: 'Is this your door?' });
  const positive = answers.getByLabel('positive');
  await expect(positive).toBeVisible();
  expect(await control.asked('delivery/v1/proof', 'GET')).toHaveLength(1);
  // Refuses the first judgement, after which the button must not stay pressed as if it had been
  // stored.
  await control.next('delivery/v1/proof/feedback', 'is refused', { message: 'Not now' });
  await positive.click();
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(positive).toHaveAttribute('aria-pressed', 'false');
  await answers.getByLabel('negative').click();
  // Takes the values without their keys, so the test need not know how feedback is filed. A single
  // 'negative' proves that the refused 'positive' left no trace.
  const feedback = async () =>
    Object.values((await customer.look<{ deliveryFeedback: object }>()).deliveryFeedback);
  await expect.poll(feedback).toEqual(['negative']);
});
