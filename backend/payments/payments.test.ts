/*
 * Tests the way of a payment over HTTP: initiate, pay at the gateway, capture, then read the
 * wallet. `customer` signs in, opens one order and returns functions bound to that order, so each
 * test picks its own order of steps.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { testServer } from '../test-server.ts';

const { send, json, signIn, base } = testServer();
const phone = '9876543210';

async function customer() {
  const token = await signIn(phone);
  const ask = (path: string, body: object) =>
    json(send('POST', `/app/payment/v1/${path}`, body, token));
  // The amount is in paise: 50,000 is ₹500, which lifts the expected balance from 500 to 1000.
  const request = {
    amount: 50_000,
    method: 'upi',
    payment_partner: 'RAZORPAY',
    standardCheckout: true,
  };
  const { data } = await ask('initiate', request);
  const order: string = data.payment_partner_order_id;
  return {
    // A refusal shows as `statusCode` 1 in the body.
    refuses: async (paymentInfo: object) =>
      (await ask('initiate', { ...request, paymentInfo })).statusCode === 1,
    // The gateway's route reads raw bytes, hence the octet-stream type around the JSON.
    pay: async () => {
      const body = JSON.stringify({ approve: true });
      const headers = { 'content-type': 'application/octet-stream' };
      return fetch(`${base()}/gateway/orders/${order}/payments`, { method: 'POST', headers, body });
    },
    capture: (amount = 50_000) =>
      ask('capture', { order_id: order, amount, transaction_id: '1700000000000700001' }),
    balance: async () =>
      (await json(send('GET', '/app/wallet/v1/balance', undefined, token))).data.online,
  };
}

it('puts the money of a payment into the wallet once, however often it is asked for', async () => {
  const { pay, capture, balance } = await customer();
  assert.equal((await pay()).status, 200);
  // A capture with the wrong amount is refused and leaves the order paid, so the right one still
  // succeeds.
  assert.equal((await capture(90_000)).statusCode, 1);
  assert.equal((await capture()).success, true);
  assert.equal((await capture()).success, true);
  assert.equal(await balance(), 1000);
});

it('takes no money for a payment that it called failed', async () => {
  const { pay, capture, balance } = await customer();
  // Capturing before paying closes the order, so the later payment meets a 409.
  assert.equal((await capture()).success, false);
  assert.equal((await pay()).status, 409);
  assert.equal(await balance(), 500);
});

it('wants to see no card', async () => {
  const { refuses } = await customer();
  assert.equal(await refuses({ 'card[number]': '4111111111111111' }), true);
  assert.equal(await refuses({ method: 'card', save: 1 }), false);
});
