import type { NavigationTarget } from '../../core/navigation/navigation-target';

export const StoryType = { IMAGE: 'image', VIDEO: 'video', RICH: 'rich' } as const;
export type StoryType = (typeof StoryType)[keyof typeof StoryType];

export interface Story {
  id?: number | string;
  /** A rich story is a picture over which its video is laid. */
  type: StoryType | (string & {});
  /** The media on the CDN. A host gives one of the two; `path` wins. */
  url?: string;
  path?: string;
  /** The video of a rich story. */
  secondaryUrl?: string;
  header?: string;
  title?: string;
  subtitle?: string;
  ctaInfo?: { target?: NavigationTarget };
}

/** The player's own copy of a story. */
export interface PlayedStory extends Story {
  /** In seconds. */
  duration?: number;
  /** Set once the story differs from the sound that the host chose. */
  muted?: boolean;
  loaded?: boolean;
  error?: string;
  /** The ready video's id in the video service. */
  videoId?: string;
}
