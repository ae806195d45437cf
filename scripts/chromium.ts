/*
 * Finds the browser: `CHROMIUM_PATH` wins and is taken unchecked; otherwise the first executable
 * found along `PATH` is used. An earlier folder counts for more than an earlier name in the list.
 */
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

/** The machine's own Chromium: the test tool can't bring one. */
export function chromiumPath(): string {
  if (process.env['CHROMIUM_PATH']) return process.env['CHROMIUM_PATH'];
  for (const folder of (process.env['PATH'] ?? '').split(delimiter)) {
    for (const name of ['chromium', 'chromium-browser', 'google-chrome']) {
      const file = join(folder, name);
      try {
        accessSync(file, constants.X_OK);
        return file;
      } catch {
        // next place
      }
    }
  }
  throw new Error('No Chromium found: install it, or name one in CHROMIUM_PATH.');
}
