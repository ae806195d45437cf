/*
 * Runs the support routes against a real server over HTTP, from complaint to refund, photo and
 * help pages. Each test starts from a reset backend with one customer signed in and two orders
 * delivered yesterday. The customer's stored state is set through the control routes, which also
 * lets a test move a refund back in time instead of waiting.
 */
import assert from 'node:assert/strict';
import { beforeEach, it } from 'node:test';
import { testServer } from '../test-server.ts';
import { dayFromNow } from '../text.ts';

const phone = '9876543210';
/**
 * Called before the beforeEach below so that its reset is registered first; the other way round,
 * the reset would come after the sign-in and the orders.
 */
const { send, json, signIn, base } = testServer();
const date = dayFromNow(-1);
let token = '';

const ask = (method: string, path: string, body?: object) =>
  json(send(method, `/app/${path}`, body, token));
const balance = async () => (await ask('GET', 'wallet/v1/balance')).data.online;
/**
 * The key 11 is the section for items, and issue 101 needs no photo while 102 does.
 */
const complaint = (orderId: number, quantity: number, issue = 101, more = {}) => ({
  order_date: date,
  11: [{ order_id: orderId, complaint_id: issue, quantity }],
  ...more,
});
const raise = (body: object) => ask('POST', 'self-serve/v1/complaints', body);

beforeEach(async () => {
  token = await signIn(phone);
  // Order 1 costs 45 a unit and stays below the limit for instant refunds; order 2, at 900, is
  // above it.
  const line = { skuId: 1, unitPrice: 50, unitMrp: 60, deliveryDate: date, timeSlot: '' };
  const orders = [
    { ...line, orderId: 1, quantity: 2, paid: 90, placedAt: 1 },
    { ...line, orderId: 2, quantity: 1, paid: 900, placedAt: 1 },
  ];
  await send('PATCH', `/control/customers/${phone}`, { placedOrders: { orders } });
});

it('pays back what is missing, once, and tells of it', async () => {
  const before = await balance();
  const { data } = await raise(complaint(1, 1));
  assert.equal(data.redirection_details.page_name, 'complaint-refund-details');
  assert.equal((await raise(complaint(1, 1))).statusCode, 1);
  // Checked after the second attempt, so it also shows that the refused complaint paid nothing.
  assert.equal(await balance(), before + 45);

  const id = data.complaints[0].complaint_id;
  const details = () => ask('GET', `self-serve/v1/refund-details?complaint_ids=${id}`);
  assert.equal((await details()).data.refund_details, null);
  // Only the time is replaced; the title checked next still needs the stored lines.
  await send('PATCH', `/control/customers/${phone}`, { complaintRefunds: { [id]: { at: 0 } } });
  assert.equal((await details()).data.title, '₹45 refunded');

  const { data: list } = await ask('GET', 'self-serve/v1/complaint-list?num_days=8');
  assert.equal(list.complaint_list[0].complaint_status_timeline.complaint_status, 'Resolved');
});

it('refuses more than came, and deliveries of long ago', async () => {
  // In turn: 3 units of an order of 2, an order that is not in the delivery, a delivery 11 days
  // back, and a request that names nothing.
  for (const body of [
    complaint(1, 3),
    complaint(7, 1),
    { ...complaint(1, 1), order_date: dayFromNow(-11) },
    { order_date: date },
  ]) {
    assert.equal((await raise(body)).statusCode, 1);
  }
});

it('asks for a photo where one tells something, and leaves large sums to a person', async () => {
  const next = async (body: object) =>
    (await ask('POST', 'self-serve/v1/multi-select-next-pages', body)).data;
  assert.equal((await next(complaint(1, 1, 102))).image_upload_page.required, true);
  assert.equal((await next(complaint(1, 1, 101))).image_upload_page.required, false);
  assert.equal((await raise(complaint(1, 1, 102))).data.type, 1);

  const form = new FormData();
  form.set('file', new File([new Uint8Array(4)], 'milk.png', { type: 'image/png' }));
  const headers = { authorization: `Token ${token}` };
  // Uses fetch directly because send would turn the form into JSON. No content type is set, so
  // fetch adds the one with the boundary.
  const upload = fetch(`${base()}/app/self-serve/v1/upload-image`, {
    method: 'POST',
    body: form,
    headers,
  });
  const { url } = (await json(upload)).data;
  assert.equal((await fetch(url)).headers.get('content-type'), 'image/png');

  const before = await balance();
  const answer = await raise(complaint(2, 1, 102, { complaint_images: [url] }));
  assert.equal(answer.data.redirection_details.open_chat, true);
  assert.equal(await balance(), before);
});

it('leads from the topics down to an answer', async () => {
  const node = async (id: number) =>
    (await ask('POST', 'self-serve/v1/faq/nodes/fetch', { node_id: id })).data;
  let { id, templates } = await node(25);
  // Three steps lead from 25 through 100 and 110 to 111, whose first child is a text block.
  for (let level = 0; level < 3; level += 1) {
    id = templates[0].id;
    ({ templates } = await node(id));
  }
  assert.equal(templates[0].component_type, 'text');
});
