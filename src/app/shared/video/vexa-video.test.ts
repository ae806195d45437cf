/*
 * Drives the player through the events of a fake video element and records what it tells its host.
 * `draw` builds the player and returns the tools for a test: `signal` sends a media event,
 * `settle` lets timers and promises run and redraws, and `told` collects the outputs in order.
 * Whatever the player reads while it is built, such as the wish for less motion, has to be set
 * before `draw`.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { RudderService } from '../../core/analytics/rudder.service';
import { RouterService } from '../../core/navigation/router.service';
import { fakeIntersections, scrollIntoView } from '../../../testing/intersections';
import { fakeVideos, refusals } from '../../../testing/media';
import { VexaVideo } from './vexa-video';

let prefersStill: boolean;

beforeEach(() => {
  prefersStill = false;
  vi.useFakeTimers();
  // Reads the flag at each call, so a test may still change it after this setup.
  vi.stubGlobal('matchMedia', () => ({ matches: prefersStill }));
  fakeIntersections();
  fakeVideos();
  TestBed.configureTestingModule({
    providers: [{ provide: RouterService, useValue: { getCurrentUrl: () => '/home' } }],
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  // The refusals are shared between tests, and one left behind would stop the next test's videos.
  delete refusals.always;
});

async function draw(inputs: Record<string, unknown>) {
  const fixture = TestBed.createComponent(VexaVideo);
  for (const [name, value] of Object.entries({ videoSrc: 'clips/farm.mp4', ...inputs })) {
    fixture.componentRef.setInput(name, value);
  }
  const host = fixture.nativeElement as HTMLElement;
  // The video service finds elements by id in the document, so a detached host would never play.
  document.body.append(host);
  // Holds the duration for a loaded video, 'not loaded' for a ready event without a value and 'not
  // played' for a refused start.
  const told: unknown[] = [];
  const { componentInstance: player } = fixture;
  player.videoReady.subscribe((video) => told.push(video?.duration ?? 'not loaded'));
  player.handleVideoPlayFailed.subscribe(() => told.push('not played'));
  const settle = async () => {
    // Even a start without delay waits in a timer, and its outcome arrives through promises, hence
    // the asynchronous advance.
    await vi.advanceTimersByTimeAsync(10);
    fixture.detectChanges();
  };
  fixture.detectChanges();
  const video = host.querySelector('video') as HTMLVideoElement;
  const signal = async (name: string) => {
    video.dispatchEvent(new Event(name));
    await settle();
  };
  return { fixture, host, video, told, settle, signal };
}

// A width alone asks for no height, and the default size steps in when neither is given. Override
// options are added to the size.
test.each([
  [{}, 'w_300,h_300'],
  [{ videoWidth: 200 }, 'w_200'],
  [{ resize: false }, ''],
  [
    { videoWidth: 390, videoHeight: 844, cloudinaryOverrideOptions: { gravitateNorth: true } },
    'w_390,h_844,g_north',
  ],
])('%j asks the CDN for "%s"', async (inputs, words) => {
  const { video } = await draw(inputs);
  // Drops the empty entry, so that no comma trails when there is no size.
  const transforms = ['f_auto,q_auto,c_fill,dpr_1.5', words].filter(Boolean).join();
  expect(video.src).toContain(`/${transforms}/clips/farm.mp4`);
});

test('plays as soon as it can, once', async () => {
  const { video, told, signal } = await draw({});
  await signal('canplaythrough');
  // The second event finds the video no longer pending and is ignored, so the duration is told
  // once.
  await signal('canplaythrough');
  expect(told).toEqual([4]);
  expect(video.paused).toBe(false);
});

test('plays only in view and while its host lets it', async () => {
  const { fixture, host, video, told, settle, signal } = await draw({ playWhenInView: true });
  const scroll = async (isVisible: boolean) => {
    scrollIntoView(isVisible, host.querySelectorAll('.watcher'));
    await settle();
    return !video.paused;
  };
  // In view but not loaded: nothing starts yet.
  expect(await scroll(true)).toBe(false);
  await scroll(false);
  // Loaded while out of view: the player gets ready but waits for the next entry.
  await signal('canplaythrough');
  expect(video.paused).toBe(true);
  expect(await scroll(true)).toBe(true);
  expect(await scroll(false)).toBe(false);
  fixture.componentRef.setInput('isPaused', true);
  await settle();
  expect(await scroll(true)).toBe(false);
  fixture.componentRef.setInput('isPaused', false);
  // Runs the effect that queues the start, so that the timers in `settle` can then carry it out.
  fixture.detectChanges();
  await settle();
  expect(video.paused).toBe(false);
  expect(told).toEqual([4]);
});

test.each(['error', 'silence'])('a video that ends in %s gives way to a picture', async (how) => {
  const { host, told, settle, signal } = await draw({});
  if (how === 'error') await signal('error');
  else await vi.advanceTimersByTimeAsync(60_000);
  await settle();
  expect(told).toEqual(['not loaded']);
  expect(host.querySelector('video')).toBeNull();
  expect(host.querySelector('img')).not.toBeNull();
});

// With reduced motion no start is tried, so no failure is told. A refusing browser does get an
// attempt, which fails and is told.
test.each([
  { why: 'the customer wants nothing to move', told: [4] },
  { why: 'the browser refuses', told: [4, 'not played'] },
])('waits for a tap when $why', async ({ why, told: expected }) => {
  if (why.includes('browser')) refusals.always = true;
  else prefersStill = true;
  const { host, video, told, settle, signal } = await draw({});
  await signal('canplaythrough');
  expect(video.paused).toBe(true);
  expect(told).toEqual(expected);
  // The browser gives in before the tap, as it does for a real gesture.
  delete refusals.always;
  host.querySelector<HTMLElement>('.play')?.click();
  await settle();
  expect(video.paused).toBe(false);
  expect(host.querySelector('.play')).toBeNull();
});

test('reports the sound that the customer chose, not the one it starts with', async () => {
  const trackClick = vi.spyOn(TestBed.inject(RudderService), 'trackClick');
  const { host, video, settle, signal } = await draw({ analyticsAttributesList: ['{"sku":1}'] });
  // Without native controls a volume event is not taken as the customer's choice.
  await signal('volumechange');
  expect(trackClick).not.toHaveBeenCalled();
  host.querySelector<HTMLElement>('.mute')?.click();
  await settle();
  // The event that follows the tap must not add a second report.
  await signal('volumechange');
  expect(video.muted).toBe(false);
  expect(trackClick.mock.calls).toEqual([
    [
      {
        object_name: 'unmute_video',
        event_name: 'video_click',
        object_value: 'farm.mp4',
        attribute1: '{"sku":1}',
      },
    ],
  ]);
});
