// Figures of the production build on this machine, beside those of an empty page on the same
// libraries. Compare runs, not machines. `npm run bench opening` measures only that,
// `AGAINST=<folder of another build>` beside it. Let the machine rest meanwhile: under the load of
// other work two equal builds differ by a quarter.
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { Stage } from './stage.ts';

type Measure = (stage: Stage) => void | Promise<void>;

const folder = join(import.meta.dirname, 'measures');
const names = readdirSync(folder).map((file) => file.replace('.ts', ''));
const wanted = process.argv.slice(2);
const unknown = wanted.filter((name) => !names.includes(name));
if (unknown.length) throw new Error(`No measure ${unknown.join(', ')}, only ${names.join(', ')}`);

for (const project of ['vexa', 'empty-page']) {
  const { status } = spawnSync('ng', ['build', project], { stdio: 'ignore' });
  if (status !== 0) throw new Error(`${project} does not build`);
}
const stage = await Stage.open();
try {
  for (const name of wanted.length ? wanted : names) {
    const module = (await import(join(folder, `${name}.ts`))) as Record<string, Measure>;
    for (const measure of Object.values(module)) await measure(stage);
  }
} finally {
  await stage.close();
}
