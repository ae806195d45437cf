import { DOCUMENT, Injectable, inject } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { loadScript } from '../../../core/ui/dynamic-script';
import {
  CUSTOM_CHECKOUT_SCRIPT_URL,
  CheckoutType,
  STANDARD_CHECKOUT_SCRIPT_URL,
} from '../../wallet/constants/payment';
import type { CustomGateway, WebGateway } from './web-gateway';

type GatewayWindow = Window & { Razorpay?: WebGateway };

const SCRIPT_ID = 'payment-gateway';
const ADDRESSES = { standard: STANDARD_CHECKOUT_SCRIPT_URL, custom: CUSTOM_CHECKOUT_SCRIPT_URL };

/** The gateway's two web scripts. Both leave the same global, so only one can be loaded. */
@Injectable({ providedIn: 'root' })
export class GatewayScripts {
  private readonly document = inject(DOCUMENT);
  private readonly window = this.document.defaultView as GatewayWindow;

  private loaded?: CheckoutType;
  private latest: Promise<unknown> = Promise.resolve();

  /** Nothing when the script can't be had; the next call tries again. */
  load(type: CheckoutType): Promise<WebGateway | undefined> {
    const load = this.latest.then(() => this.exchange(type));
    this.latest = load;
    return load;
  }

  /** A payment takes a new one: the former answers of an instance would come with it. */
  async loadCustomGateway(): Promise<CustomGateway | undefined> {
    const Gateway = await this.load(CheckoutType.CUSTOM);
    return Gateway && new Gateway({ key: environment.razorpay.razorpay_key });
  }

  private async exchange(type: CheckoutType): Promise<WebGateway | undefined> {
    if (this.loaded === type && this.window.Razorpay) return this.window.Razorpay;
    this.document.getElementById(SCRIPT_ID)?.remove();
    delete this.window.Razorpay;
    this.loaded = undefined;
    const isLoaded = await loadScript(this.document, {
      id: SCRIPT_ID,
      src: ADDRESSES[type],
      isReady: () => this.window.Razorpay !== undefined,
    });
    if (!isLoaded) {
      this.document.getElementById(SCRIPT_ID)?.remove();
      return undefined;
    }
    this.loaded = type;
    return this.window.Razorpay;
  }
}
