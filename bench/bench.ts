// Figures of the production build on this machine, beside those of an empty page on the same
// libraries. Compare runs, not machines.
import { spawn, spawnSync } from 'node:child_process';
import { readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync } from 'node:zlib';
import { chromium } from '@playwright/test';
import type { CDPSession, Page } from '@playwright/test';
import { control, signInBehindTheScenes } from '../e2e/support.ts';
import { chromiumPath } from '../scripts/chromium.ts';

const APP = 'dist';
const EMPTY = '.bench/empty-page';
const PORTS = { [APP]: 4330, [EMPTY]: 4331 };
const SLOWDOWN = 4;
const PHONE = '9000000000';

const kilobytes = (bytes: number): string => `${Math.round(bytes / 1000)} kB`;
const row = (name: string, value: string): void => console.log(`${name.padEnd(58)} ${value}`);

function build(): void {
  for (const project of ['vexa', 'empty-page']) {
    const { status } = spawnSync('ng', ['build', project], { stdio: 'ignore' });
    if (status !== 0) throw new Error(`${project} does not build`);
  }
}

const compressed = (file: string): number => brotliCompressSync(readFileSync(file)).length;

function sizes(folder: string): { first: number; largestLazy: number } {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const files = readdirSync(folder).filter((file) => /\.(js|css)$/.test(file));
  const first = files.filter((file) => page.includes(file));
  const lazy = files.filter((file) => !first.includes(file));
  return {
    first: first.reduce((sum, file) => sum + compressed(join(folder, file)), 0),
    largestLazy: Math.max(0, ...lazy.map((file) => compressed(join(folder, file)))),
  };
}

/**
 * Milliseconds from opening until the first content is drawn, the middle of several runs. The page
 * itself looks at the clock: the test tool would look only now and then, up to half a second late.
 */
async function opening(page: Page, url: string, content: string): Promise<number> {
  await page.addInitScript((selector) => {
    new MutationObserver((_, observer) => {
      if (!document.querySelector(selector)) return;
      observer.disconnect();
      requestAnimationFrame(() => setTimeout(() => performance.mark('first content')));
    }).observe(document, { childList: true, subtree: true });
  }, content);
  const runs: number[] = [];
  for (let run = 0; run < 9; run += 1) {
    await page.goto('about:blank');
    await page.goto(url, { waitUntil: 'commit' });
    const mark = await page.waitForFunction(
      () => performance.getEntriesByName('first content')[0]?.startTime,
    );
    runs.push((await mark.jsonValue()) ?? 0);
  }
  return runs.sort((a, b) => a - b)[4] ?? 0;
}

interface Smoothness {
  dropped: number;
  frames: number;
  /** Of the tasks since the first content, in milliseconds. */
  longest: number;
  elements: number;
}

/** Scrolls the page's content from top to bottom as a thumb would, and counts late frames. */
function scrolling(page: Page, scroller: string): Promise<Smoothness> {
  return page.evaluate(async (selector) => {
    const host = document.querySelector(selector) as
      (HTMLElement & { getScrollElement?: () => Promise<HTMLElement> }) | null;
    const element = (await host?.getScrollElement?.()) ?? host;
    if (!element) throw new Error(`Nothing to scroll at ${selector}`);
    const [firstContent] = performance.getEntriesByName('first content');
    let longest = 0;
    const observer = new PerformanceObserver((list) => {
      for (const { startTime, duration } of list.getEntries()) {
        if (startTime >= (firstContent?.startTime ?? 0)) longest = Math.max(longest, duration);
      }
    });
    observer.observe({ type: 'longtask', buffered: true });
    let dropped = 0;
    let frames = 0;
    let last = performance.now();
    while (frames < 2000 && element.scrollTop + element.clientHeight < element.scrollHeight - 1) {
      element.scrollBy({ top: 40, behavior: 'instant' });
      const now = await new Promise<number>(requestAnimationFrame);
      dropped += Math.max(0, Math.round((now - last) / (1000 / 60)) - 1);
      last = now;
      frames += 1;
    }
    observer.disconnect();
    const elements = document.querySelectorAll('*').length;
    return { dropped, frames, longest, elements };
  }, scroller);
}

async function memory(session: CDPSession) {
  for (let round = 0; round < 3; round += 1) await session.send('HeapProfiler.collectGarbage');
  const { usedSize: heap } = await session.send('Runtime.getHeapUsage');
  return { heap, ...(await session.send('Memory.getDOMCounters')) };
}

async function changePages(page: Page, times: number): Promise<void> {
  const tabs = page.locator('bottom-nav button');
  for (let change = 0; change < times; change += 1) {
    const isHome = change % 2 === 1;
    await tabs.nth(isHome ? 0 : 1).click();
    await page.waitForURL(isHome ? '**/home' : '**/category-list');
    await page.waitForTimeout(600);
  }
}

build();
const servers = Object.entries(PORTS).map(([folder, port]) =>
  spawn('node', ['backend/main.ts', '--app', folder], {
    env: { ...process.env, PORT: String(port) },
    stdio: 'ignore',
  }),
);
const browser = await chromium.launch({ executablePath: chromiumPath() });
try {
  const context = await browser.newContext({
    baseURL: `http://127.0.0.1:${PORTS[APP]}`,
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
  });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  while (!(await page.request.get('/').catch(() => null))) await page.waitForTimeout(100);

  const app = sizes(APP);
  const empty = sizes(EMPTY);
  row('First download (empty page)', `${kilobytes(app.first)} (${kilobytes(empty.first)})`);
  row('Largest lazy part', kilobytes(app.largestLazy));

  await control(page, 'PATCH', `customers/${PHONE}`, { home: { widgets: 40 } });
  await signInBehindTheScenes(page, PHONE);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const emptyTime = await opening(page, `http://127.0.0.1:${PORTS[EMPTY]}/`, '.first-content');
  const homeTime = await opening(page, '/', 'home-layout widget-manager > *');
  row(
    `Opening to first content of home, processor ${SLOWDOWN} times slower`,
    `${Math.round(homeTime)} ms, ${(homeTime / emptyTime).toFixed(1)} × the empty page`,
  );

  await page.locator('vexa-launch-loader loader-picture').waitFor({ state: 'detached' });
  const home = await scrolling(page, '#homeContainer');
  row('Scrolling home with 40 widgets: frames dropped', `${home.dropped} of ${home.frames}`);
  row('  longest task since the first content (at most 200 ms)', `${Math.round(home.longest)} ms`);
  row('  elements at the end', String(home.elements));

  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await changePages(page, 10);
  const early = await memory(session);
  await changePages(page, 100);
  const late = await memory(session);
  row(
    'Memory after leaving and entering home 50 times more',
    `${kilobytes(late.heap)} / ${kilobytes(early.heap)} = ${(late.heap / early.heap).toFixed(2)}`,
  );
  row(
    '  nodes and listeners added',
    `${late.nodes - early.nodes}, ${late.jsEventListeners - early.jsEventListeners}`,
  );
} finally {
  await browser.close();
  for (const server of servers) server.kill();
}
