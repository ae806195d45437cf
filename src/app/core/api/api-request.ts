import { HttpParams, type HttpRequest } from '@angular/common/http';
import { REFUSAL_TEXT } from './api-error';
import type { ApiPathKey } from './api-paths';

type QueryValue = string | number | boolean | null | undefined;

/** Each method takes the options that it heeds, and no others. */
export interface DeleteOptions {
  path: ApiPathKey;
  /** Appended to the endpoint's path as it is: ids go through `pathSegment`. */
  urlParams?: string | number | null;
  /** Raw values, encoded here; empty ones are left out, lists are joined by commas. */
  queryParams?: Record<string, QueryValue | readonly QueryValue[]> | null;
  /** A failure hands the raw HTTP error to the caller, without an error display. */
  useCustomErrorHandler?: boolean;
}

export interface PutOptions extends DeleteOptions {
  /** Sent as JSON; form data goes as it is. */
  body?: unknown;
  /** A failure ends the stream without a value and without an error display. */
  silent?: boolean;
}

export interface PostOptions extends PutOptions {
  headers?: Record<string, string> | null;
  retryCount?: number;
  /** It only asks: a failure concerns the page that did, as with a GET. */
  isRead?: boolean;
  /** Answer from the sample table. */
  isMock?: boolean;
  useRecaptcha?: boolean;
}

export interface GetOptions extends Omit<PostOptions, 'body' | 'useRecaptcha' | 'isRead'> {
  isEtag?: boolean;
  /** Under which name the answer's tag is kept; without one it isn't. */
  etagFilter?: string;
  isCacheControlActive?: boolean;
  /** Under which name the answer's age is kept; without one it isn't. */
  cacheFilter?: string;
}

export type ApiRequestOptions = GetOptions & PostOptions;

export interface ApiResponseEnvelope<T = unknown> {
  /** 0 and 200 mean success. */
  statusCode: number;
  statusMessage?: string;
  data?: T;
  /** The payload of place searches. */
  places?: T;
}

export class ApiStatusError extends Error {
  readonly statusCode?: number;

  constructor(envelope?: ApiResponseEnvelope | null) {
    super(envelope?.statusMessage || REFUSAL_TEXT);
    this.name = 'ApiStatusError';
    this.statusCode = envelope?.statusCode;
  }
}

interface CallOptions {
  isRead?: boolean;
  headers?: Record<string, string>;
  silent?: boolean;
  retryCount?: number;
  useCustomErrorHandler?: boolean;
  isEtag?: boolean;
  isCacheControlActive?: boolean;
  path?: string;
}

/** Carries the options of one request to the interceptor; adds nothing to the query. */
export class ApiRequestParams extends HttpParams {
  constructor(readonly data: CallOptions) {
    super();
  }
}

export function getRequestOptions(request: HttpRequest<unknown>) {
  const data = request.params instanceof ApiRequestParams ? request.params.data : {};
  return {
    headers: data.headers ?? {},
    silent: data.silent ?? false,
    retryCount: data.retryCount ?? 1,
    useCustomErrorHandler: data.useCustomErrorHandler ?? false,
    isEtag: data.isEtag ?? false,
    isCacheControlActive: data.isCacheControlActive ?? false,
    isRead: data.isRead ?? request.method === 'GET',
    method: request.method,
    path: data.path ?? '',
  };
}
