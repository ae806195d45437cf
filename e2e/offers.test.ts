/*
 * Tries coupons from the offers page and the cart, with prices set on the server so that the cart
 * falls below or above what FRESH50 asks for. Typed codes and picked offers are both covered, each
 * also with a refusal. After a refusal the tests look at what must survive it: the page, the
 * coupon already in force, or a cart that can be paid.
 */
import { expect, openOver, test } from './support.ts';

const TOMATO = 200011;

test('a coupon is refused with its reason, another one applied to the cart', async ({
  page,
  customer,
  control,
}) => {
  // Four at ₹70 make ₹280, which is short of the ₹299 that FRESH50 needs. The offer therefore
  // starts out of reach.
  await control.send('PATCH', `skus/${TOMATO}`, { unitPrice: 70, unitMrp: 100 });
  await customer.keepCart(page, { [TOMATO]: 4 });
  await page.goto('/offers');
  const field = page.getByRole('textbox', { name: 'Enter Coupon Code' });
  await field.fill('nope');
  await page.getByRole('button', { name: 'APPLY', exact: true }).first().click();
  // The code was typed in small letters and comes back in capitals.
  await expect(page.getByRole('alert')).toHaveText('There is no coupon NOPE.');

  await page.getByRole('button', { name: 'More about FRESH50' }).click();
  await expect(page.getByText('₹50 off on groceries from ₹299')).toBeVisible();
  await page.getByRole('button', { name: 'Terms and Conditions' }).click();
  await expect(page.getByText('One coupon per order.')).toBeVisible();
  // Who comes back finds the offer open as soon as the cart is worth it.
  await control.send('PATCH', `skus/${TOMATO}`, { unitPrice: 100 });
  await page.goBack();

  await page.getByRole('button', { name: 'Apply FRESH50' }).click();
  await expect(page).toHaveURL(/\/cart/);
  // The cart may be validated more than once, and the latest request is the one that must carry
  // the coupon.
  const last = (await control.asked('cart/v3/validate')).at(-1);
  expect(last?.body).toMatchObject({ coupon_code: 'FRESH50' });
});

test('a link to an offer that was cut short leads to all of them', async ({ page }) => {
  // The address names no offer, so there is nothing to show the details of.
  await page.goto('/offer-details');
  await expect(page.getByRole('button', { name: 'More about FRESH50' })).toBeVisible();
});

test('a wrong code says so and leaves the coupon in force', async ({ page, customer, control }) => {
  await control.send('PATCH', `skus/${TOMATO}`, { unitPrice: 100, unitMrp: 100 });
  await customer.keepCart(page, { [TOMATO]: 4 });
  await page.goto('/cart');
  await page.getByRole('button', { name: 'Apply Coupon' }).click();
  await page.getByRole('button', { name: 'Apply FRESH50' }).click();
  // Waits until the coupon is really applied. Leaving earlier could break off the request and the
  // rest would run without a coupon in force.
  await page.getByRole('button', { name: 'Remove', exact: true }).waitFor();
  await page.goto('/offers');

  const field = page.getByRole('textbox', { name: 'Enter Coupon Code' });
  const apply = page.getByRole('button', { name: 'APPLY', exact: true }).first();
  await field.fill('nope');
  await apply.click();
  await expect(page.getByRole('alert')).toHaveText('There is no coupon NOPE.');
  // The first wrong code was refused by the server's own rules; this one gets a prepared refusal,
  // which shows that the message is passed on as it came.
  await control.next('cart/v3/validate', 'is refused', { message: 'Closed today' });
  await field.fill('later');
  await apply.click();
  await expect(page.getByRole('alert')).toHaveText('Closed today');
  await expect(page).toHaveURL(/\/offers/);

  await page.goto('/cart');
  // Loaded afresh after two refused codes, the cart still names the first coupon, so neither
  // attempt replaced or removed it.
  await expect(page.getByText('‘FRESH50’ applied')).toBeVisible();
  await page.getByRole('button', { name: 'Remove', exact: true }).click();
  await expect(page.getByText('Coupon removed successfully')).toBeVisible();
});

test('a picked offer that the server refuses says why, and the cart can still be paid', async ({
  page,
  customer,
  control,
}) => {
  await customer.keepCart(page, { [TOMATO]: 5 });
  // Five at ₹100 make ₹500, enough for the offer to be applicable. The refusal prepared below is
  // thus the reason it fails.
  await control.send('PATCH', `skus/${TOMATO}`, { unitPrice: 100, unitMrp: 100 });
  await page.goto('/offers');
  await control.next('cart/v3/validate', 'is refused', { message: 'Closed today' });
  await page.getByRole('button', { name: 'Apply FRESH50' }).click();
  await expect(page.getByRole('dialog')).toContainText('Closed today');
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await openOver(page, '/cart');
  await expect(page.getByRole('button', { name: 'Pay from Wallet' })).toBeVisible();
  // A refused coupon must not be taken for a lack of stock, which would send the customer looking
  // for the wrong cause.
  await expect(page.getByText('Some items went out of stock')).toBeHidden();
});
