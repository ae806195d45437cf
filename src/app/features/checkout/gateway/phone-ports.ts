import { DOCUMENT, InjectionToken, inject } from '@angular/core';
import {
  type SilentPnPlugin,
  silentPnPlugin,
} from '../../../../../plugins/vexa-silent-pn-plugin/silent-pn-plugin';
import type { StandardCheckoutOptions } from './checkout-requests';
import type { GatewayAnswer } from './web-gateway';

/** The gateway's own checkout on a phone: one for the whole app, as are its handlers. */
export interface DeviceCheckout {
  on(event: 'payment.success', handler: (answer?: GatewayAnswer) => void): void;
  on(event: 'payment.cancel', handler: (error: unknown) => void): void;
  open(options: StandardCheckoutOptions): void;
  /** Delivers an answer that came while the phone had closed the app. */
  onResume(event: Event): void;
}

/** A browser over the app, into which scripts can be put. */
export interface PhoneBrowser {
  addEventListener(
    event: 'loadstop' | 'message' | 'exit',
    handler: (event: { url?: string; data?: unknown }) => void,
  ): void;
  executeScript(script: { code: string }): void;
  show(): void;
  close(): void;
}

type PhoneWindow = Window & {
  RazorpayCheckout?: DeviceCheckout;
  cordova?: {
    InAppBrowser?: { open(url: string, target: string, options: string): PhoneBrowser };
  };
};

const phoneWindow = (): PhoneWindow => inject(DOCUMENT).defaultView as PhoneWindow;

/** The phone's payment SDK sets it late, if it is there at all. */
export const DEVICE_CHECKOUT = new InjectionToken<() => DeviceCheckout | undefined>(
  'payment gateway on the phone',
  {
    providedIn: 'root',
    factory: () => {
      const window = phoneWindow();
      return () => window.RazorpayCheckout;
    },
  },
);

export const PHONE_BROWSER = new InjectionToken<
  (url: string, options: string) => PhoneBrowser | undefined
>('browser over the app', {
  providedIn: 'root',
  factory: () => {
    const window = phoneWindow();
    return (url, options) => window.cordova?.InAppBrowser?.open(url, '_blank', options);
  },
});

export const SILENT_PUSH = new InjectionToken<SilentPnPlugin>('silent pushes', {
  providedIn: 'root',
  factory: () => silentPnPlugin,
});
