/*
 * Declares the part of the phone's engagement SDK that the app calls, and provides a function that
 * starts it with an app key. That function gives null or undefined where the window carries no
 * such SDK, so a caller checks the result before using it.
 */
import { DOCUMENT, InjectionToken, inject } from '@angular/core';

/** The engagement service's SDK on a phone; Android's calls are missing on iOS and the reverse. */
export interface EngagementSdk {
  registerForPushNotification?(): void;
  requestPushPermissionAndroid?(): void;
  enableAdIdTracking?(): void;
  showInApp(): void;
  on(
    event: 'onPushClick' | 'onInAppClick' | 'onInAppCustomAction',
    handler: (event: unknown) => void,
  ): void;
  setAppStatus(isNewInstall: boolean): void;
  setUserAttribute(name: string, value: unknown): void;
  logout(): void;
  trackEvent(name: string, traits: object): void;
  resetCurrentContext(): void;
  setCurrentContext(screens: string[]): void;
}

type PhoneWindow = Window & {
  MoEngage?: { init(appKey: string): EngagementSdk | null | undefined };
};

export const ENGAGEMENT_SDK = new InjectionToken<
  (appKey: string) => EngagementSdk | null | undefined
>('engagement SDK', {
  providedIn: 'root',
  factory: () => {
    const phone = inject(DOCUMENT).defaultView as PhoneWindow | null;
    // The window is taken once, but MoEngage is looked up on it at each call, so it may be put
    // there after this function was made.
    return (appKey) => phone?.MoEngage?.init(appKey);
  },
});
