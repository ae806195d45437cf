import type { Control } from './control.ts';
import { type Page, expect, test } from './support.ts';

interface Known {
  customer: { walletBalance: number };
  payments: { orders: { status: string }[]; cards: object[] };
}

const gateway = (page: Page) => page.getByRole('dialog', { name: 'Payment gateway' });
const shot = (page: Page, name: string) => page.screenshot({ path: `/tmp/wallet/${name}.png` });

async function payByUpi(page: Page, ending: string): Promise<void> {
  await page.getByRole('button', { name: /Pay by UPI/ }).click();
  await shot(page, 'upi-chosen');
  await page.getByRole('button', { name: /PAY ₹.* WITH UPI/ }).click();
  await shot(page, 'gateway-soon');
  await gateway(page).getByRole('button', { name: ending, exact: true }).click();
}

test('a top-up', async ({ page, customer }) => {
  await page.goto('/wallet');
  await expect(page.getByText('Payment Modes')).toBeVisible();
  await page.waitForTimeout(1000);
  await shot(page, 'wallet');
  await payByUpi(page, 'Approve');
  await shot(page, 'capturing');
  await expect(page.getByText('Yay! Top Up Successful!')).toBeVisible();
  await page.waitForTimeout(500);
  await shot(page, 'success');
  expect((await customer.look<Known>()).customer.walletBalance).toBe(2500);
  await expect(page).toHaveURL(/\/home$/);
});
