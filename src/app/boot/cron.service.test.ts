/*
 * Runs CronService on fake time with a recording dispatch, a switchable online state and
 * hand-fired pause and resume events. Every test starts the crons in beforeEach, moves the clock
 * by minutes and counts the refreshes so far.
 */
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Subject } from 'rxjs';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { GlobalEventsService } from '../core/navigation/global-events.service';
import { CronService } from './cron.service';

const MINUTE = 60_000;

describe('CronService', () => {
  const events = { pauseEventData$: new Subject<void>(), resumeEventData$: new Subject<void>() };
  const dispatch = vi.fn();
  const online = vi.spyOn(navigator, 'onLine', 'get');
  // One refresh dispatches two actions, one for SKUs and one for items.
  const refreshes = () => dispatch.mock.calls.length / 2;
  const pass = (minutes: number) => vi.advanceTimersByTime(minutes * MINUTE);

  beforeEach(() => {
    // Has to come before the service starts, so that its interval and its Date.now() both follow
    // the fake clock.
    vi.useFakeTimers();
    dispatch.mockClear();
    online.mockReturnValue(true);
    TestBed.configureTestingModule({
      providers: [
        { provide: Store, useValue: { dispatch } },
        { provide: GlobalEventsService, useValue: events },
      ],
    });
    TestBed.inject(CronService).initializeCrons();
  });
  afterEach(() => vi.useRealTimers());

  it('refreshes products every five minutes while online, until stopped', () => {
    pass(11);
    expect(refreshes()).toBe(2);
    // The tick at minute 15 falls in this offline stretch and is dropped; the one at minute 20
    // counts again.
    online.mockReturnValue(false);
    pass(5);
    expect(refreshes()).toBe(2);
    online.mockReturnValue(true);
    pass(5);
    expect(refreshes()).toBe(3);
    TestBed.inject(CronService).clearTimers();
    pass(20);
    expect(refreshes()).toBe(3);
  });

  it('catches up at once after a long pause, and only then', () => {
    pass(5);
    events.pauseEventData$.next();
    pass(5);
    expect(refreshes()).toBe(1);
    // Exactly five minutes have passed since the refresh at minute 5, which is not yet more than
    // the interval. At minute 12 it is seven, so the second resume refreshes at once and the next
    // tick moves to minute 17.
    events.resumeEventData$.next();
    expect(refreshes()).toBe(1);
    events.pauseEventData$.next();
    pass(2);
    events.resumeEventData$.next();
    expect(refreshes()).toBe(2);
    pass(4.9);
    expect(refreshes()).toBe(2);
    pass(0.1);
    expect(refreshes()).toBe(3);
  });
});
