import { Component, ErrorHandler, input } from '@angular/core';
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { fakeIntersections, scrollIntoView } from '../../../../testing/intersections';
import { RouterService } from '../../../core/navigation/router.service';
import type { Widget } from '../widget.records';
import { WidgetComponentService } from './widget-component.service';
import { WidgetsContainer } from './widgets-container';

fakeIntersections();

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

const handleError = vi.fn();

beforeEach(() => {
  handleError.mockReset();
  TestBed.configureTestingModule({
    providers: [
      { provide: ErrorHandler, useValue: { handleError } },
      { provide: RouterService, useValue: { getCurrentUrl: () => '/home' } },
    ],
  });
  const service = TestBed.inject(WidgetComponentService);
  const getComponent = service.getComponent.bind(service);
  const own = new Map<string, Type<unknown>>([
    ['plain', PlainWidget],
    ['broken', BrokenWidget],
  ]);
  vi.spyOn(service, 'getComponent').mockImplementation(
    (type) => own.get(type) ?? getComponent(type),
  );
});

async function place(inputs: Record<string, unknown>, widgetType = 'plain') {
  const fixture = TestBed.createComponent(WidgetsContainer);
  const set = async (values: Record<string, unknown>) => {
    for (const [name, value] of Object.entries(values)) fixture.componentRef.setInput(name, value);
    await fixture.whenStable();
  };
  await set({ widget: { widgetId: 5, widgetType, rank: 1, widgetData: {} }, ...inputs });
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
  const styles = widget()?.getAttribute('style')?.split(/;\s*/).filter(Boolean);
  expect(styles).toEqual(['--background-color: red', space].filter(Boolean));
  const hasDivider = widget()?.lastElementChild?.localName === 'widget-end-divider';
  expect(hasDivider).toBe(!space);
});

test.each(['masthead', 'productSection', 'ofNextYear', 'constructor'])(
  'a widget of the type %s draws nothing',
  async (type) => {
    const { element } = await place({}, type);
    expect(element.textContent).toBe('');
    expect(TestBed.inject(WidgetComponentService).getComponent(type)).toBeNull();
  },
);

test('a skeleton turns into its widget when it is seen, and back when the page says so', async () => {
  const { element, fixture, set, widget } = await place({ lazyload: true });
  const contentLoaded = vi.fn();
  fixture.componentInstance.contentLoaded.subscribe(contentLoaded);
  expect(widget()).toBeNull();

  scrollIntoView(true, element.querySelectorAll('widget-skeleton'));
  await vi.waitFor(() => expect(widget()?.textContent).toBe('5 false'));
  expect(contentLoaded).toHaveBeenCalledTimes(1);
  scrollIntoView(true, element.querySelectorAll('widget-manager'));
  await vi.waitFor(() => expect(contentLoaded).toHaveBeenCalledTimes(2));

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
  await set({ isFirst: true });
  fixture.destroy();
  expect(handleError).toHaveBeenCalledTimes(1);
});
