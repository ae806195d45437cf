import { type Page, expect, test } from './support.ts';

const tab = (page: Page, name: string) =>
  page.getByRole('navigation', { name: 'Main' }).getByRole('button', { name });

test('without its configuration the app can only be started anew', async ({ page, control }) => {
  await control.next('config/v1/mandatory', 'fails');
  await page.goto('/home');

  const dialog = page.getByRole('dialog');
  await expect(dialog).toContainText('We couldn’t fetch the data');
  await page.touchscreen.tap(10, 400);
  await page.keyboard.press('Escape');
  await expect(dialog).toBeVisible();

  await dialog.getByRole('button', { name: 'Try again later' }).click();
  await expect(dialog).toBeHidden();
  await expect(page.getByText('We couldn’t fetch the data')).toHaveCount(0);
  await tab(page, 'Orders').click();
  await expect(page).toHaveURL(/\/orders$/);
  expect(await control.asked('config/v1/mandatory')).toHaveLength(2);
});

test('a lost connection covers the app until it is back', async ({ page, context }) => {
  await page.goto('/home');
  await tab(page, 'Orders').click();
  await expect(page).toHaveURL(/\/orders$/);
  const notice = page.getByText('Your internet is a little wonky');
  // A request that is cut off has a page of its own.
  await page.waitForLoadState('networkidle');

  await context.setOffline(true);
  await tab(page, 'Profile').click();
  await expect(notice).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await context.setOffline(false);
  // It waits for the connection to settle.
  await expect(notice).toBeHidden({ timeout: 10_000 });
  await tab(page, 'Home').click();
  await expect(page).toHaveURL(/\/home$/);
});

test('a closed shop says so on its pages', async ({ page, customer }) => {
  await customer.set({ config: { settings: { isStorefrontClosed: true } } });
  await page.goto('/home');
  await tab(page, 'Orders').click();

  await page.getByRole('button', { name: 'Know more' }).click();
  const dialog = page.getByRole('dialog');
  await expect(dialog).toContainText('We open again tomorrow');
  await dialog.getByRole('button', { name: 'Ok, Got it !' }).click();
  await expect(dialog).toBeHidden();

  await page.getByRole('button', { name: 'Know more' }).click();
  await expect(dialog).toBeVisible();
  await page.goBack();
  await expect(dialog).toBeHidden();
  await tab(page, 'Profile').click();
  await expect(page.getByRole('button', { name: 'Know more' })).toBeHidden();
});

test('a page that cannot be fetched is there at the next try', async ({ page }) => {
  await page.goto('/home');
  await expect(tab(page, 'Orders')).toBeVisible();
  await page.waitForLoadState('networkidle');
  await page.route('**/*.js', (route) => route.abort());
  await tab(page, 'Orders').click();

  const sheet = page.getByRole('dialog');
  await expect(sheet).toContainText('Oops something’s not right');
  await page.unroute('**/*.js');
  await sheet.getByRole('button', { name: 'Try again later' }).click();
  await tab(page, 'Orders').click();
  await expect(page).toHaveURL(/\/orders$/);
});
