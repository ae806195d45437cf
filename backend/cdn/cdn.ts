/*
 * Serves pictures, clips and an animation under /cdn. Pictures are drawn as SVG at each request,
 * from a path that may begin with a segment of transforms. Videos and the animation come from the
 * clips folder through reply.sendFile, which exists only once the static plugin is registered.
 */
import { join } from 'node:path';
import fastifyStatic from '@fastify/static';
import type { Api } from '../api.ts';
import { drawPicture } from './pictures.ts';

type Rest = { Params: { '*': string } };

const clips = join(import.meta.dirname, 'clips');
/**
 * Fits comma-separated pairs such as "w_200,h_100"; a folder like "tiles" has no underscore and
 * stays part of the path.
 */
const transformWords = /^[a-z]+_[\w.]+(,[a-z]+_[\w.]+)*$/;
/**
 * One year in seconds. A browser may keep a picture that long without asking again, so a changed
 * drawing needs a new address to be seen.
 */
const forever = 'public, max-age=31536000, immutable';

/** The picture, video and animation hosts. Whatever file is asked for, there is one. */
export async function cdn({ server }: Api): Promise<void> {
  // With serve off the plugin adds no routes of its own and only lends sendFile to the handlers
  // below.
  await server.register(fastifyStatic, {
    root: clips,
    serve: false,
    maxAge: '1y',
    immutable: true,
  });

  for (const host of ['image', 'assets']) {
    server.get<Rest>(`/cdn/${host}/*`, async (request, reply) => {
      // "upload/w_200/tiles/a.png" loses its prefix, then splits into the transform "w_200" and
      // the path "tiles/a.png".
      const [first = '', ...rest] = request.params['*'].replace(/^upload\//, '').split('/');
      const transform = transformWords.test(first) ? first : '';
      const path = transform ? rest.join('/') : [first, ...rest].join('/');
      return reply
        .type('image/svg+xml')
        .header('cache-control', forever)
        .send(await drawPicture(path, transform));
    });
  }

  server.get<Rest>('/cdn/video/*', (request, reply) =>
    reply.sendFile(request.params['*'].includes('farm') ? 'farm.mp4' : 'kitchen.mp4'),
  );
  server.get('/cdn/raw/*', (_request, reply) => reply.sendFile('gift.json'));
}
