import type { FastifyInstance, FastifyRequest, HTTPMethods } from 'fastify';
import { Bare, Refusal } from './envelope.ts';
import type { Account, World } from './world.ts';

export interface Call<Body = unknown> {
  account?: Account;
  params: Record<string, string>;
  query: Record<string, string>;
  body: Body;
  headers: FastifyRequest['headers'];
  /** Scheme and host that the caller reached this server by. */
  origin: string;
}

export interface CustomerCall<Body = unknown> extends Call<Body> {
  account: Account;
}

type Schema = Record<string, unknown>;

const phoneSchema = {
  type: 'object',
  properties: { phone: { type: 'string', pattern: '^\\d{10}$' } },
};

/** The endpoints under `/app/`. Each gives the data of its answer, or throws a `Refusal`. */
export class Api {
  /** For what stands beside the API: other hosts, and control verbs that concern no customer. */
  readonly server: FastifyInstance;
  readonly world: World;
  /** Shows a line to whoever runs the server. */
  readonly tell: (line: string) => void;

  constructor(server: FastifyInstance, world: World, tell: (line: string) => void) {
    this.server = server;
    this.world = world;
    this.tell = tell;
  }

  /** For signed-in customers; `schema` checks the body. */
  on<Body = unknown>(
    endpoint: `${'GET' | 'POST' | 'PUT' | 'DELETE'} ${string}`,
    answer: (call: CustomerCall<Body>) => unknown,
    schema?: Schema,
  ): void {
    this.#route(endpoint, schema, (call) => {
      if (!call.account) throw new Refusal('Invalid token.', null, 401);
      return answer({ ...call, account: call.account } as CustomerCall<Body>);
    });
  }

  /** For signed-in customers, and under `browse/` for everybody. */
  onBrowse(path: string, answer: (call: Call) => unknown): void {
    this.on(`GET ${path}`, answer);
    this.onOpen(`GET browse/${path}`, answer);
  }

  /** Without a token. */
  onOpen<Body = unknown>(
    endpoint: `${'GET' | 'POST'} ${string}`,
    answer: (call: Call<Body>) => unknown,
    schema?: Schema,
  ): void {
    this.#route(endpoint, schema, (call) => answer(call as Call<Body>));
  }

  /** For tests and people behind the scenes: `/control/customers/<phone>/<path>`. */
  onControl<Body = unknown>(
    endpoint: `${'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'}${'' | ` ${string}`}`,
    answer: (call: { account: Account; body: Body }) => unknown,
    schema?: Schema,
  ): void {
    const [method, path = ''] = endpoint.split(' ');
    this.server.route<{ Params: { phone: string } }>({
      method: method as HTTPMethods,
      url: `/control/customers/:phone/${path}`,
      schema: { params: phoneSchema, ...(schema && { body: schema }) },
      handler: async ({ params, body }) =>
        (await answer({ account: this.world.open(params.phone), body: body as Body })) ?? {
          done: true,
        },
    });
  }

  #route(endpoint: string, schema: Schema | undefined, answer: (call: Call) => unknown): void {
    const [method, path] = endpoint.split(' ');
    this.server.route({
      method: method as HTTPMethods,
      url: `/app/${path}`,
      schema: schema && { body: schema },
      handler: async (request) => {
        const data = await answer(this.#callOf(request));
        if (data instanceof Bare) return data.body;
        return { statusCode: 0, statusMessage: 'success', data: data ?? null };
      },
    });
  }

  #callOf(request: FastifyRequest): Call {
    const query = Object.entries(request.query as Record<string, string | string[]>);
    return {
      account: this.world.accountOf(request.headers.authorization),
      params: request.params as Record<string, string>,
      query: Object.fromEntries(query.map(([name, value]) => [name, String(value)])),
      body: request.body,
      headers: request.headers,
      origin: `${request.protocol}://${request.host}`,
    };
  }
}
