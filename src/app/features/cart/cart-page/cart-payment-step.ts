import type { CartMeta } from '../cart-meta.records';

/** The cart as the server sent it back for the payment, beside what the customer saw of it. */
export interface CheckedCart {
  meta: CartMeta | null;
  unavailableItemsCount: number;
  /** The server takes it as it is. */
  isAccepted: boolean;
  shown: CartMeta | null;
}

/** "showCart" leaves it to the footer, which says what to do next; "tryAgain" needs a word. */
export type PaymentStep = 'checkOut' | 'showCart' | 'tryAgain';

const sumToPay = (meta: CartMeta | null | undefined): string =>
  meta?.cart_footer?.value?.text ?? '';

/** The server tells of a later delivery, and the customer hasn't read it yet. */
function comesLater({ meta, shown }: CheckedCart): boolean {
  const notice = meta?.delivery_date_changed_header_info?.title;
  return !!notice && notice !== shown?.delivery_date_changed_header_info?.title;
}

/** Only the cart that was on screen is ordered, whole, for the sum and the days that stood there. */
export function stepAfterCheck(cart: CheckedCart): PaymentStep {
  if (cart.unavailableItemsCount) return 'showCart';
  if (!cart.isAccepted) return 'tryAgain';
  if (!cart.meta?.wallet_info?.is_sufficient) return 'showCart';
  return sumToPay(cart.meta) === sumToPay(cart.shown) && !comesLater(cart)
    ? 'checkOut'
    : 'tryAgain';
}
