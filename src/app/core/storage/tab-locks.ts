import { Injectable, InjectionToken, inject } from '@angular/core';

/** Missing in old web views, and on pages without a secure connection. */
export const BROWSER_LOCKS = new InjectionToken<Pick<LockManager, 'request'> | undefined>(
  'browser locks',
  { providedIn: 'root', factory: () => globalThis.navigator?.locks },
);

/** What only one tab may do at a time. A lock goes with its tab. */
@Injectable({ providedIn: 'root' })
export class TabLocks {
  private readonly browserLocks = inject(BROWSER_LOCKS);
  private readonly held = new Set<string>();

  /** Runs it at once, or not at all while the lock is held, here or in another tab. */
  async ifFree<T>(name: string, run: () => Promise<T>): Promise<T | undefined> {
    if (this.held.has(name)) return undefined;
    this.held.add(name);
    try {
      if (!this.browserLocks) return await run();
      return await this.browserLocks.request(name, { ifAvailable: true }, (lock) =>
        lock ? run() : undefined,
      );
    } finally {
      this.held.delete(name);
    }
  }

  /** Holds the lock until the returned function is called. */
  async hold(name: string): Promise<() => void> {
    let release = (): void => undefined;
    await new Promise<void>((resolve) => {
      const end = new Promise<void>((resolveEnd) => (release = resolveEnd));
      const run = () => {
        resolve();
        return end;
      };
      this.ifFree(name, run).then(
        () => resolve(),
        () => resolve(),
      );
    });
    return release;
  }

  isFree(name: string): Promise<boolean> {
    return this.ifFree(name, async () => true).then(Boolean);
  }
}
