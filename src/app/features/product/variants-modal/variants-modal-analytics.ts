/**
 * Holds the analytics names for the variants modal's clicks and impressions; `as const` keeps them
 * readonly literals.
 */
export const VARIANTS_MODAL_ANALYTICS = {
  CLICK: {
    VIEW_DETAILS: {
      OBJECT_NAME: 'view_details',
      EVENT_NAME: 'view_details_click',
      OBJECT_VALUE: 'sku_variant_modal',
    },
    CONFIRM: { OBJECT_NAME: 'confirm', EVENT_NAME: 'button_click' },
  },
  IMPRESSION: {
    VIEW_DETAILS: { OBJECT_NAME: 'sku_variants', EVENT_NAME: 'sku_variants_impression' },
  },
} as const;
