/*
 * Reduces a benefit sheet to its plain texts and joins them with the caller's amounts for events.
 */
import type { BenefitSheetInfo } from '../../cart-meta.records';
import type { CartEvents } from '../cart-events';

export const benefitData = (sheet: BenefitSheetInfo | null | undefined) =>
  (sheet?.details ?? []).map(({ label, value }) => ({ label: label?.text, value: value?.text }));

/** What the opening and the closing of a bill line's sheet report. */
export function sheetAttributes(
  cartEvents: CartEvents,
  sheet: BenefitSheetInfo | null | undefined,
  amounts: Record<string, unknown>,
): string {
  // The amounts are spread last, so one that shares a key with those above replaces it.
  return cartEvents.attributes({
    sku_ids: cartEvents.availableSkuIds(),
    benefit_data: benefitData(sheet),
    body_text: sheet?.heading?.text,
    ...amounts,
  });
}
