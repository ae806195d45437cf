/*
 * Drives the widgets container with two small components registered under types of their own, so
 * that no real widget is needed. The tests cover the space below a widget, unknown types, the way
 * from skeleton to widget and back, and a component that throws. Each goes through place(), which
 * creates the container, sets its inputs and waits until it is stable.
 */
import { Component, ErrorHandler, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { fakeIntersections, scrollIntoView } from '../../../../testing/intersections';
import { RouterService } from '../../../core/navigation/router.service';
import type { Widget } from '../widget.records';
import { WIDGET_COMPONENTS } from './widget-components';
import { WidgetsContainer } from './widgets-container';

// Has to stand before any container is created, as the tests decide by scrollIntoView what counts
// as seen.
fakeIntersections();

/**
 * Prints its inputs, so that a test can read from the text what the container handed over.
 */
@Component({ selector: 'plain-widget', template: '{{ widget().widgetId }} {{ lazyloadImages() }}' })
class PlainWidget {
  readonly widget = input.required<Widget>();
  readonly lazyloadImages = input<boolean>();
}

@Component({ selector: 'broken-widget', template: '<p>{{ fail() }}</p>' })
class BrokenWidget {
  fail(): string {
    throw new Error('spoilt');
  }
}

const item = { itemId: 1, itemType: 'imageTile', itemData: {} };
const handleError = vi.fn();

// The error mock is shared by the tests, so its calls are cleared; otherwise the counts of one
// test would run into the next.
beforeEach(() => {
  handleError.mockReset();
  TestBed.configureTestingModule({
    providers: [
      { provide: ErrorHandler, useValue: { handleError } },
      { provide: RouterService, useValue: { getCurrentUrl: () => '/home' } },
    ],
  });
  WIDGET_COMPONENTS.set('plain', PlainWidget).set('broken', BrokenWidget);
});

/**
 * Inputs given by a test are spread after the default widget and may replace it. The returned
 * widget() searches anew at each call, because the element comes and goes.
 */
async function place(inputs: Record<string, unknown>, widgetType = 'plain') {
  const fixture = TestBed.createComponent(WidgetsContainer);
  const set = async (values: Record<string, unknown>) => {
    for (const [name, value] of Object.entries(values)) fixture.componentRef.setInput(name, value);
    await fixture.whenStable();
  };
  await set({
    widget: { widgetId: 5, widgetType, rank: 1, widgetData: { items: [item] } },
    ...inputs,
  });
  const element = fixture.nativeElement as HTMLElement;
  const widget = () => element.querySelector<HTMLElement>('plain-widget');
  return { element, fixture, set, widget };
}

test.each([
  [{}, '--padding-bottom: 24px'],
  [{ isFirst: true, isLast: true }, '--margin-bottom: 50px'],
  [{ isLast: true, showDivider: true }, '--margin-bottom: 115px'],
  [{ isFirst: true, showDivider: true }, 'margin-bottom: 24px'],
  [{ showDivider: true }, ''],
])('the space below a widget that is %o', async (inputs, space) => {
  const { widget } = await place({ backgroundColor: 'red', ...inputs });
  const manager = widget()?.parentElement;
  // The last part after a semicolon is empty and is filtered out; sorting makes the order of the
  // properties irrelevant.
  const styles = manager?.getAttribute('style')?.split(/;\s*/).filter(Boolean);
  expect(styles?.sort()).toEqual(['--background-color: red', space].filter(Boolean).sort());
  // A divider is expected exactly where no space is: for a widget with showDivider that is neither
  // first nor last.
  expect(manager?.nextElementSibling?.localName === 'widget-end-divider').toBe(!space);
});

// "constructor" is a name that plain objects inherit, so a careless lookup by type would find
// something for it.
test.each(['masthead', 'productSection', 'ofNextYear', 'constructor'])(
  'a widget of the type %s draws nothing',
  async (type) => {
    const { element } = await place({ lazyload: true, showDivider: true }, type);
    expect(element.querySelector('widget-manager')?.childElementCount).toBe(0);
    expect(element.querySelector('widget-end-divider')).toBeNull();
  },
);

test('a skeleton turns into its widget when it is seen, and back when the page says so', async () => {
  const { element, fixture, set, widget } = await place({ lazyload: true });
  const contentLoaded = vi.fn();
  fixture.componentInstance.contentLoaded.subscribe(contentLoaded);
  expect(widget()).toBeNull();

  scrollIntoView(true, element.querySelectorAll('widget-skeleton'));
  // The text also shows that a widget which replaces its skeleton gets lazyloadImages as false.
  await vi.waitFor(() => expect(widget()?.textContent).toBe('5 false'));
  expect(contentLoaded).toHaveBeenCalledTimes(1);
  scrollIntoView(true, element.querySelectorAll('widget-manager'));
  await vi.waitFor(() => expect(contentLoaded).toHaveBeenCalledTimes(2));

  // True comes first, so that the false after it is a real change and takes the widget away.
  await set({ canRender: true });
  await set({ canRender: false });
  expect(widget()).toBeNull();
  await set({ canRender: true });
  expect(widget()).not.toBeNull();
});

test('a widget that fails to draw is reported and taken away, and its place goes on', async () => {
  const { element, fixture, set } = await place({}, 'broken');
  expect(element.querySelector('broken-widget')).toBeNull();
  expect(handleError).toHaveBeenCalledTimes(1);
  // Neither a new input nor the destruction may touch the component already taken away: the count
  // of errors stays at one.
  await set({ isFirst: true });
  fixture.destroy();
  expect(handleError).toHaveBeenCalledTimes(1);
});
