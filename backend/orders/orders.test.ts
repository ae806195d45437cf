/*
 * Tests orders through the HTTP routes, as the app and the control routes use them. Before every
 * test the customer signs in and gets two orders for tomorrow, and the tests then move deliveries
 * on or make past ones through the control routes. In the envelopes, statusCode 0 means done and 1
 * means refused.
 */
import assert from 'node:assert/strict';
import { beforeEach, it } from 'node:test';
import { testServer } from '../test-server.ts';
import { dayFromNow } from '../text.ts';

const phone = '9876543210';
const { send, json, signIn } = testServer();
let token = '';

const ask = async (method: string, path: string) =>
  json(send(method, `/app/${path}`, undefined, token));
const page = async (number = 1) => (await ask('GET', `orders/v4/my-orders?page=${number}`)).data;
const balance = async () => (await ask('GET', 'wallet/v1/balance')).data.online;
const control = (verb: string, body: object) =>
  json(send('POST', `/control/customers/${phone}/${verb}`, body));
/**
 * Worked out once when the tests load, and far enough ahead that the orders can still be
 * cancelled.
 */
const tomorrow = dayFromNow(1);

beforeEach(async () => {
  token = await signIn(phone);
  // The paid 90 differs from 2 times 50 on purpose of the check below: a refund worked out from
  // the unit price would give 100 and fail.
  const line = { quantity: 2, unitPrice: 50, unitMrp: 60, paid: 90, placedAt: Date.now() };
  const orders = [1, 2].map((orderId) => ({
    ...line,
    orderId,
    skuId: orderId,
    deliveryDate: tomorrow,
    timeSlot: '',
  }));
  // The control route replaces lists instead of merging them, so these two orders take the place
  // of whatever an earlier test left.
  await send('PATCH', `/control/customers/${phone}`, { placedOrders: { orders } });
});

it('gives the money of a cancelled item back once, and only before it is on its way', async () => {
  // Balances are compared with this one, not with a fixed sum, because the wallet need not start
  // empty.
  const before = await balance();
  assert.equal((await ask('DELETE', 'addon/v1/addon/1')).statusCode, 0);
  assert.equal((await ask('DELETE', 'addon/v1/addon/1')).statusCode, 1);
  assert.equal(await balance(), before + 90);

  const { futureOrders } = (await page()).pageData;
  const [delivery] = futureOrders.deliveryInfo;
  assert.deepEqual(
    delivery.orders.map((one: { cancelledOrder: boolean }) => one.cancelledOrder),
    [true, false],
  );
  // Without a target stage the delivery moves one step, from ORDER_SCHEDULED to PICKED_UP, which
  // is enough to rule out cancelling.
  await control('deliveries/advance', {});
  assert.equal((await ask('DELETE', 'addon/v1/addon/2')).statusCode, 1);
  assert.equal(await balance(), before + 90);
});

it('turns a delivery that has come into a past one, with its photos', async () => {
  const photos = () => ask('GET', `delivery/v1/proof?delivery_date=${tomorrow}`);
  assert.equal((await photos()).statusCode, 1);
  // The recorded moment outweighs the date, so a delivery due tomorrow already counts as come.
  await control('deliveries/advance', { to: 'DELIVERED' });
  const { futureOrders, pastOrders } = (await page()).pageData;
  assert.equal(futureOrders.totalDeliveryCount, 0);
  assert.equal(pastOrders.deliveryInfo[0].deliveryDate, tomorrow);
  assert.ok((await photos()).data.length);
});

it('pages through a past, the newest delivery first', async () => {
  await control('deliveries/past', { days: 25 });
  const dates: string[] = [];
  for (const number of [1, 2, 3]) {
    const { pastOrders } = (await page(number)).pageData;
    dates.push(...pastOrders.deliveryInfo.map((one: { deliveryDate: string }) => one.deliveryDate));
    // With 10 to a page, 25 deliveries fill pages of 10, 10 and 5, so the third has no next one.
    assert.equal(pastOrders.nextPageExists, number < 3);
  }
  // Starts at yesterday and goes back a day at a time. The two orders for tomorrow are still
  // upcoming and do not appear.
  assert.deepEqual(
    dates,
    Array.from({ length: 25 }, (_, index) => dayFromNow(-1 - index)),
  );
});
