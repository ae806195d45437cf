/*
 * Holds the texts and analytics names for failed API calls and builds the record that describes a
 * failure. `createApiErrorRecord` chooses the texts by status, falls back to general ones and adds
 * where the call went, so that a display can do with the record alone.
 */
import { API_ERROR_CODES } from './api-status';

export interface ApiErrorRecord {
  title: string;
  subTitle: string;
  actionText: string;
  statusCode: number;
  url: string;
  /**
   * Taken from the options of the request; empty if they name none.
   */
  path: string;
}

/** For a refusal that says nothing itself. */
export const REFUSAL_TEXT = 'Oops something went wrong';

export const ERROR_TEXTS = {
  NO_INTERNET: {
    TITLE: 'Uh-oh! Your internet is a little wonky.',
    SUB_TITLE: 'Try switching to a different connection or reset your internet to proceed.',
    ACTION_TEXT: 'Retry',
  },
  TIMEOUT: {
    TITLE: 'Oops, server is taking too long!',
    SUB_TITLE: "Don't worry, we're looking into this. Please try again in a few minutes!",
    ACTION_TEXT: 'Okay, Got It',
  },
  API_ERROR: {
    TITLE: 'Oops! We couldn’t fetch the data for you.',
    SUB_TITLE: 'Rest assured, our best minds are on this. Please refresh and check back later.',
    ACTION_TEXT: 'Try again later',
  },
  GENERIC_ERROR: {
    TITLE: 'Oops something’s not right',
    SUB_TITLE: 'Our best minds are on this, please refresh or come back later',
    ACTION_TEXT: 'Try again later',
  },
} as const;

export const ERROR_ANALYTICS = {
  IMPRESSION: {
    API_ERROR_MODAL: { OBJECT_NAME: 'API_ERROR', EVENT_NAME: 'API_ERROR_MODAL' },
    INTERNET_ERROR_MODAL: { OBJECT_NAME: 'INTERNET_ERROR', EVENT_NAME: 'INTERNET_ERROR_MODAL' },
  },
  CLICK: {
    API_ERROR_MODAL_RETRY: {
      OBJECT_NAME: 'API_ERROR_MODAL_RETRY',
      EVENT_NAME: 'API_ERROR_MODAL_RETRY_CLICK',
    },
    INTERNET_ERROR_MODAL_RETRY: {
      OBJECT_NAME: 'INTERNET_ERROR_MODAL_RETRY',
      EVENT_NAME: 'INTERNET_ERROR_MODAL_RETRY_CLICK',
    },
  },
} as const;

type Texts = Pick<ApiErrorRecord, 'title' | 'subTitle' | 'actionText'>;

/**
 * Partial, so that the type makes a lookup allow for undefined: just 504, 401 and 400 have texts
 * of their own.
 */
const TEXTS_BY_STATUS: Partial<Record<number, Texts>> = {
  [API_ERROR_CODES.TIMEOUT_ERROR]: {
    title: 'Oops! server is taking too long',
    subTitle: 'Don’t worry, we’re looking into this. Please try again in a few minutes!',
    actionText: 'Got it',
  },
  [API_ERROR_CODES.MISSING_TOKEN]: {
    title: 'Looks like you logout!!',
    subTitle: 'Missing auth token',
    actionText: 'Got it',
  },
  [API_ERROR_CODES.USER_END_ERROR]: {
    title: 'Oops! We couldn’t fetch the data for you.',
    subTitle: 'Rest assured, our best minds are on this. Please refresh and check back later.',
    actionText: 'Try again later',
  },
};

/**
 * For statuses without an entry above, such as 404, 500 and the generic 999.
 */
const OTHER_TEXTS: Texts = {
  title: 'Oops! Something went wrong.',
  subTitle: 'Our best minds are on this, please refresh or come back later.',
  actionText: 'Try again later',
};

/** Without a status (no connection, time-out) the record gets the generic one. */
export function createApiErrorRecord(
  status: number | undefined,
  url: string,
  path: string,
): ApiErrorRecord {
  // `||` and not `??`: Angular gives status 0 to a request that got no answer, and 0 has to become
  // 999 as well.
  const statusCode = status || API_ERROR_CODES.GENERIC_ERROR;
  // A 504 gets the time-out texts, a 500 the other ones, and both keep their number in
  // `statusCode`. The spread makes a new object, so a changed record leaves the shared texts
  // alone.
  return { ...(TEXTS_BY_STATUS[statusCode] ?? OTHER_TEXTS), statusCode, url, path };
}
