/*
 * Measures how long the adding button of a category page takes to answer on a processor slowed
 * four times. `tapToQuantity` runs inside the page, so it can use nothing from this module.
 */
import { row } from '../report.ts';
import type { Stage } from '../stage.ts';

/** Fewer than the smallest limit of a product. */
const TAPS = 5;

/** From the tap to the frame that shows the new quantity. */
async function tapToQuantity(): Promise<number> {
  const control = document.querySelector(
    'add-to-cart-button:has(.add:not([aria-haspopup])), add-to-cart-button:has(.stepper)',
  );
  const button = control?.querySelector<HTMLElement>('button:last-of-type');
  if (!control || !button) throw new Error('Nothing to add');
  const shown = control.textContent;
  const start = performance.now();
  button.click();
  // Looks once a frame until the text differs; the wait after it lets a frame be painted before
  // the clock is read.
  while (control.textContent === shown) await new Promise(requestAnimationFrame);
  await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
  return performance.now() - start;
}

export async function adding(stage: Stage): Promise<void> {
  const { page } = await stage.phone({ slowdown: 4 });
  await page.goto('/category-details/100');
  await page.locator('add-to-cart-button').first().waitFor({ timeout: 30_000 });
  await page.waitForTimeout(3000);
  const times: number[] = [];
  for (let tap = 0; tap < TAPS; tap++) {
    times.push(await page.evaluate(tapToQuantity));
    await page.waitForTimeout(500);
  }
  // Taken before the sort, which reorders `times` in place; the usual one is the third of five.
  const [first = 0] = times;
  const middle = times.sort((a, b) => a - b)[Math.floor(TAPS / 2)] ?? 0;
  row(
    'From a tap to the changed quantity: the first, the usual',
    `${first.toFixed()} ms, ${middle.toFixed()} ms`,
  );
  await page.context().close();
}
