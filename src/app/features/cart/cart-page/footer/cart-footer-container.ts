/*
 * Connects the cart's streams to the footer that draws them. Each adapter stream becomes a signal
 * for the template, and the footer's events go either to a service here or on to the parent.
 * Payments go to OrderRoad, which also supplies the busy flag, while the slot, address type and
 * map events are passed up untouched.
 */
import { Component, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterService } from '../../../../core/navigation/router.service';
import { AddressPageAdapter } from '../../../address/address-page.adapter';
import { AddressOrigin } from '../../../address/constants/address';
import { CartAdapter } from '../../cart.adapter';
import { CartService } from '../../cart.service';
import type { SlotConfig } from '../../cart-meta.records';
import { OrderRoad } from '../../../checkout/order-road';
import { CartFooter } from './cart-footer';

/**
 * The payment route event carries an amount and a coupon, which are unpacked here into the two
 * arguments of topUp.
 */
@Component({
  selector: 'cart-footer-container',
  imports: [CartFooter],
  template: `
    <cart-footer
      [cartFooter]="cartFooter()"
      [walletSummary]="walletSummary()"
      [cartWalletInfo]="cartWalletInfo()"
      [hasAddress]="hasAddress()"
      [unavailableItemsCount]="unavailableItemsCount()"
      [discountInfo]="discountInfo()"
      [cartCouponCode]="cartCouponCode()"
      [isBillingDetailsSetup]="isBillingDetailsSetup()"
      [isUserNSA]="isUserNSA()"
      [reverseGeocodeData]="reverseGeocodeData()"
      [slotConfig]="slotConfig()"
      [isBusy]="orderRoad.isBusy()"
      (handlePayFromWallet)="orderRoad.payFromWallet()"
      (handlePaymentRoute)="orderRoad.topUp($event.amountToAdd, $event.coupon)"
      (handleAddressErrorCTAClick)="goToAddressMapPage()"
      (handleBillingDetailsSetupCTAClick)="routerService.gotoEditBillingDetails()"
      (handleRemoveAllErrorItemsClick)="removeUnavailableItems()"
      (handleDeliverySlotOpen)="handleDeliverySlotOpen.emit()"
      (handleDeliveryInfoOpen)="handleDeliveryInfoOpen.emit()"
      (handleSelectAddressType)="handleSelectAddressType.emit()"
      (handleGotoMapPage)="handleGotoMapPage.emit()"
    />
  `,
})
export class CartFooterContainer {
  /**
   * Must stay above the toSignal fields: field initializers run from top to bottom, and those read
   * this adapter.
   */
  private readonly cartAdapter = inject(CartAdapter);
  private readonly cartService = inject(CartService);
  protected readonly orderRoad = inject(OrderRoad);
  protected readonly routerService = inject(RouterService);

  readonly slotConfig = input<SlotConfig | null>();
  readonly handleDeliverySlotOpen = output<void>();
  readonly handleDeliveryInfoOpen = output<void>();
  readonly handleSelectAddressType = output<void>();
  readonly handleGotoMapPage = output<void>();

  /**
   * Until its stream emits, a signal made this way holds undefined, which the footer's nullable
   * inputs accept and its boolean inputs turn into false. toSignal also unsubscribes when the
   * component is destroyed.
   */
  protected readonly cartFooter = toSignal(this.cartAdapter.cartFooter$);
  protected readonly walletSummary = toSignal(this.cartAdapter.walletSummary$);
  protected readonly cartWalletInfo = toSignal(this.cartAdapter.cartWalletInfo$);
  protected readonly hasAddress = toSignal(this.cartAdapter.isAddressSetup$);
  /**
   * The footer's count input takes a number and has no transform for undefined. requireSync
   * removes undefined from the type, at the price of an error if the stream does not emit at once
   * on subscription.
   */
  protected readonly unavailableItemsCount = toSignal(this.cartAdapter.unavailableItemsCount$, {
    requireSync: true,
  });
  protected readonly discountInfo = toSignal(this.cartAdapter.discountInfo$);
  protected readonly cartCouponCode = toSignal(this.cartAdapter.cartCoupon$);
  protected readonly isBillingDetailsSetup = toSignal(this.cartAdapter.isBillingDetailsSetup$);
  protected readonly isUserNSA = toSignal(this.cartAdapter.isUserNSA$);
  protected readonly reverseGeocodeData = toSignal(inject(AddressPageAdapter).reverseGeocodeData$);

  /**
   * The removal is requested before the validation, so that the check is asked for a cart without
   * those lines. Swapping the two calls would request a check while the unavailable lines are
   * still there.
   */
  protected removeUnavailableItems(): void {
    this.cartAdapter.removeAllUnavailableItems();
    this.cartAdapter.validateCart();
    this.cartService.setCartFirstLoadStatus(true);
  }

  /**
   * The origin travels in the query so that the map page can tell the visit began in the cart. The
   * result of the navigation is deliberately not awaited.
   */
  protected goToAddressMapPage(): void {
    const queryParams = { from: AddressOrigin.CART };
    void this.routerService.goToAddressMapPage({ queryParams });
  }
}
