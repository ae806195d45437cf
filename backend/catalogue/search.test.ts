/*
 * Exercises search over HTTP against a test server, signed in as a customer or as a guest. A table
 * of queries checks which product comes first, covering unfinished words, misspellings and words
 * that must find nothing. The remaining tests check the substitute words, the count, the
 * suggestions and the memory of past searches.
 */
import assert from 'node:assert/strict';
import { beforeEach, it } from 'node:test';
import { testServer } from '../test-server.ts';

const { send, json, signIn } = testServer();
let token = '';
// Each test gets a new token. The default value of "as" in ask is evaluated at the call, so it
// picks up the current one.
beforeEach(async () => (token = await signIn('9876543210')));

/**
 * Passing '' asks without the customer's token; leaving the argument out, or passing undefined,
 * asks as the customer.
 */
const ask = async (path: string, query: string, as: string | undefined = token) =>
  (await json(send('GET', `/app/${path}?${new URLSearchParams({ query })}`, undefined, as))).data;
/**
 * Reads the last widget, because a recommendation may stand before the grid. It then follows
 * entityId into itemData and on to the default SKU, so it also fails if the page lacks the record.
 * No hit gives '', which the pattern /^$/ expects.
 */
const first = async (query: string): Promise<string> => {
  const { widgets, itemData } = await ask('search/v1/results', query);
  const [entry] = widgets.at(-1)?.widgetData.items ?? [];
  if (!entry) return '';
  const { skuData, defaultSku } = itemData[entry.itemData.entityId];
  return skuData[defaultSku].skuName;
};

for (const [query, name] of [
  ['toma', /^Tomato$/],
  ['masoori so', /^Sona Masoori Rice$/],
  ['tamato', /Tomato/],
  ['tmoato', /Tomato/],
  ['tomto', /Tomato/],
  ['tommato', /Tomato/],
  ['Fries & ', /Fries/],
  ['xylophone', /^$/],
  ['dough', /^$/],
  ['milk', /^Toned Milk$/],
  ['banana', /^Robusta Banana$/],
  ['rice', /^Sona Masoori Rice$/],
  ['fish', /^Rohu/],
  ['fruits', /Banana$/],
  ['potatoes', /^Potato$/],
] as const) {
  it(`finds ${name} for "${query}"`, async () => assert.match(await first(query), name));
}

it('counts what it shows, and names what it took a word for', async () => {
  const { pageData, widgets } = await ask('search/v1/results', 'dahi');
  const [grid] = widgets;
  assert.equal(grid.widgetType, 'alternateProductSection');
  assert.equal(pageData.count, grid.widgetData.items.length);
  assert.equal(pageData.alternateSearchTerm, 'curd');
  assert.equal((await ask('search/v1/results', 'xylophone')).pageData.count, 0);
});

it('suggests to everybody, and remembers the searches of customers', async () => {
  const { widgets } = await ask('browse/search/v1/auto-suggestions', 'mil', '');
  const terms = widgets[0].widgetData.items.map(
    ({ itemData }: { itemData: { searchTerm: string } }) => itemData.searchTerm,
  );
  assert.ok(
    terms.every((term: string) => /\bmil/.test(term)),
    terms.join(),
  );

  // The capital and the trailing space are deliberate: the term must come back as "basil", so it
  // has to be tidied before it is stored.
  await ask('search/v1/results', 'Basil ');
  const home = await ask('search/v1/home', '');
  assert.equal(home.widgets[0].widgetData.items[0].itemData.searchTerm, 'basil');
  const guest = await ask('browse/search/v1/home', '', '');
  assert.equal(guest.widgets[0].widgetType, 'trendingSearches');
});
