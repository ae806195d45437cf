/*
 * Builds the Fastify server that answers the API, the control road and, if given a folder, a built
 * app. Plugins and hooks are set up first, then the features and the control road add their routes
 * around one shared World. Each request passes the origin check, then any fault set for it, before
 * its handler runs. Refusals and other errors end in one handler, which gives them a common
 * envelope.
 */
import compress from '@fastify/compress';
import cors from '@fastify/cors';
import { resolve } from 'node:path';
import { constants } from 'node:zlib';
import Fastify, { type FastifyError, type FastifyInstance } from 'fastify';
import { Api } from './api.ts';
import { appFiles } from './app-files.ts';
import { control } from './control.ts';
import { Refusal, refused } from './envelope.ts';
import { features } from './features.ts';
import { World } from './world.ts';

export interface ServerOptions {
  /** Folder of a built app to serve beside the API. */
  app?: string;
  /** Where sign-in codes are shown. */
  tell?: (line: string) => void;
  /** Sends each empty list of the API as `null`, as some servers do. */
  nullLists?: boolean;
}

export async function createServer(options: ServerOptions = {}): Promise<FastifyInstance> {
  // Any non-empty value of the variable switches this on, even "0" or "false".
  const { tell = console.log, nullLists = Boolean(process.env['NULL_LISTS']) } = options;
  const app = options.app && resolve(options.app);
  // Without type coercion, the text "5" fails a schema that asks for an integer. Closing the
  // server also ends open connections, so a request left hanging can't hold it up.
  const server = Fastify({
    forceCloseConnections: true,
    routerOptions: { ignoreTrailingSlash: true, maxParamLength: 500 },
    ajv: { customOptions: { coerceTypes: false } },
  });
  const world = new World();

  const methods = ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'];
  await server.register(cors, {
    // Control paths get the origin false, which leaves out the header that would let other
    // websites read the answer.
    delegator: ({ url = '' }, answer) =>
      answer(null, { methods, origin: !url.startsWith('/control') && '*' }),
  });
  await server.register(compress, {
    encodings: ['br', 'gzip'],
    brotliOptions: { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } },
  });
  // Bodies of types without a parser of their own, such as uploaded pictures, arrive as raw
  // buffers, which storage keeps as they are.
  server.addContentTypeParser('*', { parseAs: 'buffer' }, (_request, body, done) => {
    done(null, body);
  });

  // Runs once the body is parsed, so a phone number in it can be read, but before the schema
  // check, so even a malformed request is met. The account's number wins over one in the body.
  server.addHook('preValidation', async (request, reply) => {
    if (request.url.startsWith('/control/')) return;
    const phone = world.accountOf(request.headers.authorization)?.customer.mobileNumber;
    await world.watch.meet(request, reply, phone ?? phoneIn(request.body));
  });
  server.addHook('onRequest', async (request, reply) => {
    if (request.url.startsWith('/app/')) reply.header('cache-control', 'no-store');
    const { origin } = request.headers;
    // Any website in the same browser could call it; asked by its route, whatever the URL looks like.
    const isControl = request.routeOptions.url?.startsWith('/control');
    // Requests without an Origin header pass. The host includes the port, and the origin "null"
    // doesn't parse, so it is refused too.
    if (isControl && origin && URL.parse(origin)?.host !== request.host) {
      throw new Refusal('Not for other websites.', null, 403);
    }
  });
  if (nullLists) {
    server.addHook('preSerialization', async (request, _reply, payload) =>
      request.url.startsWith('/app/') ? JSON.parse(JSON.stringify(payload, emptyAsNull)) : payload,
    );
  }

  server.setErrorHandler<FastifyError | Refusal>((error, _request, reply) => {
    if (error instanceof Refusal) {
      return reply.code(error.status).send(refused(error.message, error.data, error.status));
    }
    const status = error.statusCode ?? 500;
    // Browsers give up requests all the time.
    if (status >= 500 && error.code !== 'ERR_STREAM_PREMATURE_CLOSE') console.error(error);
    return reply.code(status).send(refused(error.message, null, status));
  });

  const api = new Api(server, world, tell);
  for (const feature of features) await feature(api);
  control(api);
  const sendPage = app && (await appFiles(server, app));

  // A GET path outside /app/ and /control/ with no file extension belongs to the app's own
  // routing: /collection/4 gets the page, /missing.js a 404.
  server.setNotFoundHandler((request, reply) => {
    const path = request.url.split('?')[0] ?? '';
    const isPage = request.method === 'GET' && !/^\/(app|control)\/|\.\w+$/.test(path);
    if (sendPage && isPage) return sendPage(reply);
    return reply
      .code(404)
      .send(refused(`This backend has no ${request.method} ${path}`, null, 404));
  });
  return server;
}

/**
 * A JSON.stringify replacer, called for nested values as well: {"a":[],"b":[1]} becomes
 * {"a":null,"b":[1]}.
 */
const emptyAsNull = (_name: string, value: unknown): unknown =>
  Array.isArray(value) && !value.length ? null : value;

/** The two sign-in requests carry the number in place of a token. */
function phoneIn(body: unknown): string | undefined {
  if (typeof body !== 'object' || body === null) return undefined;
  const { phone_number: asked, username } = body as Record<string, unknown>;
  const phone = asked ?? username;
  return typeof phone === 'string' ? phone : undefined;
}
