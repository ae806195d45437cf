// Figures of the production build on this machine, beside those of an empty page on the same
// libraries. Compare runs, not machines.
import { spawn, spawnSync } from 'node:child_process';
import { readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync } from 'node:zlib';
import { chromium } from '@playwright/test';
import type { CDPSession, Page } from '@playwright/test';
import { Control, Customer } from '../e2e/control.ts';
import { chromiumPath } from '../scripts/chromium.ts';
import { scrollByThumb } from './thumb.ts';

const APP = 'dist';
const EMPTY = '.bench/empty-page';
const PORTS = { [APP]: 4330, [EMPTY]: 4331 };
const SLOWDOWN = 4;
const PHONE = '9000000000';
const HOME_CONTENT = 'home-layout widget-manager > *';
/** The launch screen is gone by then, on a slowed processor too. */
const LAUNCH_MS = 8000;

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

/** The page itself looks at the clock: the test tool would look up to half a second late. */
function markFirstContent(page: Page, content: string): Promise<unknown> {
  return page.addInitScript((selector) => {
    new MutationObserver((_, observer) => {
      if (!document.querySelector(selector)) return;
      observer.disconnect();
      requestAnimationFrame(() => setTimeout(() => performance.mark('first content')));
    }).observe(document, { childList: true, subtree: true });
  }, content);
}

/** Milliseconds from opening until the first content is drawn, the middle of several runs. */
async function opening(page: Page, url: string, content: string): Promise<number> {
  await markFirstContent(page, content);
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

/** Since the first content, in milliseconds. */
function longestTask(page: Page): Promise<number> {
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

  const customer = new Customer(new Control(`http://127.0.0.1:${PORTS[APP]}`), PHONE);
  await customer.set({ home: { widgets: 40 } });
  await customer.signIn(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const emptyTime = await opening(page, `http://127.0.0.1:${PORTS[EMPTY]}/`, '.first-content');
  const homeTime = await opening(page, '/', HOME_CONTENT);
  row(
    `Opening to first content of home, processor ${SLOWDOWN} times slower`,
    `${Math.round(homeTime)} ms, ${(homeTime / emptyTime).toFixed(1)} × the empty page`,
  );

  const thumbed = await context.newPage();
  const thumb = await context.newCDPSession(thumbed);
  await thumb.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await markFirstContent(thumbed, HOME_CONTENT);
  await thumbed.goto('/');
  await thumbed.waitForTimeout(LAUNCH_MS);
  const { dropped, frames } = await scrollByThumb(browser, thumbed, thumb, '#homeContainer');
  row('Scrolling home with 40 widgets: frames dropped', `${dropped} of ${frames}`);
  const longest = await longestTask(thumbed);
  row('  longest task since the first content (at most 200 ms)', `${Math.round(longest)} ms`);
  const elements = await thumbed.evaluate(() => document.querySelectorAll('*').length);
  row('  elements at the end', String(elements));
  await thumbed.close();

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
