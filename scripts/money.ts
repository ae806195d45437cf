/*
 * Splits the wanted number of sequences among parallel `ng test` processes and gives each its
 * share and its own seed through the environment. The processes are started one by one, each after
 * the former has finished building, and then run side by side. Once all have closed, the output of
 * the failed ones is printed and the exit code tells whether there were any.
 */
import { spawn } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { stripVTControlCharacters } from 'node:util';

/** Plays as many random sequences of the money road as asked for, on all processors. */
const [runs = '10000', firstSeed = String(Math.floor(Math.random() * 1e6))] = process.argv.slice(2);
const test = 'src/app/features/checkout/money.test.ts';
/**
 * At least about 100 sequences a process: 250 runs need at most 3, each playing 84, so the
 * rounding up makes 252.
 */
const count = Math.min(availableParallelism(), Math.ceil(Number(runs) / 100));

interface Play {
  isBuilt: Promise<unknown>;
  result: Promise<{ code: number | null; output: string }>;
}

function play(seed: number): Play {
  const MONEY_RUNS = String(Math.ceil(Number(runs) / count));
  const child = spawn('ng', ['test', '--no-watch', '--include', test], {
    env: { ...process.env, MONEY_RUNS, MONEY_SEED: String(seed) },
  });
  let output = '';
  // Closing resolves this too, or a build that fails before printing `RUN` would stall the loop
  // that starts the others.
  const isBuilt = new Promise<void>((resolve) => {
    const read = (text: Buffer) => {
      output += text.toString();
      if (output.includes('RUN')) resolve();
    };
    child.stdout.on('data', read);
    child.stderr.on('data', read);
    child.on('close', resolve);
  });
  // Resolves whatever the outcome. A process killed by a signal has the code null, which counts as
  // a failure below.
  const result = new Promise<{ code: number | null; output: string }>((resolve) =>
    child.on('close', (code) => resolve({ code, output })),
  );
  return { isBuilt, result };
}

console.log(`${runs} sequences in ${count} processes, seeds from ${firstSeed}`);
const seeds = Array.from({ length: count }, (_, index) => Number(firstSeed) + index);
const plays: Play[] = [];
for (const seed of seeds) {
  plays.push(play(seed));
  // Builds side by side would only be in each other's way.
  await plays.at(-1)?.isBuilt;
}
const results = await Promise.all(plays.map(({ result }) => result));
for (const { code, output } of results) {
  if (code !== 0) console.log(stripVTControlCharacters(output));
}
const failed = results.filter(({ code }) => code !== 0).length;
console.log(failed ? `${failed} of ${count} processes found a failure` : 'All of them are right');
process.exitCode = failed ? 1 : 0;
