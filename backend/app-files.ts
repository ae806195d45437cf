import { existsSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import fastifyStatic from '@fastify/static';
import type { FastifyInstance, FastifyReply } from 'fastify';

/** What the build names; the files under `assets/` keep their own names. */
const hashedName = /^(?!assets\/).*-[\w-]{8}\.\w+$/;

/** Serves a built app as a good host would; what it gives back sends the app's page. */
export async function appFiles(
  server: FastifyInstance,
  folder: string,
): Promise<(reply: FastifyReply) => FastifyReply> {
  if (!existsSync(join(folder, 'index.html'))) {
    throw new Error(`There is no built app in ${folder}: run "npm run build" first.`);
  }
  const file = join(folder, 'headers.json');
  // Written by "npm run build"; a bare "ng build" has none.
  const headers = existsSync(file)
    ? (JSON.parse(readFileSync(file, 'utf8')) as Record<string, string>)
    : {};
  await server.register(fastifyStatic, {
    root: folder,
    preCompressed: true,
    decorateReply: false,
    cacheControl: false,
    setHeaders: (reply, path) => {
      reply.headers({ ...headers, 'cache-control': cachingOf(relative(folder, path)) });
    },
  });
  return (reply) =>
    reply
      .headers({ ...headers, 'cache-control': 'no-cache' })
      .sendFile('index.html', folder, { cacheControl: false });
}

function cachingOf(path: string): string {
  if (hashedName.test(path)) return 'public, max-age=31536000, immutable';
  // A picture of yesterday does no harm; waiting for an answer at each start does.
  if (path.startsWith('assets/')) return 'public, max-age=86400, stale-while-revalidate=2592000';
  return 'no-cache';
}
