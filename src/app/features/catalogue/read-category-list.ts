/*
 * Turns the unchecked answer for the category list into typed widgets, so that later code can loop
 * over them without testing each entry. Widgets of other kinds are dropped, as are entries that
 * are no records.
 */
import { isRecord } from '../../core/text/records';
import { WidgetType } from '../widgets/widget.records';
import type { CategoryListPage, L1CategoryEntry } from './catalogue.records';

/** Checks the list of all categories once; what can't be drawn is left out. */
export function readCategoryList(answer: unknown): CategoryListPage {
  if (!isRecord(answer)) throw new TypeError('The answer is no page');
  const { pageData, widgets } = answer;
  return {
    pageData: isRecord(pageData) ? pageData : undefined,
    widgets: readRecords(widgets)
      .filter(({ widgetType }) => widgetType === WidgetType.L1_CATEGORIES_WIDGET)
      .map(({ widgetData }) => ({ widgetData: readRecords(widgetData).map(readCategory) })),
  };
}

/**
 * `{ id: 2 }` comes out as `{ id: 2, l2Categories: [] }`. The other fields pass unchecked, hence
 * the cast.
 */
function readCategory(category: Record<string, unknown>): L1CategoryEntry {
  return {
    ...category,
    l2Categories: readRecords(category['l2Categories']),
  } as unknown as L1CategoryEntry;
}

function readRecords(list: unknown): Record<string, unknown>[] {
  return Array.isArray(list) ? list.filter(isRecord) : [];
}
