import { DOCUMENT, Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';

interface VideoRecord {
  buffered: boolean;
  /** The start that waits for its delay. */
  timeout?: ReturnType<typeof setTimeout>;
  /** Paused because the app went to the background. */
  isInterrupted?: boolean;
}

export interface VideoStart {
  isMuted: boolean;
  err?: unknown;
}

/** Starts and stops the page's videos by the ids of their elements. */
@Injectable({ providedIn: 'root' })
export class VideoService {
  private readonly document = inject(DOCUMENT);
  private readonly videos = new Map<string, VideoRecord>();

  constructor() {
    fromEvent(this.document, 'visibilitychange')
      .pipe(takeUntilDestroyed())
      .subscribe(() => (this.document.hidden ? this.interruptAll() : this.resumeAll()));
  }

  registerVideo(id: string): void {
    if (id) this.videos.set(id, { buffered: false });
  }

  deregisterVideo(id: string): void {
    this.pauseVideo(id);
    this.videos.delete(id);
  }

  setVideoBuffered(id: string): void {
    const video = this.videos.get(id);
    if (video) video.buffered = true;
  }

  isPlayingVideo(id: string): boolean {
    return this.videos.has(id) && this.elementOf(id)?.paused === false;
  }

  isBufferedVideo(id: string): boolean {
    return this.videos.get(id)?.buffered ?? false;
  }

  /**
   * Rejects with the sound to try instead. A start that a newer one or a pause replaces
   * stays open: there is nothing left to react to.
   */
  playVideo(id: string, restart = false, delay = 0, muted = true): Promise<VideoStart> {
    const video = this.videos.get(id);
    const element = this.elementOf(id);
    if (!video?.buffered || !element?.paused) return Promise.reject({ isMuted: muted });
    this.clearPlayerTimeout(id);
    return new Promise((resolve, reject) => {
      video.timeout = setTimeout(() => {
        if (restart) element.currentTime = 0;
        element.play().then(
          () => resolve({ isMuted: muted }),
          (err: unknown) => {
            if (!wasReplaced(err)) reject({ isMuted: true, err });
          },
        );
      }, delay);
    });
  }

  /** Starts it muted where the browser allows no sound. `onMute` hears of that before. */
  async playOrMute(
    id: string,
    { restart = false, delay = 0, muted = true, onMute = () => {} },
  ): Promise<boolean> {
    try {
      await this.playVideo(id, restart, delay, muted);
      return true;
    } catch (refusal) {
      if ((refusal as VideoStart).isMuted === muted) return false;
    }
    onMute();
    const element = this.elementOf(id);
    if (element) element.muted = true;
    return this.playVideo(id, restart).then(
      () => true,
      () => false,
    );
  }

  pauseVideo(id: string, restart = false): void {
    const video = this.videos.get(id);
    if (!video) return;
    this.clearPlayerTimeout(id);
    video.isInterrupted = false;
    const element = this.elementOf(id);
    if (!element || element.paused) return;
    element.pause();
    if (restart) element.currentTime = 0;
  }

  async togglePlay(id: string): Promise<Partial<VideoStart>> {
    if (!this.videos.has(id)) return Promise.reject();
    if (!this.isPlayingVideo(id)) return this.playVideo(id);
    this.pauseVideo(id);
    return {};
  }

  clearPlayerTimeout(id: string): void {
    clearTimeout(this.videos.get(id)?.timeout);
  }

  private interruptAll(): void {
    for (const [id, video] of this.videos) {
      if (!this.isPlayingVideo(id)) continue;
      this.elementOf(id)?.pause();
      video.isInterrupted = true;
    }
  }

  private resumeAll(): void {
    for (const [id, video] of this.videos) {
      if (video.isInterrupted)
        this.elementOf(id)
          ?.play()
          .catch(() => {});
      video.isInterrupted = false;
    }
  }

  private elementOf(id: string): HTMLVideoElement | null {
    return this.document.getElementById(id) as HTMLVideoElement | null;
  }
}

/** A pause that comes before the first frame ends the start, but refuses nothing. */
const wasReplaced = (err: unknown): boolean => (err as Error | null)?.name === 'AbortError';
