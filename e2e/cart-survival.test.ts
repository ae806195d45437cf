/*
 * Checks that the cart kept in the browser holds against reloads and against slow or failing
 * checks by the server. Each test starts with one picked item and reads the count in the cart bar,
 * which must follow the taps and never an outdated answer.
 */
import { type Page, expect, test } from './support.ts';

const pick = (page: Page) => page.getByRole('button', { name: 'PICK', exact: true }).first();
const more = (page: Page) => page.getByRole('button', { name: 'Add one more' }).first();
const viewCart = (page: Page) => page.getByRole('button', { name: 'View Cart' });
const items = (page: Page, count: number) =>
  expect(page.getByText(`${count} item${count > 1 ? 's' : ''} in cart`)).toBeVisible();

test.beforeEach(async ({ page }) => {
  await page.goto('/category-details/100');
  await pick(page).tap();
  await items(page, 1);
});

test('what was picked outlives a reload in the middle of quick taps', async ({ page }) => {
  await more(page).dblclick();
  // One item from the start, two from the double click and one from this click make 4.
  await more(page).click();
  await items(page, 4);
  await page.reload();
  await items(page, 4);
  await page.getByRole('button', { name: 'Remove one' }).first().tap();
  await items(page, 3);
});

test('a late or failed answer about the cart undoes nothing', async ({ page, control }) => {
  await control.next('cart/v3/validate', 'comes late', { delay: 6000 });
  // Listening starts before the tap, or the request could be gone before anyone waits for it.
  const late = page.waitForRequest(/cart\/v3\/validate/);
  await viewCart(page).tap();
  await expect(page).toHaveURL(/cart$/);
  await expect.poll(async () => (await control.asked('cart/v3/validate')).length).toBe(1);
  await page.goBack();
  await more(page).tap();
  await items(page, 2);
  // The late answer belongs to a cart of one item. Once it is in, the count must still be 2.
  await (await late).response();
  await items(page, 2);

  await control.next('cart/v3/validate', 'fails');
  await viewCart(page).tap();
  await expect
    .poll(async () => (await control.asked('cart/v3/validate')).length)
    .toBeGreaterThan(1);
  // Loads the app afresh, so the count can only come from what was kept.
  await page.goto('/');
  await items(page, 2);
});

test('a check that fails as the cart opens says so, and trying again brings the cart', async ({
  page,
  control,
}) => {
  const tryAgain = page.getByRole('button', { name: 'Try again later' });
  await control.next('cart/v3/validate', 'fails');
  await viewCart(page).tap();
  await expect(tryAgain).toBeVisible();
  // Whoever sees the error isn't asked behind it.
  await page.waitForTimeout(300);
  // A second request here would mean that the check was repeated behind the error.
  expect(await control.asked('cart/v3/validate')).toHaveLength(1);
  await tryAgain.click();
  await expect(
    page.getByRole('button', { name: /^Proceed to Pay|^Pay from Wallet/ }),
  ).toBeVisible();
});
