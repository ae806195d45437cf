import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { CartAdapter } from '../../cart.adapter';
import { CartOffer } from './cart-offer';

@Component({
  selector: 'cart-offer-container',
  imports: [CartOffer],
  template: `
    <cart-offer
      [discountInfo]="discountInfo()"
      [offerBenefitInfo]="offerBenefitInfo()"
      [hasAddress]="hasAddress()"
      (updateCoupon)="cartAdapter.updateCouponInCart('')"
    />
  `,
})
export class CartOfferContainer {
  protected readonly cartAdapter = inject(CartAdapter);
  protected readonly discountInfo = toSignal(this.cartAdapter.discountInfo$);
  protected readonly offerBenefitInfo = toSignal(this.cartAdapter.offerBenefitInfo$);
  protected readonly hasAddress = toSignal(this.cartAdapter.isAddressSetup$);
}
