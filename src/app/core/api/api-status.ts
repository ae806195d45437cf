import type { ApiPathKey } from './api-paths';

export const API_ERROR_CODES = {
  SUCCESS: 200,
  NON_ACTIONABLE: 0,
  NOT_FOUND: 404,
  INTERNAL_SERVER_ERROR: 500,
  USER_END_ERROR: 400,
  NOT_MODIFIED: 304,
  MISSING_TOKEN: 401,
  REQUEST_CANCELLED: 100,
  TIMEOUT_ERROR: 504,
  GENERIC_ERROR: 999,
} as const;

/** Endpoints whose screen has nothing to show when they fail: closing the error goes back a page. */
export const ERROR_REDIRECTION_PATHS: readonly ApiPathKey[] = [
  'WALLET_DISCOVERY',
  'PRODUCT_DETAILS',
  'COLLECTION_PAGE',
  'CATEGORY_LIST',
  'CATEGORY_PAGE',
  'SEARCH_RESULTS',
];

/** Assumed of an error response that carries none. */
export const UNKNOWN_STATUS_CODE = 999;
