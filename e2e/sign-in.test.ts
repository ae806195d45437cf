/*
 * Signs customers in with a phone number and a one-time code, starting signed out. `askForCode`
 * brings the page to the code field, `sentCode` reads the code from the backend, and filling it in
 * completes the sign-in without a further button. The tests vary what surrounds this path: a
 * reload, a step back, a wrong code and scripts that don't load.
 */
import type { Customer } from './control.ts';
import { type Page, expect, test } from './support.ts';

test.use({ isSignedIn: false });

const phoneField = (page: Page) => page.getByRole('textbox', { name: 'Mobile number' });
const codeField = (page: Page) => page.getByRole('textbox', { name: 'One-time code' });

/**
 * Call it after `askForCode`, which waits until the page says that the code was sent.
 */
const sentCode = async (customer: Customer) => (await customer.look<{ code: string }>()).code;

async function askForCode(page: Page, phone: string): Promise<void> {
  await page.goto('/');
  await phoneField(page).fill(phone);
  await expect(page.getByText(`Enter the OTP sent to ${phone}`)).toBeVisible();
}

test('a new customer signs in, lands on home and stays signed in', async ({ page, customer }) => {
  await askForCode(page, customer.phone);
  await codeField(page).fill(await sentCode(customer));
  await expect(page).toHaveURL(/\/home$/);

  await page.reload();
  await expect(page).toHaveURL(/\/home$/);
  await expect(phoneField(page)).toBeHidden();
});

test('the first step back after a sign-in leaves the site', async ({ page, customer }) => {
  // Puts an entry outside the app into the history; one step back must reach it, so the sign-in
  // may leave none of its own.
  await page.goto('/assets/app-icon.svg');
  await askForCode(page, customer.phone);
  await codeField(page).fill(await sentCode(customer));
  await expect(page).toHaveURL(/\/home$/);
  await expect(page.locator('home-page')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/app-icon\.svg$/);
});

test('a refused code is named and can be corrected', async ({ page, customer }) => {
  await askForCode(page, customer.phone);
  const code = await sentCode(customer);
  // Surely wrong: a code of 123456 gets 654321, and another one gets 123456.
  await codeField(page).fill(code === '123456' ? '654321' : '123456');
  await expect(page.getByRole('alert')).toHaveText('Please enter the correct OTP.');
  await codeField(page).fill(code);
  await expect(page).toHaveURL(/\/home$/);
});

test('an accepted code leads home also when home got lost on the way', async ({
  page,
  customer,
}) => {
  await askForCode(page, customer.phone);
  // What the page loads at its start must arrive first; scripts requested from here on are
  // aborted.
  await page.waitForLoadState('networkidle');
  await page.route('**/*.js', (route) => route.abort());
  await codeField(page).fill(await sentCode(customer));
  await page.getByRole('button', { name: 'Try again later' }).click();
  await page.unroute('**/*.js');
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page).toHaveURL(/\/home$/);
});
