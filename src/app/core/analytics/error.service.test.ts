/*
 * Covers the filter draw and the way of a crash report through `ErrorService`. The first test
 * fixes the random number and goes through kinds of filters; the second reports errors before the
 * reporter is loaded and follows them to the analytics trail and to the reporter.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, expect, test, vi } from 'vitest';
import { environment } from '../../../environments/environment';
import { AnalyticsTrail } from './analytics-trail';
import type { AnalyticsTraits } from './analytics.records';
import { CRASH_REPORTER } from './crash-reporter';
import { isErrorAllowed } from './error-filter';
import { ErrorService } from './error.service';
import { IS_LIVE_PHONE } from './live-phone';

afterEach(() => vi.restoreAllMocks());

test.each([
  ['no filter', 'Timeout', [], true],
  ['a text, never', 'Timeout', [{ pattern: 'Timeout', allowedPercentage: 0 }], false],
  ['a text in other letters', 'Timeout', [{ pattern: 'timeout', allowedPercentage: 0 }], true],
  [
    'a pattern in other letters',
    'A Timeout',
    [{ pattern: 'time.?out', regexMatch: true, allowedPercentage: '0' }],
    false,
  ],
  ['a broken pattern', 'a(', [{ pattern: 'a(', regexMatch: true, allowedPercentage: 0 }], true],
  ['half of them, drawn low', 'x', [{ pattern: 'x', allowedPercentage: 50 }], true],
  [
    'a filter without a share, then one with it',
    'x',
    [null, { pattern: 'x' }, { pattern: 'x', allowedPercentage: 0 }],
    false,
  ],
  ['an error without a message', undefined, [{ pattern: 'x', allowedPercentage: 0 }], true],
  ['a list that is none', 'x', 'x', true],
])('lets errors through: %s', (_case, message, filters, isAllowed) => {
  // A draw of 49 out of 100, just below the share of 50 in the table, so that row passes.
  vi.spyOn(Math, 'random').mockReturnValue(0.49);
  expect(isErrorAllowed(message, filters)).toBe(isAllowed);
});

test('a crash at the start is reported once the reporter is there, with what led to it', async () => {
  const reporter = { init: vi.fn(), capture: vi.fn(), addTrailEntry: vi.fn() };
  Object.assign(environment.sentry, { dsn: 'https://key@crashes.test/1' });
  // Without the live-phone flag `logSentryError` would return at once, and without the `dsn` set
  // above no reporter would be loaded.
  TestBed.configureTestingModule({
    providers: [
      { provide: IS_LIVE_PHONE, useValue: true },
      { provide: CRASH_REPORTER, useValue: async () => reporter },
    ],
  });
  const errors = TestBed.inject(ErrorService);
  const trail = TestBed.inject(AnalyticsTrail);
  const mirrored: AnalyticsTraits[] = [];
  // `errorTraits$` is a plain Subject and repeats nothing, so the test must subscribe before the
  // first error.
  trail.errorTraits$.subscribe((traits) => mirrored.push(traits));
  trail.currentScreen = 'cart';
  trail.recentEvents.push('{}');
  errors.setUserInfo({ id: 7 } as never);

  const error = new TypeError('x is null');
  errors.logSentryError(error, { message: 'Runtime Error', context: { step: 2 } });
  // The third argument keeps this one from analytics: the trail gets one entry, the reporter two.
  errors.logSentryError(error, {}, false);
  expect(mirrored).toEqual([
    { type: 'client', name: 'TypeError', description: 'x is null', message: 'Runtime Error' },
  ]);
  // Both reports are still waiting for the reporter at this point.
  expect(reporter.capture).not.toHaveBeenCalled();
  await errors.initialize();
  await vi.waitFor(() => expect(reporter.capture).toHaveBeenCalledTimes(2));
  // The report carries the screen and events from the time of the error, and the numeric id 7 has
  // become a text.
  expect(reporter.capture.mock.calls[0]).toEqual([
    error,
    {
      user: { id: '7' },
      extras: {
        step: 2,
        vexa_err_msg: 'Runtime Error',
        vexa_events: ['{}'],
        active_experiments_name: '',
      },
      tags: { currentScreen: 'cart', referralSreen: '-', sessionId: '' },
    },
  ]);
});
