import { registerPlugin } from '@capacitor/core';

/** The data of a push message that shows nothing. */
export interface SilentPush {
  gcm_alert?: string;
  [name: string]: unknown;
}

interface NativeSide {
  subscribeBackgroundUpdate(
    data: object,
    report: (push: SilentPush | null, error?: unknown) => void,
  ): Promise<unknown>;
}

const nativeSide = registerPlugin<NativeSide>('SilentPnPlugin');

export class SilentPnPlugin {
  /** Calls back with each silent push for as long as the app runs; there is no way to end it. */
  subscribeBackgroundUpdate(
    data: object | null | undefined,
    onSuccess: (push: SilentPush) => void,
    onFail: (error: unknown) => void = () => undefined,
  ): void {
    nativeSide
      .subscribeBackgroundUpdate(data ?? {}, (push, error) =>
        error ? onFail(error) : onSuccess(push ?? {}),
      )
      .catch(onFail);
  }
}

export const silentPnPlugin = new SilentPnPlugin();
