/** What the device's location permission check reports. */
export const LOCATION_PERMISSION_STATES = {
  ios: {
    DISABLED: 'disabled',
    AUTHORIZED: 'authorized',
    UNAUTHORIZED: 'unauthorized',
    DENIED_ALWAYS: 'denied_always',
    NOT_DETERMINED: 'not_determined',
    AUTHORIZED_IN_USE: 'authorized_when_in_use',
  },
  android: {
    NOT_REQUESTED: 'NOT_REQUESTED',
    DENIED_ONCE: 'DENIED_ONCE',
    GRANTED: 'GRANTED',
    DENIED: 'denied',
    DENIED_ALWAYS: 'DENIED_ALWAYS',
  },
} as const;

/**
 * Looked up by id in `coordinates`: id 6 gives the name 'bangalore', not the `value` 'Bengaluru'.
 * For an id that isn't listed, the lookups fall back to the country's centre and an empty name.
 */
export const CITIES = [
  {
    id: 6,
    name: 'bangalore',
    value: 'Bengaluru',
    state: 'Karnataka',
    location: { lat: 12.9716, lng: 77.5946 },
  },
] as const;
