/*
 * Checks on which pages a price refresh shows the spinner and how several counts in a row are
 * treated. The counter is a subject the tests push numbers into, and fake timers stand in for the
 * spinner's 200 ms.
 */
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject } from 'rxjs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { RouterService } from '../core/navigation/router.service';
import { ProductAdapter } from '../features/product/product.adapter';
import { VexaCronLoader } from './vexa-cron-loader';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function start(url: string) {
  const cronUpdateCounter$ = new BehaviorSubject(0);
  const getCurrentUrl = vi.fn(() => url);
  TestBed.configureTestingModule({
    providers: [
      { provide: ProductAdapter, useValue: { cronUpdateCounter$ } },
      { provide: RouterService, useValue: { getCurrentUrl } },
    ],
  });
  const fixture = TestBed.createComponent(VexaCronLoader);
  const isShown = () => {
    fixture.detectChanges();
    return !!(fixture.nativeElement as HTMLElement).querySelector('vexa-loader');
  };
  return { cronUpdateCounter$, getCurrentUrl, isShown };
}

// The collection without an id fails because its last part is empty. '/home?from=cart' fails
// because the query stays part of the compared name.
test.each([
  ['/home', true],
  ['/category-details/12', true],
  ['/collection/5', true],
  ['/collection/', false],
  ['/home?from=cart', false],
  ['/cart', false],
])('a refresh on %s shows: %s', (url, expected) => {
  const { cronUpdateCounter$, isShown } = start(url);
  // The subject starts at 0, which is no refresh.
  expect(isShown()).toBe(false);
  cronUpdateCounter$.next(1);
  expect(isShown()).toBe(expected);
});

test('two answers of one refresh spin once, and none is shown late', () => {
  const { cronUpdateCounter$, getCurrentUrl, isShown } = start('/home');
  cronUpdateCounter$.next(1);
  vi.advanceTimersByTime(150);
  cronUpdateCounter$.next(2);
  // 200 ms after the first count the spinner is gone, so the second count at 150 ms did not
  // prolong it.
  vi.advanceTimersByTime(50);
  expect(isShown()).toBe(false);

  // Holds for one call: count 3 meets the cart page and is dropped, then count 4 shows on '/home'
  // again.
  getCurrentUrl.mockReturnValueOnce('/cart');
  cronUpdateCounter$.next(3);
  expect(isShown()).toBe(false);
  cronUpdateCounter$.next(4);
  expect(isShown()).toBe(true);
});
