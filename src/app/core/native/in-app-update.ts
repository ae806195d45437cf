import { registerPlugin } from '@capacitor/core';
import type { AppUpdateInfo, AppUpdatePlugin } from '@capawesome/capacitor-app-update';

/** The plugin's numbers for what we ask and what we want to hear. */
const UPDATE_AVAILABLE = 2;
const OK = 0;

const plugin = registerPlugin<AppUpdatePlugin>('AppUpdate');

/** Android only: updates the app without leaving it. */
export const InAppUpdate = {
  async isUpdateAvailable(): Promise<AppUpdateInfo & { updateAvailable: boolean }> {
    const info = await plugin.getAppUpdateInfo();
    const isAvailable = Number(info.updateAvailability) === UPDATE_AVAILABLE;
    return { ...info, updateAvailable: isAvailable && info.immediateUpdateAllowed !== false };
  },

  async update(): Promise<void> {
    const { code } = await plugin.performImmediateUpdate();
    if (Number(code) !== OK) throw new Error(`Update ended with ${code}`);
  },
};
