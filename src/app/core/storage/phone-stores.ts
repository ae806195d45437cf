import { environment } from '../../../environments/environment';
import type { KeyValueStore } from './key-value-store';

const nativeKey = (key: string): string =>
  `vexa_${environment.production ? 'production' : 'staging'}_${key}`;

/** The phone's plain settings store. */
export async function openNativeStore(): Promise<KeyValueStore> {
  const { Preferences } = await import('@capacitor/preferences');
  return {
    get: async (key) => {
      const { value } = await Preferences.get({ key: nativeKey(key) });
      return JSON.parse(value ?? 'null');
    },
    set: (key, value) =>
      Preferences.set({ key: nativeKey(key), value: JSON.stringify(value ?? null) }),
    remove: (key) => Preferences.remove({ key: nativeKey(key) }),
    clear: () => Preferences.clear(),
  };
}

/** The phone's encrypted store, for secrets. */
export async function openProtectedStore(): Promise<KeyValueStore> {
  const { KeychainAccess, SecureStorage } = await import('@aparajita/capacitor-secure-storage');
  return {
    get: (key) => SecureStorage.get(nativeKey(key), false),
    set: (key, value) =>
      SecureStorage.set(
        nativeKey(key),
        String(value),
        false,
        false,
        // A push may start the app while the phone is locked.
        KeychainAccess.afterFirstUnlockThisDeviceOnly,
      ),
    remove: async (key) => void (await SecureStorage.remove(nativeKey(key))),
    clear: () => SecureStorage.clear(),
  };
}
