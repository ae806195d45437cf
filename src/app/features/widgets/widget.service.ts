/*
 * Null-tolerant lookups in widget records: a missing widget, data or item gives undefined, or an
 * empty list or 0 where the caller would loop or count. Nothing is stored or changed, and the
 * product filter builds on the tag lookup.
 */
import { Injectable, inject } from '@angular/core';
import { UtilService } from '../../core/text/util.service';
import type { Widget, WidgetData, WidgetItem } from './widget.records';

type Maybe<T> = T | null | undefined;

/** Reads the server's widget records, of which any part may be missing. */
@Injectable({ providedIn: 'root' })
export class WidgetService {
  private readonly utilService = inject(UtilService);

  getWidgetId(widget: Maybe<Widget>): number | undefined {
    return widget?.widgetId;
  }

  getWidgetFromWidgetList(
    widgets: Maybe<readonly Widget[]>,
    type: string,
  ): Widget | null | undefined {
    // Two results mean nothing was found: null when the utility turns the list down, undefined
    // when no widget in it has the type. With several of one type the first wins.
    if (!this.utilService.isLengthyArray(widgets)) return null;
    return (widgets as readonly Widget[]).find(({ widgetType }) => widgetType === type);
  }

  getItemsFromWidgetData(data: Maybe<WidgetData>): WidgetItem[] | undefined {
    return data?.items;
  }

  getWidgetItemType(item: Maybe<WidgetItem>): string | undefined {
    return item?.itemType;
  }

  getWidgetItemEntityType(item: Maybe<WidgetItem>) {
    return item?.itemData?.entityType;
  }

  getWidgetItemEntityId(item: Maybe<WidgetItem>) {
    return item?.itemData?.entityId;
  }

  getWidgetStyleKey(widget: Maybe<Widget>, key: string) {
    return widget?.widgetData?.style?.[key];
  }

  getItemsCount(widget: Maybe<Widget>): number {
    return widget?.widgetData?.items?.length ?? 0;
  }

  getTargetData(item: Maybe<WidgetItem>) {
    return item?.itemData?.target;
  }

  getFilterTagsFromItemTile(item: Maybe<WidgetItem>): string[] {
    return item?.itemData?.filterTags ?? [];
  }

  getFilteredProductList(data: Maybe<WidgetData>, tag?: string | null): WidgetItem[] {
    const items = data?.items ?? [];
    // An empty, null or missing tag means no filter, and then the record's own array is returned,
    // not a copy, so sorting the result would reorder the widget. With a tag, items without
    // filterTags drop out.
    return tag ? items.filter((item) => this.getFilterTagsFromItemTile(item).includes(tag)) : items;
  }

  getSearchTermFromWidgetItem(item: Maybe<WidgetItem>): string | undefined {
    return item?.itemData?.searchTerm;
  }
}
