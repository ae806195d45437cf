/*
 * Exercises the backend over HTTP against one shared test server, whose callback builds a small
 * fake app folder to serve. Most tests sign in for a token, change state through the API or the
 * control road, then read the effect back from another endpoint. Sign-in codes are read from the
 * lines the server tells. Nearly all tests reuse one phone number yet expect an untouched
 * customer, so they depend on state being cleared between them. Only the test of null lists builds
 * a server of its own.
 */
import assert from 'node:assert/strict';
import { createHash } from 'node:crypto';
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { describe, it } from 'node:test';
import type { CataloguePage, Widget } from './catalogue/widgets.ts';
import { pageHeaders } from '../scripts/page-headers.ts';
import { createServer } from './server.ts';
import { testServer } from './test-server.ts';

const phone = '9876543210';
/**
 * The folder holds one example of each kind of file whose headers are checked below: the page,
 * hashed scripts, a plain asset and the prepared page headers.
 */
const { told, send, json, signIn, base } = testServer(() => {
  const app = mkdtempSync(join(tmpdir(), 'app-'));
  writeFileSync(join(app, 'index.html'), `<p>the app</p>${' '.repeat(2000)}`);
  // Five thousand characters of repeated text make the script worth compressing, and a test below
  // expects it back as brotli.
  writeFileSync(join(app, 'main-ABCD1234.js'), `// ${'code '.repeat(1000)}`);
  // The hash part of this name itself contains hyphens and ends in an underscore, so recognising
  // hashed files must allow for both.
  writeFileSync(join(app, 'chunk-B--KvxA_.js'), '// code');
  const settings = { api_host: 'http://api.example/app/', payScript: 'https://pay.example/v1.js' };
  // The inline script and both settings must reappear in the content security policy that the test
  // of the built app reads.
  const headers = pageHeaders('<script>run()</script>', settings);
  writeFileSync(join(app, 'headers.json'), JSON.stringify(headers));
  mkdirSync(join(app, 'assets'));
  writeFileSync(join(app, 'assets/app-launcher.svg'), '<svg/>');
  return app;
});

/**
 * Lists widgets depth first, each parent before its children, so products in nested widgets are
 * checked too.
 */
const flat = (widgets: Widget[]): Widget[] =>
  widgets.flatMap((widget) => [widget, ...flat(widget.widgetData.widgets ?? [])]);

describe('signing in', () => {
  it('gives a token for the code that was told, once', async () => {
    await send('POST', '/app/accounts/v1/password', { phone_number: phone });
    // The code is the last six digits of the latest told line. If there is none, Number(undefined)
    // gives NaN and the next assertion fails.
    const code = Number(/\d{6}$/.exec(told.at(-1) ?? '')?.[0]);
    assert.ok(code >= 100_000);

    const login = (otp: number) =>
      json(send('POST', '/app/accounts/v1/login', { username: phone, otp, referral_code: null }));
    // Picks a wrong code that still has six digits: 123456 becomes 123457, while 999999 wraps to
    // 100000 instead of growing a seventh digit.
    const refused = await login(code === 999_999 ? 100_000 : code + 1);
    assert.equal(refused.statusCode, 1);
    assert.equal(typeof refused.data.otp[0], 'string');

    // The right code still works after a failed attempt, but the second login with it below is
    // refused because the first used it up.
    const answer = await login(code);
    assert.equal(answer.user_type, 'new');
    assert.equal((await login(code)).statusCode, 1);

    const config = await json(send('GET', '/app/config/v1/mandatory', undefined, answer.key));
    assert.equal(config.statusCode, 0);
    assert.equal(config.data.customer.id, answer.customer_id);
    assert.equal(config.data.customer.address.hasAddress, false);
  });

  it('asks for a good token, except where one may look around', async () => {
    // A missing token and an unknown one must be answered alike.
    for (const token of [undefined, 'made-up']) {
      const response = await send('GET', '/app/home/v1', undefined, token);
      assert.equal(response.status, 401);
    }
    // Paths under browse need no token. One that isn't offered there is answered with 404 rather
    // than 401.
    assert.equal((await send('GET', '/app/browse/home/v1')).status, 200);
    assert.equal((await send('GET', '/app/browse/wallet/v1/balance')).status, 404);
  });
});

describe('the profile', () => {
  it('refuses bad fields by name and leaves alone what a customer may not set', async () => {
    const token = await signIn(phone);
    const put = (body: object) => json(send('PUT', '/app/accounts/v1/profile', body, token));
    const refused = await put({ firstName: ' ', email: 'nowhere' });
    assert.equal(refused.statusCode, 1);
    // Key order counts here, so the errors must come in the order firstName, email.
    assert.deepEqual(Object.keys(refused.data), ['firstName', 'email']);

    // The extra field doesn't make the request fail. The name is saved while the balance stays at
    // its starting 500.
    const { data } = await put({ firstName: 'Asha', walletBalance: 99_999 });
    assert.equal(data.isInitialNameUpdate, true);
    assert.equal(data.customer.firstName, 'Asha');
    assert.equal(data.customer.walletBalance, 500);
  });
});

it('shows newcomers nothing of a past that they don’t have', async () => {
  const token = await signIn(phone);
  const kinds = async (): Promise<string[]> => {
    const { data } = await json(send('GET', '/app/home/v1', undefined, token));
    return data.widgets.map(({ widgetType }: Widget) => widgetType);
  };
  // The order matters: the last assertion compares this list with the widgets in the order the
  // home page shows them.
  const past = ['reorderProductTileCarousel', 'recentSearches'];
  const seen = async () => (await kinds()).filter((kind) => past.includes(kind));
  assert.deepEqual(await seen(), []);
  await send('POST', `/control/customers/${phone}/deliveries/past`, { days: 2 });
  // Searching with the token is what leaves a recent search behind for this customer.
  await send('GET', '/app/search/v1/results?query=milk', undefined, token);
  assert.deepEqual(await seen(), past);
});

describe('the catalogue', () => {
  it('sends every product that a page names', async () => {
    const token = await signIn(phone);
    const paths = [
      '/app/home/v1',
      '/app/category/v1/l1-category/101/',
      '/app/category/v1/l1-category/101/?l2-category-id=1012',
      '/app/collections/v1/4/',
    ];
    // Each page carries its product records beside its widgets, and an entry holds only an id, so
    // a missing record would leave a tile with nothing to show.
    for (const path of paths) {
      const page: CataloguePage = (await json(send('GET', path, undefined, token))).data;
      const entries = flat(page.widgets).flatMap(({ widgetData }) => widgetData.items ?? []);
      const products = entries.filter(({ itemData }) => itemData['entityId']);
      // Without a minimum, a page that named no products would pass the loop below unnoticed.
      assert.ok(products.length > 5, path);
      for (const { itemData } of products) {
        // An entry of type sku is looked up in skuData, and other entries that have an id in
        // itemData.
        const records = itemData['entityType'] === 'sku' ? page.skuData : page.itemData;
        assert.ok(records[Number(itemData['entityId'])], `${path} ${String(itemData['entityId'])}`);
      }
    }
  });

  it('has a home page of any length, and a category of a thousand products', async () => {
    const token = await signIn(phone);
    await send('PATCH', `/control/customers/${phone}`, { home: { widgets: 40 } });
    const home = (await json(send('GET', '/app/home/v1', undefined, token))).data;
    // Counting distinct ids also catches widgets that share one: 40 widgets with a repeated id
    // would give 39.
    assert.equal(new Set(home.widgets.map((widget: Widget) => widget.widgetId)).size, 40);

    const shop = await json(send('GET', '/app/browse/category/v1/l1-category/100/'));
    assert.equal(shop.data.widgets[0].widgetData.items.length, 1000);
  });

  it('shows a changed price wherever the product appears', async () => {
    const token = await signIn(phone);
    // The discount follows from these prices: 10 - 7 = 3, which is 30% of 10.
    const change = { unitPrice: 7, unitMrp: 10, outOfStock: true };
    await send('PATCH', '/control/skus/200011', change);
    const { data } = await json(
      send('POST', '/app/products/v1/skus?hub_id=101', { skuIds: [200011, 5] }, token),
    );
    // Id 5 is unknown, and is left out of the answer without failing the request.
    assert.deepEqual(Object.keys(data.skuData), ['200011']);
    assert.equal(data.skuData[200011].discountInfo.value, '30%');

    const page = await json(send('GET', '/app/products/v1/item/20001', undefined, token));
    // The product page nests the same sku under its item, and both endpoints must give an equal
    // record.
    assert.deepEqual(page.data.itemData[20001].skuData[200011], data.skuData[200011]);
  });
});

describe('files', () => {
  it('stores only what it signed for', async () => {
    const token = await signIn(phone);
    const path = '/app/address/v1/delivery-instructions/s3-presigned-url';
    const { data } = await json(
      send('GET', `${path}?use_case=door_image&file_type=image`, undefined, token),
    );
    // The upload carries no token, since the signed address alone is the permission.
    const put = (url: string) =>
      fetch(url, { method: 'PUT', body: 'picture', headers: { 'content-type': 'image/png' } });
    assert.equal((await put(data.signed_url)).status, 200);
    assert.equal(await (await fetch(data.signed_url)).text(), 'picture');
    // The folder is one that was signed for, but the exact path wasn't, so knowing the folder is
    // not enough.
    assert.equal((await put(`${base()}/storage/door_image/other.png`)).status, 403);
  });

  it('draws a picture for every path, and cannot be made to write markup', async () => {
    // The first path starts with a name that every plain object inherits, which would mislead a
    // careless lookup by key. The second decodes to a script tag inside a product name.
    for (const path of [
      'constructor/a.png',
      'products/box/e9c46a/b/%3Cscript%3E-1.png',
      'x.avif',
    ]) {
      const response = await fetch(`${base()}/cdn/image/f_auto,c_fill,dpr_1.5,w_30,h_40/${path}`);
      assert.equal(response.headers.get('content-type'), 'image/svg+xml');
      const picture = await response.text();
      // The size comes from w_30 and h_40 as they stand; dpr_1.5 doesn't multiply it.
      assert.match(picture, /^<svg [^>]*width="30" height="40"/);
      assert.doesNotMatch(picture, /<script/i);
    }
  });

  it('sends parts of a video', async () => {
    const response = await fetch(`${base()}/cdn/video/f_auto,q_auto/videos/farm.mp4`, {
      headers: { range: 'bytes=0-99' },
    });
    assert.equal(response.status, 206);
    assert.equal(response.headers.get('content-type'), 'video/mp4');
    // Both ends of a byte range are included, so 0-99 is 100 bytes.
    assert.equal((await response.arrayBuffer()).byteLength, 100);
  });

  it('serves the built app, its own paths included, and nothing beside it', async () => {
    const script = await fetch(`${base()}/main-ABCD1234.js`, {
      headers: { 'accept-encoding': 'gzip, br' },
    });
    assert.equal(script.headers.get('content-encoding'), 'br');
    assert.match(script.headers.get('cache-control') ?? '', /immutable/);
    // Falls back to empty text when the header is absent, so the match fails with a readable
    // message.
    const cacheOf = async (path: string) =>
      (await fetch(base() + path)).headers.get('cache-control') ?? '';
    assert.match(await cacheOf('/chunk-B--KvxA_.js'), /immutable/);
    // A name without a hash can get new content, so it is kept for 86400 seconds, one day, instead
    // of for good.
    assert.match(await cacheOf('/assets/app-launcher.svg'), /max-age=86400,/);
    // No such file exists: the app routes this path itself, so the server answers with the index
    // page.
    const page = await fetch(`${base()}/collection/4?selectedFilter=New`);
    assert.match(await page.text(), /the app/);
    // The page names the hashed scripts, so browsers must ask for it again to notice a new build.
    assert.equal(page.headers.get('cache-control'), 'no-cache');
    const policy = page.headers.get('content-security-policy') ?? '';
    // The hash covers just the text between the script tags, not the tags.
    const hash = createHash('sha256').update('run()').digest('base64');
    assert.ok(policy.includes(`script-src 'self' https://pay.example 'sha256-${hash}';`), policy);
    // Only the origin of api_host belongs in the policy. The space in the pattern makes sure that
    // its path /app/ is gone.
    assert.match(policy, /default-src [^;]*http:\/\/api\.example /);
    assert.equal(script.headers.get('x-content-type-options'), 'nosniff');
    // A file extension or the /app/ prefix keeps a path from being answered with the page, so
    // mistakes show up as 404.
    for (const path of ['/missing.js', '/..%2f..%2fetc%2fpasswd.txt', '/app/no/such/endpoint']) {
      assert.equal((await fetch(base() + path)).status, 404, path);
    }
  });
});

it('can send each empty list of the API as null', async () => {
  // The option is fixed at creation, so this needs its own server. Requests are injected without
  // opening a port.
  const server = await createServer({ nullLists: true });
  const ask = async (url: string) => (await server.inject({ url })).json();
  const { data } = await ask('/app/browse/search/v1/results?query=xylophone');
  assert.equal(data.widgets, null);
  // Answers of the control road keep their empty lists, because only paths under /app/ are
  // rewritten.
  assert.deepEqual(await ask('/control/requests?path=nothing'), []);
  await server.close();
});

describe('the control road', () => {
  it('is closed to other websites, which may use the API', async () => {
    const ask = (path: string, origin: string, method = 'POST') =>
      fetch(base() + path, { method, headers: { origin } });
    // The second path spells the letter c as %63, which the router decodes, so comparing the raw
    // URL would miss it. The origins cover another host, the same machine on another port, and the
    // opaque origin that browsers send as null.
    for (const path of [
      '/control/reset',
      '/%63ontrol/reset',
      `/control/customers/${phone}/sign-in`,
    ])
      for (const origin of ['https://elsewhere.example', 'http://127.0.0.1:1', 'null'])
        assert.equal((await ask(path, origin)).status, 403, `${origin} ${path}`);
    assert.equal((await ask('/control/reset', base())).status, 200);

    const openTo = async (path: string, method: string) =>
      (await ask(path, 'https://elsewhere.example', method)).headers.get(
        'access-control-allow-origin',
      );
    // OPTIONS is what a browser asks before a cross-site request, so it must give the same answer
    // as GET.
    for (const method of ['GET', 'OPTIONS']) {
      assert.equal(await openTo('/control/requests', method), null);
      assert.equal(await openTo('/app/browse/home/v1', method), '*');
    }
  });

  it('spoils answers as told, for one customer and as often as told', async () => {
    const [mine, other] = [await signIn(phone), await signIn('9000000001')];
    const home = (token: string) => send('GET', '/app/home/v1', undefined, token);
    const fault = (body: object) => send('POST', '/control/faults', { path: 'home/v1', ...body });

    // Bound to one phone and one use: the other customer sees nothing of it, and the second
    // request of this one works again.
    await fault({ phone, answer: 503, times: 1 });
    assert.equal((await home(other)).status, 200);
    assert.equal((await home(mine)).status, 503);
    assert.equal((await home(mine)).status, 200);

    // Without a phone or a count the fault stays in force, so it is deleted before the next case.
    await fault({ answer: 'refuse', message: 'Closed today' });
    const refused = await json(home(mine));
    assert.deepEqual([refused.statusCode, refused.statusMessage], [1, 'Closed today']);
    await send('DELETE', '/control/faults');

    await fault({ answer: 'cut', times: 1 });
    await assert.rejects(home(mine));

    await fault({ answer: 'hang' });
    // Uses fetch directly so that a signal can end the wait after 200 milliseconds. The error's
    // name tells this timeout from a dropped connection.
    const patience = {
      headers: { authorization: `Token ${mine}` },
      signal: AbortSignal.timeout(200),
    };
    await assert.rejects(fetch(`${base()}/app/home/v1`, patience), { name: 'TimeoutError' });
  });

  it('remembers requests, those that no endpoint takes included, without their tokens', async () => {
    const token = await signIn(phone);
    await send('POST', '/app/cart/v3/validate', { items: [1] }, token);
    await send('POST', '/collector', [{ eventType: 'x' }]);
    const seen = await json(send('GET', `/control/requests?phone=${phone}`));
    // The collector request went out without a token or phone number, so it isn't listed for this
    // customer.
    assert.equal(seen.length, 1);
    // Paths are remembered without their /app/ prefix.
    assert.deepEqual([seen[0].path, seen[0].body], ['cart/v3/validate', { items: [1] }]);
    assert.ok(!JSON.stringify(seen).includes(token));
    assert.equal((await json(send('GET', '/control/requests?path=collector'))).length, 1);
  });

  it('sets a customer up before the first sign-in', async () => {
    // Asking about a number that hasn't signed in must already work, and shows no code yet.
    const { code } = await json(send('GET', `/control/customers/${phone}`));
    assert.equal(code, undefined);
    await send('PATCH', `/control/customers/${phone}`, {
      customer: { walletBalance: 0, address: { hasAddress: true } },
      config: { settings: { virtualScroll: { variant: { type: 'variant_e' } } } },
    });
    // A misspelt key is refused, so that a setup with a typing error can't pass as one that took
    // effect.
    const typingError = { confg: {} };
    assert.equal((await send('PATCH', `/control/customers/${phone}`, typingError)).status, 400);
    const token = await signIn(phone);
    const { data } = await json(send('GET', '/app/config/v1/mandatory', undefined, token));
    assert.equal(data.customer.walletBalance, 0);
    // Switching hasAddress on is enough to get a complete address, city included.
    assert.equal(data.customer.address.city.id, 6);
    // Settings are given as objects but reach the app as JSON text.
    assert.equal(data.appFeatureConfig.virtualScroll, '{"variant":{"type":"variant_e"}}');
  });
});
