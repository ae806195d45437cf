/*
 * Builds the pay button's label from the amount and the name that suits the method.
 */
import { PaymentMethod } from './constants/payment';
import type { PaymentOption } from './wallet.records';

export function getButtonText(
  amount: number | null | undefined,
  option?: PaymentOption,
  method: string | undefined = option?.method,
): string {
  const names: Record<string, unknown> = {
    [PaymentMethod.WALLET]: option?.payment_info?.['wallet'],
    [PaymentMethod.OTHERS]: option?.desc?.title,
    [PaymentMethod.PREFERRED]: option?.method,
  };
  // A method without a name here shows itself: 50 and 'upi' give 'PAY ₹50 WITH UPI'. A missing
  // amount shows as 0.
  const label = String((method && names[method]) || method || '');
  return `PAY ₹${amount || 0} WITH ${label.toUpperCase()}`;
}
