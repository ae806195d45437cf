/*
 * Measures scrolling on the home screen of a slowed phone: it marks the first content, waits out
 * the launch, scrolls to the end and reports. The mark is set before the page opens, and the
 * scroll comes before anything else touches the page.
 */
import { longestTask, markFirstContent } from '../first-content.ts';
import { row } from '../report.ts';
import type { Stage } from '../stage.ts';
import { scrollByThumb } from '../thumb.ts';

/** The launch screen is gone by then, on a slowed processor too. */
const LAUNCH_MS = 8000;

export async function scrolling(stage: Stage): Promise<void> {
  const { page, session } = await stage.phone({ slowdown: 4 });
  await markFirstContent(page, 'home-layout widget-manager > *');
  await page.goto('/');
  await page.waitForTimeout(LAUNCH_MS);
  const { dropped, frames } = await scrollByThumb(stage.browser, page, session, '#homeContainer');
  row('Scrolling home with 40 widgets: frames dropped', `${dropped} of ${frames}`);
  // Read after the scroll, so tasks that ran while scrolling can count too.
  const longest = await longestTask(page);
  row('  longest task since the first content (at most 200 ms)', `${Math.round(longest)} ms`);
  const elements = await page.evaluate(() => document.querySelectorAll('*').length);
  row('  elements at the end', String(elements));
  await page.context().close();
}
