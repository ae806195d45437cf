/*
 * Follows the product rows on home and the collection pages that open from them, by real scrolling
 * and tapping. The helpers look only into the collection page in front, and control.asked tells
 * whether a page was fetched again or shown as it was left.
 */
import { type Page, expect, openOver, test } from './support.ts';

/**
 * Ionic keeps a covered page in the document and marks it as hidden. Without this filter a locator
 * could match elements of a page that is not on show.
 */
const inFront = (page: Page) => page.locator('collection-page:not(.ion-page-hidden)');
const shelf = (page: Page, name: string) => inFront(page).getByRole('button', { name });
const count = (page: Page) => inFront(page).getByText(/^\d+ items? found$/);
const banner = (page: Page, name: string) => inFront(page).getByRole('img', { name });

/**
 * The mouse must be over the page first, since the wheel scrolls what lies under it. Each round
 * scrolls by 500 and waits up to 300 ms for half of the widget to be in view, until one succeeds.
 */
async function scrollTo(page: Page, widget: string) {
  const found = page.locator(`#homeContainer ${widget}`).first();
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 500);
    await expect(found).toBeInViewport({ timeout: 300, ratio: 0.5 });
  }).toPass({ intervals: [100] });
  return found;
}

test('home’s rows of products sell, and draw their tiles as they are scrolled', async ({
  page,
}) => {
  await page.goto('/');
  const row = await scrollTo(page, 'recommended-top-product-tile-carousel');
  const tiles = row.getByRole('article');
  await expect(tiles).toHaveCount(3);
  await tiles.first().getByRole('button', { name: 'PICK' }).click();
  await expect(tiles.first().getByRole('group', { name: 'Quantity in the cart' })).toHaveText('1');
  await expect(page.getByText('1 item in cart')).toBeVisible();

  // The hover puts the mouse over the row, so the sideways wheel moves the row and not the page.
  // The tiles drawn go from 3 to 5.
  await tiles.nth(1).hover();
  await page.mouse.wheel(300, 0);
  await expect(tiles).toHaveCount(5);

  const large = await scrollTo(page, 'product-large-tile-carousel');
  await large
    .getByRole('button', { name: /Options/ })
    .first()
    .click();
  await expect(page.locator('variants-modal-content')).toBeVisible();
});

test('a collection opened from home has its shelves, and stays as it was left', async ({
  page,
  control,
}) => {
  await page.goto('/');
  await (
    await scrollTo(page, 'featured-collections')
  )
    .getByRole('button', { name: 'Breakfast in ten minutes' })
    .click();
  await expect(page).toHaveURL(/collection\/1$/);
  await expect(banner(page, 'Breakfast in ten minutes')).toBeVisible();
  const all = (await count(page).textContent()) ?? '';

  await shelf(page, 'Bread & Buns').click();
  await expect(count(page)).not.toHaveText(all);
  await expect(shelf(page, 'Bread & Buns')).toHaveAttribute('aria-pressed', 'true');
  const some = (await count(page).textContent()) ?? '';
  // Skips the first request, which opened the collection. The second comes from the shelf and must
  // carry its id, 109, the same that a subCategoryId in the address takes.
  const [, second] = await control.asked('collections/v1');
  expect(second).toMatchObject({ query: { 'filter-id': '109' } });

  const scroller = inFront(page).getByRole('main');
  await scroller.evaluate((main) => (main.scrollTop = 700));
  await inFront(page).getByRole('article').last().getByRole('button').first().click();
  await expect(page).toHaveURL(/product\/details/);
  await page.goBack();
  await expect(count(page)).toHaveText(some);
  expect(await control.asked('collections/v1'), 'without another request').toHaveLength(2);
  // Scrolled to 700 before leaving. The check asks for more than 500, which leaves room for small
  // shifts but not for a return to the top.
  expect(await scroller.evaluate((main) => main.scrollTop)).toBeGreaterThan(500);
});

test('a shelf tapped by mistake can be taken back before it comes', async ({ page, control }) => {
  await page.goto('/collection/1?subCategoryId=109');
  const bread = shelf(page, 'Bread & Buns');
  await expect(bread).toHaveAttribute('aria-pressed', 'true');
  // The answer for the other shelf is held for two seconds, so the tap back on the first one comes
  // before it. The late answer must not win.
  await control.next('collections/v1', 'comes late');
  await inFront(page).locator('collection-sub-categories [aria-pressed=false]').first().click();
  await bread.click();
  await expect(inFront(page).getByRole('article').first()).toBeVisible();
  await expect(bread).toHaveAttribute('aria-pressed', 'true');
});

test('a collection that doesn’t come can be asked for again', async ({ page, control }) => {
  await page.goto('/home');
  await control.next('collections/v1', 'is refused');
  await openOver(page, '/collection/1');
  await page.getByRole('button', { name: 'Try again', exact: true }).click();
  await expect(banner(page, 'Breakfast in ten minutes')).toBeVisible();
});
