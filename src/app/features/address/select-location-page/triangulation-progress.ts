import { type Signal, effect, signal } from '@angular/core';

const TICK_MS = 500;

/** How much of the expected time has gone by, in percent; nothing while nobody waits. */
export function triangulationProgress(
  isRunning: Signal<boolean>,
  expectedMs: number,
): Signal<number | undefined> {
  const percent = signal<number | undefined>(undefined);
  effect((onCleanup) => {
    if (!isRunning()) return;
    percent.set(0);
    const start = Date.now();
    const timer = setInterval(() => {
      const done = Math.ceil(((Date.now() - start) / expectedMs) * 100);
      percent.set(Math.min(done, 97));
    }, TICK_MS);
    onCleanup(() => {
      clearInterval(timer);
      percent.set(undefined);
    });
  });
  return percent;
}
