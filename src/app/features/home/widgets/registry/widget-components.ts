import type { Type } from '@angular/core';
import { WidgetOfWidgets } from '../widget-of-widgets/widget-of-widgets';
import { NESTED_WIDGET_COMPONENTS } from '../widget-of-widgets/nested-widget-components';

/** Widget type to its component; a type without one draws nothing. */
export const WIDGET_TYPE_TO_COMPONENT_MAPPING: Readonly<Record<string, Type<unknown> | null>> = {
  ...NESTED_WIDGET_COMPONENTS,
  miniHeader: null,
  headerV2: null,
  categorySection: null,
  widgetOfWidgets: WidgetOfWidgets,
  recommendedTopProductTileCarousel: null,
  productLargeTileCarousel: null,
  reorderProductTileCarousel: null,
};
