import { HttpErrorResponse } from '@angular/common/http';
import { DestroyRef, Injectable, inject } from '@angular/core';
import { type Action, Store } from '@ngrx/store';
import { firstValueFrom, timeout } from 'rxjs';
import type { ApiResponseEnvelope } from '../../core/api/api-request';
import { ApiService } from '../../core/api/api.service';
import { refusalOf } from '../../core/api/refusal';
import { TOAST_TEXTS } from '../../core/constants/toast-texts';
import { isRecord } from '../../core/text/records';
import { UtilService } from '../../core/text/util.service';
import { ToastService } from '../../core/ui/toast.service';
import { AddressService } from '../address/address.service';
import { CART_CHECKOUT_STATUS_TEXTS as TEXTS } from '../cart/cart-analytics';
import { cartRequest, linesOf } from '../cart/cart-request';
import { type CartCheckoutResult, CartItemType, type CartRequestBody } from '../cart/cart.records';
import { CartService } from '../cart/cart.service';
import { groupByDate } from '../cart/group-by-date';
import { takenOut, withChanges } from '../cart/line-changes';
import { EMPTY_CART } from '../cart/restored-cart';
import { OrderReport } from './order-report';
import * as cartActions from '../cart/store/cart.actions';
import { selectCartState } from '../cart/store/cart.selectors';
import { setRefreshRequiredFlag } from '../orders/store/orders.actions';
import { TRANSACTION_HEADER } from '../wallet/constants/payment';
import { fetchBalanceRequestAction } from '../wallet/store/wallet.actions';
import { type KeptOrder, KeptOrders } from './kept-orders';

/** With the look at the orders after it, that is a minute or little more. */
const ANSWER_LIMIT_MS = 50_000;
/** With these the server may be placing the order all the same. */
const UNSURE_STATUS: readonly number[] = [408, 409];

type Answer = ApiResponseEnvelope<CartCheckoutResult | null>;

/**
 * Sends an order, once, and tells how it went: in the cart's `cartCheckoutStatus`. One that was
 * never answered is neither placed nor failed.
 */
@Injectable({ providedIn: 'root' })
export class OrderPlacing {
  private readonly destroyRef = inject(DestroyRef);
  private readonly store = inject(Store);
  private readonly apiService = inject(ApiService);
  private readonly cartService = inject(CartService);
  private readonly addressService = inject(AddressService);
  private readonly utilService = inject(UtilService);
  private readonly toastService = inject(ToastService);
  private readonly orderReport = inject(OrderReport);
  private readonly keptOrders = inject(KeptOrders);
  private readonly cart = this.store.selectSignal(selectCartState);

  /** A sign-out has ended this app: the next one, which has another cart, finds out and tells. */
  get isOver(): boolean {
    return this.destroyRef.destroyed;
  }

  /** False when nobody knows yet what became of it. */
  async place(newOrder: Omit<KeptOrder, 'sentAt'>): Promise<boolean> {
    const { transactionId } = newOrder;
    const order = { ...newOrder, sentAt: Date.now() };
    // It would be forgotten with the app, and ordered again.
    if (!(await this.keptOrders.keep(order))) {
      void this.toastService.present(TOAST_TEXTS.STORAGE_IS_FULL);
      return true;
    }
    this.store.dispatch(cartActions.checkoutCartRequestAction({ data: { transactionId } }));
    const answer = await this.send(order);
    if (!answer || this.isOver) return false;
    if (refusalOf(answer)) await this.fail(order, { meta: answer.data });
    else await this.succeed(order, answer.data);
    return true;
  }

  /** An order that was found comes without the answer's extras. */
  async succeed(order: KeptOrder, answer?: CartCheckoutResult | null): Promise<void> {
    const { body, transactionId } = order;
    const result = resultOf(answer, body);
    const ordered = {
      ...this.cart(),
      cartItems: body.items,
      cartMeta: body.meta ?? null,
      uuid: body.uuid,
      itemGroup: groupByDate(body.items),
    };
    this.orderReport.send(ordered, result, this.cartService.getCartId());
    const { collectDoorImage } = result.meta ?? {};
    if (collectDoorImage) this.addressService.setDoorImageCollectionInDB(collectDoorImage);
    this.startNextCart(body);
    this.store.dispatch(cartActions.setCartCheckoutFlag({ payload: true }));
    this.store.dispatch(fetchBalanceRequestAction({ silent: true }));
    this.store.dispatch(setRefreshRequiredFlag({ flag: true }));
    this.end(
      cartActions.checkoutCartRequestSuccessAction({ payload: result }),
      TEXTS.SUCCESS.TITLE,
    );
    // Last: a cart that is still there could be ordered again.
    await this.keptOrders.forget(transactionId);
  }

  async fail(order: KeptOrder, payload: unknown = {}): Promise<void> {
    this.end(cartActions.checkoutCartRequestFailureAction({ payload }), TEXTS.FAILURE.TITLE);
    await this.keptOrders.forget(order.transactionId);
  }

  /** There is nothing to tell of it: the cart may be ordered anew. */
  async forget({ transactionId }: KeptOrder): Promise<void> {
    await this.keptOrders.forget(transactionId);
    this.closeUnknown();
  }

  tellUnknown(): void {
    this.end(cartActions.checkoutCartUnknownAction(), TEXTS.UNKNOWN.TITLE);
  }

  closeUnknown(): void {
    if (this.cart().cartCheckoutStatus === 'unknown')
      this.store.dispatch(cartActions.clearCheckoutStatus());
  }

  /** Only the envelope of the server is an answer, or a clear no: whatever else comes says nothing. */
  private async send({ body, transactionId }: KeptOrder): Promise<Answer | undefined> {
    const request = this.apiService.post<CartCheckoutResult | null>({
      path: 'CART_CHECKOUT',
      body,
      headers: { [TRANSACTION_HEADER]: transactionId },
      useCustomErrorHandler: true,
    });
    try {
      const answer = await firstValueFrom(request.pipe(timeout(ANSWER_LIMIT_MS)));
      return isEnvelope(answer) ? answer : undefined;
    } catch (error) {
      return error instanceof HttpErrorResponse ? refusalIn(error) : undefined;
    }
  }

  /** What came into the cart since the order went out stays. */
  private startNextCart({ items }: CartRequestBody): void {
    const ordered = takenOut(items);
    const lines = withChanges(linesOf(this.cart()), ordered);
    const cartBody = cartRequest(lines, null, this.utilService.uuid());
    this.cartService.setCartInDB(cartBody, ordered);
    this.store.dispatch(cartActions.clearItemsInCartAction());
    if (lines.length) this.store.dispatch(cartActions.updateItemsInCartAction({ cartBody }));
    this.store.dispatch(
      cartActions.fetchMiniCartOffersRequestAction({
        cartBody: lines.length ? cartBody : EMPTY_CART,
      }),
    );
  }

  /** Who has left the pages that show how an order went is told at once, not at the next visit. */
  private end(outcome: Action, title: string): void {
    this.store.dispatch(outcome);
    if (this.cartService.isCartPageInView) return;
    void this.toastService.present(title);
    this.store.dispatch(cartActions.clearCheckoutStatus());
  }
}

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

const isEnvelope = (answer: unknown): answer is Answer =>
  isRecord(answer) && typeof answer['statusCode'] === 'number';

/**
 * A busy server says so in its own words: a proxy's 503 may come while the server behind it still
 * places the order.
 */
function refusalIn({ status, error }: HttpErrorResponse): Answer | undefined {
  const isNo =
    (status >= 400 && status < 500 && !UNSURE_STATUS.includes(status)) ||
    (status === 503 && isEnvelope(error));
  return isNo ? { statusCode: status, statusMessage: '', data: null } : undefined;
}
