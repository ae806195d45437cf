import { Component, computed, effect, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AppsFlyerService } from '../../../core/analytics/apps-flyer.service';
import { RouterService } from '../../../core/navigation/router.service';
import { CartAdapter } from '../../cart/cart.adapter';
import { UnansweredCheckout } from '../../cart/unanswered-checkout';
import { WalletPageService } from '../wallet-page.service';
import { WalletAdapter } from '../wallet.adapter';
import { PaymentOutcome } from './payment-outcome';
import { PaymentRoad } from './payment-road';
import { WalletLayout } from './wallet-layout';
import { setPreviousPage } from './wallet-visit';

@Component({
  selector: 'wallet-container',
  imports: [PaymentOutcome, WalletLayout],
  providers: [PaymentRoad],
  template: `
    <wallet-layout
      [loader]="loader()"
      [paymentMethods]="paymentMethods()"
      [amountOptions]="amountToAdd().options"
      [walletBalance]="walletBalance()"
      [calloutInfo]="calloutInfo()"
      [cartAmount]="cartAmount()"
      (handleHelp)="openHelp()"
      (handleTransactions)="openTransactions()"
    />
    <payment-outcome />
  `,
})
export class WalletContainer {
  private readonly walletAdapter = inject(WalletAdapter);
  private readonly walletPageService = inject(WalletPageService);
  private readonly routerService = inject(RouterService);
  private readonly road = inject(PaymentRoad);
  private readonly cartAdapter = inject(CartAdapter);
  private readonly unansweredCheckout = inject(UnansweredCheckout);

  protected readonly loader = toSignal(this.walletAdapter.loader$, { requireSync: true });
  protected readonly paymentMethods = toSignal(this.walletAdapter.paymentMethods$, {
    requireSync: true,
  });
  protected readonly amountToAdd = toSignal(this.walletAdapter.selectAmountToAdd$, {
    requireSync: true,
  });
  protected readonly walletBalance = toSignal(this.walletAdapter.selectWalletBalance$);
  protected readonly calloutInfo = toSignal(this.walletAdapter.calloutInfo$);
  private readonly checkoutStatus = toSignal(this.walletAdapter.selectCartCheckoutStatus$);
  private readonly cartMeta = toSignal(this.cartAdapter.cartMeta$);
  private readonly cartItems = toSignal(this.cartAdapter.cartItems$, { requireSync: true });
  private readonly unavailableItems = toSignal(this.cartAdapter.cartUnavailableItems$, {
    requireSync: true,
  });
  protected readonly cartAmount = computed(() => this.cartMeta()?.payment_data?.real_amount);

  constructor() {
    const { visit } = this.road;
    // A failure that nobody closed was covered by an error, whose retry has built this page anew.
    const isRetry = visit.cart && this.checkoutStatus() === 'failure';
    this.walletAdapter.clearCheckoutStatus();
    if (isRetry) this.walletAdapter.checkoutCart(this.walletPageService.getTransactionId());
    this.walletAdapter.clearCaptureStatus();
    this.walletAdapter.fetchBalance();
    this.walletAdapter.fetchWalletPage(
      visit.coupon,
      setPreviousPage(this.routerService.getPreviousUrl()),
    );
    inject(AppsFlyerService).trackWalletScreenView();
    void this.road.resume();

    effect(() => {
      const preferred = this.amountToAdd().options?.find(({ defaultSelected }) => defaultSelected);
      if (preferred && !visit.amount) this.road.selectedAmount.set(preferred.amount);
    });

    // After a reload the cart comes late.
    const waiting = effect(() => {
      if (!visit.cart || isRetry || !this.cartItems().length) return;
      waiting.destroy();
      untracked(() => void this.leaveIfOrdered());
    });
  }

  /** An order without an answer may have taken the money that seems to be missing: the cart asks. */
  private async leaveIfOrdered(): Promise<void> {
    const lines = [...this.cartItems(), ...this.unavailableItems()];
    if (!(await this.unansweredCheckout.isOpenFor(lines))) return;
    void this.routerService.goToCartPage({ replaceUrl: true });
  }

  protected openHelp(): void {
    void this.routerService.goToSupportPage();
  }

  protected openTransactions(): void {
    void this.routerService.goToTransactionsPage();
  }
}
