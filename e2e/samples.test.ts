import { API_PATHS, type ApiPathKey } from '../src/app/core/api/api-paths.ts';
import { type Page, expect, test } from './support.ts';

/** The app's own modules are resolved by its bundler, which the types of this folder don't know. */
const table = '../src/app/mock/fixtures.ts';
const { default: samples } = (await import(table)) as { default: Record<string, object> };
const postData = (name: string) => (samples[name] as { data: object }).data;

interface Screen {
  sample: string;
  endpoint?: ApiPathKey;
  /** The payload, where the sample holds it in another form. */
  data?: object;
  url: string;
  open?: (page: Page) => Promise<unknown>;
  /** How many of each the sample holds. */
  entries: Record<string, number>;
}

const type = (text: string) => (page: Page) =>
  page.getByRole('textbox').last().pressSequentially(text);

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
    sample: 'ORDERS',
    url: '/orders',
    entries: { 'order-product-tile': 4, 'order-items-section .add': 0 },
  },
  {
    sample: 'ORDER_HISTORY',
    endpoint: 'ORDERS',
    data: { pageData: samples['ORDER_HISTORY'] },
    url: '/orders',
    entries: { 'order-items-section': 8, 'order-product-tile': 26 },
  },
  { sample: 'COMPLAINT_LIST_V2', url: '/complaints', entries: { 'vexa-complaint-view': 116 } },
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
    sample: 'FILTERED_PLACES_AUTOCOMPLETE',
    url: '/address/search/address',
    open: type('orchard'),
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

async function openLandmarks(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Confirm delivery location' }).click();
  await page.getByRole('radio', { name: 'Individual house' }).click();
  await page.getByRole('button', { name: 'Confirm and Proceed' }).click();
  await page.getByRole('textbox', { name: 'Landmark*' }).click();
}

// Tall enough for pages that draw only what is near.
test.use({
  viewport: { width: 390, height: 7000 },
  permissions: ['geolocation'],
  geolocation: { latitude: 12.9735, longitude: 77.59, accuracy: 20 },
});

for (const { sample, endpoint, data, url, open, entries } of SCREENS) {
  test(`every entry of ${sample} shows`, async ({ page, customer, control }) => {
    const errors: string[] = [];
    page.on('pageerror', ({ message }) => errors.push(message));
    page.on('console', (line) => line.type() === 'error' && errors.push(line.text()));
    if (sample.endsWith('CART')) await customer.keepCart(page, { 200011: 1 });
    await control.send('POST', 'faults', {
      path: API_PATHS[endpoint ?? (sample as ApiPathKey)],
      body: { statusCode: 0, statusMessage: '', data: data ?? samples[sample] },
    });
    await page.goto(url);
    await open?.(page);
    for (const [entry, count] of Object.entries(entries)) {
      await expect(async () => {
        await page.evaluate(scrollRows);
        await expect(page.locator(entry)).toHaveCount(count, { timeout: 500 });
      }, entry).toPass({ timeout: 15_000 });
    }
    expect(errors).toEqual([]);
  });
}

/** Rows draw their products as they come into sight. */
function scrollRows(): void {
  for (const row of document.querySelectorAll('vexa-horizontal, vexa-horizontal *')) {
    if (row.scrollWidth > row.clientWidth) row.scrollLeft += 200;
  }
}
