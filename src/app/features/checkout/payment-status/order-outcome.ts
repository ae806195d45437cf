/*
 * Picks the screen for a cart checkout by the status that the cart adapter streams: success,
 * failure or unknown, and none of the three for another value. The loader goes by isWaiting
 * instead, which the host sets. Closing the failure or the unknown screen reaches the host as
 * closeFailure, while a success ends in closeSuccess; what follows is left to the host.
 */
import { Component, booleanAttribute, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import { CART_CHECKOUT_STATUS_TEXTS } from '../../cart/cart-analytics';
import { CartAdapter } from '../../cart/cart.adapter';
import { PaymentFailure } from './payment-failure';
import { PaymentLoader } from './payment-loader';
import { PaymentSuccess } from './payment-success';
import { PaymentUnknown } from './payment-unknown';

interface SuccessTexts {
  displayTimer?: number;
  title?: string;
  subtitle?: string;
}

/** Says how the last order went, on the pages that order. */
@Component({
  selector: 'order-outcome',
  imports: [PaymentFailure, PaymentLoader, PaymentSuccess, PaymentUnknown],
  template: `
    <payment-loader
      [show]="isWaiting()"
      [title]="texts.LOADER.TITLE"
      [subtitle]="texts.LOADER.SUBTITLE"
    />
    <payment-success
      isCart
      [show]="status() === 'success'"
      [title]="success.title || texts.SUCCESS.TITLE"
      [subtitle]="success.subtitle || texts.SUCCESS.SUBTITLE"
      [timer]="success.displayTimer"
      (closePaymentSuccessModal)="closeSuccess.emit()"
    />
    <payment-failure
      isCart
      [show]="status() === 'failure'"
      [title]="texts.FAILURE.TITLE"
      (closePaymentErrorModal)="closeFailure.emit()"
    />
    <payment-unknown [show]="status() === 'unknown'" (handleClose)="closeFailure.emit()" />
  `,
})
export class OrderOutcome {
  readonly isWaiting = input(false, { transform: booleanAttribute });
  readonly closeSuccess = output<void>();
  readonly closeFailure = output<void>();

  /**
   * Undefined until the adapter's stream first emits, which matches no screen.
   */
  protected readonly status = toSignal(inject(CartAdapter).selectCartCheckoutStatus$);
  protected readonly texts = CART_CHECKOUT_STATUS_TEXTS;
  /**
   * Read once, when the component is made. With no settings the empty object lets the template
   * fall back: an empty or absent title gives way to the fixed text, and an absent displayTimer
   * becomes the 5000 ms of PaymentSuccess.
   */
  protected readonly success: SuccessTexts =
    inject(SettingsService).getSettingsValue(SETTINGS_KEYS.ORDER_SUCCESS_SCREEN_CONFIG) ?? {};
}
