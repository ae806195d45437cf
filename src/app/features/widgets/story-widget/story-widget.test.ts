/*
 * Draws the story widget with made-up data and checks what it hands on: the list of stories, the
 * attributes of the impression, the height of the media and the button. `draw` builds the
 * component, waits until it is stable and returns the element with a finder for what was drawn
 * inside.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { beforeEach, expect, test, vi } from 'vitest';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { RouterService } from '../../../core/navigation/router.service';
import { Stories } from '../../../shared/stories/stories';
import { fakeIntersections } from '../../../../testing/intersections';
import type { Widget } from '../widget.records';
import { StoryWidget } from './story-widget';

beforeEach(() => {
  // Every media query answers no, whatever the test environment would say.
  vi.stubGlobal('matchMedia', () => ({ matches: false }));
  fakeIntersections();
  TestBed.configureTestingModule({
    providers: [{ provide: RouterService, useValue: { getCurrentUrl: () => '/' } }],
  });
});

async function draw(widgetData: object) {
  const fixture = TestBed.createComponent(StoryWidget);
  fixture.componentRef.setInput('widget', { widgetId: 7, rank: 1, widgetData } as Widget);
  await fixture.whenStable();
  // `never[]` admits classes with any constructor parameters. It throws when nothing of the type
  // was drawn.
  const find = <T>(type: new (...args: never[]) => T) =>
    fixture.debugElement.query(By.directive(type)).injector.get(type);
  return { host: fixture.nativeElement as HTMLElement, find };
}

test('makes a story of every item and tells which they are', async () => {
  const { find } = await draw({
    autoscroll: false,
    items: [
      { itemId: 1, itemType: 'videoTile', itemData: { url: 'a.mp4' } },
      { itemId: 2, itemType: 'skuTile', itemData: { url: 'b.jpg' } },
      { itemId: 3 },
    ],
  });
  // The third item has neither type nor data, yet stays in the list as an image with an empty url.
  expect(find(Stories).stories()).toEqual([
    { id: 1, type: 'video', url: 'a.mp4' },
    { id: 2, type: 'image', url: 'b.jpg' },
    { id: 3, type: 'image', url: '' },
  ]);
  // Compared as text, so the order of the keys counts too.
  expect(find(SaImpression).saAttributeList()).toEqual([
    '{"widget_id":"7","associated_item_ids":[1,2,3],"autoscroll":false}',
  ]);
});

// The height stops growing on wide screens: in proportion to 412 and 457, a width of 1280 would
// give about 1420, not 533.
test.each([
  [375, 416],
  [390, 433],
  [412, 457],
  [1280, 533],
])('on a screen %d wide the stories are %d high', async (width, height) => {
  vi.stubGlobal('innerWidth', width);
  expect((await draw({})).find(Stories).mediaHeight()).toBe(height);
});

test.each([
  [{ type: 'collection', label: 'Shop organic' }, 1],
  [{ label: 'Nowhere' }, 0],
])('%j gives %d buttons', async (target, count) => {
  expect((await draw({ target })).host.querySelectorAll('button')).toHaveLength(count);
});
