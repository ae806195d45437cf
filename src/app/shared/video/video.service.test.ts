/*
 * Tests the service on fake video elements in the real document. A start waits in a timer even
 * without a delay, so the tests begin it, run the timers and only then await its promise. What the
 * fake browser refuses is set through the shared `refusals`.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fakeVideos, refusals, setAppHidden } from '../../../testing/media';
import { VideoService } from './video.service';

let service: VideoService;

beforeEach(() => {
  vi.useFakeTimers();
  fakeVideos();
  service = TestBed.inject(VideoService);
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  // Elements are found by id, so one left over could be taken for the next test's video.
  document.body.replaceChildren();
  delete refusals.always;
  delete refusals.withSound;
});

/**
 * Meets all that a start requires: an element in the document, a registered id and the mark of
 * being buffered.
 */
function addVideo(id: string): HTMLVideoElement {
  const video = document.createElement('video');
  video.id = id;
  document.body.append(video);
  service.registerVideo(id);
  service.setVideoBuffered(id);
  return video;
}

test.each([
  ['unknown', () => {}],
  ['not ready', () => service.registerVideo('video')],
  [
    'already playing',
    async () => {
      addVideo('video');
      const start = service.playVideo('video');
      // Awaiting before the timers run would hang.
      vi.runAllTimers();
      await start;
    },
  ],
])('refuses to start a video that is %s', async (_why, prepare) => {
  await prepare();
  // The answer repeats the requested sound, which tells `playOrMute` that a muted retry is
  // pointless.
  await expect(service.playVideo('video', false, 0, false)).rejects.toEqual({ isMuted: false });
});

test('of two starts that wait only the later one runs, and a pause ends that', () => {
  const video = addVideo('video');
  void service.playVideo('video', false, 100);
  void service.playVideo('video', false, 300);
  // At 200 ms the first start, due at 100, has been replaced and the second, due at 300, still
  // waits. The pause comes before it is due.
  vi.advanceTimersByTime(200);
  expect(video.play).not.toHaveBeenCalled();
  service.pauseVideo('video');
  vi.advanceTimersByTime(200);
  expect(video.play).not.toHaveBeenCalled();
});

test('goes on where it was, or from the start when asked', async () => {
  const video = addVideo('video');
  const play = async (restart: boolean) => {
    const start = service.playVideo('video', restart);
    vi.runAllTimers();
    await start;
  };
  await play(false);
  video.currentTime = 3;
  service.pauseVideo('video');
  expect(video.currentTime).toBe(3);
  await play(true);
  expect(video.currentTime).toBe(0);
});

// A refusal of sound leads to one muted retry, announced through `onMute`. A start that was muted
// from the outset has nothing left to try, so the last row hears no announcement.
test.each([
  { refusal: {}, muted: false, hasStarted: true, mutedByBrowser: 0 },
  { refusal: { withSound: true }, muted: false, hasStarted: true, mutedByBrowser: 1 },
  { refusal: { always: true }, muted: false, hasStarted: false, mutedByBrowser: 1 },
  { refusal: { always: true }, muted: true, hasStarted: false, mutedByBrowser: 0 },
])('plays with sound, else muted: %j', async ({ refusal, muted, hasStarted, mutedByBrowser }) => {
  Object.assign(refusals, refusal);
  const video = addVideo('video');
  video.muted = muted;
  const onMute = vi.fn();
  const start = service.playOrMute('video', { muted, onMute });
  await vi.runAllTimersAsync();
  expect(await start).toBe(hasStarted);
  expect(onMute).toHaveBeenCalledTimes(mutedByBrowser);
  expect(service.isPlayingVideo('video')).toBe(hasStarted);
});

test('an app in the background is silent, and goes on with what was playing', async () => {
  addVideo('playing');
  addVideo('paused');
  void service.playVideo('playing');
  vi.runAllTimers();
  setAppHidden(true);
  expect(service.isPlayingVideo('playing')).toBe(false);
  setAppHidden(false);
  expect(service.isPlayingVideo('playing')).toBe(true);
  // Coming back resumes what the background interrupted, not every registered video.
  expect(service.isPlayingVideo('paused')).toBe(false);
});
