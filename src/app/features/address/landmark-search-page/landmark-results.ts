/*
 * Turns two differently shaped server answers into the same kind of list row, and a chosen row
 * into the landmark that an address stores. Both list builders fill missing texts with empty
 * strings and then share one filter for distance and the customer's own society. They differ in
 * order: nearby places stay as they came, found ones are sorted.
 */
import type { AddressSearchItem } from '../address-search-items';
import type { AddressFormData, ApartmentSuggestion } from '../address.records';
import type { NearbyLandmark } from '../search/address-search.service';

/** In the server's order, within `radius` metres. */
export function nearbyLandmarks(
  found: readonly NearbyLandmark[] | undefined,
  radius: number,
  society?: string,
): AddressSearchItem[] {
  const items = (found ?? []).map(({ name, vicinity, distance_meters, location, place_id }) => ({
    title: name ?? '',
    subtitle: vicinity ?? '',
    distance_meters: distance_meters ?? 0,
    location,
    place_id: place_id ?? '',
  }));
  return within(items, radius, society);
}

/** The nearest first, within `radius` metres. */
export function searchedLandmarks(
  found: readonly ApartmentSuggestion[] | undefined,
  radius: number,
  society?: string,
): AddressSearchItem[] {
  const items = (found ?? []).map(
    ({ structured_formatting: texts, distance_meters, place_id }) => ({
      title: texts?.main_text ?? '',
      subtitle: texts?.secondary_text ?? '',
      distance_meters: distance_meters ?? 0,
      place_id: place_id ?? '',
    }),
  );
  // Sorts the fresh array made by `map`, so the caller's list keeps its order. A missing distance
  // has become 0 and comes first.
  items.sort((a, b) => a.distance_meters - b.distance_meters);
  return within(items, radius, society);
}

/** As the address keeps it. */
export function landmarkOf(item: AddressSearchItem): NonNullable<AddressFormData['landmark']> {
  const { title: name, place_id: placeId, distance_meters: deviation = 0, location } = item;
  // Without a place id, distance and coordinates are left out as well.
  if (!placeId) return { name };
  const placeCoordinates = { lat: location?.lat ?? 0, lng: location?.lng ?? 0 };
  return { name, placeId, deviation, placeCoordinates };
}

/** The customer's own society leads nobody to it. */
function within(items: AddressSearchItem[], radius: number, society?: string) {
  // The limit is exclusive, and the society is matched by its exact title, capitals included.
  // Without a society no title is ruled out.
  return items.filter(
    ({ title, distance_meters = 0 }) => distance_meters < radius && title !== society,
  );
}
