/*
 * Follows a cart from the shelf to the paid order, and above all through what can go wrong in
 * between: double taps, refusals, lost answers, a second tab and prices that change. Most tests
 * start from a kept cart of tomatoes and onions worth ₹200, steer the server's answers through
 * control and then pay. They judge the outcome by what the page says, by how often the server was
 * asked to check out, and by the balance left in the wallet. An order may be placed once at most,
 * and only for what the customer saw.
 */
import type { Control } from './control.ts';
import { type Page, expect, loseAnswer, openOver, pageInFront, test } from './support.ts';

const TOMATO = 200011;
const ONION = 200031;

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const pay = (page: Page) => button(page, 'Pay from Wallet');
const sum = (page: Page) => page.locator('cart-footer .sum').first();
const notOrdered = (page: Page) => page.getByText("Your order wasn't placed! Please try again");
const unknown = (page: Page) => page.getByText("We don't know yet whether your order was placed");
const line = (page: Page, name: string) => page.locator('cart-product-tile', { hasText: name });

interface Seen {
  customer: { walletBalance: number };
}

test('from the shelf to the order: cart, coupon, slot, payment', async ({ page, customer }) => {
  await customer.set({ cart: { canChooseSlot: true } });
  await customer.keepCart(page, { [ONION]: 10 });
  await page.goto('/category-details/100');
  await expect(page.getByText('10 items in cart')).toBeVisible();
  await button(page, 'PICK').first().click();
  // PICK puts in the first one and these nine clicks add the rest, which makes ten.
  for (let count = 1; count < 10; count++) await button(page, 'Add one more').first().click();
  await button(page, 'View Cart').click();
  await expect(sum(page)).toContainText('₹350');
  // Takes the offer of the mini cart, which brings the sum down by ₹50 from 350 to 300. The wallet
  // is charged the lower sum and ends at 1700.
  await page.locator('mini-cart').getByRole('button').click();
  await button(page, 'YAY!').click();
  await expect(sum(page)).toContainText('₹300');

  await button(page, 'Select Delivery Slot').click();
  const slots = page.getByRole('radio');
  await expect(slots.first()).toBeChecked();
  await slots.last().click();
  await expect(slots.last()).toBeChecked();
  await page.getByRole('dialog').getByRole('button', { name: 'Pay from Wallet' }).click();
  await expect(page.getByText('Order Success!')).toBeVisible();
  await expect(page).toHaveURL(/\/orders\?fromOrderSuccess=true/);
  expect((await customer.look<Seen>()).customer.walletBalance).toBe(2000 - 300);
});

test.describe('with the cart of the last visit', () => {
  test.beforeEach(async ({ page, customer }) => {
    await customer.keepCart(page, { [TOMATO]: 5, [ONION]: 10 });
  });

  test('two quick taps on the payment order once', async ({ page, control }) => {
    // Half a second of delay keeps the check before the payment open while the second tap arrives.
    await control.always('cart/v3/validate', 'comes late', { delay: 500 });
    await page.goto('/cart');
    await pay(page).dblclick();
    await expect(page.getByText('Order Success!')).toBeVisible();
    expect(await control.asked('cart/v1/checkout')).toHaveLength(1);
    // One check as the cart opens and one for the payment. A second tap that got through would
    // show up as a third.
    expect(await control.asked('cart/v3/validate')).toHaveLength(2);
  });

  test('nothing stands over the success, neither the next cart nor a lost balance', async ({
    page,
    customer,
    control,
  }) => {
    // On a busy machine the usual 5 s are over before all of it was looked at.
    const orderSuccessScreenConfig = { displayTimer: 30_000 };
    await customer.set({ config: { settings: { orderSuccessScreenConfig } } });
    await page.goto('/home');
    await button(page, 'View Cart').click();
    await expect(pay(page)).toBeVisible();
    await control.always('wallet/v1/balance', 'fails');
    // The promise hands out its resolve function at once, so the placeholder is replaced before
    // anything can call it.
    let answer: () => void = () => undefined;
    const isBackInCart = new Promise<void>((resolve) => (answer = resolve));
    await page.route('**/cart/v1/checkout', async (route) => {
      // The server takes the order right away, but the page doesn't learn of it until the test
      // calls answer(). That leaves time to fill the next cart while the first order is still
      // open.
      const response = await route.fetch();
      await isBackInCart;
      await route.fulfill({ response });
    });
    await pay(page).click();
    // The order has to be with the server before the page is left, or the next cart could get
    // mixed up with the one being paid.
    await expect.poll(() => control.asked('cart/v1/checkout')).toHaveLength(1);
    await openOver(page, '/category-details/100');
    await button(page, 'PICK').first().click();
    await button(page, 'View Cart').click();
    await expect(page.getByText('Hold on')).toBeVisible();
    await expect(pageInFront(page)).toHaveCount(1);
    answer();
    const success = page.getByText('Order Success!');
    await expect(success).toBeVisible();
    await expect.poll(() => control.asked('wallet/v1/balance')).toHaveLength(2);
    // The next cart has its price and its offer by then.
    await expect(sum(page)).toContainText('₹');
    await page.waitForTimeout(500);
    await expect(success).toBeVisible();
    await expect(page.getByText(/^Oops/)).toHaveCount(0);
    const strip = page.locator('mini-cart .strip');
    await expect(strip).toBeVisible();
    // Asks what is painted at the middle of the element. Playwright calls an element visible even
    // when another one covers it, so the strip can be visible and still lie below the success
    // screen.
    const isOnTop = (element: Element) => {
      const { x, y, width, height } = element.getBoundingClientRect();
      return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
    };
    expect(await strip.evaluate(isOnTop)).toBe(false);
  });

  test('a refused order keeps the cart, which can be ordered again', async ({ page, control }) => {
    await control.next('cart/v1/checkout', 'is refused');
    await page.goto('/cart');
    await pay(page).click();
    await expect(notOrdered(page)).toBeVisible();
    await button(page, 'Got It!').click();
    await expect(line(page, 'Tomato')).toBeVisible();
    await pay(page).click();
    await expect(page.getByText('Order Success!')).toBeVisible();
  });

  // The first case leaves the server as it is. The second makes the request for future orders
  // fail, so the order has to be found through "My Orders".
  for (const [place, spoil] of [
    ['among the orders', async () => undefined],
    ['on "My Orders" alone', (control) => control.always('orders/v1/future-orders', 'fails')],
  ] satisfies [string, (control: Control) => Promise<unknown>][]) {
    test(`an order whose answer got lost is found ${place}`, async ({
      page,
      customer,
      control,
    }) => {
      await spoil(control);
      // It takes all there is.
      await customer.set({ customer: { walletBalance: 200 } });
      await page.route('**/cart/v1/checkout', loseAnswer, { times: 1 });
      await page.goto('/cart');
      await pay(page).click();
      await expect(page.getByText('Order Success!')).toBeVisible();
      const { customer: after } = await customer.look<Seen>();
      expect(after.walletBalance).toBe(0);
      // One request, although the answer was lost: the order was found and not sent again. The
      // balance of 200 less the sum of 200 gives the 0 above.
      expect(await control.asked('cart/v1/checkout')).toHaveLength(1);
    });
  }

  test('an order that nobody can tell of is neither placed nor failed', async ({
    page,
    control,
  }) => {
    // The clock must be in place before the page loads, so that the page's timers run on it and
    // the minute below can be skipped.
    await page.clock.install();
    await page.goto('/cart');
    await expect(pay(page)).toBeVisible();
    // Cut off before it reaches the server, so this attempt doesn't count among the requests
    // there. The single checkout at the end is the last payment.
    await page.route('**/cart/v1/checkout', (route) => route.abort(), { times: 1 });
    await pay(page).click();
    await expect(unknown(page)).toBeVisible();
    await button(page, 'Look again').click();
    await expect(button(page, 'Look again')).toBeEnabled();
    // A click beside the sheet closes it, but the open question remains: the next attempt to pay
    // brings the sheet back instead of an order.
    await page.mouse.click(200, 100);
    await expect(unknown(page)).toBeHidden();
    await pay(page).click();
    await expect(unknown(page), 'no cart is paid until it is known').toBeVisible();
    // By itself, once the server must have taken it up.
    await page.clock.fastForward(60_000);
    await expect(notOrdered(page)).toBeVisible();
    await button(page, 'Got It!').click();
    await pay(page).click();
    await expect(page.getByText('Order Success!')).toBeVisible();
    expect(await control.asked('cart/v1/checkout')).toHaveLength(1);
  });

  test('an order that a mere part of "My Orders" lacks stays unknown', async ({
    page,
    control,
  }) => {
    // Claims four deliveries but lists none, so the list is plainly incomplete. That an order is
    // missing from it proves nothing.
    const futureOrders = { deliveryInfo: [], totalDeliveryCount: 4, showViewAll: true };
    const body = { statusCode: 0, data: { pageData: { futureOrders } } };
    await control.send('POST', 'faults', { path: 'orders/v4/my-orders', body });
    await control.always('orders/v1/future-orders', 'fails');
    await page.route('**/cart/v1/checkout', loseAnswer, { times: 1 });
    await page.clock.install();
    await page.goto('/cart');
    await pay(page).click();
    await expect(unknown(page)).toBeVisible();
    await page.clock.fastForward(60_000);
    // Offered only by a look after the minute.
    await expect(button(page, 'My Orders')).toBeVisible();
    await expect(unknown(page)).toBeVisible();
    await expect(notOrdered(page)).toBeHidden();
    // Here the server did get the order and only the answer was lost, so calling it failed would
    // be wrong.
    expect(await control.asked('cart/v1/checkout')).toHaveLength(1);
  });

  test('what one tab has ordered is gone from the other', async ({ page, context, customer }) => {
    await page.goto('/cart');
    await expect(pay(page)).toBeVisible();
    // A second page of the same context shares its storage with the first. The removal shows up in
    // both without a reload.
    const other = await context.newPage();
    await other.goto(page.url());
    await button(other, 'Remove Onion').click();
    await expect(sum(other)).toContainText('₹91');
    await expect(sum(page)).toContainText('₹91');
    await pay(other).click();
    await expect(other.getByText('Order Success!')).toBeVisible();
    await expect(page.getByText('Your cart is empty')).toBeVisible();
    expect((await customer.look<Seen>()).customer.walletBalance).toBe(2000 - 91);
  });

  test('only what was on screen is ordered: neither the rest of a cart nor another price', async ({
    page,
    control,
  }) => {
    await page.goto('/cart');
    await expect(sum(page)).toContainText('₹200');
    // Changed after the page has shown ₹200. The payment finds the new price, orders nothing and
    // shows 205, which is ₹1 more for each of the five tomatoes.
    await control.send('PATCH', `skus/${TOMATO}`, { unitPrice: 15 });
    await pay(page).click();
    await expect(notOrdered(page)).toBeVisible();
    await expect(sum(page)).toContainText('₹205');
    await expect(page.getByText('Add ₹94 more')).toBeVisible();

    await control.send('PATCH', `skus/${ONION}`, { outOfStock: true });
    await pay(page).click();
    await expect(page.getByText('1 item unavailable')).toBeVisible();
    // Neither of the two attempts got as far as the checkout, the one with the new price or the
    // one with the missing onions.
    expect(await control.asked('cart/v1/checkout')).toEqual([]);

    await button(page, 'Remove unavailable item').click();
    await expect(line(page, 'Onion')).toBeHidden();
    await pay(page).click();
    await expect(page.getByText('Order Success!')).toBeVisible();
  });

  test('a line changed while its payment is checked is not ordered', async ({ page, control }) => {
    await page.goto('/cart');
    await expect(sum(page)).toContainText('₹200');
    // Slowed down only after the cart has its sum, so that the removal falls into the 700 ms in
    // which the payment is being checked.
    await control.always('cart/v3/validate', 'comes late', { delay: 700 });
    await pay(page).click();
    await button(page, 'Remove Onion').click();
    await expect(sum(page)).toContainText('₹91');
    await expect(line(page, 'Onion')).toBeHidden();
    // The payment that was under way is dropped and not carried out with the smaller cart. It
    // takes another click to pay the ₹91.
    expect(await control.asked('cart/v1/checkout')).toEqual([]);
    await pay(page).click();
    await expect(page.getByText('Order Success!')).toBeVisible();
  });

  test('who goes back while the cart is checked finds nothing over the next page', async ({
    page,
    control,
  }) => {
    await page.goto('/');
    await expect(page.getByText('What do you need?')).toBeVisible();
    await button(page, 'View Cart').click();
    await expect(sum(page)).toContainText('₹200');
    // The late answer keeps the overlay up long enough to step back underneath it.
    await control.always('cart/v3/validate', 'comes late');
    await button(page, 'Remove Onion').click();
    await expect(page.locator('.overlay')).toBeVisible();
    await page.goBack();
    await expect(page).toHaveURL(/\/(home)?$/);
    await expect(page.locator('.overlay')).toBeHidden();
  });
});
