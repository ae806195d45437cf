import type { CartFooterInfo, DiscountInfo, WalletSummary } from './cart-meta.records';
import type { SkuInstrumentation } from './cart.records';

export interface CartFooterSource {
  cartId: string;
  walletSummary?: WalletSummary | null;
  cartFooter?: CartFooterInfo | null;
  discountInfo?: DiscountInfo | null;
  /** Of the button that the footer shows; without it the footer's own state is left out. */
  buttonText?: string;
  skus?: SkuInstrumentation;
  /** The amounts of the bill, reported with a tap. */
  payment?: Record<string, unknown>;
}

/** What the cart's footers and the slot sheet report, as the text of one attribute. */
export function cartFooterAttributes(source: CartFooterSource): string {
  const { walletSummary, buttonText } = source;
  return JSON.stringify({
    cart_id: source.cartId,
    vexa_wallet_balance: walletSummary?.wallet_balance_info?.value?.text ?? '',
    total_amount: source.cartFooter?.value?.text ?? '',
    ...(buttonText !== undefined && {
      vexa_wallet_disabled: walletSummary?.is_disabled,
      button_text: buttonText,
      error_text: walletSummary?.disabled_state_info?.text ?? '',
    }),
    coupon_applied: source.discountInfo?.is_applied ?? false,
    ...source.skus,
    ...source.payment,
  });
}
