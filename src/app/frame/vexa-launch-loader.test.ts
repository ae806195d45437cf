/*
 * Drives the launch loader through the ways it can disappear and checks the rendered text before
 * and after. The setup gives every test fresh subjects, stubs and fake timers, but each test
 * creates the component itself, since subscriptions and time limits start on construction.
 * ErrorService is left unstubbed, so the error case runs through the real one.
 */
import { TestBed } from '@angular/core/testing';
import type { ComponentFixture } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ErrorService } from '../core/analytics/error.service';
import { InitializeService } from '../boot/initialize.service';
import { UserService } from '../core/session/user.service';
import { LoaderService } from '../core/ui/loader.service';
import { HomeAdapter } from '../features/home/home.adapter';
import { VexaLaunchLoader } from './vexa-launch-loader';

const start = () => ({
  postLoadInitializeDone$: new Subject<void>(),
  endLandingPageRendering$: new Subject<void>(),
  postLoadinitialize: vi.fn(),
});

let isAnonymous: boolean;
let initializeService: ReturnType<typeof start>;
let blockAppGlobally$: Subject<boolean>;
let fixture: ComponentFixture<VexaLaunchLoader>;

/**
 * The first call also runs ngOnInit, which puts the stubbed text into the quote, so a test must
 * call this before it expects postLoadinitialize to have been called.
 */
const isShown = () => {
  fixture.detectChanges();
  return (fixture.nativeElement as HTMLElement).textContent.includes('A food fact');
};

beforeEach(() => {
  // Must come before the component exists, or its timer would run on the real clock and
  // advanceTimersByTime could not reach it.
  vi.useFakeTimers();
  isAnonymous = false;
  initializeService = start();
  blockAppGlobally$ = new Subject();
  TestBed.configureTestingModule({
    providers: [
      { provide: InitializeService, useValue: initializeService },
      { provide: HomeAdapter, useValue: { blockAppGlobally$ } },
      { provide: UserService, useValue: { getIsAnonymousUser: () => isAnonymous } },
      { provide: LoaderService, useValue: { getLoaderText: () => 'A food fact' } },
    ],
  });
});
afterEach(() => void vi.useRealTimers());

test.each([
  ['postLoadInitializeDone$', 'endLandingPageRendering$'],
  ['endLandingPageRendering$', 'postLoadInitializeDone$'],
] as const)('goes when the start is done and the page drawn: %s, %s', (first, second) => {
  fixture = TestBed.createComponent(VexaLaunchLoader);
  expect(isShown()).toBe(true);
  initializeService[first].next();
  expect(isShown()).toBe(true);
  initializeService[second].next();
  expect(isShown()).toBe(false);
});

test('never stands before one who only browses, while the start goes on', () => {
  isAnonymous = true;
  fixture = TestBed.createComponent(VexaLaunchLoader);
  expect(isShown()).toBe(false);
  expect(initializeService.postLoadinitialize).toHaveBeenCalledOnce();
});

// The cases are functions because the table is built before the setup has run, when the subjects
// are still unset.
test.each<[string, () => unknown]>([
  [
    'an error is to be seen',
    () => TestBed.inject(ErrorService).handleGenericError({ title: '', subTitle: '' }),
  ],
  ['the app is blocked', () => blockAppGlobally$.next(true)],
  [
    'the page never says that it is drawn',
    () => {
      // Seven seconds stay below the 20-second limit, so here it is the landing limit that hides
      // the loader.
      initializeService.postLoadInitializeDone$.next();
      vi.advanceTimersByTime(7000);
    },
  ],
  ['nothing answers at all', () => vi.advanceTimersByTime(20_000)],
])('gives way when %s', (_case, happen) => {
  fixture = TestBed.createComponent(VexaLaunchLoader);
  blockAppGlobally$.next(false);
  expect(isShown()).toBe(true);
  happen();
  expect(isShown()).toBe(false);
});
