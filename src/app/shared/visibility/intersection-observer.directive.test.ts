/*
 * Replaces the browser's IntersectionObserver with one that the tests fire by hand. The directive
 * first watches its area and, after an entry and the debounce, the screen. Each test therefore
 * reports on `area`, moves the clock and then reports on `screen`. The order of what the host
 * hears is kept in `events`.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { IntersectionObserverDirective } from './intersection-observer.directive';

interface Watcher {
  /**
   * Missing for the watcher of the screen, which is how the two kinds are told apart.
   */
  options?: IntersectionObserverInit;
  report: (isIntersecting: boolean, width?: number) => void;
}
let watchers: Watcher[];
/** The directive's own watcher of the area, and the newest one that looks at the screen. */
const area = () => watchers.find(({ options }) => options);
const screen = () => watchers.findLast(({ options }) => !options);

beforeEach(() => {
  // RxJS debounces with setInterval and Date, so both have to follow the fake clock.
  vi.useFakeTimers({
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'],
  });
  watchers = [];
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      private readonly watcher: Watcher;
      constructor(callback: (entries: unknown[]) => void, options?: IntersectionObserverInit) {
        const report = (isIntersecting: boolean, width = 0) =>
          callback([{ isIntersecting, intersectionRatio: 0, intersectionRect: { width } }]);
        this.watcher = { options, report };
      }
      /**
       * The list holds the watchers at work: observing adds one and disconnecting removes it,
       * which lets tests check for leaks.
       */
      observe = () => watchers.push(this.watcher);
      disconnect = () => (watchers = watchers.filter((watcher) => watcher !== this.watcher));
    },
  );
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Shared with the host, so `create` empties it in place instead of replacing it.
 */
const events: string[] = [];

@Component({
  imports: [IntersectionObserverDirective],
  template: `<p
    intersectionObserver
    [rootMargin]="rootMargin"
    [debounceTime]="debounceTime"
    [checkOnlyWidth]="!!itemWidth"
    [itemWidth]="itemWidth"
    (visible)="events.push('in')"
    (notVisible)="events.push('out')"
  ></p>`,
})
class Host {
  readonly events = events;
  rootMargin = '0px';
  debounceTime = 0;
  itemWidth?: number;
}

function create(inputs: Partial<Host>) {
  events.length = 0;
  const fixture = TestBed.createComponent(Host);
  // Set before the first drawing, because the directive reads most of its inputs once, after its
  // view is ready.
  Object.assign(fixture.componentInstance, inputs);
  fixture.detectChanges();
  return fixture;
}

test('a burst of reports ends as the newest entry and exit', () => {
  const fixture = create({ debounceTime: 300 });
  area()?.report(true);
  area()?.report(false);
  vi.advanceTimersByTime(100);
  area()?.report(true);
  // The exit at 0 ms is told at 300. The entry at 100 restarts its own wait and ends it at 400,
  // when the screen watcher appears.
  vi.advanceTimersByTime(300);
  screen()?.report(true);
  expect(events).toEqual(['out', 'in']);

  fixture.destroy();
  // Destroying the host must disconnect the watcher of the area too.
  expect(watchers).toEqual([]);
});

test('in an area beyond the screen an element is waited for', () => {
  create({ rootMargin: '1000px' });
  area()?.report(true);
  vi.advanceTimersByTime(0);
  screen()?.report(false);
  expect(events).toEqual([]);
  screen()?.report(true);
  expect(events).toEqual(['in']);
  // One sighting is enough, so the screen watcher is gone afterwards.
  expect(screen()).toBeUndefined();
});

test('a tile counts once its full width is in view', () => {
  create({ itemWidth: 250 });
  // At 125 of 250 the tile is only half visible and stays unreported. The second entry brings a
  // new screen watcher.
  for (const width of [125, 250]) {
    area()?.report(true);
    vi.advanceTimersByTime(0);
    screen()?.report(true, width);
  }
  expect(events).toEqual(['in']);
});
