/*
 * Pins how the record grows from nothing and where the limits for another offer lie.
 */
import { expect, test } from 'vitest';
import { addSeconds, countViewing, wantsMore } from './watch-record';

// Seconds added to no record imply one viewing, so the viewing counted after them is the second.
test('viewings and seconds add up', () => {
  const first = countViewing(null);
  expect(first).toEqual({ seenTimes: 1, seenSeconds: 0 });
  expect(addSeconds(first, 12.5)).toEqual({ seenTimes: 1, seenSeconds: 12.5 });
  expect(countViewing(addSeconds(null, 2))).toEqual({ seenTimes: 2, seenSeconds: 2 });
});

test.each([
  [3, 10, true],
  [4, 0, false],
  [1, 10.5, false],
])('seen %d times for %d seconds, it is offered again: %s', (seenTimes, seenSeconds, isWanted) => {
  const config = { maxTimesToShow: 3, minSecondsSeen: 10, showOnboardingCrossAfterSeconds: 2 };
  expect(wantsMore({ seenTimes, seenSeconds }, config)).toBe(isWanted);
});
