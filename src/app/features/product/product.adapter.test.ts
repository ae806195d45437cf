/*
 * Runs the product adapter against a real store with the real reducer, so actions, reducer and
 * selectors are tested together. Records are dispatched directly and read back through the
 * adapter.
 */
import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { expect, test } from 'vitest';
import { ProductAdapter } from './product.adapter';
import type { ProductSku } from '../goods/goods.records';
import { setItemsToDictAction, setSkusToDictAction } from '../goods/store/product.actions';
import { productReducer } from '../goods/store/product.reducer';

const sku = (skuId: number, more: Partial<ProductSku> = {}): ProductSku => ({
  skuId,
  itemId: 1,
  skuName: 'Milk',
  variantUnit: '500 ml',
  pricingInfo: { unitMrp: 30, unitPrice: 28 },
  ...more,
});

test('newer records replace older ones whole, and only refreshes are counted', async () => {
  // The state has to be registered as product for the selectors to find it.
  TestBed.configureTestingModule({ providers: [provideStore({ product: productReducer })] });
  const store = TestBed.inject(Store);
  const products = TestBed.inject(ProductAdapter);
  const counter = () => firstValueFrom(products.cronUpdateCounter$);

  // Neither of these first two dispatches carries fromCron, so the counter stays at 0.
  store.dispatch(setSkusToDictAction({ skuData: { 5: sku(5, { tag: 'New' }), 6: sku(6) } }));
  store.dispatch(setItemsToDictAction({}));
  expect(await counter()).toBe(0);
  // SKU 5 comes again without its tag. This refresh and the one for items each add one, which
  // makes 2, although the latter brings no records.
  store.dispatch(setSkusToDictAction({ skuData: { 5: sku(5) }, fromCron: true }));
  store.dispatch(setItemsToDictAction({ itemData: {}, fromCron: true }));
  expect(await counter()).toBe(2);

  // The old tag is gone, so the record was replaced and not merged. SKU 6, absent from the
  // refresh, is still held.
  expect(await firstValueFrom(products.getSkuDetails(5))).toEqual(sku(5));
  expect(await firstValueFrom(products.getSkuDetails(6))).toEqual(sku(6));
  expect(await firstValueFrom(products.getItemDetails(9))).toBeUndefined();

  products.setVariantModalItemId(3);
  expect(await firstValueFrom(products.variantModalItemId$)).toBe(3);
  products.resetVariantModalItemId();
  expect(await firstValueFrom(products.variantModalItemId$)).toBeNull();
});
