/*
 * Walks a customer without name and email from the cart through the billing details and back to a
 * cart that can be paid.
 */
import { expect, test } from './support.ts';

test('billing details are asked for, saved, and lead back to the cart', async ({
  page,
  customer,
  control,
}) => {
  await customer.set({
    customer: { email: '', firstName: '' },
    config: { settings: { hasPastOrderDelivered: true } },
  });
  await customer.keepCart(page, { 200011: 4 });
  await page.goto('/cart');
  await page.getByRole('button', { name: 'Enter Billing Details' }).click();
  const confirm = page.getByRole('button', { name: 'Confirm' });
  await expect(confirm).toBeDisabled();
  await page.getByRole('textbox', { name: 'Email Address' }).fill('asha@example.com');
  // The digit is what the form objects to. The same name without it passes.
  await page.getByRole('textbox', { name: 'First Name' }).fill('Asha 2');
  await expect(page.getByText('Name should contain only alphabets')).toBeVisible();
  await page.getByRole('textbox', { name: 'First Name' }).fill('Asha');

  // Applies to one saving request, so the second click on the same, still filled form succeeds.
  await control.next('accounts/v1/profile', 'is refused', { method: 'PUT' });
  await confirm.click();
  await expect(page.getByText('Unable to save profile details')).toBeVisible();
  await confirm.click();
  await expect(page).toHaveURL(/\/cart/);
  await expect(page.getByRole('button', { name: 'Pay from Wallet' })).toBeVisible();
});
