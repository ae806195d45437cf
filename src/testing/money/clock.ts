import { vi } from 'vitest';

const FIRST_STEP_MS = 50;
const LONGEST_STEP_MS = 2000;
const HOUR_MS = 3_600_000;
/** One with summer time. */
const ZONE = 'Europe/Berlin';
/** Real ones: what the app and the server have to do at once gets done in these pauses. */
const pause = (): Promise<void> => new Promise((resolve) => setImmediate(resolve));

/** Time stands still but for `pass`. */
export class Clock {
  /** Requests that the server is working on. */
  private running = 0;
  /** Milliseconds that have gone by, whatever the clock shows. */
  passed = 0;

  start(at: string): void {
    vi.stubEnv('TZ', ZONE);
    vi.useFakeTimers({
      now: new Date(at),
      toFake: [
        'setTimeout',
        'clearTimeout',
        'setInterval',
        'clearInterval',
        'requestAnimationFrame',
        'cancelAnimationFrame',
        'Date',
      ],
    });
  }

  stop(): void {
    vi.useRealTimers();
    vi.unstubAllEnvs();
  }

  async work<T>(task: Promise<T>): Promise<T> {
    this.running += 1;
    return task.finally(() => (this.running -= 1));
  }

  /** Until everybody waits for the clock or for an answer. */
  async settle(): Promise<void> {
    do await pause();
    while (this.running);
    await pause();
  }

  /** In small steps at first: what follows from something mostly follows soon. */
  async pass(ms: number): Promise<void> {
    let step = FIRST_STEP_MS;
    for (let left = ms; left > 0; left -= step, step = Math.min(2 * step, LONGEST_STEP_MS)) {
      this.passed += Math.min(step, left);
      vi.advanceTimersByTime(Math.min(step, left));
      await this.settle();
    }
  }

  /** As on a phone that was asleep: no timer has run meanwhile. */
  async sleepUntilMidnight(): Promise<void> {
    const now = Date.now();
    vi.setSystemTime(new Date().setHours(24, 0, 30));
    this.passed += Date.now() - now;
    await this.settle();
  }

  /** By its owner, or by a network that knows better. */
  putBack(): void {
    vi.setSystemTime(Date.now() - HOUR_MS);
  }

  delay(ms: number): Promise<void> {
    return new Promise((resolve) => setTimeout(resolve, ms));
  }
}
