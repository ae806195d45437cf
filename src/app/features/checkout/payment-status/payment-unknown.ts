/*
 * Wraps the failure modal for an order whose result isn't known, and gives its button a task.
 * OrderRoad decides which: look again, or go to the list of orders once mustSeeOrders is true.
 * Closing the modal is passed on to the host as handleClose.
 */
import { Component, booleanAttribute, computed, inject, input, output } from '@angular/core';
import { CART_CHECKOUT_STATUS_TEXTS } from '../../cart/cart-analytics';
import { PaymentFailure } from './payment-failure';
import { OrderRoad } from '../order-road';

/** An order went out and no answer came: says so, and offers the way to find out. */
@Component({
  selector: 'payment-unknown',
  imports: [PaymentFailure],
  template: `
    <payment-failure
      isCart
      [show]="show()"
      [title]="texts.TITLE"
      [buttonText]="buttonText()"
      [isBusy]="orderRoad.isLooking()"
      (handleButtonClick)="findOut()"
      (closePaymentErrorModal)="handleClose.emit()"
    />
  `,
})
export class PaymentUnknown {
  protected readonly orderRoad = inject(OrderRoad);

  readonly show = input(false, { transform: booleanAttribute });
  readonly handleClose = output<void>();

  protected readonly texts = CART_CHECKOUT_STATUS_TEXTS.UNKNOWN;
  /**
   * Must not be empty: PaymentFailure would then treat its button as a plain close and never call
   * findOut.
   */
  protected readonly buttonText = computed(() =>
    this.orderRoad.mustSeeOrders() ? this.texts.MY_ORDERS : this.texts.LOOK_AGAIN,
  );

  /**
   * Asks the same question as the label, so text and action agree.
   */
  protected findOut(): void {
    if (this.orderRoad.mustSeeOrders()) this.orderRoad.goToMyOrders();
    else void this.orderRoad.lookAgain();
  }
}
