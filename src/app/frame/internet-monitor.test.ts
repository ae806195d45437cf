/*
 * Drives the offline page with fake timers, a mocked navigator.onLine and real window events. The
 * state and the event are separate on purpose: changing the mock alone stands for a connection
 * that changes without the browser saying so. The expected times come from the monitor's
 * two-second settling and four-second recheck.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { InternetMonitor } from './internet-monitor';

/**
 * One spy serves all tests and keeps its last value between them, so each test sets the state it
 * needs.
 */
const onLine = vi.spyOn(navigator, 'onLine', 'get');

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function start() {
  const fixture = TestBed.createComponent(InternetMonitor);
  const element = fixture.nativeElement as HTMLElement;
  fixture.detectChanges();
  return {
    fixture,
    turn(isOnline: boolean): void {
      // The state is set before the event goes out, as in a browser.
      onLine.mockReturnValue(isOnline);
      window.dispatchEvent(new Event(isOnline ? 'online' : 'offline'));
    },
    isShownAfter(milliseconds: number): boolean {
      vi.advanceTimersByTime(milliseconds);
      fixture.detectChanges();
      const isShown = element.textContent.includes('Your internet is a little wonky');
      // Checks with every look that the class on the body and the banner agree.
      expect(document.body.classList.contains('offline')).toBe(isShown);
      return isShown;
    },
    retry: () => element.querySelector('button')?.click(),
  };
}

test('a short break goes unnoticed, a longer one covers the app until it is over', () => {
  const { turn, isShownAfter } = start();
  turn(false);
  turn(true);
  // Both delayed events find the device online again after 2000 ms, so the page never shows.
  expect(isShownAfter(5000)).toBe(false);

  turn(false);
  expect(isShownAfter(1999)).toBe(false);
  expect(isShownAfter(1)).toBe(true);
  turn(true);
  // Two waits add up here: 2000 ms until the event is handled and 2000 ms more until the page
  // hides.
  expect(isShownAfter(3999)).toBe(true);
  expect(isShownAfter(1)).toBe(false);
});

test('notices by itself that the connection is back', () => {
  const { turn, isShownAfter } = start();
  turn(false);
  expect(isShownAfter(2000)).toBe(true);
  onLine.mockReturnValue(true);
  // No event was sent. The recheck 4000 ms after the page appeared notices the connection, and
  // hiding takes another 2000 ms.
  expect(isShownAfter(4000)).toBe(true);
  expect(isShownAfter(2000)).toBe(false);
});

test('Retry looks at once, and a new break keeps the page', () => {
  const { turn, isShownAfter, retry } = start();
  turn(false);
  expect(isShownAfter(2000)).toBe(true);
  onLine.mockReturnValue(true);
  retry();
  expect(isShownAfter(1000)).toBe(true);
  onLine.mockReturnValue(false);
  retry();
  // The first Retry planned to hide the page after 2000 ms. This look comes 2500 ms after it, so
  // the page stands just because the second Retry cancelled that plan.
  expect(isShownAfter(1500)).toBe(true);
});

test('a restart takes the page away', () => {
  const { fixture, turn, isShownAfter } = start();
  turn(false);
  expect(isShownAfter(2000)).toBe(true);
  fixture.destroy();
  expect(document.body.classList.contains('offline')).toBe(false);
});
