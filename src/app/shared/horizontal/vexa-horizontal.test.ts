/*
 * Drives the row with hand-made scroll events and a fake clock, to check when an event comes out
 * and what it holds.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, expect, test, vi } from 'vitest';
import { type HorizontalScrollEvent, VexaHorizontal } from './vexa-horizontal';

afterEach(() => vi.useRealTimers());

test('tells the direction and the place once the row has come to rest', async () => {
  // `debounceTime` compares clock times besides setting timers, so `Date` has to move along with
  // them.
  vi.useFakeTimers({
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'],
  });
  const fixture = TestBed.createComponent(VexaHorizontal);
  const events: HorizontalScrollEvent[] = [];
  let row: HTMLElement | undefined;
  fixture.componentInstance.handleHorizontalScroll.subscribe((event) => events.push(event));
  fixture.componentInstance.handleHorizontalElementReady.subscribe((element) => (row = element));
  fixture.detectChanges();

  const scrollTo = (left: number) => {
    if (row) row.scrollLeft = left;
    row?.dispatchEvent(new Event('scroll'));
  };
  // The first position has nothing to be compared with, so even a long rest after it gives no
  // event.
  scrollTo(10);
  vi.advanceTimersByTime(1000);
  expect(events).toEqual([]);

  scrollTo(40);
  vi.advanceTimersByTime(199);
  // Comes 1 ms before the rest would count and starts the wait anew, so 40 is not reported.
  scrollTo(80);
  vi.advanceTimersByTime(200);
  scrollTo(20);
  vi.advanceTimersByTime(200);
  expect(events).toEqual([
    { direction: 'left', scrollPosition: 80 },
    { direction: 'right', scrollPosition: 20 },
  ]);
});
