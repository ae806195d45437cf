// Usage: node scripts/build.ts [settings.json] — hosts and keys of one build, see src/environments.
import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';

const file = process.argv[2];
const settings = file ? JSON.stringify(JSON.parse(readFileSync(file, 'utf8'))) : '{}';
const result = spawnSync('ng', ['build', '--define', `BUILD_SETTINGS=${settings}`], {
  stdio: 'inherit',
});
process.exit(result.status ?? 1);
