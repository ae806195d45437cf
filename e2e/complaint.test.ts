/*
 * Tells complaints about a delivered order, from the list of orders through the form to the
 * refund, and checks that each is sent and paid back once. The helper tell brings the page to a
 * filled form, and the tests go on from there with double taps, late or failing answers and steps
 * back and forward. The wallet's balance and the list of requests come from the backend, so they
 * show what really happened and not just what the page says.
 */
import type { Customer } from './control.ts';
import { type Page, expect, openOver, test, tryAgain } from './support.ts';

interface Known {
  customer: { walletBalance: number };
}

const MILK = 201031;
const PHOTO = {
  name: 'milk.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
};

const balance = async (customer: Customer) => (await customer.look<Known>()).customer.walletBalance;
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const item = (page: Page) => page.getByRole('checkbox', { name: /Milk/ });

/** Two bags of milk for ₹90. */
const delivered = (daysAgo: number) => ({
  orderId: daysAgo,
  skuId: MILK,
  quantity: 2,
  unitPrice: 50,
  unitMrp: 60,
  paid: 90,
  deliveryDate: new Date(Date.now() - daysAgo * 86_400_000).toLocaleDateString('sv'),
  timeSlot: '',
  placedAt: 1,
});

// One delivery of yesterday is there before each test. The number of days also serves as the
// order's id, so deliveries of different days don't clash, and the 'sv' locale writes the date as
// year, month and day with dashes.
test.beforeEach(({ customer }) => customer.set({ placedOrders: { orders: [delivered(1)] } }));

/** From the order to its form, with one bag of milk ticked. */
async function tell(page: Page, issue: string): Promise<void> {
  await page.goto('/orders');
  await button(page, 'How can we help?').click();
  await button(page, issue).click();
  await item(page).click();
  // A ticked item starts with a quantity of 0, so this tap makes it one bag. One less would take
  // it back to nothing.
  await button(page, 'One more').click();
}

test('what did not come is paid back once, whatever is tapped', async ({
  page,
  customer,
  control,
}) => {
  const before = await balance(customer);
  await tell(page, 'Missing/not delivered');
  await button(page, 'One less').click();
  await button(page, 'Proceed').click();
  // With the quantity back at 0, Proceed stays on the form and does not ask the server to check
  // it.
  expect(await control.asked('self-serve/v1/multi-select-next-pages')).toHaveLength(0);

  await button(page, 'One more').click();
  // Both taps of the double click land on the same form, yet only one complaint may go out and
  // only one refund may come in.
  await button(page, 'Proceed').dblclick();
  await expect(page).toHaveURL(/complaints\/refund-details/);
  // Two bags were paid with 90, so one is worth 90 / 2 = 45. The unit price of 50 would be too
  // much.
  expect(await balance(customer)).toBe(before + 45);
  expect(await control.asked('self-serve/v1/complaints')).toHaveLength(1);
  // Polled, because the app may ask for the new balance a moment after the refund page has opened.
  await expect.poll(() => control.asked('wallet/v1/balance')).toHaveLength(1);

  const refund = page.locator('vexa-refund-details');
  await expect(refund).toContainText(/Refunded to wallet\s*₹45.*Milk.*x1\s*₹45/);
  await refund.getByRole('button', { name: 'Check your wallet' }).click();
  await expect(page).toHaveURL(/\/wallet$/);
  await page.goBack();
  await button(page, 'Back to home').click();
  await expect(page).toHaveURL(/\/support\?/);
  await expect(page.getByText('Issue resolved')).toBeVisible();
});

test('what was spoilt is shown in a photo; back from there, nothing is lost', async ({
  page,
  customer,
  control,
}) => {
  const before = await balance(customer);
  await tell(page, 'Damaged or spoilt');
  await button(page, 'Proceed').click();
  const photos = page.locator('image-upload-layout');
  await expect(photos.getByRole('button', { name: 'Proceed' })).toBeDisabled();
  await page.locator('input[type=file]').setInputFiles(PHOTO);
  await expect(page.getByRole('img', { name: 'Photo 1' })).toBeVisible();

  await photos.getByRole('button', { name: 'Back' }).click();
  // Wait for the photo page to be gone: it has a Proceed of its own, and the next tap must find
  // only the form's.
  await expect(photos).toHaveCount(0);
  await expect(item(page)).toBeChecked();
  await button(page, 'Proceed').click();
  await expect(page.getByRole('img', { name: 'Photo 1' })).toBeVisible();
  await photos.getByRole('button', { name: 'Proceed' }).dblclick();
  await expect(page).toHaveURL(/complaints\/refund-details/);
  // Again 45 for one bag, although the photo was sent with a double click.
  expect(await balance(customer)).toBe(before + 45);

  expect(await control.asked('self-serve/v1/refund-details')).toHaveLength(1);

  // The form is still below; what was sent stays sent.
  await page.goBack();
  await expect(page).toHaveURL(/self-serve/);
  // Looked up inside the form's own layout, so that a button of the same name on another page
  // cannot be meant.
  await page.locator('self-serve-layout').getByRole('button', { name: 'Proceed' }).click();
  await expect(page.getByText('This complaint was sent already.')).toBeVisible();
  await expect(page).toHaveURL(/support(\?|$)/);
  expect(await control.asked('self-serve/v1/complaints')).toHaveLength(1);
});

test('a photo that is slow is not lost by a look at the form', async ({ page, control }) => {
  await tell(page, 'Damaged or spoilt');
  await button(page, 'Proceed').click();
  const photos = page.locator('image-upload-layout');
  await control.next('self-serve/v1/upload-image', 'comes late');
  await page.locator('input[type=file]').setInputFiles(PHOTO);
  // Makes sure the upload is under way before the customer goes back. Otherwise the test could
  // leave before there is anything to lose.
  await expect.poll(() => control.asked('self-serve/v1/upload-image')).toHaveLength(1);
  await photos.getByRole('button', { name: 'Back' }).click();
  await expect(photos).toHaveCount(0);
  await button(page, 'Proceed').click();
  await expect(page.getByRole('img', { name: 'Photo 1' })).toBeVisible();
});

test('a form that the server failed to check comes back as it was', async ({ page, control }) => {
  await tell(page, 'Missing/not delivered');
  await control.next('self-serve/v1/multi-select-next-pages', 'fails');
  await button(page, 'Proceed').click();
  await tryAgain(page);
  // The retry must bring back the form with the milk still ticked, so that Proceed works at once.
  await expect(item(page)).toBeChecked();
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL(/complaints\/refund-details/);
});

test('a complaint that changes while it is checked is not sent half told', async ({
  page,
  control,
}) => {
  await tell(page, 'Missing/not delivered');
  await control.next('self-serve/v1/multi-select-next-pages', 'comes late');
  await button(page, 'Proceed').click();
  // Changes the form while its check is still on the way, so the answer will be about something
  // that is no longer on the page.
  await page.getByRole('checkbox', { name: 'Delivered late' }).click();
  // Outlasts the two seconds by which the answer is late. Had it triggered a complaint, the
  // request would be listed by now.
  await page.waitForTimeout(2200);
  expect(await control.asked('self-serve/v1/complaints')).toHaveLength(0);
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL(/complaints\/refund-details/);
});

test('back and then forward, the form is there again', async ({ page }) => {
  await tell(page, 'Damaged or spoilt');
  await page.goBack();
  await expect(button(page, 'Wrong item')).toBeVisible();
  // The form has left the document and is not merely covered, so going forward has to build it
  // again, and the item is ticked anew.
  await expect(item(page)).toHaveCount(0);
  await page.goForward();
  await item(page).click();
  await button(page, 'One more').click();
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL(/image-upload/);
});

test('who goes on while the refund is on its way still sees it', async ({ page, control }) => {
  // Must be set before the form is sent, since the refund is asked for right after the complaint.
  await control.next('self-serve/v1/refund-details', 'comes late');
  await tell(page, 'Missing/not delivered');
  await button(page, 'Proceed').click();
  await expect(page.getByText(/refund/i).first()).toBeVisible();
  await page.goBack();
  await button(page, 'Wrong item').click();
  const late = page.getByRole('checkbox', { name: 'Delivered late' });
  await late.click();
  // The refund opens over the other form when it comes at last, without a tap for it.
  await expect(page).toHaveURL(/complaints\/refund-details/);
  await page.goBack();
  // The form that the refund covered keeps its tick. Two more steps back lead through the issues
  // to support, where the ticket stands.
  await expect(late).toBeChecked();
  await page.goBack();
  await expect(page).toHaveURL(/issue-types/);
  await page.goBack();
  await expect(page.getByText('1 Support Ticket')).toBeVisible();
});

test('a form that another page covered comes all the same, and keeps its day', async ({
  page,
  customer,
  control,
}) => {
  // Two deliveries, so there are two forms that could be mixed up. The first button on the orders
  // page belongs to yesterday's.
  await customer.set({ placedOrders: { orders: [delivered(1), delivered(2)] } });
  await page.goto('/orders');
  await button(page, 'How can we help?').first().click();
  await expect(button(page, 'Wrong item')).toBeVisible();
  const path = 'self-serve/v1/nodes/fetch';
  await control.next(path, 'never comes');
  await button(page, 'Wrong item').click();
  // One request to this path was made before the tap. The second is the form's own, which now
  // hangs, and only then may another page cover it.
  await expect.poll(() => control.asked(path)).toHaveLength(2);
  // Remembers the path of yesterday's form, to recognise it after the way back.
  const form = new RegExp(new URL(page.url()).pathname);
  await openOver(page, '/wallet');
  await page.goBack();
  await item(page).click();

  // Over it, the customer looks at the form of another day.
  await openOver(page, '/support');
  // The pattern passes over the button that begins with Yesterday and so finds the delivery of the
  // day before.
  await page.getByRole('button', { name: /^(?!Yesterday).*’s delivery/ }).click();
  await button(page, 'Damaged or spoilt').click();
  await expect(item(page)).toBeVisible();
  // Three steps back: from the other day's form to its issues, to support, and then to the form of
  // yesterday.
  for (const url of [/issue-types/, /support(\?|$)/, form]) {
    await page.goBack();
    await expect(page).toHaveURL(url);
  }
  // The URL is ahead of the pages: a tap could still meet the other day's form.
  await expect(page.locator('self-serve-page')).toHaveCount(1);
  await item(page).click();
  await button(page, 'One more').click();
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL(/image-upload/);
  const [check] = await control.asked('self-serve/v1/multi-select-next-pages');
  // What is sent for checking must carry yesterday's date, although the form of another day was
  // opened in between.
  expect(check?.body).toMatchObject({ order_date: delivered(1).deliveryDate, node_id: 104 });
});

test('a refused complaint goes to an agent and is not sent again', async ({ page, control }) => {
  // Refuses every attempt and not just the first, so that a repeated complaint would fail as well
  // and show up in the count below.
  await control.always('self-serve/v1/complaints', 'is refused', { message: 'Not today' });
  await tell(page, 'Missing/not delivered');
  await button(page, 'Proceed').click();
  await expect(page.getByText('Not today')).toBeVisible();
  await expect(page.getByText(/To talk to us now, call/)).toBeVisible();
  await expect(item(page)).toBeChecked();
  await expect(page).toHaveURL(/support(\?|$)/);
  expect(await control.asked('self-serve/v1/complaints')).toHaveLength(1);
});
