/*
 * Translates between the app's orders and what the gateways and the server exchange. On the way
 * out an order and its payer become standard options, a web request or a device request; on the
 * way back a gateway's ids become a capture. Custom answers pass through customResult and then
 * customCapture, standard ones go straight to standardCapture. The functions are pure and give new
 * objects, so an order can serve for the request, the provisional capture and the final one.
 */
import { environment } from '../../../../environments/environment';
import type { Customer } from '../../../core/session/customer.records';
import {
  CHECKOUT_THEME,
  PAYMENTS_SUPPORT_EMAIL,
  PaymentMethod,
} from '../../wallet/constants/payment';
import type {
  CheckoutOrder,
  PartialCaptureRequest,
  PaymentDetails,
} from '../../wallet/payment.records';

export type Payer = Partial<Pick<Customer, 'id' | 'email' | 'mobileNumber' | 'firstName'>>;

/** Handed to the gateway's own checkout, on the phone and on the web. */
export interface StandardCheckoutOptions {
  key: string;
  currency: string;
  theme: { color: string; hide_topbar: boolean };
  amount: number;
  /**
   * Contact and name may be missing, but the email is there in any case, as emailOf has a
   * fallback.
   */
  prefill: { method: string; email: string; contact?: string; name?: string };
  order_id: string;
}

export interface CustomCheckoutResult {
  order_id: string;
  /**
   * Null when neither the gateway nor the order names a payment; that is no proof that nothing was
   * paid.
   */
  payment_id: string | null;
  customer_id?: string;
  payment_gateway: string;
  amount: number;
}

/**
 * An empty email counts as missing too, which ?? would let through.
 */
const emailOf = (payer: Payer): string => payer.email || PAYMENTS_SUPPORT_EMAIL;

/**
 * The amount is passed on as the order has it, already in hundredths: multiplying again would ask
 * for a hundred times too much.
 */
export function standardOptions(payer: Payer, order: CheckoutOrder): StandardCheckoutOptions {
  return {
    key: environment.razorpay.razorpay_key,
    currency: CHECKOUT_THEME.CURRENCY,
    theme: { color: CHECKOUT_THEME.COLOR, hide_topbar: true },
    amount: order.amount,
    prefill: {
      method: order.method,
      email: emailOf(payer),
      contact: payer.mobileNumber,
      name: payer.firstName,
    },
    order_id: order.payment_partner_order_id,
  };
}

/** Without an answer of the gateway the order's own payment stands for it: the server decides. */
export function standardCapture(
  order: CheckoutOrder,
  paymentId?: string | null,
): PartialCaptureRequest {
  // The gateway's id comes first, then the order's, then null. With no paymentId and an order that
  // has pay_9 it is pay_9. An empty text falls through as well.
  return {
    order_id: order.payment_partner_order_id,
    payment_id: paymentId || order.payment_id || null,
    partner_customer_id: order.payment_partner_customer_id,
    payment_partner: 'RAZORPAY',
    amount: order.amount,
    method: order.method,
    standardCheckout: true,
  };
}

/**
 * The fields that web and device requests share; the instrument is added by each in its own form.
 */
function customRequest(payer: Payer, order: CheckoutOrder) {
  return {
    amount: order.amount,
    currency: CHECKOUT_THEME.CURRENCY,
    customer_id: order.payment_partner_customer_id,
    order_id: order.payment_partner_order_id,
    email: emailOf(payer),
    contact: payer.mobileNumber,
  };
}

/**
 * The instrument is spread first, so that none of its fields can replace the order's amount or
 * ids.
 */
export const webRequest = (payer: Payer, order: CheckoutOrder): PaymentDetails => ({
  ...order.paymentInfo,
  ...customRequest(payer, order),
});

/**
 * Here the instrument travels as JSON text in one field, not spread as on the web; without one the
 * text is {}. The key goes along as well.
 */
export const deviceRequest = (payer: Payer, order: CheckoutOrder): PaymentDetails => ({
  ...customRequest(payer, order),
  payment_info: JSON.stringify(order.paymentInfo ?? {}),
  key: environment.razorpay.razorpay_key,
});

export function customResult(
  order: CheckoutOrder,
  ids: { order_id?: string; payment_id?: string } = {},
): CustomCheckoutResult {
  // Each id falls back by itself: an answer with a payment id alone still gets the order id of the
  // order. Called without ids, it describes a checkout whose outcome is unknown.
  return {
    order_id: ids.order_id || order.payment_partner_order_id,
    payment_id: ids.payment_id || order.payment_id || null,
    customer_id: order.payment_partner_customer_id,
    payment_gateway: order.payment_partner,
    amount: order.amount,
  };
}

/** As the gateway wants an instrument: without what only the app's own checks are for. */
export function checkoutDetails(method: PaymentMethod, details: PaymentDetails): PaymentDetails {
  // The method is put last and so wins over one in the details. For OTHERS none is set, though one
  // that the details bring stays.
  const own = without(details, ['validateExpiryAndCvv', 'network', 'name']);
  return method === PaymentMethod.OTHERS ? own : { ...own, method };
}

/**
 * Names are compared whole, so a card field spelled in another way has to be added here or it
 * reaches the server.
 */
const CARD_FIELDS = [
  'card[cvv]',
  'card[name]',
  'card[number]',
  'card[expiry_month]',
  'card[expiry_year]',
];

/** For the app's own server, which has no business with card data. */
export const withoutCard = (details: PaymentDetails): PaymentDetails =>
  without(details, CARD_FIELDS);

/**
 * Makes a copy and leaves the given details as they are: the caller still needs the card for the
 * gateway. As a const it exists once the module has run, which is soon enough for the functions
 * above that call it.
 */
const without = (details: PaymentDetails, names: readonly string[]): PaymentDetails =>
  Object.fromEntries(Object.entries(details).filter(([name]) => !names.includes(name)));

/** Stands for a checkout whose answer never comes. */
export const openCapture = (order: CheckoutOrder): PartialCaptureRequest =>
  order.standardCheckout ? standardCapture(order) : customCapture(customResult(order));

/**
 * Carries neither method nor standardCheckout, unlike a standard capture.
 */
export const customCapture = (result: CustomCheckoutResult): PartialCaptureRequest => ({
  order_id: result.order_id,
  payment_id: result.payment_id,
  partner_customer_id: result.customer_id,
  payment_partner: result.payment_gateway,
  amount: result.amount,
});

/** What may be reported of a request to the gateway: nothing of the customer or the instrument. */
export const reportable = ({
  amount,
  currency,
  order_id,
}: Partial<Record<'amount' | 'currency' | 'order_id', unknown>>) => ({
  amount,
  currency,
  order_id,
});
