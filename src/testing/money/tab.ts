/*
 * Starts the app with its own store, effects and services, and replaces only its edges: HTTP,
 * location, document, locks, storage, gateway scripts, toasts and telemetry. Three things in a Tab
 * have different lifetimes: the history outlives a reload, the page symbol outlives a sign-out,
 * and the app outlives neither. `open` renews all three, `reload` the page and the app, `restart`
 * the app alone. The host is told of each start and end.
 */
import { HttpBackend, provideHttpClient, withInterceptors } from '@angular/common/http';
import { LocationStrategy, PlatformLocation } from '@angular/common';
import {
  type ApplicationRef,
  DOCUMENT,
  type ProviderToken,
  provideZonelessChangeDetection,
} from '@angular/core';
import { createApplication } from '@angular/platform-browser';
import { provideRouter } from '@angular/router';
import { NavController } from '@ionic/angular';
import { Actions, provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { CronService } from '../../app/boot/cron.service';
import { InitializeService } from '../../app/boot/initialize.service';
import { ROOT_EFFECTS, ROOT_REDUCERS } from '../../app/boot/root-store';
import { StoreService } from '../../app/boot/store.service';
import { StrellService } from '../../app/core/analytics/strell.service';
import { apiInterceptor } from '../../app/core/api/api.interceptor';
import { BrowserHistory } from '../../app/core/navigation/browser-history';
import { PageStack } from '../../app/core/navigation/page-stack';
import { CartIdentity, Reboot, SessionTimers, StartUp } from '../../app/core/session/session-ports';
import { SessionStore } from '../../app/core/session/session-store';
import { DbService, SECOND_DB } from '../../app/core/storage/db.service';
import { BROWSER_LOCKS } from '../../app/core/storage/tab-locks';
import { ToastService } from '../../app/core/ui/toast.service';
import { CartService } from '../../app/features/cart/cart.service';
import { GatewayScripts } from '../../app/features/checkout/gateway/gateway-scripts';
import { WalletPageEffects } from '../../app/features/wallet/store/wallet-page.effects';
import type { SentOrder, Tap } from './books';
import type { Browser } from './browser';
import type { Gateway } from './gateway';
import { Pages } from './pages';
import { TabHistory } from './tab-history';
import { trace } from './trace';

const nothing = () => undefined;
/**
 * Holds just the methods listed here. If the app comes to call another one of StrellService, it
 * has to be added, or the call throws.
 */
const telemetry: Partial<StrellService> = {
  initialize: nothing,
  recordStart: nothing,
  recordEnd: nothing,
  recordCustomEvent: nothing,
  setSessionId: nothing,
  setActiveExperiments: nothing,
};

interface TabHost {
  browser: Browser;
  /**
   * Takes a function instead of a flag, since an answer may come long after the request, when the
   * page has gone.
   */
  connect(isOpen: () => boolean): HttpBackend;
  gateway: Gateway;
  onStart(): void;
  onToast(message: string): void;
  onEnd(): void;
  /** The app has signed out, and wants to start anew when the promise has ended. */
  restart(cleared: Promise<unknown>): void;
}

/** The app in one tab of a browser: everything but what is drawn. */
export class Tab {
  /** The last one on a pay button, while its page is in front. */
  tap?: Tap;
  /** The cart that was on screen when it was last paid for. */
  shown = '';
  /** Until the app has said how it ended. */
  lastSent?: SentOrder;
  /**
   * Set by `start`, so there is none before the first `open`. Each start makes a new one for the
   * new app's router.
   */
  pages!: Pages;
  private app?: ApplicationRef;
  /** Its scripts go with it. A sign-out only ends the app: what that still waits for comes. */
  private page?: symbol;
  /** Outlives a reload. */
  private history = new TabHistory('/');

  constructor(private readonly host: TabHost) {}

  get gateway(): Gateway {
    return this.host.gateway;
  }

  /**
   * Turns true only when `createApplication` is through, and is true already while the start-up
   * services still run. Between the end and the new start of a `restart` it is false.
   */
  get isOpen(): boolean {
    return this.app !== undefined;
  }

  async open(url: string): Promise<void> {
    this.history = new TabHistory(url);
    await this.load();
  }

  /**
   * The same history serves the new app, so it comes up at the address where the old one stood.
   */
  async reload(): Promise<void> {
    this.close();
    await this.load();
  }

  /** After a sign-out. */
  async restart(): Promise<void> {
    this.end();
    await this.start();
  }

  goBack(): void {
    this.history.back();
  }

  goForward(): void {
    this.history.forward();
  }

  /**
   * A new symbol is unlike each earlier one, so whatever was started for the page before stays
   * dead for good.
   */
  private async load(): Promise<void> {
    this.page = Symbol();
    await this.start();
  }

  private async start(): Promise<void> {
    const { browser, gateway } = this.host;
    // Captured now and compared later. Started under symbol A, `isAlive` turns false once a reload
    // has set B. After a `restart` the symbol is still A, so requests of the signed-out app can
    // still be answered.
    const { page } = this;
    const isAlive = () => this.page === page;
    const http = this.host.connect(isAlive);
    const toasts: Partial<ToastService> = {
      present: async (message) => this.host.onToast(message ?? ''),
      dismiss: async () => undefined,
    };
    // For the same token the later provider wins, so the replacements must stand after
    // `provideHttpClient` and `provideRouter`. The one route takes any address and draws nothing,
    // as Pages builds what belongs to a path. The two databases are separate instances, each bound
    // to the life of this page.
    const app = await createApplication({
      providers: [
        provideZonelessChangeDetection(),
        provideHttpClient(withInterceptors([apiInterceptor])),
        provideRouter([{ path: '**', children: [] }]),
        provideStore(ROOT_REDUCERS),
        provideEffects(...ROOT_EFFECTS, WalletPageEffects),
        { provide: LocationStrategy, useExisting: BrowserHistory },
        { provide: NavController, useExisting: PageStack },
        { provide: SessionStore, useExisting: StoreService },
        { provide: SessionTimers, useExisting: CronService },
        { provide: CartIdentity, useExisting: CartService },
        { provide: StartUp, useExisting: InitializeService },
        { provide: Reboot, useValue: { restart: this.host.restart } },

        { provide: HttpBackend, useValue: http },
        { provide: PlatformLocation, useValue: this.history },
        { provide: DOCUMENT, useValue: browser.documentOf(this) },
        { provide: BROWSER_LOCKS, useValue: browser.locksOf(this) },
        { provide: GatewayScripts, useValue: gateway },
        { provide: DbService, useFactory: () => mortal(new DbService(), isAlive) },
        { provide: SECOND_DB, useFactory: () => mortal(new DbService(), isAlive) },
        { provide: ToastService, useValue: toasts },
        { provide: StrellService, useValue: telemetry },
      ],
    });
    // Has to be set before the first `get` below, which throws without an app.
    this.app = app;
    this.tap = undefined;
    // Listens to the router before the start-up runs, so that no navigation set off there is
    // missed. A change of page forgets the tap, which counts only while its page is in front.
    this.pages = new Pages(app.injector, () => (this.tap = undefined));
    this.host.onStart();
    this.get(Actions).subscribe(({ type }) => trace('  ', type));
    const startUp = this.get(InitializeService);
    await startUp.initialize();
    startUp.postLoadinitialize();
  }

  get<T>(token: ProviderToken<T>): T {
    if (!this.app) throw new Error('This tab is closed');
    return this.app.injector.get(token);
  }

  /**
   * The page is declared dead first, so nothing that the ending sets off can reach the storage or
   * hear an answer any more. Closing twice does no harm to the app, as `end` returns when there is
   * none.
   */
  close(): void {
    this.page = undefined;
    this.gateway.forget();
    this.end();
    this.host.browser.close(this);
  }

  private end(): void {
    if (!this.app) return;
    // Told while the app still lives, so the host can read from it for the last time. After the
    // lines below, `get` throws.
    this.host.onEnd();
    this.app.destroy();
    this.app = undefined;
  }
}

/** Whoever asks it once its page has gone waits for ever. */
const mortal = (db: DbService, isAlive: () => boolean): DbService =>
  new Proxy(db, {
    // Asks for life when a method is fetched, so a call that has begun runs to its end. Methods
    // are bound to the real object, and their inner calls go past the proxy. On a dead page a
    // method gives a promise that never settles, which stops its caller without an error; plain
    // values are still handed out.
    get: (target, name) => {
      const value: unknown = Reflect.get(target, name, target);
      if (typeof value !== 'function') return value;
      return isAlive() ? value.bind(target) : () => new Promise(nothing);
    },
  });
