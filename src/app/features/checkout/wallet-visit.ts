import type { Params } from '@angular/router';
import { pathOf } from '../../core/navigation/page-in-front';

/** What a customer came to the wallet for. */
export interface WalletVisit {
  /** Whole rupees that the cart still needs. */
  amount?: number;
  /** The cart sent them, and is paid once the money is there. */
  cart: boolean;
  coupon: string;
}

export function readWalletVisit({ amount, cart, coupon }: Params): WalletVisit {
  const needed = Math.ceil(parseFloat(amount));
  return {
    ...(needed > 0 && Number.isFinite(needed) && { amount: needed }),
    cart: cart === 'true',
    coupon: typeof coupon === 'string' ? coupon : '',
  };
}

/** Who sent the customer here, as the server wants to know it. */
export function setPreviousPage(url = ''): string {
  return ['cart', 'home', 'account'].find((page) => pathOf(url).includes(page)) ?? '';
}
