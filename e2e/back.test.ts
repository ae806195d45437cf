/*
 * Checks that the app's own arrow and the browser's back and forward buttons walk the same
 * history. The tests build up a known row of entries, such as home, account and edit form, then
 * step through it and compare the URL with the page on screen. Sheets and dialogs take the first
 * step back for themselves, while a saved form and an ordered cart are no longer met on the way
 * back. The last test taps and steps faster than pages slide, and wants URL and front page to
 * agree in the end.
 */
import { type Page, expect, openOver, pageInFront, test } from './support.ts';

const TOMATO = 200011;
const ONION = 200031;

/**
 * Takes the last match in document order, because Playwright refuses to click when a name fits
 * several buttons.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name }).last();

/**
 * Leaves home, account and the edit form in the history, in that order. The callers count their
 * steps back from there.
 */
async function openProfile(page: Page): Promise<void> {
  await page.goto('/home');
  await page.getByText('Profile', { exact: true }).click();
  await button(page, 'Edit your details').click();
  await expect(page).toHaveURL(/account\/edit$/);
}

test("the app's arrow and the browser's buttons take the same steps", async ({ page }) => {
  await openProfile(page);
  await page.locator('account-edit-page').getByRole('button', { name: 'Back' }).click();
  await expect(page).toHaveURL(/account$/);
  // Home comes next only if the arrow really stepped back. Had it pushed a new entry for the
  // account, this would land on the form again.
  await page.goBack();
  await expect(page).toHaveURL(/home$/);

  await page.goForward();
  await expect(page).toHaveURL(/account$/);
  await page.goForward();
  await expect(page).toHaveURL(/account\/edit$/);
  // The one that was left is gone once the transition is over.
  await expect(page.locator('account-edit-page')).toHaveCount(1);
  await page.locator('account-edit-page').getByRole('button', { name: 'Back' }).click();
  await expect(page).toHaveURL(/account$/);
  await page.goBack();
  await expect(page).toHaveURL(/home$/);
  await expect(page.locator('home-page')).toBeVisible();
});

test.describe('what lies over a page is for the first step back', () => {
  test('a sheet and a dialog close, and the page stays', async ({ page, customer }) => {
    await customer.set({
      customer: { email: '', firstName: '' },
      config: { settings: { hasPastOrderDelivered: true } },
    });
    await customer.keepCart(page, { [TOMATO]: 5 });
    await page.goto('/home');
    await page.getByText('Profile', { exact: true }).click();
    await button(page, 'Logout').click();
    // The locator looks anew at each use, so it finds the logout dialog here and the one over the
    // billing details later.
    const dialog = page.getByRole('dialog');
    await expect(dialog).toBeVisible();
    await page.goBack();
    await expect(dialog).toBeHidden();
    await expect(page).toHaveURL(/account$/);
    await page.goBack();
    await expect(page).toHaveURL(/home$/);

    await button(page, 'View Cart').click();
    await button(page, 'Enter Billing Details').click();
    await expect(page).toHaveURL(/billing-details/);
    // The arrow brings up a dialog instead of leaving the form. The first step back then closes
    // that dialog, and the second reaches the cart.
    await pageInFront(page).last().getByRole('button', { name: 'Back' }).click();
    await expect(dialog).toBeVisible();
    await page.goBack();
    await expect(dialog).toBeHidden();
    await expect(page).toHaveURL(/billing-details/);
    await page.goBack();
    await expect(page).toHaveURL(/cart$/);
    await page.goBack();
    await expect(page).toHaveURL(/home$/);
  });

  test('a sheet that cannot be dismissed stays', async ({ page, customer, control }) => {
    await customer.keepCart(page, { [TOMATO]: 5, [ONION]: 10 });
    await page.goto('/home');
    await button(page, 'View Cart').click();
    // Set before the payment, so that the sheet is still waiting for its answer when the step back
    // comes.
    await control.next('cart/v1/checkout', 'comes late');
    await button(page, 'Pay from Wallet').click();
    await expect(page.getByText('Hold on')).toBeVisible();
    await page.goBack();
    await expect(page).toHaveURL(/cart$/);
    await expect(page.getByText('Hold on')).toBeVisible();
    await expect(page.getByText('Order Success!')).toBeVisible();
  });

  test('a sheet that takes its page along leaves no copy of the one below', async ({ page }) => {
    await page.goto('/home');
    await openOver(page, '/address/map');
    for (let round = 0; round < 3; round++) {
      await page.getByRole('button', { name: 'Confirm delivery location' }).click();
      await expect(page.getByRole('radio', { name: 'Apartment' })).toBeVisible();
      await page.goBack();
      await expect(page).toHaveURL(/address\/map/);
      await expect(page.getByRole('radio', { name: 'Apartment' })).toBeHidden();
    }
    // One step must do after three rounds. An entry left behind by any round would keep this from
    // reaching home.
    await page.goBack();
    await expect(page).toHaveURL(/home$/);
  });
});

test('two quick taps on the arrow are one step', async ({ page }) => {
  await openProfile(page);
  const arrow = page.locator('account-edit-page').getByRole('button', { name: 'Back' });
  // Until the page has slid in, it takes none.
  await arrow.click({ trial: true });
  // Measured after the trial click, when the arrow has come to rest. The mouse then clicks bare
  // coordinates without waiting for the arrow, so the second tap goes out even while the page is
  // leaving.
  const { x, y } = (await arrow.boundingBox()) ?? { x: 0, y: 0 };
  await page.mouse.click(x + 10, y + 10);
  await page.waitForTimeout(40);
  await page.mouse.click(x + 10, y + 10);
  await expect(page.locator('account-edit-page')).toHaveCount(0);
  await expect(page).toHaveURL(/account$/);
});

test('a form is no place to go back to once it is saved', async ({ page }) => {
  await openProfile(page);
  await page.getByRole('textbox', { name: 'First Name' }).fill('Ila');
  await button(page, 'Update').click();
  await expect(page.getByRole('heading', { name: 'Ila Rao' })).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/home$/);
});

test.describe('nor is a cart once it is ordered', () => {
  // The cart costs ₹200. A balance of 2000 covers it, while 49.5 leaves 150.5 to pay, which the
  // button shows as ₹151.
  for (const walletBalance of [2000, 49.5]) {
    test(`with ₹${walletBalance} in the wallet`, async ({ page, customer }) => {
      await customer.set({ customer: { walletBalance } });
      await customer.keepCart(page, { [TOMATO]: 5, [ONION]: 10 });
      await page.goto('/home');
      await button(page, 'View Cart').click();
      if (walletBalance > 200) await button(page, 'Pay from Wallet').click();
      else {
        await button(page, 'Proceed to Pay ₹151').click();
        await page.getByRole('button', { name: /Pay by UPI/ }).click();
        await page.getByRole('button', { name: /^PAY ₹\d+ WITH UPI$/ }).click();
        await page
          .getByRole('dialog')
          .getByRole('button', { name: 'Approve', exact: true })
          .click();
      }
      await expect(page.getByText('Order Success!')).toBeVisible();
      // The handle points to the living array in the page, which goes on growing while the test
      // waits. Its content is read only when the orders are in view.
      const covers = await page.evaluateHandle(coversInTurn);
      await expect(page).toHaveURL(/\/orders\?fromOrderSuccess=true/);
      await expect(page.getByText('Order Success!')).toBeHidden();
      // Nothing shows between the two, least of all the empty cart.
      expect(await covers.jsonValue()).toEqual(['vexa-modal', 'orders-page']);
      await page.goBack();
      await expect(page).toHaveURL(/home$/);
    });
  }
});

/**
 * Runs inside the page, so it can use nothing from the test's own scope. It notes what covers the
 * middle of the window in each frame, and goes on until the document is gone.
 */
function coversInTurn(): string[] {
  const seen: string[] = [];
  const look = () => {
    const hit = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
    const cover = hit?.closest('vexa-modal, .ion-page, body > *')?.localName ?? '';
    // Only changes are noted, so many frames of the same modal give one entry. A single frame of
    // the cart in between would add a third.
    if (cover !== seen.at(-1)) seen.push(cover);
    requestAnimationFrame(look);
  };
  look();
  return seen;
}

test('whoever taps and steps back faster than pages slide is soon on the page of the URL', async ({
  page,
}) => {
  await page.goto('/home');
  const tabs = page.locator('bottom-nav button');
  for (const tab of [1, 2, 3, 0]) {
    await tabs.nth(tab).click();
    await expect(tabs.nth(tab)).toHaveAttribute('aria-current', 'page');
  }
  // Clicks from within the page, since Playwright's own click would wait until the button stands
  // still and so slow the taps down.
  const tap = (tab: number) =>
    page.evaluate((index) => {
      document.querySelectorAll<HTMLElement>('bottom-nav button')[index]?.click();
    }, tab);
  const front = pageInFront(page);
  for (let step = 0; step < 20; step++) {
    await tap(step % 4);
    await page.waitForTimeout(120);
    // Steps 4, 9, 14 and 19 go on to step back, right after taps on tabs 0, 1, 2 and 3, so each
    // tab is left this way once.
    if (step % 5 !== 4) continue;
    await page.evaluate(() => history.back());
    await expect(tabs.nth(step % 4), 'the step is taken').not.toHaveAttribute('aria-current');
  }
  await tap(0);
  await expect(page).toHaveURL(/home$/);
  // At once, not after all the pages on the way have slid past.
  await expect(front.and(page.locator('home-page'))).toBeVisible({ timeout: 4000 });
  await expect(front).toHaveCount(1);
});
