/*
 * Sorts a message of unknown shape into paid, failed or irrelevant, trusting no field before its
 * type is checked.
 */
import { isRecord } from '../../../core/text/records';
import { WebviewPaymentMessageType } from '../../wallet/constants/payment';

export type HostedOutcome =
  | { isPaid: true; order_id?: string; payment_id?: string }
  | { isPaid: false; error: unknown; type: WebviewPaymentMessageType };

const { PAYMENT_PROCESSED, PAYMENT_PROCESSING_ERROR, PRE_PROCESSING_ERROR } =
  WebviewPaymentMessageType;

/** What a message of the hosted payment page says; nothing when it tells no end. */
export function readHostedMessage(data: unknown): HostedOutcome | undefined {
  // Anything but a record becomes an empty one, so its type matches nothing and the result is
  // undefined.
  const message = isRecord(data) ? data : {};
  const type = message['dataType'];
  const { error, success } = message;
  if (type === PAYMENT_PROCESSED && success === true) {
    return {
      isPaid: true,
      order_id: textOf(message['razorpay_order_id']),
      payment_id: textOf(message['razorpay_payment_id']),
    };
  }
  // A processed payment lands here unless `success` is exactly true: the text 'true' counts as
  // failed.
  if (
    type === PAYMENT_PROCESSED ||
    type === PAYMENT_PROCESSING_ERROR ||
    type === PRE_PROCESSING_ERROR
  ) {
    return { isPaid: false, error, type };
  }
  return undefined;
}

/**
 * An id of another type, such as a number, is dropped and not converted.
 */
const textOf = (value: unknown): string | undefined =>
  typeof value === 'string' ? value : undefined;
