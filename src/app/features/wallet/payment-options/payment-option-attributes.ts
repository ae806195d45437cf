/*
 * Builds the JSON attribute strings that the payment option components hand to analytics. A caller
 * creates the builder once and then asks it for a section or for a single option; both kinds end
 * with the same cart and balance fields.
 */
import { inject } from '@angular/core';
import { CartService } from '../../cart/cart.service';
import { WalletPageService } from '../../checkout/wallet-page.service';
import type { PaymentMethodGroup, PaymentOption } from '../wallet.records';

/** What is reported with a payment option or its group: how it looked, never whose it is. */
export function paymentOptionAttributes() {
  // inject needs an injection context, so components call this function from a field initialiser.
  const cartService = inject(CartService);
  const walletPageService = inject(WalletPageService);
  // A function rather than an object, so the cart id and balance are read at each build.
  const common = (isCart: boolean) => ({
    cart_flag: isCart,
    cart_id: cartService.getCartId() || '',
    wallet_balance: walletPageService.getWalletBalance(),
  });
  return {
    // The mapped arrays run parallel to the options: index 2 in each describes the third option.
    ofSection: (
      { options = [], desc }: PaymentMethodGroup,
      isExpanded: boolean,
      isCart: boolean,
    ): string[] => [
      JSON.stringify({
        widget_status: isExpanded,
        merchants: options.map(({ method, payment_info }) => method || payment_info?.['wallet']),
        payment_disabled: options.map((one) => (one.desc?.disabled ? 'disabled' : 'enabled')),
        logo_present: options.map((one) => !!one.desc?.image),
        show_low_sucess_rate: options.map((one) => !!one.desc?.info_text),
        payment_mode: desc?.title,
        option_count: options.length,
        ...common(isCart),
      }),
    ],
    // Positions arrive from 0 and are reported from 1.
    ofOption: (
      { desc, gateway_partner }: PaymentOption,
      position: number,
      amount: number | undefined,
      isCart: boolean,
    ): string[] => [
      JSON.stringify({
        payment_mode: desc?.title,
        payment_disabled: desc?.disabled,
        merchant: gateway_partner,
        amount,
        position: position + 1,
        logo_present: !!desc?.image,
        show_low_sucess_rate: desc?.show_info_icon,
        ...common(isCart),
      }),
    ],
  };
}
