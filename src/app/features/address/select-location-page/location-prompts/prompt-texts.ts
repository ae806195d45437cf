import { SETTINGS_DEFAULTS } from '../../../../core/config/settings-defaults';
import { SETTINGS_KEYS } from '../../../../core/config/settings-keys';
import type { SettingsService } from '../../../../core/config/settings.service';

/** Why the device can't be located: what is missing, or no exact answer in time. */
export type LocationPrompt = 'permission' | 'deviceLocation' | 'settings' | 'retry';

export interface PromptTexts {
  title?: string;
  body?: string;
  primary?: string;
  secondary?: string;
}

type Texts = Partial<Record<string, string>>;

/** The setting of each prompt, and the members that name its buttons. */
const PROMPTS = {
  permission: {
    key: SETTINGS_KEYS.GPS_REQUST_AUTH_POP_UP_CONFIG,
    primary: 'grant',
    secondary: 'skip',
  },
  deviceLocation: {
    key: SETTINGS_KEYS.GPS_REQUEST_POP_UP_CONFIG,
    primary: 'toggleGPS',
    secondary: 'skip',
  },
  settings: {
    key: SETTINGS_KEYS.GPS_SETTINGS_POP_UP_CONFIG,
    primary: 'navigateToSettings',
    secondary: 'skip',
  },
  retry: {
    key: SETTINGS_KEYS.GPS_TRIANGULATION_FAILED_CONFIG,
    primary: 'retry',
    secondary: 'searchLocation',
  },
};

/** What the events call each prompt. */
export const PROMPT_CAUSES: Record<LocationPrompt, string> = {
  permission: 'denied',
  deviceLocation: 'gps_turned_off',
  settings: 'denied_and_dont_ask',
  retry: 'inaccurate',
};

export function promptTexts(settings: SettingsService, prompt: LocationPrompt): PromptTexts {
  const { key, primary, secondary } = PROMPTS[prompt];
  // The table of defaults spells the name of this one as the constant does.
  const fallback = prompt === 'permission' ? SETTINGS_DEFAULTS.gpsRequstAuthPopUpConfig : undefined;
  const texts: Texts = settings.getSettingsValue(key, fallback);
  return {
    title: texts['title'],
    body: texts['body'],
    primary: texts[primary],
    secondary: texts[secondary],
  };
}
