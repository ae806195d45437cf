/*
 * Turns changes of the cart into the actions that carry them out. A changed line or coupon becomes
 * a request body, which either goes to the server for a check or straight into the store and the
 * copy on the device. Without a coupon in the body, offers for the mini cart are asked for as
 * well, after a short delay and with the newest request replacing older ones. A cart left without
 * lines takes its own path and is never sent for a check here.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import {
  type Observable,
  catchError,
  map,
  mergeMap,
  of,
  switchMap,
  timer,
  withLatestFrom,
} from 'rxjs';
import { AppsFlyerService } from '../../../core/analytics/apps-flyer.service';
import { MoengageService } from '../../../core/analytics/moengage.service';
import type { ApiErrorRecord } from '../../../core/api/api-error';
import { ApiService } from '../../../core/api/api.service';
import { refusalOf } from '../../../core/api/refusal';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import { RouterService } from '../../../core/navigation/router.service';
import { UserService } from '../../../core/session/user.service';
import { UtilService } from '../../../core/text/util.service';
import {
  cartRequest,
  linesOf,
  requestFromStore,
  waitingCoupon,
  withWaitingCoupon,
} from '../cart-request';
import type { CartItem, CartRequestBody, CartState, MiniCartMeta } from '../cart.records';
import { CartService } from '../cart.service';
import { updateLines } from '../line-update';
import { EMPTY_CART } from '../restored-cart';
import { showsCart } from '../shows-cart';
import {
  changeIsBillingDetailsSetup,
  clearItemsInCartAction,
  fetchMiniCartOffersRequestAction,
  fetchMiniCartOffersRequestFailureAction,
  fetchMiniCartOffersRequestSuccessAction,
  setIsBillingDetailsSetup,
  setSelectedDeliverySlotId,
  updateCouponInCartAction,
  updateItemInCartAction,
  updateItemsInCartAction,
  validateCartRequestAction,
} from './cart.actions';
import { selectCartState, selectIsCartValidating } from './cart.selectors';

const MINI_CART_DELAY_MS = 200;

/** What follows from a change of the cart: a check by the server, or new lines at once. */
@Injectable()
export class CartEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly apiService = inject(ApiService);
  private readonly cartService = inject(CartService);
  private readonly userService = inject(UserService);
  private readonly utilService = inject(UtilService);
  private readonly routerService = inject(RouterService);
  private readonly settingsService = inject(SettingsService);
  private readonly appsFlyerService = inject(AppsFlyerService);
  private readonly moengageService = inject(MoengageService);

  private readonly cart$ = this.store.select(selectCartState);
  private readonly isValidating$ = this.store.select(selectIsCartValidating);

  /**
   * Reads the cart as it stands when the action arrives and returns its follow-up actions as an
   * array, which is dispatched in order.
   */
  readonly updateItemInCart$ = createEffect(() =>
    this.actions$.pipe(
      ofType(updateItemInCartAction),
      withLatestFrom(this.cart$, this.isValidating$),
      mergeMap(([{ item, validateCart, addRewardSku }, cart, isValidating]) => {
        // Must come first: an anonymous user gets the dialog instead, and neither the cart id nor
        // the lines may change.
        if (this.userService.getIsAnonymousUser()) {
          this.cartService.openAnonymousAtcModal();
          return [];
        }
        // Each change gets a new id, which the service and the request body share.
        const uuid = this.utilService.uuid();
        this.cartService.setCartId(uuid);
        const lines = updateLines(linesOf(cart), item);
        const body = cartRequest(lines, cart.cartMeta, uuid, { slotId: cart.selectedSlotId });
        // Has to precede the report and the check, since an empty cart is cleared locally and not
        // sent to the server.
        if (!body.items.length) return this.emptyCart();
        if (item.quantity > 0) this.reportAddition(item);
        if (!validateCart) return this.changeLocally(body, cart, isValidating);
        return [
          validateCartRequestAction({ cartBody: body, couponApplying: false, addRewardSku }),
          ...miniCartFor(body),
        ];
      }),
    ),
  );

  readonly validateCoupon$ = createEffect(() =>
    this.actions$.pipe(
      ofType(updateCouponInCartAction),
      withLatestFrom(this.cart$),
      mergeMap(([{ couponCode }, cart]) => {
        const { uuid, selectedSlotId } = cart;
        const coupon = couponCode && { coupon_code: couponCode, use_vexa_credits: false };
        const slot = selectedSlotId && { selected_slot_id: selectedSlotId };
        // A falsy coupon or slot spreads to nothing, so its key is absent from the request. That
        // is how removing a coupon works: the body simply carries none.
        const cartBody = { items: linesOf(cart), uuid, ...coupon, ...slot };
        return [
          validateCartRequestAction({ cartBody, couponApplying: Boolean(couponCode) }),
          ...miniCartFor(cartBody),
        ];
      }),
    ),
  );

  readonly setSelectedDeliverySlotId$ = createEffect(() =>
    this.actions$.pipe(
      ofType(setSelectedDeliverySlotId),
      map(() => validateCartRequestAction({})),
    ),
  );

  readonly miniCartOffer$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchMiniCartOffersRequestAction),
      withLatestFrom(this.cart$),
      map(([{ cartBody }, cart]) =>
        cartBody
          ? withWaitingCoupon(cartBody, cart)
          : requestFromStore(cart, () => this.utilService.uuid()),
      ),
      // Quick taps ask once, and not while the screen answers them.
      switchMap((body) =>
        timer(MINI_CART_DELAY_MS).pipe(switchMap(() => this.fetchMiniCart(body))),
      ),
    ),
  );

  /**
   * Computed when the action arrives, so it follows the user and settings of that moment.
   */
  readonly changeIsBillingDetailsSetup$ = createEffect(() =>
    this.actions$.pipe(
      ofType(changeIsBillingDetailsSetup),
      map(() => setIsBillingDetailsSetup({ value: this.isBillingDetailsSetup() })),
    ),
  );

  /** The screen follows at once; the server checks the cart when it is opened. */
  private changeLocally(body: CartRequestBody, cart: CartState, isValidating: boolean): Action[] {
    // A coupon still being tried is not part of the confirmed cart. Taking it along here keeps a
    // local change from dropping it before the server has answered.
    const coupon_code = body.coupon_code ?? waitingCoupon(cart);
    const cartBody = coupon_code ? { ...body, coupon_code } : body;
    this.cartService.setCartInDB(cartBody);
    this.cartService.setSkuInstrumentationData(cartBody);
    // The change makes a running check worthless, and the cart page waits for one.
    const isCheckMissing = isValidating && this.cartService.isCartPageInView;
    // The order matters: the check has no body and reads the store, so the new lines must be in
    // place before it is dispatched.
    return [
      updateItemsInCartAction({ cartBody }),
      ...miniCartFor(cartBody),
      ...(isCheckMissing ? [validateCartRequestAction({})] : []),
    ];
  }

  private emptyCart(): Action[] {
    // Cleared whatever page is in view, or the removed lines would return with the next restore
    // from the device.
    this.cartService.clearCartFromDB();
    // A product that was opened from the cart tells of it in its address.
    if (showsCart(this.routerService.getCurrentUrl())) {
      this.cartService.handleEmptyCartEvent();
      this.routerService.handleBackButtonClick();
    }
    // The empty body is passed explicitly, since the offers effect would otherwise build one from
    // the store.
    return [clearItemsInCartAction(), fetchMiniCartOffersRequestAction({ cartBody: EMPTY_CART })];
  }

  private fetchMiniCart(body: CartRequestBody): Observable<Action> {
    // Each failure must be caught inside this inner stream. An error that reached the outer one
    // would end it, and later changes would get no offers.
    return this.apiService.post<MiniCartMeta>({ path: 'MINI_CART', body, silent: true }).pipe(
      map((answer) => {
        // A refusal or an answer without data takes the same way as a lost connection. Spreading
        // this Error copies no message, because that property is not enumerable, so the failure
        // action carries no details.
        if (refusalOf(answer) || !answer.data) throw new Error('No offers');
        return fetchMiniCartOffersRequestSuccessAction({ data: answer.data });
      }),
      catchError((error: Partial<ApiErrorRecord>) =>
        of(fetchMiniCartOffersRequestFailureAction({ ...error })),
      ),
    );
  }

  private reportAddition(item: CartItem): void {
    this.appsFlyerService.trackAddToCart(item);
    // A line the server has not priced yet has no pricing_info, and its price is then reported as
    // undefined.
    this.moengageService.trackAddToCart({
      sku_id: item.sku_id,
      sku_price: item.pricing_info?.unit_mrp,
    });
  }

  /** Asked for only of customers who had a delivery, while the experiment runs. */
  private isBillingDetailsSetup(): boolean {
    const { email, firstName } = this.userService.getUser();
    if (email && firstName) return true;
    return (
      !this.settingsService.isExperimentOn(SETTINGS_KEYS.ADDRESS_REVAMP_M1) &&
      !this.settingsService.getSettingsValue(SETTINGS_KEYS.HAS_PAST_ORDER_DELIVERED, false)
    );
  }
}

/** With a coupon in force there is no other offer to tell of. */
const miniCartFor = (cartBody: CartRequestBody): Action[] =>
  cartBody.coupon_code ? [] : [fetchMiniCartOffersRequestAction({ cartBody })];
