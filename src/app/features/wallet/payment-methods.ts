/*
 * Turns the keyed payment methods of a discovery answer into a list of groups, each carrying its
 * key and its layout.
 */
import { isLengthyArray, isRecord } from '../../core/text/records';
import { PaymentMethod, PaymentOptionLayout } from './constants/payment';
import type { PaymentMethodGroup, WalletDiscoveryResponse } from './wallet.records';

/** These say nothing without an option of their own. */
const HIDDEN_WHEN_EMPTY: readonly string[] = [PaymentMethod.WALLET, PaymentMethod.PREFERRED];

export function paymentGroupsOf(answer: WalletDiscoveryResponse): PaymentMethodGroup[] {
  // Filtering comes first because its isRecord check guards the reads in the map step. An empty
  // card group stays, with options [].
  return Object.entries(answer['payment-methods'] ?? {})
    .filter(
      ([group, record]) =>
        isRecord(record) &&
        group !== PaymentMethod.NETBANKING &&
        (isLengthyArray(record.options) || !HIDDEN_WHEN_EMPTY.includes(group)),
    )
    .map(([group, record]) => ({
      ...record,
      options: record.options ?? [],
      group: group as PaymentMethod,
      type: PaymentOptionLayout[group as PaymentMethod],
    }));
}
