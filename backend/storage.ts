/*
 * Imitates signed uploads to a file store. Asking for an address reserves a random path in
 * world.files, a PUT fills it, and a GET returns the contents. Contents live in memory, in the
 * shared world.
 */
import { randomUUID } from 'node:crypto';
import type { Api } from './api.ts';
import { Refusal, refused } from './envelope.ts';

const extensions: Record<string, string> = { image: 'png', audio: 'wav' };
const contentTypes: Record<string, string> = {
  png: 'image/png',
  jpeg: 'image/jpeg',
  webp: 'image/webp',
  wav: 'audio/wav',
};
const LARGEST_FILE = 20_000_000;

export function storage(api: Api): void {
  const { server, world } = api;
  api.on('GET address/v1/delivery-instructions/s3-presigned-url', ({ query, origin }) => {
    const { use_case: useCase = '', file_type: fileType = '' } = query;
    const extension = extensions[fileType];
    if (!/^\w+$/.test(useCase) || !extension) throw new Refusal('Unknown use_case or file_type.');
    const path = `${useCase}/${randomUUID()}.${extension}`;
    // The key without a value marks the path as signed but still empty. PUT therefore tests has(),
    // while GET tests the value and answers 404 until something is uploaded.
    world.files.set(path, undefined);
    return { signed_url: `${origin}/storage/${path}`, reference_path: path };
  });

  server.put<{ Params: { '*': string } }>(
    '/storage/*',
    { bodyLimit: LARGEST_FILE },
    async (request, reply) => {
      const path = request.params['*'];
      if (!world.files.has(path)) {
        return reply.code(403).send(refused('This address was not signed.', null, 403));
      }
      world.files.set(path, request.body as Buffer);
      return reply.send();
    },
  );

  server.get<{ Params: { '*': string } }>('/storage/*', async (request, reply) => {
    const path = request.params['*'];
    const file = world.files.get(path);
    if (!file) return reply.code(404).send(refused('No such file.', null, 404));
    // The extension was chosen at signing, so it decides the type, whatever the upload claimed.
    return reply.type(contentTypes[path.split('.').pop() ?? ''] ?? '').send(file);
  });
}
