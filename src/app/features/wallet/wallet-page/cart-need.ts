import { Injectable, effect, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterService } from '../../../core/navigation/router.service';
import { CartAdapter } from '../../cart/cart.adapter';
import { UnansweredCheckout } from '../../cart/unanswered-checkout';
import { PaymentRoad } from './payment-road';

/**
 * What the cart lacked when it sent the customer here may have come since, or may have gone into
 * an order that was never answered. Nothing is to be paid then: the cart knows what comes next.
 */
@Injectable()
export class CartNeed {
  private readonly cartAdapter = inject(CartAdapter);
  private readonly routerService = inject(RouterService);
  private readonly unansweredCheckout = inject(UnansweredCheckout);
  private readonly road = inject(PaymentRoad);

  private readonly meta = toSignal(this.cartAdapter.cartMeta$);
  private readonly isModified = toSignal(this.cartAdapter.cartModified$);
  private readonly items = toSignal(this.cartAdapter.cartItems$, { requireSync: true });

  /** To be called while its page is built. */
  watch(): void {
    // After a reload the cart comes late.
    const waiting = effect(() => {
      if (!this.items().length) return;
      waiting.destroy();
      untracked(() => void this.askCart());
    });
    effect(() => {
      const isMet = !this.isModified() && this.meta()?.wallet_info?.is_sufficient;
      if (isMet && !this.road.captured()) untracked(() => this.leave());
    });
  }

  private async askCart(): Promise<void> {
    if (this.isModified()) this.cartAdapter.validateCart();
    if (await this.unansweredCheckout.isOpenFor(this.cartAdapter.allItems())) this.leave();
  }

  private leave(): void {
    void this.routerService.goToCartPage({ replaceUrl: true });
  }
}
