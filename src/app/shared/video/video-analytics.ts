/**
 * Names the reported clicks on a video, all of them under one event name.
 */
const click = (OBJECT_NAME: string) => ({ OBJECT_NAME, EVENT_NAME: 'video_click' });

export const VIDEO_ANALYTICS = {
  CLICK: {
    PLAY_VIDEO: click('play_video'),
    PAUSE_VIDEO: click('pause_video'),
    MUTE_VIDEO: click('mute_video'),
    UNMUTE_VIDEO: click('unmute_video'),
  },
  IMPRESSION: {},
} as const;
