/**
 * Holds the fixed values of the support feature: texts, type and page names, and a few ids and
 * limits. The only thing computed is a list of image paths. Tables marked as const give their
 * values literal types and reject writes at compile time, but they are not frozen at run time.
 */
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

export const FEEDBACK_CHANNELS = {
  COMPLAINT_FEEDBACK_CHANNEL: 'ss_complaint_creation',
  CX_ISSUE_RESOLUTION_CHANNEL: 'Customer_Experience',
} as const;

/** All orders come in it. */
export const DELIVERY_SLOT = '03:00-07:00';

/**
 * FAQ_L1_NODE_ID is also what a help topic request falls back to when its node id is missing or 0.
 */
export const SUPPORT_LAYOUT_DEFAULTS = {
  FAQ_L1_NODE_ID: 25,
  ORDER_DAYS: 50,
  ORDERS_TO_SHOW: 5,
} as const;

export const SUPPORT_TEXTS = {
  SUPPORT_PAGE_TITLE: 'How can we help?',
  FAQ_TITLE: 'Frequently asked questions',
  DEFAULT_CHAT_TITLE: 'Support',
  ACTIVE_CHAT_TITLE: 'Continue chat with agent',
  FAQ_RATING: 'faq_rating',
  TYPE: {
    SEARCH: 'search',
    ARTICLES: 'articles',
    WALLET: 'wallet',
    ORDER_CALENDAR: 'order_calendar',
  },
  /** Names that the server gives to issue types. */
  SELF_SERVE_ISSUE_TYPE: {
    ORDER_NOT_DELIVERED_OR_MISSING: 'Missing/not delivered',
    QUALITY_EXPIRED: 'Quality - Expired',
  },
} as const;

export const SUPPORT_PAGE_NAMES = {
  COMPLAINT_TIMELINE: 'complaint-timeline',
  FAQ_SHADOW: 'faq-shadow',
  RECENT_ISSUES: 'recent-issues',
  SUPPORT: 'support',
  REFUND_DETAILS: 'complaint-refund-details',
  COMPLAINTS: 'complaints',
  AGENT_TRANSFER: 'agent-transfer',
} as const;

export const SUPPORT_REDIRECTION_TYPES = {
  REDIRECT_TO_AGENT: 'agent_redirection',
  EXTERNAL_REDIRECTION: 'external_url_redirection',
  INTERNAL_REDIRECTION: 'internal_url_redirection',
  COMPLAINT_CREATION: 'complaint_creation',
  NODE_FETCH: 'node_fetch',
  INTERNAL_AGENT_REDIRECTION: 'ui_internal_agent_redirection',
  IN_APP_REDIRECTION: 'in_app_url_redirection',
} as const;

export const EXIT_PATH_PAGE_TYPES = { FAQ_LEVEL: 'level', FORM: 'form', URL: 'url' } as const;

/**
 * Typed as plain strings, so includes takes any string without a cast.
 */
export const SUPPORT_NODE_COMPONENT_TYPES: readonly string[] = ['modal', 'redirect', 'hyperlink'];

export const SUPPORT_FAQ_NODE_IDS = { close_account: 1258, refund_wallet: 1259 } as const;

export const SupportExitTag = { CLOSE_ACCOUNT: 'close-account' } as const;

/**
 * The topic's name is appended directly, so the blank at the end is needed.
 */
export const SUPPORT_CHAT_QUERY_PREFIX = 'Hi, I have some query regarding: ';
export const SUPPORT_CHAT_DEFAULT_MESSAGE = 'Hi, I have some query.';
/**
 * On iOS the hand-over to an agent goes on to the support home after these five seconds. Elsewhere
 * the delay counts only until a pause event; from then on the resume event decides.
 */
export const SUPPORT_CHAT_IOS_RETURN_DELAY_MS = 5000;

/**
 * Gives four relative paths in this order, the first ending in close_account/first_one.gif.
 */
export const CLOSE_ACCOUNT_GIF_PATHS = ['first', 'second', 'third', 'fourth'].map(
  (name) => `prod/media/assets/gifs/close_account/${name}_one.gif`,
);
