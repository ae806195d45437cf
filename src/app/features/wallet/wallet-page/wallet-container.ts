import { Component, computed, effect, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AppsFlyerService } from '../../../core/analytics/apps-flyer.service';
import { RouterService } from '../../../core/navigation/router.service';
import { CartAdapter } from '../../cart/cart.adapter';
import { WalletPageService } from '../wallet-page.service';
import { WalletAdapter } from '../wallet.adapter';
import { CartNeed } from './cart-need';
import { PaymentOutcome } from './payment-outcome';
import { PaymentRoad } from './payment-road';
import { WalletLayout } from './wallet-layout';
import { setPreviousPage } from './wallet-visit';

@Component({
  selector: 'wallet-container',
  imports: [PaymentOutcome, WalletLayout],
  providers: [CartNeed, PaymentRoad],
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
  private readonly cartMeta = toSignal(inject(CartAdapter).cartMeta$);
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
    if (visit.cart && !isRetry) inject(CartNeed).watch();

    effect(() => {
      const preferred = this.amountToAdd().options?.find(({ defaultSelected }) => defaultSelected);
      if (preferred && !visit.amount) this.road.selectedAmount.set(preferred.amount);
    });
  }

  protected openHelp(): void {
    void this.routerService.goToSupportPage();
  }

  protected openTransactions(): void {
    void this.routerService.goToTransactionsPage();
  }
}
