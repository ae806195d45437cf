import { InjectionToken } from '@angular/core';
import { registerPlugin } from '@capacitor/core';
import type { AppsFlyerPlugin } from 'appsflyer-capacitor-plugin';

export interface AttributionAnswer {
  callbackName: string;
  errorMessage?: string;
  data?: unknown;
}

export interface AttributionSdk extends Pick<
  AppsFlyerPlugin,
  'initSDK' | 'setOneLinkCustomDomain' | 'setCustomerUserId' | 'getAppsFlyerUID' | 'logEvent'
> {
  /** App-open links and what an install is attributed to. */
  addListener(
    event: 'oaoa_callback' | 'conversion_callback',
    listener: (answer: AttributionAnswer) => void,
  ): unknown;
}

const appsFlyer = registerPlugin<AttributionSdk>('AppsFlyerPlugin');

/** A function: a plugin answers to every name, also to those that the injector asks its values for. */
export const ATTRIBUTION_SDK = new InjectionToken<() => AttributionSdk>('attribution SDK', {
  providedIn: 'root',
  factory: () => () => appsFlyer,
});
