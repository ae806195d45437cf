/**
 * Holds the fixed names for attribution events, for the log entries about them, and the currency
 * code. `as const` keeps each value as a literal type. Use the constants instead of building a
 * name from its key: `REMOVE_FROM_CART`, for one, has no `af_` in front.
 */
export const ATTRIBUTION_EVENTS = {
  COMPLETE_REGISTRATION: 'af_complete_registration',
  LIST_VIEW: 'af_list_view',
  SIGNED_UP: 'af_signed_up',
  ADD_TO_CART: 'af_add_to_cart',
  REMOVE_FROM_CART: 'remove_from_cart',
  INITIATED_CHECKOUT: 'af_initiated_checkout',
  PURCHASE: 'af_purchase',
  FIRST_ORDER: 'af_first_order',
  WALLET_VIEW: 'af_wallet_screen_view',
  ADDRESS_VIEW: 'af_address_screen_view',
  REFERRAL: 'af_referral',
} as const;

/**
 * Hyphens and underscores are mixed in these values, so search logs for the exact text.
 */
export const ATTRIBUTION_LOG_EVENTS = {
  INIT_SDK_ERROR: 'init-sdk-error',
  REGISTER_ON_APP_OPEN_ATTRIBUTION_ERROR: 'register-on-app-open-attribution-error',
  FIRST_ORDER_SERVICE_NOT_ENABLED: 'first-order-service-not-enabled',
  EVENT_NOT_SENT_AS_SERVICE_NOT_ENABLED: 'event-not-sent-as-service-not-enabled',
  USER_ID_NOT_SET_AS_SERVICE_NOT_ENABLED: 'user-id-not-set-as-service-not-enabled',
  USER_ID_SET_FOR_APPSFLYER: 'user-id-set-for-appsflyer',
  FIRST_PURCHASE_DATA: 'first-purchase-data',
  PURCHASE_DATA: 'purchase-data',
  EVENT_SENT_TO_AF: 'event_sent_to_af',
  EVENT_NOT_SENT_TO_AF: 'event_not_sent_to_af',
  APPSFLYER_BRANDED_DOMAIN_NOT_SET: 'appsflyer-branded-domain-not-set',
} as const;

export const CURRENCY = { INR: 'INR' } as const;
