/*
 * Tests the home page's logic without its layout: the template is emptied and the adapter is a set
 * of subjects that the tests push values into. Ionic's lifecycle methods are called by hand. Fake
 * timers move both Angular's effects and the page's own delay, so a change shows only after
 * `settle`.
 */
import { TestBed } from '@angular/core/testing';
import type { ComponentFixture } from '@angular/core/testing';
import { BehaviorSubject, Subject } from 'rxjs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { StrellService } from '../../../core/analytics/strell.service';
import { StartUp } from '../../../core/session/session-ports';
import { SettingsService } from '../../../core/config/settings.service';
import { PlatformService } from '../../../core/native/platform.service';
import { RouterService } from '../../../core/navigation/router.service';
import { UserService } from '../../../core/session/user.service';
import { ToastService } from '../../../core/ui/toast.service';
import { HomeAdapter } from '../home.adapter';
import type { Widget } from '../../widgets/widget.records';
import { HomePage } from './home-page';

const widget: Widget = { widgetId: 1, widgetType: 'grid', rank: 1, widgetData: {} };

/**
 * Behaviour subjects, because the page turns `loader$` into a signal that needs a value at once.
 */
const homeAdapter = {
  loader$: new BehaviorSubject(true),
  widgets$: new BehaviorSubject<Widget[]>([]),
  blockAppGlobally$: new BehaviorSubject<true | undefined>(undefined),
  isUserNSA$: new BehaviorSubject(false),
  isCartEmpty$: new BehaviorSubject(true),
  fetchHomePage: vi.fn(),
};
const toastService = { present: vi.fn(), dismiss: vi.fn() };
const strellService = { recordEnd: vi.fn() };
const endLandingPageRendering$ = new Subject<void>();

let fixture: ComponentFixture<HomePage>;
/**
 * Long enough for effects to run, yet well short of the one-second delay before the launch screen
 * is ended.
 */
const settle = () => vi.advanceTimersByTimeAsync(200);

// The subjects outlive a test, so their values are put back before the page is created; its
// effects act on them at once and make the first request.
beforeEach(async () => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  homeAdapter.loader$.next(true);
  homeAdapter.widgets$.next([]);
  homeAdapter.isUserNSA$.next(false);
  homeAdapter.isCartEmpty$.next(true);
  TestBed.configureTestingModule({
    providers: [
      { provide: HomeAdapter, useValue: homeAdapter },
      { provide: ToastService, useValue: toastService },
      { provide: StrellService, useValue: strellService },
      { provide: StartUp, useValue: { endLandingPageRendering$ } },
      { provide: PlatformService, useValue: { setStatusBarCustom: vi.fn() } },
      {
        provide: RouterService,
        useValue: { getCurrentUrl: () => '/', getPreviousUrl: () => '/login' },
      },
    ],
  }).overrideComponent(HomePage, { set: { imports: [], template: '' } });
  fixture = TestBed.createComponent(HomePage);
  await settle();
});
afterEach(() => vi.useRealTimers());

// The first entry adds nothing to the request made on creation. Lifting the block makes the
// second, and returning to a loaded but empty page the third. With a widget present the return
// asks for nothing, until the user is no longer anonymous while the widgets were fetched for a
// guest.
test('asks for its widgets once, after a block, and on return when empty or made for a guest', async () => {
  const { componentInstance: page } = fixture;
  const requests = () => homeAdapter.fetchHomePage.mock.calls.length;
  page.ionViewWillEnter();
  expect(requests()).toBe(1);

  homeAdapter.blockAppGlobally$.next(true);
  await settle();
  expect(requests()).toBe(1);
  homeAdapter.blockAppGlobally$.next(undefined);
  await settle();
  expect(requests()).toBe(2);

  homeAdapter.loader$.next(false);
  await settle();
  page.ionViewDidLeave();
  page.ionViewWillEnter();
  expect(requests()).toBe(3);
  homeAdapter.widgets$.next([widget]);
  await settle();
  page.ionViewDidLeave();
  page.ionViewWillEnter();
  expect(requests()).toBe(3);

  TestBed.inject(UserService).setIsAnonymousUser(false);
  page.ionViewWillEnter();
  expect(requests()).toBe(4);
});

// Two seconds of loading end nothing. After the loader stops, 1100 ms cover the page's delay of
// 1000 ms. No widgets were delivered, which shows that an empty result ends the launch as well.
// The second timing comes through the page timing service, not from the page directly.
test('the end of loading, whatever it brought, ends the launch screen and the timings', async () => {
  const ended = vi.fn();
  endLandingPageRendering$.subscribe(ended);
  await vi.advanceTimersByTimeAsync(2000);
  expect(ended).not.toHaveBeenCalled();
  homeAdapter.loader$.next(false);
  await vi.advanceTimersByTimeAsync(1100);
  expect(ended).toHaveBeenCalledOnce();
  expect(strellService.recordEnd.mock.calls).toEqual([
    ['app_launch_time', { referrerUrl: '/login' }],
    ['page_load_time_/home', { referrerUrl: '/login' }],
  ]);
});

test('outside the served area a notice stands while home is in front and the cart empty', async () => {
  TestBed.inject(SettingsService).setAppFeatureConfig({ enableInitialLatLngCollection: 'true' });
  const { componentInstance: page } = fixture;
  // Notices presented minus notices dismissed. The sum works only because hiding without a notice
  // on screen dismisses nothing; the page asks to hide quite often.
  const shown = () =>
    toastService.present.mock.calls.length - toastService.dismiss.mock.calls.length;
  const after = async (change: () => void) => {
    change();
    await settle();
    return shown();
  };
  expect(await after(() => page.ionViewWillEnter())).toBe(0);
  expect(await after(() => homeAdapter.isUserNSA$.next(true))).toBe(1);
  expect(await after(() => homeAdapter.isCartEmpty$.next(false))).toBe(0);
  expect(await after(() => homeAdapter.isCartEmpty$.next(true))).toBe(1);
  // Leaving and returning change none of the signals, so these two steps prove that the lifecycle
  // methods themselves hide and show the notice.
  expect(await after(() => page.ionViewDidLeave())).toBe(0);
  expect(await after(() => page.ionViewWillEnter())).toBe(1);
});

// The conditions for a notice are met and only the setting is absent. The page doesn't look at
// that setting; the check lies behind `ServiceAreaToast`.
test('without location collection there is no notice', async () => {
  homeAdapter.isUserNSA$.next(true);
  await settle();
  expect(toastService.present).not.toHaveBeenCalled();
});
