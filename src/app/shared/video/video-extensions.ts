/** Endings of the media addresses that are videos, in this letter case only. */
export const VIDEO_EXTENSIONS = ['.mp4', '.mov'] as const;
