/*
 * Runs a payment through the gateway's custom web script, without its ready-made form. Each `open`
 * gets its own gateway instance and its own guard, so the handlers of one payment share nothing
 * with the next. Success and error both end in the callback, as a result built from the order.
 */
import { Injectable, inject } from '@angular/core';
import { WebviewPaymentMessageType } from '../../wallet/constants/payment';
import type { CheckoutOrder } from '../../wallet/payment.records';
import { PaymentTransaction } from '../payment-transaction';
import { AnswerGuard } from './answer-guard';
import { type Payer, customResult, reportable, webRequest } from './checkout-requests';
import type { CustomCallback } from './custom-checkout';
import { GatewayScripts } from './gateway-scripts';
import { PaymentEvents } from './payment-events';

const { PAYMENT_PROCESSING_ERROR, PRE_PROCESSING_ERROR } = WebviewPaymentMessageType;

@Injectable({ providedIn: 'root' })
export class WebCustomCheckout {
  private readonly scripts = inject(GatewayScripts);
  private readonly transaction = inject(PaymentTransaction);
  private readonly events = inject(PaymentEvents);

  /** False when no gateway has opened: it comes late, and `isWanted` tells whether it still may. */
  async open(
    payer: Payer,
    order: CheckoutOrder,
    callback: CustomCallback,
    isWanted: () => boolean,
  ): Promise<boolean> {
    // Read before the script is waited for, so the reports keep this payment's id even if the
    // shared one changes.
    const transactionId = this.transaction.id;
    const gateway = await this.scripts.loadCustomGateway();
    if (!gateway || !isWanted()) return false;

    const request = webRequest(payer, order);
    const guard = new AnswerGuard();
    this.events.report('CUSTOM_CHECKOUT_RAZORPAY_TRIGGER', transactionId, {
      attributes: [reportable(request)],
    });
    gateway.on('payment.success', (answer) => {
      if (!guard.accepts(answer.razorpay_payment_id)) return;
      const result = customResult(order, {
        order_id: answer.razorpay_order_id,
        payment_id: answer.razorpay_payment_id,
      });
      // Settled before the callback, so an answer that comes while it runs meets a settled guard.
      guard.settle(result.payment_id);
      this.events.report('CUSTOM_CHECKOUT_RAZORPAY_SUCCESS', transactionId, {
        attributes: [result],
      });
      callback(result);
    });
    gateway.on('payment.error', ({ error }) => {
      if (!guard.accepts()) return;
      const result = customResult(order);
      guard.settle(result.payment_id);
      // A missing step becomes null, since undefined has no JSON text.
      const step = error?.step ?? null;
      this.events.report('CUSTOM_CHECKOUT_RAZORPAY_FAILURE', transactionId, {
        attributes: [result, step],
      });
      // The step decides the kind: with one the payment was being processed, while null or an
      // empty text counts as an error before processing.
      callback(result, error, step ? PAYMENT_PROCESSING_ERROR : PRE_PROCESSING_ERROR);
    });
    // Called last, so both handlers are attached before the gateway can answer.
    gateway.createPayment(request);
    return true;
  }
}
