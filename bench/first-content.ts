import type { Page } from '@playwright/test';

/** The page itself looks at the clock: the test tool would look up to half a second late. */
export function markFirstContent(page: Page, content: string): Promise<unknown> {
  return page.addInitScript((selector) => {
    // The test tool takes a stack trace for each line, which no customer's phone does.
    console.log = () => undefined;
    new MutationObserver((_, observer) => {
      if (!document.querySelector(selector)) return;
      observer.disconnect();
      requestAnimationFrame(() => setTimeout(() => performance.mark('first content')));
    }).observe(document, { childList: true, subtree: true });
  }, content);
}

/** Milliseconds from opening to that mark. Nothing asks the page before it is at rest. */
export async function timeToFirstContent(page: Page, url: string): Promise<number> {
  await page.goto(url, { waitUntil: 'commit' });
  for (let looks = 0; looks < 10; looks += 1) {
    await page.waitForTimeout(2000);
    const time = await page.evaluate(
      () => performance.getEntriesByName('first content')[0]?.startTime,
    );
    if (time !== undefined) return time;
  }
  throw new Error(`${url} shows no content`);
}

/** The longest task since the first content, in milliseconds. */
export function longestTask(page: Page): Promise<number> {
  return page.evaluate(async () => {
    const [firstContent] = performance.getEntriesByName('first content');
    let longest = 0;
    new PerformanceObserver((list) => {
      for (const { startTime, duration } of list.getEntries()) {
        if (startTime >= (firstContent?.startTime ?? 0)) longest = Math.max(longest, duration);
      }
    }).observe({ type: 'longtask', buffered: true });
    await new Promise((resolve) => setTimeout(resolve, 500));
    return longest;
  });
}
