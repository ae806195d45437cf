import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';

const hashedName = /-[A-Z0-9]{8}\.\w+$/;

/** Serves a built app as a good host would: names with a hash never change, all others may. */
export async function appFiles(server: FastifyInstance, folder: string): Promise<void> {
  await server.register(fastifyStatic, {
    root: folder,
    preCompressed: true,
    decorateReply: false,
    cacheControl: false,
    setHeaders: (reply, path) => {
      reply.header(
        'cache-control',
        hashedName.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
      );
    },
  });
}
