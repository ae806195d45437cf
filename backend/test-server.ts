/*
 * Starts one server per test file and resets its state before each test. The hooks are registered
 * by the call itself, so it belongs at the top level of the file, ahead of hooks that prepare
 * data.
 */
import { after, before, beforeEach } from 'node:test';
import { createServer } from './server.ts';

/** A backend of its own for a test file, fresh for each test. */
export function testServer(app?: () => string) {
  // Collects the lines the server tells; nothing here empties it between tests.
  const told: string[] = [];
  let server: Awaited<ReturnType<typeof createServer>>;
  let base = '';
  before(async () => {
    server = await createServer({ app: app?.(), tell: (line) => told.push(line) });
    // Port 0 lets the system choose a free one, so test files can run side by side.
    base = await server.listen({ port: 0, host: '127.0.0.1' });
  });
  after(() => server.close());
  beforeEach(() => send('POST', '/control/reset'));

  function send(method: string, path: string, body?: unknown, token?: string): Promise<Response> {
    return fetch(base + path, {
      method,
      body: body === undefined ? undefined : JSON.stringify(body),
      headers: {
        ...(body !== undefined && { 'content-type': 'application/json' }),
        ...(token && { authorization: `Token ${token}` }),
      },
    });
  }

  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- answers are read where they are checked
  async function json(response: Promise<Response>): Promise<any> {
    return (await response).json();
  }

  async function signIn(phone: string): Promise<string> {
    return (await json(send('POST', `/control/customers/${phone}/sign-in`))).key;
  }

  // The address is handed out as a function because it is still empty when testServer returns.
  return { told, send, json, signIn, base: () => base };
}
