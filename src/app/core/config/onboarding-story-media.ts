/*
 * Gives each onboarding story type its video paths; the `Record` type stops compilation when a new
 * type has no media here.
 */
import type { OnboardingMedia, OnboardingStoryType } from './config.records';

export const ONBOARDING_STORY_MEDIA: Record<OnboardingStoryType, OnboardingMedia> = {
  NEW_USER_VIDEO: {
    items: [{ url: 'prod/media/assets/videos/onboarding_stories/new_user/story_1.mp4' }],
  },
  TRANSITION_VIDEO: {
    items: [{ url: 'prod/media/assets/videos/onboarding_stories/transition_user/story_1.mp4' }],
  },
};
