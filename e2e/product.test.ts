/*
 * Exercises the product page: sizes and quantities, products opened over one another, late or
 * refused answers, and a refresh of prices. Since covered pages can stay in the document, the
 * small helpers go through `front`, which picks the page that is not hidden. The tests on late
 * answers keep a promise for the end of the first request, open a second product meanwhile, and
 * then check that each page shows its own outcome.
 */
import { type Page, expect, openOver, requestEnds, test } from './support.ts';

const TOMATO = '/product/details/20001';
/**
 * Ionic marks a page that lies under another with `ion-page-hidden`. Without the exclusion, two
 * open products would match and Playwright would reject the locator as ambiguous.
 */
const front = (page: Page) => page.locator('product-details-page:not(.ion-page-hidden)');
const name = (page: Page) => front(page).getByRole('heading', { level: 1 });
const size = (page: Page, unit: string) =>
  front(page).getByRole('group', { name: 'Pack size' }).getByRole('button', { name: unit });

test('from a tile to its page, another size, the cart and back', async ({ page }) => {
  await page.goto('/category-details/101?subCategoryId=1011');
  await page.getByRole('article').getByRole('button', { name: 'Tomato' }).first().click();
  await expect(name(page)).toHaveText('Tomato');

  await size(page, '500 gm').click();
  await front(page).getByRole('button', { name: 'Add to cart' }).click();
  const counter = front(page).getByRole('group', { name: 'Quantity in the cart' });
  await counter.getByRole('button', { name: 'Add one more' }).click();
  await expect(counter).toHaveText('2');
  // The number in the cart belongs to one size: 500 gm carries +2, while 250 gm has no mark and
  // offers “Add to cart” afresh.
  await expect(size(page, '500 gm')).toContainText('+2');
  await expect(size(page, '250 gm')).not.toContainText('+');
  await size(page, '250 gm').click();
  await expect(front(page).getByRole('button', { name: 'Add to cart' })).toBeVisible();

  await size(page, '500 gm').click();
  await front(page).getByRole('button', { name: 'Continue to shop' }).click();
  await expect(page).toHaveURL(/category-details\/101/);
  await expect(page.getByText('2 items in cart')).toBeVisible();
});

test('a double tap on “Add to cart” puts one in, wherever the thumb lands', async ({ page }) => {
  await page.goto(TOMATO);
  // The loader may still lie over the page, and the positions measured below are only worth
  // something once it has gone.
  await expect(page.locator('vexa-navigation-loader:visible')).toHaveCount(0);
  const add = front(page).getByRole('button', { name: 'Add to cart' });
  // In the page itself: between two taps from outside too much time may pass.
  const hit = await add.evaluate(async (button: HTMLElement) => {
    const { left, top, width, height } = button.getBoundingClientRect();
    button.click();
    button.click();
    // Waits frame by frame until the button has been taken out of the document, so that the points
    // are probed against what stands in its place.
    while (button.isConnected) await new Promise(requestAnimationFrame);
    // Probes three points across the old button: with `left` at 20 and `width` at 200 they lie at
    // 40, 120 and 200. A point stays in the result if a button is found there, so an empty list
    // means a further tap would press nothing.
    return [0.1, 0.5, 0.9].filter((part) =>
      document.elementFromPoint(left + part * width, top + height / 2)?.closest('button'),
    );
  });
  expect(hit, 'where the way on, minus and plus now stand').toEqual([]);
  const counter = front(page).getByRole('group', { name: 'Quantity in the cart' });
  await expect(counter).toHaveText('1');
  await counter.getByRole('button', { name: 'Remove one' }).click();
  await expect(add).toBeVisible();
});

test('a product that was sold out meanwhile says so and can’t be added', async ({
  page,
  control,
}) => {
  // Changed on the server before the page opens; the address then selects that very size, which
  // must be shown as sold out.
  await control.send('PATCH', 'skus/200011', { outOfStock: true });
  await page.goto(`${TOMATO}?selectedSkuId=200011`);
  const button = front(page).getByRole('button', { name: 'Sold out', exact: true });
  await expect(button).toBeVisible();
  await expect(button).toBeDisabled();
});

test('each of several open products keeps its own answer', async ({ page, control }) => {
  // The first answer comes when the next product is on the screen.
  await control.next('products/v1/item', 'comes late', { delay: 8000 });
  const lateAnswer = requestEnds(page, /item\/20001/);
  await page.goto(TOMATO);
  await expect(page.locator('product-details-page')).toHaveCount(1);
  // The first product has no answer yet when the second is opened over it. This is the state in
  // which a late answer could end up on the wrong page.
  await openOver(page, '/product/details/20002');
  await expect(name(page)).not.toHaveText('Tomato');
  // Remembers the heading of the second product before the late answer arrives, so that any change
  // to it shows afterwards.
  const other = (await name(page).textContent()) ?? '';
  await lateAnswer;
  await expect(name(page)).toHaveText(other);
  await expect(front(page).getByRole('button', { name: 'Add to cart' })).toBeVisible();

  await page.goBack();
  await expect(page.locator('product-details-page')).toHaveCount(1);
  await expect(name(page)).toHaveText('Tomato');
  await size(page, '500 gm').click();
  await expect(front(page).getByRole('button', { name: 'Add to cart' })).toBeVisible();
  // One request for each product: going back has to show the answer that came in while the page
  // was covered.
  expect(await control.asked('products/v1/item'), 'without another request').toHaveLength(2);
});

test('a product that is refused late hides none that is opened after it', async ({
  page,
  control,
}) => {
  // Names the product in the path, so that the second one, opened while this refusal is pending,
  // is answered normally.
  await control.next('products/v1/item/20001', 'is refused', { delay: 4000 });
  await page.goto('/home');
  const refusal = requestEnds(page, /item\/20001/);
  await openOver(page, TOMATO);
  await openOver(page, '/product/details/20002');
  await expect(front(page).getByRole('button', { name: 'Add to cart' })).toBeVisible();
  await refusal;
  await page.waitForTimeout(500);
  await expect(page.getByRole('button', { name: 'Try again later' })).toHaveCount(0);
  await page.goBack();
  // The refusal is not lost, either: it waits on the page it belongs to.
  await expect(page.getByRole('button', { name: 'Try again later' })).toBeVisible();
});

test('a refresh of the catalogue changes prices and not what the customer looks at', async ({
  page,
  control,
}) => {
  // The clock must be in place before the page loads, or timers started by the page would run on
  // real time and could not be moved forward.
  await page.clock.install();
  await page.goto(TOMATO);
  await size(page, '500 gm').click();
  await control.send('PATCH', 'skus/200012', { unitPrice: 23, unitMrp: 34 });
  // Jumps five minutes and one second ahead, which sets off the refresh without waiting for it.
  await page.clock.fastForward('05:01');
  await expect(front(page).getByText('₹23').first()).toBeVisible();
  // The new price has to come without resetting the page: the chosen size stays pressed, and
  // pictures and button stay where they are.
  await expect(size(page, '500 gm')).toHaveAttribute('aria-pressed', 'true');
  await expect(front(page).locator('stories')).toBeVisible();
  await expect(front(page).getByRole('button', { name: 'Add to cart' })).toBeVisible();
});

test('a long text is folded to three lines and unfolds', async ({ page }) => {
  await page.goto(TOMATO);
  const storage = front(page).locator('pd-paragraph-with-title').first();
  await storage.getByRole('button', { name: 'more' }).click();
  await expect(storage).toContainText('lower part of the refrigerator.');
  await storage.getByRole('button', { name: 'less' }).click();
  await expect(storage).not.toContainText('refrigerator');
  // The second text has no button at all, neither to unfold nor to fold.
  await expect(
    front(page).locator('pd-paragraph-with-title').nth(1).getByRole('button'),
  ).toHaveCount(0);
});

test('what was found by a search counts there', async ({ page, control }) => {
  await page.goto(`${TOMATO}?query_id=q7&query=tomato&position=3`);
  await front(page).getByRole('button', { name: 'Add to cart' }).click();
  await front(page).getByRole('button', { name: 'Add one more' }).click();
  // Events are sent together and not at once, so the test waits for the single request that
  // carries them.
  await expect.poll(async () => (await control.asked('search/v1/event')).length).toBe(1);
  const [batch] = await control.asked('search/v1/event');
  const added = { queryId: 'q7', query: 'tomato', eventType: 'CLICK', searchPositions: [3] };
  // Two clicks on the page give two equal entries after the view. The position arrives as text in
  // the address and must be sent on as the number 3. The array has to match in length too, so a
  // missing or extra event fails.
  expect(batch?.body).toMatchObject([{ eventType: 'VIEW', searchPositions: [] }, added, added]);
});
