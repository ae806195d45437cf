/*
 * Registers four native Firebase plugins with Capacitor as the module loads, and offers them
 * together as one injectable object. Each is narrowed to a few calls, so a test can provide a
 * small object of its own in their place.
 */
import { InjectionToken } from '@angular/core';
import type { FirebaseAnalyticsPlugin } from '@capacitor-firebase/analytics';
import type { FirebaseCrashlyticsPlugin } from '@capacitor-firebase/crashlytics';
import type { FirebaseMessagingPlugin } from '@capacitor-firebase/messaging';
import type { FirebasePerformancePlugin } from '@capacitor-firebase/performance';
import { registerPlugin } from '@capacitor/core';

export interface FirebasePlugins {
  analytics: Pick<
    FirebaseAnalyticsPlugin,
    'setEnabled' | 'setUserId' | 'setUserProperty' | 'setCurrentScreen' | 'logEvent'
  >;
  performance: Pick<FirebasePerformancePlugin, 'setEnabled'>;
  crashlytics: Pick<FirebaseCrashlyticsPlugin, 'setEnabled' | 'setUserId'>;
  messaging: Pick<FirebaseMessagingPlugin, 'getToken'> & {
    /**
     * The result is typed as unknown, so a caller gets no handle for removing the listener again.
     */
    addListener(event: 'tokenReceived', listener: (event: { token: string }) => void): unknown;
  };
}

/** Registered by name: the packages' browser sides would bring the vendor's whole web SDK. */
const plugins: FirebasePlugins = {
  analytics: registerPlugin<FirebaseAnalyticsPlugin>('FirebaseAnalytics'),
  performance: registerPlugin<FirebasePerformancePlugin>('FirebasePerformance'),
  crashlytics: registerPlugin<FirebaseCrashlyticsPlugin>('FirebaseCrashlytics'),
  messaging: registerPlugin<FirebaseMessagingPlugin>('FirebaseMessaging'),
};

export const FIREBASE = new InjectionToken<FirebasePlugins>('push and analytics plugins', {
  providedIn: 'root',
  // The object belongs to the module and not to the injector: an application started later in the
  // same page shares these plugins.
  factory: () => plugins,
});
