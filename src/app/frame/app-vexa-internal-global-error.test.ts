/*
 * Tests the global error view from outside: failures go in through the real ErrorService, and the
 * page or sheet is recognised by its text in the document. The router is mocked, so steps back and
 * refreshes are just counted. Time is faked, so the view's delays pass when a test advances the
 * clock.
 */
import { TestBed } from '@angular/core/testing';
import type { ComponentFixture } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ErrorService } from '../core/analytics/error.service';
import { GlobalEventsService } from '../core/navigation/global-events.service';
import { RouterService } from '../core/navigation/router.service';
import { AppVexaInternalGlobalError } from './app-vexa-internal-global-error';

/**
 * One text for each form of the view, so the tests can tell page and sheet apart.
 */
const PAGE = 'Oops! We couldn’t fetch the data for you.';
const SHEET = 'Oops something’s not right';
/**
 * By default the app can't be exited from the current page, so the arrow is offered.
 */
const routerService = {
  canExitApp: vi.fn(() => false),
  handleBackButtonClick: vi.fn(),
  refreshCurrentRoute: vi.fn(),
};

let fixture: ComponentFixture<AppVexaInternalGlobalError>;

/**
 * A statusCode asks for the page; without one the sheet comes up.
 */
function fail(error: { statusCode?: number; path?: string }): void {
  TestBed.inject(ErrorService).handleGenericError({ title: 'Its own', subTitle: '', ...error });
}
function shown(): string {
  fixture.detectChanges();
  return document.body.textContent;
}
/**
 * Throws when no button fits, which the arrow test uses to prove that the arrow is gone.
 */
function tap(name: string): void {
  fixture.detectChanges();
  const buttons = [...document.querySelectorAll('button')];
  // The label counts along with the text, since a button with just an icon has no text to find.
  const isNamed = (one: HTMLElement) => `${one.ariaLabel ?? ''}${one.textContent}`.includes(name);
  const button = buttons.find(isNamed);
  if (!button) throw new Error(`No button ${name}`);
  button.click();
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  TestBed.configureTestingModule({
    providers: [{ provide: RouterService, useValue: routerService }],
  });
  fixture = TestBed.createComponent(AppVexaInternalGlobalError);
});
afterEach(() => void vi.useRealTimers());

test('Retry builds the page anew twice, then leads back', () => {
  // Refreshes expected after each round: the third retry steps back instead, so the count stays at
  // 2, and it resets the limit, so the fourth refreshes again.
  for (const refreshes of [1, 2, 2, 3]) {
    fail({ statusCode: 504 });
    expect(shown()).toContain(PAGE);
    tap('Try again later');
    expect(routerService.refreshCurrentRoute).toHaveBeenCalledTimes(refreshes);
    // Needed for the third round, where the page goes after a delay; a refresh hides it at once.
    vi.advanceTimersByTime(200);
    expect(shown()).not.toContain(PAGE);
  }
  expect(routerService.handleBackButtonClick).toHaveBeenCalledOnce();
});

test('an arrow leads back, but not out of the app', () => {
  fail({ statusCode: 500 });
  // Holds for one question, the one asked on the next route event. The failure after that gets
  // false again and brings the arrow back.
  routerService.canExitApp.mockReturnValueOnce(true);
  TestBed.inject(GlobalEventsService).routeUrlAfterRedirect$.next('/home');
  expect(() => tap('Back')).toThrow();
  fail({ statusCode: 500 });
  tap('Back');
  // This tap falls within the hiding delay and must not step back again.
  tap('Back');
  expect(routerService.handleBackButtonClick).toHaveBeenCalledOnce();

  // Comes while the page is still being hidden, so it must cancel that timer or the new error
  // would vanish with the old.
  fail({ statusCode: 500 });
  vi.advanceTimersByTime(200);
  expect(shown(), 'the page before failed, too').toContain(PAGE);
});

test('the browser’s own way back leads out of the page, too', () => {
  fail({ statusCode: 500 });
  window.dispatchEvent(new PopStateEvent('popstate'));
  vi.advanceTimersByTime(200);
  expect(shown()).not.toContain(PAGE);
});

// The number is the steps back after closing: PRODUCT_DETAILS is among the redirection paths,
// ADDRESS is not.
test.each([
  ['PRODUCT_DETAILS', 1],
  ['ADDRESS', 0],
])('without a status a sheet tells of %s, with %i steps back after it', (path, steps) => {
  fail({ statusCode: 500 });
  fail({ path });
  expect(shown()).toContain(SHEET);
  expect(shown()).not.toContain(PAGE);
  tap('Try again later');
  expect(shown()).not.toContain(SHEET);
  // Closing alone doesn't step back yet; that follows after a second.
  expect(routerService.handleBackButtonClick).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1000);
  expect(routerService.handleBackButtonClick).toHaveBeenCalledTimes(steps);
});
