import { Component, effect, input, output } from '@angular/core';
import type {
  CartCouponStatus,
  CartItem,
  FloatingCartSummary,
  MiniCartCta,
  MiniCartMeta,
} from '../cart.records';

/** Keeps the room that the cart bar takes; nothing can be put into the cart yet. */
@Component({ selector: 'floating-cart-layout', template: '' })
export class FloatingCartLayout {
  readonly floatingCart = input<FloatingCartSummary | null>();
  readonly miniCartMeta = input<MiniCartMeta | null>();
  readonly cartCouponCode = input<CartCouponStatus | null>();
  readonly isCartEmpty = input<boolean>();
  readonly cartModified = input<boolean>();
  readonly cartItems = input<readonly CartItem[]>();
  readonly applyCoupon = output<MiniCartCta>();
  readonly validateCart = output<void>();

  constructor() {
    effect(() =>
      document.documentElement.style.setProperty(
        '--floating-cart-height',
        this.isCartEmpty() ? '0px' : '66px',
      ),
    );
  }
}
