/**
 * Holds the analytics names for support, split into clicks and impressions, each entry pairing an
 * object with an event. Plus and minus share one event name, so only the object tells them apart.
 * Image upload and notes keep the same object name on both sides, while the service issue labels
 * have a different one on each. The strings are what identifies an event, so changing one
 * separates it from what was recorded before.
 */
export const SUPPORT_ANALYTICS_CONSTANTS = {
  CLICK: {
    SUPPORT_CLICK: { OBJECT_NAME: 'need_help_node', EVENT_NAME: 'support_click' },
    SUPPORT_PROCEED_BUTTON_CLICK: {
      OBJECT_NAME: 'self_serve_proceed',
      EVENT_NAME: 'support_proceed_button_click',
    },
    IMAGE_UPLOAD_CLICK: {
      OBJECT_NAME: 'self_serve_image_upload',
      EVENT_NAME: 'image_upload_click',
    },
    SUPPORT_QUANTITY_CHANGE_PLUS: {
      OBJECT_NAME: 'sku_quantity_plus',
      EVENT_NAME: 'support_quantity_change_click',
    },
    SUPPORT_QUANTITY_CHANGE_MINUS: {
      OBJECT_NAME: 'sku_quantity_minus',
      EVENT_NAME: 'support_quantity_change_click',
    },
    SUPPORT_SELF_SERVE_NOTES_CLICK: {
      OBJECT_NAME: 'self_serve_notes',
      EVENT_NAME: 'support_self_serve_notes_click',
    },
    SUPPORT_SERVICE_ISSUE_TYPE_LABLE_CLICK: {
      OBJECT_NAME: 'self_serve_service_issue',
      EVENT_NAME: 'support_service_issue_type_lable_click',
    },
  },
  IMPRESSION: {
    IMAGE_UPLOAD_IMPRESSION: {
      OBJECT_NAME: 'self_serve_image_upload',
      EVENT_NAME: 'image_upload_impression',
    },
    SUPPORT_SELF_SERVE_NOTES_IMPRESSION: {
      OBJECT_NAME: 'self_serve_notes',
      EVENT_NAME: 'support_self_serve_notes_impression',
    },
    SUPPORT_SERVICE_ISSUE_TYPE_LABLES_IMPRESSION: {
      OBJECT_NAME: 'support_service_issue_type_lable',
      EVENT_NAME: 'support_service_issue_type_lables_impression',
    },
  },
} as const;
