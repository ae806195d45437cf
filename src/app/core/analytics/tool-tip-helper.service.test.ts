/*
 * Plays through the showings of a tooltip with a fake clock and a map in place of the database;
 * the limits come from the settings service, which isn't replaced.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { DbService } from '../storage/db.service';
import { ToolTipHelperService } from './tool-tip-helper.service';

test('a tooltip shows three times, a day apart; asking doesn’t count', async () => {
  vi.useFakeTimers({ now: new Date('2026-01-05T08:00') });
  const stored = new Map<string, unknown>();
  TestBed.configureTestingModule({
    providers: [
      {
        provide: DbService,
        useValue: {
          getData: async (key: string) => stored.get(key) ?? null,
          setData: async (key: string, value: unknown) => !!stored.set(key, value),
        },
      },
    ],
  });
  const helper = TestBed.inject(ToolTipHelperService);
  for (let day = 1; day <= 3; day += 1) {
    expect(await helper.shouldShowTooltip('pdp')).toBe(true);
    // The same answer twice, since asking must not write anything.
    expect(await helper.shouldShowTooltip('pdp')).toBe(true);
    await helper.setToolTipVisibilityMeta('pdp');
    expect(await helper.shouldShowTooltip('pdp')).toBe(false);
    vi.setSystemTime(Date.now() + 24 * 60 * 60_000);
  }
  // A day has passed again, so it is the count that refuses here.
  expect(await helper.shouldShowTooltip('pdp')).toBe(false);
  expect(await helper.shouldShowTooltip('profile')).toBe(true);
  // Asking about `profile` left no entry behind.
  expect([...stored.keys()]).toEqual(['pdpShareOnboardingTooltip']);
  vi.useRealTimers();
});
