/*
 * Draws five content widgets in TestBed and checks what they report to analytics, where a tap
 * leads and how pictures are spread over columns. The router is a stub and the two analytics
 * methods are spies, so the assertions read recorded calls. Each test goes through draw, which
 * creates the component, waits for rendering and then brings the impression elements into view;
 * reported then gives the traits of the calls. Attributes are compared as exact strings, so a
 * change in key order fails too.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { fakeIntersections, scrollIntoView } from '../../../../testing/intersections';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { RouterService } from '../../../core/navigation/router.service';
import type { Widget, WidgetData, WidgetItem } from '../widget.records';
import { CategoryWidget } from '../category-widget/category-widget';
import { CollapsibleImageWidget } from '../collapsible-image-widget/collapsible-image-widget';
import { CollectionTile } from '../collection-tile/collection-tile';
import { FeaturedCategories } from '../featured-categories/featured-categories';
import { FeaturedProducts } from '../featured-products/featured-products';

fakeIntersections();

const router = {
  navigateToTarget: vi.fn(),
  goToCategoryListPage: vi.fn(),
  getCurrentUrl: () => '/home',
};
/**
 * Takes the first argument of each recorded call, in call order. The service is looked up when
 * this is called, so it is the one that beforeEach has spied on.
 */
const reported = (method: 'trackClick' | 'trackRudderstackImpression') =>
  vi.mocked(TestBed.inject(AnalyticsService)[method]).mock.calls.map(([traits]) => traits);

beforeEach(() => {
  // The router stub is shared by all tests here, so its calls must be forgotten before each one.
  vi.clearAllMocks();
  // Must come before the first inject, which builds the test injector; providers cannot be
  // configured after that.
  TestBed.configureTestingModule({ providers: [{ provide: RouterService, useValue: router }] });
  const analytics = TestBed.inject(AnalyticsService);
  vi.spyOn(analytics, 'trackClick').mockReturnValue();
  vi.spyOn(analytics, 'trackRudderstackImpression').mockReturnValue();
});

/**
 * Derives everything from the id: item(2) has the title 'Title 2', targetId 20 and categoryId
 * '200', so an expected value shows which item it came from.
 */
const item = (itemId: number): WidgetItem => ({
  itemId,
  itemType: 'imageTile',
  itemData: {
    url: `${itemId}.jpg`,
    title: `Title ${itemId}`,
    target: {
      type: 'collection',
      data: { targetId: itemId * 10, queryParams: { categoryId: String(itemId * 100) } },
    },
  },
});

async function draw(component: Type<unknown>, data: WidgetData, inputs = {}): Promise<HTMLElement> {
  const widget: Widget = { widgetId: 7, widgetType: '', rank: 3, widgetData: data };
  const fixture = TestBed.createComponent(component);
  for (const [name, value] of Object.entries({ widget, ...inputs })) {
    fixture.componentRef.setInput(name, value);
  }
  // The elements must be rendered before they are looked up for scrolling into view.
  await fixture.whenStable();
  const element = fixture.nativeElement as HTMLElement;
  scrollIntoView(true, element.querySelectorAll('[saImpression]'));
  return element;
}

test.each([
  {
    component: FeaturedCategories,
    name: 'cat_widget',
    type: 'collection',
    attributes:
      '{"widget_id":"7","associated_cat_ids":[10,20,null],"associated_subcat_ids":[null,null,null],"autoscroll":false}',
  },
  {
    component: CollectionTile,
    name: 'col_tile_widget',
    type: 'collection',
    attributes:
      '{"widget_id":"7","type_of_col":"collection_of_collections","associated_item_ids":[1,2,2]}',
  },
  {
    component: FeaturedProducts,
    name: 'product_featured_widget',
    type: 'product',
    attributes:
      '{"widget_id":"7","type_of_col":"collection_of_collections","associated_item_ids":[1,2,2]}',
  },
])('$name reports itself and its entries, and a tap opens one', async (row) => {
  const { component, name, type, attributes } = row;
  // Repeats id 2 but has no title and no target. So duplicates must be kept, the label must fall
  // back to the widget's title and the entry's place ('Ideas 3'), and a missing target id must
  // turn into null in the JSON list.
  const aimless = { ...item(2), itemData: { url: '3.jpg' } };
  const element = await draw(component, { title: 'Ideas', items: [item(1), item(2), aimless] });

  const [widget, ...entries] = reported('trackRudderstackImpression');
  expect(widget).toEqual({
    object_name: name,
    object_value: '7',
    event_name: 'widget_impression',
    position: '3',
    attribute1: attributes,
  });
  expect(entries.map((entry) => [entry.object_value, entry.position])).toEqual([
    ['1', '1'],
    ['2', '2'],
    ['2', '3'],
  ]);
  // Impression and tap of an entry share all traits but the event name, so both are checked
  // against this one object.
  const second = {
    object_name: 'featured_item',
    object_value: '2',
    position: '2',
    attribute1: `[{"widget_id":"7","type_of_col":"${type}","targetId":20,"queryParams":{"categoryId":"200"}}]`,
  };
  expect(entries[1]).toEqual({ ...second, event_name: 'item_widget_impression' });

  const buttons = element.querySelectorAll('button');
  expect([...buttons].map((button) => button.ariaLabel)).toEqual(['Title 1', 'Title 2', 'Ideas 3']);
  buttons[1]?.click();
  expect(reported('trackClick')).toEqual([{ ...second, event_name: 'item_widget_click' }]);
  expect(router.navigateToTarget).toHaveBeenCalledWith(item(2).itemData.target);
});

test.each([FeaturedCategories, CollectionTile, FeaturedProducts])(
  '%o without entries draws and reports nothing',
  async (component) => {
    // The widget has a title and a target of its own, so it is the missing items alone that keep
    // it empty.
    const element = await draw(component, { title: 'Ideas', target: { type: 'home' } });
    expect(element.textContent).toBe('');
    expect(reported('trackRudderstackImpression')).toEqual([]);
  },
);

test('tall and short pictures take turns in both rows', async () => {
  const items = [1, 2, 3, 4, 5].map(item);
  const element = await draw(FeaturedCategories, { items });
  const heights = [...element.querySelectorAll('.column')].map((column) =>
    [...column.querySelectorAll<HTMLElement>('vexa-image')].map(
      (image) => image.style.getPropertyValue('--vexa-image-height') || 'square',
    ),
  );
  // Columns hold up to two pictures, and the tall one changes place from column to column; the
  // fifth picture starts the third column as a tall one.
  expect(heights).toEqual([['200px', 'square'], ['square', '200px'], ['200px']]);
});

test('the left product column takes the odd one', async () => {
  const element = await draw(FeaturedProducts, { items: [1, 2, 3, 4, 5].map(item) });
  const columns = [...element.querySelectorAll('.column')].map((column) =>
    [...column.querySelectorAll('button')].map((button) => button.ariaLabel),
  );
  // Five items split into 3 and 2, filling the left column downwards before the right.
  expect(columns).toEqual([
    ['Title 1', 'Title 2', 'Title 3'],
    ['Title 4', 'Title 5'],
  ]);
});

test('a category opens on the page of all of them, whatever its target is', async () => {
  const target = { type: 'category-list', label: 'See all' };
  // Has no query, so its tap is reported at position 2 but adds no call to goToCategoryListPage.
  const aimless = { ...item(2), itemData: {} };
  const element = await draw(CategoryWidget, { target, items: [item(1), aimless] });
  const [widget, tile] = reported('trackRudderstackImpression');
  expect(widget).toMatchObject({ object_name: 'cat_widget', object_value: '-', position: '3' });
  expect(tile).toEqual({
    event_name: 'category_impression',
    object_name: 'category_tile',
    object_value: '100',
    position: '1',
    attribute1: '{"widget_id":"7","cat_id":1}',
  });

  element.querySelectorAll('button').forEach((button) => button.click());
  expect(reported('trackClick')).toMatchObject([
    { event_name: 'category_click', position: '1', attribute1: '{"widget_id":"7","cat_id":"100"}' },
    { event_name: 'category_click', position: '2' },
    { event_name: 'button_click', object_name: 'explore_all_category', object_value: '7' },
  ]);
  expect(router.goToCategoryListPage.mock.calls).toEqual([
    [{ queryParams: { categoryId: '100' } }],
  ]);
  expect(router.navigateToTarget.mock.calls).toEqual([[target]]);
});

test('a banner opens and closes at a tap', async () => {
  const analyticsAttributeMeta = { widget_id: 'page', page: 'home' };
  const element = await draw(
    CollapsibleImageWidget,
    { items: [item(1), item(2)] },
    { analyticsAttributeMeta },
  );
  expect(reported('trackRudderstackImpression')).toMatchObject([
    { object_name: 'banner', object_value: '7', attribute1: '{"widget_id":7,"page":"home"}' },
  ]);
  const button = element.querySelector('button');
  // Each round checks the state and then taps, so the banner goes from closed to open and back.
  // Waiting is needed because the new state is drawn after the click handler has returned.
  for (const expanded of ['false', 'true', 'false']) {
    await vi.waitFor(() => expect(button?.ariaExpanded).toBe(expanded));
    button?.click();
  }
});
