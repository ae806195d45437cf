export const MAP_VARIANTS = { DEFAULT: 'default', READ_ONLY: 'readOnly' } as const;
export type MapVariant = (typeof MAP_VARIANTS)[keyof typeof MAP_VARIANTS];

export const MAP_ZOOM = 18;

/** The marker of the read-only map. */
export const MAP_PIN_ICON = '/assets/icons/GeoLocatorEdit.svg';
