/*
 * Opens the gateway's ready-made checkout in a browser and reports and returns its outcome as a
 * capture request. Success and dismissal run through one local function, which asks a guard made
 * for this checkout alone.
 */
import { Injectable, inject } from '@angular/core';
import { CheckoutType } from '../../wallet/constants/payment';
import type { CheckoutOrder, PartialCaptureRequest } from '../../wallet/payment.records';
import { PaymentTransaction } from '../payment-transaction';
import { AnswerGuard } from './answer-guard';
import { type Payer, reportable, standardCapture, standardOptions } from './checkout-requests';
import { GatewayScripts } from './gateway-scripts';
import { PaymentEvents } from './payment-events';

@Injectable({ providedIn: 'root' })
export class WebStandardCheckout {
  private readonly scripts = inject(GatewayScripts);
  private readonly transaction = inject(PaymentTransaction);
  private readonly events = inject(PaymentEvents);

  /** False when no gateway has opened: it comes late, and `isWanted` tells whether it still may. */
  async open(
    payer: Payer,
    order: CheckoutOrder,
    callback: (request: PartialCaptureRequest) => void,
    isWanted: () => boolean,
  ): Promise<boolean> {
    // Kept from before the wait, so later reports still carry the id under which this checkout
    // began.
    const transactionId = this.transaction.id;
    const Gateway = await this.scripts.load(CheckoutType.STANDARD);
    // Asked after the script has loaded, because the customer may have moved on in the meantime.
    if (!Gateway || !isWanted()) return false;

    const options = standardOptions(payer, order);
    const guard = new AnswerGuard();
    const answer = (result: 'SUCCESS' | 'FAILURE', paymentId?: string) => {
      // A refused answer is still reported, under a name of its own such as
      // STANDARD_CHECKOUT_RAZORPAY_FAILURE_BLOCKED, but never reaches the callback.
      if (!guard.accepts(paymentId)) {
        this.events.report(`STANDARD_CHECKOUT_RAZORPAY_${result}_BLOCKED`, transactionId);
        return;
      }
      const request = standardCapture(order, paymentId);
      guard.settle(request.payment_id);
      this.events.report(`STANDARD_CHECKOUT_RAZORPAY_${result}`, transactionId, {
        attributes: [request],
      });
      callback(request);
    };
    this.events.report('STANDARD_CHECKOUT_RAZORPAY_TRIGGER', transactionId, {
      attributes: [reportable(options)],
    });
    // The handlers stand after the spread options, so they win over fields of the same name.
    new Gateway({
      ...options,
      handler: (result) => answer('SUCCESS', result?.razorpay_payment_id),
      modal: { ondismiss: () => answer('FAILURE') },
    }).open();
    // Tells only that the checkout has opened; its outcome comes later through the callback.
    return true;
  }
}
