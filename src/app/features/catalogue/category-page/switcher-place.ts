import { DOCUMENT, Injectable, computed, effect, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { CartAdapter } from '../../cart/cart.adapter';

const ABOVE_EDGE = 72;
const ABOVE_CART = 96;
const ONE_LINE = 32;
/** By then the strip has come in and has its height. */
const DRAWN_MS = 2000;

/** How far above the page's lower edge the switcher clears the cart bar and the strip over it. */
@Injectable()
export class SwitcherPlace {
  private readonly document = inject(DOCUMENT);
  private readonly cartAdapter = inject(CartAdapter);

  private readonly floatingCart = toSignal(this.cartAdapter.floatingCart$);
  private readonly miniCartMeta = toSignal(this.cartAdapter.miniCartMeta$);
  private readonly coupon = toSignal(this.cartAdapter.cartCouponCode$);
  private readonly stripHeight = signal(ONE_LINE);

  private readonly hasStrip = computed(
    () => !this.coupon()?.isApplied && !!this.miniCartMeta()?.leftSection?.text,
  );
  readonly offset = computed(() => {
    if (!this.floatingCart()?.itemCount) return ABOVE_EDGE;
    return ABOVE_CART + (this.hasStrip() ? this.stripHeight() : 0);
  });

  constructor() {
    effect((onCleanup) => {
      if (!this.hasStrip()) return;
      const timer = setTimeout(() => this.measureStrip(), DRAWN_MS);
      onCleanup(() => clearTimeout(timer));
    });
  }

  private measureStrip(): void {
    const strip = this.document.querySelector('.miniCart.show .sticky');
    this.stripHeight.set(strip?.clientHeight || ONE_LINE);
  }
}
