/*
 * Takes a customer without an address from the first page to a paid order, with a fixed place for
 * the browser's location. The tests start signed out and sign in themselves, which has to happen
 * before the first page of the app is loaded.
 */
import { expect, giveFirstAddress, test } from './support.ts';

test.use({
  isSignedIn: false,
  permissions: ['geolocation'],
  geolocation: { latitude: 12.9735, longitude: 77.59, accuracy: 20 },
});

test('the map that asks a newcomer where to is no place to go back to', async ({
  page,
  customer,
}) => {
  await customer.signIn(page);
  await page.goto('/home');
  await page.goto('/address/map?from=getUserLatLong');
  await page.getByRole('button', { name: 'Confirm delivery location' }).click();
  await expect(page).toHaveURL(/home$/);
  // The map was only a question on the way, so back must skip it and still end on home.
  await page.goBack();
  await expect(page).not.toHaveURL(/address/);
  await expect(page.locator('home-page')).toBeVisible();
});

test('a newcomer finds milk, says where to, pays, and sees it coming', async ({
  page,
  customer,
}) => {
  // Triples the time limit, as this one test goes through the whole order.
  test.slow();
  await customer.signIn(page);
  await page.goto('/home');
  await page.getByRole('button', { name: 'Milk', exact: true }).click();
  await page.getByText('Pouch Milk').last().click();
  await page.locator('category-details-page').getByRole('button', { name: 'PICK' }).first().click();
  await page.getByText('View Cart').click();

  await page.getByRole('button', { name: 'Add address', exact: true }).click();
  await giveFirstAddress(page);

  const pay = page.getByRole('button', { name: 'Pay from Wallet' });
  await expect(pay).toBeVisible();
  // The way to the address is finished: back leads to the shelf.
  await page.goBack();
  await expect(page).toHaveURL(/category-details/);
  // The cart has to be gone from the page after going back, so that the button found after going
  // forward is one that came again.
  await expect(pay).toHaveCount(0);
  await page.goForward();
  await pay.click();
  await expect(page.getByText('Order Success!')).toBeVisible();
  await expect(page).toHaveURL(/\/orders/);
  await expect(page.getByText("Tomorrow's Order")).toBeVisible();
});
