/**
 * Names the objects and events that stories report for taps, long presses, impressions and their
 * button; `as const` keeps each name a literal type.
 */
export const STORY_ANALYTICS = {
  CLICK: {
    STORY_MEDIA_TAP: { OBJECT_NAME: 'media_tap', EVENT_NAME: 'tap' },
    STORY_MEDIA_LONG_PRESS: { OBJECT_NAME: 'media_long_press', EVENT_NAME: 'long_press' },
    CTA: { OBJECT_NAME: 'masthead_cta', EVENT_NAME: 'masthead_cta_click' },
  },
  IMPRESSION: {
    STORY_MEDIA: { OBJECT_NAME: 'story_media', EVENT_NAME: 'story_media_impression' },
    CTA: { OBJECT_NAME: 'masthead_cta', EVENT_NAME: 'masthead_cta_impression' },
  },
} as const;
