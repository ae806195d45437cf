import { isEmpty } from '../../core/text/records';
import {
  ItemType,
  WidgetType,
  type CataloguePageResponse,
  type Widget,
  type WidgetItem,
} from '../widgets/widget.records';
import type { ItemDict, SkuDict } from '../goods/goods.records';

const FILTERED_TYPES: readonly string[] = [
  WidgetType.PRODUCT_TILE_CAROUSEL,
  WidgetType.L2_PRODUCT_TILE_CAROUSAL,
  WidgetType.PRODUCT_GRID_WITH_FILTERS,
];

/** Takes out the product entries whose record the page didn't bring; no widget loses its place. */
export function filterMissingProducts<PageData>(
  page: CataloguePageResponse<PageData>,
): CataloguePageResponse<PageData> & { widgets: Widget[] } {
  const { widgets = [], skuData, itemData } = page;
  return { ...page, widgets: filterMissingProductsFromWidget(widgets, skuData, itemData) };
}

export function filterMissingProductsFromWidget(
  widgets: readonly Widget[],
  skuData?: SkuDict,
  itemData?: ItemDict,
): Widget[] {
  const isThere = ({ itemType, itemData: { entityId } = {} }: WidgetItem): boolean => {
    if (!entityId) return true;
    if (itemType === ItemType.ITEM) return !isEmpty(itemData?.[entityId]);
    if (itemType === ItemType.SKU) return !isEmpty(skuData?.[entityId]);
    return true;
  };
  return widgets.map((widget) => {
    const { widgetType, widgetData } = widget;
    if (widgetType === WidgetType.WIDGET_OF_WIDGETS && widgetData?.widgets) {
      const nested = filterMissingProductsFromWidget(widgetData.widgets, skuData, itemData);
      return { ...widget, widgetData: { ...widgetData, widgets: nested } };
    }
    if (FILTERED_TYPES.includes(widgetType) && widgetData?.items) {
      return { ...widget, widgetData: { ...widgetData, items: widgetData.items.filter(isThere) } };
    }
    return widget;
  });
}
