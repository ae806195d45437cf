/*
 * Turns the capture and checkout states of the wallet store into the next step after a payment.
 * The close methods clear the state that has been shown and then navigate, or start the cart's
 * checkout when the captured money covers it. Two effects run beside them: one ends a failed
 * capture, the other reports the checkout's progress to analytics. What the visit wanted and
 * whether a payment is ongoing are shared with the rest of the page through the injected road.
 */
import { Component, computed, effect, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonRouterOutlet } from '@ionic/angular';
import { MoengageService } from '../../../core/analytics/moengage.service';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import { ROUTES } from '../../../core/navigation/routes';
import { RouterService } from '../../../core/navigation/router.service';
import { AddressService } from '../../address/address.service';
import { CART_CHECKOUT_STATUS_TEXTS } from '../../cart/cart-analytics';
import { CartAdapter } from '../../cart/cart.adapter';
import type { CheckoutStatus } from '../../cart/cart.records';
import { PaymentFailure } from '../../cart/payment-status/payment-failure';
import { PaymentLoader } from '../../cart/payment-status/payment-loader';
import { PaymentSuccess } from '../../cart/payment-status/payment-success';
import { WALLET_CHECKOUT_STATUS_TEXTS } from '../constants/wallet-texts';
import { PaymentEvents } from '../gateway/payment-events';
import { PaymentTransaction } from '../payment-transaction';
import { WalletAdapter } from '../wallet.adapter';
import { PaymentRoad } from './payment-road';

/** Shows how a payment went, then leads on: to the order that waits for it, or back. */
@Component({
  selector: 'payment-outcome',
  imports: [PaymentFailure, PaymentLoader, PaymentSuccess],
  templateUrl: './payment-outcome.html',
})
export class PaymentOutcome {
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly walletAdapter = inject(WalletAdapter);
  private readonly cartAdapter = inject(CartAdapter);
  private readonly addressService = inject(AddressService);
  private readonly routerService = inject(RouterService);
  private readonly moengageService = inject(MoengageService);
  private readonly transaction = inject(PaymentTransaction);
  private readonly events = inject(PaymentEvents);
  protected readonly road = inject(PaymentRoad);

  protected readonly isCapturing = toSignal(this.walletAdapter.selectCaptureLoader$);
  protected readonly captureStatus = toSignal(this.walletAdapter.selectCaptureStatus$);
  protected readonly checkoutStatus = toSignal(this.walletAdapter.selectCartCheckoutStatus$);
  private readonly coupon = toSignal(this.walletAdapter.couponCodeInfoForWalletPayment$);
  private readonly balance = toSignal(this.walletAdapter.selectWalletBalance$);
  private readonly asksForDoorPhoto = toSignal(this.cartAdapter.shouldRedirectToOrderPage$);

  protected readonly walletTexts = WALLET_CHECKOUT_STATUS_TEXTS;
  protected readonly cartTexts = CART_CHECKOUT_STATUS_TEXTS;
  protected readonly orderSuccess = inject(SettingsService).getSettingsValue<
    { title?: string; subtitle?: string; displayTimer?: number } | undefined
  >(SETTINGS_KEYS.ORDER_SUCCESS_SCREEN_CONFIG);

  /** The order follows at once when the money is enough for it and not from an earlier visit. */
  protected readonly paysForCart = computed(() => {
    // A visit for 300 with 300 captured pays for the cart; with 200 it doesn't. A visit without an
    // amount counts as needing 0. While settling is 'opening' the answer is no, however much was
    // captured.
    const { capturedAmount, settling, visit } = this.road;
    return visit.cart && settling() !== 'opening' && capturedAmount() >= (visit.amount ?? 0);
  });

  /**
   * The status before the current one, so that followCheckout can tell a change from a repeat. It
   * is no signal, so writing it inside the effect triggers nothing.
   */
  private lastCheckoutStatus?: CheckoutStatus | null;

  constructor() {
    // Untracked, because endFailure reads settling before its first await. Otherwise a change of
    // settling alone would run this again on the same failure.
    effect(() => {
      if (this.captureStatus() === 'failure') untracked(() => void this.endFailure());
    });
    effect(() => this.followCheckout(this.checkoutStatus()));
  }

  protected closeTopUpSuccess(): void {
    const { captured, settling, visit } = this.road;
    // Both answers are taken before settling is reset below. Once 'opening' is gone, money from an
    // earlier visit would count as paying for the cart.
    const isFromEarlierVisit = settling() === 'opening';
    const paysForCart = this.paysForCart();
    this.walletAdapter.clearCaptureStatus();
    settling.set(null);
    // It may have been an earlier payment that brought the money.
    this.transaction.id = captured()?.transaction_id ?? this.transaction.id;
    if (paysForCart) {
      // Two payments can both come through; the cart is ordered once.
      if (!this.checkoutStatus()) this.walletAdapter.checkoutCart(this.transaction.id);
    } else if (visit.cart || !isFromEarlierVisit) {
      // Reached when the cart isn't covered yet, or when money was added on this visit without a
      // cart. An earlier payment that comes through without a cart leaves the customer on this
      // page.
      this.goBack();
    }
  }

  protected closeTopUpFailure(): void {
    // Navigates nowhere, unlike closeOrderFailure, so the customer stays on the wallet page.
    this.walletAdapter.clearCaptureStatus();
  }

  protected closeOrderSuccess(): void {
    const asksForDoorPhoto =
      this.asksForDoorPhoto() && this.addressService.getAddressRevampM1ExperimentIsEnabled();
    this.walletAdapter.clearCheckoutStatus();
    // Both conditions must hold for the detour, and the orders page is then handed on as the place
    // to go afterwards.
    if (asksForDoorPhoto) {
      void this.routerService.gotoCreateDeliveryInstructionV2({
        queryParams: { redirectTo: ROUTES.ORDERS.PATH },
      });
    } else {
      void this.routerService.goToOrdersPageRoot({ queryParams: { fromOrderSuccess: true } });
    }
  }

  protected closeOrderFailure(): void {
    this.walletAdapter.clearCheckoutStatus();
    this.goBack();
  }

  private async endFailure(): Promise<void> {
    // Without settling, the failure status is left in place and just the ongoing flag falls.
    // During settling, endSettling decides whether the status is cleared.
    const { paymentOngoing, settling } = this.road;
    if (!settling()) paymentOngoing.set(false);
    else if (await this.road.endSettling()) this.walletAdapter.clearCaptureStatus();
  }

  private goBack(): void {
    const { cart } = this.road.visit;
    // The cart still asks for the money that has come since.
    if (cart) this.cartAdapter.validateCart();
    // After a reload there is nothing under this page.
    if (cart && !this.outlet?.canGoBack()) {
      // Takes this page's place in the history, so that going back from the cart doesn't lead here
      // again. A missing outlet counts as one that can't go back.
      void this.routerService.goToCartPage({ replaceUrl: true });
    } else {
      void this.routerService.goBack();
    }
  }

  private followCheckout(status?: CheckoutStatus | null): void {
    const last = this.lastCheckoutStatus;
    this.lastCheckoutStatus = status;
    // Going from nothing to 'initiate' to 'success' reports the start and then the success, once
    // each. A status that is already 'success' when first seen reports nothing, since no
    // 'initiate' came before it.
    if (!last && status === 'initiate') {
      this.events.report('INITIATE_CART_CHECKOUT', this.transaction.id, { isNamed: true });
    }
    if (last !== 'initiate' || (status !== 'success' && status !== 'failure')) return;
    const event = status === 'success' ? 'CART_CHECKOUT_SUCCESS' : 'CART_CHECKOUT_FAILURE';
    this.events.report(event, this.transaction.id, { isNamed: true });
    // The amounts and the coupon are read untracked because this runs inside the constructor's
    // effect, which is there to follow the checkout status and not the balance.
    this.moengageService.trackWalletRecharge({
      recharge_amount: untracked(this.road.capturedAmount),
      status,
      wallet_balance: untracked(this.balance),
      coupon_code: untracked(this.coupon),
    });
    this.road.paymentOngoing.set(false);
  }
}
