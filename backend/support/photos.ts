/*
 * Parses an uploaded form, stores its image under a fresh random name and answers with the address
 * to fetch it from.
 */
import { randomUUID } from 'node:crypto';
import type { Api } from '../api.ts';
import { Refusal } from '../envelope.ts';

/** Takes the photos of a complaint one by one. */
export function photos(api: Api): void {
  api.on<Buffer>('POST self-serve/v1/upload-image', async ({ body, headers, origin }) => {
    const type = headers['content-type'] ?? '';
    // Response lends its form parser; it needs the original content type, which carries the
    // boundary between the parts. A body that cannot be parsed ends in the refusal below.
    const form = await new Response(new Uint8Array(body), { headers: { 'content-type': type } })
      .formData()
      .catch(() => undefined);
    const file = form?.get('file');
    const extension = file instanceof File && /^image\/(png|jpeg|webp)$/.exec(file.type)?.[1];
    if (!extension) throw new Refusal('This is not a photo.');
    const path = `complaints/${randomUUID()}.${extension}`;
    api.world.files.set(path, Buffer.from(await file.arrayBuffer()));
    return { url: `${origin}/storage/${path}` };
  });
}
