import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { PlatformService } from '../native/platform.service';
import { DbService, SECOND_DB } from './db.service';

/** The plugins' browser sides and the browser store all keep their records in local storage. */
const placesOf = (text: string) =>
  Object.entries({ ...localStorage })
    .filter(([, value]) => String(value).includes(text))
    .map(([key]) => key)
    .sort();

describe('DbService', () => {
  let db: DbService;
  const platform = { isDeviceBuild: () => true };

  beforeEach(() => {
    localStorage.clear();
    platform.isDeviceBuild = () => true;
    TestBed.configureTestingModule({
      providers: [{ provide: PlatformService, useValue: platform }],
    });
    db = TestBed.inject(DbService);
  });

  afterEach(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });

  it('keeps a record twice on phones and reads what is left of it', async () => {
    expect(await db.setData('user', { name: 'Asha' })).toBe(true);
    const places = placesOf('Asha');
    expect(places).toEqual(['CapacitorStorage.vexa_staging_user', 'brenlow-dev/user']);

    for (const place of places) {
      const copy = localStorage.getItem(place) ?? '';
      localStorage.removeItem(place);
      expect(await db.getData('user')).toEqual({ name: 'Asha' });
      localStorage.setItem(place, copy);
    }
    expect(await db.removeData('user')).toBeNull();
    expect(placesOf('Asha')).toEqual([]);
  });

  it('keeps the session token in the protected store alone', async () => {
    await db.setData('authToken', 's3cret');
    expect(placesOf('s3cret')).toEqual([expect.stringContaining('capacitor-storage_')]);
    expect(await db.getAuthToken()).toBe('s3cret');
    await db.clearAllDatabases();
    expect(await db.getAuthToken()).toBeNull();
  });

  it('uses only the browser store in a browser', async () => {
    platform.isDeviceBuild = () => false;
    await db.setData('authToken', 's3cret');
    expect(placesOf('s3cret')).toEqual(['brenlow-dev/authToken']);
  });

  it.each([true, false])('changes the record that is there (phone: %j)', async (isPhone) => {
    platform.isDeviceBuild = () => isPhone;
    const add = (value: number[] | null) => [...(value ?? []), 1];
    expect(await db.updateData('list', add)).toEqual({ before: null, after: [1] });
    expect(await db.updateData('list', add)).toEqual({ before: [1], after: [1, 1] });
    expect(await db.getData('list')).toEqual([1, 1]);
  });

  it.each([[false], [0], ['']])('reads %j back as null', async (value) => {
    await db.setData('x', value);
    expect(await db.getData('x')).toBeNull();
  });

  it('resolves whatever the stores do, and works again when they do', async () => {
    platform.isDeviceBuild = () => false;
    const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
      throw new Error('full');
    });
    expect(await db.setData('x', 1)).toBe(false);
    expect(await db.getData('x')).toBeNull();
    full.mockRestore();
    expect(await db.setData('x', 1)).toBe(true);
  });

  it('goes on without a database that never answers', async () => {
    platform.isDeviceBuild = () => false;
    vi.useFakeTimers();
    vi.stubGlobal('indexedDB', { open: () => ({}) });
    const answers = Promise.all([db.getAuthToken(), db.setData('x', 1), db.removeData('x')]);
    await vi.advanceTimersByTimeAsync(5000);
    expect(await answers).toEqual([null, false, null]);
  });

  it('shares records but not memory with the second instance', async () => {
    const second = TestBed.inject(SECOND_DB);
    await db.setData('x', 1);
    db.setLocalData('x', 1);
    expect(await second.getData('x')).toBe(1);
    expect(second.getLocalData('x')).toBeUndefined();
  });
});
