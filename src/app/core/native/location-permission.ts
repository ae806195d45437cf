import { registerPlugin } from '@capacitor/core';

/** A value of `LOCATION_PERMISSION_STATES`; null where nobody can say. */
export type PermissionStatus = string | null;

/** What the device allows and has switched on. A browser answers from its own permission. */
export interface LocationPermissionPlugin {
  isLocationEnabled(): Promise<{ value: boolean }>;
  isLocationAuthorized(): Promise<{ value: boolean }>;
  /** Whether a position can be had right now; null in a browser. */
  isLocationAvailable(): Promise<{ value: boolean | null }>;
  getLocationAuthorizationStatus(): Promise<{ status: PermissionStatus }>;
  requestLocationAuthorization(): Promise<{ status: PermissionStatus }>;
  /** Android only: asks to switch the exact positioning on. */
  requestHighAccuracy(): Promise<{ granted: boolean }>;
  switchToSettings(): Promise<void>;
}

const onPhone = (platform: 'android' | 'ios') => () =>
  import('./location-permission.phone').then(
    ({ PhonePermission }) => new PhonePermission(platform),
  );

export const LocationPermission = registerPlugin<LocationPermissionPlugin>('LocationPermission', {
  android: onPhone('android'),
  ios: onPhone('ios'),
  web: () =>
    import('./location-permission.web').then(({ BrowserPermission }) => new BrowserPermission()),
});
