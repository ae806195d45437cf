/*
 * Checks the list of complaints, both when it comes and when its request goes wrong. A list that
 * could not be read must offer a retry and never pass for an empty one, which is praised.
 */
import { expect, test } from './support.ts';

test('all issues stand by their state, open ones first, with a way to an agent', async ({
  page,
  customer,
  control,
}) => {
  await customer.tell('deliveries/past', { days: 12 });
  await page.goto('/complaints');
  await expect(page.getByRole('heading', { level: 2 })).toHaveText([
    'Resolution in progress',
    'Resolved',
  ]);
  await page.getByRole('button', { name: 'Chat with us >' }).first().click();
  await expect(page.getByText('The chat opens in our phone app')).toBeVisible();
  const [asked] = await control.asked('self-serve/v1/complaint-list');
  // The values of a query arrive as text, hence '30' and not a number.
  expect(asked?.query).toMatchObject({ num_days: '30', type: 'complaint_date' });
});

/**
 * Looks like a success by its status, but has null where the list should be.
 */
const spoilt = { answer: 200, body: { statusCode: 0, data: null } };
for (const [name, fault] of [
  ['fails', { answer: 500 }],
  ['is refused', { answer: 'refuse' }],
  ['is spoilt', spoilt],
] as const) {
  test(`nobody is praised for a list that ${name}`, async ({ page, control }) => {
    // The fault given last overrides the answer that 'fails' stands for, so one call serves all
    // three cases, and only the first request is spoilt.
    await control.next('self-serve/v1/complaint-list', 'fails', fault);
    await page.goto('/complaints');
    const retry = page.getByRole('button', { name: 'Try again later' });
    await expect(retry).toBeVisible();
    await expect(page.getByText('Yay, this is good!')).toHaveCount(0);
    await retry.click();
    await expect(page.getByText('Yay, this is good!')).toBeVisible();
  });
}
