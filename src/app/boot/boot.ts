import type { ApplicationRef } from '@angular/core';
import { PERF_EVENT_NAMES } from '../core/analytics/perf-event-names';
import { recordStart } from '../core/analytics/performance-marks';
import { BootControl } from './boot-control';

type HostWindow = Window & { appBootstrap?: () => void };

const ROOT_TAG = 'vexa-root';

/** Starts the application now, and anew each time a restart is asked for. */
export function keepBooted(start: () => Promise<ApplicationRef>): Promise<void> {
  let running: ApplicationRef | undefined;
  let latest = Promise.resolve();
  const bootControl = BootControl.getbootControl();

  const boot = async (): Promise<void> => {
    recordStart(PERF_EVENT_NAMES.APP_LAUNCH_TIME);
    recordStart(PERF_EVENT_NAMES.SPLASH_OVERHEAD_TIME);
    try {
      running?.destroy();
    } catch (error) {
      console.error(error);
    }
    running = undefined;
    clearStage();
    try {
      await bootControl.whenPrepared();
      running = await start();
      (window as HostWindow).appBootstrap?.();
    } catch (error) {
      console.error('NG Bootstrap Error =>', error);
    }
  };
  // One after the other: a restart asked for during a start must not leave two applications.
  const queue = (): Promise<void> => (latest = latest.then(boot));

  bootControl.watchReboot().subscribe(queue);
  return queue();
}

/** What the former application left on the document would show through the next one. */
function clearStage(): void {
  document.documentElement.removeAttribute('style');
  document.body.classList.remove('offline');
  document.querySelector(ROOT_TAG)?.remove();
  // After the first picture, which goes when a page stands behind it.
  document.body.append(document.createElement(ROOT_TAG));
}
