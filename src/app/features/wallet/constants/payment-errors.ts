/*
 * Names the payment errors and gives each the text for the customer. The type is the union of the
 * object's values, and those values are the keys of the messages.
 */
import { TOAST_TEXTS } from '../../../core/constants/toast-texts';

export const PaymentErrorType = {
  UNKNOWN: 'unknown',
  INVALID_VPA: 'invalidVPA',
  NO_SELECTION: 'noSelection',
  INVALID_VALUES: 'invalidValues',
  MISSING_FIELDS: 'missingFields',
  INVALID_PAYMENT_GATEWAY: 'invalidPaymentGateway',
  AMOUNT_NOT_SELECTED: 'amountNotSelected',
  STORAGE_IS_FULL: 'storageIsFull',
} as const;
export type PaymentErrorType = (typeof PaymentErrorType)[keyof typeof PaymentErrorType];

/**
 * Record demands a text for each error type, so adding a type without one fails to compile. Keys
 * are values such as 'invalidVPA', not names such as INVALID_VPA.
 */
export const PAYMENT_ERROR_MESSAGES: Readonly<Record<PaymentErrorType, string>> = {
  unknown: 'Sorry, something seems to have gone wrong. Please try again.',
  invalidVPA: 'The UPI address you have entered seems to be wrong.',
  noSelection: 'Please select a mode of payment.',
  invalidValues: 'Please ensure you have entered all valid values.',
  missingFields: 'Please ensure you have entered all the mandatory fields.',
  invalidPaymentGateway: 'Sorry, We do not support this payment option, Please try another option.',
  amountNotSelected: 'Please ensure you have entered valid amount to add.',
  storageIsFull: TOAST_TEXTS.STORAGE_IS_FULL,
};
