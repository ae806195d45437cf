/*
 * Drives the slider with a fake clock and fake intersections, and reads its place back from
 * scrollLeft. The draw function builds one slider from a list of urls and returns the moves a
 * customer can make along with the values to check. A test that expects movement calls comeBack
 * first, because the component holds still during its first view.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fakeIntersections, scrollIntoView } from '../../../../testing/intersections';
import { RouterService } from '../../../core/navigation/router.service';
import type { Widget } from '../widget.records';
import { FeaturedCollections } from './featured-collections';

const PITCH = 270;

fakeIntersections();
vi.stubGlobal('matchMedia', () => ({ matches: false }));

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });
  TestBed.configureTestingModule({
    providers: [{ provide: RouterService, useValue: { getCurrentUrl: () => '/home' } }],
  });
});
afterEach(() => vi.useRealTimers());

function draw(...urls: string[]) {
  const widget: Widget = {
    widgetId: 1,
    widgetType: 'simpleCarousel',
    rank: 1,
    widgetData: {
      items: urls.map((url, itemId) => ({ itemId, itemType: 'imageTile', itemData: { url } })),
    },
  };
  const fixture = TestBed.createComponent(FeaturedCollections);
  fixture.componentRef.setInput('widget', widget);
  const refresh = () => TestBed.tick();
  document.body.append(fixture.nativeElement as HTMLElement);
  fixture.autoDetectChanges();
  refresh();
  const element = fixture.nativeElement as HTMLElement;
  const slider = element.querySelector('.row') as HTMLElement;
  const tiles = [...slider.children];
  // Gives the tiles places in a DOM that does no layout. Widths count as 0 there, so a move to
  // index 2 sets scrollLeft to 540, and place() reads 540 / 270 = 2.
  tiles.forEach((tile, index) =>
    Object.defineProperty(tile, 'offsetLeft', { value: index * PITCH }),
  );
  const marker = element.querySelectorAll('.row + [intersectionObserver]');
  const show = (isVisible: boolean) => {
    scrollIntoView(isVisible, marker);
    vi.advanceTimersByTime(1);
  };
  return {
    slider,
    show,
    /** The customer scrolls past and comes back. */
    comeBack: () => {
      // Lets the component's 200 ms wait run out, since coming into view earlier doesn't end the
      // first view.
      vi.advanceTimersByTime(200);
      show(false);
      show(true);
    },
    front: (index: number) => {
      // All tiles leave before one enters, so that a single tile is reported as in front.
      scrollIntoView(false, tiles);
      scrollIntoView(true, tiles.slice(index, index + 1));
      refresh();
    },
    endVideo: () => element.querySelector('video')?.dispatchEvent(new Event('ended')),
    place: () => slider.scrollLeft / PITCH,
    tracker: () => element.querySelector('.tracker')?.textContent?.trim(),
  };
}

test('the end of a video moves the slider on, round and round while it is in view', () => {
  const { comeBack, endVideo, front, place, show, tracker } = draw('a.mp4', 'b.jpg', 'c.MOV');
  comeBack();
  vi.advanceTimersByTime(10_000);
  expect(place()).toBe(0);

  endVideo();
  expect(place()).toBe(1);
  front(1);
  expect(tracker()).toBe('2/3');
  vi.advanceTimersByTime(2499);
  expect(place()).toBe(1);
  vi.advanceTimersByTime(1);
  expect(place()).toBe(2);
  front(2);
  // The timer holds c.MOV like a picture, and from the last place the next index is (2 + 1) % 3 =
  // 0.
  vi.advanceTimersByTime(2500);
  expect(place()).toBe(0);
  front(0);
  // Arriving at a.mp4 sets no timer, so the slider waits for the video's end.
  vi.advanceTimersByTime(10_000);
  expect(place()).toBe(0);

  endVideo();
  show(false);
  // The timer runs out while the slider is out of view. It moves nothing and sets no other, so
  // coming back doesn't resume the round.
  vi.advanceTimersByTime(2500);
  show(true);
  vi.advanceTimersByTime(10_000);
  expect(place()).toBe(1);
});

test('nothing moves before the customer has scrolled, after the last tile or under a finger', () => {
  const first = draw('a.mp4', 'b.jpg');
  // In view before the 200 ms are over and not left since, so this is still the first view.
  first.show(true);
  vi.advanceTimersByTime(1000);
  first.endVideo();
  expect(first.place()).toBe(0);

  const last = draw('a.jpg', 'b.mp4');
  last.comeBack();
  last.front(1);
  last.endVideo();
  expect(last.place()).toBe(0);

  const touched = draw('a.mp4', 'b.jpg', 'c.jpg');
  touched.comeBack();
  touched.endVideo();
  // A press drops the timer that the move to b.jpg had set.
  touched.slider.dispatchEvent(new Event('pointerdown'));
  vi.advanceTimersByTime(10_000);
  expect(touched.place()).toBe(1);
});
