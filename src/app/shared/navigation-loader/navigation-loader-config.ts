export const NAVIGATION_LOADER_CONFIG = {
  AUTOHIDE_DELAY: 1000,
  FALLBACK_DELAY: 2000,
  LOADER_GIF: '/assets/page_transition_1.gif',
} as const;
