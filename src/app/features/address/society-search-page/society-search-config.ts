/*
 * Flattens two settings, the search texts and the apartment setting, into one record whose members
 * are all filled, so that its readers need no fallbacks of their own.
 */
import { SETTINGS_DEFAULTS } from '../../../core/config/settings-defaults';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import type { SettingsService } from '../../../core/config/settings.service';
import { CUSTOM_SOCIETY_LABELS, MIN_PREMISE_RESULTS } from '../constants/address-flow';
import type { SearchTips } from '../search/vexa-apartment-name-info-v2';

/**
 * The shape in which the apartment setting is read; all of it is optional, so an empty object fits
 * as well.
 */
interface ApartmentV2 {
  enabled?: boolean;
  infoLabelText?: SearchTips;
  apartmentSearch?: Partial<typeof SETTINGS_DEFAULTS.apartmentV2Enabled.apartmentSearch>;
  customComponentV2?: { title?: string; subtitle?: string };
}

export interface SocietySearchConfig {
  isV2: boolean;
  tips: SearchTips;
  showsDistance: boolean;
  /** Only a longer term is searched; a shorter one shows what is near. */
  minTermLength: number;
  /** With fewer results the maps service is asked too. */
  minResults: number;
  /** The asterisks stand for the term. */
  addTitle: string;
  addSubtitle: string;
}

export function readSocietySearchConfig(settings: SettingsService): SocietySearchConfig {
  const texts = settings.getSettingsValue(SETTINGS_KEYS.ADDRESS_FLOW_SEARCH_TEXT);
  const setting = settings.getSettingsValue(SETTINGS_KEYS.APARTMENT_V2_ENABLED);
  const isV2 = setting.enabled ?? false;
  // With V2 off an empty object takes the setting's place: whatever it holds is ignored and the
  // defaults below apply.
  const {
    infoLabelText = {},
    apartmentSearch,
    customComponentV2,
  }: ApartmentV2 = isV2 ? setting : {};
  // The fallbacks use ??, so a configured 0, false or empty text is kept. The shortest term comes
  // from the search texts first, then from the apartment setting, and is 1 if neither gives one.
  return {
    isV2,
    tips: infoLabelText,
    showsDistance: apartmentSearch?.showApartmentDeviationEnabled ?? false,
    minTermLength: texts.minSearchTermLength?.society ?? apartmentSearch?.minCharacterToSearch ?? 1,
    minResults: apartmentSearch?.minResultsToTriggerPlacesApi ?? MIN_PREMISE_RESULTS.SOCIETY,
    addTitle: customComponentV2?.title ?? CUSTOM_SOCIETY_LABELS.TITLE,
    addSubtitle:
      customComponentV2?.subtitle ??
      (isV2 ? 'Didnt find your apartment listed with us?' : CUSTOM_SOCIETY_LABELS.SUBTITLE),
  };
}
