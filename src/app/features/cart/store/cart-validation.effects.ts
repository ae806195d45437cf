import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import {
  type Observable,
  catchError,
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
import { showRefusedAnswer } from '../../../core/api/show-refused-answer';
import { ROUTES } from '../../../core/navigation/routes';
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
import {
  changeIsBillingDetailsSetup,
  clearItemsInCartAction,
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
  private readonly toastService = inject(ToastService);

  private readonly outdated$ = this.actions$.pipe(
    ofType(updateItemsInCartAction, clearItemsInCartAction),
  );

  readonly validateCart$ = createEffect(() =>
    this.actions$.pipe(
      ofType(validateCartRequestAction, preCheckoutValidateCartRequestAction),
      withLatestFrom(this.cart$),
      switchMap(([action, cart]) => {
        if (action.type === validateCartRequestAction.type) {
          const { cartBody } = action;
          if (!cartBody) return this.validate(this.request(cart), cart);
          return this.validate(withWaitingCoupon(cartBody, cart), cart, true);
        }
        return this.preCheckout(this.request(cart), waitingCoupon(cart));
      }),
    ),
  );

  private request(cart: CartState): CartRequestBody {
    return requestFromStore(cart, () => this.utilService.uuid());
  }

  private validate(body: CartRequestBody, cart: CartState, isChange = false): Observable<Action> {
    const { cartMeta } = cart;
    return this.ask(body).pipe(
      mergeMap(({ data }) => (isEmpty(data.cart) ? this.empty() : this.accept(data))),
      catchError((error: unknown) => {
        console.error(error);
        if (error instanceof ApiStatusError) {
          this.showRefusal(error, cartMeta !== null);
          return of(validateCartRequestErrorAction());
        }
        // The customer's change isn't lost with the connection; the next check takes it along.
        const cartBody = {
          ...body,
          items: withHeldPrices(body.items, cart),
          meta: body.meta ?? cartMeta,
          ...(body.coupon_code && { couponApplying: true }),
        };
        return from([
          ...(isChange ? [updateItemsInCartAction({ cartBody })] : []),
          validateCartRequestErrorAction(),
        ]);
      }),
    );
  }

  private preCheckout(body: CartRequestBody, coupon?: string): Observable<Action> {
    return this.ask(body).pipe(
      mergeMap(({ data: { cart }, isValid }) => {
        if (isEmpty(cart)) throw new Error('Nothing is left of the cart');
        this.cartService.setCartInDB(storedCopy(cart, coupon));
        return of(
          preCheckoutValidateCartRequestSuccessAction({
            payload: { cart, isValid },
          }),
        );
      }),
      catchError((data: unknown) => of(preCheckoutValidateCartRequestFailureAction({ data }))),
    );
  }

  /** Fails when the answer holds no cart. */
  private ask(body: CartRequestBody): Observable<Answer> {
    return defer(() => {
      this.cartService.setCartInDB(body);
      return this.apiService.post<CartResponse>({ path: 'CART', body });
    }).pipe(
      takeUntil(this.outdated$),
      map((answer) => {
        const { data, statusCode } = answer;
        if (!data?.cart) throw new ApiStatusError(answer);
        this.report(data.cart);
        return { data, isValid: statusCode === 0 };
      }),
    );
  }

  private accept(data: CartResponse): Observable<Action> {
    const { cart } = data;
    this.cartService.setCartInDB(storedCopy(cart, couponInForce(cart.meta)));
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

  private empty(): Observable<Action> {
    this.cartService.handleEmptyCartEvent();
    // The cart is also checked behind other pages, which have nothing to leave for.
    if (showsCart(this.routerService.getCurrentUrl())) this.routerService.handleBackButtonClick();
    return from([clearItemsInCartAction(), validateCartRequestErrorAction()]);
  }

  /** A cart without prices can't be shown; else the earlier one stays on screen. */
  private showRefusal(error: ApiStatusError, isPriced: boolean): void {
    if (!this.cartService.isCartPageInView) return;
    void this.toastService.present(error.message, { cssClass: 'vexaToastUpperBottom' });
    if (!isPriced) showRefusedAnswer(this.errorService, 'CART', error);
  }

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
  return lines.map((line) => ({ ...line, ...held[lineKey(line)], quantity: line.quantity }));
}

const isEmpty = ({ items, unavailable_items }: Cart): boolean =>
  !items?.length && !unavailable_items?.length;

const storedCopy = (
  { items, uuid, unavailable_items }: Cart,
  coupon_code: string | undefined,
): StoredCart => ({ items, uuid, unavailable_items, ...(coupon_code && { coupon_code }) });

/** The pages whose content is the cart. */
function showsCart(url: string): boolean {
  const [, page] = url.split(/[/?#]/);
  return page === ROUTES.CART.PATH || page === ROUTES.OFFERS.PATH;
}
