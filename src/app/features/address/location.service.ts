/*
 * Brings together the device's position, the permission to read it and the server's place lookups.
 * A full fetch goes in a fixed order: ask for access, report the answer, read the position, report
 * the position; a refusal or a failure ends it with a rejection. Calls to the permission plugin
 * that go through `orNothing` get undefined in place of an error, and the calling method picks its
 * own fallback. No answer is kept, so each call asks the device again.
 */
import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { AnalyticsService } from '../../core/analytics/analytics.service';
import { ApiService } from '../../core/api/api.service';
import { LocationPermission, type PermissionStatus } from '../../core/native/location-permission';
import type { LocationFix } from '../../core/native/location.records';
import { PlatformService } from '../../core/native/platform.service';
import type { GeoCodeInput, ReverseGeocodeResponse } from './address.records';
import { LOCATION_PERMISSION_STATES } from './constants/location';
import { LOCATION_ANALYTICS } from './constants/location-analytics';

/**
 * Goes out as JSON text in the analytics, so it has to be something that JSON.stringify can take:
 * a cycle in it would throw.
 */
type Context = object;
type LocationStatus = 'disabled' | 'authorized' | 'unauthorized';

const { IMPRESSION } = LOCATION_ANALYTICS;
/**
 * The `ios` names serve every platform here; nothing chooses another set.
 */
const { DISABLED, AUTHORIZED, UNAUTHORIZED } = LOCATION_PERMISSION_STATES.ios;

/** The one door to where the device is. What only asks never fails: no answer is null or false. */
@Injectable({ providedIn: 'root' })
export class LocationService {
  private readonly apiService = inject(ApiService);
  private readonly analyticsService = inject(AnalyticsService);
  private readonly platformService = inject(PlatformService);

  /** Rejects when access is refused or no position can be had in time (ms). */
  async fetchCurrentLocation(
    timeout = 5000,
    maximumAge = 0,
    context: Context = {},
  ): Promise<LocationFix> {
    const granted = await this.getLocationAccess();
    // Comes before the check, so that a refusal is reported too, as "false".
    this.sendGPSStatusAnalytics(granted, context);
    if (!granted) throw new Error();
    const options = { enableHighAccuracy: true, timeout, maximumAge };
    // The cause has been reported by `getCurrentLocation` by now. Callers get a blank error, the
    // same as for a refusal: they learn that there is no position, not why.
    const fix = await this.getCurrentLocation(options, context).catch(() => {
      throw new Error();
    });
    this.sendGPSLocationAnalytics(fix);
    return fix;
  }

  /**
   * Doesn't ask for access first, and passes the original error on, unlike `fetchCurrentLocation`.
   */
  async getCurrentLocation(
    options: PositionOptions = { enableHighAccuracy: true },
    context: Context = {},
  ): Promise<LocationFix> {
    try {
      // Loaded at the first call. A failed load ends in the catch below, just like a failed
      // position.
      const { Geolocation } = await import('@capacitor/geolocation');
      const { coords, timestamp } = await Geolocation.getCurrentPosition(options);
      // `staleness` is the age of the position in milliseconds: one taken three seconds ago gives
      // 3000, one without a timestamp 0. The GPS status is asked last, and a rejection there
      // becomes false, so it doesn't cost the position.
      return {
        lat: coords.latitude,
        lng: coords.longitude,
        accuracy: coords.accuracy || 0,
        staleness: timestamp ? Date.now() - timestamp : 0,
        isGPSOn: await this.getGPSStatus(),
      };
    } catch (error) {
      this.sendLocationTimeoutEvent(error, context);
      throw error;
    }
  }

  async getLocationAccess(): Promise<boolean> {
    // On iOS nothing is asked here, so a refusal shows up later, as a failure to get the position.
    if (this.platformService.isIOS()) return true;
    const answer = await orNothing(LocationPermission.requestHighAccuracy());
    return answer?.granted ?? false;
  }

  /**
   * Whether location is on comes first: when it is off, the authorization isn't asked for at all.
   * No answer counts as off, and so gives DISABLED.
   */
  async getLocationStatus(): Promise<LocationStatus> {
    return (await this.isLocationEnabled()) ? this.getLocationAuthorization() : DISABLED;
  }

  async getLocationAuthorization(): Promise<LocationStatus> {
    const { value } = await LocationPermission.isLocationAuthorized();
    return value ? AUTHORIZED : UNAUTHORIZED;
  }

  async isLocationEnabled(): Promise<boolean> {
    return (await orNothing(LocationPermission.isLocationEnabled()))?.value ?? false;
  }

  /** Null in a browser. */
  async getGPSStatus(): Promise<boolean | null> {
    const answer = await orNothing(LocationPermission.isLocationAvailable());
    // Tells no answer from an answer of null: the first gives false, the second stays null. A `??`
    // would turn both into false.
    return answer ? answer.value : false;
  }

  async getLocationAuthorizationStatus(): Promise<PermissionStatus> {
    const answer = await orNothing(LocationPermission.getLocationAuthorizationStatus());
    return answer?.status ?? null;
  }

  async requestLocationAuthorization(): Promise<PermissionStatus> {
    const answer = await orNothing(LocationPermission.requestLocationAuthorization());
    return answer?.status ?? null;
  }

  /**
   * Resolves even when the switch fails, so a caller can't tell from it whether the settings were
   * opened.
   */
  async navigateToSettings(): Promise<void> {
    await orNothing(LocationPermission.switchToSettings());
  }

  /**
   * `T` is the caller's word for the shape of the answer; nothing here checks it.
   */
  getSearchSuggestions<T>(input: string): Observable<T> {
    return this.apiService.get<T>({ path: 'LOCATION_SUGGESTIONS', queryParams: { input } });
  }

  /**
   * The three fields are picked by name, so whatever else the input object carries stays out of
   * the query.
   */
  reverseGeoCode({ latlng, place_id, address }: GeoCodeInput): Observable<ReverseGeocodeResponse> {
    const queryParams = { latlng, place_id, address };
    return this.apiService.get<ReverseGeocodeResponse>({ path: 'REVERSE_GEOCODE', queryParams });
  }

  sendGPSStatusAnalytics(granted: boolean, context: Context = {}): void {
    this.analyticsService.trackImpression({
      object_name: IMPRESSION.LOCATION_TURN_ON_PERMISSION.OBJECT_NAME,
      event_name: IMPRESSION.LOCATION_TURN_ON_PERMISSION.EVENT_NAME,
      object_value: String(granted),
      attribute1: JSON.stringify(context),
    });
  }

  private sendGPSLocationAnalytics(fix: LocationFix): void {
    this.analyticsService.trackImpression({
      object_name: IMPRESSION.SILENT_LOCATION.OBJECT_NAME,
      attribute1: JSON.stringify({
        latitude: fix.lat,
        longitude: fix.lng,
        accuracy: fix.accuracy,
        gpsStatus: fix.isGPSOn,
        staleness: fix.staleness,
      }),
    });
  }

  /**
   * Anything can be thrown, so the message is read with care: null, or an error without a message,
   * gives an empty text.
   */
  private sendLocationTimeoutEvent(error: unknown, context: Context): void {
    this.analyticsService.trackImpression({
      event_name: IMPRESSION.GPS_TIMEOUT_EXCEPTION.EVENT_NAME,
      object_name: IMPRESSION.GPS_TIMEOUT_EXCEPTION.OBJECT_NAME,
      object_value: (error as Partial<Error> | null)?.message ?? '',
      attribute1: JSON.stringify(context),
    });
  }
}

/** A plugin that is missing or fails has no answer. */
async function orNothing<T>(answer: Promise<T>): Promise<T | undefined> {
  // The `await` has to be inside the try: returning the bare promise would let its rejection pass
  // the catch.
  try {
    return await answer;
  } catch {
    return undefined;
  }
}
