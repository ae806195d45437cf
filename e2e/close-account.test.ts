/*
 * Walks a customer through closing an account and paying out the wallet, while the backend's
 * answers are made to fail, be refused or get lost. After such an answer the page must not claim
 * success, and where it matters the backend's own record, read with customer.look, must agree with
 * what is shown. Faults set with control.next spoil one answer, so the following tap meets a
 * working server. Those set with control.always last until control.mend, and page.route loses
 * answers on the browser's side.
 */
import { type Page, expect, loseAnswer, openOver, test, tryAgain } from './support.ts';

/**
 * The parts of the backend's record that are checked here. A closure of null inside the closure
 * state means that no account was closed.
 */
interface Known {
  customer: { walletBalance: number };
  closure: { closure: { reason: string; comments: string } | null };
}

const SORRY = 'Sorry, something seems to have gone wrong.';
const DONE = 'Your refund is being processed!';

/**
 * Exact, since names overlap: a loose 'Close' would also match 'Close my account', and a loose
 * 'Select Issue' also 'Select Issue: Other issues', which is the button's name once a reason is
 * chosen.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('an account is closed only when the server agrees, and what was typed stays', async ({
  page,
  customer,
  control,
}) => {
  await page.goto('/support/faq/faq-l2/300');
  await button(page, 'Close my account').click();
  await button(page, 'Continue to close my account').click({ timeout: 20_000 });
  const submit = button(page, 'Submit');
  await expect(submit).toBeDisabled();
  const comment = page.getByRole('textbox', { name: 'Add Comments' });
  // Typed before the reason is chosen, so the check after the choice shows that choosing leaves
  // the text alone.
  await comment.fill('Moving away');
  await button(page, 'Select Issue').click();
  await button(page, 'Other issues').click();
  await expect(comment).toHaveValue('Moving away');

  await control.next('self-serve/v1/close-account', 'fails');
  await submit.click();
  await tryAgain(page);
  // Waits for a single comment box, because fill throws when its locator matches two elements.
  await expect(comment, 'the page is built anew').toHaveCount(1);
  await comment.fill('Moving far away');
  // A refusal, unlike the failure before it, carries a message of the server and leaves the form
  // standing, so the reason and the comment can be checked afterwards and sent unchanged.
  await control.next('self-serve/v1/close-account', 'is refused', { message: 'Not today' });
  await submit.click();
  await expect(page.getByText('Not today')).toBeVisible();
  await expect(page.getByText(DONE)).toHaveCount(0);
  // Asks the backend too: neither the failed nor the refused request may have closed anything,
  // whatever the page shows.
  expect((await customer.look<Known>()).closure.closure).toBeNull();
  await expect(button(page, 'Select Issue: Other issues')).toBeVisible();
  await expect(comment).toHaveValue('Moving far away');

  await submit.click();
  await expect(page.getByText(DONE)).toBeVisible();
  expect((await customer.look<Known>()).closure.closure).toEqual({
    reason: 'Other issues',
    comments: 'Moving far away',
  });
  await button(page, 'Go to Home').click();
  await expect(page).toHaveURL(/\/home$/);
});

test('a wallet is paid out after a question, and only when the server agrees', async ({
  page,
  customer,
  control,
}) => {
  await page.goto('/home');
  await expect(page.getByText('₹2,000', { exact: true })).toBeVisible();
  await openOver(page, '/close-account?node_id=1259');
  // The slides come after five seconds.
  await button(page, 'Next').click({ timeout: 20_000 });
  const refund = button(page, 'Continue to get refund');
  await refund.click();
  await button(page, 'Close').click();
  // The first tap on refund only opens a question. Closing it must not have sent a request, so the
  // list is still empty.
  expect(await control.asked('self-serve/v1/wallet-refund')).toEqual([]);

  await control.next('self-serve/v1/wallet-refund', 'is refused', { message: 'Not today' });
  await refund.click();
  await button(page, 'Confirm').click();
  await expect(page.getByText('Not today')).toBeVisible();
  await expect(page.getByText(DONE)).toHaveCount(0);
  expect((await customer.look<Known>()).customer.walletBalance).toBe(2000);

  await refund.click();
  await button(page, 'Confirm').click();
  await expect(page.getByText(DONE)).toBeVisible();
  expect((await customer.look<Known>()).customer.walletBalance).toBe(0);
  // Two requests in all, the refused one and the one that paid. The question that was closed
  // without an answer adds none.
  expect(await control.asked('self-serve/v1/wallet-refund')).toHaveLength(2);
  await button(page, 'Go to Home').click();
  await expect(page.getByText('₹0', { exact: true })).toBeVisible();
});

test('a closure whose answer is lost is no success, and the next try says what became of it', async ({
  page,
}) => {
  // The issue in the address fills in the reason, so Submit can be tapped without the picker.
  await page.goto('/close-account/form?issue=Other%20issues');
  // Loses a single answer. The second submit gets through to the server and learns that the first
  // had been carried out.
  await page.route('**/self-serve/v1/close-account', loseAnswer, { times: 1 });
  await button(page, 'Submit').click();
  await tryAgain(page);
  await button(page, 'Submit').click();
  await expect(page.getByText('Your account is being closed already.')).toBeVisible();
  await expect(page.getByText(DONE)).toHaveCount(0);
});

test('a payout whose answer is lost is known by the wallet, unless that was empty before', async ({
  page,
  customer,
}) => {
  await page.goto('/close-account?node_id=1259');
  const refund = button(page, 'Continue to get refund');
  await refund.click({ timeout: 20_000 });
  // Emptied elsewhere, since the page was opened.
  await customer.set({ customer: { walletBalance: 0 } });
  // Has no limit, so both payouts in this test lose their answer and the page can go only by the
  // wallet. It was at 0 before the first one, so finding it empty afterwards proves nothing.
  await page.route('**/self-serve/v1/wallet-refund', loseAnswer);
  await button(page, 'Confirm').click();
  await tryAgain(page);
  await expect(page.getByText(DONE)).toHaveCount(0);

  // Now the wallet holds 700 before the payout and 0 after it. That change is the proof of
  // success, although the answer is lost again.
  await customer.set({ customer: { walletBalance: 700 } });
  await refund.click();
  await button(page, 'Confirm').click();
  await expect(page.getByText(DONE)).toBeVisible();
});

test('an account is closed only after the money of an open payment has come', async ({
  page,
  customer,
  control,
}) => {
  await page.goto('/wallet');
  await page.getByRole('button', { name: /Pay by UPI/ }).click();
  await page.getByRole('button', { name: 'PAY ₹500 WITH UPI' }).click();
  // Set before the approval, so the payment is approved at the gateway but cannot be captured, and
  // stays open.
  await control.always('payment/v1/capture', 'fails');
  const gateway = page.getByRole('dialog', { name: 'Payment gateway' });
  await gateway.getByRole('button', { name: 'Approve', exact: true }).click();
  const isOpen = page.getByText("We're still checking your earlier payment");
  await expect(isOpen).toBeVisible();

  await page.goto('/close-account/form?issue=Other%20issues');
  await button(page, 'Submit').click();
  await expect(isOpen).toBeVisible();
  // Submitting while the payment is open must not even ask for the closure, or the ₹500 could
  // arrive in an account that is gone.
  expect(await control.asked('self-serve/v1/close-account')).toEqual([]);

  await control.mend();
  await button(page, 'Submit').click();
  await expect(page.getByText(DONE)).toBeVisible();
  const { customer: known, closure } = await customer.look<Known>();
  // Nothing may be left in the wallet, neither the earlier balance nor the ₹500.
  expect(known.walletBalance).toBe(0);
  expect(closure.closure).not.toBeNull();
  expect(await control.asked('payment/v1/capture')).not.toEqual([]);
});

test('without slides there is a way back, and a second try', async ({ page, control }) => {
  await control.next('self-serve/v1/faq/nodes/fetch', 'is refused');
  await page.goto('/close-account?node_id=1258');
  await expect(page.getByText(SORRY)).toBeVisible();
  await tryAgain(page);
  await expect(button(page, 'Next')).toBeVisible({ timeout: 20_000 });
  await button(page, 'Back').click();
  await expect(page).toHaveURL(/\/home$/);
});

test('a reason from elsewhere is none', async ({ page }) => {
  // 'Made up' is not a reason the form offers, so the picker keeps its bare name and Submit stays
  // disabled, while 'Other issues' in the same place is taken.
  await page.goto('/close-account/form?issue=Made%20up');
  await expect(button(page, 'Select Issue')).toBeVisible();
  await expect(button(page, 'Submit')).toBeDisabled();
});
