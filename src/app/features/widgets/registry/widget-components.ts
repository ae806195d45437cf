import { CategoryWidget } from '../category-widget/category-widget';
import { MastheadV2 } from '../mastheads/masthead-v2';
import { MiniMasthead } from '../mastheads/mini-masthead';
import { WidgetOfWidgets } from '../widget-of-widgets/widget-of-widgets';
import { NESTED_WIDGET_COMPONENTS } from '../widget-of-widgets/nested-widget-components';
import type { WidgetComponents } from './widget-registry';

export const WIDGET_TYPE_TO_COMPONENT_MAPPING: WidgetComponents = {
  ...NESTED_WIDGET_COMPONENTS,
  miniHeader: MiniMasthead,
  headerV2: MastheadV2,
  categorySection: CategoryWidget,
  widgetOfWidgets: WidgetOfWidgets,
  recommendedTopProductTileCarousel: null,
  productLargeTileCarousel: null,
  reorderProductTileCarousel: null,
};
