/*
 * Brings the app from an empty frame to a running session. initialize settles events, device id,
 * plugins, analytics and session one after the other, and then lets the router make its first
 * navigation. postLoadinitialize later loads the cart and, for a signed-in customer, the
 * configuration and crons, and announces when that has ended. The anonymous flag in UserService,
 * set while the session starts, decides which of these tasks run. Less urgent work waits for
 * firstScreen, which resolves when the landing page is drawn or after ten seconds.
 */
import { Location } from '@angular/common';
import { ApplicationRef, Injectable, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { Subject, firstValueFrom, race, switchMap, takeUntil, timer } from 'rxjs';
import { AppsFlyerService } from '../core/analytics/apps-flyer.service';
import { ErrorService } from '../core/analytics/error.service';
import { FirebaseService } from '../core/analytics/firebase.service';
import { MoengageService } from '../core/analytics/moengage.service';
import { NudgeManagerService } from '../frame/nudge-manager.service';
import { PERF_EVENT_NAMES } from '../core/analytics/perf-event-names';
import { RudderService } from '../core/analytics/rudder.service';
import { StrellService } from '../core/analytics/strell.service';
import { environment } from '../../environments/environment';
import { CartService } from '../features/cart/cart.service';
import { HomeAdapter } from '../features/home/home.adapter';
import { FreshChatService } from '../features/support/fresh-chat.service';
import { UnansweredMoney } from '../features/checkout/unanswered-money';
import { WalletPageService } from '../features/checkout/wallet-page.service';
import { RecaptchaService } from '../core/api/recaptcha.service';
import { PlatformService } from '../core/native/platform.service';
import { GlobalEventsService } from '../core/navigation/global-events.service';
import { ROUTES } from '../core/navigation/routes';
import { PageInFront, pathOf } from '../core/navigation/page-in-front';
import { RouterService } from '../core/navigation/router.service';
import type { StartUp } from '../core/session/session-ports';
import { AuthService } from '../core/session/auth.service';
import { DeviceService } from '../core/session/device.service';
import { UserService } from '../core/session/user.service';
import { DbService } from '../core/storage/db.service';
import { BottomNavService } from '../core/ui/bottom-nav.service';
import { Column } from '../core/ui/column';
import { within } from '../core/text/within';
import { CronService } from './cron.service';
import { StoreService } from './store.service';

const DEVICE_UUID_KEY = 'deviceUuid';
/**
 * Counted from the moment the platform is ready, for a landing page whose own signal does not
 * come.
 */
const LANDING_FALLBACK_MS = 5000;
const FIRST_SCREEN_LIMIT_MS = 10_000;
const ATTRIBUTION_DELAY_MS = 10;
const SUPPORT_CHAT_DELAY_MS = 2000;
/** A plugin that never answers must not keep the customer at the splash screen. */
const STEP_LIMIT_MS = 4000;

@Injectable({ providedIn: 'root' })
export class InitializeService implements StartUp {
  private readonly globalEventService = inject(GlobalEventsService);
  private readonly deviceService = inject(DeviceService);
  private readonly dbService = inject(DbService);
  private readonly platformService = inject(PlatformService);
  private readonly errorService = inject(ErrorService);
  private readonly moengageService = inject(MoengageService);
  private readonly firebaseService = inject(FirebaseService);
  private readonly rudderStackService = inject(RudderService);
  private readonly freshchatService = inject(FreshChatService);
  private readonly authService = inject(AuthService);
  private readonly userService = inject(UserService);
  private readonly appsFlyerService = inject(AppsFlyerService);
  private readonly routerService = inject(RouterService);
  private readonly recaptchaService = inject(RecaptchaService);
  private readonly strellService = inject(StrellService);
  private readonly storeService = inject(StoreService);
  private readonly router = inject(Router);
  private readonly location = inject(Location);
  private readonly homeAdapter = inject(HomeAdapter);
  private readonly cartService = inject(CartService);
  private readonly unansweredMoney = inject(UnansweredMoney);
  private readonly walletPageService = inject(WalletPageService);
  private readonly cronService = inject(CronService);
  private readonly nudgeManagerService = inject(NudgeManagerService);
  private readonly bottomNavService = inject(BottomNavService);
  private readonly pageInFront = inject(PageInFront);
  private readonly applicationRef = inject(ApplicationRef);

  /**
   * Reaches those who are subscribed at that moment; whoever comes later reads isPostLoadDone
   * instead.
   */
  readonly postLoadInitializeDone$ = new Subject<void>();
  private readonly isDone = signal(false);
  readonly isPostLoadDone = this.isDone.asReadonly();
  readonly endLandingPageRendering$ = new Subject<void>();
  /** What only we want to know waits for it. */
  private readonly firstScreen = firstValueFrom(
    race(this.endLandingPageRendering$, timer(FIRST_SCREEN_LIMIT_MS)),
  );

  /**
   * Creating the service has effects: it measures the column, follows the URL and starts the
   * landing timers.
   */
  constructor() {
    // Measured while the page is still empty: later it would make the browser lay out half a page.
    inject(Column);
    // Two listeners share this stream. The first keeps the bottom navigation in step with the URL
    // as long as the service lives. The second stops at the first landing signal, and a new URL
    // before then drops the wait for the previous one.
    const { routeUrlAfterRedirect$ } = this.globalEventService;
    routeUrlAfterRedirect$
      .pipe(takeUntilDestroyed())
      .subscribe((url) => this.bottomNavService.openPage(url));
    // The landing page is drawn once nothing that it asked for is under way. Home tells it itself.
    routeUrlAfterRedirect$
      .pipe(
        switchMap(() => this.applicationRef.whenStable()),
        takeUntil(this.endLandingPageRendering$),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.endLandingPage(this.pageInFront.openedUrl()));
    // The URL is read when the timer fires, not when it is set, so a customer who has moved to
    // home by then gets no signal from here.
    void this.platformService.isPlatformReady().then(() => {
      setTimeout(
        () => this.endLandingPage(this.routerService.getCurrentUrl()),
        LANDING_FALLBACK_MS,
      );
    });
  }

  /** Everything that has to be settled before the first screen; always resolves. */
  async initialize(): Promise<void> {
    // A step that fails is logged and the next one still runs. Functions are passed rather than
    // promises, so that nothing starts before its turn.
    await this.step(() => this.globalEventService.initializeGlobalEvents());
    await this.step(() => within(STEP_LIMIT_MS, this.setDeviceId()));
    await this.step(() => this.initializePlugins());
    await this.step(() => this.initializeScreenviewEvents());
    // Comes before the first navigation, so that the anonymous flag is already settled when the
    // router starts.
    await this.step(() => this.startSession());
    await this.step(() => within(STEP_LIMIT_MS, this.platformService.hideSplashScreen()));
    this.strellService.recordEnd(PERF_EVENT_NAMES.SPLASH_OVERHEAD_TIME);
    // Last, so that the frame is there before anything can fail: the first page's code and data
    // then travel while it is drawn.
    this.router.initialNavigation();
  }

  /**
   * Both tasks are started at once and run side by side. The first failure ends the waiting, is
   * logged, and still leads to the done signal; the other task runs on unobserved.
   */
  postLoadinitialize(): void {
    const tasks = [this.cartService.updateStoreWithCart()];
    if (!this.userService.getIsAnonymousUser()) tasks.unshift(this.loggedInPostLoadInitialize());
    // Started but not waited for, so it does not delay the done signal.
    void this.walletPageService.initialize();
    void Promise.all(tasks)
      .catch((error: unknown) =>
        this.errorService.logSentryError(error, { message: 'APP_INIT_ERROR' }),
      )
      .then(() => {
        // Set before the event, so a subscriber that reads isPostLoadDone already finds true.
        this.isDone.set(true);
        this.postLoadInitializeDone$.next();
        // Read again rather than remembered, because the flag may have changed while the tasks
        // ran.
        if (this.userService.getIsAnonymousUser()) return;
        this.unansweredMoney.settle().catch(() => undefined);
      });
  }

  /**
   * Does nothing for an anonymous customer. Calling it twice does no harm to the timer, since
   * CronService clears the old one before setting a new one.
   */
  initializeCrons(): void {
    if (this.userService.getIsAnonymousUser()) return;
    this.cronService.initializeCrons();
    this.appsFlyerService.setDelayInAppNavigationStatus(false);
  }

  /**
   * Called by MiscellaneousEffects once the optional configuration has been applied or has failed,
   * so nothing here may count on its settings being there.
   */
  postNonMandatoryInitialize(): void {
    void this.platformService.isPlatformReady().then(() => {
      // The session id is handed over before initialize, which also gets the first-screen promise.
      this.strellService.setSessionId(this.rudderStackService.getSessionId());
      this.strellService.initialize(this.firstScreen);
      this.nudgeManagerService.initialize();
    });
  }

  /**
   * Ignores home, which sends the signal itself. With '/cart' the signal goes out; it may be sent
   * more than once, but firstScreen takes the first.
   */
  private endLandingPage(url: string): void {
    if (!pathOf(url).includes(ROUTES.HOME.PATH)) this.endLandingPageRendering$.next();
  }

  /**
   * Calling run inside the try catches an immediate throw as well as a rejected promise, so the
   * returned promise does not reject because of the step.
   */
  private async step(run: () => unknown): Promise<void> {
    try {
      await run();
    } catch (error) {
      this.errorService.logSentryError(error, { message: 'APP_INIT_ERROR' });
    }
  }

  /**
   * Applies to device builds only. The plugin's id is fetched first, and then compared with the
   * one kept from earlier runs.
   */
  private async setDeviceId(): Promise<void> {
    if (!this.platformService.isDeviceBuild()) return;
    await this.deviceService.setDeviceUuid();
    const stored = (await this.dbService.getData<string>(DEVICE_UUID_KEY)) ?? '';
    const current = this.deviceService.getDeviceUuid(stored);
    // An unchanged id costs no write.
    if (current !== stored) await this.dbService.setData(DEVICE_UUID_KEY, current);
  }

  /**
   * Outside a production device build none of these are started. None is waited for either, so the
   * step ends at once.
   */
  private initializePlugins(): void {
    if (!environment.production || !this.platformService.isDeviceBuild()) return;
    // The one of them that is a library of its own.
    void this.firstScreen.then(() => this.errorService.initialize());
    // These two wait for the platform only, not for the first screen.
    void this.platformService.isPlatformReady().then(() => {
      this.moengageService.initialize();
      this.firebaseService.initialize();
    });
  }

  /**
   * Analytics get the first-screen promise at once, while support chat is put off by two seconds
   * to stay out of the busiest moment.
   */
  private initializeScreenviewEvents(): void {
    void this.rudderStackService.initRudderData(this.firstScreen);
    setTimeout(() => this.freshchatService.initialize(), SUPPORT_CHAT_DELAY_MS);
  }

  private async startSession(): Promise<void> {
    // A failed read counts as no session, so the customer sees the login page instead of an error.
    const signedIn = Boolean(await this.authService.loadSession().catch(() => null));
    setTimeout(() => this.appsFlyerService.initialize(!signedIn), ATTRIBUTION_DELAY_MS);
    if (signedIn) {
      // Set before anything else is started for the customer; postLoadinitialize and
      // initializeCrons depend on it.
      this.userService.setIsAnonymousUser(false);
      this.askForHome();
      this.firebaseService.fetchFcmToken();
    } else {
      // Replaces the history entry, so going back does not return to the address opened first.
      // Neither this nor the script is waited for.
      void this.routerService.goToLoginPage({ replaceUrl: true });
      void this.recaptchaService.injectScript();
    }
  }

  /** Before the frame is built: home's code and data are what the customer waits for. */
  private askForHome(): void {
    // Location is asked because the router has not navigated yet. An opened '/cart' would gain
    // nothing from home's data, so it is left alone.
    if (!['', `/${ROUTES.HOME.PATH}`].includes(this.location.path())) return;
    // Only warms up the module; the result is not used, so a failure is dropped here.
    void import('../features/home/home.routes').catch(() => undefined);
    this.homeAdapter.fetchAhead();
  }

  /**
   * The optional configuration is requested without waiting, the mandatory one is awaited. Its
   * result is not looked at: the crons start even when it is false. A failed read of stored user
   * data does not count as a failed start.
   */
  private async loggedInPostLoadInitialize(): Promise<void> {
    this.storeService.fetchNonMandatoryConfig();
    await this.storeService.fetchMandatoryConfig();
    this.initializeCrons();
    await this.userService.loadUserDataFromStorage().catch(() => undefined);
  }
}
