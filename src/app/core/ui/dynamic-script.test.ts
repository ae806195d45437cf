/*
 * Checks that calls with one id share a script element and its outcome, and that a failed load
 * clears the way for another. Events are dispatched by hand to play the browser's part.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { loadScript } from './dynamic-script';

const script = () => document.getElementById('vendor');
const load = (isReady?: () => boolean) =>
  loadScript(document, { id: 'vendor', src: 'https://vendor.test/sdk.js', isReady });

// A script left in the page would be found by its id, and the next test would wait on the old
// load.
afterEach(() => {
  script()?.remove();
  vi.useRealTimers();
});

test('a second caller waits for the one script', async () => {
  const ended = vi.fn();
  const first = load();
  const second = load().then(ended);
  expect(document.querySelectorAll('#vendor')).toHaveLength(1);

  // Gives pending promise callbacks a turn, so a second caller that ended too early would show.
  await Promise.resolve();
  expect(ended).not.toHaveBeenCalled();

  script()?.dispatchEvent(new Event('load'));
  expect(await first).toBe(true);
  await second;
  expect(ended).toHaveBeenCalledWith(true);
});

test('says so when the script left no vendor object', async () => {
  const first = load(() => false);
  script()?.dispatchEvent(new Event('load'));
  expect(await first).toBe(false);
  // The script did load and stays in the page, so this call asks isReady again without waiting for
  // an event.
  expect(await load(() => false)).toBe(false);
});

test('a blocked or hanging script ends, and the next call tries again', async () => {
  const blocked = load();
  script()?.dispatchEvent(new Event('error'));
  expect(await blocked).toBe(false);
  expect(script()).toBeNull();

  vi.useFakeTimers();
  const hanging = load();
  // Reaches the loader's own 20-second limit without a real wait.
  await vi.advanceTimersByTimeAsync(20_000);
  expect(await hanging).toBe(false);
  expect(script()).toBeNull();
});
