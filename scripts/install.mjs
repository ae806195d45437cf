// Runs on whatever Node the machine has, before anything is installed.
import { execFileSync, execSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

/**
 * The folder above `scripts`, so the paths below hold whatever directory the command is run from.
 */
const root = new URL('..', import.meta.url);
const stampFile = new URL('node_modules/.installed', root);
/**
 * The hash stands for the wanted set of packages. The stamp lies inside `node_modules`, so
 * deleting that folder also forgets the install.
 */
const lock = createHash('sha256')
  .update(readFileSync(new URL('package-lock.json', root)))
  .digest('hex');
const installed = existsSync(stampFile) ? readFileSync(stampFile, 'utf8') : '';

if (installed !== lock) {
  console.log('Installing packages…');
  execSync('npm ci --loglevel=error', { cwd: root, stdio: 'inherit' });
  // Comes last because `npm ci` empties `node_modules` first, and throws when it fails: a broken
  // install leaves no stamp and is tried again on the next run.
  writeFileSync(stampFile, lock);
}

if (process.argv.includes('--chromium') && !findChromium()) installChromium();

function findChromium() {
  // A named path counts as found without a look at whether it exists.
  if (process.env.CHROMIUM_PATH) return true;
  return ['chromium', 'chromium-browser', 'google-chrome'].some((name) => {
    try {
      execFileSync('which', [name], { stdio: 'ignore' });
      return true;
    } catch {
      return false;
    }
  });
}

function installChromium() {
  // Where `getuid` does not exist the comparison is with undefined, which chooses `sudo`.
  const sudo = process.getuid?.() === 0 ? '' : 'sudo ';
  console.log('Installing Chromium…');
  try {
    execSync(
      `${sudo}apt-get update -q && ${sudo}apt-get install -qy --no-install-recommends chromium`,
      {
        stdio: ['ignore', 'ignore', 'inherit'],
        env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
      },
    );
  } catch {
    console.error('No Chromium found: install it, or name one in CHROMIUM_PATH.');
    process.exit(1);
  }
}
