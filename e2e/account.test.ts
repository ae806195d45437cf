/*
 * Tests the account pages: editing the profile, the WhatsApp switch, logging out and deleting the
 * account. A test first tells the control how the server shall answer a coming request, then acts
 * on the page and checks what the customer sees. The default customer is signed in as Asha Rao.
 * The logout test also reads the browser's storage through everythingStored, before and after.
 */
import { Customer } from './control.ts';
import { type Page, expect, test } from './support.ts';

const field = (page: Page, name: string) => page.getByRole('textbox', { name });

test('the profile is edited, and a refused change is not shown as saved', async ({
  page,
  control,
}) => {
  await page.goto('/account');
  await page.getByRole('button', { name: 'Edit your details' }).click();
  const update = page.getByRole('button', { name: 'Update' });
  await expect(update).toBeDisabled();

  // Meant for the next PUT alone: the first press of Update is refused, and the second, with the
  // same values, goes through.
  await control.next('accounts/v1/profile', 'is refused', { method: 'PUT' });
  await field(page, 'First Name').fill('Ila');
  await field(page, 'Email Address').fill('ila@example.com ');
  await update.click();
  await expect(page.getByText('Unable to save profile details')).toBeVisible();
  // The typed name must survive the refusal, since the second press sends it without filling the
  // form again.
  await expect(field(page, 'First Name')).toHaveValue('Ila');

  await update.click();
  await expect(page.getByText('Details saved successfully')).toBeVisible();
  await expect(page).toHaveURL(/\/account$/);
  await expect(page.getByRole('heading', { name: 'Ila Rao' })).toBeVisible();
  await expect(page.getByText('ila@example.com')).toBeVisible();
});

test('who leaves the form hears of a change that was not saved', async ({ page, control }) => {
  await page.goto('/account');
  await page.getByRole('button', { name: 'Edit your details' }).click();
  // The delay of 1500 ms leaves time to press Back, so the refusal arrives when the form is
  // already gone.
  const late = { method: 'PUT', delay: 1500 };
  await control.next('accounts/v1/profile', 'is refused', late);
  await field(page, 'First Name').fill('Ila');
  await page.getByRole('button', { name: 'Update' }).click();
  await page.locator('account-edit-page').getByRole('button', { name: 'Back' }).click();
  // The old name shows that the account page is open again, and that the refused one was not taken
  // over there.
  await expect(page.getByRole('heading', { name: 'Asha Rao' })).toBeVisible();
  await expect(page.getByText('Unable to save profile details')).toBeVisible();
});

test('after a logout nothing is left for the next customer', async ({
  page,
  control,
  customer,
}) => {
  await customer.keepCart(page, { 100101: 2 });
  await page.goto('/account');
  await expect(page.getByRole('heading', { name: 'Asha Rao' })).toBeVisible();
  // Proves that the search finds the cart while it is stored. Without this, the check after the
  // logout could pass for the wrong reason.
  expect(await page.evaluate(everythingStored)).toContain('100101');
  const otherTab = await page.context().newPage();
  await otherTab.goto(page.url());
  await expect(otherTab.getByRole('heading', { name: 'Asha Rao' })).toBeVisible();
  // Behind another tab nothing slides in.
  await page.bringToFront();
  await page.getByRole('button', { name: 'Logout' }).click();
  // The first press opens a confirmation with a button of the same name; last() takes the one that
  // comes later in the document.
  await page.getByRole('button', { name: 'Logout' }).last().click();

  // The other tab was not touched, so it has to learn of the logout from this one.
  await expect(field(otherTab, 'Mobile number')).toBeVisible();
  await expect(field(page, 'Mobile number')).toBeVisible();
  await expect(page.locator('.first-picture')).toBeHidden();
  const next = new Customer(control, '9123456780');
  await field(page, 'Mobile number').fill(next.phone);
  const code = field(page, 'One-time code');
  await expect(code).toBeVisible();
  // The code is asked of the server for the new number, and only once its field is visible, when
  // the number has been handled.
  await code.fill((await next.look<{ code: string }>()).code);
  await expect(page).toHaveURL(/\/home$/);
  // Name, phone number and product number of the first customer, searched for in all that the
  // browser has stored.
  expect(await page.evaluate(everythingStored)).not.toMatch(/Asha|9876543210|100101/);

  await page.getByText('Profile', { exact: true }).click();
  await expect(page.getByText('+91 - 9123456780')).toBeVisible();
  await expect(page.getByText('Add Address')).toBeVisible();
  await expect(page.getByText('Asha')).toHaveCount(0);
});

test('the WhatsApp switch shows what is stored', async ({ page, control }) => {
  await page.goto('/account');
  await page.getByRole('button', { name: 'Notification Preferences' }).click();
  const optIn = page.getByRole('switch', { name: 'Whatsapp Notifications' });
  await control.next('accounts/v1/profile', 'is refused', { method: 'PUT' });
  await optIn.click();
  await expect(page.getByText('Unable to update WhatsApp setting')).toBeVisible();
  // The switch starts out on. After the refusal it must be on again, so the next click is once
  // more an attempt to turn it off.
  await expect(optIn).toBeChecked();
  await optIn.click();
  await expect(page.getByText('WhatsApp setting updated successfully!')).toBeVisible();
  await expect(optIn).not.toBeChecked();
});

test('an accepted deletion signs out who has gone on to another page', async ({
  page,
  control,
}) => {
  await page.goto('/account');
  await page.getByRole('button', { name: 'Notification Preferences' }).click();
  await page.getByRole('button', { name: 'Delete Account' }).click();
  await page.getByRole('checkbox').click();
  // The late answer gives the customer time to reach home, so the message and the sign-out have to
  // work away from the page that asked.
  await control.next('accounts/v1/delete-account', 'comes late');
  await page.getByRole('button', { name: 'Confirm Delete' }).click();
  await page.getByRole('button', { name: 'Home', exact: true }).click();
  await expect(page).toHaveURL(/\/home$/);
  await expect(page.getByText('Deletion of your account is in progress')).toBeVisible();
  await expect(field(page, 'Mobile number')).toBeVisible();
});

test('only an accepted deletion signs the customer out', async ({ page, control }) => {
  // Installed before the page loads, so that the page's timers follow this clock and runFor can
  // move them on.
  await page.clock.install();
  await page.goto('/account');
  await page.getByRole('button', { name: 'Notification Preferences' }).click();
  await page.getByRole('button', { name: 'Delete Account' }).click();
  const confirm = page.getByRole('button', { name: 'Confirm Delete' });
  await expect(confirm).toBeDisabled();
  await page.getByRole('checkbox').click();
  await control.next('accounts/v1/delete-account', 'is refused');
  await confirm.click();
  await expect(page.getByText('Unable to delete the account')).toBeVisible();
  // Longer than the customer of an accepted deletion stays signed in.
  await page.clock.runFor(2500);
  // Still signed in after 2500 ms of page time, so the refusal has set off no delayed sign-out.
  await expect(page.getByRole('heading', { name: 'Asha Rao' })).toBeVisible();

  await page.getByRole('button', { name: 'Delete Account' }).click();
  // The box is not ticked again: a click waits until its button is enabled, so this passes only if
  // the tick has outlasted the refusal.
  await confirm.click();
  await expect(page.getByText('Deletion of your account is in progress')).toBeVisible();
  await expect(field(page, 'Mobile number')).toBeVisible();
});

/**
 * Runs inside the page, so it can use nothing from this module. It reads every object store of
 * every database and returns them with both web storages as one string, which a test can search.
 */
async function everythingStored(): Promise<string> {
  const databases = await indexedDB.databases();
  const stores = databases.map(
    ({ name = '' }) =>
      new Promise<unknown[]>((resolve, reject) => {
        const opening = indexedDB.open(name);
        opening.onerror = () => reject(opening.error);
        opening.onsuccess = () => {
          const names = [...opening.result.objectStoreNames];
          // A transaction over no stores throws, so a database without any gives an empty list.
          if (!names.length) return resolve([]);
          const transaction = opening.result.transaction(names);
          const reads = names.map((store) => transaction.objectStore(store).getAll());
          // The results may be read only after the reads have finished, which the completed
          // transaction guarantees for all of them together.
          transaction.oncomplete = () => resolve(reads.map(({ result }) => result));
        };
      }),
  );
  return JSON.stringify([await Promise.all(stores), localStorage, sessionStorage]);
}
