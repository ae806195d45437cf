import { vi } from 'vitest';

/** What the browser answers to a start; empty it to let everything play. */
export const refusals: { withSound?: boolean; always?: boolean } = {};

/** The test page has no player of its own. */
export function fakeVideos(): void {
  const playing = new WeakSet<HTMLMediaElement>();
  const element = HTMLMediaElement.prototype;
  vi.spyOn(element, 'paused', 'get').mockImplementation(function (this: HTMLMediaElement) {
    return !playing.has(this);
  });
  vi.spyOn(element, 'play').mockImplementation(async function (this: HTMLMediaElement) {
    if (refusals.always || (refusals.withSound && !this.muted)) {
      throw new DOMException('Tap first', 'NotAllowedError');
    }
    playing.add(this);
    this.dispatchEvent(new Event('play'));
  });
  vi.spyOn(element, 'pause').mockImplementation(function (this: HTMLMediaElement) {
    if (playing.delete(this)) this.dispatchEvent(new Event('pause'));
  });
  vi.spyOn(element, 'duration', 'get').mockReturnValue(4);
}

export function setAppHidden(isHidden: boolean): void {
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(isHidden);
  document.dispatchEvent(new Event('visibilitychange'));
}
