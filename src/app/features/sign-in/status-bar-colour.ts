/** The top of the picture behind both pages; the phone takes no custom property. */
export const LOGIN_STATUS_BAR_COLOUR = '#498969';
