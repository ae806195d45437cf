/*
 * Loads one CDN video and decides when it may play. Loading goes from pending to ready or failed,
 * and a new address starts it over. Entering the view, the end of loading, the host's pause and
 * taps all lead to `play`, which does nothing until the video is ready. Actual starts and stops go
 * through `VideoService`, which knows the element by its id. When the browser refuses even a muted
 * start, the player stops trying by itself and waits for a tap.
 */
import {
  Component,
  DestroyRef,
  type ElementRef,
  booleanAttribute,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { PERF_EVENT_NAMES } from '../../core/analytics/perf-event-names';
import { RudderService } from '../../core/analytics/rudder.service';
import { StrellService } from '../../core/analytics/strell.service';
import { FALLBACK_IMAGE_URL_W300, IMAGE_SIZES } from '../../core/constants/images';
import { CdnMediaType, ImageService, type TransformOptions } from '../../core/media/image.service';
import { mediaName } from '../../core/media/media-name';
import { RouterService } from '../../core/navigation/router.service';
import { VexaIcon } from '../icon/vexa-icon';
import { VexaImage } from '../image/vexa-image';
import { IntersectionObserverDirective } from '../visibility/intersection-observer.directive';
import { VIDEO_ANALYTICS } from './video-analytics';
import { VideoService } from './video.service';

/**
 * How long a video may stay pending before it counts as failed.
 */
const LOADING_LIMIT_MS = 30_000;

export interface ReadyVideo {
  id: string;
  /** In seconds. */
  duration: number;
}

/** A video from the CDN that plays on its host's word, in view or at a tap. */
@Component({
  selector: 'vexa-video',
  imports: [IntersectionObserverDirective, VexaIcon, VexaImage],
  templateUrl: './vexa-video.html',
  styleUrl: './vexa-video.css',
})
export class VexaVideo {
  private readonly videoService = inject(VideoService);
  private readonly imageService = inject(ImageService);
  private readonly rudderService = inject(RudderService);
  private readonly routerService = inject(RouterService);
  private readonly strellService = inject(StrellService);

  readonly videoSrc = input<string | null>();
  readonly videoPreload = input<'none' | 'metadata' | 'auto'>('metadata');
  readonly videoLoop = input(true, { transform: booleanAttribute });
  readonly videoMuted = input(true, { transform: booleanAttribute });
  readonly autoplay = input(true, { transform: booleanAttribute });
  /**
   * In milliseconds. It also delays a start that the customer taps for.
   */
  readonly autoplayDelay = input(0);
  readonly showControls = input(false, { transform: booleanAttribute });
  readonly enableTapPlayPause = input(false, { transform: booleanAttribute });
  readonly playWhenInView = input(false, { transform: booleanAttribute });
  readonly videoWidth = input<number>();
  readonly videoHeight = input<number>();
  readonly resize = input(true, { transform: booleanAttribute });
  readonly thumbnail = input<string | null>();
  readonly analyticsAttributesList = input<readonly string[]>();
  readonly cloudinaryOverrideOptions = input<TransformOptions>({});
  readonly showCustomMuteButton = input(true, { transform: booleanAttribute });
  readonly showFallbackImageWhileLoading = input(false, { transform: booleanAttribute });
  readonly checkIntersectionOnlyInWidth = input(false, { transform: booleanAttribute });
  readonly rootMargin = input('0px');
  readonly isPaused = input(false, { transform: booleanAttribute });

  /** Without a value when the video could not be loaded. */
  readonly videoReady = output<ReadyVideo | undefined>();
  /**
   * Carries the new state, also when the browser rather than the customer forced the mute.
   */
  readonly handleMuteToggle = output<boolean>();
  readonly handleVideoPlayFailed = output<void>();
  readonly handleVideoPlayFinished = output<void>();

  /**
   * The video element must bear this id, because the service looks it up in the document.
   */
  protected readonly id = `video_${Math.random().toString(36).slice(2, 9)}`;
  protected readonly fallbackUrl = FALLBACK_IMAGE_URL_W300;
  private readonly element = viewChild<ElementRef<HTMLVideoElement>>('video');

  /**
   * Follows the path alone: the sizes are read untracked, so a later change of width does not load
   * the video again. An empty path gives null.
   */
  protected readonly videoUrl = computed(() => {
    const path = this.videoSrc();
    return path ? untracked(() => this.buildUrl(path)) : null;
  });
  /**
   * Falls back to 'pending' whenever the address changes. The first outcome wins, as `setReady`
   * and `giveUp` both act on a pending video alone.
   */
  protected readonly loading = linkedSignal<string | null, 'pending' | 'ready' | 'failed'>({
    source: this.videoUrl,
    computation: () => 'pending',
  });
  protected readonly hasVideo = computed(() => !!this.videoUrl() && this.loading() !== 'failed');
  /**
   * Can be changed here, until the host sets a different `videoMuted`, which takes over again.
   */
  protected readonly isMuted = linkedSignal(() => this.videoMuted());
  protected readonly isPlaying = signal(false);
  /** The video waits for the customer: nothing may move, or the browser lets nothing play. */
  private readonly needsTap = signal(matchMedia('(prefers-reduced-motion: reduce)').matches);
  /**
   * With a thumbnail the button shows whenever the video stands still. Without one it shows if a
   * tap is needed, the video was meant to start by itself and there are no native controls to
   * start it with.
   */
  protected readonly showPlayButton = computed(
    () =>
      !this.isPlaying() &&
      this.hasVideo() &&
      (!!this.thumbnail() ||
        (this.needsTap() && !this.showControls() && (this.autoplay() || this.playWhenInView()))),
  );

  /**
   * Plain fields rather than signals, so that scrolling does not rerun the effects.
   */
  private isInView = false;
  private wasInView = false;
  /**
   * Remembers a tap made before the video was ready, for `setReady` to honour.
   */
  private isAskedFor = false;

  constructor() {
    // Has to come before the video gets ready, since the service ignores buffering news of an
    // unknown id.
    this.videoService.registerVideo(this.id);
    inject(DestroyRef).onDestroy(() => this.videoService.deregisterVideo(this.id));

    // Each new address gets a full 30 seconds. With preload 'none' nothing is fetched ahead, so
    // waiting is no failure. The timer may still fire after the video is ready, and `giveUp` then
    // does nothing.
    effect((onCleanup) => {
      if (!this.videoUrl() || this.videoPreload() === 'none') return;
      const limit = setTimeout(() => this.giveUp(), LOADING_LIMIT_MS);
      onCleanup(() => clearTimeout(limit));
    });
    // Reruns when the host's pause changes. Without `untracked` it would also follow the signals
    // read on the way to playing, such as `needsTap` and `loading`.
    effect(() => {
      if (this.isPaused()) this.videoService.pauseVideo(this.id);
      else if (this.isInView) untracked(() => this.playByItself());
    });
  }

  protected enterView(): void {
    this.isInView = this.wasInView = true;
    if (this.loading() === 'pending') this.startTiming();
    // Has no effect while the video is pending; `setReady` then starts it.
    this.playByItself();
  }

  protected leaveView(): void {
    this.isInView = false;
    // Also cancels a start that still waits for its delay.
    this.videoService.pauseVideo(this.id);
  }

  protected setReady(): void {
    const element = this.element()?.nativeElement;
    // Browsers may send their events more than once, and only the first may count.
    if (!element || this.loading() !== 'pending') return;
    // The service rejects starts of an unbuffered video and `play` ignores one that is not ready,
    // so both marks come before any start.
    this.videoService.setVideoBuffered(this.id);
    this.loading.set('ready');
    this.endTiming();
    this.videoReady.emit({ id: this.id, duration: element.duration });
    // A tap outranks the autoplay setting. Otherwise a video bound to the view stays still until
    // it is seen.
    if (this.isAskedFor) void this.play();
    else if (this.autoplay() && (this.isInView || !this.playWhenInView())) this.playByItself();
  }

  /** To save data some browsers stop here until the video is played. */
  protected setReadyIfKnown(): void {
    // A missing element counts as 0, which is below HAVE_METADATA.
    const state = this.element()?.nativeElement.readyState ?? 0;
    if (state >= HTMLMediaElement.HAVE_METADATA) this.setReady();
  }

  /**
   * Hides the video through `hasVideo` and tells the host by an event without a value.
   */
  protected giveUp(): void {
    if (this.loading() !== 'pending') return;
    this.loading.set('failed');
    this.videoReady.emit(undefined);
  }

  protected async togglePlay(event: Event): Promise<void> {
    event.stopPropagation();
    try {
      await this.videoService.togglePlay(this.id);
      const { PLAY_VIDEO, PAUSE_VIDEO } = VIDEO_ANALYTICS.CLICK;
      // Asks for the state after the change, so a successful start is reported as play. A refused
      // one is not reported.
      this.report(this.videoService.isPlayingVideo(this.id) ? PLAY_VIDEO : PAUSE_VIDEO);
    } catch {
      console.warn("can't toggle video");
    }
  }

  protected playOnDemand(event: Event): void {
    event.stopPropagation();
    this.isAskedFor = true;
    this.needsTap.set(false);
    void this.play();
  }

  protected toggleMute(event: Event): void {
    event.stopPropagation();
    this.setMuted(!this.isMuted());
    // Reads the state that was just set, so the order matters.
    this.reportMute();
  }

  /** The element's own controls change the sound as well. */
  protected takeVolume(): void {
    const isMuted = this.element()?.nativeElement.muted ?? true;
    // An equal state means that the player made the change itself, and it has been reported
    // already.
    if (!this.showControls() || isMuted === this.isMuted()) return;
    this.setMuted(isMuted);
    this.reportMute();
  }

  private playByItself(): void {
    if (!this.needsTap()) void this.play();
  }

  private async play(): Promise<void> {
    // The service rejects a start of a playing video, which would look like a browser's refusal
    // here and ask for a tap.
    const isPlaying = this.videoService.isPlayingVideo(this.id);
    if (this.loading() !== 'ready' || this.isPaused() || isPlaying) return;
    // Stays open when a pause or a newer start replaces this one, so that no failure is told.
    const hasStarted = await this.videoService.playOrMute(this.id, {
      delay: this.autoplayDelay(),
      muted: this.isMuted(),
      onMute: () => this.setMuted(true),
    });
    if (hasStarted) return;
    this.needsTap.set(true);
    this.handleVideoPlayFailed.emit();
  }

  /**
   * Sends no analytics: a mute forced by the browser is not a click.
   */
  private setMuted(isMuted: boolean): void {
    this.isMuted.set(isMuted);
    this.handleMuteToggle.emit(isMuted);
  }

  private reportMute(): void {
    const { MUTE_VIDEO, UNMUTE_VIDEO } = VIDEO_ANALYTICS.CLICK;
    this.report(this.isMuted() ? MUTE_VIDEO : UNMUTE_VIDEO);
  }

  private report({ OBJECT_NAME, EVENT_NAME }: { OBJECT_NAME: string; EVENT_NAME: string }): void {
    this.rudderService.trackClick({
      object_name: OBJECT_NAME,
      event_name: EVENT_NAME,
      object_value: mediaName(this.videoSrc()),
      attribute1: this.analyticsAttributesList()?.[0] ?? '',
    });
  }

  private buildUrl(path: string): string {
    const [width, height] = [this.videoWidth(), this.videoHeight()];
    const { WIDTH, HEIGHT } = IMAGE_SIZES.DEFAULT;
    // The default applies when both sizes are missing. A width of 200 alone leaves the height
    // open.
    const size = width || height ? { width, height } : { width: WIDTH, height: HEIGHT };
    // The host's options come last and win over the size.
    return this.imageService.getCloudinaryOptimizedUrl(CdnMediaType.VIDEO, path, {
      ...(this.resize() ? size : {}),
      ...this.cloudinaryOverrideOptions(),
    });
  }

  private startTiming(): void {
    if (this.showFallbackImageWhileLoading()) this.strellService.recordStart(this.timingName());
  }

  private endTiming(): void {
    if (!this.showFallbackImageWhileLoading()) return;
    // A video loaded before it was ever in view has no start yet, so one is recorded now to match
    // the end.
    if (!this.wasInView) this.startTiming();
    // Name and fields are taken before the timer, so that a change of inputs cannot mix two
    // videos.
    const name = this.timingName();
    const fields = {
      currentUrl: this.routerService.getCurrentUrl(),
      mediaType: 'video',
      mediaWidth: this.videoWidth(),
      mediaHeight: this.videoHeight(),
    };
    setTimeout(() => this.strellService.recordEnd(name, fields));
  }

  /**
   * Start and end must share this name to be matched.
   */
  private timingName(): string {
    return `${PERF_EVENT_NAMES.MEDIA_LOAD_TIME}_${this.videoSrc()}`;
  }
}
