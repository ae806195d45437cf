/*
 * Leads a payment from the tap to the order. payFromWallet remembers the cart on screen and asks
 * for a check; the effect notices when the state leaves that check, and endCheck lets
 * stepAfterCheck decide between ordering and showing the changed cart. The remembered cart is the
 * shared state: without it, an answer orders nothing. Topping up and removing lines first pass
 * through unlessOrdered, which may send an unanswered order again instead.
 */
import { Injectable, computed, effect, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { RouterService } from '../../../core/navigation/router.service';
import { UserService } from '../../../core/session/user.service';
import { ToastService } from '../../../core/ui/toast.service';
import { WalletPageService } from '../../wallet/wallet-page.service';
import { CART_CHECKOUT_STATUS_TEXTS } from '../cart-analytics';
import type { CartMeta } from '../cart-meta.records';
import { CartAdapter } from '../cart.adapter';
import { CartCurrentState } from '../cart.records';
import { CartService } from '../cart.service';
import { UnansweredCheckout } from '../unanswered-checkout';
import { stepAfterCheck } from './cart-payment-step';

const {
  UPDATING_CART,
  PRE_CHECKOUT_VALIDATION,
  PRE_CHECKOUT_VALIDATION_FAILURE,
  PRE_CHECKOUT_VALIDATION_SUCCESS,
} = CartCurrentState;

/** The road from "Pay" to the order, for one cart page. Nothing else there moves money. */
@Injectable()
export class CartPayment {
  private readonly cartAdapter = inject(CartAdapter);
  private readonly cartService = inject(CartService);
  private readonly routerService = inject(RouterService);
  private readonly userService = inject(UserService);
  private readonly walletPageService = inject(WalletPageService);
  private readonly analyticsService = inject(AnalyticsService);
  private readonly toastService = inject(ToastService);
  private readonly unansweredCheckout = inject(UnansweredCheckout);

  private readonly cartState = toSignal(this.cartAdapter.cartCurrentState$, { requireSync: true });
  private readonly checkoutStatus = toSignal(this.cartAdapter.selectCartCheckoutStatus$);
  private readonly meta = toSignal(this.cartAdapter.cartMeta$, { requireSync: true });
  private readonly cartError = toSignal(this.cartAdapter.cartError$);
  private readonly cartItems = toSignal(this.cartAdapter.cartItems$, { requireSync: true });
  private readonly unavailableItems = toSignal(this.cartAdapter.cartUnavailableItems$, {
    requireSync: true,
  });

  /** What the customer asked to pay for; gone once anything else happens to the cart. */
  private shown?: CartMeta | null;

  readonly isValidating = computed(() =>
    ([UPDATING_CART, PRE_CHECKOUT_VALIDATION] as string[]).includes(this.cartState()),
  );
  /** What is on screen may change any moment: no payment starts now. */
  readonly isBusy = computed(() => this.isValidating() || this.checkoutStatus() === 'initiate');

  constructor() {
    // Any state other than the running check ends it. UPDATING_CART does too, so a change to the
    // cart in the meantime drops the payment and a late answer finds nothing to order.
    effect(() => {
      const state = this.cartState();
      if (state !== PRE_CHECKOUT_VALIDATION) untracked(() => this.endCheck(state));
    });
  }

  payFromWallet(): void {
    if (this.isBusy()) return;
    // Stored before the check is sent, because the answer replaces the meta and the old sum would
    // be gone. With ₹20 stored and ₹25 answered, nothing is ordered.
    this.shown = this.meta();
    this.cartAdapter.preCheckoutValidate();
  }

  topUp(amount: number, coupon?: string | null): void {
    if (this.isBusy()) return;
    const queryParams = { amount, cart: true, coupon: coupon ?? '' };
    void this.unlessOrdered(() => void this.routerService.goToWalletPage({ queryParams }));
  }

  removeUnavailableItems(): void {
    void this.unlessOrdered(() => {
      // The lines go first, so that the validation after it concerns the cart that is left.
      this.cartAdapter.removeAllUnavailableItems();
      this.cartAdapter.validateCart();
      this.cartService.setCartFirstLoadStatus(true);
    });
  }

  /** Who leaves the page doesn't order. */
  forget(): void {
    this.shown = undefined;
  }

  private endCheck(state: CartCurrentState): void {
    // Copied before forget() empties the field, so one answer can be used once only. Undefined
    // means no payment was asked for; null is a payment for a cart without meta and goes on.
    const { shown } = this;
    this.forget();
    if (shown === undefined) return;
    if (state === PRE_CHECKOUT_VALIDATION_FAILURE) this.tellNotOrdered();
    // Other states end the payment silently: the customer changed something, so no message is due.
    if (state !== PRE_CHECKOUT_VALIDATION_SUCCESS) return;
    // The signals hold the server's answer by now, while shown is still the cart from the moment
    // of the tap.
    const step = stepAfterCheck({
      meta: this.meta(),
      unavailableItemsCount: this.unavailableItems().length,
      isAccepted: !this.cartError(),
      shown,
    });
    if (step === 'checkOut') {
      this.checkOut();
      return;
    }
    this.showLinesByDay();
    // "showCart" gives no toast, but lines may be gone because an earlier order took them, so an
    // open one is sent again; with none open, nothing further happens.
    if (step === 'tryAgain') this.tellNotOrdered();
    else void this.unlessOrdered();
  }

  /**
   * It may be an order without an answer that has taken the money or the last piece. It is sent
   * again before the customer pays or gives up anything for it.
   */
  private async unlessOrdered(goOn?: () => void): Promise<void> {
    // Taken before the wait, so the question is about the lines as they were at the call. If an
    // order is open for them, it is sent and goOn is never called.
    const lines = this.cartAdapter.allItems();
    if (await this.unansweredCheckout.isOpenFor(lines)) this.checkOut();
    else goOn?.();
  }

  private tellNotOrdered(): void {
    const cssClass = 'vexaToastUpperBottom';
    void this.toastService.present(CART_CHECKOUT_STATUS_TEXTS.FAILURE.TITLE, { cssClass });
  }

  private checkOut(): void {
    this.analyticsService.trackExplicitImpression({
      object_name: 'cart_checkout_initiate',
      event_name: 'cart_checkout_initiate_impression',
      object_tag: this.walletPageService.getTransactionId(),
    });
    // Set before the next line reads it back, since the order is sent with whatever
    // getTransactionId returns then.
    this.walletPageService.setTransactionId(this.userService.getUser().id ?? '');
    this.cartAdapter.checkoutCart(this.walletPageService.getTransactionId());
  }

  /** The check for a payment replaces the lines, but doesn't group them. */
  private showLinesByDay(): void {
    this.cartAdapter.updateItemsDateWiseGroupAction(
      this.cartService.splitCartItemsIntoGroupsByModesAndDates(this.cartItems()),
    );
  }
}
