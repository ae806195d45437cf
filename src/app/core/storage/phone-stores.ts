/*
 * Wraps two Capacitor plugins as key-value stores, loading each plugin when its store is opened.
 * Keys carry a prefix for the environment, so staging and production records don't mix, and
 * callers see keys without it. The settings store keeps JSON, the protected one plain text.
 */
import { environment } from '../../../environments/environment';
import type { KeyValueStore } from './key-value-store';

const PREFIX = `vexa_${environment.production ? 'production' : 'staging'}_`;
const nativeKey = (key: string): string => PREFIX + key;
const ownKeys = (keys: readonly string[]): string[] =>
  keys.filter((key) => key.startsWith(PREFIX)).map((key) => key.slice(PREFIX.length));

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
    keys: async () => ownKeys((await Preferences.keys()).keys),
    clear: async (isSpared) => {
      const { keys } = await Preferences.keys();
      // Spared names are judged without the prefix and then get it back for the comparison. Keys
      // that lack the prefix are never spared.
      const spared = ownKeys(keys).filter(isSpared).map(nativeKey);
      const others = keys.filter((key) => !spared.includes(key));
      await Promise.all(others.map((key) => Preferences.remove({ key })));
    },
  };
}

/** The phone's encrypted store, for secrets. */
export async function openProtectedStore(): Promise<KeyValueStore> {
  const { KeychainAccess, SecureStorage } = await import('@aparajita/capacitor-secure-storage');
  return {
    get: (key) => SecureStorage.get(nativeKey(key), false),
    // Values become text: 5 reads back as '5'.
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
    keys: async () => ownKeys(await SecureStorage.keys()),
    // Spares nothing: DbService keeps just the session token here, and that has to go at sign-out.
    clear: () => SecureStorage.clear(),
  };
}
