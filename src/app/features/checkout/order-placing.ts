import { Injectable, inject } from '@angular/core';
import { type Action, Store } from '@ngrx/store';
import { firstValueFrom, timeout } from 'rxjs';
import type { ApiResponseEnvelope } from '../../core/api/api-request';
import { ApiService } from '../../core/api/api.service';
import { refusalOf } from '../../core/api/refusal';
import { UtilService } from '../../core/text/util.service';
import { ToastService } from '../../core/ui/toast.service';
import { AddressService } from '../address/address.service';
import { CART_CHECKOUT_STATUS_TEXTS as TEXTS } from '../cart/cart-analytics';
import { cartRequest, linesOf } from '../cart/cart-request';
import { type CartCheckoutResult, CartItemType, type CartRequestBody } from '../cart/cart.records';
import { CartService } from '../cart/cart.service';
import { groupByDate } from '../cart/group-by-date';
import { takenOut, withChanges } from '../cart/line-changes';
import { OrderReport } from '../cart/order-report';
import * as cartActions from '../cart/store/cart.actions';
import { selectCartState } from '../cart/store/cart.selectors';
import { setRefreshRequiredFlag } from '../orders/store/orders.actions';
import { TRANSACTION_HEADER } from '../wallet/constants/payment';
import { fetchBalanceRequestAction } from '../wallet/store/wallet.actions';
import { type KeptOrder, KeptOrders } from './kept-orders';
import { OrderSearch } from './order-search';

/** With the look at the orders after it, nobody waits for longer than a minute. */
const ANSWER_LIMIT_MS = 50_000;
/** The order is known to be placed: its answer only says more of it. */
const REPEATED_ANSWER_LIMIT_MS = 5000;

type Answer = ApiResponseEnvelope<CartCheckoutResult | null>;

/**
 * Sends an order, and finds out what became of one that was never answered: such an order is
 * neither placed nor failed. How it ends stands in the cart's `cartCheckoutStatus`.
 */
@Injectable({ providedIn: 'root' })
export class OrderPlacing {
  private readonly store = inject(Store);
  private readonly apiService = inject(ApiService);
  private readonly cartService = inject(CartService);
  private readonly addressService = inject(AddressService);
  private readonly utilService = inject(UtilService);
  private readonly toastService = inject(ToastService);
  private readonly orderReport = inject(OrderReport);
  private readonly keptOrders = inject(KeptOrders);
  private readonly orderSearch = inject(OrderSearch);
  private readonly cart = this.store.selectSignal(selectCartState);

  async hasOpenOrder(): Promise<boolean> {
    return (await this.keptOrders.read()) !== undefined;
  }

  /**
   * True when a cart that shows this may be paid for. Not while another order is open; the same
   * one may go out again, since the server takes money once for its transaction.
   */
  async settle(shown?: string): Promise<boolean> {
    const order = await this.keptOrders.read();
    if (!order) return true;
    this.store.dispatch(cartActions.lookForOrderAction());
    const fate = await this.orderSearch.look(order);
    if (fate === 'placed') {
      await this.succeedAgain(order);
      return false;
    }
    if (fate === 'open' && order.shown !== shown) {
      this.end(cartActions.checkoutCartUnknownAction(), TEXTS.UNKNOWN.TITLE);
      return false;
    }
    if (fate === 'notPlaced') await this.keptOrders.forget(order.transactionId);
    this.store.dispatch(cartActions.clearCheckoutStatus());
    return true;
  }

  async place(newOrder: Omit<KeptOrder, 'sentAt'>): Promise<void> {
    const { transactionId } = newOrder;
    this.store.dispatch(cartActions.checkoutCartRequestAction({ data: { transactionId } }));
    const earlier = await this.keptOrders.read();
    const { shown, body } = newOrder;
    const order: KeptOrder = { ...newOrder, ...earlier, shown, body, sentAt: Date.now() };
    await this.keptOrders.keep(order);

    const answer = await this.send(order, ANSWER_LIMIT_MS);
    if (answer && refusalOf(answer)) {
      await this.fail(order, { meta: answer.data });
    } else if (answer && !earlier) {
      await this.succeed(order, answer.data);
    } else {
      // Under a transaction that went out before, a yes may be that of an order cancelled since.
      await this.endBySearch(order, answer);
    }
  }

  /** Gives the order up: the customer has looked at the orders himself. */
  async forget(): Promise<void> {
    const order = await this.keptOrders.read();
    if (order) await this.keptOrders.forget(order.transactionId);
    this.store.dispatch(cartActions.clearCheckoutStatus());
  }

  fail(order: KeptOrder | undefined, payload: unknown): Promise<void> | undefined {
    this.end(cartActions.checkoutCartRequestFailureAction({ payload }), TEXTS.FAILURE.TITLE);
    return order && this.keptOrders.forget(order.transactionId);
  }

  private async endBySearch(order: KeptOrder, answer?: Answer): Promise<void> {
    const fate = await this.orderSearch.look(order);
    if (fate === 'notPlaced') await this.fail(order, {});
    else if (fate === 'placed' && !answer) await this.succeedAgain(order);
    else if (fate === 'placed') await this.succeed(order, answer?.data);
    else this.end(cartActions.checkoutCartUnknownAction(), TEXTS.UNKNOWN.TITLE);
  }

  /** Sent once more under its transaction, an order that was placed brings its lost answer. */
  private async succeedAgain(order: KeptOrder): Promise<void> {
    const answer = await this.send(order, REPEATED_ANSWER_LIMIT_MS);
    await this.succeed(order, answer?.data);
  }

  /** Only the envelope of the server is an answer: whatever else comes says nothing. */
  private async send(order: KeptOrder, limit: number): Promise<Answer | undefined> {
    const request = this.apiService.post<CartCheckoutResult | null>({
      path: 'CART_CHECKOUT',
      body: order.body,
      headers: { [TRANSACTION_HEADER]: order.transactionId },
      useCustomErrorHandler: true,
    });
    try {
      const answer = await firstValueFrom(request.pipe(timeout(limit)));
      return typeof answer?.statusCode === 'number' ? answer : undefined;
    } catch {
      return undefined;
    }
  }

  private async succeed(
    { body, transactionId }: KeptOrder,
    answer?: CartCheckoutResult | null,
  ): Promise<void> {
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
    this.store.dispatch(fetchBalanceRequestAction());
    this.store.dispatch(setRefreshRequiredFlag({ flag: true }));
    this.end(
      cartActions.checkoutCartRequestSuccessAction({ payload: result }),
      TEXTS.SUCCESS.TITLE,
    );
    // Last: a cart that is still there could be ordered again.
    await this.keptOrders.forget(transactionId);
  }

  /** What came into the cart since the order went out stays. */
  private startNextCart({ items }: CartRequestBody): void {
    const ordered = takenOut(items);
    const lines = withChanges(linesOf(this.cart()), ordered);
    const cartBody = cartRequest(lines, null, this.utilService.uuid());
    this.cartService.setCartInDB(cartBody, ordered);
    this.store.dispatch(cartActions.clearItemsInCartAction());
    if (lines.length) this.store.dispatch(cartActions.updateItemsInCartAction({ cartBody }));
    this.store.dispatch(cartActions.fetchMiniCartOffersRequestAction({ cartBody }));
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
