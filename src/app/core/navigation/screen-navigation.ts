/*
 * Gives each screen a method that turns route constants, ids and extras into a navigation, as the
 * base class of the router service. Section helpers put the parent path in front, the sign-in
 * helper may choose the login page instead, and the calls then meet in `go`, which checks the ids,
 * steps back in browser history where needed and asks the Angular router. The two methods ending
 * in `Root` are the exception: they call the Ionic controller directly. The promises resolve to a
 * boolean, so a refused navigation shows as false and not as an error.
 */
import { inject } from '@angular/core';
import { Router } from '@angular/router';
import type { NavigationExtras as Extras } from '@angular/router';
import { NavController } from '@ionic/angular';
import { UserService } from '../session/user.service';
import { BrowserHistory } from './browser-history';
import { ROUTES } from './routes';

/**
 * Numbers are allowed for convenience; `go` turns them into strings before checking them.
 */
type PathId = string | number;

/**
 * The child paths used from these three groups are relative: the parent path has to be put in
 * front before they reach `go`.
 */
const ADDRESS = ROUTES.ADDRESS.CHILDREN;
const SUPPORT = ROUTES.SUPPORT.CHILDREN;
const CLOSE_ACCOUNT = ROUTES.CLOSE_ACCOUNT.CHILDREN;

/** A method a screen, so that no caller builds a path. */
export abstract class ScreenNavigation {
  /**
   * Protected, because the subclass navigates by whole URLs and handles back steps with the same
   * instances.
   */
  protected readonly router = inject(Router);
  protected readonly navController = inject(NavController);
  protected readonly browserHistory = inject(BrowserHistory);
  private readonly userService = inject(UserService);

  // Home and catalogue

  goToHomePage(extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.HOME.PATH, extras);
  }

  goToCategoryListPage(extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.CATEGORY_LIST.PATH, extras);
  }

  goToCategoryDetailsPage(categoryId: PathId, extras?: Extras): Promise<boolean> {
    // Ids come after the extras because `go` collects them as rest arguments, in the order of the
    // URL.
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

  goToLoginPage(extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.LOGIN.PATH, extras);
  }

  goToOtpVerificationPage(): Promise<boolean> {
    return this.go(`${ROUTES.LOGIN.PATH}/${ROUTES.LOGIN.CHILDREN.VERIFY.PATH}`);
  }

  goToAccountPage(extras?: Extras): Promise<boolean> {
    return this.go(ROUTES.ACCOUNT.PATH, extras);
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
    // The empty extras only fill the position before the id. A name containing a slash stays one
    // segment: `a/b` is written as `a%2Fb`.
    return this.go(ROUTES.OFFERS_DETAILS.PATH, {}, offerName);
  }

  goToWalletPage(extras?: Extras): Promise<boolean> {
    // Anonymous users land on the login page instead; see goSignedIn.
    return this.goSignedIn(ROUTES.WALLET.PATH, extras);
  }

  goToOrdersPage(extras?: Extras): Promise<boolean> {
    return this.goSignedIn(ROUTES.ORDERS.PATH, extras);
  }

  goToOrdersPageRoot(extras?: Extras): Promise<boolean> {
    // Makes orders the bottom of the Ionic stack, so earlier pages are dropped. This path passes
    // neither goSignedIn nor `go`: there is no switch to the login page and no step back in
    // browser history.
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
    // The map's mode is left to the caller: the target table, for one, passes `address_flow` in
    // the query.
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
    // The replacement is fixed here and not left to the caller: the page that asked for the reason
    // leaves the history, and back does not return to it.
    return this.goToAddress(ADDRESS.REASON_TO_COLLECT_LATLONG.PATH, { replaceUrl: true });
  }

  // Support

  goToSupportPage(extras?: Extras): Promise<boolean> {
    // The banner is added to the navigation state, not to the URL, so the address stays plain.
    return this.go(ROUTES.SUPPORT.PATH, atSupportBanner(extras));
  }

  gotoSupportPageRoot(extras?: Extras): Promise<boolean> {
    // Like goToOrdersPageRoot, this drops the earlier pages, but it keeps the banner state.
    return this.navController.navigateRoot(['/', ROUTES.SUPPORT.PATH], atSupportBanner(extras));
  }

  /**
   * The id is required, so the extras come first and have to be passed even when undefined.
   */
  goToSelfServePage(extras: Extras | undefined, id: PathId): Promise<boolean> {
    return this.goToSupport(SUPPORT.SELF_SERVE.PATH, extras, id);
  }

  goToImageUploadPage(extras?: Extras): Promise<boolean> {
    // The upload step sits directly below the self-serve path, without an id in between.
    return this.goToSupport(`${SUPPORT.SELF_SERVE.PATH}/${SUPPORT.IMAGE_UPLOAD.PATH}`, extras);
  }

  /** The delivery photo question has no screen of its own: the photo step follows it. */
  goToPodPage(extras?: Extras): Promise<boolean> {
    return this.goToImageUploadPage(extras);
  }

  goToIssueTypeSelectionPage(extras: Extras | undefined, date: PathId): Promise<boolean> {
    // The date becomes the last segment of the URL, so it has to meet the same rules as an id: an
    // empty string makes the call return false.
    return this.goToSupport(`${SUPPORT.SELF_SERVE.PATH}/${SUPPORT.ISSUE_TYPES.PATH}`, extras, date);
  }

  goToFaqPage(extras: Extras | undefined, id: PathId): Promise<boolean> {
    return this.goToSupport(SUPPORT.FAQ.PATH, extras, id);
  }

  goToFaqL2SupportPage(extras: Extras | undefined, id: PathId): Promise<boolean> {
    return this.goToFaqPath(SUPPORT.FAQ.CHILDREN.FAQ_L2.PATH, extras, id);
  }

  /** A question opened from a list of questions has no coupon. */
  goToFaqL4SupportPage(
    extras: Extras | undefined,
    id: PathId,
    couponCode?: string,
  ): Promise<boolean> {
    // With id 7 and coupon `SAVE` the URL ends in `/7/SAVE`, without a coupon in `/7`. An empty
    // coupon is left out too, since `go` would refuse an empty segment.
    const ids = couponCode ? [id, couponCode] : [id];
    return this.goToFaqPath(SUPPORT.FAQ.CHILDREN.FAQ_L4.PATH, extras, ...ids);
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
    // Opens the same list as goToComplaintsPage, so the caller's extras are what can tell the two
    // apart.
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
    // Closure pages join parent and child by hand, as there is no section helper for them; a new
    // step needs the same prefix.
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

  /**
   * Takes no ids, unlike the support helper: address pages get their input through the extras.
   */
  private goToAddress(path: string, extras?: Extras): Promise<boolean> {
    return this.go(`${ROUTES.ADDRESS.PATH}/${path}`, extras);
  }

  /**
   * Ids travel apart from the path, because `go` splits the path at slashes and cuts it at the
   * first parameter, while an id must stay whole.
   */
  private goToSupport(path: string, extras?: Extras, ...ids: PathId[]): Promise<boolean> {
    return this.go(`${ROUTES.SUPPORT.PATH}/${path}`, extras, ...ids);
  }

  private goToFaqPath(path: string, extras?: Extras, ...ids: PathId[]): Promise<boolean> {
    // Adds the question prefix, and goToSupport then adds its own, so the path given here starts
    // below both.
    return this.goToSupport(`${SUPPORT.FAQ.PATH}/${path}`, extras, ...ids);
  }

  private goSignedIn(path: string, extras?: Extras): Promise<boolean> {
    // The extras belong to the intended page and are not passed to the login page. The result is
    // then that of opening the login page, so true does not prove that the requested page opened.
    return this.userService.getIsAnonymousUser() ? this.goToLoginPage() : this.go(path, extras);
  }

  /** Each id becomes one encoded segment; a browser would resolve dots as steps up. */
  private async go(path: string, extras?: Extras, ...ids: PathId[]): Promise<boolean> {
    const segments = ids.map(String);
    // Refused before anything starts: a target without an id arrives as an empty string and yields
    // false. The number 0 becomes '0' and passes.
    if (segments.some((segment) => ['', '.', '..'].includes(segment))) return false;
    // Cuts a route pattern at its first parameter: `item/:id` with id 12 becomes `item`, and the
    // commands are '/', 'item', '12', which open `/item/12`. A path without parameters stays
    // whole.
    const [fixedPath = ''] = path.split('/:');
    const commands = ['/', ...fixedPath.split('/'), ...segments];
    // A page that is replaced by one below it was a detour: the browser forgets all of it.
    const stepBack =
      extras?.replaceUrl &&
      this.browserHistory.returnTo(this.router.createUrlTree(commands).toString());
    // The step back has to finish first, so that replaceUrl then replaces the entry it returned to
    // and not the detour. Without one there is nothing to wait for, and the navigation starts at
    // once. The lookup uses the path without the query from the extras.
    if (stepBack) await stepBack;
    return this.router.navigate(commands, extras);
  }
}

/**
 * The caller's state is spread last, so its own scrollId wins, while `{ a: 1 }` becomes `{
 * scrollId: 'supportBanner', a: 1 }`. Missing extras or state count as empty, and the caller's
 * object is not changed.
 */
function atSupportBanner(extras: Extras = {}): Extras {
  return { ...extras, state: { scrollId: 'supportBanner', ...extras.state } };
}
