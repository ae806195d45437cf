import { Injectable, InjectionToken, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { PlatformService } from '../native/platform.service';
import { within } from '../text/within';
import { type BrowserStore, openDatabaseStore, openLocalStore } from './browser-store';
import type { KeyValueStore } from './key-value-store';
import { openNativeStore, openProtectedStore } from './phone-stores';
import { STORAGE_KEYS } from './storage-keys';

export const DB_CONFIG = { name: environment.production ? 'brenlow-prod' : 'brenlow-dev' } as const;

const isAboutMoney = (key: string): boolean =>
  key.startsWith(STORAGE_KEYS.UNANSWERED_CAPTURE) ||
  key.startsWith(STORAGE_KEYS.UNANSWERED_CHECKOUT);

export interface Update<T> {
  before: T | null;
  after: T | null;
}

/** Some web views open their database and then never answer. */
const ANSWER_LIMIT_MS = 3000;

/**
 * Records that outlive an app start. On phones each is kept twice, since either store may lose
 * it; only the session token has a single place, the protected store. In a browser, what is about
 * money is kept twice too: browsers drop their database, and a crash takes local storage's last
 * seconds. Of the rest, local storage takes what the database can't keep. Every operation resolves:
 * a store that can't be reached counts as empty.
 */
@Injectable({ providedIn: 'root' })
export class DbService {
  private readonly platformService = inject(PlatformService);

  private database?: Promise<BrowserStore>;
  private readonly localData = new Map<string, unknown>();

  /** False when it is kept nowhere. */
  async setData(key: string, value: unknown): Promise<boolean> {
    const write = (store: KeyValueStore) => store.set(key, value);
    if (this.platformService.isDeviceBuild()) return this.succeeds(this.storesOf(key), write);
    // In both: some browsers drop their database, and a crash takes local storage's last seconds.
    if (isAboutMoney(key) && (await this.succeeds([openLocalStore(DB_CONFIG.name)], write))) {
      await this.succeeds([this.openDatabase()], write);
      return true;
    }
    const isInDatabase = await this.succeeds([this.openDatabase()], write);
    // What lies in local storage is newer than what the database still has, and is read first.
    const isInLocalStore = await this.succeeds([openLocalStore(DB_CONFIG.name)], (store) =>
      isInDatabase ? store.remove(key) : write(store),
    );
    return isInDatabase || isInLocalStore;
  }

  /** Empty values (false, 0, '') read back as null. */
  async getData<T = unknown>(key: string): Promise<T | null> {
    const reads = await this.ask(this.storesOf(key), (store) => store.get(key));
    for (const read of reads) {
      if (read.status === 'fulfilled' && read.value) return read.value as T;
    }
    return null;
  }

  /**
   * For what other tabs write too: `change` gets the value that is there, and no one writes before
   * its own is. Returning the same one writes nothing. Undefined when the store fails.
   */
  async updateData<T>(
    key: string,
    change: (value: T | null) => T | null,
  ): Promise<Update<T> | undefined> {
    let update: Update<T> | undefined;
    const keep = (value: T | null): T | null => {
      update = { before: value, after: change(value) };
      return update.after;
    };
    if (this.platformService.isDeviceBuild()) {
      const before = await this.getData<T>(key);
      const after = keep(before);
      return after === before || (await this.setData(key, after)) ? update : undefined;
    }
    const local = () => openLocalStore(DB_CONFIG.name);
    // It stays where it is: two tabs must not write to different places.
    const [held] = await this.ask([local()], (store) => store.get(key));
    const isLocal = held?.status === 'fulfilled' && held.value !== null;
    for (const open of isLocal ? [local] : [() => this.openDatabase(), local]) {
      const write = (store: BrowserStore) => store.update(key, (value) => keep(value as T | null));
      if (await this.succeeds([open()], write)) return update;
    }
    return undefined;
  }

  async removeData(key: string): Promise<null> {
    await this.ask(this.storesOf(key), (store) => store.remove(key));
    return null;
  }

  /** The records whose keys begin so, by key. */
  async findData<T>(beginning: string): Promise<Map<string, T>> {
    const reads = await this.ask(this.storesOf(beginning), async (store) => {
      const keys = (await store.keys()).filter((key) => key.startsWith(beginning));
      return Promise.all(keys.map(async (key) => [key, (await store.get(key)) as T] as const));
    });
    const found = reads.map((read) => (read.status === 'fulfilled' ? read.value : []));
    // In a map the last one wins.
    return new Map(found.reverse().flat());
  }

  /** For a sign-out. What is known of money that is still under way stays for its customer. */
  async clearAllDatabases(): Promise<void> {
    const stores = this.platformService.isDeviceBuild()
      ? [openProtectedStore(), openNativeStore(), this.openDatabase()]
      : this.browserStores();
    await this.ask(stores, (store) => store.clear(isAboutMoney));
  }

  getAuthToken(): Promise<string | null> {
    return this.getData<string>(STORAGE_KEYS.AUTH_TOKEN);
  }

  getUserData<T = unknown>(): Promise<T | null> {
    return this.getData<T>(STORAGE_KEYS.USER_DATA);
  }

  setLocalData(key: string, value: unknown): void {
    this.localData.set(key, value);
  }

  getLocalData<T = unknown>(key: string): T | undefined {
    return this.localData.get(key) as T | undefined;
  }

  clearLocalData(key: string): void {
    this.localData.delete(key);
  }

  clearLocalState(): void {
    this.localData.clear();
  }

  /** The first one's value wins. */
  private storesOf(key: string): Promise<KeyValueStore>[] {
    if (!this.platformService.isDeviceBuild()) return this.browserStores();
    if (key === STORAGE_KEYS.AUTH_TOKEN) return [openProtectedStore()];
    return [openNativeStore(), this.openDatabase()];
  }

  private browserStores(): Promise<BrowserStore>[] {
    return [openLocalStore(DB_CONFIG.name), this.openDatabase()];
  }

  private openDatabase(): Promise<BrowserStore> {
    this.database ??= openDatabaseStore(DB_CONFIG.name);
    return this.database;
  }

  private async succeeds<Store extends KeyValueStore>(
    stores: Promise<Store>[],
    operation: (store: Store) => Promise<void>,
  ): Promise<boolean> {
    const results = await this.ask(stores, operation);
    return results.some(({ status }) => status === 'fulfilled');
  }

  private async ask<T, Store extends KeyValueStore>(
    stores: Promise<Store>[],
    operation: (store: Store) => Promise<T>,
  ): Promise<PromiseSettledResult<T>[]> {
    const results = await Promise.allSettled(stores.map((store) => answer(store, operation)));
    // Web views lose their database connection in the background: open it anew next time.
    if (results.some(({ status }) => status === 'rejected')) this.database = undefined;
    return results;
  }
}

async function answer<T, Store extends KeyValueStore>(
  store: Promise<Store>,
  operation: (store: Store) => Promise<T>,
): Promise<T> {
  const result = store.then(async (open) => ({ value: await operation(open) }));
  const inTime = await within(ANSWER_LIMIT_MS, result);
  if (!inTime) throw new Error('The store does not answer');
  return inTime.value;
}

/** A second instance: the same records, values in memory of its own. */
export const SECOND_DB = new InjectionToken<DbService>('second storage service', {
  providedIn: 'root',
  factory: () => new DbService(),
});
