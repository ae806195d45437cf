/*
 * Checks what surrounds the pages: the start of the app, the tabs, and the notices for a lost
 * connection, a closed shop or a script that doesn't come. Most of the trouble is made in the
 * browser, by routes that hold or abort scripts or by switching the network off, and the rest
 * through the backend's configuration. Each test then shows that the customer gets back to a
 * working page.
 */
import { type Page, expect, openOver, requestEnds, test } from './support.ts';

/**
 * Looks only in the main navigation, so a button on a page that happens to have the same name is
 * not taken for a tab.
 */
const tab = (page: Page, name: string) =>
  page.getByRole('navigation', { name: 'Main' }).getByRole('button', { name });

test('without its configuration the app can only be started anew', async ({ page, control }) => {
  await control.next('config/v1/mandatory', 'fails');
  await page.goto('/home');

  const dialog = page.getByRole('dialog');
  await expect(dialog).toContainText('We couldn’t fetch the data');
  // A tap beside the dialog and the Escape key must both leave it open, since there is nothing
  // usable behind it.
  await page.touchscreen.tap(10, 400);
  await page.keyboard.press('Escape');
  await expect(dialog).toBeVisible();

  await dialog.getByRole('button', { name: 'Try again later' }).click();
  await expect(dialog).toBeHidden();
  await expect(page.getByText('We couldn’t fetch the data')).toHaveCount(0);
  await tab(page, 'Orders').click();
  await expect(page).toHaveURL(/\/orders$/);
  // One request that failed and one from the new start.
  expect(await control.asked('config/v1/mandatory')).toHaveLength(2);
});

test('a slow start shows the launch picture from the first moment, and it stays where it is', async ({
  page,
}) => {
  // Replaced by the promise's resolve below. Until it is called, each script waits in the route,
  // which keeps the app from starting.
  let sendScripts = () => {};
  const scripts = new Promise<void>((resolve) => (sendScripts = resolve));
  await page.route('**/*.js', async (route) => {
    await scripts;
    await route.continue();
  });
  await page.route('**/*.gif', (route) => route.abort());
  // Returns as soon as the page begins to arrive. Waiting for it to load would never end, as the
  // scripts are held back until later.
  await page.goto('/', { waitUntil: 'commit' });
  const first = page.locator('body > svg');
  await expect(first).toBeVisible();
  const place = await first.boundingBox();

  sendScripts();
  // The picture drawn by the app must lie exactly over the one in the bare document, or it would
  // seem to jump when the app takes over.
  expect(await page.locator('loader-picture svg').boundingBox()).toEqual(place);
  await expect(first).toBeHidden();
  await expect(tab(page, 'Home')).toBeVisible();
});

test('a lost connection covers the app until it is back', async ({ page, context }) => {
  await page.goto('/home');
  // A request that is cut off has a page of its own: this is the last one.
  const lastAnswer = requestEnds(page, /faq\/nodes\/fetch/);
  await tab(page, 'Orders').click();
  await lastAnswer;
  await expect(page).toHaveURL(/\/orders$/);
  const notice = page.getByText('Your internet is a little wonky');

  await context.setOffline(true);
  await tab(page, 'Profile').click();
  await expect(notice).toBeVisible();
  // The notice stands alone: the tap made while offline must not open an error dialog besides.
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
  // Back closes the dialog and does not leave the page.
  await page.goBack();
  await expect(dialog).toBeHidden();
  await tab(page, 'Profile').click();
  await expect(page.getByRole('button', { name: 'Know more' })).toBeHidden();
});

test('a page that cannot be fetched is there at the next try', async ({ page }) => {
  await page.goto('/home');
  await expect(tab(page, 'Orders')).toBeVisible();
  // Lets the start finish its own requests, so that cutting off the scripts hits the tap and not
  // the start.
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

test('a start elsewhere ends on home, with the tabs that the server sends', async ({
  page,
  customer,
}) => {
  const item = { icon: 'PROFILE', filledIcon: 'PROFILE_FILLED', target: { type: 'orders' } };
  await customer.set({ config: { navigationBar: [{ ...item, title: 'Buy again' }] } });
  // No page has this address, so the app has to choose where to go. It must be home, even though
  // the only tab sent leads to the orders.
  await page.goto('/retired/page');
  await expect(tab(page, 'Buy again')).toBeVisible();
  await expect(page).toHaveURL(/\/home$/);
});

test('a page opened by its address stands as soon as it is drawn, and keeps its height', async ({
  page,
}) => {
  await page.goto('/about');
  const cover = page.locator('vexa-launch-loader loader-picture');
  await expect(page.getByText('What we promise')).toBeAttached();
  // Without a box the height is undefined, and the check below fails with a clear message instead
  // of an error here.
  const { height } = (await page.locator('main.screen').boundingBox()) ?? {};
  expect(height).toBe(844);
  await expect(cover, 'well before the limit').toBeHidden({ timeout: 3000 });

  await page.goto('/home');
  await openOver(page, '/about');
  await page.locator('about-page-header header').getByRole('button', { name: 'Back' }).click();
  await expect(page).toHaveURL(/\/home$/);
});

test('“Options” on home opens its sheet, also when its script was lost at first', async ({
  page,
  customer,
}) => {
  await customer.tell('deliveries/past', { days: 3 });
  let losses = 0;
  await page.route('**/*.js', async (route) => {
    const response = await route.fetch();
    // The sheet's script is recognised by what it contains, so the test does not depend on its
    // file name.
    const isSheet = /selectors:\[\[.variants-sheet/.test(await response.text());
    // Only the sheet's script is counted, since the second condition is not evaluated for others.
    // Counts 0 and 1 are aborted; at 2 the script goes through and the counter ends at 3.
    if (isSheet && losses++ < 2) await route.abort();
    else await route.fulfill({ response });
  });
  await page.goto('/home');
  await page
    .getByRole('button', { name: /Options/ })
    .first()
    .click();
  await expect(page.locator('variants-modal-content')).toBeVisible();
  // Two losses and the delivery that followed. A lower number would mean that the sheet opened
  // without having been lost twice.
  expect(losses).toBe(3);
});
