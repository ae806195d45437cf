import { expect, test } from './support.ts';

const TOMATO = 200011;

test('a coupon is refused with its reason, another one applied to the cart', async ({
  page,
  customer,
  control,
}) => {
  await control.send('PATCH', `skus/${TOMATO}`, { unitPrice: 100, unitMrp: 100 });
  await customer.keepCart(page, { [TOMATO]: 4 });
  await page.goto('/offers');
  const field = page.getByRole('textbox', { name: 'Enter Coupon Code' });
  await field.fill('nope');
  await page.getByRole('button', { name: 'APPLY', exact: true }).first().click();
  await expect(page.getByRole('alert')).toHaveText('There is no coupon NOPE.');

  await page.getByRole('button', { name: 'More about FRESH50' }).click();
  await expect(page.getByText('₹50 off on groceries from ₹299')).toBeVisible();
  await page.getByRole('button', { name: 'Terms and Conditions' }).click();
  await expect(page.getByText('One coupon per order.')).toBeVisible();
  await page.goBack();

  await page.getByRole('button', { name: 'Apply FRESH50' }).click();
  await expect(page).toHaveURL(/\/cart/);
  const last = (await control.asked('cart/v3/validate')).at(-1);
  expect(last?.body).toMatchObject({ coupon_code: 'FRESH50' });
});
