/*
 * Posts the cart to the server, both for ordinary checks and for the one before checkout, and
 * turns the reply into store actions. A question is first written to the local copy, then sent; an
 * unusable reply becomes an error. From there the paths part: a tried coupon may be turned down
 * while the cart stands, an ordinary check replaces the priced cart, and the check before checkout
 * reports its own result. When a question fails, a change still under way is either undone in the
 * local copy or put back into the store.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import {
  type Observable,
  catchError,
  concat,
  defer,
  from,
  map,
  mergeMap,
  of,
  switchMap,
  takeUntil,
  withLatestFrom,
} from 'rxjs';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { ErrorService } from '../../../core/analytics/error.service';
import { ApiStatusError } from '../../../core/api/api-request';
import { ApiService } from '../../../core/api/api.service';
import { refusalOf } from '../../../core/api/refusal';
import { PageErrors } from '../../../core/api/page-errors';
import { RouterService } from '../../../core/navigation/router.service';
import { UtilService } from '../../../core/text/util.service';
import { ToastService } from '../../../core/ui/toast.service';
import { cartChangesEvent } from '../cart-changes-event';
import { couponInForce, requestFromStore, waitingCoupon, withWaitingCoupon } from '../cart-request';
import type {
  Cart,
  CartItem,
  CartRequestBody,
  CartResponse,
  CartState,
  StoredCart,
} from '../cart.records';
import { CartService } from '../cart.service';
import { EMPTY_CART } from '../restored-cart';
import { showsCart } from '../shows-cart';
import { isEmptyCart, isUsableCart } from '../usable-cart';
import {
  changeIsBillingDetailsSetup,
  clearItemsInCartAction,
  couponAnsweredAction,
  fetchMiniCartOffersRequestAction,
  itemsDateWiseGroupAction,
  preCheckoutValidateCartRequestAction,
  preCheckoutValidateCartRequestFailureAction,
  preCheckoutValidateCartRequestSuccessAction,
  updateItemsInCartAction,
  validateCartRequestAction,
  validateCartRequestCompleteAction,
  validateCartRequestErrorAction,
} from './cart.actions';
import { selectCartState } from './cart.selectors';
import { lineKey, linesByKey } from './lines-by-key';

const UNUSABLE_COUPON = 'This coupon can’t be used for your cart.';

/**
 * A cart that can be shown, with isValid telling whether the server also gave status 0. The two
 * are separate: a usable cart may come with another status.
 */
interface Answer {
  data: CartResponse;
  isValid: boolean;
}

/**
 * Asks the server what the cart costs and whether it can be had. Of all questions the newest
 * counts; a cart that has changed or was emptied since wants no answer at all.
 */
@Injectable()
export class CartValidationEffects {
  private readonly actions$ = inject(Actions);
  private readonly cart$ = inject(Store).select(selectCartState);
  private readonly apiService = inject(ApiService);
  private readonly cartService = inject(CartService);
  private readonly routerService = inject(RouterService);
  private readonly utilService = inject(UtilService);
  private readonly analyticsService = inject(AnalyticsService);
  private readonly errorService = inject(ErrorService);
  private readonly pageErrors = inject(PageErrors);
  private readonly toastService = inject(ToastService);

  /**
   * Ends a running question without a value or an error, so it leads to neither a success nor a
   * failure action.
   */
  private readonly outdated$ = this.actions$.pipe(
    ofType(updateItemsInCartAction, clearItemsInCartAction),
  );

  /**
   * Both kinds of check share one switchMap, so a newer one of either kind cancels the older. The
   * state is the one held when the action arrives.
   */
  readonly validateCart$ = createEffect(() =>
    this.actions$.pipe(
      ofType(validateCartRequestAction, preCheckoutValidateCartRequestAction),
      withLatestFrom(this.cart$),
      switchMap(([action, cart]) => {
        // The check before checkout always asks about the cart in the store and leaves a tried
        // coupon aside.
        if (action.type !== validateCartRequestAction.type)
          return this.preCheckout(this.request(cart), cart);
        const { cartBody } = action;
        // A body given with the action goes before the cart in the store.
        const body = cartBody ? withWaitingCoupon(cartBody, cart) : this.request(cart);
        const { triedCoupon } = cart;
        // A question that overtakes the one about a coupon asks about it too.
        if (triedCoupon)
          return this.tryCoupon(triedCoupon, { ...body, coupon_code: triedCoupon }, cart);
        return this.validate(body, cart);
      }),
    ),
  );

  private request(cart: CartState): CartRequestBody {
    return requestFromStore(cart, () => this.utilService.uuid());
  }

  /** A refused code takes nothing away: the one before it stays in force. */
  private tryCoupon(
    couponCode: string,
    body: CartRequestBody,
    cart: CartState,
  ): Observable<Action> {
    const answered = (isApplied: boolean, message = '') =>
      couponAnsweredAction({ answer: { couponCode, isApplied, message } });
    // The coupon to fall back on: the one in the priced cart, else the one still waiting, else
    // undefined.
    const former = couponInForce(cart.cartMeta) ?? waitingCoupon(cart);
    const checkAgain = validateCartRequestAction({ cartBody: { ...body, coupon_code: former } });

    return this.ask(body).pipe(
      mergeMap(({ data }) => {
        if (isEmptyCart(data.cart)) return this.empty();
        const { is_applied, message } = data.cart.meta.discount_info ?? {};
        if (is_applied) return concat(this.accept(data), of(answered(true)));
        const refused = answered(false, message || UNUSABLE_COUPON);
        // With A in force and B refused, the cart is checked again with A. Without a former code,
        // or when it is B itself, the cart in the answer is accepted, which avoids asking about
        // the same code again. The new check goes last, because switchMap ends this stream when it
        // starts.
        const hasOther = former !== undefined && former !== couponCode;
        return hasOther ? of(refused, checkAgain) : concat(this.accept(data), of(refused));
      }),
      catchError((error: unknown) => {
        // No answer from the server says nothing about the code, so it isn't called refused. The
        // former code goes back with the cart, or the tried one if there was none.
        if (!(error instanceof ApiStatusError)) {
          const coupon_code = former ?? couponCode;
          return this.fail(error, { ...body, coupon_code }, cart);
        }
        // Whether the cart itself can be had, the next check tells.
        this.showRefusal(error, true);
        // The refusal is told first, for the same reason as above: the second action replaces this
        // stream.
        return of(answered(false, error.message), checkAgain);
      }),
    );
  }

  private validate(body: CartRequestBody, cart: CartState): Observable<Action> {
    return this.ask(body).pipe(
      mergeMap(({ data }) => {
        if (isEmptyCart(data.cart)) return this.empty();
        // A coupon was sent, but the answer has none in force.
        const hasLostCoupon = body.coupon_code && !couponInForce(data.cart.meta);
        // Nobody has asked for the offers of a cart that had a coupon.
        const offers = hasLostCoupon ? [fetchMiniCartOffersRequestAction({})] : [];
        return concat(this.accept(data), offers);
      }),
      catchError((error: unknown) => {
        // Only a refusal by the server, with a coupon waiting, is worth a second try. Lost
        // connections and carts without such a coupon fail at once.
        if (!(error instanceof ApiStatusError && waitingCoupon(cart)))
          return this.fail(error, body, cart);
        // A coupon of an earlier visit must not cost the whole cart.
        this.showRefusal(error, true);
        const withoutCoupon = { ...body, coupon_code: undefined };
        // The retry sends no code, and couponApplying is turned off in the copy of the state
        // passed along. The store itself isn't changed here.
        return this.validate(withoutCoupon, { ...cart, couponApplying: false });
      }),
    );
  }

  /**
   * A refusal is shown with a toast; other errors are only logged. The change is settled before
   * the error action goes out.
   */
  private fail(error: unknown, body: CartRequestBody, cart: CartState): Observable<Action> {
    console.error(error);
    if (error instanceof ApiStatusError) this.showRefusal(error, cart.cartMeta !== null);
    return from([...this.settleChange(error, body, cart), validateCartRequestErrorAction()]);
  }

  /** What becomes of a change that was on its way to the server. */
  private settleChange(error: unknown, body: CartRequestBody, cart: CartState): Action[] {
    // With no changed lines and no tried coupon there is nothing to undo or to keep.
    if (!cart.requestedItems && !cart.triedCoupon) return [];
    // The question wrote its body to the local copy before it was sent; the lines held in the
    // store now overwrite it.
    if (error instanceof ApiStatusError) {
      // Refused, it must not come back with the next start.
      this.cartService.setCartInDB(heldCopy(cart));
      return [];
    }
    // It isn't lost with the connection; the next check takes it along.
    const cartBody = {
      ...body,
      items: withHeldPrices(body.items, cart),
      meta: body.meta ?? cart.cartMeta,
      ...(body.coupon_code && { couponApplying: true }),
    };
    // Puts the change back into the store with prices filled in from held lines. A coupon in it is
    // marked as still waiting.
    return [updateItemsInCartAction({ cartBody })];
  }

  /**
   * Saves the answered cart and passes isValid on, so the success action alone doesn't mean that
   * the cart can be ordered. Any error, a lost connection included, ends in the failure action.
   */
  private preCheckout(body: CartRequestBody, cart: CartState): Observable<Action> {
    return this.ask(body).pipe(
      mergeMap(({ data, isValid }) => {
        // Caught just below: a cart that has become empty counts as a refusal here and doesn't go
        // through the handling of empty carts.
        if (isEmptyCart(data.cart)) throw new ApiStatusError();
        this.cartService.setCartInDB(storedCopy(data.cart), []);
        const payload = { cart: data.cart, isValid };
        return of(preCheckoutValidateCartRequestSuccessAction({ payload }));
      }),
      catchError((data: unknown) =>
        from([
          ...this.settleChange(data, body, cart),
          preCheckoutValidateCartRequestFailureAction({ data }),
        ]),
      ),
    );
  }

  /** Fails when the answer holds no cart that can be shown. */
  private ask(body: CartRequestBody): Observable<Answer> {
    // Deferred, so the copy is written when the question is really asked. It is written before the
    // request, so a change outlives a closed app.
    return defer(() => {
      this.cartService.setCartInDB(body);
      return this.apiService.post<CartResponse>({ path: 'CART', body, isRead: true });
    }).pipe(
      takeUntil(this.outdated$),
      map((answer) => {
        const { data, statusCode } = answer;
        // What can't be used may still call itself a success.
        if (!data || !isUsableCart(data.cart))
          throw new ApiStatusError(refusalOf(answer) ? answer : undefined);
        // Runs for usable answers of all three kinds of question, also when the coupon in them was
        // turned down.
        this.report(data.cart);
        return { data, isValid: statusCode === 0 };
      }),
    );
  }

  /**
   * The cart service is filled as soon as this is called, before the actions are emitted, so code
   * that reacts to them finds the new cart id, SKU data and payment details.
   */
  private accept(data: CartResponse): Observable<Action> {
    const { cart } = data;
    this.cartService.setCartInDB(storedCopy(cart), []);
    this.cartService.setCartId(cart.uuid);
    this.cartService.setSkuInstrumentationData(cart);
    this.cartService.setCartPaymentInfo(cart.meta?.payment_summary?.instrumentation);
    return from([
      itemsDateWiseGroupAction({
        data: this.cartService.splitCartItemsIntoGroupsByModesAndDates(cart.items ?? []),
      }),
      validateCartRequestCompleteAction({ data }),
      changeIsBillingDetailsSetup(),
    ]);
  }

  /**
   * The error action ends the check even though nothing failed, and offers are asked for an empty
   * cart in place of the cleared one.
   */
  private empty(): Observable<Action> {
    this.cartService.handleEmptyCartEvent();
    // The cart is also checked behind other pages, which have nothing to leave for.
    if (showsCart(this.routerService.getCurrentUrl())) this.routerService.handleBackButtonClick();
    return from([
      clearItemsInCartAction(),
      validateCartRequestErrorAction(),
      fetchMiniCartOffersRequestAction({ cartBody: EMPTY_CART }),
    ]);
  }

  /** A cart without prices can't be shown; else the earlier one stays on screen. */
  private showRefusal(error: ApiStatusError, isPriced: boolean): void {
    // Checks also run behind other pages; a refusal isn't shown there.
    if (!this.cartService.isCartPageInView) return;
    void this.toastService.present(error.message, { cssClass: 'vexaToastUpperBottom' });
    if (!isPriced) this.pageErrors.tellRefusal('CART', error);
  }

  /**
   * Called inside the mapping of the answer: an error let through here would make a good answer
   * count as a failed check.
   */
  private report(cart: Cart): void {
    try {
      const event = cartChangesEvent(cart);
      if (event) this.analyticsService.trackImpression(event);
    } catch (error) {
      this.errorService.logSentryError(error, {
        message: 'Error tracking cart changes impression',
      });
    }
  }
}

/** A changed line goes to the server without what it was shown with: price, day and name. */
function withHeldPrices(
  lines: readonly CartItem[],
  { cartItems, unavailableItems = [] }: CartState,
): CartItem[] {
  const held = linesByKey([...cartItems, ...unavailableItems]);
  // The held line overrules the changed one in all but quantity. Held 2 at a known price and
  // changed to 3 gives 3 at that price; a line that wasn't held stays as it is.
  return lines.map((line) => ({ ...line, ...held[lineKey(line)], quantity: line.quantity }));
}

/**
 * Keeps no prices from meta, only the coupon in force. Without one the key is left out altogether.
 */
function storedCopy({ items, uuid, unavailable_items, meta }: Cart): StoredCart {
  const coupon_code = couponInForce(meta);
  return { items, uuid, unavailable_items, ...(coupon_code && { coupon_code }) };
}

/**
 * The cart as the store has it, without the refused change; a coupon that is still waiting is kept
 * too.
 */
function heldCopy(cart: CartState): StoredCart {
  const { cartItems: items, unavailableItems: unavailable_items, uuid, cartMeta } = cart;
  const coupon_code = couponInForce(cartMeta) ?? waitingCoupon(cart);
  return { items, uuid, unavailable_items, ...(coupon_code && { coupon_code }) };
}
