/*
 * Makes short links through the API and follows each one by hand, checking where it leads.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { testServer } from './test-server.ts';

const { send, json, signIn, base } = testServer();

it('a short link opens the page it was made for, and no other host', async () => {
  const token = await signIn('9876543210');
  // Tabs, line breaks and backslashes matter because URL parsing drops or converts them:
  // "/\n/elsewhere.example" would name another host.
  for (const [url, page] of [
    ['refer/referee-claim?referrerCode=A1', `${base()}/refer/referee-claim?referrerCode=A1`],
    ['/orders', `${base()}/orders`],
    ['//elsewhere.example', '/home'],
    ['\t//elsewhere.example', '/home'],
    ['/\n/elsewhere.example', '/home'],
    ['/\\elsewhere.example', '/home'],
    ['.//elsewhere.example', `${base()}//elsewhere.example`],
    ['javascript:alert(1)', '/home'],
  ]) {
    const path = '/app/discovery/v1/appsflyer-shortlink';
    const { data } = await json(send('POST', path, { data: { url } }, token));
    assert.ok(data['short-link'].startsWith(base()));
    // Following the redirect would hide the location header being compared.
    const { headers } = await fetch(data['short-link'], { redirect: 'manual' });
    assert.equal(headers.get('location'), page);
  }
});
