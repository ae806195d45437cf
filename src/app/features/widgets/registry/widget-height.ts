import type { Widget, WidgetData } from '../widget.records';
import { GROUPED_WIDGET_COMPONENTS } from './widget-components';

const USUAL = 450;

const rowsOf = ({ items = [] }: WidgetData, columns: number) => Math.ceil(items.length / columns);
const headingOf = ({ header, title, subtitle }: WidgetData) =>
  [header, title, subtitle].filter(Boolean).length * 32;
const linkOf = ({ target }: WidgetData) => (target?.type ? 52 : 0);

/** In pixels, on a phone. A type without a line is as high as most. */
const HEIGHTS = new Map<string, (data: WidgetData) => number>([
  ['headerV2', () => 382],
  ['categorySection', (data) => 130 + 160 * rowsOf(data, 3)],
  ['tileGridCarousel', () => 526],
  ['tileCarousel', (data) => 170 + headingOf(data)],
  ['simpleCarousel', (data) => 420 + headingOf(data)],
  ['grid', (data) => 100 + headingOf(data) + 238 * rowsOf(data, 2)],
  ['stories', (data) => 433 + 1.5 * headingOf(data)],
  ['collapsibleImage', () => 138],
  ['productTileCarousel', (data) => 425 + headingOf(data)],
  ['reorderProductTileCarousel', (data) => 377 + headingOf(data) + linkOf(data)],
  ['productLargeTileCarousel', (data) => 403 + headingOf(data) + linkOf(data)],
  ['recommendedTopProductTileCarousel', (data) => 454 + headingOf(data)],
  ['l2ProductTileCarousel', () => 531],
  // About three terms stand in a line.
  ['recentSearches', (data) => 60 + 44 * rowsOf(data, 3)],
  ['trendingSearches', (data) => 48 + 120 * rowsOf(data, 4)],
  ['widgetOfWidgets', heightOfGroup],
]);

/** About how high a widget will be, so that the page stands still when it comes; 0 for nothing. */
export function widgetHeight({ widgetType, widgetData }: Widget): number {
  const { items, widgets, url } = widgetData;
  if (!items?.length && !widgets?.length && !url) return 0;
  return HEIGHTS.get(widgetType)?.(widgetData) ?? USUAL;
}

function heightOfGroup(data: WidgetData): number {
  return (data.widgets ?? [])
    .filter(({ widgetType }) => GROUPED_WIDGET_COMPONENTS.has(widgetType))
    .reduce((sum, widget) => sum + widgetHeight(widget), 25 + headingOf(data));
}
