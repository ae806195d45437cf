/*
 * Builds the requests behind the search pages and returns their observables without keeping any
 * state. Coordinates go out either as one text made by `pointText` or, for validation, as two
 * separate parameters. Except for the confidence check, errors are passed on to the caller, and
 * answers are typed as possibly null with optional contents, so callers have to handle both.
 */
import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, defaultIfEmpty, map, of } from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import type { LatLng } from '../../../core/session/customer.records';
import type { AddressPlaces, ApartmentSuggestion } from '../address.records';
import type { PlaceSuggestion } from '../address-search-items';

/**
 * Every field may be missing, so a reader needs a fallback even for the name and the id.
 */
export interface NearbyLandmark {
  place_id?: string;
  name?: string;
  vicinity?: string;
  distance_meters?: number;
  location?: LatLng;
}

/** What the search pages ask of the server for themselves alone. */
@Injectable({ providedIn: 'root' })
export class AddressSearchService {
  private readonly apiService = inject(ApiService);

  /**
   * `isFiltered` chooses the endpoint; the parameters stay the same. Without `near` the location
   * is undefined instead of a text made from missing coordinates.
   */
  searchPlaces(input: string, near: LatLng | undefined, isFiltered: boolean) {
    return this.apiService.get<{ suggestions?: PlaceSuggestion[] } | null>({
      path: isFiltered ? 'FILTERED_PLACES_AUTOCOMPLETE' : 'LOCATION_SUGGESTIONS',
      queryParams: { input, location: near && pointText(near) },
    });
  }

  fetchNearbyLandmarks(near: LatLng, radius: number) {
    return this.apiService.get<{ results?: NearbyLandmark[] } | null>({
      path: 'NEARBY_LANDMARK',
      queryParams: { location: pointText(near), radius },
    });
  }

  searchLandmarks(input: string, near: LatLng) {
    return this.apiService.get<{ suggestions?: ApartmentSuggestion[] } | null>({
      path: 'APARTMENTS_AUTOCOMPLETE',
      queryParams: { input, location: pointText(near) },
    });
  }

  /** Where a place stands, and how far from the delivery location. */
  validatePlace(place_id: string, near?: LatLng | null) {
    // Null and undefined for `near` both end as undefined coordinates, so a place can be asked
    // about without a delivery location.
    return this.apiService.get<Partial<AddressPlaces> | null>({
      path: 'LOCATION_VALIDATE',
      queryParams: { place_id, latitude: near?.lat, longitude: near?.lng },
    });
  }

  /** Whether riders will find an unlisted society by its name; a failure counts as no. */
  fetchUvSocietyConfidence(
    deviation: string,
    place_types: readonly string[],
    society_name: string,
  ): Observable<boolean> {
    // Each way of having no clear answer becomes false: a null body or missing field in `map`, an
    // error in `catchError`, and a stream that completes empty in `defaultIfEmpty`. A caller
    // waiting for the value therefore isn't stopped by a failed request.
    return this.apiService
      .get<{ confident_society?: boolean } | null>({
        path: 'UNVERIFIED_SOCIETY_CONFIDENCE',
        queryParams: { deviation, place_types, society_name },
        silent: true,
      })
      .pipe(
        map((answer) => answer?.confident_society ?? false),
        catchError(() => of(false)),
        defaultIfEmpty(false),
      );
  }
}

/**
 * Latitude comes first: `{ lat: 12.97, lng: 77.59 }` becomes "12.97,77.59".
 */
function pointText({ lat, lng }: LatLng): string {
  return `${lat},${lng}`;
}
