import { readFileSync } from 'node:fs';
import {
  type Locator,
  type Page,
  type Request,
  type Route,
  test as base,
  expect,
} from '@playwright/test';
import { createServer } from '../backend/server.ts';
import { Control, Customer } from './control.ts';

export { expect, type Page };

interface Fixtures {
  /** False for a test that starts signed out, with a `customer` whom the backend doesn't know yet. */
  isSignedIn: boolean;
  /** Who uses `page`: signed in, with a name, an address and ₹2,000 in the wallet. */
  customer: Customer;
  /** Behind the scenes of the backend, which is this test's alone: faults, prices, requests. */
  control: Control;
}

const settled = {
  firstName: 'Asha',
  lastName: 'Rao',
  email: 'asha@example.com',
  walletBalance: 2000,
  address: {
    hasAddress: true,
    id: 1,
    type: 'individualHouse',
    doorNumber: '12',
    floorNumber: '1',
    buildingName: 'Neem House',
    streetAddress: 'Lake View Lane, Heron Park',
    location: { latLong: { latitude: 12.9716, longitude: 77.5946 } },
  },
};

export const test = base.extend<Fixtures, { backend: string }>({
  backend: [
    async ({}, use) => {
      const server = await createServer({ app: 'dist', tell: () => undefined });
      await use(await server.listen({ port: 0, host: '127.0.0.1' }));
      await server.close();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ backend }, use) => use(backend),
  control: [
    async ({ backend }, use) => {
      const control = new Control(backend);
      await control.send('POST', 'reset');
      await use(control);
    },
    { auto: true },
  ],
  isSignedIn: [true, { option: true }],
  customer: async ({ control, isSignedIn }, use) => {
    const customer = new Customer(control, '9876543210');
    if (isSignedIn) await customer.set({ customer: settled });
    await use(customer);
  },
  page: async ({ page, customer, isSignedIn }, use) => {
    const blocked: string[] = [];
    page.on('console', (message) => {
      if (message.text().includes('Content Security Policy')) blocked.push(message.text());
    });
    if (isSignedIn) await customer.signIn(page);
    await use(page);
    expect(blocked, 'the page’s own policy lets it work').toEqual([]);
  },
});

/** Its answer has come, or nobody waits for it any more; Chromium confuses the two. */
export function requestEnds(page: Page, url: RegExp): Promise<Request> {
  const isIt = (request: Request) => url.test(request.url());
  return Promise.race([
    page.waitForEvent('requestfinished', isIt),
    page.waitForEvent('requestfailed', isIt),
  ]);
}

/** For `page.route`: the server does what it was asked for, and the app never hears of it. */
export async function loseAnswer(route: Route): Promise<void> {
  await route.fetch();
  await route.abort();
}

/** Two of them while they change places. */
export const pageInFront = (page: Page): Locator =>
  page.locator('ion-router-outlet > .ion-page:not(.ion-page-hidden)');

/** From an error to the page behind it, which is built anew. */
export async function tryAgain(page: Page): Promise<void> {
  await expect(pageInFront(page)).toHaveCount(1);
  const former = await pageInFront(page).elementHandle();
  await page.getByRole('button', { name: 'Try again later', exact: true }).click();
  await former?.waitForElementState('hidden');
}

/** As a link on a page does: the page before stays below. */
export async function openOver(page: Page, url: string): Promise<void> {
  await expect(pageInFront(page)).toHaveCount(1);
  const below = await pageInFront(page).elementHandle();
  await page.evaluate((target) => {
    history.pushState(null, '', target);
    dispatchEvent(new PopStateEvent('popstate'));
  }, url);
  const isBelow = () =>
    below?.evaluate((element) => element.isConnected && element.matches('.ion-page-hidden'));
  await expect.poll(isBelow, 'the page before stays below').toBe(true);
}

/** From the map with the customer's position to the saved flat. */
export async function giveFirstAddress(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Confirm delivery location' }).click();
  await page.getByRole('radio', { name: 'Apartment' }).click();
  await page.getByRole('button', { name: 'Confirm and Proceed' }).click();
  await page.getByRole('button', { name: 'Apartment/ Society name' }).click();
  await page.getByPlaceholder('Search Apartment / Society').fill('ash');
  await page.locator('society-search-page').getByText('Ashoka Courtyard').click();
  await page.getByRole('button', { name: 'Wing/ Tower/ Block number' }).click();
  await page.locator('pick-list-page .listRow').first().click();
  await page.getByRole('button', { name: 'Flat number' }).click();
  await page.locator('pick-list-page .listRow').first().click();
  await page.getByRole('button', { name: 'Save address' }).click();
}

/** As a phone does whose owner has set its text to twice the size; for the pages opened from now on. */
export async function enlargeText(page: Page): Promise<void> {
  const scale = readFileSync('src/styles/typography.css', 'utf8');
  const sizes = scale.matchAll(/(--vexa-(?:font-size|line-height)-[\w-]+): ([\d.]+)px/g);
  const doubled = [...sizes].map(([, name, size]) => `${name}: ${2 * Number(size)}px;`).join('');
  await page.addInitScript((styles) => {
    const sheet = new CSSStyleSheet();
    sheet.replaceSync(styles);
    document.adoptedStyleSheets.push(sheet);
  }, `html:root { ${doubled} } vexa-icon i { font-size: calc(2 * var(--vexa-icon-font-size, 14px)) !important }`);
}
