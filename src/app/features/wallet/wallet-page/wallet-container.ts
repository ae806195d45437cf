/*
 * Joins the wallet store to the layout and the payment outcome, and provides the services that one
 * visit shares. Streams from the store become signals for the template, while events from the
 * layout lead to navigation or to another fetch. Loading the page happens on construction; the
 * balance and the payment road are handled each time the page is entered or left. Cart, amount and
 * coupon of the visit come from the road.
 */
import { Component, computed, effect, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { AppsFlyerService } from '../../../core/analytics/apps-flyer.service';
import { RouterService } from '../../../core/navigation/router.service';
import { CartAdapter } from '../../cart/cart.adapter';
import { WalletAdapter } from '../wallet.adapter';
import { CartNeed } from '../../checkout/cart-need';
import { GatewayPayment } from '../../checkout/gateway-payment';
import { PaymentOutcome } from '../../checkout/payment-status/payment-outcome';
import { PaymentRoad } from '../../checkout/payment-road';
import { WalletExit } from '../../checkout/wallet-exit';
import { WalletLayout } from './wallet-layout';
import { setPreviousPage } from '../../checkout/wallet-visit';

@Component({
  selector: 'wallet-container',
  imports: [PaymentOutcome, WalletLayout],
  providers: [CartNeed, GatewayPayment, PaymentRoad, WalletExit],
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
      (tryAgain)="fetch()"
    />
    <payment-outcome />
  `,
})
export class WalletContainer implements ViewWillEnter, ViewWillLeave {
  private readonly walletAdapter = inject(WalletAdapter);
  private readonly routerService = inject(RouterService);
  private readonly road = inject(PaymentRoad);

  /**
   * With requireSync the stream has to emit as soon as it is subscribed to, or toSignal throws. In
   * return the template never sees undefined before a first value.
   */
  protected readonly loader = toSignal(this.walletAdapter.loader$, { requireSync: true });
  protected readonly paymentMethods = toSignal(this.walletAdapter.paymentMethods$, {
    requireSync: true,
  });
  protected readonly amountToAdd = toSignal(this.walletAdapter.selectAmountToAdd$, {
    requireSync: true,
  });
  protected readonly walletBalance = toSignal(this.walletAdapter.selectWalletBalance$);
  protected readonly calloutInfo = toSignal(this.walletAdapter.calloutInfo$);
  private readonly cartMeta = toSignal(inject(CartAdapter).cartMeta$);
  /**
   * Undefined until the cart's data is there.
   */
  protected readonly cartAmount = computed(() => this.cartMeta()?.payment_data?.real_amount);

  /**
   * Must be set before the constructor body runs, because the first fetch there already sends it.
   * Retries send the same value.
   */
  private readonly referrer = setPreviousPage(this.routerService.getPreviousUrl());

  constructor() {
    const { visit } = this.road;
    this.fetch();
    inject(AppsFlyerService).trackWalletScreenView();
    // Injected only here, so a visit without a cart doesn't ask for this service.
    if (visit.cart) inject(CartNeed).watch();

    effect(() => {
      // With 200 marked as default, 200 is selected once the options arrive. A visit that came
      // with an amount of 250 keeps its own. The effect runs again whenever the options change.
      const preferred = this.amountToAdd().options?.find(({ defaultSelected }) => defaultSelected);
      if (preferred && !visit.amount) this.road.selectedAmount.set(preferred.amount);
    });
  }

  ionViewWillEnter(): void {
    // Ionic can keep a page alive beneath others, so it may be entered many times though it is
    // constructed once. What has to be fresh on each return belongs here and not in the
    // constructor.
    this.walletAdapter.fetchBalance();
    this.road.enter();
  }

  ionViewWillLeave(): void {
    // Leaving needn't destroy the component, so the road has to be told and can't rely on its own
    // cleanup.
    this.road.leave();
  }

  protected fetch(): void {
    // Serves both the first load and the layout's request to try again.
    this.walletAdapter.fetchWalletPage(this.road.visit.coupon, this.referrer);
  }

  protected openHelp(): void {
    void this.routerService.goToSupportPage();
  }

  protected openTransactions(): void {
    void this.routerService.goToTransactionsPage();
  }
}
