import { Component, computed, inject, input, signal } from '@angular/core';
import { SaClick } from '../../core/analytics/sa-click';
import { SaImpression } from '../../core/analytics/sa-impression';
import type { OnboardingMedia } from '../../core/config/config.records';
import { SETTINGS_KEYS } from '../../core/config/settings-keys';
import { SettingsService } from '../../core/config/settings.service';
import { mediaName } from '../../core/media/media-name';
import { RouterService } from '../../core/navigation/router.service';
import { WindowRef } from '../../core/ui/window-ref';
import { VexaIcon } from '../../shared/icon/vexa-icon';
import { Stories } from '../../shared/stories/stories';
import { type PlayedStory, type Story, StoryType } from '../../shared/stories/story.records';
import { OnboardingService } from './onboarding.service';

/** Then the page is gone, or the way back didn't open and may be tried again. */
const LEAVING_MS = 1000;

/** The introduction, on the whole screen and with sound. Its end leads back. */
@Component({
  selector: 'onboarding-layout',
  imports: [SaClick, SaImpression, Stories, VexaIcon],
  template: `
    <div
      saImpression
      saObjectName="story_widget"
      saEventName="story_widget_impression"
      [saPosition]="1"
      [saAttributeList]="attributeList()"
    >
      <stories
        videoControlsTopOffset="20px"
        videoControlsBottomOffset="auto"
        videoControlsRightOffset="16px"
        [stories]="stories()"
        [mediaHeight]="mediaHeight"
        [rotateStories]="false"
        [storyVideoMuted]="false"
        [cloudinaryVideoOverrideOptions]="videoOptions"
        [analyticsAttributesFromParent]="currentAttributes()"
        (handleActiveIndexUpdate)="currentIndex.set($event)"
        (handleMuteToggle)="setMuted($event.index, $event.mutedStatus)"
        (handleVideoLoaded)="onVideoLoaded($event.index, $event.story)"
        (handleLastStoryEnd)="goBack()"
        (handleVideoPlayFailed)="onVideoLoadFailed()"
      />
    </div>
    <button
      type="button"
      class="iconButton"
      aria-label="Close"
      saClick
      saObjectName="cross"
      saEventName="button_click"
      [saAttributeList]="attributeList()"
      [style.animation-delay]="crossDelay"
      (click)="goBack()"
    >
      <vexa-icon name="cross" />
    </button>
  `,
  styleUrl: './onboarding-layout.css',
})
export class OnboardingLayout {
  private readonly routerService = inject(RouterService);
  private readonly onboardingService = inject(OnboardingService);

  readonly onboardingMedia = input<OnboardingMedia | null>();

  protected readonly mediaHeight = inject(WindowRef).nativeWindow.innerHeight;
  protected readonly videoOptions = this.onboardingService.getCloudinaryOverrideOptions();
  protected readonly crossDelay = `${
    inject(SettingsService).getSettingsValue(SETTINGS_KEYS.ONBOARDING_CONFIG)
      .showOnboardingCrossAfterSeconds
  }s`;

  protected readonly stories = computed<Story[]>(() =>
    (this.onboardingMedia()?.items ?? []).map(({ url }) => ({ url, type: StoryType.VIDEO })),
  );
  protected readonly attributeList = computed(() => [
    JSON.stringify({ video_ids: this.stories().map(videoId).join() }),
  ]);
  protected readonly currentIndex = signal(0);
  private readonly muted = signal<Partial<Record<number, boolean>>>({});
  protected readonly currentAttributes = computed(() => {
    const index = this.currentIndex();
    const story = this.stories()[index];
    if (!story) return undefined;
    return {
      video_id: videoId(story),
      scroll_available: false,
      mute_flag: this.muted()[index] ?? true,
    };
  });
  private startedAt?: number;
  private leftAt = 0;

  protected setMuted(index: number, isMuted: boolean): void {
    this.muted.update((muted) => ({ ...muted, [index]: isMuted }));
  }

  protected onVideoLoaded(index: number, { loaded }: PlayedStory): void {
    if (index !== 0 || !loaded) return;
    void this.onboardingService.incrementTimesSeen();
    this.startedAt = Date.now();
  }

  protected onVideoLoadFailed(): void {
    this.startedAt = undefined;
    this.goBack();
  }

  protected goBack(): void {
    // The last story can end while its page is on its way out.
    if (Date.now() - this.leftAt < LEAVING_MS) return;
    this.leftAt = Date.now();
    if (this.startedAt !== undefined) {
      void this.onboardingService.updateSeenSeconds((Date.now() - this.startedAt) / 1000);
    }
    this.startedAt = undefined;
    this.routerService.handleBackButtonClick();
  }
}

const videoId = ({ url }: Story): string => mediaName(url);
