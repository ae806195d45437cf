import { ItemType, type CataloguePageResponse, type WidgetItem } from '../widgets/widget.records';
import type { ItemDict, SkuDict } from '../goods/goods.records';

type LayoutMeta = NonNullable<WidgetItem['itemData']['layoutMeta']>;

const COLUMNS = 2;

/**
 * In a grid of two columns both tiles of a row keep the room for a proposition when one of them
 * has one, and drop it together otherwise.
 */
export function addLayoutPropsToProductGrid<Page extends CataloguePageResponse<unknown>>(
  page: Page,
  widgetType: string,
): Page {
  const { skuData, itemData } = page;
  const hasProposition = ({ itemType, itemData: { entityId } }: WidgetItem): boolean =>
    !!getProductPropositionForEntity(entityId, itemType, skuData, itemData);
  return {
    ...page,
    widgets: page.widgets?.map((widget) =>
      widget.widgetType === widgetType && widget.widgetData.items
        ? {
            ...widget,
            widgetData: {
              ...widget.widgetData,
              items: alignRows(widget.widgetData.items, hasProposition),
            },
          }
        : widget,
    ),
  };
}

/** The same for a list in which a filter has made new neighbours. */
export function updateLayoutPropsOfProductGrid(items: readonly WidgetItem[]): WidgetItem[] {
  return alignRows(items, ({ itemData }) => itemData.layoutMeta?.propositionExists ?? false);
}

export function getPropositionForGridRow(
  items: readonly WidgetItem[],
  firstIndex: number,
  skuData?: SkuDict,
  itemData?: ItemDict,
): { current?: string; next?: string } {
  const [current, next] = items
    .slice(firstIndex, firstIndex + COLUMNS)
    .map(({ itemType, itemData: { entityId } }) =>
      getProductPropositionForEntity(entityId, itemType, skuData, itemData),
    );
  return { current, next };
}

export function getProductPropositionForEntity(
  entityId: number | undefined,
  itemType: string | undefined,
  skuData?: SkuDict,
  itemData?: ItemDict,
): string | undefined {
  if (!entityId) return undefined;
  if (itemType === ItemType.SKU) return skuData?.[entityId]?.productProposition;
  if (itemType !== ItemType.ITEM) return undefined;
  const item = itemData?.[entityId];
  return item?.skuData?.[item.defaultSku]?.productProposition;
}

function alignRows(
  items: readonly WidgetItem[],
  hasProposition: (item: WidgetItem) => boolean,
): WidgetItem[] {
  const found = items.map(hasProposition);
  return items.map((item, index) => {
    const rowStart = index - (index % COLUMNS);
    const layoutMeta: LayoutMeta = {
      hideProposition: !found.slice(rowStart, rowStart + COLUMNS).includes(true),
      propositionExists: found[index] ?? false,
    };
    return { ...item, itemData: { ...item.itemData, layoutMeta } };
  });
}
