/*
 * Equips calls to the app's API with headers, limits their waiting time, repeats failed ones and
 * reports what went wrong. Other addresses pass through untouched. `addHeaders` comes first and
 * may have to fetch the token from the database; `send` then runs the request through operators
 * whose order matters: time-out within retry, then the outcome is noted, then `handleError`
 * decides what the caller gets, and the metric follows when the stream ends.
 */
import {
  HttpErrorResponse,
  type HttpEvent,
  type HttpHandlerFn,
  type HttpInterceptorFn,
  type HttpRequest,
  HttpResponse,
} from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import {
  EMPTY,
  type Observable,
  catchError,
  finalize,
  from,
  of,
  retry,
  switchMap,
  tap,
  throwError,
  timeout,
} from 'rxjs';
import { AnalyticsService } from '../analytics/analytics.service';
import { ErrorService } from '../analytics/error.service';
import { PERF_EVENT_NAMES } from '../analytics/perf-event-names';
import { StrellService } from '../analytics/strell.service';
import { environment } from '../../../environments/environment';
import { PlatformService } from '../native/platform.service';
import { AuthService } from '../session/auth.service';
import { DeviceService } from '../session/device.service';
import { UserService } from '../session/user.service';
import { DbService } from '../storage/db.service';
import { UtilService } from '../text/util.service';
import { createApiErrorRecord } from './api-error';
import { API_PATHS } from './api-paths';
import { getRequestOptions } from './api-request';
import { API_ERROR_CODES, UNKNOWN_STATUS_CODE } from './api-status';
import { PageErrors } from './page-errors';

/**
 * Applies to each attempt by itself: with the default of one retry, a server that stays silent
 * takes about two minutes to fail.
 */
const API_TIMEOUT_MS = 60_000;

type RequestOptions = ReturnType<typeof getRequestOptions>;

export const apiInterceptor: HttpInterceptorFn = (request, next) =>
  // Asset loads and other hosts get none of the app's headers, the token least of all.
  request.url.startsWith(environment.api_host)
    ? inject(ApiInterceptor).makeApiCall(request, next)
    : next(request);

/**
 * What happens to every API call: headers, time-out, retries, metric. Failures end in one of
 * the ways listed in `handleError`.
 */
@Injectable({ providedIn: 'root' })
export class ApiInterceptor {
  private readonly errorService = inject(ErrorService);
  private readonly pageErrors = inject(PageErrors);
  private readonly utilService = inject(UtilService);
  private readonly analyticsService = inject(AnalyticsService);
  private readonly authService = inject(AuthService);
  private readonly userService = inject(UserService);
  private readonly platformService = inject(PlatformService);
  private readonly deviceService = inject(DeviceService);
  private readonly strellService = inject(StrellService);
  private readonly dbService = inject(DbService);

  /**
   * Matched as parts of the path. These calls may go out without a token, but carry one if it is
   * there.
   */
  private readonly noAuthAPIs = [API_PATHS.VERIFY_OTP, API_PATHS.REQUEST_OTP, 'browse/'];
  /**
   * A 401 from these ends the session; from other endpoints it is handled like any failure.
   */
  private readonly apiLogoutOn401 = [API_PATHS.MANDATORY_CONFIG];

  makeApiCall(request: HttpRequest<unknown>, next: HttpHandlerFn): Observable<HttpEvent<unknown>> {
    // Taken before the headers are ready, so the reported time includes a token lookup and all
    // attempts.
    const start = this.utilService.perfNow();
    const options = getRequestOptions(request);
    return this.addHeaders(request, options).pipe(
      switchMap((ready) => this.send(ready, next, options, start)),
    );
  }

  isTokenNecessary(url: string): boolean {
    return !containsPath(url, this.noAuthAPIs);
  }

  shouldLogoutUser(url: string): boolean {
    return containsPath(url, this.apiLogoutOn401);
  }

  private send(
    request: HttpRequest<unknown>,
    next: HttpHandlerFn,
    options: RequestOptions,
    start: number,
  ): Observable<HttpEvent<unknown>> {
    // A change concerns the customer wherever he has gone.
    const page = options.isRead ? this.pageErrors.ask(options.path) : '';
    // Written by `tap` and read by `finalize`, which gets no value or error itself.
    let outcome: { httpCode?: number; body?: unknown; errorStatusMessage: string } | undefined;

    return next(request).pipe(
      timeout(API_TIMEOUT_MS),
      retry(Math.max(0, options.retryCount)),
      tap({
        // Behind `retry`, so a failure that is followed by another attempt isn't noted.
        next: (event) => {
          // Other events, such as the one for a sent request, pass by without being an outcome.
          if (!(event instanceof HttpResponse)) return;
          outcome = { httpCode: event.status, body: event.body, errorStatusMessage: '' };
          this.pageErrors.answer(options.path, page);
          noteCacheHeaders(event, options);
        },
        // A time-out is no `HttpErrorResponse` and leaves `httpCode` undefined.
        error: (failure: unknown) => {
          const { status, error } = failure instanceof HttpErrorResponse ? failure : {};
          outcome = { httpCode: status, errorStatusMessage: readField(error, 'statusMessage', '') };
        },
      }),
      catchError((failure: unknown) => this.handleError(failure, request.url, options, page)),
      finalize(() => {
        // A call that was cancelled before its answer has no outcome and makes no metric.
        if (!outcome) return;
        const responseTime = this.utilService.perfNow() - start;
        // A failure notes no body and therefore counts as 999 here; its HTTP status is in
        // `httpCode`.
        const statusCode = readField<number>(outcome.body, 'statusCode', UNKNOWN_STATUS_CODE);
        if (outcome.httpCode === API_ERROR_CODES.SUCCESS && statusCode === 0) return;
        this.strellService.recordCustomEvent(PERF_EVENT_NAMES.API_ERRORS, {
          url: request.url,
          method: options.method,
          httpCode: outcome.httpCode,
          statusCode,
          silent: options.silent,
          responseTime,
          errorStatusMessage: outcome.errorStatusMessage,
        });
      }),
    );
  }

  private addHeaders(
    request: HttpRequest<unknown>,
    options: RequestOptions,
  ): Observable<HttpRequest<unknown>> {
    const token = this.authService.getAuthToken();
    if (token || !this.isTokenNecessary(request.url)) {
      return of(this.withHeaders(request, options, token));
    }
    return from(this.dbService.getAuthToken()).pipe(
      switchMap((storedToken) => {
        if (storedToken) {
          // Later calls find the token in memory and skip the database.
          this.authService.setAuthToken(storedToken);
          return of(this.withHeaders(request, options, storedToken));
        }
        // Who browses without signing in has no session to end.
        if (options.silent && this.userService.getIsAnonymousUser()) return EMPTY;
        this.authService.logout();
        // This ends the stream before `send`, so neither `handleError` nor the metric sees it: the
        // caller gets an empty text instead of a record.
        return throwError(() => '');
      }),
    );
  }

  /** What the caller set wins over the app's own headers. */
  private withHeaders(
    request: HttpRequest<unknown>,
    options: RequestOptions,
    token: string,
  ): HttpRequest<unknown> {
    // A browser build without an id calls itself `local`; a device build without one sends no such
    // header, as the empty text adds nothing below.
    const uuid =
      this.deviceService.getDeviceUuid() || (this.platformService.isDeviceBuild() ? '' : 'local');
    const own = {
      ...(uuid && { 'app-device-uuid': uuid }),
      'app-platform': this.platformService.getPlatform(),
      'app-version': this.platformService.getAppVersion(),
      ...(token && { authorization: `Token ${token}` }),
    };
    // `setHeaders` replaces headers of the same name, so those that the request already has are
    // taken out of the app's own. The headers from the options are spread last and win over both.
    const missing = Object.entries(own).filter(([name]) => !request.headers.has(name));
    return request.clone({ setHeaders: { ...Object.fromEntries(missing), ...options.headers } });
  }

  private handleError(
    failure: unknown,
    url: string,
    { path, silent, useCustomErrorHandler }: RequestOptions,
    page: string,
  ): Observable<never> {
    // Failures that aren't HTTP errors, a time-out for example, count as 0, which the record turns
    // into 999.
    const status = failure instanceof HttpErrorResponse ? failure.status : 0;
    const record = createApiErrorRecord(status, url, path);

    // Checked first, so that a silent call or one with its own error handling can't skip the
    // logout.
    if (status === API_ERROR_CODES.MISSING_TOKEN && this.shouldLogoutUser(url)) {
      this.analyticsService.trackCustom('logout-due-to-401', { object_name: url });
      this.errorService.logSentryError(failure, { message: 'Logout due to 401' });
      this.authService.logout();
      return throwError(() => record);
    }
    // Ahead of `silent`: a call that sets both receives the raw failure.
    if (useCustomErrorHandler) return throwError(() => failure);
    if (silent) return EMPTY;
    // A 304 is no error to display, but it still reaches the caller as one, since Angular treats
    // statuses outside 200 to 299 as failures.
    if (status !== API_ERROR_CODES.NOT_MODIFIED) this.pageErrors.tell(record, page);
    return throwError(() => record);
  }
}

function containsPath(url: string, paths: readonly string[]): boolean {
  // Cutting at the length of the host relies on the URL beginning with it, which `apiInterceptor`
  // has checked. The query goes too, so that a value like `?from=browse/` doesn't match.
  const [path = ''] = url.slice(environment.api_host.length).split('?');
  return paths.some((part) => path.includes(part));
}

/** For the API client, which sees only the body. */
function noteCacheHeaders(
  { headers, body }: HttpResponse<unknown>,
  { isEtag, isCacheControlActive }: RequestOptions,
): void {
  // `typeof null` is 'object', so the null fallback lets objects and null through, while a text or
  // a missing field becomes null.
  const data = readField<object | null>(body, 'data', null);
  if (!data) return;
  // Written onto the payload itself; a missing header becomes an empty text.
  if (isEtag) Object.assign(data, { etagHeader: headers.get('etag') ?? '' });
  if (isCacheControlActive) {
    Object.assign(data, { cacheControlAge: headers.get('cache-control') ?? '' });
  }
}

/** A field of a body that may be anything; the fallback unless the field is of its type. */
function readField<T>(body: unknown, name: string, fallback: T): T {
  const value = (body as Record<string, unknown> | null | undefined)?.[name];
  // Compares the kind and converts nothing: a `statusCode` of '0' as text falls back to 999.
  return typeof value === typeof fallback ? (value as T) : fallback;
}
