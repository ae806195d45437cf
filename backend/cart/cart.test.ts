/*
 * Tests pricing and checkout over HTTP, with stock, prices and wallet set through the control
 * endpoints. Before each test the customer gets 500 in the wallet and an address, and three SKUs
 * cost 100 and are in stock. A validated cart is sent back to checkout as it came, which is how
 * the app works too.
 */
import assert from 'node:assert/strict';
import { beforeEach, describe, it } from 'node:test';
import { dayFromNow } from '../text.ts';
import { testServer } from '../test-server.ts';

const phone = '9876543210';
/**
 * One server serves the whole file, so changes outlive a test until `beforeEach` sets them back.
 */
const { send, json, signIn, base } = testServer();
let token = '';
/** Three SKUs in stock at ₹100. */
let skus: number[] = [];

const ask = (path: string, body: object) => json(send('POST', `/app/cart/${path}`, body, token));
const line = (sku_id: number, quantity = 1, more = {}) => ({ sku_id, quantity, ...more });
const validate = async (body: object) => (await ask('v3/validate', body)).data.cart;
const customer = () => json(send('GET', `/control/customers/${phone}`));
/**
 * Uses `fetch` directly because the transaction travels in a header of its own.
 */
const checkOut = async (cart: object, transaction: string) => {
  const response = await fetch(`${base()}/app/cart/v1/checkout`, {
    method: 'POST',
    body: JSON.stringify(cart),
    headers: {
      'content-type': 'application/json',
      authorization: `Token ${token}`,
      'vexa-payment-transaction-id': transaction,
    },
  });
  return response.json();
};

beforeEach(async () => {
  // Comes first, as the category request below needs the token.
  token = await signIn(phone);
  await send('PATCH', `/control/customers/${phone}`, {
    customer: { walletBalance: 500, address: { hasAddress: true } },
  });
  const { data } = await json(send('GET', '/app/category/v1/l1-category/100/', undefined, token));
  const items: { defaultSku: number }[] = Object.values(data.itemData);
  skus = items.slice(0, 3).map(({ defaultSku }) => defaultSku);
  // Also undoes what an earlier test did to the stock and the dates of these SKUs.
  const stock = { unitPrice: 100, unitMrp: 120, outOfStock: false, nextAvailableDate: null };
  for (const id of skus) await send('PATCH', `/control/skus/${id}`, stock);
});

describe('the price of a cart', () => {
  it('counts goods, delivery, tax, coupon and wallet', async () => {
    const [a = 0, b = 0] = skus;
    // One item pays 100 + 20 fee + 1 tax. Two reach 200, past the limit of 199, and ship free.
    // FRESH50 takes 50 off 300 but nothing off 200. The last case, at 1000, is more than the
    // wallet holds.
    const cases = [
      { items: [line(a)], pays: 121, fee: 20, discount: 0 },
      { items: [line(a, 2)], pays: 200, fee: 0, discount: 0 },
      { items: [line(a, 2), line(b)], coupon_code: 'FRESH50', pays: 250, fee: 0, discount: 50 },
      { items: [line(a, 2)], coupon_code: 'FRESH50', pays: 200, fee: 0, discount: 0 },
      { items: [line(a, 5), line(b, 5)], pays: 1000, fee: 0, discount: 0 },
    ];
    // `request` is what remains after the expected values are taken out: the items and perhaps a
    // coupon code.
    for (const { pays, fee, discount, ...request } of cases) {
      const { meta } = await validate(request);
      const { real_amount, delivery_fee } = meta.payment_data;
      assert.deepEqual([real_amount, delivery_fee], [pays, fee]);
      assert.equal(meta.discount_info?.discount_amount ?? 0, discount);
      assert.equal(meta.wallet_info.is_sufficient, pays <= 500);
      // For 1000 to pay and 500 in the wallet, 500 more is required; smaller carts require 0.
      assert.equal(meta.wallet_info.extra_required, Math.max(0, pays - 500));
    }
  });

  it('sets apart what is sold out and moves what comes later', async () => {
    const [a = 0, b = 0, c = 0] = skus;
    await send('PATCH', `/control/skus/${a}`, { outOfStock: true });
    await send('PATCH', `/control/skus/${b}`, { nextAvailableDate: dayFromNow(3) });
    // What the app last showed the customer: tomorrow, at 100. The second SKU can no longer keep
    // that day, so its change must be announced.
    const promised = { delivery_date: dayFromNow(1), pricing_info: { unit_price: 100 } };
    const cart = await validate({ items: [a, b, c].map((id) => line(id, 1, promised)) });
    assert.deepEqual(
      cart.items.map((one: { delivery_date: string }) => one.delivery_date),
      [dayFromNow(3), dayFromNow(1)],
    );
    assert.equal(cart.unavailable_items[0].sku_id, a);
    // Two lines at 100 are left; the sold-out one is not counted.
    assert.equal(cart.meta.payment_data.pre_discount, 200);
    assert.ok(cart.meta.delivery_date_changed_header_info.title);
  });
});

describe('checkout', () => {
  it('orders as often as it is asked, also under one transaction, while the money lasts', async () => {
    const cart = await validate({ items: [line(skus[0] ?? 0, 2)] });
    // Each order costs 200, so the wallet goes from 500 to 300 to 100, and the third is refused.
    // The calls are awaited one by one, which makes the order of the results certain.
    const answers = [
      await checkOut(cart, '1'),
      await checkOut(cart, '1'),
      await checkOut(cart, '1'),
    ];
    assert.deepEqual(
      answers.map(({ statusCode }) => statusCode),
      [0, 0, 1],
    );
    const account = await customer();
    assert.equal(account.customer.walletBalance, 100);
    assert.equal(account.placedOrders.orders.length, 2);
  });

  it('refuses what the customer has not seen or cannot get', async () => {
    const [id = 0] = skus;
    const cart = await validate({ items: [line(id, 2)] });
    // Each step repairs the one before and spoils one thing more, so a refusal has a single cause.
    // They must run in this order: the price returns to 100 as the day moves, the day is cleared
    // as the stock ends, and the stock returns as the address goes.
    const spoil: [string, () => Promise<unknown>][] = [
      ['price', () => send('PATCH', `/control/skus/${id}`, { unitPrice: 90 })],
      [
        'day',
        () =>
          send('PATCH', `/control/skus/${id}`, {
            unitPrice: 100,
            nextAvailableDate: dayFromNow(3),
          }),
      ],
      [
        'stock',
        () => send('PATCH', `/control/skus/${id}`, { nextAvailableDate: null, outOfStock: true }),
      ],
      [
        'address',
        async () => {
          await send('PATCH', `/control/skus/${id}`, { outOfStock: false });
          await send('PATCH', `/control/customers/${phone}`, {
            customer: { address: { hasAddress: false } },
          });
        },
      ],
    ];
    // Asked before anything is spoiled, so the empty list alone is the reason.
    assert.equal((await checkOut({ items: [] }, '0')).statusCode, 1);
    for (const [what, change] of spoil) {
      await change();
      // The cart is still the one validated at the start; even the lower price of 90 is refused,
      // because it differs from what the customer saw.
      assert.equal((await checkOut(cart, what)).statusCode, 1, what);
    }
    // No refused checkout may take money.
    assert.equal((await customer()).customer.walletBalance, 500);
  });
});
