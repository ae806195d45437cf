/*
 * Simulates what several tabs of one browser have in common while they all run in one test page:
 * storage, broadcast channels, locks and focus. A tab is just an object used as a key. Whatever is
 * registered through `documentOf` or `locksOf` is filed under that key, and `close` undoes it.
 */
import { vi } from 'vitest';
import { STORAGE_KEYS } from '../../app/core/storage/storage-keys';

const storage = localStorage;

/** Tells the other tabs, in the order in which it was told. */
class TabChannel extends EventTarget {
  private static readonly open = new Set<TabChannel>();

  constructor(private readonly name: string) {
    super();
    TabChannel.open.add(this);
  }

  postMessage(message: unknown): void {
    if (!TabChannel.open.has(this)) throw new DOMException('Closed', 'InvalidStateError');
    // Copied at once: changes that the sender makes after posting don't reach the other tabs.
    const data = structuredClone(message);
    queueMicrotask(() => {
      // Looks up the open channels at delivery, so one closed in the meantime hears nothing.
      for (const other of TabChannel.open) {
        if (other !== this && other.name === this.name)
          other.dispatchEvent(new MessageEvent('message', { data }));
      }
    });
  }

  close(): void {
    TabChannel.open.delete(this);
  }
}

/** What the tabs of one browser share, beside its storage. */
export class Browser {
  private readonly locks = new Map<string, Lock>();
  /** What ends with each tab. */
  private readonly closings = new Map<object, (() => void)[]>();
  tabInFront?: object;
  /** Then nothing new fits in. The cart has its place there already. */
  isStorageFull = false;

  constructor() {
    storage.clear();
    const setItem = (key: string, value: string) => {
      if (this.isStorageFull && !key.endsWith(STORAGE_KEYS.CART))
        throw new DOMException('The storage is full', 'QuotaExceededError');
      storage.setItem(key, value);
    };
    vi.stubGlobal('localStorage', standIn(storage, { setItem }));
    vi.stubGlobal('BroadcastChannel', TabChannel);
  }

  /** The document as a tab sees it. Who listens to it goes with the tab. */
  documentOf(tab: object): Document {
    const listen = (target: EventTarget) => ({
      addEventListener: (...args: Parameters<EventTarget['addEventListener']>) => {
        target.addEventListener(...args);
        this.onClose(tab, () => target.removeEventListener(...args));
      },
    });
    const isInFront = () => this.tabInFront === tab;
    return standIn(document, {
      ...listen(document),
      hasFocus: isInFront,
      // A getter, so that each read reflects which tab is in front at that moment.
      get visibilityState() {
        return isInFront() ? 'visible' : 'hidden';
      },
      defaultView: standIn(globalThis, listen(globalThis)),
    });
  }

  bringToFront(tab: object): void {
    this.tabInFront = tab;
    document.dispatchEvent(new Event('visibilitychange'));
    globalThis.dispatchEvent(new Event('focus'));
  }

  locksOf(tab: object): Pick<LockManager, 'request'> {
    const request = async (
      name: string,
      _options: LockOptions,
      run: (lock: Lock | null) => unknown,
    ): Promise<unknown> => {
      // A taken lock is answered with null at once, whatever the options say; nobody queues for
      // it.
      if (this.locks.has(name)) return run(null);
      const lock: Lock = { name, mode: 'exclusive' };
      // Runs when the work ends and again when the tab closes. If another tab has taken the name
      // in between, the comparison keeps that tab's lock in place.
      const release = () => void (this.locks.get(name) === lock && this.locks.delete(name));
      this.locks.set(name, lock);
      this.onClose(tab, release);
      return Promise.resolve(run(lock)).finally(release);
    };
    return { request: request as LockManager['request'] };
  }

  close(tab: object): void {
    for (const end of this.closings.get(tab) ?? []) end();
    this.closings.delete(tab);
  }

  private onClose(tab: object, end: () => void): void {
    this.closings.set(tab, [...(this.closings.get(tab) ?? []), end]);
  }
}

/** The same but for some members. */
function standIn<T extends object>(original: T, own: Record<PropertyKey, unknown>): T {
  return new Proxy(original, {
    get: (_, name) => {
      if (name in own) return own[name];
      // Read with the original as receiver, because the browser's own getters and methods refuse a
      // proxy as `this`. Methods are bound for the same reason, so each read gives a new function.
      const value: unknown = Reflect.get(original, name, original);
      return typeof value === 'function' ? value.bind(original) : value;
    },
    set: (_, name, value) => Reflect.set(original, name, value, original),
  });
}
