import { WALLET_AMOUNT_LIMITS as LIMITS } from '../wallet/constants/wallet-amounts';

/** The whole rupees at the start of a text; not a number without any. */
export const readAmount = (text: string): number => parseInt(text, 10);

export const needOfCart = (cartAmount: number): string =>
  `${LIMITS.EXCEEDS_CART_AMOUNT_PREFIX} ${cartAmount} ${LIMITS.EXCEEDS_CART_AMOUNT_SUFFIX}`;

/** Why this amount can't be added; empty when it can, or when there is none yet. */
export function amountMessage(amount: number, cartAmount?: number | null): string {
  if (cartAmount && amount < cartAmount) return needOfCart(cartAmount);
  if (amount < LIMITS.MIN) return LIMITS.BELOW_LIMIT;
  return amount > LIMITS.MAX ? LIMITS.EXCEEDS_LIMIT : '';
}

export const isWithinLimits = (amount?: number): amount is number =>
  amount !== undefined && amount >= LIMITS.MIN && amount <= LIMITS.MAX;
