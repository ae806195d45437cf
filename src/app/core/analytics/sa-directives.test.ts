/*
 * Renders small host components with the three directives and checks what reaches the analytics
 * services. A stub stands in for the browser's observer: it notes observed elements in `watched`
 * and hands its callback to `notify`, so a test decides when an element comes into view. The
 * impression directive keeps one observer for as long as its module lives, so `notify` is set once
 * and must not be reset between tests.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { AnalyticsService } from './analytics.service';
import { RudderService } from './rudder.service';
import { SaClick } from './sa-click';
import { SaImpression } from './sa-impression';
import { SaModalView } from './sa-modal-view';

type Notify = (entries: { isIntersecting: boolean; target: Element }[]) => void;

const watched = new Set<Element>();
let notify: Notify;
// Has to be in place before the first impression element is rendered, because the directive
// creates its observer then.
vi.stubGlobal(
  'IntersectionObserver',
  class {
    constructor(callback: Notify) {
      notify = callback;
    }
    observe = (element: Element) => watched.add(element);
    unobserve = (element: Element) => watched.delete(element);
  },
);

let rudder: RudderService;
beforeEach(() => {
  rudder = TestBed.inject(RudderService);
  // Elements left over from an earlier test would otherwise count in `watched.size`.
  watched.clear();
});

test('a tap tells what its element was given, read at the tap', async () => {
  @Component({
    imports: [SaClick],
    template: `<button
      saClick
      [saObjectName]="name()"
      saObjectValue=""
      [saPosition]="position()"
      saEventName="seen"
      [saClickEventName]="event()"
      [saAttributeList]="['a', 'b', 'c', 'd', 'e', 'f']"
    ></button>`,
  })
  class Host {
    name = signal('tile');
    position = signal(0);
    event = signal('');
  }
  const trackClick = vi.spyOn(rudder, 'trackClick');
  const fixture = TestBed.createComponent(Host);
  await fixture.whenStable();
  const button = fixture.nativeElement.querySelector('button') as HTMLButtonElement;
  const attributes = {
    attribute1: 'a',
    attribute2: 'b',
    attribute3: 'c',
    attribute4: 'd',
    attribute5: 'e',
  };

  button.click();
  // Position 0 is reported as empty text, the empty click event name falls back to 'seen', and the
  // sixth attribute is left out. An object value given as empty text stays empty.
  expect(trackClick).toHaveBeenLastCalledWith({
    object_name: 'tile',
    object_value: '',
    position: '',
    event_name: 'seen',
    ...attributes,
  });

  // The inputs change after the first tap, and the second tap reports the new ones: 3 becomes '3',
  // and 'tapped' now wins over 'seen'.
  fixture.componentInstance.position.set(3);
  fixture.componentInstance.event.set('tapped');
  await fixture.whenStable();
  button.click();
  expect(trackClick).toHaveBeenLastCalledWith({
    object_name: 'tile',
    object_value: '',
    position: '3',
    event_name: 'tapped',
    ...attributes,
  });
});

test('an element whose names are all empty reports nothing', async () => {
  @Component({
    imports: [SaClick, SaImpression],
    template: `<button saClick saImpression saObjectName="" [saObjectValue]="undefined"></button>`,
  })
  class Host {}
  const trackClick = vi.spyOn(rudder, 'trackClick');
  const fixture = TestBed.createComponent(Host);
  await fixture.whenStable();
  // Empty text and `undefined` both count as no name. Both directives ask for a name first, so the
  // tap is ignored and the element is not even observed.
  fixture.nativeElement.querySelector('button').click();
  expect(trackClick).not.toHaveBeenCalled();
  expect(watched.size).toBe(0);
});

test('each element reports its first appearance once', async () => {
  const seen = vi.fn();
  @Component({
    imports: [SaImpression],
    template: `@for (tile of [1, 2]; track tile) {
      <p saImpression saObjectName="tile" (handleSaImpressionCb)="seen()"></p>
    }`,
  })
  class Host {
    seen = seen;
  }
  const trackImpression = vi.spyOn(rudder, 'trackImpression');
  const remember = vi.spyOn(rudder, 'addToFiredImpressionSet');
  const fixture = TestBed.createComponent(Host);
  await fixture.whenStable();
  // Copied into an array, because `watched` loses its elements as they report. A set keeps the
  // order of insertion, so the first tile comes first.
  const [first, second] = [...watched] as [Element, Element];

  // An entry that is out of view does not use up the one report: the same element still reports
  // below.
  notify([{ isIntersecting: false, target: first }]);
  expect(seen).not.toHaveBeenCalled();

  const both = [first, second].map((target) => ({ isIntersecting: true, target }));
  notify(both);
  // The second round finds nobody waiting, so the counts stay at two, one for each tile.
  notify(both);
  expect(seen).toHaveBeenCalledTimes(2);
  expect(trackImpression).toHaveBeenCalledTimes(2);
  // The key is the JSON text of the complete traits, in their order. An object value that was not
  // given appears as '-', unlike one given as empty text.
  expect(remember).toHaveBeenCalledWith(
    '{"object_name":"tile","object_value":"-","position":"","event_name":""}',
  );
  expect(watched.size).toBe(0);
});

test('a modal whose view is not reported still reports its close', async () => {
  @Component({
    imports: [SaModalView],
    template: `<p
        saModalView
        saModalName="offers"
        saObjectName="card"
        [saModalViewEnabled]="false"
      ></p>
      <p saModalView saModalName="login" saObjectName="form" saModalCloseObjectName=""></p>`,
  })
  class Host {}
  const analytics = TestBed.inject(AnalyticsService);
  const view = vi.spyOn(analytics, 'trackModalView');
  const close = vi.spyOn(analytics, 'trackModalClose');
  const fixture = TestBed.createComponent(Host);
  await fixture.whenStable();
  // The first modal has its view report switched off, so 'offers' is missing here.
  expect(view.mock.calls.map(([{ modal_name }]) => modal_name)).toEqual(['login']);

  // Removing the elements is what makes the directives report the close.
  fixture.destroy();
  // 'offers' names no close object and gets the default '-', not its own 'card'. 'login' gives
  // empty text, which falls back to its object name 'form'.
  expect(
    close.mock.calls.map(([{ modal_name, object_name }]) => [modal_name, object_name]),
  ).toEqual([
    ['offers', '-'],
    ['login', 'form'],
  ]);
});
