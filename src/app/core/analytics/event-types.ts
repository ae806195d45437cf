/**
 * Fixes the strings that tell kinds of events apart and the dashes used as defaults. Keys and
 * values follow no common pattern ('modalview' but 'screen_view'), so take the value from here.
 */
export const EVENT_TYPES = {
  CLICK_EVENT: 'click',
  IMPRESSION_EVENT: 'impression',
  SCREEN_VIEW_EVENT: 'screen_view',
  MODAL_VIEW_EVENT: 'modalview',
  MODAL_CLOSE_EVENT: 'modalclose',
  SWIPE_EVENT: 'swipe',
  LONG_PRESS_EVENT: 'long_press',
  API_EVENT: 'api_call',
  ERROR_EVENT: 'error',
  APPS_TRACKED: 'apps_tracked',
  RAZORPAY_SCRIPT_INJECT_INIT: 'rzp_script_injection_init',
  RAZORPAY_SCRIPT_INJECT_FAIL: 'rzp_script_injection_fail',
  NEW_SESSION_INIT: 'new_session_init',
} as const;

/** What an event carries where its sender names nothing. */
export const DEFAULT_TRAITS = {
  OBJECT_NAME: '-',
  OBJECT_VALUE: '-',
  EVENT_TYPE: '-',
} as const;
