import { registerPlugin } from '@capacitor/core';

export interface AdvertisingIdInfo {
  /** iOS */
  idfa?: string;
  /** Android */
  aaid?: string;
  limitAdTracking: boolean;
}

export interface AdvertisingIdPlugin {
  getInfo(): Promise<AdvertisingIdInfo>;
}

export const AdvertisingId = registerPlugin<AdvertisingIdPlugin>('AdvertisingId');
