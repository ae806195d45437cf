/*
 * Brings the answers of place, society, tower and flat searches into one row shape for the search
 * pages. Societies are sorted by distance, towers and flats by name, and place suggestions keep
 * the order they came in. A missing list gives an empty one. Sorting works on the new array made
 * by map, so the caller's list keeps its order.
 */
import type { LatLng } from '../../core/session/customer.records';
import type { ApartmentSuggestion, PremiseDetails, PremiseSearchResult } from './address.records';

/** A row of a search page. */
export interface AddressSearchItem {
  id?: number | string;
  title: string;
  subtitle?: string;
  /** From the delivery location. */
  distance_meters?: number;
  place_id?: string;
  types?: string[];
  location?: Partial<LatLng>;
}

/**
 * Looser than ApartmentSuggestion: only the place id is needed, and a missing text becomes an
 * empty string in the row.
 */
export type PlaceSuggestion = Pick<ApartmentSuggestion, 'place_id'> & {
  structured_formatting?: Partial<ApartmentSuggestion['structured_formatting']>;
};
type Building = PremiseDetails['buildings'][number];
type Door = Building['doors'][number];

export function formatLocationSearchResults(
  suggestions?: readonly PlaceSuggestion[] | null,
): AddressSearchItem[] {
  return (suggestions ?? []).map((suggestion) => ({
    title: suggestion.structured_formatting?.main_text ?? '',
    subtitle: suggestion.structured_formatting?.secondary_text ?? '',
    id: suggestion.place_id,
  }));
}

export function formatSocietySearchResults(
  premises?: readonly PremiseSearchResult[] | null,
): AddressSearchItem[] {
  return (premises ?? [])
    .map(({ id, name, streetAddress, distance }) => ({
      id,
      title: name,
      subtitle: streetAddress,
      distance_meters: distance,
    }))
    .sort(byDistance);
}

export function formatGoogleSocietySearchResults(
  suggestions?: readonly ApartmentSuggestion[] | null,
): AddressSearchItem[] {
  // The place id goes in twice, as the row's general id and as place_id.
  return (suggestions ?? [])
    .map(({ place_id, structured_formatting, distance_meters, types }) => ({
      id: place_id,
      place_id,
      title: structured_formatting?.main_text ?? '',
      subtitle: structured_formatting?.secondary_text ?? '',
      distance_meters,
      types,
    }))
    .sort(byDistance);
}

export function formatBuildingsSearchResult(
  buildings?: readonly Building[] | null,
): AddressSearchItem[] {
  return namedItems(buildings);
}

export function formatFlatsSearchResult(flats?: readonly Door[] | null): AddressSearchItem[] {
  return namedItems(flats);
}

export function getBuildingsFromPremiseDetails(premise?: PremiseDetails | null): Building[] {
  return premise?.buildings ?? [];
}

export function getFlatsFromPremiseDetails(
  premise: PremiseDetails | null | undefined,
  tower: { id?: number | null; name?: string },
): Door[] {
  // The id decides whenever there is one; the name counts only if the id is missing, null or 0. So
  // { id: 2, name: 'A' } finds tower 2 even if that tower is called B.
  const isTower = ({ id, name }: Building) => (tower.id ? id === tower.id : name === tower.name);
  return getBuildingsFromPremiseDetails(premise).find(isTower)?.doors ?? [];
}

/** Block 2 comes before block 10, and block A before block b. */
export function compare(a: AddressSearchItem, b: AddressSearchItem): number {
  // Both titles must be numbers: '2' against '10' gives -8, so 2 comes first. '10' against 'A' is
  // compared as text, where digits precede letters.
  if (isNumber(a.title) && isNumber(b.title)) return wholeNumber(a.title) - wholeNumber(b.title);
  const [left, right] = [a.title.toUpperCase(), b.title.toUpperCase()];
  return left === right ? 0 : left < right ? -1 : 1;
}

function namedItems(entries?: readonly { id: number; name: string }[] | null): AddressSearchItem[] {
  return (entries ?? []).map(({ id, name }) => ({ id, title: name })).sort(compare);
}

function isNumber(title: string): boolean {
  // The whole group is optional, so a blank title counts as a number too. '2.5' and '+2' match;
  // '2B' does not and is sorted as text.
  return /^([+-]?(\d+\.?\d*|\.\d+))?$/.test(title.trim());
}

function wholeNumber(title: string): number {
  // Fractions are cut off, so '2.5' and '2.9' tie and keep their order. A blank or '.5' parses to
  // NaN and becomes 0.
  return Number.parseInt(title, 10) || 0;
}

function byDistance(a: AddressSearchItem, b: AddressSearchItem): number {
  // Rows without a distance go last. Two of them give Infinity - Infinity, which is NaN, and the
  // fallback to 0 makes that a tie.
  return (a.distance_meters ?? Infinity) - (b.distance_meters ?? Infinity) || 0;
}
