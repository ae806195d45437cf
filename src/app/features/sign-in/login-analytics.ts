/**
 * Groups the analytics names of the sign-in pages into clicks, impressions and contexts. Buttons
 * share one event name and are told apart by OBJECT_NAME alone, whereas the two input fields have
 * event names of their own. `as const` keeps each name a literal type, so a mistyped key fails to
 * compile.
 */
const BUTTON_CLICK = 'button_click';

/** Names under which both sign-in pages report. */
export const LOGIN_ANALYTICS = {
  CLICK: {
    RESEND_OTP: { EVENT_NAME: BUTTON_CLICK, OBJECT_NAME: 'resend_otp' },
    MOBILE_INPUT: {
      EVENT_NAME: 'phone_number_entry_box_click',
      OBJECT_NAME: 'phone_number_entry_box',
    },
    OTP_INPUT: { EVENT_NAME: 'otp_entry_box_click', OBJECT_NAME: 'otp_entry_box' },
    CONTINUE: { EVENT_NAME: BUTTON_CLICK, OBJECT_NAME: 'continue_button' },
    SKIP: { EVENT_NAME: BUTTON_CLICK, OBJECT_NAME: 'skip_button' },
    BACK: { EVENT_NAME: BUTTON_CLICK, OBJECT_NAME: 'back_button' },
  },
  IMPRESSION: {
    ERROR: { EVENT_NAME: 'error_impression', OBJECT_NAME: 'error' },
    MOBILE_INPUT: {
      EVENT_NAME: 'phone_number_entry_box_impression',
      OBJECT_NAME: 'phone_number_entry_box',
    },
    OTP_INPUT: { EVENT_NAME: 'otp_entry_box_impression', OBJECT_NAME: 'otp_entry_box' },
  },
  CONTEXT: { PHONE_NUMBER: 'phone_number', OTP: 'otp' },
} as const;
