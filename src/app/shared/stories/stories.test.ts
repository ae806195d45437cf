import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { RudderService } from '../../core/analytics/rudder.service';
import { RouterService } from '../../core/navigation/router.service';
import { fakeIntersections, scrollIntoView } from '../../../testing/intersections';
import { fakeVideos, refusals, setAppHidden } from '../../../testing/media';
import { VexaImage } from '../image/vexa-image';
import { By } from '@angular/platform-browser';
import { Stories } from './stories';
import type { Story } from './story.records';

/** The bar that fills at the moment. */
let bar: { seconds: number; playState: string; currentTime: number; onfinish?: () => void };

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('matchMedia', () => ({ matches: false }));
  fakeIntersections();
  fakeVideos();
  Element.prototype.animate = (_frames, options) => {
    const animation = {
      seconds: Number((options as KeyframeAnimationOptions).duration) / 1000,
      currentTime: 0,
      playState: 'running',
      pause: () => (animation.playState = 'paused'),
      play: () => (animation.playState = 'running'),
      cancel: () => (animation.playState = 'idle'),
    };
    bar = animation;
    return animation as unknown as Animation;
  };
  TestBed.configureTestingModule({
    providers: [
      { provide: RouterService, useValue: { getCurrentUrl: () => '/', navigateToTarget: vi.fn() } },
    ],
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  delete refusals.withSound;
});

const picture = (path: string): Story => ({ type: 'image', path });
const film = (path: string): Story => ({ type: 'video', path });

async function draw(stories: Story[], inputs: Record<string, unknown> = {}) {
  const fixture = TestBed.createComponent(Stories);
  const set = async (values: Record<string, unknown>) => {
    for (const [name, value] of Object.entries(values)) fixture.componentRef.setInput(name, value);
    await settle();
  };
  const settle = async () => {
    fixture.detectChanges();
    await vi.advanceTimersByTimeAsync(1);
    fixture.detectChanges();
  };
  const told: unknown[] = [];
  const { componentInstance: player } = fixture;
  player.handleActiveIndexUpdate.subscribe((index) => told.push(index));
  player.handleLastStoryEnd.subscribe(() => told.push('end'));
  player.handleMuteToggle.subscribe((mute) => told.push(mute));
  const host = fixture.nativeElement as HTMLElement;
  document.body.append(host);
  await set({ stories, ...inputs });

  const frames = () => [...host.querySelectorAll<HTMLElement>('.story')];
  const press = async (side: 'left' | 'right', ms: number, release = 'pointerup') => {
    const zone = host.querySelector(`.${side}`) as HTMLElement;
    zone.dispatchEvent(new PointerEvent('pointerdown', { pointerId: 1, bubbles: true }));
    await vi.advanceTimersByTimeAsync(ms);
    const wasRunning = bar.playState === 'running';
    document.dispatchEvent(new PointerEvent(release, { pointerId: 1 }));
    if (release === 'pointerup') zone.click();
    await settle();
    return wasRunning;
  };
  return {
    host,
    told,
    set,
    settle,
    press,
    shown: () => frames().findIndex(({ hidden }) => !hidden),
    loadPictures: async () => {
      for (const image of fixture.debugElement.queryAll(By.directive(VexaImage))) {
        (image.componentInstance as VexaImage).handleImageLoaded.emit();
      }
      await settle();
    },
    failPicture: async () => {
      const image = fixture.debugElement.query(By.directive(VexaImage));
      (image.componentInstance as VexaImage).handleImageLoadError.emit();
      await settle();
    },
    loadVideos: async () => {
      host.querySelectorAll('video').forEach((video) => {
        video.dispatchEvent(new Event('canplaythrough'));
      });
      await settle();
    },
    finishBar: async () => {
      bar.playState = 'finished';
      bar.onfinish?.();
      await settle();
    },
  };
}

test.each([
  { rotateStories: true, expected: [1, 0] },
  { rotateStories: false, expected: [1, 'end'] },
])('each story has its time, rotating $rotateStories', async ({ rotateStories, expected }) => {
  const player = await draw([picture('a.jpg'), film('b.mp4')], { imageDuration: 5, rotateStories });
  await player.loadPictures();
  expect(bar.seconds).toBe(5);
  await player.loadVideos();
  await player.finishBar();
  expect(player.shown()).toBe(1);
  expect(bar.seconds).toBe(4);
  expect(player.host.querySelector('video')?.paused).toBe(false);
  await player.finishBar();
  expect(player.told).toEqual(expected);
  expect(player.host.querySelector('video')?.paused).toBe(rotateStories);
});

test('a tap moves, a longer press only holds the story', async () => {
  const trackClick = vi.spyOn(TestBed.inject(RudderService), 'trackClick');
  const player = await draw([picture('dir/a.jpg'), picture('dir/b.jpg')]);
  await player.loadPictures();
  expect(await player.press('right', 120)).toBe(true);
  expect(player.shown()).toBe(1);
  await player.loadPictures();
  expect(await player.press('right', 200)).toBe(false);
  expect(player.shown()).toBe(1);
  expect(bar.playState).toBe('running');
  await player.press('left', 100, 'pointercancel');
  expect(player.shown()).toBe(1);
  await player.press('left', 20);
  await player.press('left', 20);
  expect(player.told).toEqual([1, 0, 0]);
  expect(
    trackClick.mock.calls.map(([{ event_name, object_value }]) => `${event_name} ${object_value}`),
  ).toEqual(['tap a.jpg', 'long_press b.jpg', 'tap b.jpg', 'tap a.jpg']);
});

test('stands still until it is in view, in front and let go', async () => {
  const player = await draw([film('a.mp4')]);
  await player.loadVideos();
  const frame = player.host.querySelectorAll('.frame');
  const isRunning = () => [bar.playState, player.host.querySelector('video')?.paused];
  expect(isRunning()).toEqual(['running', false]);
  scrollIntoView(false, frame);
  await player.settle();
  setAppHidden(true);
  expect(isRunning()).toEqual(['paused', true]);
  scrollIntoView(true, frame);
  await player.settle();
  expect(isRunning()).toEqual(['paused', true]);
  setAppHidden(false);
  await player.settle();
  expect(isRunning()).toEqual(['running', false]);
});

test('a rich story counts its picture and lays the video over it', async () => {
  const story = { type: 'rich', url: 'a.jpg', secondaryUrl: 'a.mp4' };
  const player = await draw([story], { imageDuration: 5, storyVideoMuted: false });
  await player.loadPictures();
  expect(bar.seconds).toBe(5);
  const video = player.host.querySelector('video') as HTMLVideoElement;
  await player.loadVideos();
  expect([video.paused, video.muted, bar.seconds]).toEqual([false, true, 5]);
});

test('a failed picture says so and waits for a tap', async () => {
  const player = await draw([picture('a.jpg'), picture('b.jpg')]);
  await player.failPicture();
  expect(player.host.textContent).toContain('Could not load video.');
  await player.press('right', 20);
  expect(player.shown()).toBe(1);
});

test.each<[string, (player: Awaited<ReturnType<typeof draw>>) => unknown]>([
  ['it is shown again', async ({ press }) => [await press('right', 20), await press('left', 20)]],
  ['it is tapped back to its start', ({ press }) => press('left', 20)],
  ['the connection returns', () => window.dispatchEvent(new Event('online'))],
  ['the customer comes back', () => [setAppHidden(true), setAppHidden(false)]],
])('a failed picture gets another chance when %s', async (_when, retry) => {
  const player = await draw([picture('a.jpg'), picture('b.jpg')], { imageDuration: 5 });
  await player.failPicture();
  await retry(player);
  await player.settle();
  await player.loadPictures();
  expect(player.host.textContent).not.toContain('Could not load video.');
  await player.finishBar();
  expect(player.shown()).toBe(1);
});

test('falls back to silence where the browser wants it', async () => {
  refusals.withSound = true;
  const player = await draw([film('a.mp4')], { storyVideoMuted: false });
  await player.loadVideos();
  expect(player.told).toEqual([{ index: 0, mutedStatus: true }]);
  expect(player.host.querySelector('video')?.paused).toBe(false);
});

test('follows its host silently, and begins anew with a new list', async () => {
  const player = await draw([picture('a.jpg'), picture('b.jpg')], { activeIndex: 1 });
  expect(player.shown()).toBe(1);
  await player.set({ activeIndex: 0 });
  await player.set({ activeIndex: 1 });
  expect([player.shown(), player.told]).toEqual([1, []]);
  await player.set({ stories: [picture('c.jpg'), picture('d.jpg')] });
  expect([player.shown(), player.told]).toEqual([0, [0]]);
});

test('nothing starts by itself for who wants no motion', async () => {
  vi.stubGlobal('matchMedia', () => ({ matches: true }));
  const player = await draw([film('a.mp4')]);
  await player.loadVideos();
  const video = player.host.querySelector('video');
  expect([bar.playState, video?.paused]).toEqual(['paused', true]);
  player.host.querySelector<HTMLElement>('.play')?.click();
  await player.settle();
  expect([bar.playState, video?.paused]).toEqual(['running', false]);
});
