import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import {
  type Observable,
  catchError,
  defer,
  exhaustMap,
  from,
  mergeMap,
  switchMap,
  withLatestFrom,
} from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import { AddressService } from '../../address/address.service';
import { setRefreshRequiredFlag } from '../../orders/store/orders.actions';
import {
  checkoutWalletRequestFailureAction,
  checkoutWalletRequestSuccessAction,
  fetchBalanceRequestAction,
} from '../../wallet/store/wallet.actions';
import { checkoutRequest } from '../cart-request';
import {
  type CartCheckoutResult,
  CartItemType,
  type CartRequestBody,
  type CartState,
} from '../cart.records';
import { CartService } from '../cart.service';
import { OrderReport } from '../order-report';
import { EMPTY_CART } from '../restored-cart';
import { UnansweredCheckout } from '../unanswered-checkout';
import {
  checkoutCartRequestAction,
  checkoutCartRequestFailureAction,
  checkoutCartRequestSuccessAction,
  clearItemsInCartAction,
  fetchMiniCartOffersRequestAction,
  setCartCheckoutFlag,
} from './cart.actions';
import { selectCartState } from './cart.selectors';

/** Places the order, one at a time. */
@Injectable()
export class CartCheckoutEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly apiService = inject(ApiService);
  private readonly cartService = inject(CartService);
  private readonly addressService = inject(AddressService);
  private readonly orderReport = inject(OrderReport);
  private readonly unansweredCheckout = inject(UnansweredCheckout);

  readonly checkoutCart$ = createEffect(() =>
    this.actions$.pipe(
      ofType(checkoutCartRequestAction),
      withLatestFrom(this.store.select(selectCartState)),
      exhaustMap(([{ data }, cart]) => {
        const body = checkoutRequest(cart);
        return this.order(body, data.transactionId).pipe(
          mergeMap((answer) => {
            void this.unansweredCheckout.forget();
            return answer.statusCode === 0
              ? this.succeed(cart, resultOf(answer.data, body), data.wallet)
              : fail({ meta: answer.data }, data.wallet);
          }),
          catchError((error: unknown) => fail(error, data.wallet)),
        );
      }),
    ),
  );

  private order(body: CartRequestBody, newTransactionId: string) {
    return defer(() => this.unansweredCheckout.keep(body, newTransactionId)).pipe(
      switchMap((transactionId) =>
        this.apiService.post<CartCheckoutResult>({
          path: 'CART_CHECKOUT',
          body,
          headers: { 'vexa-payment-transaction-id': transactionId },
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
    this.cartService.clearCartFromDB();
    const { collectDoorImage } = result.meta ?? {};
    if (collectDoorImage) this.addressService.setDoorImageCollectionInDB(collectDoorImage);
    return from([
      clearItemsInCartAction(),
      checkoutCartRequestSuccessAction({ payload: result }),
      setCartCheckoutFlag({ payload: true }),
      fetchBalanceRequestAction(),
      setRefreshRequiredFlag({ flag: true }),
      fetchMiniCartOffersRequestAction({ cartBody: EMPTY_CART }),
      ...(isFromWallet ? [checkoutWalletRequestSuccessAction({ payload: result })] : []),
    ]);
  }
}

const fail = (payload: unknown, isFromWallet?: boolean): Observable<Action> =>
  from([
    checkoutCartRequestFailureAction({ payload }),
    ...(isFromWallet ? [checkoutWalletRequestFailureAction({ payload })] : []),
  ]);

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
