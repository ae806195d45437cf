/*
 * Decides whether a chosen payment can go on to checkout, as far as its selection and card fields
 * tell. Sections that ask for validation are sorted by method into saved or new cards, and each
 * check ends in the shared `VALID` result or in a failure with an error type. Card fields are
 * tested for being filled in, not for being a real card.
 */
import { isEmpty } from '../../core/text/records';
import { CardType } from '../wallet/constants/cards';
import { NewPaymentInstrument, PaymentMethod } from '../wallet/constants/payment';
import { PaymentErrorType } from '../wallet/constants/payment-errors';
import type { PaymentDetails, PaymentValidationResult } from '../wallet/payment.records';
import type { PaymentSelection } from '../wallet/wallet.records';

const VALID: PaymentValidationResult = { isValid: true, error: null };
const failed = (error: PaymentErrorType): PaymentValidationResult => ({ isValid: false, error });
const complete = (isComplete: boolean): PaymentValidationResult =>
  isComplete ? VALID : failed(PaymentErrorType.MISSING_FIELDS);

export const isUsable = (selection?: PaymentSelection): selection is PaymentSelection =>
  !isEmpty(selection?.selectedOption) && !isEmpty(selection?.selectedSection);

/** A group's own method stands for those of its options. */
export const getSelectedMethod = ({
  selectedSection,
  selectedOption,
}: PaymentSelection): PaymentMethod => selectedSection.method || selectedOption.method;

/** Before a checkout on screens of the app's own; `details` may hold a card. */
export function validateRazorpayCustomCheckoutSelectedPaymentInfo(
  selection: PaymentSelection,
  details: PaymentDetails,
): PaymentValidationResult {
  // Anything but an explicit true, a missing flag included, skips all checks below.
  if (selection.selectedSection.validate !== true) return VALID;
  const method = getSelectedMethod(selection);
  if (method === PaymentMethod.CARD) {
    const isNew = selection.selectedOption.id === NewPaymentInstrument.NEW_CARD;
    return validateCardPaymentInfo(details, !isNew);
  }
  // A preferred option names its real method in the details, and its card counts as saved, so
  // number and name aren't asked for.
  if (method === PaymentMethod.PREFERRED && details['method'] === PaymentMethod.CARD) {
    return validateCardPaymentInfo(details, true);
  }
  // A section that wants validation but leads to no card can't pass.
  return failed(PaymentErrorType.UNKNOWN);
}

function validateCardPaymentInfo(
  details: PaymentDetails,
  isSavedCard: boolean,
): PaymentValidationResult {
  if (isEmpty(details)) return failed(PaymentErrorType.UNKNOWN);
  return isSavedCard ? validateSavedCard(details) : validateNewCard(details);
}

function validateSavedCard(details: PaymentDetails): PaymentValidationResult {
  const cvv = details['card[cvv]'];
  // Without the flag no CVV is needed; with it, "123" passes, while "12a" or a missing one fails.
  return complete(!details['validateExpiryAndCvv'] || /^\d+$/.test(String(cvv ?? '')));
}

export function validateNewCard(details: PaymentDetails): PaymentValidationResult {
  const has = (...names: string[]) => names.every((name) => details[name]);
  if (!has('card[number]', 'card[name]')) return complete(false);
  // Old cards of this network have neither.
  if (details['network'] === CardType.MAESTRO && details['validateExpiryAndCvv'] === false) {
    // Only an explicit false waives CVV and expiry; with the flag undefined they are still
    // required.
    return VALID;
  }
  return complete(has('card[cvv]', 'card[expiry_month]', 'card[expiry_year]'));
}
