/*
 * Tests choosing a place on the map: by location, by dragging, by searching and when the server
 * refuses. Each test begins with a newcomer just signed in, and grants the location itself if it
 * needs it. dragMap moves the map under the pin, and the state of the confirm button tells whether
 * the place can be used.
 */
import { type Page, expect, test } from './support.ts';

/** In Tamarind Colony, beside Ashoka Courtyard. */
const position = { latitude: 12.9735, longitude: 77.59, accuracy: 20 };
const confirm = (page: Page) => page.getByRole('button', { name: 'Confirm delivery location' });

/** The finger goes this way, and takes the map along. */
async function dragMap(page: Page, right: number, down: number): Promise<void> {
  const map = page.locator('local-map');
  // Only once nothing covers it.
  await map.click({ trial: true, position: { x: 20, y: 40 } });
  // The box is null when the map is not visible, hence the check before its numbers are used.
  const box = await map.boundingBox();
  if (!box) throw new Error('No map');
  // Grips the map in the middle, 40 pixels below its upper edge, the height at which the trial
  // click found it uncovered.
  const [x, y] = [box.x + box.width / 2, box.y + 40];
  await page.mouse.move(x, y);
  await page.mouse.down();
  // Eight steps give the map moves in between, as a finger would, and not a single jump.
  await page.mouse.move(x + right, y + down, { steps: 8 });
  await page.mouse.up();
}

test.use({ isSignedIn: false });
test.beforeEach(({ page, customer }) => customer.signIn(page));

test('a newcomer who may be located finds the pin at home, and moves it to the gate', async ({
  page,
  context,
  control,
}) => {
  // Permission and position come before the page opens, so its first request for a location
  // already succeeds.
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation(position);
  await page.goto('/address/map?from=nudge');
  await expect(page.getByText('Ashoka Courtyard', { exact: true })).toBeVisible();
  await expect(confirm(page)).toBeEnabled();

  // To the left by 150 pixels, which brings a place further right under the pin, away from the
  // society.
  await dragMap(page, -150, 0);
  await expect(page.getByText('Ashoka Courtyard', { exact: true })).toBeHidden();
  await expect(confirm(page)).toBeEnabled();
  // Counted after the drag has settled, so the difference below belongs to "Locate me" alone:
  // exactly one more request.
  const asked = (await control.asked('maps/v1/reverse-geocode')).length;
  await page.getByRole('button', { name: 'Locate me' }).click();
  await expect(page.getByText('Ashoka Courtyard', { exact: true })).toBeVisible();
  expect((await control.asked('maps/v1/reverse-geocode')).length).toBe(asked + 1);

  await confirm(page).click();
  await expect(page).toHaveURL(/address\/address-type\?address_flow=create/);
});

test('refused, the map opens on the city; where nobody delivers it says so', async ({ page }) => {
  // No permission was granted in this test, so a prompt comes up and is closed.
  await page.goto('/address/map');
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(confirm(page)).toBeEnabled();

  // From afar: a corner of the town is quickly reached.
  await page.locator('local-map').hover({ position: { x: 20, y: 40 } });
  // Reads the zoom from the address of a tile: one that ends in 14/3/7.svg gives 14. Without a
  // match it gives NaN, which fails the comparison below and leads to another try.
  const zoom = async () => {
    const tile = await page.locator('local-map img').last().getAttribute('src');
    return Number(tile?.match(/(\d+)\/\d+\/\d+\.svg/)?.[1]);
  };
  const afar = (await zoom()) - 5;
  // Turns the wheel every 250 ms until the map is at least five levels further out; from 14 that
  // means 9 or less.
  await expect(async () => {
    await page.mouse.wheel(0, 100);
    expect(await zoom()).toBeLessThanOrEqual(afar);
  }).toPass({ intervals: [250] });
  // Pulling the map down by 290 pixels brings a place further up under the pin, outside the area
  // served.
  await dragMap(page, 0, 290);
  await expect(page.getByText('Sorry, not covered')).toBeVisible();
  await expect(page.getByText('Sorry, we don’t deliver at this location')).toBeVisible();
  await expect(confirm(page)).toBeDisabled();
});

test('refused, who taps twice to search by hand is not held up by another prompt', async ({
  page,
}) => {
  await page.goto('/address/map');
  await page.getByRole('button', { name: 'Search location manually' }).dblclick();
  await page.locator('place-search-page input').fill('lake');
  await page.locator('place-search-page .results .listRow').first().click();
  // Choosing a result leads back to the map, where the place must be ready to confirm.
  await expect(page).toHaveURL(/address\/map/);
  await expect(confirm(page)).toBeEnabled();
});

test('a first look keeps a place only when the server has taken it', async ({
  page,
  context,
  control,
  customer,
}) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation(position);
  // Set before the start page opens, because this setting is what the page acts on when it offers
  // the first look.
  await customer.set({ customer: { address: { enableInitialLatLngCollection: true } } });
  await page.goto('/');
  await page.getByRole('button', { name: 'Proceed' }).click();

  await control.next('address/v1/address', 'is refused', { method: 'POST', message: 'Closed' });
  await confirm(page).click();
  await expect(page.getByText('Closed')).toBeVisible();
  // After a refusal there must be no sign of success; the second press then meets a server that
  // accepts.
  await expect(page.getByText('Hurray')).toBeHidden();
  await confirm(page).click();
  await expect(page.getByText('Hurray, we’re set to deliver at your location!')).toBeVisible();
  await expect(page).toHaveURL(/home/);
  const { customer: saved } = await customer.look<{
    customer: { address: { skipAddressLocation: { lat: number } } };
  }>();
  // Three digits allow a difference of less than 0.0005 degrees, so the place need not match to
  // the last digit.
  expect(saved.address.skipAddressLocation.lat).toBeCloseTo(position.latitude, 3);
  // The message has to go away by itself, as nothing is pressed after it.
  await expect(page.getByText('Hurray')).toBeHidden();
});

test('a geocode that fails leaves a way on', async ({ page, context, control }) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation(position);
  // Holds for all requests until mend is called, so a repeated attempt by the page cannot succeed
  // in between.
  await control.always('maps/v1/reverse-geocode', 'is refused');
  await page.goto('/address/map');
  await expect(page.getByRole('button', { name: 'Change' })).toBeVisible();
  await expect(confirm(page)).toBeDisabled();
  await expect(page.getByText('No address was found').first()).toBeVisible();
  await control.mend();
  // Moving the map gives the page a new place to look up, now that the server answers again.
  await dragMap(page, -60, 0);
  await expect(confirm(page)).toBeEnabled();
});
