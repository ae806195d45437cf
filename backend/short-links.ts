import { randomBytes } from 'node:crypto';
import type { Api } from './api.ts';

/** Short links to the app's pages, which open them wherever the app is served. */
export function shortLinks(api: Api): void {
  const pages = new Map<string, string>();

  api.on<{ data: { url: string } }>(
    'POST discovery/v1/appsflyer-shortlink',
    ({ body, origin }) => {
      const code = randomBytes(4).toString('hex');
      pages.set(code, body.data.url);
      return { 'short-link': `${origin}/s/${code}` };
    },
    {
      type: 'object',
      required: ['data'],
      properties: {
        data: { type: 'object', required: ['url'], properties: { url: { type: 'string' } } },
      },
    },
  );

  api.server.get<{ Params: { code: string } }>('/s/:code', (request, reply) => {
    const here = `${request.protocol}://${request.host}`;
    // As the browser will read it: a text can name another host in many ways.
    const page = URL.parse(pages.get(request.params.code) ?? '', `${here}/`);
    return reply.redirect(page?.origin === here ? page.href : '/home');
  });
}
