/**
 * Holds fixed names and one waiting time that concern the phone and its web view.
 */
export const PLATFORM_NAMES = { IOS: 'ios', ANDROID: 'android' } as const;

export const DEVICE_UUID_KEY = 'deviceUuid';

/** How the document scrolls on iOS. */
export const ScrollBehavior = { TOUCH: 'touch', AUTO: 'auto' } as const;
export type ScrollBehavior = (typeof ScrollBehavior)[keyof typeof ScrollBehavior];

/**
 * Thirty days: 30 × 24 × 60 = 43200.
 */
export const APP_RATING_COOL_OFF_MINUTES = 43200;
