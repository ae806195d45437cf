/*
 * Joins the state of a payment, read as signals from the wallet adapter, with the steps that
 * follow when a result screen is closed. An effect hands each new checkout status to
 * followCheckout, which compares it with the one before and reports the start and the end of a
 * checkout. The close methods clear the stored status where needed and then leave, stay or lead on
 * to the order.
 */
import { Component, effect, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MoengageService } from '../../../core/analytics/moengage.service';
import type { CheckoutStatus } from '../../cart/cart.records';
import { OrderClosingService } from '../order-closing.service';
import { PaymentFailure } from './payment-failure';
import { PaymentLoader } from './payment-loader';
import { PaymentSuccess } from './payment-success';
import { OrderOutcome } from './order-outcome';
import { OrderRoad } from '../order-road';
import { WALLET_CHECKOUT_STATUS_TEXTS } from '../../wallet/constants/wallet-texts';
import { PaymentEvents } from '../gateway/payment-events';
import { PaymentTransaction } from '../payment-transaction';
import { WalletAdapter } from '../../wallet/wallet.adapter';
import { GatewayPayment } from '../gateway-payment';
import { PaymentRoad } from '../payment-road';
import { WalletExit } from '../wallet-exit';

/** Shows how a payment went, then leads on: to the order that waits for it, or back. */
@Component({
  selector: 'payment-outcome',
  imports: [OrderOutcome, PaymentFailure, PaymentLoader, PaymentSuccess],
  templateUrl: './payment-outcome.html',
})
export class PaymentOutcome {
  private readonly walletAdapter = inject(WalletAdapter);
  private readonly orderClosing = inject(OrderClosingService);
  private readonly moengageService = inject(MoengageService);
  private readonly transaction = inject(PaymentTransaction);
  private readonly events = inject(PaymentEvents);
  private readonly exit = inject(WalletExit);
  protected readonly orderRoad = inject(OrderRoad);
  protected readonly road = inject(PaymentRoad);
  protected readonly gateway = inject(GatewayPayment);

  protected readonly isCapturing = toSignal(this.walletAdapter.selectCaptureLoader$);
  protected readonly captureStatus = toSignal(this.walletAdapter.selectCaptureStatus$);
  protected readonly checkoutStatus = toSignal(this.walletAdapter.selectCartCheckoutStatus$);
  private readonly coupon = toSignal(this.walletAdapter.couponCodeInfoForWalletPayment$);
  private readonly balance = toSignal(this.walletAdapter.selectWalletBalance$);

  protected readonly walletTexts = WALLET_CHECKOUT_STATUS_TEXTS;

  /**
   * A plain field and not a signal, so that writing it inside the effect can't set the effect off
   * again.
   */
  private lastCheckoutStatus?: CheckoutStatus | null;

  constructor() {
    effect(() => this.followCheckout(this.checkoutStatus()));
  }

  /**
   * The status is cleared in either case; only the step back depends on the page still being in
   * front.
   */
  protected closeTopUpSuccess(): void {
    this.walletAdapter.clearCaptureStatus();
    // The customer may have gone on by himself.
    if (this.road.isInFront) this.exit.goBack();
  }

  /**
   * Stays on the page, unlike a failed order, so the customer is still in the wallet after
   * closing.
   */
  protected closeTopUpFailure(): void {
    this.walletAdapter.clearCaptureStatus();
  }

  protected closeOrderSuccess(): void {
    void this.orderClosing.leadOn();
  }

  /**
   * Clears the status before leaving, so that the old failure isn't left in the store for the next
   * visit.
   */
  protected closeOrderFailure(): void {
    this.walletAdapter.clearCheckoutStatus();
    this.exit.goBack();
  }

  /**
   * Works on steps between statuses, not on the status alone. From undefined to initiate reports
   * the start; from initiate to success reports the success; a page that opens on success reports
   * nothing, since no initiate came before it.
   */
  private followCheckout(status?: CheckoutStatus | null): void {
    const last = this.lastCheckoutStatus;
    // Stored before the early return below, or the next call would compare with a stale status.
    this.lastCheckoutStatus = status;
    if (!last && status === 'initiate') {
      this.events.report('INITIATE_CART_CHECKOUT', this.transaction.id, { isNamed: true });
    }
    // Only a direct step from initiate to a final status goes on; an end that is reached through
    // another status isn't reported.
    if (last !== 'initiate' || (status !== 'success' && status !== 'failure')) return;
    const event = status === 'success' ? 'CART_CHECKOUT_SUCCESS' : 'CART_CHECKOUT_FAILURE';
    this.events.report(event, this.transaction.id, { isNamed: true });
    // The values are read untracked, so that a later change of amount, balance or coupon doesn't
    // run the effect again.
    this.moengageService.trackWalletRecharge({
      recharge_amount: untracked(this.road.capturedAmount),
      status,
      wallet_balance: untracked(this.balance),
      coupon_code: untracked(this.coupon),
    });
    // Reached only when the checkout has ended, after both reports have gone out.
    this.road.paymentOngoing.set(false);
  }
}
