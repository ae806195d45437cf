/**
 * Fixed values for the card form: card types, CVV lengths, field names, labels and error texts.
 * The errors take their field names from CARD_FORM_FIELDS, so a renamed field stays linked to its
 * error.
 */
export const CardType = { AMEX: 'amex', VISA: 'visa', MAESTRO: 'maestro' } as const;
export type CardType = (typeof CardType)[keyof typeof CardType];

export const CVV_LENGTHS = { AMEX: 4, OTHER: 3 } as const;

export const CARD_FORM_FIELDS = {
  SAVE: 'save',
  CARD: 'card',
  CVV: 'card[cvv]',
  EXPIRY: 'expiry',
  NAME: 'card[name]',
  NETWORK: 'network',
  VALIDATE_EXPIRY_CVV: 'validateExpiryAndCvv',
} as const;

export const CARD_FORM_LABELS = {
  CARD_NUMBER: { LABEL: 'Card Number', PLACEHOLDER: 'Card Number' },
  CVV: { LABEL: 'CVV', PLACEHOLDER: 'CVV' },
  EXPIRY: { LABEL: 'Valid through', PLACEHOLDER: 'Expiry MM/YY*' },
  NAME: { LABEL: 'Name on card', PLACEHOLDER: 'Name on card' },
} as const;

export const CARD_FORM_ERRORS = {
  CVV: { TEXT: 'Invalid CVV.', FIELD: CARD_FORM_FIELDS.CVV },
  NAME: { TEXT: 'Name on card*', FIELD: CARD_FORM_FIELDS.NAME },
  EXPIRY: { TEXT: 'Expiry MM/YY*', FIELD: CARD_FORM_FIELDS.EXPIRY },
  CARD_NUMBER: { TEXT: 'Card Number*', FIELD: CARD_FORM_FIELDS.CARD },
} as const;

/**
 * The g flag lets replace() strip every space. With test() or exec() the shared pattern would
 * remember its last position between calls.
 */
export const WHITESPACE_PATTERN = { SPACE: /\s/g } as const;
