/*
 * Plays a list of stories one at a time. Each incoming story is copied into a signal of its own,
 * where the media record that they have loaded, failed or been muted. Once the current story is
 * loaded and has a duration, an effect starts the bar's animation, and the end of that animation
 * moves the player on, so the bar is also the clock. Videos run through the video service by their
 * id. A shared set of pause reasons holds back both the clock and the video until it is empty.
 */
import {
  Component,
  DOCUMENT,
  type ElementRef,
  type WritableSignal,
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
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';
import { RudderService } from '../../core/analytics/rudder.service';
import { SaImpression } from '../../core/analytics/sa-impression';
import type { TransformOptions } from '../../core/media/image.service';
import { mediaName } from '../../core/media/media-name';
import { UtilService } from '../../core/text/util.service';
import { Column } from '../../core/ui/column';
import { VexaIcon } from '../icon/vexa-icon';
import { VexaImage } from '../image/vexa-image';
import { VexaText } from '../text/vexa-text';
import { type ReadyVideo, VexaVideo } from '../video/vexa-video';
import { VideoService } from '../video/video.service';
import { IntersectionObserverDirective } from '../visibility/intersection-observer.directive';
import { STORY_ANALYTICS } from './story-analytics';
import { StoryTexts } from './story-texts';
import { type StorySide, StoryZones } from './story-zones';
import { type PlayedStory, type Story, StoryType } from './story.records';

const BAR_DELAY_MS = 200;

type Entry = WritableSignal<PlayedStory>;
type PauseReason = 'press' | 'outOfView' | 'background' | 'reducedMotion';

/** Pictures and videos one after the other, each for its time, with a bar that fills meanwhile. */
@Component({
  selector: 'stories',
  imports: [
    IntersectionObserverDirective,
    SaImpression,
    StoryTexts,
    StoryZones,
    VexaIcon,
    VexaImage,
    VexaText,
    VexaVideo,
  ],
  host: { '[style.--media-height.px]': 'mediaHeight()' },
  templateUrl: './stories.html',
  styleUrl: './stories.css',
})
export class Stories {
  private readonly videoService = inject(VideoService);
  private readonly utilService = inject(UtilService);
  private readonly rudderService = inject(RudderService);

  readonly stories = input<readonly Story[] | null>([]);
  /** Seconds that a picture stands. */
  readonly imageDuration = input(2);
  readonly activeIndex = input(0);
  /**
   * The column's width is read once, when the component is created; a later change of the column
   * does not alter this default.
   */
  readonly mediaWidth = input(inject(Column).width());
  readonly mediaHeight = input(480);
  readonly showStoryTextOverlay = input(false, { transform: booleanAttribute });
  readonly analyticsAttributesFromParent = input<Record<string, unknown>>();
  readonly videoControlsBottomOffset = input('16px');
  readonly videoControlsTopOffset = input('auto');
  readonly videoControlsRightOffset = input('16px');
  readonly rotateStories = input(true, { transform: booleanAttribute });
  readonly cloudinaryVideoOverrideOptions = input<TransformOptions>({});
  readonly storyVideoMuted = input(true, { transform: booleanAttribute });
  readonly priorityImage = input(false, { transform: booleanAttribute });
  readonly imageLoadStrategy = input<'auto' | 'sync' | 'async'>('auto');
  readonly isDPR2Image = input<boolean>();

  readonly handleActiveIndexUpdate = output<number>();
  readonly handleLastStoryEnd = output<void>();
  readonly handleMuteToggle = output<{ index: number; mutedStatus: boolean }>();
  readonly handleVideoLoaded = output<{ index: number; story: PlayedStory }>();
  readonly handleVideoPlayFailed = output<void>();

  protected readonly impression = STORY_ANALYTICS.IMPRESSION.STORY_MEDIA;
  protected readonly StoryType = StoryType;
  protected readonly mediaName = mediaName;

  /**
   * Copying is untracked because it reads `imageDuration`: a change of that input alone must not
   * build new entries, which would send the player back to the first story. A null list gives no
   * entries.
   */
  protected readonly entries = computed<Entry[]>(() => {
    const stories = this.stories();
    if (!stories || !this.utilService.isLengthyArray(stories)) return [];
    return untracked(() => stories.map((story) => signal(this.copyStory(story))));
  });
  /** Follows the host, moves by itself, and begins anew with every later list. */
  protected readonly currentIndex = linkedSignal<{ entries: Entry[]; index: number }, number>({
    source: () => ({ entries: this.entries(), index: this.activeIndex() }),
    // The first run takes the host's index. Replacing a list that had stories gives 0, even if the
    // host changes its index at the same moment. Otherwise only a changed host index wins: with
    // `activeIndex` at 2 and an empty list, the 2 is kept when the stories arrive.
    computation: ({ entries, index }, previous) => {
      if (!previous) return index;
      const { source, value } = previous;
      if (source.entries.length && source.entries !== entries) return 0;
      return source.index === index ? value : index;
    },
  });
  private readonly current = computed(() => this.entries()[this.currentIndex()]);
  /**
   * As a computed of its own, this changes only with the id, so muting or loading the same entry
   * does not run the play effect again.
   */
  private readonly currentVideoId = computed(() => this.current()?.().videoId);
  /**
   * Undefined until the story has loaded, which keeps the bar from starting over media that are
   * not there yet.
   */
  private readonly currentDuration = computed(() => {
    const story = this.current()?.();
    return story?.loaded ? story.duration : undefined;
  });
  /** The next story loads behind the current one, the others when it is their turn. */
  protected readonly loadedUpTo = linkedSignal<{ entries: Entry[]; last: number }, number>({
    source: () => ({
      entries: this.entries(),
      last: this.currentIndex() + (this.current()?.().loaded ? 1 : 0),
    }),
    // Within one list the limit never falls, so going back unloads nothing. With story 2 loaded it
    // is 3; back at story 0 the source says 1, and the maximum keeps 3. A new list starts from its
    // own value.
    computation: ({ entries, last }, previous) =>
      previous?.source.entries === entries ? Math.max(previous.value, last) : last,
  });
  protected readonly parentAttributes = computed(() => [
    JSON.stringify(this.analyticsAttributesFromParent() ?? {}),
  ]);

  private readonly bar = viewChild<ElementRef<HTMLElement>>('bar');
  private filling?: Animation;
  protected readonly waitsForTap = signal(matchMedia('(prefers-reduced-motion: reduce)').matches);
  /**
   * Reasons are kept apart so that ending one does not resume a story that another still holds.
   */
  private readonly pauseReasons = new Set<PauseReason>();

  constructor() {
    if (this.waitsForTap()) this.pauseReasons.add('reducedMotion');
    const document = inject(DOCUMENT);
    fromEvent(document, 'visibilitychange')
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.setPaused('background', document.hidden));
    fromEvent(window, 'online')
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.entries().forEach(forgetFailure));

    let hadStories = false;
    effect(() => {
      if (!this.entries().length) return;
      // The first list that has stories is not announced; each later one is, as the index has gone
      // back to 0 by itself.
      if (hadStories) this.handleActiveIndexUpdate.emit(0);
      hadStories = true;
    });
    effect(() => {
      const entry = this.current();
      // Untracked, because `forgetFailure` reads the entry: tracked, the effect would run on every
      // new error and wipe it at once.
      untracked(() => forgetFailure(entry));
    });
    effect((onCleanup) => {
      const id = this.currentVideoId();
      if (!id) return;
      // `playVideo` reads the entry and its mute state before its first await. Tracked, a mute
      // toggle would run this effect again and restart the video.
      untracked(() => void this.playVideo(true));
      onCleanup(() => this.videoService.pauseVideo(id));
    });
    effect((onCleanup) => {
      const bar = this.bar()?.nativeElement;
      const seconds = this.currentDuration();
      if (!bar || !seconds) return;
      // The delay adds to the time: a picture of 2 seconds ends after 200 + 2000 = 2200 ms.
      // Filling both ways keeps the bar empty during the delay and full at the end.
      const filling = bar.animate(
        { transform: ['scaleX(0)', 'scaleX(1)'] },
        { duration: seconds * 1000, delay: BAR_DELAY_MS, fill: 'both' },
      );
      filling.onfinish = () => this.endStory();
      // `setPaused` acts only when the pause state changes, so an animation created during a pause
      // has to be stopped here.
      if (this.pauseReasons.size) filling.pause();
      this.filling = filling;
      // Cancelling does not fire `onfinish`, so a story that is left early does not also count as
      // ended.
      onCleanup(() => filling.cancel());
    });
  }

  // What the media report

  protected setPictureLoaded(entry: Entry): void {
    entry.update((story) => ({ ...story, loaded: true }));
  }

  protected setFailed(entry: Entry): void {
    entry.update((story) => ({ ...story, error: 'Could not load media.' }));
  }

  protected setVideoReady(entry: Entry, index: number, video?: ReadyVideo): void {
    const { type, path } = entry();
    // The picture of a rich story counts, whatever becomes of its video.
    const isVideoAlone = type === StoryType.VIDEO || !path;
    if (video) {
      // A duration of zero or NaN falls back to the time of a picture, since the bar effect does
      // not start without seconds.
      const duration = video.duration || this.imageDuration();
      // For a rich story with a picture this is false, and spreading false adds nothing: only the
      // video id is stored, and the picture keeps control of `loaded` and `duration`.
      const loaded = isVideoAlone && { loaded: true, duration };
      entry.update((story) => ({ ...story, videoId: video.id, ...loaded }));
    } else if (isVideoAlone) this.setFailed(entry);
    // Comes after the update, so the host receives the entry with its new id, duration or error.
    this.handleVideoLoaded.emit({ index, story: entry() });
  }

  protected setMuted(entry: Entry, index: number, mutedStatus: boolean): void {
    entry.update((story) => ({ ...story, muted: mutedStatus }));
    this.handleMuteToggle.emit({ index, mutedStatus });
  }

  // What the customer does

  protected release(seconds: number): void {
    this.setPaused('press', false);
    this.report(STORY_ANALYTICS.CLICK.STORY_MEDIA_LONG_PRESS, { hold_time: seconds });
  }

  protected move(side: StorySide): void {
    // Reported before the move, because `report` describes whichever story is current.
    this.report(STORY_ANALYTICS.CLICK.STORY_MEDIA_TAP, { tap_type: side });
    // On the first story a tap to the left gives index 0 again, which `showStory` treats as a
    // restart. On the last, a tap to the right does nothing unless the stories rotate.
    if (side === 'left') this.showStory(Math.max(0, this.currentIndex() - 1));
    else if (!this.isLast()) this.showStory(this.currentIndex() + 1);
    else if (this.rotateStories()) this.showStory(0);
  }

  protected startOnDemand(): void {
    this.waitsForTap.set(false);
    this.setPaused('reducedMotion', false);
  }

  // Playing

  protected setPaused(reason: PauseReason, isPaused: boolean): void {
    const wasPaused = this.pauseReasons.size > 0;
    if (isPaused) this.pauseReasons.add(reason);
    else this.pauseReasons.delete(reason);
    // The comparison with 0 binds first, so this returns when the pause state is unchanged. If a
    // press ends while the story is out of view, one reason remains and nothing resumes.
    if (wasPaused === this.pauseReasons.size > 0) return;

    // At once and not in an effect: those stand still on a page that is left.
    if (!wasPaused) {
      this.filling?.pause();
      this.videoService.pauseVideo(this.currentVideoId() ?? '');
    } else {
      forgetFailure(this.current());
      // Only a paused animation may go on: `play()` would run a finished one from the start and
      // revive a cancelled one.
      if (this.filling?.playState === 'paused') this.filling.play();
      void this.playVideo(false);
    }
  }

  /**
   * A single rotating story matches none of the branches: its bar stays full, no event is sent,
   * and `loopsVideo` lets its video repeat.
   */
  private endStory(): void {
    if (!this.isLast()) this.showStory(this.currentIndex() + 1);
    else if (!this.rotateStories()) this.handleLastStoryEnd.emit();
    else if (this.currentIndex() > 0) this.showStory(0);
  }

  private showStory(index: number): void {
    // Setting the signal to the value it already has would wake no effect, so the same index needs
    // an explicit restart.
    if (index !== this.currentIndex()) this.currentIndex.set(index);
    else this.restartStory();
    this.handleActiveIndexUpdate.emit(index);
  }

  private restartStory(): void {
    forgetFailure(this.current());
    if (this.filling) this.filling.currentTime = 0;
    // While a pause reason stands, the bar is only set back to its start; `setPaused` plays it
    // when the last reason goes.
    if (!this.pauseReasons.size) this.filling?.play();
    void this.playVideo(true);
  }

  private async playVideo(restart: boolean): Promise<void> {
    // Entry and index are taken before the await, so a late mute callback is written to the story
    // it belongs to, even if the player has moved on.
    const entry = this.current();
    const index = this.currentIndex();
    const id = entry?.().videoId;
    if (!id || this.pauseReasons.size) return;
    this.videoService.pauseVideo(id);
    let isRefused = false;
    const hasStarted = await this.videoService.playOrMute(id, {
      restart,
      muted: this.isMuted(entry()),
      onMute: () => {
        isRefused = true;
        this.setMuted(entry, index, true);
      },
    });
    // Reported only if the service called `onMute` and the video still did not start.
    if (isRefused && !hasStarted) this.handleVideoPlayFailed.emit();
  }

  protected videoOf({ type, path, secondaryUrl }: PlayedStory): string | undefined {
    if (type === StoryType.RICH) return secondaryUrl;
    return type === StoryType.VIDEO ? path : undefined;
  }

  /** A bar takes a moment longer than its video, which then rests on its last picture. */
  protected loopsVideo(story: PlayedStory): boolean {
    // A rich story's time is its picture's, so its video repeats until the bar is full.
    return story.type === StoryType.RICH || (this.rotateStories() && this.entries().length === 1);
  }

  protected isMuted(story: PlayedStory): boolean {
    // Rich stories are muted whatever the host says. For the others `??` lets a stored false win
    // over a host default of true.
    return story.type === StoryType.RICH || (story.muted ?? this.storyVideoMuted());
  }

  private isLast(): boolean {
    // Also true for an empty list, where 0 >= -1, and for an index past the end.
    return this.currentIndex() >= this.entries().length - 1;
  }

  private copyStory(story: Story): PlayedStory {
    // An empty `path` gives way to `url` too, and afterwards both hold the same value. Videos get
    // no duration here; `setVideoReady` supplies it.
    const path = story.path || story.url;
    const isVideo = story.type === StoryType.VIDEO;
    return { ...story, path, url: path, ...(!isVideo && { duration: this.imageDuration() }) };
  }

  private report(
    { OBJECT_NAME, EVENT_NAME }: { OBJECT_NAME: string; EVENT_NAME: string },
    attributes: Record<string, unknown>,
  ): void {
    const story = this.current()?.();
    this.rudderService.trackClick({
      object_name: OBJECT_NAME,
      event_name: EVENT_NAME,
      ...(EVENT_NAME === 'long_press' && { event_type: EVENT_NAME }),
      object_value: mediaName(story?.path),
      attribute1: JSON.stringify({
        ...this.analyticsAttributesFromParent(),
        ...attributes,
        media_type: story?.type,
      }),
    });
  }
}

/** A story that is shown again gets another chance. */
function forgetFailure(entry?: Entry): void {
  // The key is removed rather than set to undefined, and an entry without an error is left
  // untouched, so its readers are not notified.
  if (entry?.().error) entry.update(({ error: _, ...story }) => story);
}
