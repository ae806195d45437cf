export const MAP_ZOOM = 18;

/** The marker of the read-only map. */
export const MAP_PIN_ICON = '/assets/icons/GeoLocatorEdit.svg';
