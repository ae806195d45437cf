/*
 * Checks that a phone service passes on calls made before its code has loaded, and that elsewhere
 * the code isn't loaded at all.
 */
import { Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { IS_LIVE_PHONE } from './live-phone';
import { phoneService } from './phone-service';

const calls: string[] = [];

@Injectable({ providedIn: 'root' })
class Recorder {
  track(name: string): void {
    // One failing call must neither reach the caller nor stop the call after it.
    if (name === 'bad') throw new Error('plugin');
    calls.push(name);
  }
}

test.each([
  ['a customer’s phone loads it and misses no call', true, ['a', 'b']],
  ['a browser does without', false, []],
])('%s', async (_case, isLivePhone, expected) => {
  calls.length = 0;
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const load = vi.fn(async () => Recorder);
  const SERVICE = phoneService(load);
  TestBed.configureTestingModule({
    providers: [{ provide: IS_LIVE_PHONE, useValue: isLivePhone }],
  });
  const service = TestBed.inject(SERVICE);
  for (const name of ['a', 'bad', 'b']) service.track(name);
  // The calls return nothing to wait for; a timer runs only after the pending promises have
  // settled.
  await new Promise((resolve) => setTimeout(resolve));
  expect(calls).toEqual(expected);
  // Three calls share a single load.
  expect(load).toHaveBeenCalledTimes(isLivePhone ? 1 : 0);
  TestBed.resetTestingModule();
});
