/*
 * Checks that the session service finds a stored token, signs out only once and restarts the app
 * after its stores are cleared or a time limit has passed. Storage is the real service, while the
 * session store, timers, engagement and restart are stubs that write their names into one shared
 * list, so the tests can compare the order of the steps.
 */
import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { MoengageService } from '../analytics/moengage.service';
import { DbService, SECOND_DB } from '../storage/db.service';
import { AuthService } from './auth.service';
import { Reboot, SessionTimers } from './session-ports';
import { SessionStore } from './session-store';

describe('AuthService', () => {
  const steps: string[] = [];
  const step = (name: string) => () => void steps.push(name);
  let auth: AuthService;
  let db: DbService;

  beforeEach(() => {
    localStorage.clear();
    // Emptied in place, since the stubs push into this same array.
    steps.length = 0;
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        { provide: SessionStore, useValue: { logout: step('store') } },
        { provide: SessionTimers, useValue: { clearTimers: step('timers') } },
        { provide: MoengageService, useValue: { logout: step('engagement') } },
        {
          provide: Reboot,
          useValue: { restart: (cleared: Promise<unknown>) => cleared.then(step('restart')) },
        },
      ],
    });
    auth = TestBed.inject(AuthService);
    db = TestBed.inject(DbService);
  });

  // The last test installs fake timers, which would stall waiting in others.
  afterEach(() => vi.useRealTimers());

  it('finds the stored session again', async () => {
    expect(await auth.loadSession()).toBeNull();
    expect(auth.isAuthenticated()).toBe(false);
    await db.setData('authToken', 't0ken');
    // Spied on after the token was written, so only writes by loadSession count.
    const setData = vi.spyOn(db, 'setData');
    expect(await auth.loadSession()).toBe('t0ken');
    // The first requests would wait for it.
    expect(setData).not.toHaveBeenCalled();
    expect(auth.getAuthToken()).toBe('t0ken');
  });

  it('restarts once, and not before the token is gone from storage for good', async () => {
    auth.setAuthToken('t0ken');
    await db.setData('quellfairCart', { a: 1 });
    db.setLocalData('x', 1);

    auth.logout();
    auth.logout();
    expect(auth.isAuthenticated()).toBe(false);
    // Three entries, not six: the second logout returns early. The restart is still missing
    // because it waits for the clearing.
    expect(steps).toEqual(['store', 'timers', 'engagement']);
    // A request that had read the stored token before.
    auth.setAuthToken('t0ken');

    await vi.waitFor(() => expect(steps.at(-1)).toBe('restart'));
    expect(steps).toHaveLength(4);
    // Reads through the second database, so a value held only by the first would not hide a
    // leftover.
    const next = TestBed.inject(SECOND_DB);
    expect([await next.getAuthToken(), await next.getData('quellfairCart')]).toEqual([null, null]);
    expect(db.getLocalData('x')).toBeUndefined();
  });

  it('restarts even when a store never answers', async () => {
    vi.useFakeTimers();
    // A promise that never settles leaves the time limit as the only way on.
    vi.spyOn(db, 'clearAllDatabases').mockReturnValue(new Promise(() => undefined));
    auth.logout();
    // Matches the service's clearing limit; the async variant also lets pending promise callbacks
    // run.
    await vi.advanceTimersByTimeAsync(2000);
    expect(steps.at(-1)).toBe('restart');
  });
});
