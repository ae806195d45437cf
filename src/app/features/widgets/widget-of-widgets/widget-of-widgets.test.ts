/*
 * Draws a whole group and checks which of its widgets appear, how they are coloured and spaced,
 * and what the impression reports. `widget` makes the data and `draw` the element; scrolling the
 * sections into view then sets off the impression, which a spy catches.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { fakeIntersections, scrollIntoView } from '../../../../testing/intersections';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { RouterService } from '../../../core/navigation/router.service';
import type { Widget, WidgetData } from '../widget.records';
import { WidgetOfWidgets } from './widget-of-widgets';

// Runs once for both tests, before a component can ask for an observer.
fakeIntersections();

const item = { itemId: 1, itemType: 'imageTile', itemData: {} } as const;
/**
 * Gives each widget one item unless `data` brings its own `items`, since a list without content
 * may draw nothing.
 */
const widget = (widgetId: number, widgetType: string, data: WidgetData = {}): Widget => ({
  widgetId,
  widgetType,
  rank: widgetId,
  widgetData: { items: [item], ...data },
});

async function draw(group: Widget): Promise<HTMLElement> {
  const fixture = TestBed.createComponent(WidgetOfWidgets);
  fixture.componentRef.setInput('widget', group);
  await fixture.whenStable();
  return fixture.nativeElement as HTMLElement;
}

test('a group draws what may stand in it, with its colour and spacing', async () => {
  const router = { getCurrentUrl: () => '/home' };
  TestBed.configureTestingModule({ providers: [{ provide: RouterService, useValue: router }] });
  const analytics = TestBed.inject(AnalyticsService);
  const impression = vi.spyOn(analytics, 'trackRudderstackImpression').mockReturnValue();
  const inner = widget(4, 'widgetOfWidgets', { widgets: [widget(5, 'grid')] });
  // Two of the five must not appear: `categorySection` is for pages only, and a group can't stand
  // in a group. The id 2 comes twice, to show that both widgets are kept.
  const widgets = [
    widget(2, 'grid'),
    widget(3, 'categorySection'),
    inner,
    widget(6, 'trendingSearches'),
    widget(2, 'tileCarousel'),
  ];
  const style = { backgroundColor: 'red' };
  const element = await draw(widget(1, 'widgetOfWidgets', { title: 'Together', style, widgets }));

  expect(element.querySelector('[role=heading]')?.textContent?.trim()).toBe('Together');
  const places = [...element.querySelectorAll<HTMLElement>('widget-manager')];
  // A manager may stand empty, so only those with an element inside count as drawn.
  const drawn = places.filter(({ children }) => children.length);
  expect(drawn.map(({ firstElementChild }) => firstElementChild?.localName)).toEqual([
    'featured-products',
    'trending-searches-widget',
    'collection-tile',
  ]);
  const valuesOf = (name: string) => drawn.map((one) => one.style.getPropertyValue(name));
  expect(valuesOf('--background-color')).toEqual(['red', 'red', 'red']);
  // Read from the inline style, where an empty string means not set: the last widget has a zero
  // margin in place of the padding.
  expect(valuesOf('--padding-bottom')).toEqual(['24px', '24px', '']);
  expect(valuesOf('--margin-bottom')).toEqual(['', '', '0px']);

  scrollIntoView(true, element.querySelectorAll('section'));
  // All five ids are reported, also 3 and 4, which draw nothing, and 2 both times.
  expect(impression.mock.calls[0]?.[0]).toMatchObject({
    object_name: 'wow_widget',
    object_value: '1',
    attribute1: '{"widget_id":"1","associated_widget_ids":[2,3,4,6,2],"autoscroll":false}',
  });
});

// A title alone isn't enough: it isn't drawn either.
test('a group without widgets draws nothing', async () => {
  const element = await draw(widget(1, 'widgetOfWidgets', { title: 'Alone' }));
  expect(element.textContent).toBe('');
});
