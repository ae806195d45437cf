/*
 * Runs the npm scripts one after another and carries on after most failures, so one run can show
 * several. Only a failed build ends it early. Any failure makes the exit code 1.
 */
import { spawnSync } from 'node:child_process';

const steps = ['types', 'lint', 'format', 'test:unit', 'test:backend', 'build', 'test:browser'];
const failed: string[] = [];
for (const step of steps) {
  console.log(`\n— ${step}`);
  if (spawnSync('npm', ['run', '--silent', step], { stdio: 'inherit' }).status !== 0)
    failed.push(step);
  // The browser tests run what the build made.
  if (step === 'build' && failed.includes('build')) break;
}
console.log(`\n${steps.length - failed.length} passed, ${failed.length} failed`);
if (failed.length) {
  console.error(`Failed: ${failed.join(', ')}`);
  process.exit(1);
}
