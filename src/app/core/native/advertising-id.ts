/*
 * Offers the advertising id as an injectable function, so tests can replace it without touching
 * the plugin.
 */
import type { AdvertisingIdPlugin } from '@capacitor-community/advertising-id';
import { InjectionToken } from '@angular/core';
import { registerPlugin } from '@capacitor/core';

export interface AdvertisingIdInfo {
  /** iOS */
  idfa?: string;
  /** Android */
  aaid?: string;
  limitAdTracking: boolean;
}

const plugin = registerPlugin<AdvertisingIdPlugin>('AdvertisingId');

/** The phone's advertising id; who limits tracking is not followed. */
export const ADVERTISING_ID = new InjectionToken<() => Promise<AdvertisingIdInfo>>(
  'advertising id',
  {
    providedIn: 'root',
    // Injecting the token yields only the function; the plugin is asked anew at each call.
    factory: () => async () => {
      const { id, status } = await plugin.getAdvertisingId();
      // One id fills both fields, whatever the platform. Any status but `Authorized` counts as
      // limited.
      return { idfa: id, aaid: id, limitAdTracking: status !== 'Authorized' };
    },
  },
);
