/*
 * Reads single facts out of geocoding and location answers, with a fixed fallback where a part is
 * missing, so callers need no null checks of their own. The address check builds on the footer
 * text.
 */
import type { LatLng } from '../../core/session/customer.records';
import type { GeocodeResult, ReverseGeocodeResponse } from './address.records';
import { CITIES } from './constants/location';

type Answer = Partial<ReverseGeocodeResponse> | null | undefined;
interface City {
  id: number;
  name: string;
}

export function selectGeocodeResults(answer: Answer): GeocodeResult[] {
  return answer?.results ?? [];
}

export function getFormattedAddressForMapFooter(answer: Answer): string {
  return answer?.results?.[0]?.formatted_address ?? '';
}

export function getLocationFromGeoCodeRes(answer: Answer): LatLng | null {
  return answer?.results?.[0]?.geometry?.location ?? null;
}

export function getFirstAddressComponentFromGeoCodeRes(answer: Answer): string {
  return answer?.results?.[0]?.address_components?.[0]?.short_name ?? '';
}

export function getCityInfoFromLocationStatusRes<T extends City>(
  status: { city?: T | null } | null | undefined,
): T | undefined {
  return status?.city ?? undefined;
}

/**
 * Looks the state up by city id; an id that `CITIES` lacks gives an empty string.
 */
export function getStateInformationFromCity(city?: Pick<City, 'id'> | null): string {
  return CITIES.find(({ id }) => id === city?.id)?.state ?? '';
}

/** Whether the address names an area that nobody delivers to. */
export function isAddressNSA(answer: Answer, bannedWords: string | readonly string[]): boolean {
  const text = getFormattedAddressForMapFooter(answer)
    .replace(',', '')
    .replace('.', '')
    .toLowerCase();
  try {
    // Word boundaries keep "pur" from matching "raipur". The text is in lower case by now, so a
    // literal capital in a word matches nothing. `some` stops at the first hit, so a broken
    // pattern after it is not even compiled.
    return [bannedWords].flat().some((word) => new RegExp(`\\b${word}\\b`).test(text));
  } catch {
    // The words are remote patterns; a mistyped one must not keep the customer out.
    return false;
  }
}
