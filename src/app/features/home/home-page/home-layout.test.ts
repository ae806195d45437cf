import { CUSTOM_ELEMENTS_SCHEMA, Component, input, output } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { beforeEach, expect, test, vi } from 'vitest';
import { UtilService } from '../../../core/text/util.service';
import type { Widget } from '../../widgets/widget.records';
import { HomeLayout } from './home-layout';
import { HomeScroll } from './home-scroll';

/**
 * Bears the selector used in the layout's template, so it is matched in place of the real
 * container and exposes what the layout passes to it.
 */
@Component({ selector: 'widgets-container', template: '' })
class StillWidget {
  readonly canRender = input(false);
  readonly contentLoaded = output<void>();
}

const page = (count: number): Widget[] =>
  Array.from({ length: count }, (_, index) => ({
    widgetId: index,
    widgetType: 'grid',
    rank: index,
    widgetData: {},
  }));

/** The browser's idle moment after the first screen. */
let paint: () => void;

/**
 * Waits once so that the layout's effect can hand over its idle callback, runs that callback, then
 * waits again for the remaining widgets to be placed.
 */
const render = async (widgets?: Widget[]) => {
  await TestBed.compileComponents();
  const fixture = TestBed.createComponent(HomeLayout);
  fixture.componentRef.setInput('widgets', widgets);
  await fixture.whenStable();
  paint();
  await fixture.whenStable();
  const containers = () =>
    fixture.debugElement
      .queryAll(By.directive(StillWidget))
      .map((element) => element.componentInstance as StillWidget);
  const main = fixture.nativeElement.querySelector('#homeContainer') as HTMLElement;
  return { fixture, containers, main };
};

beforeEach(() => {
  // A page without widgets never schedules the callback, so `paint` has to be callable all the
  // same.
  paint = () => undefined;
  vi.spyOn(UtilService.prototype, 'executeWhenIdle').mockImplementation((callback) => {
    paint = callback;
    return 0;
  });
  // The schema lets Angular accept the tags whose components were taken out of `imports`.
  TestBed.overrideComponent(HomeLayout, {
    set: { imports: [HomeScroll, StillWidget], schemas: [CUSTOM_ELEMENTS_SCHEMA] },
  });
});

// Seeing index i allows i + 2 widgets, and the number never falls: index 0 gives max(3, 2) = 3,
// index 2 gives 4, index 1 leaves 4. Index 5 allows 7, but only 6 exist.
test('three widgets are drawn at once, then one for each that is seen', async () => {
  const { fixture, containers } = await render(page(6));
  const drawn = () => containers().filter((widget) => widget.canRender()).length;
  expect(drawn()).toBe(3);
  for (const [seen, count] of [
    [0, 3],
    [2, 4],
    [1, 4],
    [5, 6],
  ] as const) {
    containers()[seen]?.contentLoaded.emit();
    await fixture.whenStable();
    expect(drawn()).toBe(count);
  }
});

test('the first screen is painted before the rest is placed', async () => {
  const fixture = TestBed.createComponent(HomeLayout);
  fixture.componentRef.setInput('widgets', page(6));
  await fixture.whenStable();
  const placed = () => fixture.debugElement.queryAll(By.directive(StillWidget)).length;
  expect(placed()).toBe(2);
  paint();
  await fixture.whenStable();
  expect(placed()).toBe(6);
});

// The undefined list becomes an empty one in the input's transform. The button is a plain element
// here, so its `handleClick` is dispatched by hand.
test('a page without widgets offers to ask again', async () => {
  const { fixture } = await render(undefined);
  const retried = vi.fn();
  fixture.componentInstance.retry.subscribe(retried);
  const button = fixture.nativeElement.querySelector('vexa-button') as HTMLElement;
  button.dispatchEvent(new Event('handleClick'));
  expect(retried).toHaveBeenCalled();
});

// Scrolling down to 300 makes the header sticky, going on to 700 sends it away, and turning back
// to 650 brings it in again. At the top `preventScroll` returns, until a `touchend` lifts it.
test('the header follows the scrolling; fingers alone are held back at the top', async () => {
  const { fixture, main } = await render(page(2));
  const header = main.querySelector('.header');
  const now = () => [
    header?.classList.contains('sticky'),
    header?.classList.contains('away'),
    main.classList.contains('preventScroll'),
  ];
  const scrollTo = async (top: number, state: boolean[]) => {
    main.scrollTop = top;
    main.dispatchEvent(new Event('scroll'));
    await vi.waitFor(() => expect(now()).toEqual(state));
  };
  expect(now()).toEqual([false, false, true]);
  await scrollTo(300, [true, false, false]);
  await scrollTo(700, [true, true, false]);
  await scrollTo(650, [true, false, false]);
  await scrollTo(0, [false, false, true]);
  main.dispatchEvent(new Event('touchend'));
  await fixture.whenStable();
  expect(now()).toEqual([false, false, false]);
});

// The first swipe moves 50 sideways and 10 up, so it is no upward one. The second moves 5 sideways
// and 20 up and glides once. Each gesture needs its own `touchstart` as the point to measure from.
test('the first swipe upwards glides past the first widget; a sideways one does not', async () => {
  const { main } = await render(page(2));
  const glide = vi.fn();
  (main.querySelector('.firstWidgetEnd') as HTMLElement).scrollIntoView = glide;
  const touch = (name: string, clientX: number, clientY: number) =>
    main.dispatchEvent(Object.assign(new Event(name), { touches: [{ clientX, clientY }] }));
  touch('touchstart', 200, 500);
  touch('touchmove', 150, 490);
  expect(glide).not.toHaveBeenCalled();
  touch('touchstart', 200, 500);
  touch('touchmove', 205, 480);
  expect(glide).toHaveBeenCalledOnce();
});
