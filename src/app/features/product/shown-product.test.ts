/*
 * Checks which variant `shownProduct` settles on for an entry, given its preferences and the cart.
 * `show` replaces the cart and product adapters with stubs and leaves `SkuService` as it is, so
 * its own choosing rules run here. The entity goes in as a signal, and the cart as a subject that
 * a test can push to later.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject, of } from 'rxjs';
import { expect, test } from 'vitest';
import { EntityType } from '../../core/constants/widgets';
import { CartAdapter } from '../cart/cart.adapter';
import { ProductAdapter } from './product.adapter';
import type { ProductItem, ProductSku } from '../goods/goods.records';
import { type ProductEntity, shownProduct } from './shown-product';

const sku = (skuId: number, outOfStock = false): ProductSku => ({
  skuId,
  itemId: 1,
  skuName: 'Tomato',
  variantUnit: '250 gm',
  pricingInfo: { unitPrice: 14, unitMrp: 18 },
  oosInfo: { outOfStock, nextAvailableDate: null },
});
/**
 * Variant 11 is the usual one, 12 is in stock and 13 is sold out, so each rule has a variant that
 * shows it.
 */
const item: ProductItem = {
  itemId: 1,
  defaultSku: 11,
  variantSkus: [11, 12, 13],
  skuData: { 11: sku(11), 12: sku(12), 13: sku(13, true) },
};

/**
 * The default subject is made anew on each call, so no cart carries over between tests.
 */
function show(entity: ProductEntity, inCart = new BehaviorSubject<number[]>([])) {
  TestBed.configureTestingModule({
    providers: [
      { provide: CartAdapter, useValue: { getAllVariantsInCart: () => inCart } },
      {
        provide: ProductAdapter,
        useValue: { getItemDetails: () => of(item), getSkuDetails: (id: number) => of(sku(id)) },
      },
    ],
  });
  // `shownProduct` calls `inject`, which throws outside an injection context.
  const shown = TestBed.runInInjectionContext(() => shownProduct(signal(entity)));
  // The tick runs the effect behind `toObservable`; before it the entity has not reached the
  // stream and the signal is still undefined.
  return () => {
    TestBed.tick();
    return shown()?.sku?.skuId;
  };
}

test.each<[string, ProductEntity, number[], number | undefined]>([
  ['the usual variant', {}, [], 11],
  ['the preferred one', { preferredSkuId: 12 }, [], 12],
  ['the usual one while the preferred is sold out', { preferredSkuId: 13 }, [], 11],
  ['the usual one for a preferred one it lacks', { preferredSkuId: 99 }, [], 11],
  ['the one in the cart', { preferredSkuId: 12 }, [13], 13],
  ['the usual one when the cart holds several', { preferredSkuId: 12 }, [12, 13], 11],
  ['the usual one whatever the cart holds', { isFixed: true }, [13], 11],
  ['a variant by itself', { type: EntityType.SKU, id: 12 }, [13], 12],
  ['nothing for an entry of another kind', { type: 'brand' as EntityType }, [], undefined],
])('shows %s', (_, entity, inCart, skuId) => {
  // The row is spread last, so its own `id` and `type` replace these: the single variant asks for
  // SKU 12, not item 1.
  const shown = show({ id: 1, type: EntityType.ITEM, ...entity }, new BehaviorSubject(inCart));
  expect(shown()).toBe(skuId);
});

test('follows the cart', () => {
  const inCart = new BehaviorSubject<number[]>([]);
  const shown = show({ id: 1, type: EntityType.ITEM }, inCart);
  expect(shown()).toBe(11);
  inCart.next([12]);
  expect(shown()).toBe(12);
});
