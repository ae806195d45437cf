/*
 * Answers two addresses, `/privacy-policy` and `/cookie-policy`, with a small HTML page each,
 * filled from one table.
 */
import type { Api } from './api.ts';

/**
 * Each key becomes the address and each pair the title and the one paragraph, so a new entry is a
 * new page.
 */
const pages = {
  'privacy-policy': ['Privacy Policy', 'We keep what a delivery needs, and nothing else.'],
  'cookie-policy': ['Cookie Policy', 'One cookie remembers that you have read this.'],
} as const;

/** The pages of the product's website that the app links to. */
export function website({ server }: Api): void {
  for (const [path, [title, text]] of Object.entries(pages)) {
    server.get(`/${path}`, (_request, reply) =>
      reply.type('text/html').send(`<!doctype html>
<html lang="en">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>${title}</title>
  <body style="max-width: 40em; margin: 2em auto; padding: 0 1em; font: 16px/1.5 sans-serif">
    <h1>${title}</h1>
    <p>${text}</p>
  </body>
</html>`),
    );
  }
}
