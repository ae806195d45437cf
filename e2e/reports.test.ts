/*
 * Drives the app in a browser against a backend that the tests steer: `customer` sets what the
 * server holds for the user, and `control` makes endpoints fail and lists the requests they got.
 * The tests follow a link through the sign-in, timing events on their way to the collector, and a
 * nudge up to its limit. Outcomes are read from the page, its URL and the recorded requests.
 */
import { type Page, expect, openOver, test } from './support.ts';

interface TelemetryEvent {
  eventType: string;
  metric_name?: string;
  sessionId?: string;
}

const home = (page: Page) => page.locator('home-layout widget-manager').first();

test.describe('signed out', () => {
  test.use({ isSignedIn: false });

  test('a link that was opened before the sign-in opens its page after it', async ({
    page,
    customer,
  }) => {
    await customer.keepLink(page, 'orders?from=link');
    await page.goto('/');
    await page.getByRole('textbox', { name: 'Mobile number' }).fill(customer.phone);
    await expect(page.getByText('Enter the OTP sent to')).toBeVisible();
    const { code } = await customer.look<{ code: string }>();
    await page.getByRole('textbox', { name: 'One-time code' }).fill(code);
    await expect(page).toHaveURL(/\/orders\?from=link$/);
  });
});

test('timings reach the collector in batches, and one that is away harms nobody', async ({
  page,
  control,
}) => {
  // A request body is an array of events, so flattening gives the events across requests, while
  // the length of `asked` counts the requests.
  const eventsOf = async () =>
    (await control.asked('collector')).flatMap(({ body }) => body as TelemetryEvent[]);
  const problems: string[] = [];
  page.on('pageerror', (error) => problems.push(error.message));

  await control.always('collector', 'is cut off');
  await page.goto('/');
  await expect(home(page)).toBeVisible();
  await expect.poll(async () => (await control.asked('collector')).length).toBeGreaterThan(0);
  await page.getByRole('button', { name: 'Orders', exact: true }).click();
  await expect(page).toHaveURL(/\/orders$/);
  expect(problems).toEqual([]);

  // What was recorded during the outage is dropped, so the events and requests counted below are
  // later ones.
  await control.send('DELETE', 'requests');
  await control.mend();
  await page.getByRole('button', { name: 'Categories', exact: true }).click();
  await expect
    .poll(async () => (await eventsOf()).map((event) => event.metric_name))
    .toContain('page_load_time_/home');
  const events = await eventsOf();
  expect(events.map(({ eventType }) => eventType)).toContain('strell_web_vitals');
  expect(new Set(events.map(({ sessionId }) => sessionId)).size).toBe(1);
  // Fewer requests than events means that at least one request carried several: with 5 events, 5
  // requests fail here and 4 pass.
  expect((await control.asked('collector')).length).toBeLessThan(events.length);
});

test('a nudge points at the orders and leads there, as often as the server allows', async ({
  page,
  customer,
}) => {
  const target = { type: 'orders', label: 'Check it out' };
  await customer.set({
    config: {
      nudges: [
        {
          nudgeType: 'reorder_on_orders_nav_item',
          nudgeData: {
            heading: 'Buy it again',
            subHeading: 'Your last order is two taps away',
            ctaInfo: { target },
          },
          nudgeConfig: { maxCount: 1, coolOffTime: 0 },
        },
      ],
    },
  });
  await page.goto('/home');
  const checkItOut = page.getByRole('button', { name: 'Check it out' }).first();
  await expect(checkItOut).toBeVisible();
  await openOver(page, '/cart');
  await expect(page).toHaveURL(/\/cart$/);
  await expect(checkItOut).toBeHidden();
  await page.goBack();
  await checkItOut.click();
  await expect(page).toHaveURL(/\/orders/);
  await expect(page.getByText('Buy it again')).toBeHidden();

  // Installed before the load so that the new page's timers run on it; running 3000 ms on then
  // brings out a nudge that would come with a delay.
  await page.clock.install();
  await page.goto('/home');
  await expect(home(page)).toBeVisible();
  await page.clock.runFor(3000);
  await expect(page.getByText('Buy it again')).toBeHidden();
});
