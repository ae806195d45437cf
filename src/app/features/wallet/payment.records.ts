import type { CARD_FORM_FIELDS } from './constants/cards';
import type { PaymentErrorType } from './constants/payment-errors';
import type { PaymentMethod } from './constants/payment';

/** Amounts in these records are paise. */

export interface PaymentInitiateRequest {
  amount: number;
  payment_partner: 'RAZORPAY';
  method: PaymentMethod;
  standardCheckout: boolean;
  paymentInfo?: PaymentDetails;
  coupon_code?: string;
  gateway_offer_id?: string;
}

export interface PaymentOrder {
  /** The gateway's order. */
  payment_partner_order_id: string;
  /** The gateway's customer. */
  payment_partner_customer_id?: string;
  payment_id?: string | null;
}

/** What a checkout works on: the order with its request laid over it. */
export type CheckoutOrder = PaymentOrder & PaymentInitiateRequest;

export interface PaymentCaptureRequest {
  order_id: string;
  payment_id: string | null;
  partner_customer_id?: string;
  payment_partner: string;
  amount: number;
  transaction_id: string;
  coupon_code?: string;
  method?: PaymentMethod;
  standardCheckout?: true;
  /** Started by a silent push, not by the gateway's answer. */
  is_auto_capture?: true;
}

/** As the gateway service hands it over; the wallet page adds the rest. */
export type PartialCaptureRequest = Omit<PaymentCaptureRequest, 'transaction_id' | 'coupon_code'>;

/** The gateway's fields of a chosen instrument. For a card they live as long as the payment. */
export type PaymentDetails = Record<string, unknown>;

export type CardFormField = (typeof CARD_FORM_FIELDS)[keyof typeof CARD_FORM_FIELDS];
export type CardFormData = Partial<Record<CardFormField, unknown>>;

interface FieldVerdict {
  valid?: boolean;
  message?: string;
}

/** What the gateway's card formatter says of the form. */
export interface CardFormMeta {
  network?: string;
  cvvLength?: number;
  validation?: { card?: FieldVerdict; expiry?: FieldVerdict };
}

export interface PaymentValidationResult {
  isValid: boolean;
  error: PaymentErrorType | null;
}
