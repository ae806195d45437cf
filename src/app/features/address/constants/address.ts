export const AddressType = {
  INDIVIDUAL_HOUSE: 'individualHouse',
  KNOWN_SOCIETY: 'knownSociety',
  UNKNOWN_SOCIETY: 'unknownSociety',
  UNKOWN_SOCIETY_LOW_CONFIDENCE: 'unkownSocietyLowConfidence',
  /** An address that holds only a location. */
  SKIP: 'skip',
} as const;
export type AddressType = (typeof AddressType)[keyof typeof AddressType];

export const ADDRESS_TYPE_TEXT: Readonly<Partial<Record<AddressType, string>>> = {
  individualHouse: 'Individual House / Building & others',
  knownSociety: 'Gated Society / Apartment',
  unknownSociety: 'Gated Society / Apartment',
};

/** Where an address flow was started, as the `from` query parameter carries it. */
export const AddressOrigin = {
  CART: 'cart',
  NUDGE: 'nudge',
  CITY_SELECTION: 'citySelection',
  GET_USER_LATLONG: 'getUserLatLong',
} as const;
export type AddressOrigin = (typeof AddressOrigin)[keyof typeof AddressOrigin];

/** Field values for a building that has no such level. */
export const SINGLE_BLOCK_APARTMENT = 'SINGLE_BLOCK_APARTMENT';
export const SINGLE_HOUSE = 'SINGLE_HOUSE';
export const SINGLE_FLOOR = 'SINGLE_FLOOR';

export const DISTANCE_METRES = {
  THREE_HUNDRED_METRES: 300,
  ONE_THOUSAND_METRES: 1000,
  TEN_KM_IN_METRES: 10000,
  HUNDRED_KM_IN_METRES: 100000,
  THOUSAND_KM_IN_METRES: 1000000,
} as const;

export const DELIVERY_CONFIRMATION_CONSTANTS = {
  IN_PROGRESS: {
    HEADING: 'Hold on a moment!',
    SUBHEADING: 'Please wait while we are saving your address',
  },
  COMPLETION: {
    HEADING: 'Your address is saved succesfully',
    SUBHEADING: 'These details will help us provide a hassle free delivery experience',
  },
} as const;
