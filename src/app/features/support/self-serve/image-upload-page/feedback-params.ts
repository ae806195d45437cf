/*
 * Turns chosen items into lists of ticked reasons, depending on the issue type.
 */
import { SUPPORT_TEXTS } from '../../constants/support';
import type { SelfServeEntry, SelfServeIssueItem } from '../../support.records';

const { ORDER_NOT_DELIVERED_OR_MISSING, QUALITY_EXPIRED } = SUPPORT_TEXTS.SELF_SERVE_ISSUE_TYPE;

/** What each chosen item is said to have, for the customer to show. */
export function feedbackParamsOf(
  items: readonly SelfServeIssueItem[],
  issueType?: Partial<SelfServeEntry> | null,
): { sku_name?: string; params: string[] }[] {
  // Without a type, or for orders that never came, the list is empty.
  const name = issueType?.name;
  if (!name || name === ORDER_NOT_DELIVERED_OR_MISSING) return [];
  // Expired items get a fixed reason. Otherwise { Torn: true, Wet: false } gives ['Torn'], and an
  // item without reasons keeps its entry with an empty list.
  return items.map(({ sku_name, feedbackParamsObject: chosen = {} }) => ({
    sku_name,
    params:
      name === QUALITY_EXPIRED ? ['Expired'] : Object.keys(chosen).filter((param) => chosen[param]),
  }));
}
