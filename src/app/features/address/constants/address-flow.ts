/** Stands for "use my current location" where a place id is expected. */
export const CURRENT_LOCATION_PLACE_ID = 'currentLocation';

export const MAX_FORM_INPUT_LENGTH = 40;
export const CHAR_LIMITED_FIELDS: Readonly<Record<string, boolean>> = { floorNumber: true };

/** The premise id of a society that the customer named. */
export const CUSTOM_PREMISE_ID = -1;

/** With fewer listed societies than this, the maps service is asked too. */
export const MIN_PREMISE_RESULTS = { SOCIETY: 3 } as const;

export const ADDRESS_INPUT_TYPES = { NUMBER: 'tel', TEXT: 'text' } as const;

/** The asterisks stand for what was typed. */
export const CUSTOM_SOCIETY_LABELS = {
  TITLE: 'Add "***"',
  SUBTITLE: "Didn't find your apartment listed with us?",
} as const;

export const SEARCH_RESULT_TITLES = {
  NO_RESULTS: 'No results found',
  RESULTS: 'Results within 1 Km of delivery location',
} as const;

export const DELIVERY_INSTRUCTIONS_V2_TEXT = {
  SAVE_SUCCESS_MESSAGE:
    'The additional details you have provided will help us deliver your orders hassle - free.',
  HEADER: 'Help us reach your doorstep without any phonecalls!',
  SUBHEADER: 'Help our delivery partner avoid deliveries to the wrong door.',
  SAVE_INSTRUCTIONS: 'Save Instructions',
  UPLOAD_IMAGE: 'Upload Image',
  SKIP: "I'll do this later",
} as const;
