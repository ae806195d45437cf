import type { WebviewPaymentMessageType } from '../../wallet/constants/payment';
import type { CustomCheckoutResult } from './checkout-requests';

/** The error and its kind come with a failure. */
export type CustomCallback = (
  result: CustomCheckoutResult,
  error?: unknown,
  type?: WebviewPaymentMessageType,
) => void;
