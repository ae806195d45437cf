/*
 * Walks through the support pages in a real browser while the tests decide how the server answers.
 * A fault is set through `control` before the click that sends the request, and `control.asked`
 * shows afterwards what the server received. Small tables run the same scenario against different
 * endpoints. Where a retry button must not appear, the test first lets the failing answer arrive,
 * because its absence would prove nothing earlier.
 */
import { expect, openOver, requestEnds, test } from './support.ts';

test('the questions lead down to an answer, which can be rated', async ({ page, control }) => {
  await page.goto('/support/faq/faq-l1/25');
  const choose = (name: string) => page.getByRole('button', { name }).click();
  await choose('Orders and delivery');
  await choose('Delivery times');
  await choose('When does my order arrive?');
  await expect(page.getByText('stands at your door by 7 AM')).toBeVisible();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText('Thank you for appreciation.')).toBeVisible();
  // Seeing the thanks on screen is not enough: the recorded request must also carry the node that
  // was answered and the direction of the vote.
  const [rating] = await control.asked('self-serve/v1/faq/end-states');
  expect(rating?.body).toMatchObject({ data: { node_id: 111, faq_rating: 'up' } });

  await page.getByRole('button', { name: 'See your orders' }).click();
  await expect(page).toHaveURL(/orders/);
});

// The second row replaces the refusal with a 200 whose `data` is empty, so an answer without
// content must lead to the same message and the same way out.
for (const [name, more] of [
  ['is refused', {}],
  ['is empty', { answer: 200, body: { statusCode: 0, data: {} } }],
] as const) {
  test(`a topic that ${name} says so and can be asked for again`, async ({ page, control }) => {
    await page.goto('/support/faq/faq-l1/25');
    await expect(page.getByRole('button', { name: 'Orders and delivery' })).toBeVisible();
    // Set once the topics are visible, so the fault meets the request of the click and not one
    // from loading the page. It is used up by that request, which is why the retry succeeds.
    await control.next('self-serve/v1/faq/nodes/fetch', 'is refused', more);
    await page.getByRole('button', { name: 'Orders and delivery' }).click();
    await expect(page.getByText('Sorry, something seems to have gone wrong.')).toBeVisible();
    await page.getByRole('button', { name: 'Try again later' }).click();
    await expect(page.getByRole('button', { name: 'Delivery times' })).toBeVisible();
  });
}

for (const [name, path] of [
  ['All questions', 'self-serve/v1/faq/nodes/fetch'],
  [/^Yesterday’s delivery/, 'self-serve/v1/nodes/fetch'],
] as const) {
  test(`${path} that fails when the customer has gone back disturbs nobody`, async ({
    page,
    customer,
    control,
  }) => {
    // Creates the delivery of yesterday that the second row of the table looks for; the first row
    // does not need it.
    await customer.tell('deliveries/past', { days: 1 });
    await page.goto('/support');
    const row = page.getByRole('button', { name });
    await expect(row).toBeVisible();
    await control.next(path, 'fails', { delay: 1000 });
    await row.click();
    await expect(page).toHaveURL(/faq-l1|issue-types/);
    await page.goBack();
    await expect(page).toHaveURL(/support(\?|$)/);
    // The failure is held back for 1000 ms from the request on. Waiting 1200 ms after the return
    // puts the check behind its arrival.
    await page.waitForTimeout(1200);
    await expect(page.getByRole('button', { name: 'Try again later' })).toHaveCount(0);
  });
}

// The lookahead skips the row of yesterday, so with two past deliveries the older one is opened.
// The last column is the `node_id` that the requests must carry.
for (const [name, entry, path, topic] of [
  ['of other issues', 'Something else about an order', 'self-serve/v1/faq/nodes/fetch', 40],
  ['of an order', /^(?!Yesterday).*’s delivery/, 'self-serve/v1/nodes/fetch', 2],
] as const) {
  test(`tried again, the page ${name} keeps its topic`, async ({ page, customer, control }) => {
    await customer.tell('deliveries/past', { days: 2 });
    await page.goto('/support');
    const row = page.getByRole('button', { name: entry });
    await expect(row).toBeVisible();
    await control.next(path, 'fails');
    await row.click();
    await page.getByRole('button', { name: 'Try again later' }).click();
    // The last two requests are the one that failed and its repetition. Both must name the same
    // topic, for example [40, 40]; a retry that lost it would differ in the second place. Polling
    // allows for the repetition being recorded a little after the click.
    const lastTopics = async () =>
      (await control.asked(path))
        .slice(-2)
        .map(({ body }) => (body as { node_id: number }).node_id);
    await expect.poll(lastTopics).toEqual([topic, topic]);
  });
}

for (const [url, path] of [
  ['/support', 'self-serve/v1/faq/nodes/fetch'],
  ['/offers', 'cart/v1/offer-discovery'],
] as const) {
  test(`${path} that fails when the customer has gone on hides no other page`, async ({
    page,
    control,
  }) => {
    await control.always(path, 'fails', { delay: 2000 });
    await page.goto(url);
    // Begun before the other page opens and awaited after it, so the request ends while its own
    // page is already covered.
    const failure = requestEnds(page, new RegExp(path));
    await openOver(page, '/category-list');
    await failure;
    await page.waitForTimeout(500);
    await expect(page.getByRole('button', { name: 'Try again later' })).toHaveCount(0);
  });
}
