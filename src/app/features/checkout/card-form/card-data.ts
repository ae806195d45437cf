/*
 * Turns typed card values into payment fields and tells how long a CVV must be.
 */
import { CVV_LENGTHS, CardType, WHITESPACE_PATTERN } from '../../wallet/constants/cards';
import type { CardFormData, PaymentDetails } from '../../wallet/payment.records';

/**
 * An unknown or missing network gets the length for all others.
 */
export const cvvLengthOf = (network?: string | null): number =>
  network?.toLowerCase() === CardType.AMEX ? CVV_LENGTHS.AMEX : CVV_LENGTHS.OTHER;

/** A new card's fields as the gateway takes them. The number stays text: 19 digits are too many. */
export function readNewCard({ card, expiry, save, ...rest }: CardFormData): PaymentDetails {
  const digits = String(card ?? '').replace(WHITESPACE_PATTERN.SPACE, '');
  // '04/30' gives 4 and 30. An empty text gives NaN and no year; isNumber refuses both, so neither
  // key is sent.
  const [month, year] = String(expiry ?? '')
    .split('/')
    .map((part) => parseInt(part, 10));
  return {
    ...rest,
    ...(/^\d+$/.test(digits) && { 'card[number]': digits }),
    ...(isNumber(month) && { 'card[expiry_month]': month }),
    ...(isNumber(year) && { 'card[expiry_year]': year }),
    ...(save === 1 && { save }),
  };
}

const isNumber = (value?: number): value is number => Number.isInteger(value);
