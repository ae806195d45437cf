// Usage: node scripts/build.ts [settings.json] — hosts and keys of one build, see src/environments.
import { spawnSync } from 'node:child_process';
import { readFileSync, writeFileSync } from 'node:fs';
import { pageHeaders } from './page-headers.ts';

/**
 * Without a file the settings are an empty object, which is still handed to the build.
 */
const file = process.argv[2];
const settings = file ? (JSON.parse(readFileSync(file, 'utf8')) as Record<string, string>) : {};
const { status } = spawnSync(
  'ng',
  ['build', '--define', `BUILD_SETTINGS=${JSON.stringify(settings)}`],
  { stdio: 'inherit' },
);
// `status` is null when `ng` could not start or was killed, which also counts as failure.
if (status !== 0) process.exit(status ?? 1);
/**
 * Reads the page that the build has just written.
 */
const headers = pageHeaders(readFileSync('dist/index.html', 'utf8'), settings);
writeFileSync('dist/headers.json', JSON.stringify(headers, null, 2));
