/*
 * Runs the real product reducer and effects in a store and fakes only the API's `post`. Each test
 * dispatches a request and reads the outcome back through `ProductAdapter`: the records held and
 * the counter of refreshes. The fake answers mostly emit at once, so a dispatch has done its work
 * before the next line.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { EMPTY, Subject, firstValueFrom, of, throwError } from 'rxjs';
import type { Observable } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { ApiService } from '../../../core/api/api.service';
import { ProductAdapter } from '../../product/product.adapter';
import type { ProductSku } from '../goods.records';
import {
  setItemsToDictAction,
  setSkusToDictAction,
  updateItemsInItemDictRequest,
  updateSkusInSkuDictRequest,
} from './product.actions';
import { ProductEffects } from './product.effects';
import { productReducer } from './product.reducer';

/**
 * Builds a fresh object on each call, so two equal records are never the same reference. The first
 * test relies on that to tell a kept record from a replaced one.
 */
const sku = (skuId: number, unitPrice: number): ProductSku => ({
  skuId,
  itemId: 1,
  skuName: 'Milk',
  variantUnit: '500 ml',
  pricingInfo: { unitMrp: 30, unitPrice },
});
const answer = (data: unknown) => of({ statusCode: 0, data });

const post = vi.fn<(options: object) => Observable<unknown>>();
let store: Store;
let products: ProductAdapter;
beforeEach(() => {
  post.mockReset();
  TestBed.configureTestingModule({
    providers: [
      provideStore({ product: productReducer }),
      provideEffects(ProductEffects),
      { provide: ApiService, useValue: { post } },
    ],
  });
  store = TestBed.inject(Store);
  products = TestBed.inject(ProductAdapter);
});

const refreshes = () => firstValueFrom(products.cronUpdateCounter$);
const held = (skuId: number) => firstValueFrom(products.getSkuDetails(skuId));

// With nothing held there are no ids, so no call is made. Then 5 and 6 are held at 20 and the
// answer brings 6 at 25: only 6 is written, and 5 stays the very same object, hence `toBe`.
test('a refresh asks for every product held and replaces only those that changed', async () => {
  store.dispatch(updateSkusInSkuDictRequest());
  expect(post).not.toHaveBeenCalled();

  store.dispatch(setSkusToDictAction({ skuData: { 5: sku(5, 20), 6: sku(6, 20) } }));
  const unchanged = await held(5);
  post.mockReturnValue(answer({ skuData: { 5: sku(5, 20), 6: sku(6, 25) } }));
  store.dispatch(updateSkusInSkuDictRequest());
  expect(post).toHaveBeenCalledWith({
    path: 'SKU_LIST',
    body: { skuIds: [5, 6] },
    queryParams: { hub_id: 101, city_id: 6, region_id: 3 },
    silent: true,
  });
  expect(await held(6)).toEqual(sku(6, 25));
  expect(await held(5)).toBe(unchanged);
  expect(await refreshes()).toBe(1);

  // The same answer again now equals what is held, so nothing is set and the counter stays at 1.
  store.dispatch(updateSkusInSkuDictRequest());
  expect(await refreshes()).toBe(1);
});

// Four ways to bring nothing: completing without a value, throwing, null data, and data without
// the expected key. The second request proves that the effect still listens after each of them.
test.each([
  ['a silent failure', EMPTY],
  ['an error', throwError(() => new Error())],
  ['a refusal', of({ statusCode: 1, data: null })],
  ['an answer without records', answer({})],
])('%s goes unnoticed, and the next refresh counts', async (_case, failure) => {
  const itemData = { 1: { itemId: 1, defaultSku: 5, variantSkus: [5], skuData: {} } };
  store.dispatch(setItemsToDictAction({ itemData }));
  post.mockReturnValueOnce(failure);
  store.dispatch(updateItemsInItemDictRequest());
  expect(await refreshes()).toBe(0);

  post.mockReturnValueOnce(answer({ itemData: { 1: { ...itemData[1], defaultSku: 6 } } }));
  store.dispatch(updateItemsInItemDictRequest());
  expect(await refreshes()).toBe(1);
  expect((await firstValueFrom(products.getItemDetails(1)))?.defaultSku).toBe(6);
});

// The second request makes `switchMap` drop the first, so the late price of 21 has no subscriber
// and 22 stays.
test('a slow answer does not undo a newer one', async () => {
  store.dispatch(setSkusToDictAction({ skuData: { 5: sku(5, 20) } }));
  const slow = new Subject();
  post.mockReturnValueOnce(slow).mockReturnValueOnce(answer({ skuData: { 5: sku(5, 22) } }));
  store.dispatch(updateSkusInSkuDictRequest());
  store.dispatch(updateSkusInSkuDictRequest());
  slow.next({ statusCode: 0, data: { skuData: { 5: sku(5, 21) } } });
  expect(await held(5)).toEqual(sku(5, 22));
});
