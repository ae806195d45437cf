/*
 * Builds the analytics event for "Proceed", with the details packed as JSON into one attribute.
 * Both the form and the photo step use it.
 */
import type { AnalyticsTraits } from '../../../core/analytics/analytics.records';
import { SUPPORT_ANALYTICS_CONSTANTS } from '../constants/support-analytics';
import type { SelfServeIssueItem } from '../support.records';

/** The event of a tap on "Proceed"; what is undefined is left out. */
export function proceedTraits(details: Record<string, unknown>): AnalyticsTraits {
  const { OBJECT_NAME, EVENT_NAME } =
    SUPPORT_ANALYTICS_CONSTANTS.CLICK.SUPPORT_PROCEED_BUTTON_CLICK;
  return {
    object_name: OBJECT_NAME,
    event_name: EVENT_NAME,
    attribute1: JSON.stringify(details),
  };
}

/**
 * Index i is the same item in all four lists. An undefined value becomes null in JSON, so
 * positions stay aligned.
 */
export const itemLists = (items: readonly SelfServeIssueItem[]) => ({
  order_id: items.map((item) => item.order_id),
  quantity: items.map((item) => item.quantity),
  sku_names: items.map((item) => item.sku_name),
  sku_item_ids: items.map((item) => item.sku_item_id),
});
