/*
 * Registers the routes under /control that read and change the backend's state behind the app's
 * back. Handlers work directly on the shared world object: its catalogue, its watch of seen
 * requests and faults, and its accounts. Customer state is reached through the pieces registry,
 * where every piece supplies a schema and an accessor, so one PATCH can touch several pieces. The
 * body schemas at the end belong to the handlers, which rely on the shapes they describe.
 */
import type { Api } from './api.ts';
import { price } from './catalogue/products.ts';
import { Refusal } from './envelope.ts';
import { pieces } from './state.ts';
import { isUnder, type Fault } from './watch.ts';
import type { Account } from './world.ts';

/**
 * A field left out stays as it was, while a null nextAvailableDate is a value and gets written.
 */
interface SkuChange {
  unitPrice?: number;
  unitMrp?: number;
  outOfStock?: boolean;
  nextAvailableDate?: string | null;
}

/** How tests and people look behind the scenes and set them. */
export function control(api: Api): void {
  const { server, world } = api;
  const done = () => ({ done: true });

  server.post('/control/reset', () => {
    world.reset();
    return done();
  });

  customers(api);

  server.patch<{ Params: { id: string }; Body: SkuChange }>(
    '/control/skus/:id',
    { schema: { body: skuSchema } },
    ({ params, body }) => {
      const sku = world.catalogue.skus.get(Number(params.id));
      if (!sku) throw new Refusal('No such SKU.', null, 404);
      // What remains after the two prices holds just the stock fields that were sent, so the
      // Object.assign below leaves the others alone.
      const { unitPrice, unitMrp, ...stock } = body;
      // With one price sent, the other gives way so that the price does not exceed the MRP. For a
      // SKU at 50 with an MRP of 60, a unitPrice of 80 lifts the MRP to 80, and a unitMrp of 40
      // lowers the price to 40. When both are sent, both are taken as they are.
      const mrp = unitMrp ?? Math.max(sku.pricingInfo.unitMrp, unitPrice ?? 0);
      price(sku, unitPrice ?? Math.min(sku.pricingInfo.unitPrice, mrp), mrp);
      Object.assign(sku.oosInfo, stock);
      return sku;
    },
  );

  server.get<{ Querystring: { path?: string; method?: string; phone?: string } }>(
    '/control/requests',
    ({ query: { path, method, phone } }) =>
      world.watch.seen.filter(
        (one) =>
          (!path || isUnder(one.path, path)) &&
          (!method || one.method === method.toUpperCase()) &&
          (!phone || one.phone === phone),
      ),
  );
  server.delete('/control/requests', () => {
    world.watch.seen = [];
    return done();
  });

  server.post<{ Body: Fault }>('/control/faults', { schema: { body: faultSchema } }, ({ body }) => {
    world.watch.faults.push(body);
    return done();
  });
  server.delete('/control/faults', () => {
    world.watch.faults = [];
    return done();
  });
}

function customers(api: Api): void {
  // Names and schemas are read here once, at registration, so a piece added to the registry
  // afterwards is not among the names that PATCH accepts.
  const schemas = [...pieces].map(([name, { schema }]) => [name, schema]);
  const partSchema = {
    type: 'object',
    propertyNames: { enum: ['customer', ...pieces.keys()] },
    properties: { customer: { type: 'object' }, ...Object.fromEntries(schemas) },
  };

  api.onControl('GET', ({ account }) => shown(account));
  api.onControl<Record<string, object>>(
    'PATCH',
    ({ account, body: { customer = {}, ...parts } }) => {
      merge(account.customer, customer);
      // The non-null assertion leans on propertyNames in partSchema, which admits just customer
      // and the names of pieces. Merging works in place, on the object that the accessor returns.
      for (const [name, part] of Object.entries(parts)) merge(pieces.get(name)!.of(account), part);
      return shown(account);
    },
    partSchema,
  );
  api.onControl('DELETE', ({ account }) => api.world.forget(account.customer.mobileNumber));
  api.onControl('POST sign-in', ({ account }) => ({ key: api.world.signIn(account) }));
}

function shown(account: Account): object {
  const { customer, code, referralCode } = account;
  const parts = [...pieces].map(([name, { of }]) => [name, of(account)]);
  return { customer, code, referralCode, ...Object.fromEntries(parts) };
}

/** Records are merged, everything else is replaced. */
function merge(target: object, change: object): void {
  const fields = target as Record<string, unknown>;
  for (const [name, value] of Object.entries(change)) {
    const old = fields[name];
    // Nested records keep the fields that the change does not name: {a: {x: 1, y: 2}} changed by
    // {a: {y: 3}} gives {a: {x: 1, y: 3}}. A list or a null on either side means replacement.
    if (isRecord(old) && isRecord(value)) merge(old, value);
    else fields[name] = value;
  }
}

/**
 * Null and arrays also have the type 'object', hence the two extra tests.
 */
const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const skuSchema = {
  type: 'object',
  additionalProperties: false,
  properties: {
    unitPrice: { type: 'number', minimum: 0 },
    unitMrp: { type: 'number', minimum: 0 },
    outOfStock: { type: 'boolean' },
    nextAvailableDate: { type: ['string', 'null'] },
  },
};

const faultSchema = {
  type: 'object',
  required: ['path'],
  properties: {
    path: { type: 'string', minLength: 1 },
    answer: {
      anyOf: [{ type: 'integer', minimum: 200, maximum: 599 }, { enum: ['refuse', 'hang', 'cut'] }],
    },
    delay: { type: 'integer', minimum: 0 },
    times: { type: 'integer', minimum: 1 },
  },
};
