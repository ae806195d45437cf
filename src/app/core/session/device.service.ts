/*
 * Fetches the phone's identifier and hardware details through Capacitor and holds them in memory
 * for synchronous getters. setDeviceUuid has to finish first: before that, or after a failure, the
 * identifier is empty and the hardware fields are undefined. In a browser nothing is fetched.
 */
import { Injectable, inject } from '@angular/core';
import type { DeviceInfo } from '@capacitor/device';
import { PlatformService } from '../native/platform.service';
import { WindowRef } from '../ui/window-ref';

export interface DeviceData {
  uuid: string;
  manufacturer: string;
  model: string;
  type: string;
  osName: string;
  osVersion: string;
  platform: string;
  userAgent: string;
  appVersion: string;
}

@Injectable({ providedIn: 'root' })
export class DeviceService {
  private readonly platformService = inject(PlatformService);
  private readonly windowRef = inject(WindowRef);

  private deviceUuid = '';
  private info?: DeviceInfo;

  /** Asks the phone once, so that the others can answer at once. */
  async setDeviceUuid(): Promise<void> {
    if (!this.platformService.isDeviceBuild()) return;
    try {
      const { Device } = await import('@capacitor/device');
      // Both answers are awaited together, so when either call fails neither field changes. The
      // error is logged and swallowed, and the caller carries on.
      const [id, info] = await Promise.all([Device.getId(), Device.getInfo()]);
      this.deviceUuid = id.identifier;
      this.info = info;
    } catch (error) {
      console.error(error);
    }
  }

  getDeviceUuid(fallback = ''): string {
    // An empty identifier counts as missing, so the fallback also covers a failed fetch.
    return this.deviceUuid || fallback;
  }

  isVirtualDevice(): boolean {
    return !!this.info?.isVirtual;
  }

  /** Empty off a phone. */
  getDeviceData(): Partial<DeviceData> {
    if (!this.platformService.isDeviceBuild()) return {};
    return {
      uuid: this.deviceUuid,
      manufacturer: this.info?.manufacturer,
      model: this.info?.model,
      type: this.info?.platform,
      osName: this.info?.platform,
      osVersion: this.info?.osVersion,
      platform: this.platformService.getPlatform(),
      userAgent: this.windowRef.nativeWindow.navigator.userAgent,
      appVersion: this.platformService.getAppVersion(),
    };
  }
}
