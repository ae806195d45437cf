/**
 * Holds the names under which the billing page reports clicks and its dialog. Most buttons share
 * one event name and the text fields another, so object_name tells them apart; saving has an event
 * name of its own.
 */
const BUTTON_CLICK = 'button_click';
const TEXT_CLICK = 'billing_details_text_click';

export const ANALYTICS_CONSTANTS = {
  CLICK: {
    SAVE_DETAILS_BUTTON_CLICK: { event_name: 'save_details_button_click', object_name: 'proceed' },
    BACK_BUTTON: { event_name: BUTTON_CLICK, object_name: 'back-button' },
    GO_BACK_ANYWAY: { event_name: BUTTON_CLICK, object_name: 'go-back-anyway' },
    PROVIDE_DETAILS: { event_name: BUTTON_CLICK, object_name: 'provide-details' },
    EMAIL_CLICK: { event_name: TEXT_CLICK, object_name: 'email' },
    FIRST_NAME_CLICK: { event_name: TEXT_CLICK, object_name: 'first name' },
    LAST_NAME_CLICK: { event_name: TEXT_CLICK, object_name: 'last name' },
  },
  IMPRESSION: {
    MANDATORY_BILLING_DETAILS_MODAL: {
      event_name: 'mandatory_billing_details_modal',
      object_name: 'mandatory billing details modal view',
      event_type: 'modal_view',
    },
  },
} as const;
