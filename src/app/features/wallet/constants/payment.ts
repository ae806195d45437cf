import { environment } from '../../../../environments/environment';

export const PaymentGateway = {
  RAZORPAY: 'razorpay',
  AMAZONPAY: 'AMAZONPAY',
  PAYTM: 'PAYTM',
  CRED: 'CRED',
} as const;
export type PaymentGateway = (typeof PaymentGateway)[keyof typeof PaymentGateway];

export const PaymentMethod = {
  UPI: 'upi',
  CARD: 'card',
  WALLET: 'wallet',
  PREFERRED: 'preferred',
  NETBANKING: 'netbanking',
  OTHERS: 'others',
  PAYTM: 'paytm',
} as const;
export type PaymentMethod = (typeof PaymentMethod)[keyof typeof PaymentMethod];

/** The two layouts, and the one in which each method group is listed. */
export const PaymentOptionLayout = {
  LINE: 'line',
  TILE: 'tile',
  upi: 'line',
  card: 'line',
  wallet: 'tile',
  preferred: 'line',
  netbanking: 'tile',
  others: 'tile',
  paytm: 'line',
} as const satisfies Record<PaymentMethod | 'LINE' | 'TILE', 'line' | 'tile'>;
export type PaymentOptionLayout = (typeof PaymentOptionLayout)[keyof typeof PaymentOptionLayout];

/** Carries the payment's transaction id on initiation, capture and cart checkout. */
export const TRANSACTION_HEADER = 'vexa-payment-transaction-id';

/** Which of the gateway's two web scripts is loaded. */
export const CheckoutType = { STANDARD: 'standard', CUSTOM: 'custom' } as const;
export type CheckoutType = (typeof CheckoutType)[keyof typeof CheckoutType];

export const STANDARD_CHECKOUT_SCRIPT_URL = environment.razorpay.standardScriptUrl;
export const CUSTOM_CHECKOUT_SCRIPT_URL = environment.razorpay.customScriptUrl;

/** Stands in for the customer's e-mail address in the gateway's checkout. */
export const PAYMENTS_SUPPORT_EMAIL = environment.razorpay.supportEmail;

export const CHECKOUT_THEME = { CURRENCY: 'INR', COLOR: '#52c2bb' } as const;

export const WebviewPaymentMessageType = {
  PAYMENT_PROCESSING_ERROR: 'paymentProcessingError',
  PRE_PROCESSING_ERROR: 'preProcessingError',
  PAYMENT_PROCESSED: 'paymentProcessed',
} as const;
export type WebviewPaymentMessageType =
  (typeof WebviewPaymentMessageType)[keyof typeof WebviewPaymentMessageType];

export const NewPaymentInstrument = { NEW_VPA: 'newVPA', NEW_CARD: 'newCard' } as const;
export type NewPaymentInstrument = (typeof NewPaymentInstrument)[keyof typeof NewPaymentInstrument];
