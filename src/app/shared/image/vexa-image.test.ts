/*
 * Plays the browser's part for the picture component: timers and frames move by hand, and
 * off-screen pictures are elements whose load or error event the test sends. With that the tests
 * walk through slow, failing, replaced and far-away pictures, and check the space that is kept for
 * them.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { StrellService } from '../../core/analytics/strell.service';
import { FALLBACK_IMAGE_URL, FALLBACK_IMAGE_URL_W300 } from '../../core/constants/images';
import { ImageService } from '../../core/media/image.service';
import { RouterService } from '../../core/navigation/router.service';
import { VexaImage } from './vexa-image';

/**
 * The animation frames are needed besides the timers, since loading begins after a frame.
 */
const TIMERS = [
  'setTimeout',
  'clearTimeout',
  'setInterval',
  'clearInterval',
  'requestAnimationFrame',
  'cancelAnimationFrame',
] as const;
/** Pictures are asked for once their page is painted. */
const paint = () => vi.advanceTimersByTime(20);

/** What the pictures loaded off screen were asked for, oldest first. */
let loads: HTMLImageElement[];
/**
 * Retries share one address, so the event goes to the newest picture whose address ends this way.
 * Without a match nothing happens.
 */
const end = (url: string, how: 'load' | 'error') =>
  loads.findLast(({ src }) => src.endsWith(url))?.dispatchEvent(new Event(how));

beforeEach(() => {
  loads = [];
  vi.useFakeTimers({ toFake: [...TIMERS] });
  // A plain function that returns an object hands that object to `new Image()`, so the code under
  // test and `loads` hold the same element.
  vi.stubGlobal('Image', function () {
    const image = document.createElement('img');
    loads.push(image);
    return image;
  });
  TestBed.configureTestingModule({
    providers: [
      { provide: RouterService, useValue: { getCurrentUrl: () => '/home' } },
      {
        provide: ImageService,
        useValue: {
          // Builds an address from the options that are set: 300 by 300 gives `300,300/milk.png`,
          // and with grayscale on it is `300,300,true/milk.png`. A test can thus read off what was
          // asked for.
          getCloudinaryOptimizedUrl: (_type: string, path: string, options: object) =>
            `https://cdn.test/${Object.values(options).filter(Boolean).join()}/${path}`,
        },
      },
    ],
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Sets the inputs before the first change detection, because `ngOnInit` reads some of them once.
 */
function create(inputs: Record<string, unknown>) {
  const fixture = TestBed.createComponent(VexaImage);
  const set = (values: Record<string, unknown>) => {
    for (const [name, value] of Object.entries(values)) fixture.componentRef.setInput(name, value);
    fixture.detectChanges();
  };
  set(inputs);
  const events: string[] = [];
  fixture.componentInstance.handleImageLoaded.subscribe(() => events.push('loaded'));
  fixture.componentInstance.handleImageLoadError.subscribe(() => events.push('error'));
  // Returns the address in the view and sends the load event for it, as a browser would once the
  // picture is drawn. Calling it can therefore add `loaded` to `events`.
  const shown = () => {
    fixture.detectChanges();
    const image = fixture.nativeElement.querySelector('img') as HTMLImageElement | null;
    image?.dispatchEvent(new Event('load'));
    return image?.src;
  };
  return { fixture, set, events, shown };
}

test('a slow picture takes the place of its fallback', () => {
  const { events, shown } = create({ src: 'milk.png' });
  // The fallback is due at 300 ms: one short of that the place is still empty.
  vi.advanceTimersByTime(299);
  expect(shown()).toBeUndefined();
  vi.advanceTimersByTime(1);
  expect(shown()).toBe(FALLBACK_IMAGE_URL_W300);
  // The load event of the fallback was sent as well, but it doesn't count as the picture.
  expect(events).toEqual([]);

  end('milk.png', 'load');
  expect(shown()).toBe('https://cdn.test/300,300/milk.png');
  expect(events).toEqual(['loaded']);
});

test('gives up after the third failure and reports it once', () => {
  const report = vi.spyOn(TestBed.inject(StrellService), 'recordCustomEvent');
  const { events, shown } = create({ src: 'milk.png', fallbackImageType: 'square' });
  paint();
  // The first failure and the two after it are 1500 ms apart, the pause before a retry. The error
  // event comes out after the third.
  end('milk.png', 'error');
  vi.advanceTimersByTime(1500);
  end('milk.png', 'error');
  vi.advanceTimersByTime(1500);
  expect(events).toEqual([]);
  end('milk.png', 'error');
  // Long enough for another retry to show up, if there were one.
  vi.advanceTimersByTime(5000);

  expect(loads).toHaveLength(3);
  expect(events).toEqual(['error']);
  expect(shown()).toBe(FALLBACK_IMAGE_URL);
  expect(report).toHaveBeenCalledExactlyOnceWith('quellfair_image_load_errors', {
    screenName: '/home',
    isImageLoaded: false,
    imageSource: 'https://cdn.test/300,300/milk.png',
  });
});

test('a late picture does not replace the one that was asked for since', () => {
  const { set, shown } = create({ src: 'milk.png' });
  paint();
  // Grayscale changes the address, so a second load starts while the first is still open.
  set({ isDisabled: true });
  paint();
  end('true/milk.png', 'load');
  // The first picture arrives after the second. Its handlers were taken off when its load was
  // dropped, so it changes nothing.
  loads[0]?.dispatchEvent(new Event('load'));
  expect(shown()).toBe('https://cdn.test/300,300,true/milk.png');

  // The size is part of the address but doesn't renew it, so there is no third load.
  set({ imgWidth: 80 });
  expect(loads).toHaveLength(2);
});

test('a complete address waits until its place is near the screen', () => {
  // Collects the callback of each observer, so that the test decides when the element comes near.
  const reports: ((entries: { isIntersecting: boolean }[]) => void)[] = [];
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(report: (entries: { isIntersecting: boolean }[]) => void) {
        reports.push(report);
      }
      observe = () => undefined;
      disconnect = () => undefined;
    },
  );
  const { fixture } = create({ src: 'https://a.test/tip.svg', useDirectURL: true });
  // Observers also report that an element is outside, which must not start the load.
  reports.forEach((report) => report([{ isIntersecting: false }]));
  fixture.detectChanges();
  paint();
  expect(loads).toEqual([]);
  reports.forEach((report) => report([{ isIntersecting: true }]));
  fixture.detectChanges();
  paint();
  expect(loads.map(({ src }) => src)).toEqual(['https://a.test/tip.svg']);
});

// A height is written just where it differs from the width, as in 100 by 150. A width alone gives
// no proportions, because the default size fills in only when both are missing.
test.each([
  [{}, '300 / 300', ''],
  [{ imgWidth: 100, imgHeight: 150 }, '100 / 150', '150px'],
  [{ imgWidth: 100, imgHeight: 100 }, '100 / 100', ''],
  [{ aspectRatio: '4:3' }, '4 / 3', ''],
  [{ imgWidth: 100 }, '', ''],
])('%j keeps a place of %s', (inputs, proportions, height) => {
  const { style } = create({ src: 'a.png', ...inputs }).fixture.nativeElement as HTMLElement;
  expect(style.getPropertyValue('--proportions')).toBe(proportions);
  expect(style.getPropertyValue('--vexa-image-height')).toBe(height);
});
