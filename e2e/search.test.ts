/*
 * Searches in the app as a user does and checks that the box, the products and the URL stay in
 * step. `search` types a term and sends it, and `expectResults` waits until the three agree, so
 * the two are used as a pair. The tests cover the way from a first letter to the cart, suggestions
 * that fail, searches that are abandoned, and the moves through the browser's history. Where a
 * fake clock is installed, that comes before the first `goto`, so the page's timers follow it.
 */
import { type Page, expect, openOver, test } from './support.ts';

const box = (page: Page) => page.locator('search-results').getByRole('textbox');
const products = (page: Page) => page.locator('search-results').getByRole('article');
/**
 * The anchor keeps out other numbers that end in 1, such as `11 items`.
 */
const cartBar = (page: Page) => page.locator('cart-wrapper').getByText(/^1 item/i);

/**
 * Returns right after Enter without waiting for an answer.
 */
async function search(page: Page, term: string): Promise<void> {
  // The first letter replaces what stands there: an emptied box would be a step of its own.
  await box(page).selectText();
  await box(page).pressSequentially(term);
  await box(page).press('Enter');
}

/** The box, the products and the URL all say the same. */
async function expectResults(page: Page, term: string): Promise<void> {
  await expect(box(page)).toHaveValue(term);
  // The term goes into the patterns unescaped, so it has to be plain letters and spaces. A part of
  // a word is enough: `mil` is found in `Milk`.
  await expect(products(page).first()).toContainText(new RegExp(term, 'i'));
  // `tomato chutney` is looked for as `searchTerm=tomato%20chutney`, and nothing may follow
  // `showMiniCart=true`.
  await expect(page).toHaveURL(
    new RegExp(`search/results\\?searchTerm=${encodeURIComponent(term)}&showMiniCart=true$`),
  );
}

test('from a letter to the cart', async ({ page, control }) => {
  await page.clock.install();
  await page.goto('/search/explore');
  await page.getByRole('button', { name: 'Search for fruits, bread, atta and more' }).click();
  // The keys below go to whatever has the focus, not to a named field, so the box must have it
  // first.
  await expect(box(page)).toBeFocused();
  await expect(page.getByRole('button', { name: 'Filter Coffee' }).last()).toBeVisible();

  await page.keyboard.type('tom');
  await page.getByRole('button', { name: 'Tomato Chutney' }).click();
  await expectResults(page, 'tomato chutney');
  await products(page)
    .first()
    .getByRole('button', { name: /Options/ })
    .click();
  await page
    .locator('variants-modal-content')
    .getByRole('button', { name: 'PICK' })
    .first()
    .click();
  await page.getByRole('button', { name: /Confirm$/ }).click();
  await expect(cartBar(page)).toBeVisible();

  await box(page).fill('xylophone');
  await expect(cartBar(page), 'it leaves room for the keyboard').toBeHidden();
  await box(page).press('Enter');
  await expect(page.getByText('any results for ‘xylophone’')).toBeVisible();
  // Typed without Enter, `x` must leave the message for `xylophone` alone; the 500 ms give a
  // delayed reaction time to show itself.
  await box(page).fill('x');
  await page.clock.runFor(500);
  await expect(page.getByText('any results for ‘xylophone’'), 'nobody asked for x').toBeVisible();
  await page.getByRole('button', { name: 'Let us know' }).click();
  const submit = page.getByRole('button', { name: 'Submit' });
  // Holds for one request: the first Submit is refused, and the second, with the text filled in,
  // goes through.
  await control.next('accounts/v1/request', 'is refused');
  await submit.click();
  await expect(page.getByText('Oops! Something went wrong')).toBeVisible();
  await page.getByRole('textbox', { name: 'Describe product' }).fill('A xylophone of wood');
  await submit.click();
  await expect(page.getByText('Your feedback has been shared successfully')).toBeVisible();
  await expect(page).toHaveURL(/search\/results$/);
  const [events] = await control.asked('search/v1/event');
  expect(events?.body, 'what the search led to').toContainEqual(
    expect.objectContaining({ query: 'tomato chutney', searchEventName: 'Product Added to Cart' }),
  );
  const requests = await control.asked('accounts/v1/request');
  // The last request is the accepted one, whether or not the refused one is in the list.
  expect(requests.at(-1)?.body).toMatchObject({ text: 'A xylophone of wood', type: 'Product' });

  await box(page).fill('mil');
  await control.next('search/v1/results', 'is refused');
  await box(page).press('Enter');
  await page.getByRole('button', { name: 'Try again', exact: true }).click();
  await expectResults(page, 'mil');
});

test('a suggestion that doesn’t come disturbs nobody who is typing', async ({ page, control }) => {
  await page.clock.install();
  await page.goto('/search/results?searchTerm=milk');
  await expect(products(page).first()).toBeVisible();
  // Set only after the first products are visible, so the page starts from a working state.
  await control.always('search/v1/auto-suggestions', 'fails');
  await box(page).fill('tom');
  // An array has to match in length too, so this waits for exactly one request, and it must be for
  // `tom`.
  await expect
    .poll(() => control.asked('search/v1/auto-suggestions'))
    .toMatchObject([{ query: { query: 'tom' } }]);
  await page.clock.runFor(500);
  await expect(page.locator('app-vexa-internal-global-error')).toBeEmpty();
  await expect(products(page).first()).toBeVisible();

  await page.getByRole('button', { name: 'Clear search' }).click();
  await box(page).fill('tom');
  await expect(page.locator('search-autosuggestions-loader')).toHaveCount(0);
});

test('a search that was left, or given up, changes nothing any more', async ({ page, control }) => {
  await page.goto('/category-details/101?subCategoryId=1011');
  await openOver(page, '/search/results?searchTerm=milk');
  await expect(products(page).first()).toBeVisible();
  // The page is left right after the key, and 500 ms of real time, as no fake clock runs here, let
  // a late search do its harm. The URL must still be that of the category.
  await box(page).focus();
  await page.keyboard.type('x');
  await page.goBack();
  await page.waitForTimeout(500);
  await expect(page).toHaveURL(/category-details\/101\?subCategoryId=1011$/);

  await control.next('search/v1/results', 'never comes');
  await openOver(page, '/search/results?searchTerm=milk');
  // The wait begins before the click, because the event could otherwise pass unseen. The answer
  // never comes, so the request ends only when the page cancels it, which Playwright reports as
  // failed.
  const givenUp = page.waitForEvent('requestfailed', (request) => /results/.test(request.url()));
  await page.getByRole('button', { name: 'Clear search' }).click();
  await givenUp;
});

test('whatever the order of typing, Enter, back, forward and reload, the box tells what is shown', async ({
  page,
}) => {
  await page.clock.install();
  await page.goto('/search/explore');
  await page.getByRole('button', { name: 'Search for fruits' }).click();
  await search(page, 'milk');
  await expectResults(page, 'milk');
  await search(page, 'tomato');
  await expectResults(page, 'tomato');

  await page.goBack();
  await expectResults(page, 'milk');
  await page.goForward();
  await expectResults(page, 'tomato');
  await page.reload();
  await expectResults(page, 'tomato');

  await test.step('what was typed but not searched for', async () => {
    await box(page).fill('panee');
    // Typing alone adds nothing to the history: the URL stays at `tomato`, and one step back leads
    // to `milk`.
    await expect(page).toHaveURL(/searchTerm=tomato$/);
    await expect(products(page).first()).toContainText('Tomato');
    await page.goBack();
    await expectResults(page, 'milk');
    await box(page).fill('panee');
    await page.goForward();
    await expectResults(page, 'tomato');
    // Lets a delayed reaction to the abandoned `panee` come due before the second look.
    await page.clock.runFor(400);
    await expectResults(page, 'tomato');
  });

  await test.step('a product and back', async () => {
    await search(page, 'paneer');
    await expectResults(page, 'paneer');
    await box(page).fill('panee');
    await products(page).first().getByRole('button').first().click();
    // The box says `panee`, but the product's URL must carry the term that was searched for;
    // `query=panee` would lack the final letter and fail.
    await expect(page).toHaveURL(/product\/details\/.*query=paneer/);
    await page.goBack();
    await expectResults(page, 'paneer');
  });

  await test.step('an emptied box', async () => {
    await page.getByRole('button', { name: 'Clear search' }).click();
    await expect(box(page)).toBeFocused();
    await expect(products(page)).toHaveCount(0);
    // Clearing is a step in the history of its own, so going back brings `paneer` again.
    await expect(page).toHaveURL(/search\/results$/);
    await page.goBack();
    await expectResults(page, 'paneer');
    await page.reload();
    await expectResults(page, 'paneer');
  });

  // One press of the app's own button leaves the search altogether, however many terms lie in the
  // history.
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.locator('search-results')).toBeHidden();
});
