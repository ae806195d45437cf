/*
 * Checks browsing: categories with their switcher and filters, search, product pages and the sheet
 * of variants. Several tests lay pages over each other and return, to see that a page keeps its
 * products, filter and scroll position without asking the server again. Others feed in empty,
 * broken or late answers and expect a message with a way to retry. The rest deal with touch and
 * layout, where taps go to bare coordinates, as a finger's would, and boxes are measured to find
 * overlaps.
 */
import type { Locator } from '@playwright/test';
import { type Page, enlargeText, expect, openOver, requestEnds, test } from './support.ts';

const heading = (page: Page, name: string) => page.getByRole('heading', { name, level: 1 });
/**
 * The name may be just a part of the button's text, so 'Organic' also finds 'Organic Tomato'. Only
 * buttons within a product tile count.
 */
const product = (page: Page, name: string) =>
  page.getByRole('article').getByRole('button', { name, exact: false }).first();

test('from home through a category, its switcher and a filter to a product', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Fresh Vegetables' }).click();
  await expect(page).toHaveURL(/category-list\?.*categoryId=101/);
  await page.getByRole('button', { name: 'Gourds & Beans' }).click();
  await expect(heading(page, 'Gourds & Beans')).toBeVisible();

  await expect(product(page, 'Bottle Gourd')).toBeVisible();

  const more = page.getByRole('button', { name: 'More Categories' });
  await more.click();
  await expect(page.getByText('5 categories')).toBeVisible();
  await page.keyboard.press('Escape');
  await more.click();
  await expect(page.getByText('5 categories')).toBeVisible();
  // Taps a spot and not an element, so whatever lies there gets the tap. The unchanged URL shows
  // that it didn't go through to a product.
  await page.touchscreen.tap(100, 300);
  await expect(more, 'the first tap beside the switcher only closes it').toBeVisible();
  await expect(page).toHaveURL(/category-details\/101\?subCategoryId=1012$/);

  await more.click();
  await page.getByRole('button', { name: 'Everyday Vegetables' }).click();
  await expect(heading(page, 'Everyday Vegetables')).toBeVisible();
  await expect(page).toHaveURL(/category-details\/101\?subCategoryId=1011$/);

  const count = page.getByText(/^\d+ items? found$/);
  // Read before the filter is set, as the number to compare with. The filter has worked once the
  // text differs.
  const all = await count.textContent();
  const organic = page.getByRole('button', { name: 'Organic', exact: true });
  await organic.click();
  await expect(count).not.toHaveText(all ?? '');
  await expect(product(page, 'Organic')).toBeVisible();
  // Counts the tiles that lack the word, and there must be none left.
  await expect(page.getByRole('article').filter({ hasNotText: 'Organic' })).toHaveCount(0);

  await product(page, 'Organic Tomato').click();
  await expect(page).toHaveURL(/product\/details\/\d+\?selectedSkuId=\d+.*cat_id=101/);
  await page.goBack();
  await expect(organic, 'the page is as it was left').toHaveAttribute('aria-pressed', 'true');
});

test('each of several open categories shows its own products', async ({ page, control }) => {
  await page.goto('/category-details/101?subCategoryId=1012');
  await expect(product(page, 'Bottle Gourd')).toBeVisible();
  await openOver(page, '/category-details/102');
  // Pages further back stay in the document and are merely marked as hidden. Without this
  // condition the tiles of category 101 would be counted too.
  const front = page.locator('category-details-page:not(.ion-page-hidden)');
  await expect(front.getByRole('article').first()).toBeVisible();
  await expect(front.getByText('Bottle Gourd')).toHaveCount(0);
  await page.goBack();
  await expect(page).toHaveURL(/category-details\/101/);
  await expect(heading(page, 'Gourds & Beans')).toBeVisible();
  await expect(product(page, 'Bottle Gourd')).toBeVisible();
  // One request for each of the two categories, and none for the return.
  expect(await control.asked('category/v1/l1-category'), 'without another request').toHaveLength(2);
});

test('a category stands as it was left, also after a search that led to another', async ({
  page,
  control,
}) => {
  const toFruits = { type: 'category-details', label: 'Explore', data: { targetId: '102' } };
  await page.route('**/search/v1/results?*', async (route) => {
    const response = await route.fetch();
    const text = await response.text();
    await route.fulfill({
      response,
      body: text.replace(
        /"target":\{[^{]*\{[^}]*\}[^}]*\}/,
        `"target":${JSON.stringify(toFruits)}`,
      ),
    });
  });
  await page.goto('/category-details/101?subCategoryId=1012');
  await expect(product(page, 'Bottle Gourd')).toBeVisible();
  // The first match is the category opened first. It still is when 102 brings along a scroller
  // with the same id.
  const scroller = page.locator('#categoryScrollContent').first();
  await scroller.evaluate((element) => (element.scrollTop = 500));

  await page.getByRole('button', { name: 'Search' }).click();
  await page.getByRole('button', { name: 'Search for fruits' }).click();
  const box = page.locator('search-results').getByRole('textbox');
  await box.fill('tomato');
  await box.press('Enter');
  await page.getByRole('button', { name: 'Explore' }).click();
  await expect(heading(page, 'Gourds & Beans')).toBeHidden();
  await expect(page).toHaveURL(/category-details\/102/);
  await expect(page.getByRole('article').filter({ visible: true }).first()).toBeVisible();

  // The search leaves entries of its own in between. Each try takes one step back and gives the
  // URL half a second, until category 101 is reached.
  await expect(async () => {
    await page.goBack();
    await expect(page).toHaveURL(/category-details\/101/, { timeout: 500 });
  }).toPass({ intervals: [500] });
  await expect(heading(page, 'Gourds & Beans')).toBeVisible();
  expect(await scroller.evaluate((element) => element.scrollTop)).toBe(500);
  expect(await control.asked('category/v1/l1-category'), 'without another request').toHaveLength(2);
});

test('a filter from a link counts only where there is a chip to take it back', async ({ page }) => {
  // There is no chip for this filter here, so it must not empty the list. The second link names
  // one that has a chip, which then shows as pressed.
  await page.goto('/category-details/101?subCategoryId=1012&selectedFilter=Gluten%20free');
  await expect(product(page, 'Bottle Gourd')).toBeVisible();
  await page.goto('/category-details/101?subCategoryId=1012&selectedFilter=Organic');
  await expect(page.getByRole('button', { name: 'Organic', exact: true })).toHaveAttribute(
    'aria-pressed',
    'true',
  );
});

/**
 * Looks like a success by its status code but brings nothing to show, so a check of the status
 * alone would let it through.
 */
const empty = { statusCode: 0, data: {} };

for (const [what, url, path] of [
  ['category', '/category-details/101', 'category/v1/l1-category'],
  ['collection', '/collection/1', 'collections/v1'],
  ['search', '/search/results?searchTerm=milk', 'search/v1/results'],
] as const) {
  test(`a ${what} without usable data says so, and can be asked for again`, async ({
    page,
    control,
  }) => {
    // Spoils a single answer, so that the retry gets the real one.
    await control.send('POST', 'faults', { path, body: empty, times: 1 });
    await page.goto(url);
    await page.getByRole('button', { name: 'Try again', exact: true }).click();
    await expect(page.getByRole('article').first()).toBeVisible();
  });
}

// The last column names a button that doesn't depend on the widgets. It has to be there even
// though widgets is null and not an empty list.
for (const [what, url, path, data, shown] of [
  ['category', '/category-details/101', 'category/v1/l1-category', {}, 'More Categories'],
  ['search', '/search/results?searchTerm=milk', 'search/v1/results', { count: 0 }, 'Let us know'],
  ['banner page', '/about', 'accounts/v1/about', {}, 'Play'],
] as const) {
  test(`a ${what} whose widgets are null has none, and the rest stands`, async ({
    page,
    control,
  }) => {
    const body = { statusCode: 0, data: { pageData: data, widgets: null } };
    await control.send('POST', 'faults', { path, body });
    await page.goto(url);
    await expect(page.getByRole('button', { name: shown })).toBeVisible();
    await expect(page.getByRole('alert')).toHaveCount(0);
  });
}

test('a product without usable data says so', async ({ page, control }) => {
  await control.send('POST', 'faults', { path: 'products/v1/item', body: empty });
  await page.goto('/product/details/20001');
  await expect(page.getByText('We couldn’t fetch the data')).toBeVisible();
});

test('a thousand products are there, a few at a time', async ({ page }) => {
  await page.goto('/category-details/100');
  await expect(page.getByText('1000 items found')).toBeVisible();
  // Tries to tap through the launch screen would scroll the filters away.
  await expect(page.locator('loader-picture')).toHaveCount(0);
  const tiles = page.getByRole('article');
  const scroller = page.locator('#categoryScrollContent');
  const first = (await tiles.first().textContent()) ?? '';
  // Jumps to the middle of the list. The first tile in the document then shows another product,
  // since fewer than 20 tiles exist at a time and they move along with the scrolling.
  await scroller.evaluate((element) => (element.scrollTop = element.scrollHeight / 2));
  await expect(tiles.first()).not.toHaveText(first);
  expect(await tiles.count()).toBeLessThan(20);

  // Only 50 pixels up, far from the top, must be enough to bring the filters back.
  await scroller.evaluate((element) => (element.scrollTop -= 50));
  const filter = page.getByRole('button', { name: 'On offer' });
  await expect(filter, 'the first move up brings the filters').toBeInViewport({ ratio: 1 });
  await filter.click();
  await expect(page.getByText(/^\d+ items found$/), 'back at the top').toBeInViewport();
});

test('a category that doesn’t come can be asked for again, or left', async ({ page, control }) => {
  await page.goto('/category-list');
  // Set once the list is open, so that it hits the category chosen next. It holds for one request,
  // and the retry succeeds.
  await control.next('category/v1/l1-category', 'is refused');
  await page.getByRole('button', { name: 'Fresh Fruits' }).click();
  await page
    .getByRole('button', { name: /Bananas|Citrus|Everyday/ })
    .first()
    .click();
  const again = page.getByRole('button', { name: 'Try again', exact: true });
  await again.click();
  await expect(page.getByRole('article').first()).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page).toHaveURL(/category-list/);
});

test('a page that fails once it was left tells so on return, not over the page in front', async ({
  page,
  control,
}) => {
  const globalError = page.locator('app-vexa-internal-global-error');
  await page.goto('/home');
  await control.next('products/v1/item', 'fails', { delay: 3000 });
  // Waiting starts before the page is opened. The request ends after 3 seconds, when the category
  // list already lies over the product page.
  const failure = requestEnds(page, /products\/v1\/item/);
  await openOver(page, '/product/details/20001');
  await openOver(page, '/category-list');
  await failure;
  await expect(page.locator('category-list-page').getByText('Fresh Vegetables')).toBeVisible();
  // Gives an error that is wrongly shown the time to appear. Without the pause the check for
  // emptiness could pass too early.
  await page.waitForTimeout(500);
  await expect(globalError).toBeEmpty();
  await page.goBack();
  // The failure was kept for the page it belongs to, and shows only now that this page is in front
  // again.
  await globalError.getByRole('button', { name: 'Try again later' }).click();
  await expect(page.getByRole('heading', { name: 'Tomato', exact: true })).toBeVisible();
});

test('a double tap on “View Cart” opens the cart, not the product below it', async ({
  page,
  customer,
}) => {
  await page.goto('/home');
  await customer.keepCart(page, { 200011: 2 });
  await page.goto('/category-details/100');
  await expect(page.getByRole('article').first()).toBeVisible();
  await expect(page.locator('loader-picture')).toHaveCount(0);
  const button = page.getByRole('button', { name: 'View Cart' });
  const { x = 0, y = 0 } = (await button.boundingBox()) ?? {};
  // As on a slow phone.
  await page.route('**/*.js', async (route) => {
    await page.waitForTimeout(500);
    await route.continue();
  });
  await page.touchscreen.tap(x + 20, y + 20);
  // Shorter than the 500 ms for which scripts are held back, so the second tap can come before the
  // cart has covered the page below.
  await page.waitForTimeout(150);
  await page.touchscreen.tap(x + 20, y + 20);
  await expect(page).toHaveURL(/\/cart$/);
  await expect(button).toBeHidden();
});

test('a second tap where something went away does nothing', async ({ page }) => {
  // Both taps hit the same spot, whatever has become of the element that was there for the first
  // one.
  const tapTwice = async (x: number, y: number) => {
    await page.touchscreen.tap(x, y);
    await page.waitForTimeout(100);
    await page.touchscreen.tap(x, y);
  };
  await page.goto('/category-details/100');
  await expect(page.getByRole('article').first()).toBeVisible();
  await expect(page.locator('loader-picture')).toHaveCount(0);
  await page.locator('#categoryScrollContent').evaluate((element) => (element.scrollTop = 700));
  await page.getByRole('button', { name: '3 Options' }).last().click();
  const sheet = page.locator('variants-modal-content');
  await sheet.getByRole('button', { name: 'PICK' }).first().click();
  const minus = sheet.getByRole('button', { name: 'Remove one' });
  // It waits itself, where the button to add stood.
  await page.waitForTimeout(500);
  const { x = 0, y = 0 } = (await minus.boundingBox()) ?? {};
  // One piece is in the cart, so the first tap takes it out and the button to add returns to this
  // spot. If the second tap counted, the piece would be back and so would the minus.
  await tapTwice(x + 10, y + 10);
  await page.waitForTimeout(500);
  await expect(minus, 'the last one isn’t put back').toHaveCount(0);

  // A spot beside the sheet. The first tap closes it, and the second would open the product that
  // comes to light there.
  await tapTwice(80, 170);
  await expect(sheet).toHaveCount(0);
  // A product that opens by mistake needs a moment to change the URL, so the check must not come
  // at once.
  await page.waitForTimeout(500);
  await expect(page, 'the product below stays closed').toHaveURL(/category-details\/100$/);
});

test('a product with variants asks which one, and the sheet never stands in the way', async ({
  page,
}) => {
  await page.goto('/category-details/101?subCategoryId=1011');
  await page.getByRole('button', { name: '3 Options' }).first().click();
  const sheet = page.locator('variants-modal-content');
  await sheet.getByRole('button', { name: 'PICK' }).nth(1).click();
  const confirm = sheet.getByRole('button', { name: /^Item Total : ₹\d+ Confirm$/ });
  await expect(confirm).toBeVisible();

  // The name of a variant leads to its product page. The sheet and its choice must still be there
  // after one step back, so that they can be confirmed.
  await sheet.getByRole('button', { name: '1 kg' }).click();
  await expect(page).toHaveURL(/product\/details/);
  await page.getByRole('button', { name: 'Back' }).last().click();
  await expect(page, 'one step back is enough').toHaveURL(/category-details/);
  await confirm.click();
  await expect(sheet).toBeHidden();

  await page.getByRole('button', { name: '3 Options' }).first().click();
  await expect(sheet).toBeVisible();
  await openOver(page, '/category-details/102');
  await expect(page.getByRole('article').first()).toBeVisible();
  // The sheet remains in the document with the page it was opened on, but may not be seen over the
  // next one.
  await expect(sheet, 'it stays with its page').toBeAttached();
  await expect(sheet).toBeHidden();
});

test('with text twice as large, nothing covers a price, the cart’s sum or the delivery time', async ({
  page,
  customer,
}) => {
  await customer.keepCart(page, { 200011: 5 });
  await enlargeText(page);
  await page.goto('/category-details/101?subCategoryId=1012');
  // Both edges are measured from the top of the window, so a larger number lies further down.
  const bottom = (of: Locator) => of.evaluate((element) => element.getBoundingClientRect().bottom);
  const top = (of: Locator) => of.evaluate((element) => element.getBoundingClientRect().top);

  const tiles = page.getByRole('article');
  const options = tiles.first().getByRole('button', { name: '2 Options' });
  // The price must end before the button begins. The button in turn must end above the third tile.
  expect(await bottom(tiles.first().getByText('₹22'))).toBeLessThanOrEqual(await top(options));
  expect(await bottom(options)).toBeLessThan(await top(tiles.nth(2)));

  const sum = page.locator('cart-wrapper .sum');
  // The bar slides in from below, so its position is polled until the sum lies within the window.
  // With no known window size the limit is 0, and the check fails.
  await expect
    .poll(() => bottom(sum), 'the bar has come up')
    .toBeLessThanOrEqual(page.viewportSize()?.height ?? 0);

  await page.getByRole('button', { name: 'View Cart' }).click();
  const slot = page.locator('cart-footer').getByText(/^Delivery by/);
  await expect(slot).toBeVisible();
  // The distance from the lower edge of the strip to the delivery time. Below zero, the strip
  // would cover the text.
  await expect
    .poll(async () => (await top(slot)) - (await bottom(page.locator('mini-cart .strip'))))
    .toBeGreaterThanOrEqual(0);
});
