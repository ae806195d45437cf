/*
 * Opens the help pages as a signed-in customer and checks what they show and where they lead. Past
 * deliveries are created on the server before the page loads, and faults are set on single
 * endpoints to see that the rest stays usable. Recorded requests are counted where the page alone
 * doesn't tell that a call was made.
 */
import { expect, test } from './support.ts';

test('the help page knows the last deliveries and complaints, and leads on', async ({
  page,
  customer,
}) => {
  await customer.tell('deliveries/past', { days: 3 });
  await page.goto('/support');
  await expect(page.getByRole('heading', { name: 'How can we help?' })).toBeVisible();
  await expect(page.getByText('Item missing')).toBeVisible();
  await expect(page.getByText('We are looking into it')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Wallet and payments' })).toBeVisible();

  await page.getByRole('button', { name: /^Yesterday’s delivery/ }).click();
  await expect(page).toHaveURL(/\/support\/self-serve\/issue-types\/\d{4}-\d\d-\d\d\?/);
});

test('where no chat opens, the customer is told how to reach a person', async ({
  page,
  customer,
  control,
}) => {
  await customer.tell('deliveries/past', { days: 3 });
  await page.goto('/support');
  await page.getByRole('button', { name: 'Chat with us' }).click();
  await expect(page.getByText('call 080 4710 0100')).toBeVisible();
  expect(await control.asked('self-serve/v1/routing-info')).toHaveLength(1);
});

test('topics that do not come leave a way to try again', async ({ page, customer, control }) => {
  await customer.tell('deliveries/past', { days: 1 });
  await control.always('self-serve/v1/faq/nodes/fetch', 'is refused');
  await page.goto('/support');
  const retry = page.getByRole('button', { name: 'Try again later' });
  await expect(retry).toBeVisible();
  // Comes before the click, since the standing fault would refuse the second attempt as well.
  await control.mend();
  await retry.click();
  await expect(page.getByRole('button', { name: /^Yesterday’s delivery/ })).toBeVisible();
});

test('what fails beside the help does not hide it', async ({ page, control }) => {
  // Both faults stand before the page opens, so its first requests for orders and complaints
  // already fail.
  for (const path of ['orders/v4/my-orders', 'self-serve/v1/complaint-list']) {
    await control.always(path, 'fails');
  }
  await page.goto('/support');
  await page.getByRole('button', { name: 'All questions' }).click();
  await expect(page).toHaveURL(/faq-l1/);

  await control.always('self-serve/v1/faq/end-states', 'fails');
  await page.goto('/support/faq/faq-l4/111');
  await page.getByRole('button', { name: 'Yes' }).click();
  // Waits until the failing call has been made; otherwise the next click could succeed before the
  // failure had a chance to matter.
  await expect.poll(() => control.asked('self-serve/v1/faq/end-states')).toHaveLength(1);
  await page.getByRole('button', { name: 'See your orders' }).click();
  await expect(page).toHaveURL(/orders/);
});
