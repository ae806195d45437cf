/*
 * Runs DbService against an in-memory IndexedDB and the browser sides of the Capacitor plugins,
 * which write to local storage. Tests switch between phone and browser, then make a store refuse,
 * lose its records or stay silent, and check what can still be read. Looking for a value in local
 * storage shows which places hold it, since the fake database keeps its records outside.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { PlatformService } from '../native/platform.service';
import { DbService, SECOND_DB } from './db.service';

/** As much of IndexedDB as the app uses; it can refuse to read, or to write. */
class Database {
  readonly records = new Map<string, unknown>();
  /**
   * Keyed by transaction mode, so a test can block writes while reads still work, as with a full
   * disk.
   */
  readonly refuses = { readonly: false, readwrite: false };

  open() {
    const transaction = (_table: string, mode: 'readonly' | 'readwrite') => {
      const running = { objectStore: () => table, oncomplete: vi.fn(), onabort: vi.fn() };
      // A timer fires after pending microtasks, so a request's success handler runs before its
      // transaction completes. The update operation depends on that order, because it issues its
      // put inside that handler.
      setTimeout(() => (this.refuses[mode] ? running.onabort() : running.oncomplete()));
      const ask = (operation: () => unknown) => {
        const request = {
          result: this.refuses[mode] ? undefined : operation(),
          onsuccess: vi.fn(),
        };
        // Delayed by a microtask, because the code under test attaches its handler after the
        // request has been returned.
        queueMicrotask(() => !this.refuses[mode] && request.onsuccess());
        return request;
      };
      const table = {
        get: (key: string) => ask(() => this.records.get(key)),
        put: (value: unknown, key: string) => ask(() => this.records.set(key, value)),
        delete: (key: string) => ask(() => this.records.delete(key)),
        getAllKeys: () => ask(() => [...this.records.keys()]),
        transaction: running,
      };
      return running;
    };
    const opening = { result: { transaction }, onsuccess: vi.fn() };
    queueMicrotask(() => opening.onsuccess());
    // Every opening shares the same records, so a new connection or a second service instance sees
    // what was written before.
    return opening;
  }
}

/** The plugins' browser sides keep their records there, too. */
const placesOf = (text: string) =>
  Object.entries({ ...localStorage })
    .filter(([, value]) => String(value).includes(text))
    .map(([key]) => key)
    .sort();

describe('DbService', () => {
  let db: DbService;
  let database: Database;
  // The service asks this object on each operation, so a test can replace the function after the
  // service has been created.
  const platform = { isDeviceBuild: () => true };

  beforeEach(() => {
    localStorage.clear();
    database = new Database();
    vi.stubGlobal('indexedDB', database);
    platform.isDeviceBuild = () => true;
    TestBed.configureTestingModule({
      providers: [{ provide: PlatformService, useValue: platform }],
    });
    db = TestBed.inject(DbService);
  });

  afterEach(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
    vi.unstubAllGlobals();
  });

  it('keeps a record twice on phones and reads what is left of it', async () => {
    expect(await db.setData('user', { name: 'Asha' })).toBe(true);
    expect(placesOf('Asha')).toEqual(['CapacitorStorage.vexa_staging_user']);
    // With the database unreadable, the value has to come from the settings store. Further down
    // local storage is emptied instead, and the database's copy has to answer.
    database.refuses.readonly = true;
    expect(await db.getData('user')).toEqual({ name: 'Asha' });
    database.refuses.readonly = false;
    localStorage.clear();
    expect(await db.getData('user')).toEqual({ name: 'Asha' });
    expect(await db.removeData('user')).toBeNull();
    expect(await db.getData('user')).toBeNull();
  });

  it('keeps the session token in the protected store alone', async () => {
    await db.setData('authToken', 's3cret');
    // The prefix belongs to the secure storage plugin's browser side. A second match would mean
    // that the token had leaked into the plain settings store.
    expect(placesOf('s3cret')).toEqual([expect.stringContaining('capacitor-storage_')]);
    expect(database.records.size).toBe(0);
    expect(await db.getAuthToken()).toBe('s3cret');
    await db.clearAllDatabases();
    expect(await db.getAuthToken()).toBeNull();
  });

  it('uses only the database in a browser', async () => {
    platform.isDeviceBuild = () => false;
    await db.setData('authToken', 's3cret');
    expect([...database.records]).toEqual([['authToken', 's3cret']]);
    expect(placesOf('s3cret')).toEqual([]);
  });

  it.each<[string, () => void]>([
    ['is missing', () => vi.stubGlobal('indexedDB', undefined)],
    ['refuses to write', () => (database.refuses.readwrite = true)],
    ['refuses all', () => Object.assign(database.refuses, { readonly: true, readwrite: true })],
    ['never answers', () => vi.stubGlobal('indexedDB', { open: () => ({}) })],
  ])('keeps in local storage what a database that %s does not', async (_name, spoil) => {
    platform.isDeviceBuild = () => false;
    // The clock jumps to the next timer by itself, so the case that never answers passes the
    // service's three-second limit without a real wait.
    vi.useFakeTimers().setTimerTickMode('nextTimerAsync');
    // Written while the database still works. Being about money, it goes to both stores and leaves
    // an outdated copy behind for the later reads.
    await db.setData('unansweredCapture/1', 'old');
    spoil();
    // The first instance already holds an open connection. This one has to open its own, and so
    // meets the spoiled database.
    db = TestBed.inject(SECOND_DB);
    for (const key of ['unansweredCapture/1', 'unansweredCapture/2', 'x']) {
      expect(await db.setData(key, 'new')).toBe(true);
    }
    // Where only writing is refused, the database still returns 'old'. Local storage is read
    // first, so 'new' wins.
    expect(await db.getData('unansweredCapture/1')).toBe('new');
    expect([...(await db.findData('unansweredCapture')).values()]).toEqual(['new', 'new']);
    await db.removeData('unansweredCapture/2');
    await db.clearAllDatabases();
    // Record 2 was removed by hand and 'x' by the clearing, which spares keys about money. Record
    // 1 is what remains.
    expect(placesOf('new')).toEqual(['brenlow-dev/unansweredCapture/1']);
  });

  it.each<[string, () => void]>([
    ['the browser drops its database', () => database.records.clear()],
    ['a crash takes what local storage was just given', () => localStorage.clear()],
  ])('remembers money when %s', async (_name, lose) => {
    platform.isDeviceBuild = () => false;
    await db.setData('unansweredCheckout/1', 'sent');
    // Either loss leaves one of the two copies, and one is enough for findData.
    lose();
    expect([...(await db.findData('unansweredCheckout')).values()]).toEqual(['sent']);
  });

  it('reads the newest value once the database works again', async () => {
    platform.isDeviceBuild = () => false;
    for (const [isFull, value] of [
      [false, 'first'],
      [true, 'second'],
      [false, 'third'],
    ] as const) {
      // The second round fails in the database, which keeps 'first' while local storage takes
      // 'second'. The third succeeds there and has to remove the local copy, or 'second' would
      // still be read first.
      database.refuses.readwrite = isFull;
      await db.setData('x', value);
      expect(await db.getData('x')).toBe(value);
      // Both stores hold the key in the second round, yet the merged result has one entry with the
      // newer value.
      expect(await db.findData('x')).toEqual(new Map([['x', value]]));
    }
    expect(localStorage).toHaveLength(0);
  });

  it.each([true, false])('changes the record that is there (phone: %j)', async (isPhone) => {
    platform.isDeviceBuild = () => isPhone;
    // Returns a new array each time. Returning the one it was given would count as no change and
    // write nothing.
    const add = (value: number[] | null) => [...(value ?? []), 1];
    expect(await db.updateData('list', add)).toEqual({ before: null, after: [1] });
    expect(await db.updateData('list', add)).toEqual({ before: [1], after: [1, 1] });
    expect(await db.getData('list')).toEqual([1, 1]);
  });

  it.each([[false], [0], ['']])('reads %j back as null', async (value) => {
    // The record itself is stored, but getData passes over falsy values.
    await db.setData('x', value);
    expect(await db.getData('x')).toBeNull();
  });

  it('says when nothing can be kept, and works again when the stores do', async () => {
    platform.isDeviceBuild = () => false;
    database.refuses.readwrite = true;
    // Reading the property itself throws, as in browsers that block storage. The service has to
    // turn that into a failed store instead of an exception.
    const blocked = vi.spyOn(globalThis, 'localStorage', 'get').mockImplementation(() => {
      throw new Error('blocked');
    });
    expect(await db.setData('x', 1)).toBe(false);
    expect(await db.getData('x')).toBeNull();
    expect(await db.removeData('x')).toBeNull();
    database.refuses.readwrite = false;
    // Local storage is still blocked here, so the database alone makes this succeed.
    expect(await db.setData('x', 1)).toBe(true);
    expect(await db.getData('x')).toBe(1);
    blocked.mockRestore();
    const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
      throw new Error('full');
    });
    database.refuses.readwrite = true;
    expect(await db.setData('x', 2)).toBe(false);
    full.mockRestore();
    // The database still refuses to write, so this success comes from local storage.
    expect(await db.setData('x', 2)).toBe(true);
  });

  it('shares records but not memory with the second instance', async () => {
    const second = TestBed.inject(SECOND_DB);
    await db.setData('x', 1);
    db.setLocalData('x', 1);
    expect(await second.getData('x')).toBe(1);
    expect(second.getLocalData('x')).toBeUndefined();
  });
});
