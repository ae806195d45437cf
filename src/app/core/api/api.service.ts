/*
 * Turns an endpoint key and its options into one HTTP call and the answer into what the caller
 * gets. The URL is built here, while the per-request choices travel to the interceptor in
 * `ApiRequestParams`. On the way back the interceptor's notes about tag and age lie inside the
 * payload; `get` takes them out and keeps them in two maps that all callers share, and later reads
 * consult those before they are sent. Sample requests leave this path at the very start.
 */
import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, defer, from, map, of, switchMap, throwError } from 'rxjs';
import { ErrorService } from '../analytics/error.service';
import { environment } from '../../../environments/environment';
import { UserService } from '../session/user.service';
import { createApiErrorRecord } from './api-error';
import { API_PATHS, type ApiPathKey } from './api-paths';
import {
  ApiRequestParams,
  ApiStatusError,
  type ApiResponseEnvelope,
  type DeleteOptions,
  type GetOptions,
  type PostOptions,
  type PutOptions,
} from './api-request';
import { API_ERROR_CODES } from './api-status';
import { RecaptchaService } from './recaptcha.service';

/**
 * The way to the backend. `get` and `put` yield the payload and fail with `ApiStatusError`
 * when the server says no; `post` and `delete` yield the whole envelope, which the caller tests
 * with `refusalOf`. What becomes of HTTP failures is decided in the interceptor.
 */
@Injectable({ providedIn: 'root' })
export class ApiService {
  private readonly http = inject(HttpClient);
  private readonly userService = inject(UserService);
  private readonly recaptchaService = inject(RecaptchaService);
  private readonly errorService = inject(ErrorService);

  /**
   * Tags by `etagFilter`, kept in memory only. An empty tag counts as none.
   */
  private readonly etagMap = new Map<string, string>();
  /** Until when an answer stays good, in epoch milliseconds. */
  private readonly cacheControl = new Map<string, number>();

  get<T>(options: GetOptions): Observable<T> {
    if (options.isMock) return loadSample<T>(options.path);
    // Built when `get` is called, whereas the age and the tag are looked up anew at each
    // subscription inside `defer`.
    const url = this.buildUrl(options);
    const { etagFilter = '', cacheFilter = '', isEtag, isCacheControlActive } = options;

    return defer(() => {
      // The earlier payload isn't kept, so null tells the caller that what it already has is still
      // good. Callers that name a `cacheFilter` must expect it.
      if ((this.cacheControl.get(cacheFilter) ?? 0) > Date.now()) return of(null as T);

      const etag = this.etagMap.get(etagFilter) ?? '';
      // The tag is spread last and wins over a header of the same name from the caller. With
      // `isEtag` set and nothing stored yet, it's passed on as an empty string.
      const params = new ApiRequestParams({
        ...callOptions(options),
        headers: { ...options.headers, ...((etag || isEtag) && { 'If-None-Match': etag }) },
        isEtag,
        isCacheControlActive,
      });
      return this.http.get<ApiResponseEnvelope<T>>(url, { params }).pipe(
        map((envelope) => {
          // Both marks must be out before the payload is handed on, or they would show up as
          // fields of the data. An answer without a tag gives '', which replaces an older tag.
          const etagHeader = takeMark(envelope, 'etagHeader');
          // The first run of digits counts: `max-age=60` gives 60, so the answer stays good for
          // 60,000 ms. Without a mark it's 0, and the next read goes to the server.
          const seconds = Number(/\d+/.exec(takeMark(envelope, 'cacheControlAge'))?.[0] ?? 0);
          // Kept under no name, they would answer for every other read without one.
          if (isEtag && etagFilter) this.etagMap.set(etagFilter, etagHeader);
          if (isCacheControlActive && cacheFilter) {
            this.cacheControl.set(cacheFilter, Date.now() + seconds * 1000);
          }
          // A throw inside `map` becomes the stream's error, which is how a refusal reaches the
          // subscriber.
          return this.fetchModelDataFromRes<T>(envelope);
        }),
      );
    });
  }

  /** `E` is for the few endpoints that answer without the usual envelope. */
  post<T = unknown, E = ApiResponseEnvelope<T>>(options: PostOptions): Observable<E> {
    if (options.isMock) return loadSample<E>(options.path);
    const url = this.buildUrl(options);
    // Headers are a parameter so that the token can be added once it's known; without one, the
    // caller's own are used.
    const send = (headers = options.headers ?? {}) =>
      this.http.post<E>(url, options.body ?? null, {
        headers,
        params: new ApiRequestParams(callOptions(options)),
      });
    if (!options.useRecaptcha) return send();

    // The endpoint key doubles as the action name. An undefined token spreads to nothing, and the
    // request goes out without that header.
    return from(this.recaptchaService.generateToken(options.path)).pipe(
      switchMap((token) => send({ ...options.headers, ...(token && { token }) })),
      catchError(() => {
        // Status 0 stands for no HTTP answer and ends up as 999 in the record. It's shown and also
        // passed on, so the caller can stop waiting.
        const record = createApiErrorRecord(0, url, options.path);
        this.errorService.handleGenericError(record);
        return throwError(() => record);
      }),
    );
  }

  put<T>(options: PutOptions): Observable<T> {
    const { silent, useCustomErrorHandler } = options;
    // Just these two choices are passed on; a put takes no retry count or headers from here.
    const params = new ApiRequestParams({ silent, useCustomErrorHandler });
    return this.http
      .put<ApiResponseEnvelope<T>>(this.buildUrl(options), options.body ?? null, { params })
      .pipe(map((envelope) => this.fetchModelDataFromRes<T>(envelope)));
  }

  delete<T = unknown>(options: DeleteOptions): Observable<ApiResponseEnvelope<T>> {
    const { useCustomErrorHandler } = options;
    const params = new ApiRequestParams({ useCustomErrorHandler });
    return this.http.delete<ApiResponseEnvelope<T>>(this.buildUrl(options), { params });
  }

  /**
   * Forgets the tags but not the ages: a read within its age is still answered with null.
   */
  clearEtag(): void {
    this.etagMap.clear();
  }

  /** The payload of an envelope, or one field of it. */
  fetchModelDataFromRes<T>(envelope: ApiResponseEnvelope | null | undefined, key?: string): T {
    const { NON_ACTIONABLE, SUCCESS } = API_ERROR_CODES;
    // A missing envelope or status fails this test as well, so both are treated as refusals.
    if (envelope?.statusCode !== NON_ACTIONABLE && envelope?.statusCode !== SUCCESS) {
      throw new ApiStatusError(envelope);
    }
    // Needed for `put` and for direct callers; after `get` the mark is already gone and this does
    // nothing.
    takeMark(envelope, 'etagHeader');
    // With a key, `data` must be an object, and `places` is not considered.
    if (key) return (envelope.data as Record<string, T>)[key] as T;
    return (envelope.places ?? envelope.data) as T;
  }

  private buildUrl({ path, urlParams, queryParams }: DeleteOptions): string {
    const endpoint = this.userService.getIsAnonymousUser() ? explorePath(path) : API_PATHS[path];
    // Falsy values are dropped: a number 0 isn't sent, while the string '0' is. An empty array is
    // truthy and leaves `key=`. `urlParams` goes in unencoded, so ids in it need `pathSegment`.
    const query = Object.entries(queryParams ?? {})
      .filter(([, value]) => value)
      .map(([key, value]) => `${encodeURIComponent(key)}=${encodeValue(value)}`)
      .join('&');
    return `${environment.api_host}${endpoint}${urlParams || ''}${query && `?${query}`}`;
  }
}

/** Some endpoints have a variant for customers who haven't signed in. */
function explorePath(path: ApiPathKey): string {
  // Widened to plain strings because not each key has a variant; a missing one falls back to the
  // usual path.
  return (API_PATHS as Record<string, string>)[`EXPLORE_${path}`] ?? API_PATHS[path];
}

function encodeValue(value: unknown): string {
  // A single value is treated as a list of one. Encoding comes before joining, so `[1, 'x,y']`
  // gives `1,x%2Cy` and the separators stay distinct.
  return [value].flat().map(String).map(encodeURIComponent).join(',');
}

/**
 * Picks what the interceptor needs to know, leaving out body, headers and query. No retries unless
 * asked for.
 */
function callOptions({ path, silent, retryCount = 0, isRead, useCustomErrorHandler }: PostOptions) {
  return { path, silent, retryCount, isRead, useCustomErrorHandler };
}

/** Removes what the interceptor noted in the payload, and returns it. */
function takeMark(envelope: ApiResponseEnvelope, name: 'etagHeader' | 'cacheControlAge'): string {
  // Payloads may be null or missing, in which case there's no mark and the result is ''. Otherwise
  // the payload object itself is changed, not a copy.
  const data = envelope?.data as Record<string, unknown> | null | undefined;
  const mark = data?.[name];
  if (mark === undefined) return '';
  delete data?.[name];
  return String(mark);
}

function loadSample<T>(path: ApiPathKey): Observable<T> {
  // The import starts on subscription, so the samples are loaded only when one is used. An
  // endpoint without a sample yields undefined.
  return defer(async () => {
    const { default: fixtures } = await import('../../mock/fixtures');
    return fixtures[path] as T;
  });
}
