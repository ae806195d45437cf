/*
 * Checks the start-up sequence of InitializeService with its main collaborators stubbed and time
 * faked. The tests cover the session start for each outcome of loading a token, the tasks that run
 * after loading, and the fallback that declares the landing page drawn. Creating the service
 * already starts timers, so the order of the set-up matters.
 */
import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { CartService } from '../features/cart/cart.service';
import { HomeAdapter } from '../features/home/home.adapter';
import { RecaptchaService } from '../core/api/recaptcha.service';
import { RouterService } from '../core/navigation/router.service';
import { AuthService } from '../core/session/auth.service';
import { UserService } from '../core/session/user.service';
import { CronService } from './cron.service';
import { InitializeService } from './initialize.service';
import { StoreService } from './store.service';

describe('InitializeService', () => {
  const routerService = { getCurrentUrl: () => '/cart', goToLoginPage: vi.fn() };
  const authService = { loadSession: vi.fn() };
  const storeService = { fetchNonMandatoryConfig: vi.fn(), fetchMandatoryConfig: vi.fn() };
  const cronService = { initializeCrons: vi.fn() };
  const cartService = { updateStoreWithCart: vi.fn() };
  const recaptchaService = { injectScript: vi.fn() };
  const homeAdapter = { fetchAhead: vi.fn() };
  let service: InitializeService;

  beforeEach(() => {
    // Also drops implementations set by an earlier test, which is why the cart gets its answer
    // again below.
    vi.resetAllMocks();
    // Must precede the injection of the service: its constructor and fields start the ten-second
    // limit and the landing fallback.
    vi.useFakeTimers();
    cartService.updateStoreWithCart.mockResolvedValue(undefined);
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideStore(),
        { provide: RouterService, useValue: routerService },
        { provide: AuthService, useValue: authService },
        { provide: StoreService, useValue: storeService },
        { provide: CronService, useValue: cronService },
        { provide: CartService, useValue: cartService },
        { provide: HomeAdapter, useValue: homeAdapter },
        { provide: RecaptchaService, useValue: recaptchaService },
      ],
    });
    service = TestBed.inject(InitializeService);
  });
  afterEach(() => vi.useRealTimers());

  // A session store that fails is treated just as one without a token: the customer goes to the
  // login page.
  it.each([
    ['a token', () => Promise.resolve('t0ken'), false],
    ['no token', () => Promise.resolve(null), true],
    ['a store that fails', () => Promise.reject(new Error('broken')), true],
  ])('starts with %s', async (_, loadSession, toLogin) => {
    authService.loadSession.mockImplementation(loadSession);
    const started = service.initialize();
    // The steps of initialize may wait on timers, which stand still until the clock is moved;
    // awaiting the start first could hang.
    await vi.advanceTimersByTimeAsync(10_000);
    await started;
    expect(TestBed.inject(UserService).getIsAnonymousUser()).toBe(toLogin);
    expect(routerService.goToLoginPage).toHaveBeenCalledTimes(toLogin ? 1 : 0);
    expect(recaptchaService.injectScript).toHaveBeenCalledTimes(toLogin ? 1 : 0);
    // Home is asked for by the address that Location gives, not by the '/cart' of the router stub.
    expect(homeAdapter.fetchAhead).toHaveBeenCalledTimes(toLogin ? 0 : 1);
  });

  it('says that it is done whatever failed, and starts the refresh for a signed-in customer', async () => {
    const done = vi.fn();
    service.postLoadInitializeDone$.subscribe(done);
    // The failure is logged and the done event follows all the same.
    cartService.updateStoreWithCart.mockRejectedValue(new Error('broken'));
    service.postLoadinitialize();
    await vi.advanceTimersByTimeAsync(1);
    expect(done).toHaveBeenCalledTimes(1);
    // The customer is still anonymous here, so the run consists of the cart alone.
    expect(storeService.fetchMandatoryConfig).not.toHaveBeenCalled();

    TestBed.inject(UserService).setIsAnonymousUser(false);
    // False means that no configuration came. The crons are started regardless, even with the cart
    // still failing in this second run.
    storeService.fetchMandatoryConfig.mockResolvedValue(false);
    service.postLoadinitialize();
    await vi.advanceTimersByTimeAsync(1);
    expect(done).toHaveBeenCalledTimes(2);
    expect(cronService.initializeCrons).toHaveBeenCalledTimes(1);
  });

  it('counts a page other than home as drawn after five seconds', async () => {
    const drawn = vi.fn();
    service.endLandingPageRendering$.subscribe(drawn);
    // The async form also lets the platform's ready promise resolve, since the five seconds are
    // counted from there.
    await vi.advanceTimersByTimeAsync(4990);
    expect(drawn).not.toHaveBeenCalled();
    // Now at 5010 ms, just past the fallback of 5000. The stub's '/cart' is not home, so the event
    // is sent from here.
    await vi.advanceTimersByTimeAsync(20);
    expect(drawn).toHaveBeenCalledTimes(1);
  });
});
