/*
 * Runs loadedProduct against the real reducers and effects, with only the API service replaced.
 * Each request is a Subject that a test answers by hand, so answers can come late, out of order or
 * incomplete. The pages opened within one test share one store, which is what lets the tests check
 * that they stay apart.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { Subject, throwError } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { ErrorService } from '../../../core/analytics/error.service';
import { ApiStatusError } from '../../../core/api/api-request';
import { ApiService } from '../../../core/api/api.service';
import { ProductDetailsAdapter } from '../product-details.adapter';
import type { ProductDetailsResponse } from '../product-details.records';
import type { ProductItem, ProductSku } from '../../goods/goods.records';
import { setItemsToDictAction } from '../../goods/store/product.actions';
import { ProductDetailsEffects } from '../store/product-details.effects';
import { productDetailsReducer } from '../store/product-details.reducer';
import { productReducer } from '../../goods/store/product.reducer';
import { type ProductRecords, loadedProduct } from './loaded-product';

const get = vi.fn();
let adapter: ProductDetailsAdapter;
beforeEach(() => {
  // A new Subject for each call keeps the requests of several pages apart.
  get.mockReset().mockImplementation(() => new Subject<ProductDetailsResponse>());
  TestBed.configureTestingModule({
    providers: [
      provideStore({ productDetails: productDetailsReducer, product: productReducer }),
      provideEffects(ProductDetailsEffects),
      { provide: ApiService, useValue: { get } },
    ],
  });
  adapter = TestBed.inject(ProductDetailsAdapter);
});

/**
 * Every id follows from the item's: item 2 has the single SKU 20, which is also its default.
 */
const item = (itemId: number): ProductItem => ({
  itemId,
  defaultSku: itemId * 10,
  variantSkus: [itemId * 10],
  skuData: { [itemId * 10]: { skuId: itemId * 10 } as ProductSku },
});
const answer = (itemId: number): ProductDetailsResponse => ({
  pageData: { defaultSku: itemId * 10 },
  widgetDataDict: {},
  itemData: { [itemId]: item(itemId) },
});
/** Opens a page, and answers it when told to. */
function open(itemId: number) {
  // The subscription replaces shown inside this object, so a test that took page out earlier still
  // reads the latest records.
  const page: { shown: ProductRecords } = { shown: {} };
  loadedProduct(adapter, String(itemId)).subscribe((records) => (page.shown = records));
  adapter.fetchProductDetailsData(itemId);
  // The effect calls the API within the dispatch, so the last result here belongs to this very
  // page.
  const request = get.mock.results.at(-1)?.value as Subject<ProductDetailsResponse>;
  return { page, request, answer: () => request.next(answer(itemId)) };
}
/**
 * A timer runs after the pending microtasks, and so after the asapScheduler in loadedProduct has
 * let the records through.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

test('a page shows its own answer alone, whenever it comes', async () => {
  const first = open(1);
  const second = open(2);
  await settled();
  second.answer();
  await settled();
  first.answer();
  await settled();
  expect(first.page.shown).toMatchObject({ item: { itemId: 1 }, pageData: { defaultSku: 10 } });
  expect(second.page.shown).toMatchObject({ item: { itemId: 2 }, pageData: { defaultSku: 20 } });

  // The store still holds product 1's answer from above; the new page takes it as its starting
  // point and shows nothing yet.
  const again = open(1);
  await settled();
  expect(again.page.shown, 'not what an earlier visit left').toEqual({});
  // Opening product 2 left product 1's request running, as its late answer showed; only a second
  // request for product 1 ended it.
  expect(first.request.observed, 'a newer request takes the place of the older one').toBe(false);

  // A later change to the item alone must reach the page without touching its page data: the
  // item's default becomes 21, the page's stays 20.
  const refreshed = { ...item(2), defaultSku: 21 };
  TestBed.inject(Store).dispatch(setItemsToDictAction({ itemData: { 2: refreshed } }));
  await settled();
  expect(second.page.shown).toMatchObject({ item: refreshed, pageData: { defaultSku: 20 } });
});

/**
 * The cast gets null past the type. The test still expects variantSkus to be [10], as in item(1).
 */
const unlisted = { ...item(1), variantSkus: null as never };
test.each([
  ['lists no variants', { pageData: {}, itemData: { 1: unlisted } }, false],
  ['leaves out a known product', { pageData: {}, itemData: null }, true],
  ['names no product, of a known one', { pageData: {}, itemData: {} }, true],
  ['says nothing, of a known product', {}, true],
])('a product is shown when its answer %s', async (_case, said, isKnown) => {
  // This has to come before the page opens, so that the item is already held when the answer
  // arrives.
  if (isKnown) TestBed.inject(Store).dispatch(setItemsToDictAction({ itemData: { 1: item(1) } }));
  const { page, request } = open(1);
  await settled();
  request.next(said);
  await settled();
  expect(page.shown).toMatchObject({ pageData: {}, item: item(1) });
});

test.each([{}, { pageData: {}, itemData: {} }, { itemData: { 1: { ...item(1), skuData: null } } }])(
  'of an unknown product %j is no answer',
  async (said) => {
    // The spy has to be in place before the answer, which is handled at once, without waiting.
    const show = vi.spyOn(TestBed.inject(ErrorService), 'handleGenericError');
    const { request } = open(1);
    request.next(said as ProductDetailsResponse);
    expect(show).toHaveBeenCalledOnce();
  },
);

test('an id from a link stays an id, and a refusal is shown', () => {
  const show = vi.spyOn(TestBed.inject(ErrorService), 'handleGenericError');
  // throwError fails on subscription, so the refusal is handled within the fetch call and the test
  // needs no waiting.
  get.mockReturnValue(throwError(() => new ApiStatusError({ statusCode: 404 } as never)));
  adapter.fetchProductDetailsData('1/../2?x=3', 7);
  // Slashes and the question mark are encoded, so the id can add neither a path segment nor a
  // query parameter.
  expect(get).toHaveBeenCalledWith({
    path: 'PRODUCT_DETAILS',
    urlParams: '1%2F..%2F2%3Fx%3D3',
    queryParams: { 'selected-sku-id': 7 },
  });
  expect(show).toHaveBeenCalledTimes(1);
});
