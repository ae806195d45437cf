/**
 * Holds the wallet's amount bounds and refusal texts; the texts repeat the bounds in words, so
 * change both together.
 */
export const WALLET_AMOUNT_LIMITS = {
  MIN: 1,
  MAX: 20000,
  BELOW_LIMIT: 'Amount too low! Add more than ₹1.',
  EXCEEDS_LIMIT: 'Amount too high! You can add upto ₹ 20,000 to the wallet at once.',
  EXCEEDS_CART_AMOUNT_PREFIX: 'Amount too low. Add a minimum of',
  EXCEEDS_CART_AMOUNT_SUFFIX: 'to pay for this order.',
} as const;

export const AMOUNT_INPUT_MAX_LENGTH = 9999;
export const AMOUNT_INPUT_TYPE = 'tel';
