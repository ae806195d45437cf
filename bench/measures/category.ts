/*
 * Scrolls a long category on a slowed processor and reports the dropped frames, with the number of
 * elements before and after, which shows whether the page keeps growing as it is scrolled.
 */
import { row } from '../report.ts';
import type { Stage } from '../stage.ts';
import { scrollByThumb } from '../thumb.ts';

/** The loader over the page is gone by then, on a slowed processor too. */
const OPENING_MS = 8000;

/**
 * Runs in the page, and counts the whole document, not just the list.
 */
const countElements = () => document.querySelectorAll('*').length;

export async function category(stage: Stage): Promise<void> {
  const { page, session } = await stage.phone({ slowdown: 4 });
  await page.goto('/category-details/100');
  await page.waitForTimeout(OPENING_MS);
  const atFirst = await page.evaluate(countElements);
  const scroller = '#categoryScrollContent';
  const { dropped, frames } = await scrollByThumb(stage.browser, page, session, scroller);
  row('Scrolling a category of 1,000 products: frames dropped', `${dropped} of ${frames}`);
  const atEnd = await page.evaluate(countElements);
  row('  elements at first, and after the scroll', `${atFirst}, ${atEnd}`);
  await page.context().close();
}
