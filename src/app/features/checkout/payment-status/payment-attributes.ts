import { inject } from '@angular/core';
import { WalletPageService } from '../wallet-page.service';
import { CartService } from '../../cart/cart.service';

/** Reports with each screen which cart and which payment it tells of. */
export function paymentAttributes(): (isCart: boolean) => string[] {
  const cartService = inject(CartService);
  const walletPageService = inject(WalletPageService);
  return (isCart) => [
    JSON.stringify({
      cart_id: cartService.getCartId(),
      cart_flag: isCart,
      transaction_id: walletPageService.getTransactionId(),
    }),
  ];
}
