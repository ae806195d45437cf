/*
 * Measures how long a key waits for the screen while a search is typed, first over suggestions,
 * then over results. watchKeys must run in the page before typeOut, because longest reads the
 * array it leaves on the global object.
 */
import type { Page } from '@playwright/test';
import { row } from '../report.ts';
import type { Stage } from '../stage.ts';

const LAUNCH_MS = 8000;
/** Some fall into the pause after which the box reports, some on its answer. */
const PAUSES_MS = [90, 260, 140, 320, 280, 110, 400, 300];

export async function typingASearch(stage: Stage): Promise<void> {
  const { page } = await stage.phone({ slowdown: 4 });
  await page.goto('/search/results');
  await page.waitForTimeout(LAUNCH_MS);
  await page.evaluate(watchKeys);
  await typeOut(page, 'masala tea');
  row(
    'Longest wait of a key for the screen, over suggestions (50 ms)',
    `${await longest(page)} ms`,
  );

  await page.keyboard.press('Enter');
  await page.waitForTimeout(LAUNCH_MS);
  await page.locator('search-results input').focus();
  // Puts a new, empty array in place of the first, so the waits over suggestions do not count
  // here.
  await page.evaluate(watchKeys);
  await typeOut(page, ' and milk');
  row('  over results', `${await longest(page)} ms`);
  await page.context().close();
}

async function typeOut(page: Page, text: string): Promise<void> {
  for (const [index, letter] of [...text].entries()) {
    await page.keyboard.press(letter);
    // The pauses start again after eight letters: the ninth and tenth of "masala tea" wait 90 and
    // 260 ms.
    await page.waitForTimeout(PAUSES_MS[index % PAUSES_MS.length] ?? 0);
  }
  // Gives the observer time to report the last keys before the array is read.
  await page.waitForTimeout(500);
}

function watchKeys(): void {
  const times: number[] = [];
  (globalThis as unknown as { keyTimes: number[] }).keyTimes = times;
  new PerformanceObserver((list) => {
    for (const { name, duration } of list.getEntries()) {
      if (name === 'keydown' || name === 'input') times.push(duration);
    }
  }).observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit);
}

const longest = (page: Page): Promise<number> =>
  page.evaluate(() => Math.max(0, ...(globalThis as unknown as { keyTimes: number[] }).keyTimes));
