import type { FastifyInstance } from 'fastify';
import { price } from './catalogue/products.ts';
import { Refusal } from './envelope.ts';
import { isUnder, type Fault } from './watch.ts';
import type { Account, World } from './world.ts';

type Part = Partial<Record<'customer' | 'config' | 'home', object>>;

interface SkuChange {
  unitPrice?: number;
  unitMrp?: number;
  outOfStock?: boolean;
  nextAvailableDate?: string | null;
}

/** How tests and people look behind the scenes and set them. */
export function control(server: FastifyInstance, world: World): void {
  const done = () => ({ done: true });

  server.post('/control/reset', () => {
    world.reset();
    return done();
  });

  customers(server, world);

  server.patch<{ Params: { id: string }; Body: SkuChange }>(
    '/control/skus/:id',
    { schema: { body: skuSchema } },
    ({ params, body }) => {
      const sku = world.catalogue.skus.get(Number(params.id));
      if (!sku) throw new Refusal('No such SKU.', null, 404);
      const { unitPrice, unitMrp, ...stock } = body;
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

function customers(server: FastifyInstance, world: World): void {
  type Phone = { Params: { phone: string } };
  const schema = {
    params: { type: 'object', properties: { phone: { type: 'string', pattern: '^\\d{10}$' } } },
  };
  const shown = ({ customer, config, home, code, referralCode }: Account) => ({
    customer,
    config,
    home,
    code,
    referralCode,
  });

  server.get<Phone>('/control/customers/:phone', { schema }, ({ params }) =>
    shown(world.open(params.phone)),
  );
  server.patch<Phone & { Body: Part }>(
    '/control/customers/:phone',
    { schema: { ...schema, body: partSchema } },
    ({ params, body }) => {
      const account = world.open(params.phone);
      merge(account, body);
      return shown(account);
    },
  );
  server.post<Phone>('/control/customers/:phone/sign-in', { schema }, ({ params }) => ({
    key: world.signIn(world.open(params.phone)),
  }));
  server.delete<Phone>('/control/customers/:phone', { schema }, ({ params }) => {
    world.forget(params.phone);
    return { done: true };
  });
}

/** Records are merged, everything else is replaced. */
function merge(target: object, change: object): void {
  const fields = target as Record<string, unknown>;
  for (const [name, value] of Object.entries(change)) {
    const old = fields[name];
    if (isRecord(old) && isRecord(value)) merge(old, value);
    else fields[name] = value;
  }
}

const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const partSchema = {
  type: 'object',
  additionalProperties: false,
  properties: {
    customer: { type: 'object' },
    config: { type: 'object' },
    home: {
      type: 'object',
      properties: {
        masthead: { enum: ['header', 'headerV2', 'miniHeader'] },
        widgets: { type: 'integer', minimum: 0, maximum: 500 },
        showGiftIcon: { type: 'boolean' },
      },
    },
  },
};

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
