/*
 * Runs the adapter against a real store with the cart and product reducers, so that actions,
 * reducers and selectors are checked together. State goes in as a server answer dispatched
 * directly or through the adapter's own methods, and is read back from the adapter's streams. No
 * effects are provided, so asking for a validation sends no request.
 */
import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { type Observable, firstValueFrom } from 'rxjs';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { ProductItem } from '../goods/goods.records';
import { setItemsToDictAction } from '../goods/store/product.actions';
import { productReducer } from '../goods/store/product.reducer';
import { CartAdapter } from './cart.adapter';
import type { CartMeta } from './cart-meta.records';
import type { Cart, CartItem } from './cart.records';
import {
  preCheckoutValidateCartRequestSuccessAction,
  validateCartRequestCompleteAction,
} from './store/cart.actions';
import { cartReducer } from './store/cart.reducer';

const line = (sku_id: number, quantity: number, more: Partial<CartItem> = {}): CartItem => ({
  type: 'addon',
  sku_id,
  quantity,
  ...more,
});
const priced = (sku_id: number, quantity: number, unit_price?: number, unit_mrp?: number) =>
  line(sku_id, quantity, { pricing_info: { unit_price, unit_mrp } });

let store: Store;
let cart: CartAdapter;
/**
 * A store stream emits its present value on subscribing, so this reads the state as the last
 * dispatch left it.
 */
const now = <T>(stream: Observable<T>): Promise<T> => firstValueFrom(stream);
/**
 * Plays the server's answer without a request; `answer` is spread last and may replace the uuid
 * and the meta.
 */
const validated = (answer: Partial<Cart>): void =>
  store.dispatch(
    validateCartRequestCompleteAction({
      data: { cart: { uuid: 'server', meta: {}, ...answer }, hasAddress: true },
    }),
  );

beforeEach(() => {
  TestBed.configureTestingModule({
    providers: [provideStore({ cart: cartReducer, product: productReducer })],
  });
  store = TestBed.inject(Store);
  cart = TestBed.inject(CartAdapter);
});

test('quantities of paid lines, alone and by variants', async () => {
  validated({
    items: [line(1, 2), line(1, 1, { is_reward_sku: true }), line(2, 1)],
    unavailable_items: [line(3, 4)],
  });
  // The free line of SKU 1 is left out: 2, not 2 + 1.
  expect(await now(cart.getItemQuantity(1))).toBe(2);
  expect(await now(cart.getItemQuantity(9))).toBe(0);
  expect(await now(cart.getAllVariantsQuantity([1, 9]))).toEqual({
    qty: 2,
    multipleVariants: false,
  });
  expect(await now(cart.getAllVariantsQuantity([1, 2]))).toEqual({
    qty: 3,
    multipleVariants: true,
  });
  // The ids come back in the order asked, not that of the cart, and SKU 3 counts although it is
  // unavailable.
  expect(await now(cart.getAllVariantsInCart([9, 3, 1]))).toEqual([3, 1]);
});

test('the value of one item counts all its variants', async () => {
  const item: ProductItem = { itemId: 7, defaultSku: 1, variantSkus: [1, 2, 3], skuData: {} };
  store.dispatch(setItemsToDictAction({ itemData: { 7: item } }));
  validated({ items: [priced(1, 2, 10), priced(2, 1, 5.5), line(3, 1), priced(4, 1, 99)] });
  // 2 × 10 + 1 × 5.5 = 25.5: SKU 3 has no price and adds nothing, and SKU 4 is no variant of item
  // 7.
  expect(await now(cart.getItemLevelCartValue(7))).toBe(25.5);
  expect(await now(cart.getItemLevelCartValue(8))).toBe(0);
});

// 3 × 33.335 = 100.005 becomes 100.01. A saving of 10 − 9 = 1 is reported as 0. In the last case
// only SKU 1 has a price, which gives 2 × 10 = 20 and a saving of 2 × 5 = 10, yet all 2 + 1 + 1 =
// 4 pieces are counted.
test.each([
  [
    'rounds a half upward',
    [priced(1, 3, 33.335)],
    { cartTotal: 100.01, totalSaving: 0, itemCount: 3 },
  ],
  [
    'keeps quiet about one rupee',
    [priced(1, 1, 9, 10)],
    { cartTotal: 9, totalSaving: 0, itemCount: 1 },
  ],
  [
    'adds what is priced',
    [priced(1, 2, 10, 15), priced(2, 1, undefined, 8), line(3, 1)],
    { cartTotal: 20, totalSaving: 10, itemCount: 4 },
  ],
])('floating cart %s', async (_name, items, expected) => {
  validated({ items });
  expect(await now(cart.floatingCart$)).toEqual(expected);
});

describe('validation', () => {
  test('an empty answer leaves the lines to be cleared by their own action', async () => {
    validated({ items: [line(1, 1)] });
    validated({ uuid: 'other', items: [], unavailable_items: [] });
    // The line from the first answer is still there; only clearing the cart takes it out.
    expect(await now(cart.cartItems$)).toHaveLength(1);
    cart.clearCart();
    expect(await now(cart.isCartEmpty$)).toBe(true);
    expect(await now(cart.getItemQuantity(1))).toBe(0);
  });

  test('unavailable lines alone are a cart too', async () => {
    validated({ unavailable_items: [line(1, 1)] });
    expect(await now(cart.isCartEmpty$)).toBe(false);
    expect(await now(cart.unavailableItemsCount$)).toBe(1);
    cart.removeAllUnavailableItems();
    expect(await now(cart.isCartEmpty$)).toBe(true);
  });

  test('a restored coupon stays to be applied until the server has answered', async () => {
    const meta: CartMeta = { discount_info: { coupon_code: 'MILK', is_applied: true } };
    cart.updateItemsInCart({
      items: [line(1, 1)],
      meta,
      coupon_code: 'MILK',
      couponApplying: true,
    });
    expect(await now(cart.cartModified$)).toBe(true);
    expect(await now(cart.cartCouponCode$)).toMatchObject({
      couponCode: 'MILK',
      couponApplying: true,
    });

    const answer: Cart = { uuid: 'a', items: [line(1, 1)], meta };
    // The answer to a pre-checkout validation settles the coupon and the modified flag just as the
    // local change had raised them.
    store.dispatch(
      preCheckoutValidateCartRequestSuccessAction({ payload: { cart: answer, isValid: true } }),
    );
    expect(await now(cart.cartCouponCode$)).toMatchObject({
      isApplied: true,
      couponApplying: false,
    });
    expect(await now(cart.cartModified$)).toBe(false);
  });

  test('a discount without a code is no coupon', async () => {
    validated({ items: [line(1, 1)], meta: { discount_info: { discount_amount: 5 } } });
    expect(await now(cart.cartCouponCode$)).toBeNull();
    // `is_applied` is filled in as false when the server leaves it out.
    expect(await now(cart.discountInfo$)).toEqual({ discount_amount: 5, is_applied: false });
  });
});

test('gaps in a stored cart do no harm', async () => {
  // The null entry is dropped on the way in, so readers of the lines needn't check for one.
  cart.updateItemsInCart({ items: [null as unknown as CartItem, line(1, 2)] });
  expect(await now(cart.cartItems$)).toEqual([line(1, 2)]);
  expect(await now(cart.cartUnavailableItems$)).toEqual([]);
});

test('updating the stored cart asks for a plain validation', () => {
  const dispatch = vi.spyOn(store, 'dispatch');
  const cartBody = { items: [], uuid: 'u' };
  cart.updateCartInStore(cartBody);
  expect(dispatch).toHaveBeenCalledWith({
    type: '[CART PAGE VALIDATE] Validate cart page data',
    cartBody,
  });
});
