/*
 * Sends the cart as an order and turns the outcome into store actions. The state at the moment of
 * the request is kept as a snapshot: the request is built from it, the report describes it, and on
 * success it is subtracted from the cart as it is by then. A transaction id is held from before
 * the request until an answer arrives. Wallet actions are added when the order came from the
 * wallet, and a toast replaces the result page for a customer who has gone elsewhere.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import { type Observable, catchError, defer, exhaustMap, from, mergeMap, switchMap } from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import { UtilService } from '../../../core/text/util.service';
import { ToastService } from '../../../core/ui/toast.service';
import { AddressService } from '../../address/address.service';
import { setRefreshRequiredFlag } from '../../orders/store/orders.actions';
import {
  checkoutWalletRequestFailureAction,
  checkoutWalletRequestSuccessAction,
  fetchBalanceRequestAction,
} from '../../wallet/store/wallet.actions';
import { CART_CHECKOUT_STATUS_TEXTS } from '../cart-analytics';
import { cartRequest, checkoutRequest, linesOf } from '../cart-request';
import {
  type CartCheckoutResult,
  CartItemType,
  type CartRequestBody,
  type CartState,
} from '../cart.records';
import { CartService } from '../cart.service';
import { linesAfterOrder } from '../lines-after-order';
import { OrderReport } from '../order-report';
import { EMPTY_CART } from '../restored-cart';
import { UnansweredCheckout } from '../unanswered-checkout';
import {
  checkoutCartRequestAction,
  checkoutCartRequestFailureAction,
  checkoutCartRequestSuccessAction,
  clearCheckoutStatus,
  clearItemsInCartAction,
  fetchMiniCartOffersRequestAction,
  setCartCheckoutFlag,
  updateItemsInCartAction,
} from './cart.actions';
import { selectCartState } from './cart.selectors';

/** Places the order, one at a time. */
@Injectable()
export class CartCheckoutEffects {
  private readonly actions$ = inject(Actions);
  private readonly cart = inject(Store).selectSignal(selectCartState);
  private readonly apiService = inject(ApiService);
  private readonly cartService = inject(CartService);
  private readonly addressService = inject(AddressService);
  private readonly orderReport = inject(OrderReport);
  private readonly toastService = inject(ToastService);
  private readonly utilService = inject(UtilService);
  private readonly unansweredCheckout = inject(UnansweredCheckout);

  /**
   * exhaustMap drops requests that arrive while an order is running, so a double tap can't send
   * two. Errors are caught inside it, which keeps the effect alive for the next order.
   */
  readonly checkoutCart$ = createEffect(() =>
    this.actions$.pipe(
      ofType(checkoutCartRequestAction),
      exhaustMap(({ data }) => {
        // A snapshot, not a live view: the cart may grow while the order runs, and succeed needs
        // to know what was really ordered.
        const cart = this.cart();
        const body = checkoutRequest(cart);
        return this.order(body, data.transactionId).pipe(
          mergeMap((answer) => {
            // Any answer, also a refusal, settles the transaction. When the request itself fails
            // this step isn't reached, and the kept id remains.
            void this.unansweredCheckout.forget();
            // Status 0 alone means success. A refusal passes its data on as “meta”, while a failed
            // request passes the error itself.
            return answer.statusCode === 0
              ? this.succeed(cart, resultOf(answer.data, body), data.wallet)
              : this.fail({ meta: answer.data }, data.wallet);
          }),
          catchError((error: unknown) => this.fail(error, data.wallet)),
        );
      }),
    ),
  );

  /**
   * The header carries the id that keep resolves to, which need not be the new one passed in. The
   * request waits for keep, so nothing is sent before the id is held.
   */
  private order(body: CartRequestBody, newTransactionId: string) {
    return defer(() => this.unansweredCheckout.keep(body.items, newTransactionId)).pipe(
      switchMap((transactionId) =>
        this.apiService.post<CartCheckoutResult>({
          path: 'CART_CHECKOUT',
          body,
          headers: { 'vexa-payment-transaction-id': transactionId },
          // Under one transaction an order is placed once, however often it is sent.
          retryCount: 1,
        }),
      ),
    );
  }

  private succeed(
    ordered: CartState,
    result: CartCheckoutResult,
    isFromWallet?: boolean,
  ): Observable<Action> {
    this.orderReport.send(ordered, result, this.cartService.getCartId());
    const { collectDoorImage } = result.meta ?? {};
    if (collectDoorImage) this.addressService.setDoorImageCollectionInDB(collectDoorImage);
    // The order of this list is the order of dispatch: the ordered lines leave the cart before
    // success is announced, and the status is cleared last, if at all.
    return from([
      ...this.startNextCart(ordered),
      checkoutCartRequestSuccessAction({ payload: result }),
      setCartCheckoutFlag({ payload: true }),
      fetchBalanceRequestAction(),
      setRefreshRequiredFlag({ flag: true }),
      ...(isFromWallet ? [checkoutWalletRequestSuccessAction({ payload: result })] : []),
      ...this.tellWhoLeft(CART_CHECKOUT_STATUS_TEXTS.SUCCESS.TITLE),
    ]);
  }

  /**
   * The cart is left as it is, so the customer can try again with the same lines.
   */
  private fail(payload: unknown, isFromWallet?: boolean): Observable<Action> {
    return from([
      checkoutCartRequestFailureAction({ payload }),
      ...(isFromWallet ? [checkoutWalletRequestFailureAction({ payload })] : []),
      ...this.tellWhoLeft(CART_CHECKOUT_STATUS_TEXTS.FAILURE.TITLE),
    ]);
  }

  /** What came in on another page, while the order was under way, stays. */
  private startNextCart(ordered: CartState): Action[] {
    // Ordered 2 and now 3 of a line leaves 1 for the next cart; ordered 2 and still 2 leaves
    // nothing of it.
    const lines = linesAfterOrder(linesOf(this.cart()), linesOf(ordered));
    if (!lines.length) {
      // With nothing left, the stored copy goes as well; otherwise the ordered lines would return
      // at the next start.
      this.cartService.clearCartFromDB();
      return [clearItemsInCartAction(), fetchMiniCartOffersRequestAction({ cartBody: EMPTY_CART })];
    }
    // The next cart starts with its own uuid and without the priced meta of the ordered one. It is
    // stored and put in place after the old lines are cleared.
    const cartBody = cartRequest(lines, null, this.utilService.uuid());
    this.cartService.setCartInDB(cartBody);
    return [
      clearItemsInCartAction(),
      updateItemsInCartAction({ cartBody }),
      fetchMiniCartOffersRequestAction({ cartBody }),
    ];
  }

  /** The pages that show how an order went would tell of it at the next visit. */
  private tellWhoLeft(title: string): Action[] {
    // On the cart page the status stays in the store for the page to show. Elsewhere the toast
    // tells of it, and the status is cleared at once.
    if (this.cartService.isCartPageInView) return [];
    void this.toastService.present(title);
    return [clearCheckoutStatus()];
  }
}

/**
 * The fixed flags stand after the spread and overrule the answer; a null answer adds no fields.
 * One line that isn't an add-on is enough for hasSubscriptions.
 */
const resultOf = (
  answer: CartCheckoutResult | null | undefined,
  { items }: CartRequestBody,
): CartCheckoutResult => ({
  ...answer,
  refreshOffers: true,
  refreshProfile: false,
  hasVexaPass: false,
  hasSubscriptions: items.some(({ type }) => type !== CartItemType.ADDON),
});
