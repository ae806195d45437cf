/*
 * Tests the address form from the map through to what the server has kept. openForm and proceed
 * lead to the form, save and saved stand for its button and its success message, and addPhoto
 * serves the page of instructions. Newcomers fill an empty form, while the other tests start from
 * a customer whose house is already saved with door number 12. Most end by looking the customer up
 * on the server, since a message on screen does not prove what was stored.
 */
import { type Page, expect, test } from './support.ts';

/** In Tamarind Colony, beside Ashoka Courtyard. */
const position = { latitude: 12.9735, longitude: 77.59, accuracy: 20 };
/**
 * Relative to the folder from which the tests are started.
 */
const photo = 'src/assets/app-icon-192.png';

type Kind = 'Apartment' | 'Individual house';

interface Known {
  customer: { address: Record<string, unknown> };
}

// Applies to the whole file: the map can locate the customer without a prompt, so the helpers need
// not deal with one.
test.use({ permissions: ['geolocation'], geolocation: position });

/** From the map to the form of this kind of home. */
async function openForm(page: Page, kind: Kind, query = ''): Promise<void> {
  await page.goto(`/address/map${query}`);
  await proceed(page, kind);
}

/**
 * Kept apart from openForm for the test that comes back to the map from within the form. It waits
 * for the form's heading, so callers can fill fields at once.
 */
async function proceed(page: Page, kind: Kind): Promise<void> {
  await page.getByRole('button', { name: 'Confirm delivery location' }).click();
  await page.getByRole('radio', { name: kind }).click();
  await page.getByRole('button', { name: 'Confirm and Proceed' }).click();
  await expect(page.getByText('Enter Address Details')).toBeVisible();
}

async function addPhoto(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Tap to upload' }).click();
  // The wait begins together with the click; started after it, it could miss the chooser.
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByRole('button', { name: 'Gallery' }).click(),
  ]);
  await chooser.setFiles(photo);
}

const save = (page: Page) => page.getByRole('button', { name: 'Save address' });
const saved = (page: Page) => page.getByText('Your address is saved succesfully');

test.describe('a newcomer', () => {
  test.use({ isSignedIn: false });
  // The fixture's own sign-in is switched off above, so each test here begins by signing in a
  // customer without a saved address.
  test.beforeEach(({ page, customer }) => customer.signIn(page));

  test('finds the society by three letters, then tower and flat', async ({
    page,
    control,
    customer,
  }) => {
    await openForm(page, 'Apartment');
    // Saving the empty form brings up the message whose disappearance is checked once a society is
    // chosen.
    await save(page).click();
    await expect(page.getByText('Please select apartment')).toBeVisible();
    await page.getByRole('button', { name: 'Apartment/ Society name' }).click();
    await page.getByPlaceholder('Search Apartment / Society').fill('ash');
    // Tapped twice it must not lead out of the form as well.
    await page.locator('society-search-page').getByText('Ashoka Courtyard').dblclick();
    await expect(page.getByText('Please select apartment')).toBeHidden();
    await page.getByRole('button', { name: 'Wing/ Tower/ Block number' }).click();
    // The first row will do, as the test does not depend on which tower or flat it is.
    await page.locator('pick-list-page .listRow').first().click();
    await page.getByRole('button', { name: 'Flat number' }).click();
    await page.locator('pick-list-page .listRow').first().click();

    // The refusal brings its own message, which must reach the screen. It holds for one POST, so
    // the second save below succeeds.
    await control.next('address/v1/address', 'is refused', { method: 'POST', message: 'Closed' });
    await save(page).click();
    await expect(page.getByText('Closed')).toBeVisible();
    await expect(saved(page)).toBeHidden();
    // The choice must still be there after the refusal, because the next save sends it without
    // choosing again.
    await expect(page.getByRole('button', { name: 'name*: Ashoka Courtyard' })).toBeVisible();

    await save(page).click();
    await expect(saved(page)).toBeVisible();
    await expect(page).toHaveURL(/account/);
    // Looked up only after the page has moved on to the account, when the save is done.
    const { address } = (await customer.look<Known>()).customer;
    expect(address).toMatchObject({ type: 'knownSociety', societyName: 'Ashoka Courtyard' });
  });

  test('describes a house, with a landmark that no list holds and a photo of the door', async ({
    page,
    control,
    customer,
  }) => {
    await openForm(page, 'Individual house');
    const landmark = page.getByRole('textbox', { name: 'Landmark*' });
    await landmark.click();
    // A text that finds nothing, so the search has to be left by its Back button without a choice.
    await page.getByPlaceholder('Search for nearest landmark').fill('no such place');
    await expect(page.getByText('No results found')).toBeVisible();
    await page.locator('landmark-search-page').getByRole('button', { name: 'Back' }).click();
    await landmark.click();
    // Typed into the form's own field this time; the server is expected to keep it as the
    // landmark's name.
    await landmark.fill('Behind the water tank');

    await page.getByRole('textbox', { name: 'Door No.' }).fill('12');
    await page.getByRole('button', { name: 'Floor no.' }).click();
    await page.getByText('Ground', { exact: true }).click();
    await page.getByRole('textbox', { name: 'Building Name' }).fill('Neem House');
    await page.getByRole('textbox', { name: 'Street address' }).fill('Lake View Lane');
    await save(page).click();
    // In the viewport, not merely visible: the form has to scroll to the field that is missing.
    await expect(page.getByText('Please enter instructions')).toBeInViewport();
    await page.getByRole('textbox', { name: 'Directions' }).fill('Second gate after the temple');
    await save(page).click();

    // Fails the request for an upload address once, so the first photo ends in an error and the
    // second try goes through.
    await control.next('address/v1/delivery-instructions/s3-presigned-url', 'fails');
    await addPhoto(page);
    await expect(page.getByText('Error Uploading File')).toBeVisible();
    await addPhoto(page);
    await expect(page.getByRole('img', { name: 'Photo 1' })).toBeVisible();
    await page.getByRole('button', { name: 'Save Instructions' }).click();
    await expect(saved(page)).toBeVisible();
    await expect(page).toHaveURL(/account/);
    const { address } = (await customer.look<Known>()).customer;
    // The server's name for the photo is checked by its beginning alone, as the rest is not known
    // here.
    expect(address).toMatchObject({
      type: 'individualHouse',
      floorNumber: 'Ground',
      landmark: { name: 'Behind the water tank' },
      textInstruction: 'Second gate after the temple',
      doorImage1: expect.stringMatching(/^door_image/),
    });
  });
});

test('a saved address is changed in one place and keeps the rest', async ({ page, customer }) => {
  await openForm(page, 'Individual house');
  const door = page.getByRole('textbox', { name: 'Door No.' });
  // Waits until the saved address has filled the form; typing earlier could be overwritten by it.
  await expect(door).toHaveValue('12');
  await door.fill('14');
  const landmark = page.getByRole('textbox', { name: 'Landmark*' });
  await landmark.click();
  await page.locator('landmark-search-page .listRow').first().click();
  await page.getByRole('textbox', { name: 'Directions' }).fill('The blue gate');
  await save(page).click();
  await page.getByRole('button', { name: 'Save Instructions' }).click();
  await expect(saved(page)).toBeVisible();
  await expect(page).toHaveURL(/account/);
  const { address } = (await customer.look<Known>()).customer;
  // The door number was changed and the building name never touched, so together they show that a
  // change keeps the rest.
  expect(address).toMatchObject({ doorNumber: '14', buildingName: 'Neem House' });
});

test('after a reload on a later page the form begins with the saved address', async ({ page }) => {
  // Opens the page of instructions directly, without the steps before it, and expects the form
  // filled from the saved address.
  await page.goto('/address/instructions-form');
  await expect(page.getByRole('textbox', { name: 'Door No.' })).toHaveValue('12');
});

test('a correction made while the first save runs is what the server keeps', async ({
  page,
  control,
  customer,
}) => {
  await openForm(page, 'Individual house');
  const door = page.getByRole('textbox', { name: 'Door No.' });
  const landmark = page.getByRole('textbox', { name: 'Landmark*' });
  await landmark.click();
  await page.locator('landmark-search-page .listRow').first().click();
  await page.getByRole('textbox', { name: 'Directions' }).fill('The blue gate');
  await door.fill('14');
  await save(page).click();
  // Set just before the save that sends the address. Its answer takes three seconds, long enough
  // to go back and correct the door number while it is pending.
  await control.next('address/v1/address', 'comes late', { method: 'POST', delay: 3000 });
  await page.getByRole('button', { name: 'Save Instructions' }).click();
  // Shows that the first save is under way; Escape then closes the notice so that the form can be
  // reached.
  await expect(page.getByText('Hold on a moment!')).toBeVisible();
  await page.keyboard.press('Escape');
  // Looked for within the page of instructions, so that a Back button elsewhere in the document
  // cannot match.
  await page.locator('delivery-instructions-page').getByRole('button', { name: 'Back' }).click();
  await door.fill('16');
  await save(page).click();
  await page.getByRole('button', { name: 'Save Instructions' }).click();
  await expect(saved(page)).toBeVisible();
  await expect(page).toHaveURL(/account/);
  const { address } = (await customer.look<Known>()).customer;
  // The first save carried 14 and the second 16. If the late one won, the server would hold 14.
  expect(address).toMatchObject({ doorNumber: '16', streetAddress: expect.stringMatching(/Lake/) });
});

test('a photo of the door that must be given is asked for where it can be', async ({
  page,
  customer,
}) => {
  // Used for the photo and the preferred place alike. The written directions are optional in this
  // configuration, so the form can be saved without them and the photo is asked for on the next
  // page.
  const must = { show: true, mandatory: true };
  const individualHouse = {
    showInstructionsPage: true,
    instructionsToIdentify: { show: true, mandatory: false },
    doorImage: must,
    preferredDeliveryPlace: must,
  };
  // Set before the form opens, so that the page loads with this configuration.
  await customer.set({
    config: { settings: { deliveryInstructionsFormConfig: { individualHouse } } },
  });
  await openForm(page, 'Individual house');
  await page.getByRole('textbox', { name: 'Landmark*' }).fill('Behind the water tank');
  // Saved without directions: the next line finds its button only if the form has let the customer
  // through.
  await save(page).click();
  await page.getByRole('button', { name: 'Save Instructions' }).click();
  await expect(page.getByText('Please add door image')).toBeVisible();
});

test('another place chosen from the form keeps what was typed and the way back to the cart', async ({
  page,
  customer,
}) => {
  await customer.keepCart(page, { 200011: 2 });
  // The query names where the customer came from, and the last check depends on it: this test ends
  // at the cart, where others end at the account.
  await openForm(page, 'Individual house', '?from=cart');
  await page.getByRole('textbox', { name: 'Door No.' }).fill('77');
  await page.getByRole('textbox', { name: 'Landmark*' }).click();
  await page.getByPlaceholder('Search for nearest landmark').fill('no such place');
  await page.getByRole('button', { name: 'Change delivery location' }).click();
  // Goes on from the map already open. Calling openForm would load the page anew, and the test
  // would no longer show that the typed door number is carried along.
  await proceed(page, 'Individual house');
  // The saved address has 12, so 77 can come only from what was typed before the detour.
  await expect(page.getByRole('textbox', { name: 'Door No.' })).toHaveValue('77');

  await page.getByRole('textbox', { name: 'Landmark*' }).fill('Behind the water tank');
  await page.getByRole('textbox', { name: 'Directions' }).fill('The blue gate');
  await save(page).click();
  await page.getByRole('button', { name: 'Save Instructions' }).click();
  await expect(page).toHaveURL(/\/cart/);
});
