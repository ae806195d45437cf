/*
 * Checks how often NudgeService lets a nudge show, over a fake clock and a DbService made of two
 * maps. One map outlives a restart, the other is new with each start, which is how the service
 * tells a new run from the old one.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { DbService } from '../storage/db.service';
import type { Nudge } from './nudge.records';
import { NudgeService } from './nudge.service';

/**
 * Stands for the lasting storage: emptied between tests but not by `startApp`.
 */
const stored = new Map<string, unknown>();
let nudges: NudgeService;

function startApp(): void {
  const local = new Map<string, unknown>();
  TestBed.resetTestingModule();
  TestBed.configureTestingModule({
    providers: [
      {
        provide: DbService,
        useValue: {
          getData: async (key: string) => stored.get(key) ?? null,
          setData: async (key: string, value: unknown) => stored.set(key, value),
          getLocalData: (key: string) => local.get(key),
          setLocalData: (key: string, value: unknown) => local.set(key, value),
        },
      },
    ],
  });
  nudges = TestBed.inject(NudgeService);
}

beforeEach(() => {
  // The pauses are measured against this clock, which `showings` moves by hand.
  vi.useFakeTimers({ now: new Date('2026-01-05T08:00') });
  stored.clear();
  startApp();
});

/** Asks three times, ten minutes apart, then three times after a restart. */
async function showings(nudgeConfig: Nudge['nudgeConfig']): Promise<boolean[]> {
  const answers: boolean[] = [];
  for (const isRestarted of [false, true]) {
    if (isRestarted) startApp();
    nudges.setAllNudgeData([{ nudgeType: 'gift', nudgeConfig }]);
    for (let time = 0; time < 3; time += 1) {
      answers.push(await nudges.shouldShowNudge('gift'));
      vi.advanceTimersByTime(600_000);
    }
  }
  return answers;
}

// The six answers fall at minutes 0, 10, 20, 30, 40 and 50, with the restart before the fourth. A
// pause of 15 refuses minute 10, allows 20, refuses 30 and allows 40: it runs on through the
// restart, as does the total, while the count per run begins again.
test.each([
  ['without limits', { coolOffTime: 0 }, [1, 1, 1, 1, 1, 1]],
  ['twice in all', { maxCount: 2, coolOffTime: 0 }, [1, 1, 0, 0, 0, 0]],
  ['once a run', { perSessionLimit: 1, coolOffTime: 0 }, [1, 0, 0, 1, 0, 0]],
  ['with a pause', { coolOffTime: 15 }, [1, 0, 1, 0, 1, 0]],
  ['without a known pause: once', {}, [1, 0, 0, 0, 0, 0]],
])('a nudge shows %s', async (_case, config, expected) => {
  expect((await showings(config)).map(Number)).toEqual(expected);
});

// Cancelling works before any showing, and an unknown type returns before the storage is touched.
test('a cancelled nudge stays away, and an unknown one is never counted', async () => {
  nudges.setAllNudgeData([{ nudgeType: 'gift', nudgeConfig: { coolOffTime: 0 } }]);
  await nudges.cancelNudgeType('gift');
  expect(await nudges.shouldShowNudge('gift')).toBe(false);
  expect(await nudges.shouldShowNudge('other')).toBe(false);
  expect(stored.has('other')).toBe(false);
});
