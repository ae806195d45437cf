import type { SETTINGS_DEFAULTS } from './settings-defaults';

/** Settings that have no default in the table: their readers pass one. */
interface OtherSettings {
  gpsRequestAuthPopUpConfig: (typeof SETTINGS_DEFAULTS)['gpsRequstAuthPopUpConfig'];
  searchInstrumentationEnabled: boolean;
}

type Settings = typeof SETTINGS_DEFAULTS & OtherSettings;

/** What a setting holds, by its default; the server may leave out members of a record. */
export type SettingValue<Key extends string> = Key extends keyof Settings
  ? Settings[Key] extends object
    ? Partial<Settings[Key]>
    : Settings[Key]
  : unknown;
