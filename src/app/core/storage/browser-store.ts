/*
 * Puts two browser stores behind one record interface: an IndexedDB table, and local storage under
 * a key prefix. Failures to open, read or write come out as rejected promises, so the caller
 * decides what to do next. IndexedDB keeps structured clones, whereas local storage keeps JSON
 * text.
 */
import type { KeyValueStore } from './key-value-store';

export interface BrowserStore extends KeyValueStore {
  /** `change` gets what is there and returns what is to be: no other tab writes in between. */
  update(key: string, change: (value: unknown) => unknown): Promise<void>;
}

const TABLE = 'records';

export async function openDatabaseStore(name: string): Promise<BrowserStore> {
  return indexedDbStore(await openDatabase(name));
}

/** Small, but there when the database isn't. The browser may block it, too. */
export async function openLocalStore(name: string): Promise<BrowserStore> {
  return localStore(localStorage, `${name}/`);
}

function openDatabase(name: string): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open(name, 1);
    request.onupgradeneeded = () => request.result.createObjectStore(TABLE);
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

function indexedDbStore(database: IDBDatabase): BrowserStore {
  // Resolves when the transaction completes rather than when the request succeeds, so a write
  // counts as done only after its commit. An abort, for instance for lack of space, rejects.
  const run = <T>(mode: IDBTransactionMode, ask: (table: IDBObjectStore) => IDBRequest<T>) =>
    new Promise<T>((resolve, reject) => {
      const transaction = database.transaction(TABLE, mode);
      const request = ask(transaction.objectStore(TABLE));
      transaction.oncomplete = () => resolve(request.result);
      transaction.onabort = () => reject(transaction.error);
    });

  return {
    get: (key) => run<unknown>('readonly', (table) => table.get(key)),
    set: async (key, value) => void (await run('readwrite', (table) => table.put(value, key))),
    update: async (key, change) =>
      void (await run('readwrite', (table) => {
        const request = table.get(key);
        request.onsuccess = () => {
          const before: unknown = request.result ?? null;
          // The callback has to be synchronous: the put must be issued while this transaction is
          // still active.
          const after = change(before);
          // Compared by identity, so a callback that alters the object in place and returns it
          // writes nothing.
          if (after !== before) table.put(after, key);
          // Sooner than by itself: the page may be about to close.
          table.transaction.commit?.();
        };
        return request;
      })),
    remove: (key) => run('readwrite', (table) => table.delete(key)),
    keys: async () => (await run('readonly', (table) => table.getAllKeys())).map(String),
    // In one transaction: what the next start writes must not be taken for a remainder.
    clear: async (isSpared) =>
      void (await run('readwrite', (table) => {
        const request = table.getAllKeys();
        request.onsuccess = () =>
          request.result
            .filter((key) => !isSpared(String(key)))
            .forEach((key) => table.delete(key));
        return request;
      })),
  };
}

function localStore(storage: Storage, prefix: string): BrowserStore {
  // Other records of the same origin stay out of sight, and clear can't touch them. With the
  // prefix 'shop/', 'shop/a' is listed as 'a' and 'other' is left out.
  const keys = () =>
    Object.keys(storage)
      .filter((key) => key.startsWith(prefix))
      .map((key) => key.slice(prefix.length));
  // A missing record reads as null, the same as a stored null.
  const get = (key: string): unknown => JSON.parse(storage.getItem(prefix + key) ?? 'null');
  const set = (key: string, value: unknown): void =>
    storage.setItem(prefix + key, JSON.stringify(value ?? null));
  return {
    get: async (key) => get(key),
    set: async (key, value) => set(key, value),
    update: async (key, change) => {
      // There is no await between reading and writing, so no other code of this tab can run in
      // between.
      const before = get(key);
      const after = change(before);
      if (after !== before) set(key, after);
    },
    remove: async (key) => storage.removeItem(prefix + key),
    keys: async () => keys(),
    clear: async (isSpared) =>
      keys()
        .filter((key) => !isSpared(key))
        .forEach((key) => storage.removeItem(prefix + key)),
  };
}
