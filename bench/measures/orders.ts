/*
 * Measures the page of past deliveries with 300 entries on a phone slowed four times. The entries
 * are set before the page opens, then showAll presses the page's own button until they are on
 * screen, and the thumb scrolls through them last. The longest task is read before the scroll
 * begins, so it tells of loading and adding alone.
 */
import type { Page } from '@playwright/test';
import { longestTask, markFirstContent } from '../first-content.ts';
import { row } from '../report.ts';
import type { Stage } from '../stage.ts';
import { scrollByThumb } from '../thumb.ts';

const DAYS = 300;
const LAUNCH_MS = 8000;

/** A long past: page after page is added to what is on screen, then the thumb goes through it. */
export async function orders(stage: Stage): Promise<void> {
  const { page, session, customer } = await stage.phone({ slowdown: 4 });
  await customer.tell('deliveries/past', { days: DAYS });
  await markFirstContent(page, 'order-items-section');
  await page.goto('/orders');
  await page.waitForTimeout(LAUNCH_MS);
  await showAll(page);
  row(`Adding ${DAYS} past deliveries: longest task`, `${Math.round(await longestTask(page))} ms`);
  const { dropped, frames } = await scrollByThumb(
    stage.browser,
    page,
    session,
    'orders-layout main',
  );
  row('  scrolling through them: frames dropped', `${dropped} of ${frames}`);
  const elements = await page.evaluate(() => document.querySelectorAll('*').length);
  row('  elements', String(elements));
  await page.context().close();
}

async function showAll(page: Page): Promise<void> {
  // This function runs in the browser, where DAYS does not exist, so the number is handed over as
  // an argument.
  await page.evaluate(async (wanted) => {
    const shown = () => document.querySelectorAll('order-items-section').length;
    const time = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
    while (shown() < wanted) {
      // Counted before the click, so that the inner loop can tell when the click has added
      // something.
      const before = shown();
      document.querySelector<HTMLElement>('orders-layout .more')?.click();
      while (shown() === before) await time(100);
      await time(300);
    }
  }, DAYS);
}
