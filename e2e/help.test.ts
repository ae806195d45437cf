import { expect, test } from './support.ts';

test('the questions lead down to an answer, which can be rated', async ({ page, control }) => {
  await page.goto('/support/faq/faq-l1/25');
  const choose = (name: string) => page.getByRole('button', { name }).click();
  await choose('Orders and delivery');
  await choose('Delivery times');
  await choose('When does my order arrive?');
  await expect(page.getByText('stands at your door by 7 AM')).toBeVisible();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText('Thank you for appreciation.')).toBeVisible();
  const [rating] = await control.asked('self-serve/v1/faq/end-states');
  expect(rating?.body).toMatchObject({ data: { node_id: 111, faq_rating: 'up' } });

  await page.getByRole('button', { name: 'See your orders' }).click();
  await expect(page).toHaveURL(/orders/);
});

test('a topic that does not come says so and leaves the way back', async ({ page, control }) => {
  await page.goto('/support/faq/faq-l1/25');
  await expect(page.getByRole('button', { name: 'Orders and delivery' })).toBeVisible();
  await control.next('self-serve/v1/faq/nodes/fetch', 'is refused');
  await page.getByRole('button', { name: 'Orders and delivery' }).click();
  await expect(page.getByText('Sorry, something seems to have gone wrong.')).toBeVisible();
  await page.locator('faq-l2-page').getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: 'Orders and delivery' }).click();
  await expect(page.getByRole('button', { name: 'Delivery times' })).toBeVisible();
});
