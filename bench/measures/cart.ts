/*
 * Measures the "+" of the cart on a slowed processor. It fills the cart with one product, waits
 * out the launch, taps seven times and reports the median.
 */
import { row } from '../report.ts';
import type { Stage } from '../stage.ts';

const LAUNCH_MS = 8000;
const SKU = 200031;

export async function changingTheCart(stage: Stage): Promise<void> {
  const { page, customer } = await stage.phone({ slowdown: 4 });
  await customer.keepCart(page, { [SKU]: 1 });
  await page.goto('/cart');
  await page.getByRole('button', { name: 'Add one more' }).waitFor();
  await page.waitForTimeout(LAUNCH_MS);
  const times: number[] = [];
  for (let tap = 0; tap < 7; tap++) {
    times.push(await page.evaluate(changeQuantity));
    await page.waitForTimeout(1000);
  }
  // Sorted, the fourth of seven is the median.
  const [median = 0] = times.sort((a, b) => a - b).slice(3);
  row('From "+" in the cart to the new quantity (at most 100 ms)', `${Math.round(median)} ms`);
  await page.context().close();
}

function changeQuantity(): Promise<number> {
  const stepper = document.querySelector('cart-product-tile [role=group]');
  return new Promise((resolve) => {
    const start = performance.now();
    // Watching starts before the click, so a change made during the click itself is seen too. The
    // clock stops in the next frame's callback.
    const change = new MutationObserver(() => {
      change.disconnect();
      requestAnimationFrame(() => resolve(performance.now() - start));
    });
    if (stepper) change.observe(stepper, { characterData: true, childList: true, subtree: true });
    stepper?.querySelector<HTMLElement>('[aria-label="Add one more"]')?.click();
  });
}
