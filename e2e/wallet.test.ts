/*
 * Drives the wallet in a real browser: topping up by UPI, wallet app and card, paying for a cart
 * with the new money, and listing transactions. Tests act on the page, choose the outcome in the
 * gateway dialog, and then compare what the page shows with the backend's own figures, read
 * through `customer.look`. `control` bends single endpoints and tells which requests arrived.
 * Unless a test sets other figures, the customer starts with ₹2000 and the amount field with ₹500,
 * so one plain top-up ends at 2500. Whatever spoils an endpoint has to be armed before the tap
 * that calls it.
 */
import type { Control } from './control.ts';
import { type Page, expect, loseAnswer, test } from './support.ts';

/**
 * The part of the backend's state that these tests read. It is only a type argument to `look`, so
 * nothing checks at run time that the answer has this shape.
 */
interface Known {
  customer: { walletBalance: number };
  payments: { orders: { status: string }[]; cards: object[] };
}

const TOMATO = 200011;
const ONION = 200031;
const CARD = { number: '4111111111111111', cvv: '737', name: 'Asha Rao' };
const SUCCESS = 'Yay! Top Up Successful!';
/**
 * The apostrophe is the curly one; a straight one would not match the text on the page.
 */
const FAILURE = /your payment couldn’t go through/;

/**
 * A locator finds its element anew at each use, so this also works before the dialog opens and
 * after it has closed and opened again.
 */
const gateway = (page: Page) => page.getByRole('dialog', { name: 'Payment gateway' });
/**
 * The match has to be exact: "Approve" is also the beginning of "Approve, answer twice" and
 * "Approve, never answer", and Playwright refuses to click when several buttons match.
 */
const press = (page: Page, name: string) =>
  gateway(page).getByRole('button', { name, exact: true }).click();

/**
 * Starts on the wallet page and returns once the gateway is open, so callers can press its buttons
 * next. The pattern takes whatever amount stands on the button, which lets tests with a filled-in
 * or suggested amount share it.
 */
async function payByUpi(page: Page): Promise<void> {
  await page.getByRole('button', { name: /Pay by UPI/ }).click();
  await page.getByRole('button', { name: /^PAY ₹\d+ WITH UPI$/ }).click();
  await expect(gateway(page)).toBeVisible();
}

test('money is added by UPI, counted once and listed', async ({ page, customer }) => {
  await page.goto('/wallet');
  await page.getByRole('textbox', { name: 'Amount to add' }).fill('750');
  await payByUpi(page);
  // The gateway reports the same payment twice. Counted once, 2000 + 750 gives 2750; counted twice
  // it would be 3500.
  await press(page, 'Approve, answer twice');
  await expect(page.getByText(SUCCESS)).toBeVisible();
  await expect(page.getByText('₹750 has been added to your wallet')).toBeVisible();
  // The success leaves for the home page by itself; nothing is tapped here.
  await expect(page).toHaveURL(/\/home$/);
  expect((await customer.look<Known>()).customer.walletBalance).toBe(2750);

  await page.goto('/wallet');
  await page.getByRole('button', { name: 'View Transactions' }).click();
  await expect(page.getByText('+ ₹750')).toBeVisible();
});

// The buttons are pressed in order. A refusal at the bank leaves the dialog open, so that case
// needs a second press to close it.
for (const [ending, buttons] of [
  ['cancelled', ['Close payment']],
  ['refused by the bank', ['Refuse at the bank', 'Close payment']],
] as const) {
  test(`a payment that is ${ending} takes nothing and can be tried again`, async ({
    page,
    customer,
  }) => {
    await page.goto('/wallet');
    await payByUpi(page);
    for (const button of buttons) await press(page, button);
    await expect(page.getByText(FAILURE)).toBeVisible();
    await page.getByRole('button', { name: 'Got It!' }).click();
    expect((await customer.look<Known>()).customer.walletBalance).toBe(2000);

    // The button is free again a little later.
    await page.getByRole('button', { name: /^PAY ₹500 WITH UPI$/ }).click();
    // The second try runs on the same page without a reload, and only this one counts: 2000 + 500
    // = 2500.
    await press(page, 'Approve');
    await expect(page.getByText(SUCCESS)).toBeVisible();
    expect((await customer.look<Known>()).customer.walletBalance).toBe(2500);
  });
}

test('money whose answer got lost is there after a reload', async ({ page, customer }) => {
  await page.goto('/wallet');
  await payByUpi(page);
  await press(page, 'Approve, never answer');
  await expect(page.getByText('The answer got lost')).toBeVisible();
  // The approval alone has not moved the balance. The next load of the wallet settles the payment,
  // which the 2500 after the reload shows.
  expect((await customer.look<Known>()).customer.walletBalance).toBe(2000);

  await page.reload();
  await expect(page.getByText('₹2,500', { exact: true })).toBeVisible();
  expect((await customer.look<Known>()).customer.walletBalance).toBe(2500);
});

test.describe('for a cart that the wallet cannot pay', () => {
  // The cart costs ₹200 and the wallet holds 49.50, so 150.50 is missing and the page asks for the
  // next whole rupee, 151. After the top-up the wallet holds 200.50, and a placed order leaves
  // 0.50. Each test in this group begins on the wallet page with that amount suggested.
  test.beforeEach(async ({ page, customer }) => {
    await customer.set({ customer: { walletBalance: 49.5 } });
    await customer.keepCart(page, { [TOMATO]: 5, [ONION]: 10 });
    await page.goto('/cart');
    await page.getByRole('button', { name: 'Proceed to Pay ₹151' }).click();
    await expect(page.getByText('Amount to add: ₹151')).toBeVisible();
  });

  test('the missing money ends in a placed order', async ({ page, customer, control }) => {
    const amount = page.getByRole('textbox', { name: 'Amount to add' });
    // 100 is below the 151 that the cart needs, so the page names the minimum instead of letting
    // too small a top-up through.
    await amount.fill('100');
    await expect(page.getByText('Add a minimum of 151')).toBeVisible();
    await amount.fill('151');
    await payByUpi(page);
    await press(page, 'Approve');
    await expect(page.getByText('Order Success!')).toBeVisible();
    await expect(page).toHaveURL(/\/orders\?fromOrderSuccess=true/);
    expect((await customer.look<Known>()).customer.walletBalance).toBe(0.5);
    // A balance of 0.50 shows that the order was paid; the single request shows that the page did
    // not try to place it a second time.
    expect(await control.asked('cart/v1/checkout')).toHaveLength(1);
  });

  test('an order that fails leaves the money, and a cart that can be paid', async ({
    page,
    control,
  }) => {
    // Only the first checkout is refused. The top-up has already gone through by then, so the
    // 200.50 in the wallet covers the later tap on "Pay from Wallet" without another payment.
    await control.next('cart/v1/checkout', 'is refused');
    await payByUpi(page);
    await press(page, 'Approve');
    await page.getByRole('button', { name: 'Got It!' }).click();
    await expect(page).toHaveURL(/\/cart$/);
    await page.getByRole('button', { name: 'Pay from Wallet' }).click();
    await expect(page.getByText('Order Success!')).toBeVisible();
  });

  test('money that comes after the customer has gone back to the cart pays for it', async ({
    page,
  }) => {
    await payByUpi(page);
    // The gateway dialog outlives the step back, so the approval below reaches the app while the
    // cart is showing. The cart must then offer the wallet instead of asking for the missing money
    // again.
    await page.goBack();
    await expect(page).toHaveURL(/\/cart$/);
    await press(page, 'Approve');
    await page.getByRole('button', { name: 'Pay from Wallet' }).click();
    await expect(page.getByText('Order Success!')).toBeVisible();
  });

  test('an order whose answer got lost is found before a reload asks for more money', async ({
    page,
    customer,
  }) => {
    // The list of orders is blocked only once the checkout has been sent. From then on the page
    // can neither read the answer nor look the order up, and has to admit that it doesn't know.
    // Blocking it earlier would also disturb requests made before the payment.
    await page.route('**/cart/v1/checkout', async (route) => {
      await page.route('**/orders/v*/**', (list) => list.abort());
      await loseAnswer(route);
    });
    await payByUpi(page);
    await press(page, 'Approve');
    await expect(page.getByText("We don't know yet whether your order was placed")).toBeVisible();
    // Lifts both routes, so that the reload can find the order that was placed.
    await page.unrouteAll();
    await page.reload();
    await expect(page.getByText('Order Success!')).toBeVisible();
    // 0.50 is what is left after one top-up and one order; a second top-up of 151 would leave
    // 151.50.
    expect((await customer.look<Known>()).customer.walletBalance).toBe(0.5);
  });

  test('back and forward while the money comes orders nothing', async ({ page, control }) => {
    // The late capture keeps the money under way while the customer moves from the wallet to the
    // cart and forward again.
    await control.next('payment/v1/capture', 'comes late');
    await payByUpi(page);
    await page.goBack();
    await expect(page).toHaveURL(/\/cart$/);
    await press(page, 'Approve');
    await page.goForward();
    await expect(page.getByRole('button', { name: 'Pay from Wallet' })).toBeVisible();
    // This is checked only after "Pay from Wallet" shows, when the money has arrived. Checked
    // sooner, an empty list would prove nothing about what its arrival sets off.
    expect(await control.asked('cart/v1/checkout')).toEqual([]);
    await page.getByRole('button', { name: 'Pay from Wallet' }).click();
    await expect(page.getByText('Order Success!')).toBeVisible();
  });

  test('after a reload the money is there, and the cart asks before it orders', async ({
    page,
    control,
  }) => {
    await payByUpi(page);
    await press(page, 'Approve, never answer');
    await expect(page.getByText('The answer got lost')).toBeVisible();
    await page.reload();
    await expect(page).toHaveURL(/\/cart$/);
    // The reload brings the money in and leads to the cart, but the order waits for the customer's
    // tap.
    expect(await control.asked('cart/v1/checkout')).toEqual([]);
    await page.getByRole('button', { name: 'Pay from Wallet' }).click();
    await expect(page.getByText('Order Success!')).toBeVisible();
  });
});

test('a cart that needs more than can be added at once is paid in two goes', async ({
  page,
  customer,
  control,
}) => {
  // Five at ₹5000 make ₹25,000. With 2000 in the wallet 23,000 is missing; the first top-up brings
  // 20,000, which leaves 3000 for the second. The balance ends at 0.
  await control.send('PATCH', `skus/${TOMATO}`, { unitPrice: 5000, unitMrp: 5000 });
  await customer.keepCart(page, { [TOMATO]: 5 });
  await page.goto('/cart');
  for (const need of [23_000, 3000]) {
    // There is no second visit to `/cart` in the code: the app returns there after the first
    // top-up. The click waits until the button carries the new amount, which also shows that the
    // first payment has been counted.
    await page.getByRole('button', { name: `Proceed to Pay ₹${need}` }).click();
    await payByUpi(page);
    await press(page, 'Approve');
  }
  await expect(page.getByText('Order Success!')).toBeVisible();
  expect((await customer.look<Known>()).customer.walletBalance).toBe(0);
});

test('a payment that starts slowly stays the only one', async ({ page, control }) => {
  // The clock has to be replaced before the page loads, or the page's timers would run on real
  // time and `fastForward` would not reach them.
  await page.clock.install();
  await page.goto('/wallet');
  await payByUpi(page);
  await press(page, 'Close payment');
  await page.getByRole('button', { name: 'Got It!' }).click();
  await control.next('payment/v1/initiate', 'comes late');
  const pay = page.getByRole('button', { name: 'PAY ₹500 WITH UPI' });
  await pay.click();
  // The time after which the first payment would have given the button back.
  await page.clock.fastForward(4000);
  // `force` skips Playwright's wait for an enabled button. Without it the click would hold out
  // until the button came free, and would not test a tap made too early.
  await pay.click({ force: true });
  await expect(gateway(page)).toBeVisible();
  // One request belongs to the payment that was closed and one to the slow payment; a third would
  // mean that the early tap had begun another.
  expect(await control.asked('payment/v1/initiate')).toHaveLength(2);
});

test('without an order or a gateway nothing opens, and the button is free again', async ({
  page,
  control,
}) => {
  // The two obstacles are met in turn. On the first tap the order is refused; on the second the
  // order is made, but the gateway's script cannot load.
  await page.route('**/gateway/*.js', (route) => route.abort());
  await control.next('payment/v1/initiate', 'is refused');
  await page.goto('/wallet');
  await page.getByRole('button', { name: /Pay by UPI/ }).click();
  const pay = page.getByRole('button', { name: 'PAY ₹500 WITH UPI' });
  const sorry = page.getByText('Sorry, something seems to have gone wrong. Please try again.');
  for (const time of [1, 2]) {
    await pay.click();
    await expect(sorry).toBeVisible();
    // Waiting for the message to go keeps the second round from passing on the message of the
    // first.
    await expect(sorry).toBeHidden();
    // One more request after each tap proves that the button was free again and really started a
    // new attempt.
    expect(await control.asked('payment/v1/initiate')).toHaveLength(time);
  }
  await page.unroute('**/gateway/*.js');
  await pay.click();
  await expect(gateway(page)).toBeVisible();
});

// Each case pairs the end of a test's title with what delays the payment by two seconds.
// `satisfies` gives the callbacks the types of their parameters while checking the shape of the
// list.
for (const [matter, spoil] of [
  [
    'whose gateway comes late',
    (page) =>
      page.route('**/gateway/custom.js', async (route) => {
        await new Promise((resolve) => setTimeout(resolve, 2000));
        await route.continue();
      }),
  ],
  [
    'that fails late',
    (_page, control) => control.next('payment/v1/initiate', 'fails', { delay: 2000 }),
  ],
] satisfies [string, (page: Page, control: Control) => Promise<unknown>][]) {
  test(`a payment ${matter} leaves the next page alone`, async ({ page, control }) => {
    await page.goto('/account');
    await page.getByRole('button', { name: /^Wallet/ }).click();
    await page.getByRole('button', { name: /^Wallets/ }).click();
    await page.getByRole('button', { name: 'Larkpay' }).click();
    await spoil(page, control);
    await page.getByRole('button', { name: 'PAY ₹500 WITH LARKPAY' }).click();
    // The payment must be under way before the customer leaves, or the test would pass without
    // one.
    await expect.poll(() => control.asked('payment/v1/initiate')).toHaveLength(1);
    await page.goBack();
    await expect(page).toHaveURL(/account$/);
    // Outlasts the delay of 2000 ms. Both checks below expect nothing to be there and would pass
    // at once, before the late script or failure could do harm.
    await page.waitForTimeout(2500);
    await expect(gateway(page)).toHaveCount(0);
    await expect(page.getByText(/^Oops/)).toHaveCount(0);
  });
}

test('a balance that cannot be had hides no success', async ({ page, control }) => {
  await page.goto('/wallet');
  await payByUpi(page);
  await control.always('wallet/v1/balance', 'fails');
  await press(page, 'Approve');
  // Waits until the failing balance has been asked for, so that the success is checked after the
  // trouble and not before it.
  await expect.poll(() => control.asked('wallet/v1/balance')).toHaveLength(3);
  await expect(page.getByText(SUCCESS)).toBeVisible();
  await expect(page.getByText(/^Oops/)).toHaveCount(0);
});

test('a success stays with its page', async ({ page }) => {
  await page.goto('/wallet');
  // Going to the transactions and back leaves an entry in the history, which `goForward` below
  // needs.
  await page.getByRole('button', { name: 'View Transactions' }).click();
  await expect(page).toHaveURL(/transactions$/);
  await page.goBack();
  await payByUpi(page);
  await press(page, 'Approve');
  await expect(page.getByText(SUCCESS)).toBeVisible();
  await page.goForward();
  await expect(page.getByText('+ ₹500')).toBeVisible();
  // A success moves on to the home page after a while. The wait gives that move time to happen, so
  // the address proves that it was dropped when the page was left.
  await page.waitForTimeout(5500);
  await expect(page).toHaveURL(/transactions$/);
});

test('a payment that the server did not answer for is the result of the next tap on pay', async ({
  page,
  customer,
  control,
}) => {
  await page.goto('/wallet');
  await payByUpi(page);
  // The money is approved at the gateway, but the server fails to confirm it. The next tap on pay
  // settles that payment instead of starting another: the balance grows by 500 once, and the
  // backend knows a single payment order.
  await control.next('payment/v1/capture', 'fails');
  await press(page, 'Approve');
  await expect(page.getByText("We're still checking your earlier payment")).toBeVisible();
  await page.getByRole('button', { name: 'PAY ₹500 WITH UPI' }).click();
  await expect(page.getByText('₹500 has been added to your wallet')).toBeVisible();
  const { customer: known, payments } = await customer.look<Known>();
  expect(known.walletBalance).toBe(2500);
  expect(payments.orders).toHaveLength(1);
});

// Two ways to lose IndexedDB: it is missing, or it refuses each write. The functions are sent to
// the browser as source text, so they can use nothing from this module.
for (const [matter, spoil] of [
  ['is blocked', () => Object.defineProperty(globalThis, 'indexedDB', { value: undefined })],
  [
    'is full',
    () => {
      IDBObjectStore.prototype.put = () => {
        throw new DOMException('Full', 'QuotaExceededError');
      };
    },
  ],
] satisfies [string, () => unknown][]) {
  test(`a payment is remembered when the browser's database ${matter}`, async ({
    page,
    customer,
    control,
  }) => {
    // The sign-in goes to `localStorage`, so that it does not depend on the database that is about
    // to break.
    await customer.signIn(page, 'localStorage');
    // An init script runs before the page's own scripts on each load, so the database is still
    // broken after the reload and the payment has to be remembered elsewhere.
    await page.addInitScript(spoil);
    await page.goto('/wallet');
    await payByUpi(page);
    await control.always('payment/v1/capture', 'fails');
    await press(page, 'Approve');
    await expect(page.getByText("We're still checking your earlier payment")).toBeVisible();
    // The capture fails until here. Mended before the reload, it lets the remembered payment
    // settle without a tap.
    await control.mend();
    await page.reload();
    // The payment settles in the background after the load, so the backend is asked repeatedly
    // until the money is there.
    await expect.poll(async () => (await customer.look<Known>()).customer.walletBalance).toBe(2500);
    // Once settled, the note of the payment has to go, or a later load would take it up again.
    await expect
      .poll(() => page.evaluate(() => JSON.stringify(localStorage)))
      .not.toContain('unansweredCapture');
  });
}

test('no payment begins that cannot be remembered', async ({ page, control }) => {
  await page.goto('/wallet');
  await page.getByRole('button', { name: /Pay by UPI/ }).click();
  // The storage fills up only after the page has loaded. Both kinds are blocked, since a payment
  // can be remembered in either. The originals stay within reach of `makeRoom`, which is hung on
  // the global object because a later `evaluate` cannot see these variables.
  await page.evaluate(() => {
    const full = () => {
      throw new DOMException('Full', 'QuotaExceededError');
    };
    const { put } = IDBObjectStore.prototype;
    const { setItem } = Storage.prototype;
    IDBObjectStore.prototype.put = full;
    Storage.prototype.setItem = full;
    Object.assign(globalThis, {
      makeRoom: () => {
        IDBObjectStore.prototype.put = put;
        Storage.prototype.setItem = setItem;
      },
    });
  });
  const pay = page.getByRole('button', { name: 'PAY ₹500 WITH UPI' });
  await pay.click();
  await expect(page.getByText("Your browser's storage is full or blocked")).toBeVisible();
  await expect(gateway(page)).toHaveCount(0);
  expect(await control.asked('payment/v1/capture')).toEqual([]);
  // Passed as a string, because the function exists only in the browser and TypeScript does not
  // know its name.
  await page.evaluate('makeRoom()');
  await pay.click();
  await press(page, 'Approve');
  await expect(page.getByText(SUCCESS)).toBeVisible();
});

test('no payment begins before the customer is known', async ({ page, control }) => {
  await page.clock.install();
  await control.always('config/v1/mandatory', 'never comes');
  await page.goto('/wallet');
  const method = page.getByRole('button', { name: /Pay by UPI/ });
  // The button is in the page but lies under the launch screen, so it is waited for without being
  // clicked yet.
  await expect(method).toBeAttached();
  // Then the launch screen goes, whatever is missing.
  await page.clock.fastForward(20_000);
  await method.click();
  await page.getByRole('button', { name: 'PAY ₹500 WITH UPI' }).click();
  await expect(page.getByText(/something seems to have gone wrong/)).toBeVisible();
  expect(await control.asked('payment/v1/initiate')).toEqual([]);
});

test('a payment in another tab is left alone, and comes through', async ({
  page,
  context,
  customer,
}) => {
  await page.goto('/wallet');
  await payByUpi(page);
  const other = await context.newPage();
  await other.goto('/wallet');
  await payByUpi(other);
  // Both gateways are open before either is approved. Each payment counts: 2000 + 500 + 500 =
  // 3000.
  for (const tab of [other, page]) await press(tab, 'Approve');
  await expect(page.getByText(SUCCESS)).toBeVisible();
  await expect(other.getByText(SUCCESS)).toBeVisible();
  expect((await customer.look<Known>()).customer.walletBalance).toBe(3000);
});

test('a new card pays, is saved when asked to, and leaves no trace', async ({
  page,
  customer,
  control,
}) => {
  // Collected from before the first load, so that nothing the page logs is missed.
  const lines: string[] = [];
  page.on('console', (line) => lines.push(line.text()));
  await page.goto('/wallet');
  // The first look for the gateway fails; the fields ask for it again.
  await page.route('**/gateway/custom.js', (route) => route.abort(), { times: 1 });
  await page.getByRole('button', { name: 'Add new card' }).click();
  await expect(page.getByText(/something seems to have gone wrong/)).toBeVisible();
  const proceed = page.getByRole('button', { name: 'Proceed to Pay' });
  // The keys are pressed one by one, so the field handles each digit as it would for a person
  // typing.
  await page.getByRole('textbox', { name: 'Card Number' }).pressSequentially(CARD.number);
  await page.getByRole('textbox', { name: 'Valid through' }).pressSequentially('1234');
  await page.getByRole('textbox', { name: 'CVV' }).fill(CARD.cvv);
  // All but the name is filled in, so the button must still wait.
  await expect(proceed).toBeDisabled();
  await page.getByRole('textbox', { name: 'Name on card' }).fill(CARD.name);
  await page.getByRole('checkbox', { name: /save card/ }).click();
  await proceed.click();
  await press(page, 'Approve');
  await expect(page.getByText(SUCCESS)).toBeVisible();
  expect((await customer.look<Known>()).payments.cards).toHaveLength(1);

  // Reads the whole record store along with both web storages, so that a card detail kept under
  // whatever key would be found.
  const stored = await page.evaluate(async () => {
    const request = indexedDB.open('brenlow-prod', 1);
    await new Promise((resolve) => (request.onsuccess = resolve));
    const records = request.result.transaction('records').objectStore('records').getAll();
    await new Promise((resolve) => (records.onsuccess = resolve));
    return JSON.stringify([records.result, { ...localStorage }, { ...sessionStorage }]);
  });
  const traces = JSON.stringify([lines, stored, await control.send('GET', 'requests')]);
  // The number is looked for both unbroken and with a space, as in "4111 1111", since a field may
  // keep it in groups of four.
  for (const secret of [CARD.number, '4111 1111', `"${CARD.cvv}"`, CARD.name]) {
    expect(traces).not.toContain(secret);
  }

  const { payments } = await customer.look<Known>();
  const other = { id: 'card_other', network: 'MASTERCARD', lastDigits: '4444' };
  // The list of cards is set as a whole, so the card saved above is spread into it; otherwise the
  // VISA card chosen below would be gone.
  await customer.set({ payments: { cards: [...payments.cards, other] } });
  await page.goto('/wallet');
  const cvv = page.getByRole('textbox', { name: 'Enter CVV' });
  await page.getByRole('button', { name: /MASTERCARD card/ }).click();
  await cvv.fill('444');
  await page.getByRole('button', { name: /VISA card/ }).click();
  // A CVV belongs to one card: choosing another empties the field and bars the payment until it is
  // entered again.
  await expect(cvv).toHaveValue('');
  const pay = page.getByRole('button', { name: /^PAY ₹500 WITH CARD$/ });
  await expect(pay).toBeDisabled();
  await cvv.fill(CARD.cvv);
  await pay.click();
  await press(page, 'Refuse');
  await expect(page.getByText(FAILURE)).toBeVisible();
  await page.getByRole('button', { name: 'Got It!' }).click();
  // The CVV is not kept for another try after a refused payment either.
  await expect(cvv).toHaveValue('');
});

test('transactions come page by page', async ({ page, customer }) => {
  // Thirteen entries overflow a first page of ten: "Order 10" is its last, and one "View more"
  // brings the other three and then disappears.
  const movements = Array.from({ length: 13 }, (_, index) => ({
    kind: 'Paid',
    title: `Order ${index + 1}`,
    at: new Date().toISOString(),
    amount: -10,
    balance: 2000,
  }));
  await customer.set({ wallet: { movements } });
  await page.goto('/transactions');
  await expect(page.getByText('Order 10')).toBeVisible();
  await expect(page.getByText('Order 11')).toHaveCount(0);
  await page.getByRole('button', { name: 'View more' }).click();
  await expect(page.getByText('Order 13')).toBeAttached();
  await expect(page.getByRole('button', { name: 'View more' })).toHaveCount(0);
});
