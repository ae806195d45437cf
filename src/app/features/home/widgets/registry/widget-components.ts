import type { Type } from '@angular/core';
import { CategoryWidget } from '../category-widget/category-widget';
import { MastheadV2 } from '../mastheads/masthead-v2';
import { MiniMasthead } from '../mastheads/mini-masthead';
import { WidgetOfWidgets } from '../widget-of-widgets/widget-of-widgets';
import { NESTED_WIDGET_COMPONENTS } from '../widget-of-widgets/nested-widget-components';

/** Widget type to its component; a type without one draws nothing. */
export const WIDGET_TYPE_TO_COMPONENT_MAPPING: Readonly<Record<string, Type<unknown> | null>> = {
  ...NESTED_WIDGET_COMPONENTS,
  miniHeader: MiniMasthead,
  headerV2: MastheadV2,
  categorySection: CategoryWidget,
  widgetOfWidgets: WidgetOfWidgets,
  recommendedTopProductTileCarousel: null,
  productLargeTileCarousel: null,
  reorderProductTileCarousel: null,
};
