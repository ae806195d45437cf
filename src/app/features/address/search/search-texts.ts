import { inject } from '@angular/core';
import { SETTINGS_DEFAULTS } from '../../../core/config/settings-defaults';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';

type Defaults = typeof SETTINGS_DEFAULTS.addressFlowSearchText;
export type SearchTexts = Defaults & {
  /** The server's name for `customInfo`. */
  customInfoTitle?: Partial<Defaults['customInfo']>;
};

/** What the server leaves out keeps its built-in text. */
export function injectSearchTexts(): SearchTexts {
  return {
    ...SETTINGS_DEFAULTS.addressFlowSearchText,
    ...inject(SettingsService).getSettingsValue(SETTINGS_KEYS.ADDRESS_FLOW_SEARCH_TEXT),
  };
}
