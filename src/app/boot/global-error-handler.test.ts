/*
 * Calls GlobalErrorHandler directly with different kinds of thrown values and checks what reaches
 * the console and what reaches ErrorService. The handler lives in a child injector made for each
 * test, so that a test can destroy it as the end of an application would.
 */
import { EnvironmentInjector, createEnvironmentInjector } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TimeoutError } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { ErrorService } from '../core/analytics/error.service';
import { GlobalErrorHandler } from './global-error-handler';

const logSentryError = vi.fn();
let application: EnvironmentInjector;

beforeEach(() => {
  vi.clearAllMocks();
  // Keeps the test output quiet while still recording the calls.
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  application = createEnvironmentInjector(
    [GlobalErrorHandler, { provide: ErrorService, useValue: { logSentryError } }],
    TestBed.inject(EnvironmentInjector),
  );
});

const failure = new Error('broken');

// An Error is passed on as the same object. A bare string has no message or name, so it is turned
// into JSON, quotes included, under the default name. A timeout is printed but not reported.
it.each([
  [failure, failure],
  ['err', { message: '"err"', name: 'Unknown Error from GlobalErrorHandler' }],
  [
    { message: 'no', name: 'Odd' },
    { message: 'no', name: 'Odd' },
  ],
  [new TimeoutError(), undefined],
])('reports %o', (error, reported) => {
  application.get(GlobalErrorHandler).handleError(error);
  expect(console.error).toHaveBeenCalledWith('ERROR', error);
  expect(logSentryError.mock.calls).toEqual(
    reported ? [[reported, { message: 'Runtime Error' }]] : [],
  );
});

it('still names an error that comes after the end of its application', () => {
  const handler = application.get(GlobalErrorHandler);
  // A destroyed injector can no longer hand out ErrorService, so the console is all that is left.
  application.destroy();
  handler.handleError(failure);
  expect(console.error).toHaveBeenCalledWith('ERROR', failure);
});
