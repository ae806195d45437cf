/*
 * Gives the app one sample response at a time and counts the elements that it draws from it.
 * `SCREENS` is the table, and the loop at the end turns each row into a test: post the sample as
 * the endpoint's answer, open the URL, run the row's `open` step if there is one, then scroll
 * until the counts fit. The endpoint must also have been asked, and the page must have reported no
 * error or warning. The longer steps are function declarations, which are hoisted, so rows can
 * name them before they appear; `press` and `type` are constants and have to stand above the
 * table.
 */
import { API_PATHS, type ApiPathKey } from '../src/app/core/api/api-paths.ts';
import type { Customer } from './control.ts';
import { type Page, expect, test } from './support.ts';

/** The app's own modules are resolved by its bundler, which the types of this folder don't know. */
const table = '../src/app/mock/fixtures.ts';
/**
 * Awaited at the top level because the table below already reads `samples` while it is being
 * built.
 */
const { default: samples } = (await import(table)) as { default: Record<string, object> };
/**
 * A sample with a `statusCode` is a whole response and passes unchanged; another one becomes the
 * `data` of a response with status 0, so `{ a: 1 }` turns into `{ statusCode: 0, statusMessage:
 * '', data: { a: 1 } }`.
 */
const envelopeOf = (sample: object) =>
  'statusCode' in sample ? sample : { statusCode: 0, statusMessage: '', data: sample };
/**
 * Runs while the table is built, so a name that `samples` doesn't have throws before a test is
 * declared.
 */
const postData = (name: string) => (samples[name] as { data: object }).data;

interface Screen {
  sample: string;
  /**
   * Needed where the key in `API_PATHS` differs from the sample's name.
   */
  endpoint?: ApiPathKey;
  /**
   * Narrows both the posted answer and the final check to one HTTP method; without it they aren't
   * tied to one.
   */
  method?: string;
  /** The payload, where the sample holds it in another form. */
  data?: object;
  url: string;
  /**
   * Runs once, after the page has loaded, to reach what the URL alone doesn't show.
   */
  open?: (page: Page, customer: Customer) => Promise<unknown>;
  /** How many of each the sample holds. */
  entries: Record<string, number>;
}

/**
 * Builds a step instead of doing it: the table stores `press('Submit')`, while `complain` calls
 * the result at once. The name matches as a substring, and the click fails if several buttons fit.
 */
const press = (name: string) => (page: Page) => page.getByRole('button', { name }).click();
const type = (text: string) => (page: Page) =>
  page.getByRole('textbox').last().pressSequentially(text);

/** `SKU` is not among them: no screen asks for it. */
const SCREENS: Screen[] = [
  {
    sample: 'HOME',
    url: '/',
    entries: {
      'widget-manager': 13,
      'category-image-tile': 6,
      'widget-entry': 14,
      'category-product-tile': 12,
      'top-product-tile': 5,
    },
  },
  { sample: 'CATEGORY_LIST', url: '/category-list', entries: { 'category-image-tile': 14 } },
  {
    sample: 'CATEGORY_PAGE',
    url: '/category-details/32',
    entries: { 'in-focus-product-tile': 6, 'category-product-tile': 4 },
  },
  {
    sample: 'COLLECTION_PAGE',
    url: '/collection/71',
    entries: { 'sub-category-image-with-title': 13, 'category-product-tile': 4 },
  },
  {
    sample: 'PRODUCT_DETAILS',
    url: '/product/details/5101',
    entries: { 'product-details-product-info-widget-renderer': 10, 'pd-long-text vexa-text': 7 },
  },
  {
    sample: 'SEARCH_HOME',
    url: '/search/explore',
    entries: { 'recent-search-chip': 8, 'trending-searches-widget vexa-image': 8 },
  },
  {
    sample: 'SEARCH_RESULTS',
    url: '/search/results?searchTerm=carrot',
    entries: { 'category-product-tile': 4 },
  },
  {
    sample: 'SEARCH_AUTO_SUGGESTIONS',
    url: '/search/results',
    open: type('car'),
    entries: { 'search-auto-suggestions-widget li': 4 },
  },
  {
    sample: 'SEARCH_FEEDBACK',
    url: '/search/no-result-feedback?searchTerm=purple+carrots',
    open: press('Submit'),
    entries: { 'text=Your feedback has been shared successfully': 1 },
  },
  {
    sample: 'ACCOUNT',
    method: 'GET',
    url: '/account',
    entries: { 'text=Asha Rao': 1, 'text=My Orders': 1 },
  },
  {
    sample: 'ACCOUNT',
    method: 'PUT',
    url: '/account/edit',
    open: rename,
    entries: { 'text=Unable to save profile details': 1 },
  },
  {
    sample: 'ORDERS',
    url: '/orders',
    open: (page) => page.getByRole('button', { name: '3 support ticket' }).click(),
    entries: {
      'order-product-tile': 4,
      'order-items-section .add': 0,
      'order-support-ticket li': 3,
    },
  },
  {
    sample: 'ORDER_HISTORY',
    endpoint: 'ORDERS',
    data: { pageData: samples['ORDER_HISTORY'] },
    url: '/orders',
    entries: { 'order-items-section': 8, 'order-product-tile': 26 },
  },
  { sample: 'COMPLAINT_LIST_V2', url: '/complaints', entries: { 'vexa-complaint-view': 116 } },
  {
    sample: 'SELF_SERVE_COMPLAINT_REFUND_DETAILS',
    url: '/orders',
    open: complain,
    entries: {
      'vexa-refund-details vexa-order-history-product-tile': 1,
      'text=CHECK YOUR WALLET': 1,
      'text=Chat with us': 1,
    },
  },
  { sample: 'CART', data: postData('CART'), url: '/cart', entries: { 'cart-product-tile': 9 } },
  {
    sample: 'OFFER_DISCOVERY',
    endpoint: 'OFFERS_DISCOVERY',
    data: postData('OFFER_DISCOVERY'),
    url: '/offers',
    entries: { 'offer-tile': 3 },
  },
  {
    sample: 'OFFER_DETAILS',
    endpoint: 'OFFERS_DETAILS',
    url: '/offer-details/HARVEST50',
    open: (page) => page.getByRole('button', { name: 'Terms and Conditions' }).click(),
    entries: { 'offers-details-layout li': 7 },
  },
  {
    sample: 'REVERSE_GEOCODE',
    url: '/address/map',
    entries: { 'text="XHCV+JR"': 1, 'text=Third Block, Orchard Quarter': 1 },
  },
  {
    sample: 'APARTMENTS_AUTOCOMPLETE',
    url: '/address/map',
    // The two rows expected come from the posted sample, whatever the search text says.
    open: (page) => searchSociety(page, 'no such name'),
    entries: { 'society-search-page vexa-address-search-result .listRow': 2 },
  },
  {
    sample: 'LOCATION_VALIDATE',
    url: '/address/map',
    open: async (page) => {
      await searchSociety(page, 'library');
      // The word may stand in several places, and a click on more than one match fails, hence
      // `first`.
      await page.locator('society-search-page').getByText('Library').first().click();
    },
    entries: { 'role=button[name=/name\\*: .*Library/]': 1 },
  },
  {
    sample: 'FILTERED_PLACES_AUTOCOMPLETE',
    url: '/address/map',
    open: async (page) => {
      await page.getByRole('button', { name: 'Change' }).click();
      await page.getByPlaceholder('Try JP Nagar').fill('orchard');
    },
    entries: { 'vexa-address-search-result .listRow': 5 },
  },
  {
    sample: 'NEARBY_LANDMARK',
    url: '/address/map',
    open: openLandmarks,
    entries: { 'landmark-search-page vexa-address-search-result .listRow': 14 },
  },
  {
    sample: 'MINI_CART',
    data: postData('MINI_CART'),
    url: '/category-details/100',
    entries: { 'text=Use HARVEST50 to get 50% off': 1 },
  },
];

/**
 * Expects the map with a position that can be confirmed; `home` is the label of the radio button,
 * which decides what form follows.
 */
async function openAddressForm(page: Page, home: string): Promise<void> {
  await page.getByRole('button', { name: 'Confirm delivery location' }).click();
  await page.getByRole('radio', { name: home }).click();
  await page.getByRole('button', { name: 'Confirm and Proceed' }).click();
}

async function openLandmarks(page: Page): Promise<void> {
  await openAddressForm(page, 'Individual house');
  await page.getByRole('textbox', { name: 'Landmark*' }).click();
}

/**
 * Leaves the list of results open, so a caller that needs a society picks it itself.
 */
async function searchSociety(page: Page, name: string): Promise<void> {
  await openAddressForm(page, 'Apartment');
  await page.getByRole('button', { name: 'Apartment/ Society name' }).click();
  await page.getByPlaceholder('Search Apartment / Society').fill(name);
}

/**
 * Saving sends the PUT that the second `ACCOUNT` row waits for; that row expects the message of a
 * failed save.
 */
async function rename(page: Page): Promise<void> {
  await page.getByRole('textbox', { name: 'First Name' }).fill('Ila');
  await page.getByRole('button', { name: 'Update' }).click();
}

/** Of the order that the sample pays back. */
async function complain(page: Page, customer: Customer): Promise<void> {
  // 86,400,000 ms are 24 hours. The `sv` locale writes YYYY-MM-DD in local time; `toISOString`
  // would use UTC and, at 01:00 in a zone two hours ahead, name the day before that.
  const yesterday = new Date(Date.now() - 86_400_000).toLocaleDateString('sv');
  const order = { orderId: 310390101, skuId: 201031, quantity: 1, unitPrice: 50, unitMrp: 60 };
  const orders = [{ ...order, paid: 50, deliveryDate: yesterday, timeSlot: '', placedAt: 1 }];
  await customer.set({ placedOrders: { orders } });
  // The page was loaded before the order existed on the server, so it has to load again to show
  // it.
  await page.reload();
  await press('How can we help?')(page);
  await press('Missing/not delivered')(page);
  await page.getByRole('checkbox', { name: /Milk/ }).click();
  await press('Proceed')(page);
}

// Tall enough for pages that draw only what is near.
test.use({
  viewport: { width: 390, height: 7000 },
  permissions: ['geolocation'],
  geolocation: { latitude: 12.9735, longitude: 77.59, accuracy: 20 },
});

// The method is part of the title because Playwright rejects two tests with the same title in one
// file, and `ACCOUNT` has two rows.
for (const { sample, endpoint, method, data, url, open, entries } of SCREENS) {
  test(`every entry of ${sample}${method ? `, asked by ${method},` : ''} shows`, async ({
    page,
    customer,
    control,
  }) => {
    // The listeners are attached before `goto`, so messages from the first load count too.
    const errors: string[] = [];
    page.on('pageerror', ({ message }) => errors.push(message));
    page.on(
      'console',
      (line) => ['error', 'warning'].includes(line.type()) && errors.push(line.text()),
    );
    // Holds for `CART` and `MINI_CART`: their pages start with one piece of 200011 in the cart.
    if (sample.endsWith('CART')) await customer.keepCart(page, { 200011: 1 });
    // `OFFER_DISCOVERY` is looked up as `OFFERS_DISCOVERY` through its `endpoint`, `HOME` as
    // itself. The cast hides a wrong name from the compiler, so a row without `endpoint` must be
    // named like a key.
    const path = API_PATHS[endpoint ?? (sample as ApiPathKey)];
    // Has to be in place before `goto`, or the first request would get the server's own answer.
    await control.send('POST', 'faults', {
      path,
      method,
      body: envelopeOf(data ?? samples[sample] ?? {}),
    });
    await page.goto(url);
    await open?.(page, customer);
    for (const [entry, count] of Object.entries(entries)) {
      // One try moves the rows by 200 px and waits up to 500 ms for the exact count; tries repeat
      // for at most 30 s. A row that overflows by 900 px reaches its end with the fifth.
      await expect(async () => {
        await page.evaluate(scrollRows);
        await expect(page.locator(entry)).toHaveCount(count, { timeout: 500 });
      }, entry).toPass({ timeout: 30_000 });
    }
    // Without this, a count could fit although the page never asked for the sample, above all a
    // count of 0.
    expect(await control.asked(path, method)).not.toEqual([]);
    expect(errors).toEqual([]);
  });
}

/** Rows draw their products as they come into sight. */
function scrollRows(): void {
  // Runs inside the browser, so it can't use anything from this module. Descendants are included
  // because the element that overflows may be an inner one; the browser stops `scrollLeft` at the
  // end of the row.
  for (const row of document.querySelectorAll('vexa-horizontal, vexa-horizontal *')) {
    if (row.scrollWidth > row.clientWidth) row.scrollLeft += 200;
  }
}
