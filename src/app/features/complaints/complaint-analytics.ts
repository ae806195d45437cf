/**
 * Names under which clicks and impressions of the complaint screens are reported. A click handler
 * picks one entry and sends its EVENT_NAME and OBJECT_NAME together. The strings are what reports
 * match on, so renaming a key is harmless but changing a value isn't.
 */
export const COMPLAINT_ANALYTICS = {
  CLICK: {
    SUPPORT_BUTTON_CLICK: { OBJECT_NAME: 'back_to_home', EVENT_NAME: 'support_button_click' },
    SUPPORT_CHAT_WITH_US_CLICK: {
      OBJECT_NAME: 'need_help_node',
      EVENT_NAME: 'support_chat_with_us_click',
    },
  },
  IMPRESSION: {
    COMPLAINT_VIEW_IMPRESSION: {
      OBJECT_NAME: 'complaint_view_impression',
      EVENT_NAME: 'screen_view',
    },
    SUPPORT_COMPLAINT_VIEW_IMPRESSION: {
      OBJECT_NAME: 'complaint_view',
      // The reports know it by this spelling.
      EVENT_NAME: 'compliant_view_impression',
    },
    SUPPORT_REFUND_STATUS_IMPRESSION: {
      OBJECT_NAME: 'refund_details',
      EVENT_NAME: 'support_refund_status_impression',
    },
    SUPPORT_CHAT_WITH_US_IMPRESSION: {
      OBJECT_NAME: 'need_help_node',
      EVENT_NAME: 'support_chat_with_us_impression',
    },
  },
} as const;
