/**
 * Fixed names under which the location screens report to analytics, grouped by clicks, impressions
 * and context keys. An entry is told apart by its OBJECT_NAME, because several share one
 * EVENT_NAME: both permission impressions use `location_permission_impression`, and the
 * permission, skip and cross buttons all use `button_click`. Some entries, such as RETRY and
 * SILENT_LOCATION, have no EVENT_NAME, and `as const` makes reading one from them a compile error.
 * The permission modal has a second object name for its closing.
 */
export const LOCATION_ANALYTICS = {
  CLICK: {
    CURRENT_LOCATION_MAP: { OBJECT_NAME: 'locate_me', EVENT_NAME: 'locate_me_click' },
    MOVE_DRAG_PIN: { OBJECT_NAME: 'move_drag_pin', EVENT_NAME: 'move_drag_pin_click' },
    REQUEST_RESPONSE: { OBJECT_NAME: 'request_response' },
    SEARCH_LOCATION: { OBJECT_NAME: 'search_location' },
    RETRY: { OBJECT_NAME: 'retry' },
    PERMISSION_BUTTON: { OBJECT_NAME: 'permission_button', EVENT_NAME: 'button_click' },
    SKIP: { OBJECT_NAME: 'search_location_manually', EVENT_NAME: 'button_click' },
    CROSS: { OBJECT_NAME: 'cross_button', EVENT_NAME: 'button_click' },
  },
  IMPRESSION: {
    SILENT_LOCATION: { OBJECT_NAME: 'silent-location' },
    LOCATION_TURN_ON_PERMISSION: {
      OBJECT_NAME: 'location_turn_on_permission',
      EVENT_NAME: 'location_permission_impression',
    },
    LOCATION_ACCESS_PERMISSION: {
      OBJECT_NAME: 'location_access_permission',
      EVENT_NAME: 'location_permission_impression',
    },
    FIRST_MAP_LOCATION: {
      OBJECT_NAME: 'first_map_location',
      EVENT_NAME: 'first_map_location_impression',
    },
    GPS_TIMEOUT_EXCEPTION: {
      OBJECT_NAME: 'gps_timeout_exception',
      EVENT_NAME: 'gps_timeout_exception_impression',
    },
    LOCATION_PERMISSION_MODAL_VIEW: {
      OBJECT_NAME: 'location_permission_view',
      CLOSE_OBJECT_NAME: 'location_permission_close',
      EVENT_NAME: 'location_permission_modal_view',
    },
  },
  CONTEXT: {
    ACCURACY: 'accuracy',
    STALENESS: 'staleness',
    GPS_STATUS: 'gpsStatus',
    LATITUDE: 'latitude',
    LONGITUDE: 'longitude',
    NON_SERVICEABLE: 'non_serviceable',
    GPS_TRIANGULATION: 'gps_triangulation',
    INITIAL_CITY: 'initial_city',
  },
} as const;
