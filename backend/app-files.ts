import { existsSync } from 'node:fs';
import { join, relative } from 'node:path';
import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';

/** What the build names; the files under `assets/` keep their own names. */
const hashedName = /^(?!assets\/).*-[\w-]{8}\.\w+$/;

/** Serves a built app as a good host would. */
export async function appFiles(server: FastifyInstance, folder: string): Promise<void> {
  if (!existsSync(join(folder, 'index.html'))) {
    throw new Error(`There is no built app in ${folder}: run "npm run build" first.`);
  }
  await server.register(fastifyStatic, {
    root: folder,
    preCompressed: true,
    decorateReply: false,
    cacheControl: false,
    setHeaders: (reply, path) => {
      reply.header('cache-control', cachingOf(relative(folder, path)));
    },
  });
}

function cachingOf(path: string): string {
  if (hashedName.test(path)) return 'public, max-age=31536000, immutable';
  // A picture of yesterday does no harm; waiting for an answer at each start does.
  if (path.startsWith('assets/')) return 'public, max-age=86400, stale-while-revalidate=2592000';
  return 'no-cache';
}
