/*
 * Checks when findFix stops asking and which answer it returns, and how deviationText rounds a
 * distance. A helper plays a device that answers at a fixed pace on a faked clock, so the number
 * of questions and the lateness follow from simple multiplication.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { LocationFix } from '../../../core/native/location.records';
import { deviationText } from './deviation-text';
import { findFix } from './find-fix';

const config = {
  enabled: true,
  triangulationTime: 5000,
  accuracyThreshold: 500,
  stalenessThreshold: 600_000,
  deviationMaxThreshold: 1,
  deviationMinThreshold: 0.1,
  maxTriangulationChecks: 20,
};

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** Each fix comes so long after the one before. */
async function find(accuracies: number[], every: number, triangulates = true, limit = 20) {
  const fetch = vi.fn(
    () =>
      new Promise<LocationFix>((resolve) =>
        setTimeout(() => {
          // The current call is already counted, hence the minus one; once the list runs out its
          // last accuracy repeats.
          const accuracy = accuracies[fetch.mock.calls.length - 1] ?? accuracies.at(-1) ?? 0;
          resolve({ lat: 1, lng: 2, accuracy, staleness: 0, isGPSOn: true });
        }, every),
      ),
  );
  const search = findFix({
    fetch,
    triangulates,
    config: { ...config, maxTriangulationChecks: limit },
  });
  // The clock has to move before the search is awaited, or the faked timers would never fire.
  await vi.advanceTimersByTimeAsync(60_000);
  const { fix, isLate } = await search;
  return { asked: fetch.mock.calls.length, accuracy: fix.accuracy, isLate };
}

// The limit is 5000 ms. Three answers at 1000 ms reach 500, which just counts as exact; 1100 ms
// each makes the fifth answer end at 5500; a single exact one at 6000 is still late.
test.each([
  ['an exact fix ends it', [20], 1000, { asked: 1, accuracy: 20, isLate: false }],
  ['it asks until one is exact', [800, 700, 500], 1000, { asked: 3, accuracy: 500, isLate: false }],
  ['out of time the last one is taken', [800], 1100, { asked: 5, accuracy: 800, isLate: true }],
  ['late, but exact', [30], 6000, { asked: 1, accuracy: 30, isLate: true }],
])('%s', async (_name, accuracies, every, result) => {
  expect(await find(accuracies, every)).toEqual(result);
});

test('out of patience it takes the last one, and without triangulation the first', async () => {
  // Three answers take only 30 ms, so the limit on checks ends this and it isn't late.
  expect(await find([800], 10, true, 3)).toEqual({ asked: 3, accuracy: 800, isLate: false });
  expect(await find([800], 9000, false)).toEqual({ asked: 1, accuracy: 800, isLate: false });
});

// Below 950 metres the value goes to the nearest 50: 123 / 50 is 2.46, so 100, and 175 / 50 is
// 3.5, so 200. From there whole kilometres are used, and 10 km meets the limit, so nothing is
// said.
test.each([
  [0.123, ': 100 metres'],
  [0.175, ': 200 metres'],
  [0.94, ': 950 metres'],
  [0.95, ': 1 kms'],
  [2.5, ': 3 kms'],
  [9.6, ': 10 kms'],
  [10, undefined],
])('a pin %d km away is said to be%s', (km, value) => {
  const limits = { enabled: true, maxDeviationToShowDistance: 10_000 };
  expect(deviationText(km, limits)?.value).toBe(value);
});
