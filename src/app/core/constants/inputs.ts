/**
 * Holds limits and input types for form fields.
 */
export const MAX_TEXT_INPUT_LIMIT = 9999;

export const INPUT_CONSTANTS = {
  TYPES: { TEXT: 'text', PASSWORD: 'password', NUMBER: 'tel' },
  DEBOUNCE_TIME: 300,
} as const;

/**
 * `NUMBER` means `number` here but `tel` in `INPUT_CONSTANTS`, so swapping the tables changes the
 * field.
 */
export const INPUT_CONSTANTS_WITH_NUMBER = {
  TYPES: { TEXT: 'text', PASSWORD: 'password', TEL: 'tel', NUMBER: 'number' },
  DEBOUNCE_TIME: 300,
} as const;
