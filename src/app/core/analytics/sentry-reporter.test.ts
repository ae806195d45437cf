/*
 * Runs the reporter against a stubbed `fetch` that collects the request bodies as text, then looks
 * into the reports. Three errors are captured but two reports expected, since the message of the
 * second contains an entry of `ignoreErrors`.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { sentryReporter } from './sentry-reporter';

afterEach(() => vi.unstubAllGlobals());

test('a report arrives with its surroundings, those of one report only; noise stays out', async () => {
  const bodies: string[] = [];
  vi.stubGlobal('fetch', async (_url: string, { body }: { body: string | Uint8Array }) => {
    bodies.push(typeof body === 'string' ? body : new TextDecoder().decode(body));
    return new Response('{}');
  });
  sentryReporter.init({
    dsn: 'https://0123456789abcdef0123456789abcdef@crashes.test/1',
    release: 'quellfair-production-40053-android',
    dist: 'production',
    ignoreErrors: ['play() request'],
  });
  const bare = { extras: {}, tags: {} };
  sentryReporter.addTrailEntry({ object_name: 'cart' });
  sentryReporter.capture(new Error('first'), {
    user: { id: '7' },
    extras: { vexa_err_msg: 'Runtime Error' },
    tags: { currentScreen: 'cart' },
  });
  sentryReporter.capture(new Error('The play() request was interrupted'), bare);
  sentryReporter.capture(new Error('second'), bare);

  // Sending is asynchronous, hence the wait below; bodies without an exception don't count as
  // reports.
  const reports = () => bodies.filter((body) => body.includes('"exception"'));
  await vi.waitFor(() => expect(reports()).toHaveLength(2));
  const [first, second] = reports();
  for (const part of ['quellfair-production-40053-android', '"id":"7"', 'Runtime Error']) {
    expect(first).toContain(part);
  }
  expect(first).toContain('"object_name":"cart"');
  expect(second).toContain('second');
  // The extras belong to the scope of the first capture and must not leak into the next one.
  expect(second).not.toContain('Runtime Error');
});
