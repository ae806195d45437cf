/*
 * Scrolls an element by synthetic touches while the browser records a trace, then counts frames in
 * that trace. The swipes go straight through the DevTools session, and the position is checked
 * before each one. Tracing starts before the first swipe and stops after the last, so the counts
 * cover the whole way.
 */
import type { Browser, CDPSession, Page } from '@playwright/test';

const TRACED = [
  'cc',
  'benchmark',
  'devtools.timeline',
  'disabled-by-default-devtools.timeline.frame',
];

interface FrameReport {
  state?: string;
  scroll_state?: string;
  affects_smoothness?: boolean;
}

/**
 * One swipe goes from 700 up to 140, which is 560 pixels in 14 moves of 40, with a pause after
 * each.
 */
async function swipe(session: CDPSession, page: Page): Promise<void> {
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: y === undefined ? [] : [{ x: 200, y }],
    });
  await touch('touchStart', 700);
  for (let y = 660; y >= 140; y -= 40) {
    await touch('touchMove', y);
    await page.waitForTimeout(14);
  }
  await touch('touchEnd');
  // Lets the scrolling settle before the position is read again.
  await page.waitForTimeout(350);
}

/**
 * Scrolls to the end as a thumb does, and counts the frames that the browser itself calls dropped.
 * Give it a page on which no locator was used: the test tool's own touch listeners slow scrolling.
 */
export async function scrollByThumb(
  browser: Browser,
  page: Page,
  session: CDPSession,
  scroller: string,
): Promise<{ dropped: number; frames: number }> {
  const isAtEnd = () =>
    page.evaluate((selector) => {
      const element = document.querySelector(selector);
      if (!element) throw new Error(`Nothing to scroll at ${selector}`);
      // One pixel of tolerance, because scrollTop can be a fraction while the two heights are
      // rounded.
      return element.scrollTop + element.clientHeight >= element.scrollHeight - 1;
    }, scroller);

  await browser.startTracing(page, { categories: TRACED });
  // At most 100 swipes, so a list that keeps growing cannot hold the measure forever.
  for (let swipes = 0; swipes < 100 && !(await isAtEnd()); swipes += 1) await swipe(session, page);
  const trace = JSON.parse(String(await browser.stopTracing())) as {
    traceEvents: { args?: { frame_reporter?: FrameReport } }[];
  };
  // Leaves out events without a frame report, frames outside scrolling and frames that had nothing
  // to update.
  const frames = trace.traceEvents
    .map(({ args }) => args?.frame_reporter)
    .filter((report) => report && report.scroll_state !== 'SCROLL_NONE')
    .filter((report) => report?.state !== 'STATE_NO_UPDATE_DESIRED');
  const dropped = frames.filter((one) => one?.state === 'STATE_DROPPED' && one.affects_smoothness);
  return { dropped: dropped.length, frames: frames.length };
}
