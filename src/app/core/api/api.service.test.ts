/*
 * Runs `ApiService` together with the real `apiInterceptor` against Angular's
 * `HttpTestingController`, so that URLs, headers, retries, error records and logout are checked as
 * one chain. The session store, its timers and the reboot are stubs; the error state and the
 * metrics are observed through mocks. A test first subscribes through `watch`, which makes the
 * request appear at the controller, then answers it there and compares the recorded events. When a
 * token has to be fetched first, the request appears later and the test waits for it.
 */
import { HttpClient, provideHttpClient, withInterceptors } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { Observable } from 'rxjs';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { AnalyticsService } from '../analytics/analytics.service';
import { ErrorService } from '../analytics/error.service';
import { StrellService } from '../analytics/strell.service';
import { environment } from '../../../environments/environment';
import { AuthService } from '../session/auth.service';
import { Reboot, SessionTimers } from '../session/session-ports';
import { SessionStore } from '../session/session-store';
import { UserService } from '../session/user.service';
import { DbService } from '../storage/db.service';
import { apiInterceptor } from './api.interceptor';
import { ApiService } from './api.service';
import { pathSegment } from './path-segment';
import { RecaptchaService } from './recaptcha.service';

/**
 * Full URL with the host, because `expectOne` compares the whole string, query included.
 */
const at = (path: string) => environment.api_host + path;
/**
 * Status 0 makes `get` unwrap the envelope, so a test sees just `data`.
 */
const ok = (data: unknown) => ({ statusCode: 0, data });

/** Everything that a stream did, in order. */
function watch(stream: Observable<unknown>): unknown[] {
  // Returned at once and filled later by the live subscription, so an empty array means that the
  // stream is still pending. A value is logged as it is, a failure as `{ error }` and completion
  // as 'end'.
  const seen: unknown[] = [];
  stream.subscribe({
    next: (value) => seen.push(value),
    error: (error: unknown) => seen.push({ error }),
    complete: () => seen.push('end'),
  });
  return seen;
}

describe('API client with its interceptor', () => {
  let api: ApiService;
  let server: HttpTestingController;
  let auth: AuthService;
  // Made once for all tests, so the calls they have recorded must be cleared before each one;
  // otherwise the "called once" checks would count those of earlier tests.
  const sessionStore = { logout: vi.fn(), setUserDataInStore: vi.fn() };
  const shown = vi.fn();
  const metric = vi.fn();

  beforeEach(() => {
    // Browser storage outlives the TestBed, and what one test leaves there would be found by the
    // next.
    localStorage.clear();
    vi.clearAllMocks();
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptors([apiInterceptor])),
        provideHttpClientTesting(),
        { provide: SessionStore, useValue: sessionStore },
        { provide: SessionTimers, useValue: { clearTimers: vi.fn() } },
        { provide: Reboot, useValue: { restart: vi.fn() } },
      ],
    });
    // Injected after the providers are set, since the first `inject` fixes the TestBed
    // configuration.
    api = TestBed.inject(ApiService);
    server = TestBed.inject(HttpTestingController);
    auth = TestBed.inject(AuthService);
    // Subscribed before any request goes out, so `shown` counts each error that reaches the
    // screen's state.
    TestBed.inject(ErrorService).errorState$.subscribe(shown);
    vi.spyOn(TestBed.inject(StrellService), 'recordCustomEvent').mockImplementation(metric);
    // The starting point is a signed-in customer with a token in memory, so requests leave
    // synchronously. Tests about anonymous customers or a lost token change this themselves.
    TestBed.inject(UserService).setIsAnonymousUser(false);
    auth.setAuthToken('t0ken');
  });

  afterEach(() => {
    // Fails the test if a request went out that it never claimed. `expectOne` and `match` claim a
    // request even when it's left unanswered, which is why many tests don't flush.
    server.verify();
    vi.useRealTimers();
  });

  it('encodes raw query values once and leaves empty ones out', () => {
    // The zero and the empty string are falsy and vanish. The array becomes `1,x%2Cy`: its own
    // comma stays bare and the one inside the text is encoded. The key `d&` becomes `d%26`.
    const queryParams = { a: 0, b: '', c: [1, 'x,y'], 'd&': 'x y&z=1#é' };
    watch(api.get({ path: 'CART', queryParams }));
    // With its one value dropped, the URL must not end in a lone question mark. `urlParams` is
    // appended as given, so the encoding seen here is that of `pathSegment`.
    watch(
      api.get({ path: 'PRODUCT_DETAILS', urlParams: pathSegment('a/b?'), queryParams: { a: 0 } }),
    );

    server.expectOne(at('cart/v3/validate?c=1,x%2Cy&d%26=x%20y%26z%3D1%23%C3%A9'));
    server.expectOne(at('products/v1/item/a%2Fb%3F'));
    // `encodeURIComponent` leaves dots alone, so this id can't be made harmless by encoding and
    // has to throw.
    expect(() => pathSegment('..')).toThrow();
  });

  it('sends customers who browse without signing in to the open variants', () => {
    // HOME has an open variant and changes its path; CART has none and keeps the usual one.
    TestBed.inject(UserService).setIsAnonymousUser(true);
    watch(api.get({ path: 'HOME' }));
    watch(api.get({ path: 'CART' }));
    server.expectOne(at('browse/home/v1'));
    server.expectOne(at('cart/v3/validate'));
  });

  // Each row holds a label, the server's envelope and the expected log. Both 0 and 200 count as
  // success, `places` wins over `data`, and a refusal without a message gets a default one.
  it.each([
    ['payload', { statusCode: 200, data: { id: 1 } }, [{ id: 1 }, 'end']],
    ['places', { statusCode: 0, places: ['x'], data: { id: 1 } }, [['x'], 'end']],
    [
      'server message',
      { statusCode: 1, statusMessage: 'No' },
      [{ error: { statusCode: 1, message: 'No' } }],
    ],
    ['own message', { statusCode: 1 }, [{ error: { message: 'Oops something went wrong' } }]],
  ])('get and put yield the %s', (_, envelope, expected) => {
    const seen = [
      watch(api.get({ path: 'CART' })),
      watch(api.put({ path: 'CART', body: { id: 1 } })),
    ];
    // Both requests are still open here, and `match` claims them together. Each gets its own outer
    // object, though `data` is the same one for both.
    server.match(() => true).forEach((call) => call.flush({ ...envelope }));
    // A partial match, since the error is an `ApiStatusError` with more to it than the fields
    // named in the table.
    expect(seen).toMatchObject([expected, expected]);
  });

  it('post and delete yield the envelope whatever its status; form data travels as it is', () => {
    const body = new FormData();
    // `match` returns requests in the order they were sent, so `calls[0]` is the post.
    const seen = [watch(api.post({ path: 'CART', body })), watch(api.delete({ path: 'CART' }))];
    const calls = server.match(() => true);
    // The same object comes out, not JSON made from it. No content type is detected, which leaves
    // the browser to set the multipart header with its boundary.
    expect(calls[0]?.request.serializeBody()).toBe(body);
    expect(calls[0]?.request.detectContentTypeHeader()).toBeNull();
    calls.forEach((call) => call.flush({ statusCode: 7 }));
    // Status 7 would make `get` or `put` fail; here it arrives as an ordinary value.
    expect(seen).toEqual([
      [{ statusCode: 7 }, 'end'],
      [{ statusCode: 7 }, 'end'],
    ]);
  });

  it('adds the app headers; those of the caller win', () => {
    // `get` passes the caller's headers inside `ApiRequestParams`, `post` as plain request
    // headers. Both routes must let the caller's version win.
    watch(api.get({ path: 'CART', headers: { 'app-version': '1' } }));
    watch(api.post({ path: 'CART', headers: { 'app-version': '1' } }));
    for (const { request } of server.match(() => true)) {
      expect(request.headers.get('authorization')).toBe('Token t0ken');
      expect(request.headers.get('app-platform')).toBe('pwa');
      expect(request.headers.get('app-device-uuid')).toBe('local');
      expect(request.headers.get('app-version')).toBe('1');
    }
  });

  it('keeps the token and the app headers from other hosts', () => {
    // Sent through `HttpClient` directly to a URL outside the API host, so the interceptor has to
    // leave it without a single header.
    watch(TestBed.inject(HttpClient).get('/assets/picture.json'));
    expect(server.expectOne('/assets/picture.json').request.headers.keys()).toEqual([]);
  });

  it('remembers an answer’s tag and age per filter', () => {
    // Two separate names: 'e' is the key for the tag, 'c' the key for the age, so each can be
    // tried without the other below.
    const options = { isEtag: true, etagFilter: 'e', isCacheControlActive: true };
    const first = watch(api.get({ path: 'CART', ...options, cacheFilter: 'c' }));
    server
      .expectOne(() => true)
      .flush(ok({ id: 1 }), {
        headers: { etag: '"v1"', 'cache-control': 'private, max-age=60' },
      });
    // An exact comparison: it would fail if the tag or age that the interceptor notes in the
    // payload were still there.
    expect(first).toEqual([{ id: 1 }, 'end']);

    // Within the 60 seconds the read yields null and completes without a request, which `verify`
    // would otherwise report.
    expect(watch(api.get({ path: 'CART', cacheFilter: 'c' }))).toEqual([null, 'end']);
    // Without a cache name the read does go out, and it carries the tag although it doesn't set
    // `isEtag`: a stored tag is enough.
    watch(api.get({ path: 'CART', etagFilter: 'e' }));
    expect(server.expectOne(() => true).request.headers.get('if-none-match')).toBe('"v1"');
    api.clearEtag();
    // With the tag gone and `isEtag` not set, the header is left out altogether rather than sent
    // empty.
    watch(api.get({ path: 'CART', etagFilter: 'e' }));
    expect(server.expectOne(() => true).request.headers.has('if-none-match')).toBe(false);
  });

  it('an answer kept under no name stands for no other read', () => {
    // Neither filter is named, so the tag and the age of this answer must not be stored under the
    // empty name that reads without a filter look up.
    watch(api.get({ path: 'CART', isEtag: true, isCacheControlActive: true }));
    server
      .expectOne(() => true)
      .flush(ok({}), { headers: { etag: '"v1"', 'cache-control': 'max-age=60' } });
    const other = watch(api.get({ path: 'HOME' }));
    const { request } = server.expectOne(at('home/v1'));
    expect(request.headers.has('if-none-match')).toBe(false);
    // Still pending, so the read waits for its own answer; a cached age would have given null and
    // 'end' at once.
    expect(other).toEqual([]);
  });

  describe('failures', () => {
    // Columns are the HTTP status, the `statusCode` in the record and the title. Status 0 is a
    // request that got no response, and its record says 999.
    it.each([
      [504, 504, 'Oops! server is taking too long'],
      [400, 400, 'Oops! We couldn’t fetch the data for you.'],
      [500, 500, 'Oops! Something went wrong.'],
      [401, 401, 'Looks like you logout!!'],
      [0, 999, 'Oops! Something went wrong.'],
    ])('HTTP %i is shown once and reaches the caller as a record', (status, statusCode, title) => {
      const seen = watch(api.get({ path: 'CART' }));
      const call = server.expectOne(() => true);
      // A network failure has no response to flush; the error event makes Angular report status 0.
      if (status) call.flush({ statusMessage: 'why' }, { status, statusText: 'x' });
      else call.error(new ProgressEvent('error'));

      // The caller and the screen must get the same details, with the path as the endpoint's key
      // and the full URL beside it.
      const record = { title, statusCode, path: 'CART', url: at('cart/v3/validate') };
      expect(seen).toMatchObject([{ error: record }]);
      expect(shown).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(record));
      // The metric keeps the HTTP status in `httpCode`, while its `statusCode` is 999 in each of
      // these rows.
      expect(metric).toHaveBeenCalledExactlyOnceWith(
        'quellfair_api_errors',
        expect.objectContaining({ httpCode: status, statusCode: 999, method: 'GET' }),
      );
      // Even the 401 row leaves the session alone, since CART isn't the mandatory configuration.
      expect(sessionStore.logout).not.toHaveBeenCalled();
    });

    it('silent, own handling and "not modified" stay off the screen', () => {
      const seen = [
        watch(api.get({ path: 'CART', silent: true })),
        watch(api.get({ path: 'CART', useCustomErrorHandler: true })),
        watch(api.get({ path: 'CART' })),
      ];
      // Paired by position with the requests above. The silent one completes without a value on
      // 500, the one with its own handling gets Angular's raw error on 404, and the plain one
      // fails with a record on 304 that isn't shown.
      const statuses = [500, 404, 304];
      server
        .match(() => true)
        .forEach((call, index) => call.flush(null, { status: statuses[index], statusText: 'x' }));
      expect(seen).toMatchObject([
        ['end'],
        [{ error: { status: 404, name: 'HttpErrorResponse' } }],
        [{ error: { statusCode: 304 } }],
      ]);
      expect(shown).not.toHaveBeenCalled();
    });

    it('a failed put is sent once more before it counts, a post is not', () => {
      // After the first 500 the log is still empty, because a second request is already waiting to
      // be claimed. The caller hears of the second failure only.
      const seen = watch(api.put({ path: 'CART' }));
      server.expectOne(() => true).flush(null, { status: 500, statusText: 'x' });
      expect(seen).toEqual([]);
      server.expectOne(() => true).flush(null, { status: 500, statusText: 'x' });
      watch(api.post({ path: 'CART' }));
      server.expectOne(() => true).flush(null, { status: 500, statusText: 'x' });
      expect(seen).toHaveLength(1);
      // One for the put with its two attempts, one for the post.
      expect(shown).toHaveBeenCalledTimes(2);
    });

    it('an answer that never comes ends after a minute', () => {
      // Must come before the request, or its timeout would run on the real clock and not move with
      // the fake one.
      vi.useFakeTimers();
      const seen = watch(api.get({ path: 'CART' }));
      const call = server.expectOne(() => true);
      // 59,999 ms leave it pending, and one more reaches the 60,000 at which it fails and the
      // request is cancelled.
      vi.advanceTimersByTime(59_999);
      expect(seen).toEqual([]);
      vi.advanceTimersByTime(1);
      expect(seen).toMatchObject([{ error: { statusCode: 999 } }]);
      expect(call.cancelled).toBe(true);
      // No HTTP status at all, unlike the 0 of a network failure.
      expect(metric.mock.calls[0]?.[1]).toMatchObject({ httpCode: undefined });
    });

    // A status of 200 is recorded although `get` accepts it as success; only 0 passes without a
    // metric. `post` is used because it doesn't fail on the refusal.
    it.each([
      [{ statusCode: 0 }, 0],
      [{ statusCode: 200 }, 1],
      [{ statusCode: 1 }, 1],
    ])('answer %j records %i metrics', (envelope, count) => {
      watch(api.post({ path: 'CART' }));
      server.expectOne(() => true).flush(envelope);
      expect(metric).toHaveBeenCalledTimes(count);
    });
  });

  describe('session', () => {
    it('a 401 on the mandatory configuration logs out, even for a silent request', () => {
      const track = vi.spyOn(TestBed.inject(AnalyticsService), 'trackCustom');
      // On another endpoint a silent request just ends on failure; here the record still reaches
      // the caller, though not the screen.
      const seen = watch(api.get({ path: 'MANDATORY_CONFIG', silent: true }));
      server.expectOne(() => true).flush(null, { status: 401, statusText: 'x' });
      expect(seen).toMatchObject([{ error: { title: 'Looks like you logout!!' } }]);
      expect(track).toHaveBeenCalledExactlyOnceWith('logout-due-to-401', {
        object_name: at('config/v1/mandatory'),
      });
      expect(sessionStore.logout).toHaveBeenCalledOnce();
      expect(auth.isAuthenticated()).toBe(false);
      expect(shown).not.toHaveBeenCalled();
    });

    describe('with no token in memory', () => {
      let db: DbService;

      beforeEach(() => {
        // Changes the existing instance, the one the interceptor injects too, so the next request
        // finds no token and turns to storage.
        auth = Object.assign(auth, { authToken: '' });
        db = TestBed.inject(DbService);
      });

      it('takes the stored one back', async () => {
        vi.spyOn(db, 'getAuthToken').mockResolvedValue('stored');
        watch(api.get({ path: 'CART' }));
        // Storage answers asynchronously, so the request isn't there yet. `expectOne` throws until
        // it is, and `waitFor` keeps trying.
        const { request } = await vi.waitFor(() => server.expectOne(() => true));
        expect(request.headers.get('authorization')).toBe('Token stored');
        expect(auth.getAuthToken()).toBe('stored');
      });

      it('logs out once when there is none, and sends nothing', async () => {
        vi.spyOn(db, 'getAuthToken').mockResolvedValue(null);
        // Two requests fail together to show that they share one logout. Being silent doesn't
        // spare the second, as this customer isn't anonymous.
        const seen = [
          watch(api.get({ path: 'CART' })),
          watch(api.get({ path: 'CART', silent: true })),
        ];
        // The error is an empty string, not a record, and no metric is written, because nothing
        // was sent.
        await vi.waitFor(() => expect(seen).toEqual([[{ error: '' }], [{ error: '' }]]));
        expect(sessionStore.logout).toHaveBeenCalledOnce();
        expect(metric).not.toHaveBeenCalled();
      });

      it('lets a silent request of an anonymous customer end quietly', async () => {
        vi.spyOn(db, 'getAuthToken').mockResolvedValue(null);
        TestBed.inject(UserService).setIsAnonymousUser(true);
        // Unlike the signed-in case above, a missing token is no reason to log out here: the
        // stream completes without a value.
        const seen = watch(api.get({ path: 'CART', silent: true }));
        await vi.waitFor(() => expect(seen).toEqual(['end']));
        expect(sessionStore.logout).not.toHaveBeenCalled();
      });

      it('sends open and sign-in requests without one', () => {
        TestBed.inject(UserService).setIsAnonymousUser(true);
        watch(api.get({ path: 'HOME' }));
        watch(api.post({ path: 'REQUEST_OTP' }));
        watch(api.post({ path: 'VERIFY_OTP' }));
        // Claimed without waiting, so these three requests don't depend on a lookup in storage.
        const calls = server.match(() => true);
        expect(calls.map(({ request }) => request.headers.has('authorization'))).toEqual([
          false,
          false,
          false,
        ]);
      });
    });
  });

  it('sends the bot-protection token when there is one, and says when it failed', async () => {
    const generate = vi.spyOn(TestBed.inject(RecaptchaService), 'generateToken');
    // Without a token the request still goes out, just without the header, for which `get` returns
    // null.
    for (const token of ['proof', undefined]) {
      generate.mockResolvedValueOnce(token);
      watch(api.post({ path: 'REQUEST_OTP', useRecaptcha: true }));
      const { request } = await vi.waitFor(() => server.expectOne(() => true));
      expect(request.headers.get('token')).toBe(token ?? null);
    }
    // No request follows a rejected token, so the interceptor can't report it; the service shows
    // the record itself and fails with it.
    generate.mockRejectedValueOnce('err');
    const seen = watch(api.post({ path: 'REQUEST_OTP', useRecaptcha: true }));
    await vi.waitFor(() => expect(seen).toMatchObject([{ error: { statusCode: 999 } }]));
    expect(shown).toHaveBeenCalledOnce();
  });

  it('hands samples over as they are, and nothing where there is none', async () => {
    // The sample is a refusal with status 1, yet it arrives as a value: samples skip the
    // unwrapping that `get` does otherwise.
    const refusal = watch(api.get({ path: 'SKU', isMock: true }));
    // The sample is chosen before `useRecaptcha` is looked at, so no token is asked for.
    const post = watch(api.post({ path: 'SEARCH_FEEDBACK', useRecaptcha: true, isMock: true }));
    const missing = watch(api.get({ path: 'ABOUT', isMock: true }));
    // The table is a file of its own, fetched on first use.
    await vi.waitFor(() => expect(missing).toEqual([undefined, 'end']), { timeout: 4000 });
    expect(refusal).toMatchObject([
      { statusCode: 1, data: { errorCode: 'MISSING_STOCK_RETURN' } },
      'end',
    ]);
    expect(post).toMatchObject([{ type: 'Product' }, 'end']);
  });
});
