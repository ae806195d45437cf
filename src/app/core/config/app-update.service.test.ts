/*
 * Checks when an optional update is due again after it was put off, counted in calendar days and
 * not in spans of 24 hours.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AppUpdateService } from './app-update.service';

// Months count from 0, so this is 10 March, half past midnight. Both 3 March 23:50 and 4 March
// 00:05 lie a little over six days back, yet the first has to count as seven days and the second
// as six.
beforeEach(() => vi.useFakeTimers({ now: new Date(2026, 2, 10, 0, 30) }));
afterEach(() => vi.useRealTimers());

test.each([
  ['never put off', null, '7', true],
  ['put off without a date', {}, '7', true],
  ['late on the day seven days ago', { updatedAt: new Date(2026, 2, 3, 23, 50) }, '7', true],
  ['early on the day six days ago', { updatedAt: new Date(2026, 2, 4, 0, 5) }, '7', false],
  ['read back as text', { updatedAt: new Date(2026, 2, 9, 12).toISOString() }, '7', false],
  ['no number of days', { updatedAt: new Date(2026, 2, 10) }, undefined, true],
])('an optional update, %s', (_case, dismissal, optionalUpdateCoolOfDays, isDue) => {
  const service = TestBed.inject(AppUpdateService);
  expect(service.shouldShowOptionalUpdate(dismissal, { optionalUpdateCoolOfDays })).toBe(isDue);
});
