/*
 * Pins the calendar rules of DateService with the clock set to one minute before midnight.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DateService } from './date.service';

const dates = new DateService();

// A Wednesday evening.
beforeEach(() => {
  // Fakes nothing but Date, so real timers keep running.
  vi.useFakeTimers({ toFake: ['Date'] });
  vi.setSystemTime(new Date(2024, 4, 1, 23, 59));
});
afterEach(() => vi.useRealTimers());

test('reads the date that is written, whatever time and offset follow', () => {
  // The last two name other moments in many time zones, yet each has to give local midnight of 3
  // May.
  for (const text of ['2024-05-03', '2024-05-03T23:30:00Z', '2024-05-03T00:10:00+14:00']) {
    expect(dates.dateFromText(text)).toEqual(new Date(2024, 4, 3));
  }
  expect(dates.dateFromText('')).toBeUndefined();
});

test('writes dates', () => {
  const date = new Date(2024, 4, 3);
  expect(dates.textFromDate(date)).toBe('2024-05-03');
  expect(dates.textFromDate(date, 'dd LLLL yyyy')).toBe('03 May 2024');
});

test('counts calendar days, not hours', () => {
  expect(dates.daysFromToday(new Date(2024, 4, 1))).toBe(0);
  // One minute away by the clock, but already the next calendar day.
  expect(dates.daysFromToday(new Date(2024, 4, 2))).toBe(1);
  // Months count from zero: 30 November back to 28 February 2024 is 276 days, leap day included.
  // Elapsed time would be 22 hours short of that.
  expect(dates.daysBetweenTwoDates(new Date(2024, 10, 30, 1), new Date(2024, 1, 28, 23))).toBe(
    -276,
  );
  expect(dates.getTomorrowDate()).toEqual(new Date(2024, 4, 2));
});

test('rounds minutes up', () => {
  const now = new Date(1_000_000);
  const later = (ms: number) => new Date(now.getTime() + ms);
  expect(dates.minutesBetweenTwoDates(now, later(1))).toBe(1);
  expect(dates.minutesBetweenTwoDates(now, now)).toBe(0);
  // Minus one and a half minutes rounds up, towards zero.
  expect(dates.minutesBetweenTwoDates(now, later(-90_000))).toBe(-1);
});

test.each([
  ['2024-05-01T05:00:00', 'Today'],
  ['2024-05-02', 'Tomorrow'],
  ['2024-04-30', 'Tuesday'],
  ['2024-05-12', 'Sunday'],
])('%s is headed %s', (text, expected) => {
  expect(dates.getScheduleDay(text)).toBe(expected);
});

test('ordinal suffixes', () => {
  // 11 to 13 take 'th' despite their last digits.
  const suffixes = [1, 2, 3, 4, 11, 12, 13, 21, 22, 23, 30, 31].map((day) =>
    dates.getDateSuffix(`2024-05-${String(day).padStart(2, '0')}T00:00:00Z`),
  );
  expect(suffixes.join(' ')).toBe('st nd rd th th th th st nd rd th st');
});
