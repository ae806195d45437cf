import { EntityType } from '../../core/constants/widgets';
import { isRecord } from '../../core/text/records';
import {
  type CataloguePageResponse,
  ItemType,
  type Widget,
  type WidgetData,
  type WidgetItem,
} from './widget.records';

type Fields = Record<string, unknown>;

const TEXTS = ['title', 'subtitle', 'header', 'url', 'videoUrl', 'image', 'searchTerm'];
const ENTITY_TYPES: Record<string, EntityType | undefined> = {
  [ItemType.SKU]: EntityType.SKU,
  [ItemType.ITEM]: EntityType.ITEM,
};

/**
 * Checks what the server sent, once for everything that draws it. A spoilt widget, entry or field
 * is left out, and the rest of the page stands.
 */
export function readCataloguePage<PageData>(answer: unknown): CataloguePageResponse<PageData> {
  if (!isRecord(answer)) throw new TypeError('The answer is no page');
  const { widgets, ...page } = readFields(answer);
  return { ...page, widgets: readWidgets(widgets) };
}

function readWidgets(list: unknown): Widget[] {
  return readRecords(list)
    .filter(({ widgetType }) => typeof widgetType === 'string')
    .map((widget) => ({ ...widget, widgetData: readWidgetData(widget['widgetData']) }) as Widget);
}

function readWidgetData(value: unknown): WidgetData {
  const { items, widgets, ...data } = readFields(value);
  return {
    ...data,
    ...(items !== undefined && { items: readRecords(items).map(readItem) }),
    ...(widgets !== undefined && { widgets: readWidgets(widgets) }),
  };
}

function readItem(item: Fields): WidgetItem {
  const itemData = readFields(item['itemData']);
  // Some lists tell a product from a variant only by the kind of the tile.
  const entityType = ENTITY_TYPES[String(item['itemType'])];
  if (entityType && itemData['entityId'] !== undefined) itemData['entityType'] ??= entityType;
  return { ...item, itemData } as unknown as WidgetItem;
}

function readRecords(list: unknown): Fields[] {
  return Array.isArray(list) ? list.filter(isRecord) : [];
}

/** A field without a value counts as missing. */
function readFields(value: unknown): Fields {
  const fields = Object.entries(isRecord(value) ? value : {});
  return Object.fromEntries(
    fields.filter(
      ([name, field]) => field !== null && (typeof field === 'string' || !TEXTS.includes(name)),
    ),
  );
}
