/*
 * Feeds the coupon card from the cart adapter's streams and turns its removal request into calls
 * on the cart's service and adapter. The toSignal subscriptions end with the component.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { CartAdapter } from '../../cart.adapter';
import { CartService } from '../../cart.service';
import { CartOffer } from './cart-offer';

@Component({
  selector: 'cart-offer-container',
  imports: [CartOffer],
  template: `
    <cart-offer
      [discountInfo]="discountInfo()"
      [offerBenefitInfo]="offerBenefitInfo()"
      [hasAddress]="hasAddress()"
      (updateCoupon)="removeCoupon()"
    />
  `,
})
export class CartOfferContainer {
  private readonly cartAdapter = inject(CartAdapter);
  private readonly cartService = inject(CartService);
  protected readonly discountInfo = toSignal(this.cartAdapter.discountInfo$);
  protected readonly offerBenefitInfo = toSignal(this.cartAdapter.offerBenefitInfo$);
  /**
   * Undefined until the stream first emits, which the booleanAttribute transform in CartOffer
   * turns into false.
   */
  protected readonly hasAddress = toSignal(this.cartAdapter.isAddressSetup$);

  /** A line changed before the answer would bring the coupon back. */
  protected removeCoupon(): void {
    // Loading has to be switched on before the coupon update is sent, so that no moment is left
    // between the two.
    this.cartService.enableLoadingViaCartATC();
    this.cartAdapter.updateCouponInCart('');
  }
}
