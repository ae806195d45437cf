/*
 * Checks how the home page loads, scrolls and recovers. Trouble is made in two places:
 * `page.route` cuts requests off inside the browser, as if the server could not be reached, while
 * `control` lets the server itself answer late or with a failure. The recovery tests first wait
 * for the way out to show, then remove the cause, and press it last.
 */
import { type Page, expect, test } from './support.ts';

const widgets = (page: Page) => page.locator('#homeContainer widgets-container');
/**
 * Limited to the alert, because the dialog for an unreachable server has a button of the same
 * name.
 */
const retry = (page: Page) =>
  page.getByRole('alert').getByRole('button', { name: 'Try again later' });

test('home draws its widgets, more of them with each scroll', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Search for all things quellfair' })).toBeVisible();
  await expect(page.getByText('What do you need?')).toBeVisible();

  // The first screen comes first, then the rest.
  await expect.poll(() => widgets(page).count()).toBeGreaterThan(5);

  const heightOfPage = () => page.locator('#homeContainer').evaluate((home) => home.scrollHeight);
  const height = await heightOfPage();
  const last = widgets(page).last();
  // The last widget has its container from the start but its content is still hidden. That is what
  // makes the scrolling below a real test of later drawing.
  await expect(last.locator('> widget-manager')).toBeHidden();
  // Wheel events go to whatever is under the pointer, so it has to stand over the page first.
  await page.mouse.move(200, 400);
  // Scrolls 600 pixels per attempt and tries again until the last widget is in view, since the
  // number of steps depends on how tall the content turns out.
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    await expect(last.locator('> widget-manager')).toBeInViewport({ timeout: 300 });
  }).toPass({ intervals: [100] });
  await expect(page.getByRole('button', { name: 'Search', exact: true })).toBeAttached();
  // Compares the height before and after drawing as a ratio: from 5000 to 5400 gives 0.08 and
  // passes, from 5000 to 5600 gives 0.12 and fails.
  expect(Math.abs((await heightOfPage()) / height - 1), 'the page hardly jumps').toBeLessThan(0.1);
});

test('home is asked for once, however often the tab changes', async ({ page, control }) => {
  // Later than the page that waits for it.
  await control.next('home/v1', 'comes late');
  await page.goto('/');
  const need = page.getByText('What do you need?');
  await expect(need).toBeVisible();
  const tab = (name: string) => page.locator('bottom-nav').getByText(name, { exact: true });
  for (const other of ['Categories', 'Profile']) {
    await tab(other).click();
    await expect(need).toBeHidden();
    await tab('Home').click();
    await expect(need).toBeVisible();
  }
  // Counts over the whole test, so neither the late first answer nor the two returns to the tab
  // may cause a second request.
  expect(await control.asked('home/v1')).toHaveLength(1);
});

test('a server that is down leaves a way on, and home opens when it is back', async ({ page }) => {
  await page.route('**/app/**', (route) => route.abort());
  await page.goto('/');
  const restart = page.getByRole('dialog').getByRole('button', { name: 'Try again later' });
  await expect(restart).toBeVisible();
  await restart.click();
  // The first press happens while requests are still cut off, so the dialog must be there again
  // for another try.
  await expect(restart).toBeVisible();

  await page.unroute('**/app/**');
  await restart.click();
  await expect(page.getByText('What do you need?')).toBeVisible();
  await expect(restart).toBeHidden();
});

test('a gift whose animation does not come can still be claimed', async ({ page, customer }) => {
  await customer.set({ home: { showGiftIcon: true } });
  // Cuts off JSON files, which leaves the gift without its animation. The click then goes to the
  // image inside the button.
  await page.route('**/*.json', (route) => route.abort());
  await page.goto('/');
  await page.getByRole('button', { name: 'Claim your gift' }).first().locator('img').click();
  await expect(page).toHaveURL(/\/refer\/referee-claim$/);
});

test('a home page that fails comes back through Retry', async ({ page, control }) => {
  await control.always('home/v1', 'fails');
  await page.goto('/');
  await expect(retry(page)).toBeVisible();

  await control.mend();
  await retry(page).click();
  await expect(page.getByText('What do you need?')).toBeVisible();
  await expect(retry(page)).toBeHidden();
});
