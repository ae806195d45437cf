import { registerPlugin } from '@capacitor/core';

export interface UpdateAvailability {
  updateAvailable: boolean;
  [detail: string]: unknown;
}

/** Android only: updates the app without leaving it. */
export interface InAppUpdatePlugin {
  isUpdateAvailable(): Promise<UpdateAvailability>;
  update(options: { mode: 'immediate' | 'flexible' }): Promise<void>;
}

export const InAppUpdate = registerPlugin<InAppUpdatePlugin>('InAppUpdate');
