/**
 * Timings that may start before any service exists. A second start of a pending timing is
 * ignored, so that the first one counts.
 */
const started = new Map<string, number>();

export function recordStart(name: string): void {
  if (!started.has(name)) started.set(name, performance.now());
}

/** Ends a pending timing; nothing when none of that name was started. */
export function takeDuration(name: string): number | undefined {
  const start = started.get(name);
  started.delete(name);
  return start === undefined ? undefined : performance.now() - start;
}
