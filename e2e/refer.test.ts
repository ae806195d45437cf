/*
 * Covers both sides of an invitation: the page with one's own code, and the claim of a friend's
 * code, typed, taken from a link or brought along by a newcomer. A second `Customer` plays the
 * friend, whose code is read from the server's state and then used in the browser as the first
 * customer. Tests that install a clock do so before the page loads and move it by hand from then
 * on.
 */
import { Customer } from './control.ts';
import { type Page, expect, giveFirstAddress, test } from './support.ts';

/**
 * The part of the customer's state that these tests read. `code` is the one-time code for signing
 * in, `referralCode` the one to pass on to friends.
 */
interface Known {
  code: string;
  referralCode: string;
  customer: { walletBalance: number };
}

test('an invitation that does not come can be tried again', async ({ page, control }) => {
  await page.clock.install();
  // A failure and a refusal must both end in the same way out. Each is spent on one request, so
  // the press on retry gets the real invitation.
  for (const fault of ['fails', 'is refused'] as const) {
    await control.next('referral/v2', fault);
    await page.goto('/refer');
    const retry = page.getByRole('button', { name: 'Try again later' });
    await expect(retry).toBeVisible();
    // Longer than the page itself waits.
    await page.clock.runFor(2500);
    await retry.click();
    await expect(page.getByText('Your Unique Code:')).toBeVisible();
  }
});

test('an empty invitation leads home', async ({ page, control }) => {
  // Turns the refusal into a successful answer without content. There is no error to repeat here,
  // so the customer is led home and not offered a retry.
  const nothing = { answer: 200, body: { statusCode: 0, data: {} } };
  await control.next('referral/v2', 'is refused', nothing);
  await page.goto('/refer');
  await expect(page).toHaveURL(/\/home$/);
});

test.describe('a friend’s code', () => {
  const field = (page: Page) => page.getByRole('textbox', { name: 'Unique referral code' });
  const apply = (page: Page) => page.getByRole('button', { name: 'Apply' });

  test('is refused with a reason, then accepted, and claimed only once', async ({
    page,
    control,
    customer,
  }) => {
    const friend = new Customer(control, '9123456780');
    const { referralCode } = await friend.look<Known>();
    const { referralCode: own } = await customer.look<Known>();
    await page.clock.install();
    await page.goto('/refer/referee-claim');
    // Only once nothing covers it.
    await field(page).click();

    // Five of the six letters. Leaving the field brings up the complaint about the length, and the
    // button stays locked.
    await field(page).fill(own.slice(0, 5));
    await field(page).blur();
    await expect(page.getByRole('alert')).toContainText('should be of 6 letters');
    await expect(apply(page)).toBeDisabled();
    // The full code has the right length, so the refusal now rests on whose code it is.
    await field(page).fill(own);
    await expect(page.getByRole('alert')).toContainText('your own code');

    // Filling in the complete code claims the gift with no press on “Apply”.
    await field(page).fill(referralCode);
    await expect(page.getByText('Yay, the gift is yours!')).toBeVisible();
    // Remembers how many claims were sent up to the success. Leaving the field and pressing
    // “Apply” afterwards may not add another.
    const { length } = await control.asked('referral/v1/apply');
    // The tap beside the dialog leaves the field, too.
    await page.mouse.click(195, 40);
    await expect(page.getByText('Yay, the gift is yours!')).toBeHidden();
    await apply(page).click();
    // Time stands under the test's control, so a claim that is sent after a short delay would not
    // go out unless the clock is moved.
    await page.clock.runFor(500);
    expect(await control.asked('referral/v1/apply')).toHaveLength(length);
    expect((await customer.look<Known>()).customer.walletBalance).toBe(2200);
  });

  test('of a link is claimed at once; who had a gift is told so', async ({
    page,
    control,
    customer,
  }) => {
    const { referralCode } = await new Customer(control, '9123456780').look<Known>();
    // Marks the gift as already received before the link is opened, which makes the automatic
    // claim fail with its reason.
    await customer.set({ referral: { hasGift: true } });
    await page.goto(`/refer/referee-claim?referrerCode=${referralCode}`);
    await expect(page.getByText('You have had your gift')).toBeVisible();
    await expect(field(page)).toHaveValue(referralCode);
    await page.getByRole('button', { name: 'How gifts work' }).click();
    await expect(page).toHaveURL(/support/);
    // The dialog with the refusal must close on the way to the help and not stay on top of it.
    await expect(page.getByRole('dialog')).toHaveCount(0);
  });
});

test.describe('a newcomer with an invitation', () => {
  // Starts signed out and grants a position, which the map page can use for the first address.
  test.use({
    isSignedIn: false,
    permissions: ['geolocation'],
    geolocation: { latitude: 12.9735, longitude: 77.59 },
  });

  test('unwraps the gift after the first address', async ({ page, control, customer }) => {
    const friend = new Customer(control, '9123456780');
    // The name is set before the invitation is used, because the gift shown later mentions who
    // sent it.
    await friend.set({ customer: { firstName: 'Ila' } });
    await customer.comeInvited(page, (await friend.look<Known>()).referralCode);
    await page.goto('/');
    await page.getByRole('textbox', { name: 'Mobile number' }).fill(customer.phone);
    const code = page.getByRole('textbox', { name: 'One-time code' });
    await expect(code).toBeVisible();
    // The code is read from the server only after its field has appeared, that is, once the number
    // has been sent and a code can exist.
    await code.fill((await customer.look<Known>()).code);
    await expect(page).toHaveURL(/\/home$/);

    await page.goto('/address/map');
    await giveFirstAddress(page);

    await expect(page.getByText('Ila left something for you')).toBeVisible();
    // While the gift is open the navigation is out of sight; it must be back after “Start
    // shopping”.
    await expect(page.getByText('Profile', { exact: true })).toBeHidden();
    await expect(page.locator('.slide5')).toHaveCSS('opacity', '1');
    await page.getByRole('button', { name: 'Start shopping' }).click();
    await expect(page.getByText('Ila left something for you')).toHaveCount(0);
    await expect(page.getByText('Profile', { exact: true })).toBeVisible();
    // Checked in the server's state, so the gift has to be credited and not merely unwrapped on
    // screen.
    expect((await customer.look<Known>()).customer.walletBalance).toBe(700);
  });
});
