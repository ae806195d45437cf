/*
 * Follows the open screen and turns links, typed targets and back presses into navigation. Once
 * the platform is ready, two event streams feed one shared state: the URL stream moves currentUrl
 * and previousUrl when a navigation starts, and the end-of-navigation snapshot fills openedUrl,
 * the parameters and the route data. The back button logic and the refresh decide from that state,
 * so both streams have to keep running in that order. Screens are opened through the inherited
 * methods or the Angular router, while outside links go to a clicked link, a browser tab or the
 * in-app browser plugin.
 */
import { DOCUMENT, DestroyRef, Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { ActivatedRouteSnapshot, Data, NavigationExtras, ParamMap } from '@angular/router';
import { ErrorService } from '../analytics/error.service';
import { BACK_BUTTON_KEYS, BACK_BUTTON_PRIORITY } from '../constants/back-button';
import { PlatformService } from '../native/platform.service';
import { DbService } from '../storage/db.service';
import { STORAGE_KEYS } from '../storage/storage-keys';
import { isEmpty } from '../text/records';
import { ModalService } from '../ui/modal.service';
import { GlobalEventsService } from './global-events.service';
import { UrlNavigationType } from './navigation-target';
import type { NavigationTarget } from './navigation-target';
import { clickLink, outsideLinkKind } from './outside-link';
import { PageInFront, pathOf } from './page-in-front';
import { REFRESH_URL } from './refresh-page';
import { textParams } from './route-params';
import type { RouteParams } from './route-params';
import { ScreenNavigation } from './screen-navigation';

/**
 * Time added after a finished step back during which further taps still count as that step.
 */
const SLIDE_MS = 400;

/** The one way between screens, out of the app, and back. */
@Injectable({ providedIn: 'root' })
export class RouterService extends ScreenNavigation {
  private readonly document = inject(DOCUMENT);
  private readonly destroyRef = inject(DestroyRef);
  private readonly globalEventsService = inject(GlobalEventsService);
  private readonly platformService = inject(PlatformService);
  private readonly modalService = inject(ModalService);
  private readonly dbService = inject(DbService);
  private readonly errorService = inject(ErrorService);
  private readonly pageInFront = inject(PageInFront);

  private currentUrl = '/';
  /**
   * Undefined until a second URL arrives, which isHomeNext reads as having nowhere to go back to.
   */
  private previousUrl?: string;
  /** The URL whose page has really opened: a refused or failed navigation leaves it behind. */
  private openedUrl?: string;
  private params: RouteParams = {};
  private queryParams: RouteParams = {};
  private snapshotData: Data = {};
  /**
   * Decides whether leaving the app from an exit screen opens the other app or simply exits.
   */
  private isSessionInitiatedFromKarvell = false;
  private stepBack?: Promise<void>;

  constructor() {
    super();
    // Not awaited: until the platform is ready the getters return their initial values.
    void this.listen();
  }

  // Where the customer is

  getCurrentUrl(): string {
    return this.currentUrl;
  }

  getPreviousUrl(): string | undefined {
    return this.previousUrl;
  }

  getParams(): RouteParams {
    return this.params;
  }

  getQueryParams(): RouteParams {
    return this.queryParams;
  }

  getQueryParamMapFromActiveRoute(): ParamMap {
    return this.router.routerState.snapshot.root.queryParamMap;
  }

  getQueryParamFromActiveRoute(name: string): string | undefined {
    // The last of repeated values wins: for `?a=1&a=2` the name `a` gives '2'. A missing name
    // gives an empty list and so undefined.
    return this.getQueryParamMapFromActiveRoute().getAll(name).at(-1);
  }

  canExitApp(): boolean {
    // Only a literal true counts, so the empty data before the first finished navigation means no
    // exit.
    return this.snapshotData['isExitPath'] === true;
  }

  // The URL of the current screen

  clearQueryParams(): Promise<boolean> {
    return this.updateQueryParametersInUrl({});
  }

  updateQueryParametersInUrl(
    params: RouteParams,
    extras?: Pick<NavigationExtras, 'replaceUrl'>,
  ): Promise<boolean> {
    const url = this.router.parseUrl(this.router.url);
    // Replaces the whole query instead of merging: on `/x?a=1`, passing `{ b: '2' }` leads to
    // `/x?b=2`. The path stays as it was.
    url.queryParams = { ...params };
    return this.router.navigateByUrl(url, extras);
  }

  /** Builds the page anew: a new instance with new requests. */
  async refreshCurrentRoute(): Promise<boolean> {
    // Kept in a local because currentUrl can change while the first navigation is awaited.
    const url = this.currentUrl;
    if (url === REFRESH_URL) return false;
    // A page that never opened has nothing to rebuild, and the one on screen stays below it.
    if (url !== this.openedUrl) return this.router.navigateByUrl(url);
    const extras = { replaceUrl: true, animated: false };
    // The detour through another page makes the router drop the current one; going straight to the
    // same URL would not rebuild it. The address is left alone, and both steps replace the history
    // entry, so back does not lead to the detour.
    const isCleared = await this.navController.navigateForward(REFRESH_URL, {
      ...extras,
      skipLocationChange: true,
    });
    // If the detour is refused, the second step is not tried and the result is false.
    return isCleared && this.navController.navigateForward(url, extras);
  }

  // Links and targets

  /** Opens a link of the app; its own query values win over those of the extras. */
  goToUrl(url: string, extras: NavigationExtras = {}): Promise<boolean> {
    // Only the first question mark separates path and query. For `a?b=1?c=2` the rest is joined
    // again, so `b` gets the value `1?c=2`.
    const [path = '', ...query] = url.split('?');
    const target = this.router.parseUrl(`/${path.replace(/^\/+/, '')}`);
    // The query has to be merged into the tree here, because navigateByUrl does not apply
    // queryParams from its extras. With `a=1` in the URL and `a=2` in the extras, `a` ends up as
    // 1.
    target.queryParams = {
      ...textParams(extras.queryParams ?? {}),
      ...Object.fromEntries(new URLSearchParams(query.join('?'))),
    };
    return this.router.navigateByUrl(target, extras);
  }

  /** A target of the kind that is already on screen is ignored; false when nothing opens. */
  navigateToTarget(target?: NavigationTarget | null): boolean {
    const type = target?.type;
    if (!type || this.pageInFront.path().includes(type)) return false;
    const { queryParams = {}, replaceUrl = false } = target.data ?? {};
    // The server writes null for what a target lacks.
    const targetId = target.data?.targetId ?? '';
    // Each entry is a function, so building the table opens nothing; only the chosen one runs.
    const screens: Record<string, () => Promise<boolean>> = {
      pdp: () => this.goToProductDetailsPage(targetId, { queryParams }),
      searchResults: () => this.goToSearchResultsPage({ queryParams }),
      'category-detail': () => this.goToCategoryDetailsPage(targetId, { queryParams }),
      profile: () => this.goToAccountPage(),
      collection: () => this.goToCollectionPage(targetId, { queryParams }),
      'category-list': () => this.goToCategoryListPage({ queryParams }),
      home: () => this.goToHomePage({ queryParams }),
      wallet: () => this.goToWalletPage({ queryParams }),
      // The one target that passes replaceUrl on.
      orders: () => this.goToOrdersPage({ queryParams, replaceUrl }),
      whatIsNew: () => this.goToAboutPage(),
      addressMap: () => this.goToAddressMapPage({ queryParams: { address_flow: 'create' } }),
      profileEdit: () => this.gotToAccountEditPage(),
      support: () => this.goToSupportPage(),
      onboarding: () => this.goToOnboardingPage(),
      transactions: () => this.goToTransactionsPage(),
      refer: () => this.goToReferPage(),
      referrer_faq: () => this.goToReferrerFaqSupportPage(),
      referee_faq: () => this.goToRefereeFaqSupportPage(),
    };
    // Looks at own keys only: a type such as 'constructor' would otherwise find an inherited
    // member of the object.
    if (!Object.hasOwn(screens, type)) return false;
    // Started without waiting, so the true below says that a navigation was begun, not how it
    // ended.
    void screens[type]?.();
    return true;
  }

  /**
   * An undefined or unknown type does nothing. The extras matter only for internal URLs.
   */
  navigateUrlByType(url: string, type: string | undefined, extras?: NavigationExtras): void {
    if (type === UrlNavigationType.EXTERNAL) this.openExternalUrl(url);
    if (type === UrlNavigationType.INTERNAL) void this.goToUrl(url, extras);
    if (type === UrlNavigationType.IN_APP) this.openInAppBrowser(url);
  }

  /**
   * A link that is neither of the two kinds is dropped silently.
   */
  openExternalUrl(url: string): void {
    const kind = outsideLinkKind(url);
    if (kind === 'app') clickLink(this.document, url);
    if (kind === 'web') void this.openWebPage(url, false);
  }

  openInAppBrowser(url: string): void {
    // Links that are not web pages fall back to openExternalUrl, which clicks those of kind 'app'.
    if (outsideLinkKind(url) === 'web') void this.openWebPage(url, true);
    else this.openExternalUrl(url);
  }

  /** Opens a link that another app handles. */
  openIntentUrl(url: string): void {
    // On iOS web links are clicked as well, instead of going through the browser plugin.
    if (this.platformService.isIOS() && outsideLinkKind(url)) clickLink(this.document, url);
    else this.openExternalUrl(url);
  }

  setSessionInitiatedFromKarvell(): void {
    this.isSessionInitiatedFromKarvell = true;
  }

  removeSessionInitiatedFromKarvell(): void {
    this.isSessionInitiatedFromKarvell = false;
  }

  openKarvellApp(): void {
    // Cleared before leaving, so that a later back press on an exit screen exits normally.
    this.removeSessionInitiatedFromKarvell();
    this.openExternalUrl('karvell://');
  }

  // Back and first screen

  /** A second tap while the page slides away means the same step. */
  goBack(): Promise<void> {
    // The first tap stores its promise and later taps get the same one. The field is emptied 400
    // ms after the step settles, even if it failed: a pop that takes 300 ms absorbs taps for about
    // 700 ms.
    this.stepBack ??= this.leavePage().finally(() =>
      setTimeout(() => (this.stepBack = undefined), SLIDE_MS),
    );
    return this.stepBack;
  }

  private async leavePage(): Promise<void> {
    // A rejected pop is treated like an empty stack: both lead home, replacing the current entry.
    const isPopped = await this.navController.pop().catch(() => false);
    if (!isPopped) await this.goToHomePage({ replaceUrl: true });
  }

  /**
   * What began at the page is finished: no way back leads there, nor to what came after it.
   * The next page is to be opened with `replaceUrl`.
   */
  async finishFrom(path: string): Promise<void> {
    await this.browserHistory.returnTo(path);
    // The direction applies to the next navigation, so it is set after the step back; set earlier,
    // that step could use it up.
    this.navController.setDirection('root');
  }

  /**
   * One press does one thing, and the order matters: an open modal is closed before the screen
   * below it is considered, and an exit screen wins over the rules for going home.
   */
  handleBackButtonClick(): void {
    if (this.modalService.isModalOpened()) {
      this.modalService.closeModal();
    } else if (this.canExitApp()) {
      if (this.isSessionInitiatedFromKarvell) this.openKarvellApp();
      else void this.platformService.exitApp();
    } else if (this.isHomeNext()) {
      void this.goToHomePage({ replaceUrl: true });
    } else {
      void this.goBack();
    }
  }

  /** Opens what was interrupted before; a link that waited for the customer comes second. */
  async handleUserFirstLoadFlow(goHome = false, extras: NavigationExtras = {}): Promise<void> {
    const paymentUrl = await this.dbService.getData(STORAGE_KEYS.RAZORPAY_ONGOING_PAYMENT_URL);
    // Elsewhere than on Android a stored payment URL stays where it is and the deep link gets its
    // turn.
    if (isText(paymentUrl) && this.platformService.isAndroid()) {
      // Removed before opening, so the next start does not open it again. A deep link stored at
      // the same time waits for a later call.
      await this.dbService.removeData(STORAGE_KEYS.RAZORPAY_ONGOING_PAYMENT_URL);
      void this.goToUrl(paymentUrl);
      return;
    }
    const deepLink = await this.dbService.getData(STORAGE_KEYS.DEFERRED_DEEPLINK_URL);
    if (isText(deepLink)) {
      await this.dbService.removeData(STORAGE_KEYS.DEFERRED_DEEPLINK_URL);
      void this.goToUrl(deepLink, extras);
      return;
    }
    if (goHome) void this.goToHomePage(extras);
  }

  private async listen(): Promise<void> {
    await this.platformService.isPlatformReady();
    // The service may have been destroyed during the wait, and the back button handler would then
    // point to a dead instance.
    if (this.destroyRef.destroyed) return;
    this.globalEventsService.addBackButtonEvent(
      BACK_BUTTON_KEYS.ROUTER_SERVICE,
      () => this.handleBackButtonClick(),
      BACK_BUTTON_PRIORITY.PRIORITY_1000,
    );
    // Catches up with navigation that happened before the platform was ready.
    this.currentUrl = this.router.url;
    this.globalEventsService.routeUrl$
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((url) => {
        // A link tapped twice is under way already, and still comes from the page before.
        if (url === this.currentUrl && url !== this.openedUrl) return;
        // Going from `/a` to `/b` leaves `/a` here, and a repeated `/b` still under way is skipped
        // above. Once `/b` has opened, another `/b` makes both URLs equal, which isHomeNext checks
        // for.
        this.previousUrl = this.currentUrl;
        this.currentUrl = url;
      });
    this.globalEventsService.snapshotOnNavigationEnd$
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((route) => this.readRoute(route));
  }

  private readRoute(route: ActivatedRouteSnapshot): void {
    // Relies on the URL of this navigation having reached currentUrl before its end is reported.
    this.openedUrl = this.currentUrl;
    this.params = textParams(route.params);
    this.queryParams = textParams(route.queryParams);
    this.snapshotData = route.data;
  }

  /** Whether the page before this one is no place to go back to. */
  private isHomeNext(): boolean {
    // Home comes next without a previous URL, on orders reached from wallet or cart, on a search
    // result page without a query, or on a screen other than home whose previous URL is the root
    // or itself. For example, `/cart` followed by `/orders` gives true, so back does not return to
    // the cart.
    const { currentUrl, previousUrl } = this;
    const path = pathOf(currentUrl);
    const isHome = path.includes('home');
    return (
      !previousUrl ||
      (/wallet|cart/.test(pathOf(previousUrl)) && path.includes('orders')) ||
      (!isHome && (previousUrl.replaceAll('*', '') === '/' || currentUrl === previousUrl)) ||
      (path.includes('search/results') && isEmpty(this.queryParams))
    );
  }

  private async openWebPage(url: string, inApp: boolean): Promise<void> {
    // Outside a device build a new browser tab stands in for the plugin.
    if (!this.platformService.isDeviceBuild()) {
      this.document.defaultView?.open(url, '_blank', 'noopener,noreferrer');
      return;
    }
    // Callers do not await this method, so a failed plugin import or a failed opening is logged
    // here instead of becoming an unhandled rejection.
    try {
      const { DefaultWebViewOptions, InAppBrowser } = await import('@capacitor/inappbrowser');
      const options = { ...DefaultWebViewOptions, showURL: !this.platformService.isIOS() };
      if (inApp) await InAppBrowser.openInWebView({ url, options });
      else await InAppBrowser.openInExternalBrowser({ url });
    } catch (error) {
      this.errorService.logSentryError(error, { message: 'Browser error', context: { url } });
    }
  }
}

/**
 * Stored values have an unknown type; an empty string counts as nothing stored.
 */
function isText(value: unknown): value is string {
  return typeof value === 'string' && value !== '';
}
