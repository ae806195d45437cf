import { type APIRequestContext, type Page, expect, test } from '@playwright/test';

const phoneField = (page: Page) => page.getByRole('textbox', { name: 'Mobile number' });
const codeField = (page: Page) => page.getByRole('textbox', { name: 'One-time code' });

/** A number of its own for each test: the backend remembers its customers. */
const newNumber = () => `9${String(Math.random()).slice(2, 11).padEnd(9, '0')}`;

async function sentCode(request: APIRequestContext, phone: string): Promise<string> {
  const customer = await request.get(`/control/customers/${phone}`);
  return ((await customer.json()) as { code: string }).code;
}

async function askForCode(page: Page, phone: string): Promise<void> {
  await page.goto('/');
  await phoneField(page).fill(phone);
  await expect(page.getByText(`Enter the OTP sent to ${phone}`)).toBeVisible();
}

test('a new customer signs in, lands on home and stays signed in', async ({ page, request }) => {
  const phone = newNumber();
  await askForCode(page, phone);
  await codeField(page).fill(await sentCode(request, phone));
  await expect(page).toHaveURL(/\/home$/);

  await page.reload();
  await expect(page).toHaveURL(/\/home$/);
  await expect(phoneField(page)).toBeHidden();
});

test('a refused code is named and can be corrected', async ({ page, request }) => {
  const phone = newNumber();
  await askForCode(page, phone);
  const code = await sentCode(request, phone);
  await codeField(page).fill(code === '123456' ? '654321' : '123456');
  await expect(page.getByRole('alert')).toHaveText('Please enter the correct OTP.');
  await codeField(page).fill(code);
  await expect(page).toHaveURL(/\/home$/);
});
