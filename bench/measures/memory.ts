/*
 * Compares memory after ten page changes with memory after a hundred more, to show what stays
 * behind when pages are left.
 */
import type { CDPSession, Page } from '@playwright/test';
import { kilobytes, row } from '../report.ts';
import type { Stage } from '../stage.ts';

export async function memory(stage: Stage): Promise<void> {
  const { page, session } = await stage.phone();
  await page.goto('/');
  // Ten first, so that what is loaded once is not counted as growth. Both counts are even, so both
  // readings are taken on home.
  await changePages(page, 10);
  const early = await used(session);
  await changePages(page, 100);
  const late = await used(session);
  row(
    'Memory after leaving and entering home 50 times more',
    `${kilobytes(late.heap)} / ${kilobytes(early.heap)} = ${(late.heap / early.heap).toFixed(2)}`,
  );
  row(
    '  nodes and listeners added',
    `${late.nodes - early.nodes}, ${late.jsEventListeners - early.jsEventListeners}`,
  );
  await page.context().close();
}

async function used(session: CDPSession) {
  // Garbage goes first, so that the figures show what is still held.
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
