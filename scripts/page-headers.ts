/*
 * Builds the security headers for one page out of its HTML and the app's settings. Web addresses
 * among the settings become allowed origins, and inline scripts are allowed by their hashes, so
 * the result has to be made anew whenever the page or the settings change.
 */
import { createHash } from 'node:crypto';

type Settings = Record<string, string>;

const MAPS = 'https://*.googleapis.com https://*.gstatic.com';

/** What whoever hosts a build sends with each of its files. */
export function pageHeaders(page: string, settings: Settings): Record<string, string> {
  // Keeps scheme, host and port of each matching address and drops its path; values that are no
  // web address are passed over.
  const hostsOf = (isWanted: (name: string) => boolean) =>
    Object.entries(settings).flatMap(([name, value]) =>
      isWanted(name) && /^https?:/.test(value) ? [new URL(value).origin] : [],
    );
  // The browser hashes the exact text between the tags, so even a changed space needs a new hash.
  // Script tags with attributes are not matched.
  const inline = [...page.matchAll(/<script>([^]*?)<\/script>/g)].map(
    ([, code = '']) => `'sha256-${createHash('sha256').update(code).digest('base64')}'`,
  );
  const scripts = [
    ...hostsOf((name) => /script/i.test(name)),
    ...(settings['mapKey.android'] ? [MAPS] : []),
    ...inline,
  ];
  const policy = {
    // The server names further hosts while the app runs: of pictures, of uploads.
    'default-src': ["'self'", 'https:', 'data:', 'blob:', ...hostsOf(() => true)],
    'script-src': ["'self'", ...scripts],
    'worker-src': ["'self'", 'blob:'],
    'style-src': ["'self'", "'unsafe-inline'", 'https:'],
    'object-src': ["'none'"],
    'base-uri': ["'self'"],
    'frame-ancestors': ["'none'"],
  };
  // The Set drops an origin that several settings share.
  return {
    'content-security-policy': Object.entries(policy)
      .map(([name, sources]) => [name, ...new Set(sources)].join(' '))
      .join('; '),
    'x-content-type-options': 'nosniff',
    'x-frame-options': 'DENY',
  };
}
