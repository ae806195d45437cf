import type { PaymentDetails } from '../../wallet/payment.records';
import type { StandardCheckoutOptions } from './checkout-requests';

/** The global that either of the gateway's web scripts leaves. */
export interface WebGateway {
  new (options: WebCheckoutOptions): StandardWebCheckout;
  new (options: { key: string }): CustomGateway;
}

export interface WebCheckoutOptions extends StandardCheckoutOptions {
  handler: (answer?: GatewayAnswer) => void;
  modal: { ondismiss: () => void };
}

export interface GatewayAnswer {
  razorpay_payment_id?: string;
  razorpay_order_id?: string;
}

export interface StandardWebCheckout {
  open(): void;
}

export interface CustomGateway {
  createPayment(request: PaymentDetails): unknown;
  on(event: 'payment.success', handler: (answer: GatewayAnswer) => void): unknown;
  on(event: 'payment.error', handler: (answer: { error?: GatewayError }) => void): unknown;
  setFormatter(form: HTMLElement): CardFormatter;
}

export interface GatewayError {
  step?: string | null;
  [detail: string]: unknown;
}

export interface CardFormatter {
  add(kind: 'card' | 'expiry', field: HTMLInputElement): FormattedField;
  off?(): void;
}

/** A field that the gateway formats and judges while it is typed in. */
export interface FormattedField {
  /** The card's network, once the first digits tell it. */
  type?: string;
  caretPosition?: number;
  isValid(): boolean;
  on(event: 'network' | 'change', handler: () => void): unknown;
}
