/**
 * Holds two literal tables for the back button: priorities a thousand apart, and string keys that
 * are distinct from one another.
 */
export const BACK_BUTTON_PRIORITY = {
  PRIORITY_3000: 3000,
  PRIORITY_2000: 2000,
  PRIORITY_1000: 1000,
} as const;

export const BACK_BUTTON_KEYS = {
  SELF_SERVE_IMAGE_PAGE: 'self-serve-image-page',
  SELF_SERVE_PAGE: 'self-serve',
  THANKYOU_PAGE: 'thankyou-page',
  BANK_SEARCH_PAGE: 'bank-search-page',
  ROUTER_SERVICE: 'router-service',
  CREATE_SUBSCRIPTION_PAGE: 'create-subscription-page',
  PAGE_HEADER: 'page-header',
} as const;
