export const SUPPORT_CTA_TYPES = {
  CALL: 'call',
  CHAT: 'chat',
  SR_DELIVERY_POSITIVE: 'sr_delivery_positive',
  SR_DELIVERY_NEGATIVE: 'sr_delivery_negative',
  NEED_HELP: 'help',
  NEED_HELP_NEW: 'help_new',
} as const;

export const SUPPORT_CHANNELS = {
  SELF_SERVE_FAQ: 'self serve faq',
  SELF_SERVE_ORDER: 'self serve order',
} as const;

export const FEEDBACK_TYPES = { BOOLEAN: 'Boolean', RATING: 'Rating' } as const;

export const FEEDBACK_CHANNELS = {
  COMPLAINT_FEEDBACK_CHANNEL: 'ss_complaint_creation',
  CX_ISSUE_RESOLUTION_CHANNEL: 'Customer_Experience',
} as const;

export const SUPPORT_LAYOUT_DEFAULTS = {
  FAQ_L1_NODE_ID: 25,
  ORDER_DAYS: 50,
  ORDERS_TO_SHOW: 5,
} as const;
