import type { CartMeta } from '../cart-meta.records';

/** The cart as the server sent it back for the payment, beside the sum that the customer saw. */
export interface CheckedCart {
  meta: CartMeta | null;
  unavailableItemsCount: number;
  /** The server takes it as it is. */
  isAccepted: boolean;
  sumAskedFor: string;
}

/** "showCart" leaves it to the footer, which says what to do next; "tryAgain" needs a word. */
export type PaymentStep = 'checkOut' | 'showCart' | 'tryAgain';

export const sumToPay = (meta: CartMeta | null | undefined): string =>
  meta?.cart_footer?.value?.text ?? '';

/** Only the cart that was on screen is ordered, whole and for the sum that stood there. */
export function stepAfterCheck(cart: CheckedCart): PaymentStep {
  if (cart.unavailableItemsCount) return 'showCart';
  if (!cart.isAccepted) return 'tryAgain';
  if (!cart.meta?.wallet_info?.is_sufficient) return 'showCart';
  return sumToPay(cart.meta) === cart.sumAskedFor ? 'checkOut' : 'tryAgain';
}
