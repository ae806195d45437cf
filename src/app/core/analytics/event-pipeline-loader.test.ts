/*
 * Runs the loader's script text as a page would and checks the queue that it leaves on `window`.
 * Nothing calls `loadJS`, so no script element is added.
 */
import { afterEach, expect, test } from 'vitest';
import { EVENT_PIPELINE_LOADER } from './event-pipeline-loader';

const page = window as Window & {
  rudderanalytics?: Record<string, (...args: unknown[]) => unknown>;
};

// The script reuses a queue that it finds, so one left behind would carry its calls into the next
// run.
afterEach(() => delete page.rudderanalytics);

test('queues calls in their order until the SDK is there', () => {
  new Function(EVENT_PIPELINE_LOADER.SCRIPT)();
  expect(page.rudderanalytics?.['track']?.('Order Completed', { total: 5 })).toBe(
    page.rudderanalytics,
  );
  expect(Array.from(page.rudderanalytics as unknown as unknown[][])).toEqual([
    ['load', expect.any(String), expect.any(String)],
    ['page'],
    ['track', 'Order Completed', { total: 5 }],
  ]);
});
