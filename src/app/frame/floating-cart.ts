import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { type Observable, auditTime } from 'rxjs';
import { RouterService } from '../core/navigation/router.service';
import { CartAdapter } from '../features/cart/cart.adapter';
import type { MiniCartCta } from '../features/cart/cart.records';
import { CartService } from '../features/cart/cart.service';
import { FloatingCartLayout } from '../features/cart/floating-cart/floating-cart-layout';

/** The bar draws anew a moment after the button under the thumb has answered. */
const soon = <T>(stream: Observable<T>) => toSignal(stream.pipe(auditTime(50)));

/** Gives the cart bar what the cart's facade streams, and carries out what it asks for. */
@Component({
  selector: 'floating-cart',
  imports: [FloatingCartLayout],
  template: `
    <floating-cart-layout
      [floatingCart]="floatingCart()"
      [miniCartMeta]="miniCartMeta()"
      [cartCouponCode]="cartCouponCode()"
      [isCartEmpty]="isCartEmpty()"
      [cartItems]="cartItems()"
      (applyCoupon)="applyCoupon($event)"
    />
  `,
})
export class FloatingCart {
  private readonly routerService = inject(RouterService);
  private readonly cartService = inject(CartService);
  protected readonly cartAdapter = inject(CartAdapter);
  protected readonly floatingCart = soon(this.cartAdapter.floatingCart$);
  protected readonly miniCartMeta = soon(this.cartAdapter.miniCartMeta$);
  protected readonly cartCouponCode = soon(this.cartAdapter.cartCouponCode$);
  protected readonly isCartEmpty = soon(this.cartAdapter.isCartEmpty$);
  protected readonly cartItems = toSignal(this.cartAdapter.cartItems$);

  applyCoupon({ action, appUrl }: MiniCartCta): void {
    if (!appUrl) return;
    if (action === 'route') void this.routerService.goToUrl(appUrl);
    if (action !== 'apply') return;
    // A line changed before the answer would lose the coupon.
    if (this.cartService.isCartPageInView) this.cartService.enableLoadingViaCartATC();
    this.cartAdapter.updateCouponInCart(appUrl);
    this.cartAdapter.setAppliedFlag(true);
  }
}
