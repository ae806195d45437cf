/*
 * Builds the impression's attributes from a widget's items; without a widget the list of ids is
 * empty and autoscroll is undefined, so callers needn't check first.
 */
import type { Widget } from '../widget.records';
import { WIDGET_ANALYTICS } from '../widget-analytics';

const { ATTRIBUTES, ATTRIBUTE_VALUES } = WIDGET_ANALYTICS;

/** What a row of products reports with its appearance. */
export const carouselAttributes = (widget?: Widget): Record<string, unknown> => ({
  [ATTRIBUTES.TYPE_OF_COL]: ATTRIBUTE_VALUES.COLLECTION,
  [ATTRIBUTES.ASSOCIATED_SKU_IDS]: (widget?.widgetData.items ?? []).map(
    ({ itemData }) => itemData.entityId,
  ),
  [ATTRIBUTES.AUTOSCROLL]: widget?.widgetData.autoscroll,
});
