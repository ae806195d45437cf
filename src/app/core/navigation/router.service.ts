import { DOCUMENT, DestroyRef, Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import type { ActivatedRouteSnapshot, Data, NavigationExtras, ParamMap } from '@angular/router';
import { NavController } from '@ionic/angular';
import { ErrorService } from '../../analytics/error.service';
import { BACK_BUTTON_KEYS, BACK_BUTTON_PRIORITY } from '../constants/back-button';
import { PlatformService } from '../native/platform.service';
import { UserService } from '../session/user.service';
import { DbService } from '../storage/db.service';
import { STORAGE_KEYS } from '../storage/storage-keys';
import { isEmpty } from '../text/records';
import { ModalService } from '../ui/modal.service';
import { GlobalEventsService } from './global-events.service';
import { UrlNavigationType } from './navigation-target';
import type { NavigationTarget } from './navigation-target';
import { clickLink, outsideLinkKind } from './outside-link';
import { REFRESH_URL } from './refresh-page';
import { textParams } from './route-params';
import type { RouteParams } from './route-params';
import { ROUTES } from './routes';

type PathId = string | number;
type Extras = NavigationExtras;

const ADDRESS = ROUTES.ADDRESS.CHILDREN;
const SUPPORT = ROUTES.SUPPORT.CHILDREN;
const CLOSE_ACCOUNT = ROUTES.CLOSE_ACCOUNT.CHILDREN;

/** The one way between screens: a method a screen, so that no caller builds a path. */
@Injectable({ providedIn: 'root' })
export class RouterService {
  private readonly document = inject(DOCUMENT);
  private readonly destroyRef = inject(DestroyRef);
  private readonly router = inject(Router);
  private readonly navController = inject(NavController);
  private readonly globalEventsService = inject(GlobalEventsService);
  private readonly platformService = inject(PlatformService);
  private readonly userService = inject(UserService);
  private readonly modalService = inject(ModalService);
  private readonly dbService = inject(DbService);
  private readonly errorService = inject(ErrorService);

  private currentUrl = '/';
  private previousUrl?: string;
  /** The URL whose page has really opened: a refused or failed navigation leaves it behind. */
  private openedUrl?: string;
  private params: RouteParams = {};
  private queryParams: RouteParams = {};
  private snapshotData: Data = {};
  private isSessionInitiatedFromKarvell = false;

  constructor() {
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
    return this.getQueryParamMapFromActiveRoute().getAll(name).at(-1);
  }

  canExitApp(): boolean {
    return this.snapshotData['isExitPath'] === true;
  }

  // The URL of the current screen

  clearQueryParams(): Promise<boolean> {
    return this.updateQueryParametersInUrl({});
  }

  updateQueryParametersInUrl(params: RouteParams): Promise<boolean> {
    const url = this.router.parseUrl(this.router.url);
    url.queryParams = { ...params };
    return this.router.navigateByUrl(url);
  }

  /** Builds the page anew: a new instance with new requests. */
  async refreshCurrentRoute(): Promise<boolean> {
    const url = this.currentUrl;
    // A page that never opened has nothing to rebuild, and the one on screen may stay.
    if (url === this.openedUrl) {
      const isCleared = await this.navController.navigateForward(REFRESH_URL, {
        skipLocationChange: true,
        replaceUrl: true,
        animated: false,
      });
      if (!isCleared) return false;
    }
    return this.navController.navigateForward(url, { replaceUrl: true, animated: false });
  }

  // Home and catalogue

  goToHomePage(extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.HOME.PATH, extras);
  }

  goToCategoryListPage(extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.CATEGORY_LIST.PATH, extras);
  }

  goToCategoryDetailsPage(categoryId: PathId, extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.CATEGORY_DETAILS.PATH, extras, categoryId);
  }

  goToCollectionPage(collectionId: PathId, extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.COLLECTION.PATH, extras, collectionId);
  }

  goToProductDetailsPage(itemId: PathId, extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.PRODUCT_DETAILS.PATH, extras, itemId);
  }

  goToSearchExplorePage(extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.SEARCH_EXPLORE.PATH, extras);
  }

  goToSearchResultsPage(extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.SEARCH_RESULTS.PATH, extras);
  }

  goToSearchFeedbackPage(extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.SEARCH_NO_RESULT_FEEDBACK.PATH, extras);
  }

  goToAboutPage(extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.ABOUT.PATH, extras);
  }

  goToOnboardingPage(): Promise<boolean> {
    return this.go(ROUTES.ONBOARDING.PATH);
  }

  // Sign-in and account

  goToLoginPage(): Promise<boolean> {
    return this.go(ROUTES.LOGIN.PATH);
  }

  goToOtpVerificationPage(): Promise<boolean> {
    return this.go(`${ROUTES.LOGIN.PATH}/${ROUTES.LOGIN.CHILDREN.VERIFY.PATH}`);
  }

  goToAccountPage(): Promise<boolean> {
    return this.go(ROUTES.ACCOUNT.PATH);
  }

  gotToAccountEditPage(): Promise<boolean> {
    return this.go(`${ROUTES.ACCOUNT.PATH}/${ROUTES.ACCOUNT.CHILDREN.EDIT.PATH}`);
  }

  gotoEditBillingDetails(extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.BILLING_DETAILS.PATH, extras);
  }

  // Cart, offers, wallet and orders

  goToCartPage(extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.CART.PATH, extras);
  }

  goToOffersListPage(): Promise<boolean> {
    return this.go(ROUTES.OFFERS.PATH);
  }

  goToOffersDetailsPage(offerName: string): Promise<boolean> {
    return this.go(ROUTES.OFFERS_DETAILS.PATH, {}, offerName);
  }

  goToWalletPage(extras?: Extras): Promise<boolean> {
    return this.goSignedIn(ROUTES.WALLET.PATH, extras);
  }

  goToOrdersPage(extras?: Extras): Promise<boolean> {
    return this.goSignedIn(ROUTES.ORDERS.PATH, extras);
  }

  goToOrdersPageRoot(extras?: Extras): Promise<boolean> {
    return this.navController.navigateRoot(['/', ROUTES.ORDERS.PATH], extras);
  }

  goToUpcomingOrdersPage(extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.ORDERS.CHILDREN.UPCOMING.PATH, extras);
  }

  goToTransactionsPage(extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.TRANSACTIONS.PATH, extras);
  }

  goToDeliveryProofPage(extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.DELIVERY_PROOF.PATH, extras);
  }

  // Address

  goToAddressPage(extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.ADDRESS.PATH, extras);
  }

  goToAddressFormPage(extras?: Extras): Promise<boolean> {
    return this.goToAddress(ADDRESS.FORM.PATH, extras);
  }

  goToAddressChooseAddressTypePage(extras?: Extras): Promise<boolean> {
    return this.goToAddress(ADDRESS.CHOOSE_ADDRESS_TYPE.PATH, extras);
  }

  goToAddressSearchPage(extras?: Extras): Promise<boolean> {
    return this.goToAddress(ADDRESS.ADDRESS_SEARCH.PATH, extras);
  }

  goToAddressMapPage(extras?: Extras): Promise<boolean> {
    return this.goToAddress(ADDRESS.MAP.PATH, extras);
  }

  goToAddressMapCollectLatLngPage(extras?: Extras): Promise<boolean> {
    return this.goToAddress(ADDRESS.MAP_COLLECT_LATLNG.PATH, extras);
  }

  goToAddressMapEditPage(extras?: Extras): Promise<boolean> {
    return this.goToAddress(ADDRESS.MAP_EDIT.PATH, extras);
  }

  goToSocietySearchPage(extras?: Extras): Promise<boolean> {
    return this.goToAddress(ADDRESS.SOCIETY_SEARCH.PATH, extras);
  }

  goToTowerDetailSearchPage(extras?: Extras): Promise<boolean> {
    return this.goToAddress(ADDRESS.TOWER_DETAILS_SEARCH.PATH, extras);
  }

  goToFlatDetailSearchPage(extras?: Extras): Promise<boolean> {
    return this.goToAddress(ADDRESS.FLAT_DETAILS_SEARCH.PATH, extras);
  }

  goToFloorDetailSearchPage(extras?: Extras): Promise<boolean> {
    return this.goToAddress(ADDRESS.FLOOR_DETAILS_SEARCH.PATH, extras);
  }

  goToLandmarkSearchPage(extras?: Extras): Promise<boolean> {
    return this.goToAddress(ADDRESS.LANDMARK_SEARCH.PATH, extras);
  }

  goToDeliveryInstructionsPage(extras?: Extras): Promise<boolean> {
    return this.goToAddress(ADDRESS.DELIVERY_INSTRUCTIONS.PATH, extras);
  }

  gotoCreateDeliveryInstructionV2(extras?: Extras): Promise<boolean> {
    return this.goToAddress(ADDRESS.DELIVERY_INSTRUCTIONS_V2.PATH, extras);
  }

  goToReasonToCollectLatlong(): Promise<boolean> {
    return this.goToAddress(ADDRESS.REASON_TO_COLLECT_LATLONG.PATH, { replaceUrl: true });
  }

  // Support

  goToSupportPage(extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.SUPPORT.PATH, atSupportBanner(extras));
  }

  gotoSupportPageRoot(extras?: Extras): Promise<boolean> {
    return this.navController.navigateRoot(['/', ROUTES.SUPPORT.PATH], atSupportBanner(extras));
  }

  goToSelfServePage(extras: Extras | undefined, id: PathId): Promise<boolean> {
    return this.goToSupport(SUPPORT.SELF_SERVE.PATH, extras, id);
  }

  goToImageUploadPage(extras?: Extras): Promise<boolean> {
    return this.goToSupport(`${SUPPORT.SELF_SERVE.PATH}/${SUPPORT.IMAGE_UPLOAD.PATH}`, extras);
  }

  /** The delivery photo question has no screen of its own: the photo step follows it. */
  goToPodPage(extras?: Extras): Promise<boolean> {
    return this.goToImageUploadPage(extras);
  }

  goToIssueTypeSelectionPage(extras: Extras | undefined, date: PathId): Promise<boolean> {
    return this.goToSupport(`${SUPPORT.SELF_SERVE.PATH}/${SUPPORT.ISSUE_TYPES.PATH}`, extras, date);
  }

  goToFaqPage(extras: Extras | undefined, id: PathId): Promise<boolean> {
    return this.goToSupport(SUPPORT.FAQ.PATH, extras, id);
  }

  goToFaqL2SupportPage(extras: Extras | undefined, id: PathId): Promise<boolean> {
    return this.goToFaqPath(SUPPORT.FAQ.CHILDREN.FAQ_L2.PATH, extras, id);
  }

  goToFaqL4SupportPage(
    extras: Extras | undefined,
    id: PathId,
    couponCode: string,
  ): Promise<boolean> {
    return this.goToFaqPath(SUPPORT.FAQ.CHILDREN.FAQ_L4.PATH, extras, id, couponCode);
  }

  goToFaqExitState(extras?: Extras): Promise<boolean> {
    return this.goToSupport(SUPPORT.FAQ_EXIT_STATE.PATH, extras);
  }

  goToReferrerFaqSupportPage(): Promise<boolean> {
    return this.goToFaqPath(SUPPORT.FAQ.CHILDREN.FAQ_REFERRER.PATH);
  }

  goToRefereeFaqSupportPage(): Promise<boolean> {
    return this.goToFaqPath(SUPPORT.FAQ.CHILDREN.FAQ_REFEREE.PATH);
  }

  // Complaints and account closure

  goToComplaintsPage(extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.COMPLAINTS.PATH, extras);
  }

  /** A single complaint has no screen of its own: the list shows it. */
  goToComplaintsDetailsPage(extras?: Extras, _id?: PathId): Promise<boolean> {
    return this.goToComplaintsPage(extras);
  }

  goToComplaintFeedbackPage(extras?: Extras): Promise<boolean> {
    return this.goToComplaintsPage(extras);
  }

  goToComplaintRefundDetailsPage(extras?: Extras): Promise<boolean> {
    const { REFUND_DETAILS } = ROUTES.COMPLAINTS.CHILDREN;
    return this.go(`${ROUTES.COMPLAINTS.PATH}/${REFUND_DETAILS.PATH}`, extras);
  }

  gotoCloseAccountPage(extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.CLOSE_ACCOUNT.PATH, extras);
  }

  gotoCloseAccountFormPage(extras?: Extras): Promise<boolean> {
    return this.go(`${ROUTES.CLOSE_ACCOUNT.PATH}/${CLOSE_ACCOUNT.FORM.PATH}`, extras);
  }

  gotoSelectCloseAccountIssueSelectionPage(): Promise<boolean> {
    return this.go(`${ROUTES.CLOSE_ACCOUNT.PATH}/${CLOSE_ACCOUNT.SELECT_ISSUE.PATH}`);
  }

  gotoCloseAccountRefundProcess(extras?: Extras): Promise<boolean> {
    return this.go(`${ROUTES.CLOSE_ACCOUNT.PATH}/${CLOSE_ACCOUNT.REFUND_PROCESS.PATH}`, extras);
  }

  // Referral

  goToReferPage(extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.REFER.PATH, extras);
  }

  goToRefereeGiftClaimPage(extras?: Extras): Promise<boolean> {
    return this.go(`${ROUTES.REFER.PATH}/${ROUTES.REFER.CHILDREN.REFEREE_CLAIM.PATH}`, extras);
  }

  // Links and targets

  /** Opens a link of the app; its own query values win over those of the extras. */
  goToUrl(url: string, extras: Extras = {}): Promise<boolean> {
    const [path = '', ...query] = url.split('?');
    try {
      const target = this.router.parseUrl(`/${path.replace(/^\/+/, '')}`);
      target.queryParams = {
        ...extras.queryParams,
        ...Object.fromEntries(new URLSearchParams(query.join('?'))),
      };
      return this.router.navigateByUrl(target, extras);
    } catch (error) {
      this.errorService.logSentryError(error, {
        message: 'Unreadable app link',
        context: { url },
      });
      return this.goToHomePage();
    }
  }

  /** A target of the kind that is already on screen is ignored. */
  navigateToTarget(target?: NavigationTarget | null): void {
    const type = target?.type;
    if (!type || pathOf(this.currentUrl).includes(type)) return;
    const { targetId = '', queryParams = {}, replaceUrl = false } = target.data ?? {};
    const screens: Record<string, () => Promise<boolean>> = {
      pdp: () => this.goToProductDetailsPage(targetId, { queryParams }),
      searchResults: () => this.goToSearchResultsPage({ queryParams }),
      'category-detail': () => this.goToCategoryDetailsPage(targetId, { queryParams }),
      profile: () => this.goToAccountPage(),
      collection: () => this.goToCollectionPage(targetId, { queryParams }),
      'category-list': () => this.goToCategoryListPage({ queryParams }),
      home: () => this.goToHomePage({ queryParams }),
      wallet: () => this.goToWalletPage({ queryParams }),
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
    if (Object.hasOwn(screens, type)) void screens[type]?.();
  }

  navigateUrlByType(url: string, type: string | undefined, extras?: Extras): void {
    if (type === UrlNavigationType.EXTERNAL) this.openExternalUrl(url);
    if (type === UrlNavigationType.INTERNAL) void this.goToUrl(url, extras);
    if (type === UrlNavigationType.IN_APP) this.openInAppBrowser(url);
  }

  openExternalUrl(url: string): void {
    const kind = outsideLinkKind(url);
    if (kind === 'app') clickLink(this.document, url);
    if (kind === 'web') void this.openWebPage(url, false);
  }

  openInAppBrowser(url: string): void {
    if (outsideLinkKind(url) === 'web') void this.openWebPage(url, true);
    else this.openExternalUrl(url);
  }

  /** Opens a link that another app handles. */
  openIntentUrl(url: string): void {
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
    this.removeSessionInitiatedFromKarvell();
    this.openExternalUrl('karvell://');
  }

  // Back and first screen

  async goBack(): Promise<void> {
    const isPopped = await this.navController.pop().catch(() => false);
    if (!isPopped) await this.goToHomePage();
  }

  handleBackButtonClick(): void {
    if (this.modalService.isModalOpened()) {
      this.modalService.closeModal();
    } else if (this.canExitApp()) {
      if (this.isSessionInitiatedFromKarvell) this.openKarvellApp();
      else this.platformService.exitApp();
    } else if (this.isHomeNext()) {
      void this.goToHomePage({ replaceUrl: true });
    } else {
      void this.goBack();
    }
  }

  /** Opens what was interrupted before; a link that waited for the customer comes second. */
  async handleUserFirstLoadFlow(goHome = false, extras: Extras = {}): Promise<void> {
    const paymentUrl = await this.dbService.getData(STORAGE_KEYS.RAZORPAY_ONGOING_PAYMENT_URL);
    if (isText(paymentUrl) && this.platformService.isAndroid()) {
      await this.dbService.removeData(STORAGE_KEYS.RAZORPAY_ONGOING_PAYMENT_URL);
      void this.goToUrl(paymentUrl);
      return;
    }
    const deepLink = await this.dbService.getData(STORAGE_KEYS.DEFERRED_DEEP_LINK_URL);
    if (isText(deepLink)) {
      await this.dbService.removeData(STORAGE_KEYS.DEFERRED_DEEP_LINK_URL);
      void this.goToUrl(deepLink, extras);
      return;
    }
    if (goHome) void this.goToHomePage();
  }

  private async listen(): Promise<void> {
    await this.platformService.isPlatformReady();
    if (this.destroyRef.destroyed) return;
    this.globalEventsService.addBackButtonEvent(
      BACK_BUTTON_KEYS.ROUTER_SERVICE,
      () => this.handleBackButtonClick(),
      BACK_BUTTON_PRIORITY.PRIORITY_1000,
    );
    this.currentUrl = this.router.url;
    this.globalEventsService.routeUrl$
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((url) => {
        this.previousUrl = this.currentUrl;
        this.currentUrl = url;
      });
    this.globalEventsService.snapshotOnNavigationEnd$
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((route) => this.readRoute(route));
  }

  private readRoute(route: ActivatedRouteSnapshot): void {
    this.openedUrl = this.currentUrl;
    this.params = textParams(route.params);
    this.queryParams = textParams(route.queryParams);
    this.snapshotData = route.data;
  }

  /** Whether the page before this one is no place to go back to. */
  private isHomeNext(): boolean {
    const { currentUrl, previousUrl } = this;
    const isHome = currentUrl.includes('home');
    return (
      !previousUrl ||
      (/wallet|cart/.test(previousUrl) && currentUrl.includes('orders')) ||
      (!isHome && (previousUrl.replaceAll('*', '') === '/' || currentUrl === previousUrl)) ||
      (currentUrl.includes('search/results') && isEmpty(this.queryParams))
    );
  }

  private goToAddress(path: string, extras?: Extras): Promise<boolean> {
    return this.go(`${ROUTES.ADDRESS.PATH}/${path}`, extras);
  }

  private goToSupport(path: string, extras?: Extras, ...ids: PathId[]): Promise<boolean> {
    return this.go(`${ROUTES.SUPPORT.PATH}/${path}`, extras, ...ids);
  }

  private goToFaqPath(path: string, extras?: Extras, ...ids: PathId[]): Promise<boolean> {
    return this.goToSupport(`${SUPPORT.FAQ.PATH}/${path}`, extras, ...ids);
  }

  private goSignedIn(path: string, extras?: Extras): Promise<boolean> {
    return this.userService.getIsAnonymousUser() ? this.goToLoginPage() : this.go(path, extras);
  }

  /** Each id becomes one encoded segment; a browser would resolve dots as steps up. */
  private async go(path: string, extras?: Extras, ...ids: PathId[]): Promise<boolean> {
    const segments = ids.map(String);
    if (segments.some((segment) => ['', '.', '..'].includes(segment))) return false;
    const [fixedPath = ''] = path.split('/:');
    return this.router.navigate(['/', ...fixedPath.split('/'), ...segments], extras);
  }

  private async openWebPage(url: string, inApp: boolean): Promise<void> {
    if (!this.platformService.isDeviceBuild()) {
      this.document.defaultView?.open(url, '_blank', 'noopener,noreferrer');
      return;
    }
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

function atSupportBanner(extras: Extras = {}): Extras {
  return { ...extras, state: { scrollId: 'supportBanner', ...extras.state } };
}

function pathOf(url: string): string {
  return url.split('?')[0] ?? '';
}

function isText(value: unknown): value is string {
  return typeof value === 'string' && value !== '';
}
