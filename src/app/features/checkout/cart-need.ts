import { Injectable, effect, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { CartAdapter } from '../cart/cart.adapter';
import { OrderRoad } from './order-road';
import { PaymentRoad } from './payment-road';
import { WalletExit } from './wallet-exit';

/**
 * What the cart lacked when it sent the customer here may have come since, or may have gone into
 * an order that was never answered. Nothing is to be paid then: the cart knows what comes next.
 */
@Injectable()
export class CartNeed {
  private readonly cartAdapter = inject(CartAdapter);
  private readonly orderRoad = inject(OrderRoad);
  private readonly walletExit = inject(WalletExit);
  private readonly road = inject(PaymentRoad);

  private readonly meta = toSignal(this.cartAdapter.cartMeta$);
  private readonly isModified = toSignal(this.cartAdapter.cartModified$);

  /** To be called while its page is built. */
  watch(): void {
    effect(() => {
      const isMet = !this.isModified() && this.meta()?.wallet_info?.is_sufficient;
      if (isMet && !this.road.capturedAmount()) untracked(() => this.walletExit.goToCart());
    });
    void this.orderRoad.hasOpenOrder().then((isOpen) => {
      if (isOpen) this.walletExit.goToCart();
    });
  }
}
