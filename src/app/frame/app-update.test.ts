/*
 * Tests the update prompt as the customer sees it, with the native plugin, the storage and the
 * platform service mocked. The plugin mock is registered first, then the component is imported.
 * Each test opens the prompt through show() with some flags, then taps a button or calls
 * updateApp, and checks the texts, what was saved and the visits to the store.
 */
import { TestBed } from '@angular/core/testing';
import type { ComponentFixture } from '@angular/core/testing';
import { registerPlugin } from '@capacitor/core';
import { beforeEach, expect, test, vi } from 'vitest';
import { PlatformService } from '../core/native/platform.service';
import { DbService } from '../core/storage/db.service';

const plugin = { getAppUpdateInfo: vi.fn(), performImmediateUpdate: vi.fn() };
// The first registration of a name counts, so this has to come before the app's own.
registerPlugin('AppUpdate', { web: plugin });
// Capacitor warns when a name is registered twice, which the import below brings about.
vi.spyOn(console, 'warn').mockImplementation(() => undefined);
/**
 * Imported dynamically because static imports are hoisted and would run before the mock is
 * registered.
 */
const { AppUpdate } = await import('./app-update');

const setData = vi.fn();
const redirectToPlayStore = vi.fn();
const exitApp = vi.fn();
const isIOS = vi.fn(() => false);

let fixture: ComponentFixture<InstanceType<typeof AppUpdate>>;
const text = () => document.querySelector('central-modal')?.textContent ?? '';
/**
 * Without a matching button nothing happens, so a missing one shows up in the expectations that
 * follow.
 */
const tap = (label: string) =>
  [...document.querySelectorAll('button')].find((one) => one.textContent.includes(label))?.click();

beforeEach(() => {
  for (const mock of [setData, redirectToPlayStore, exitApp]) mock.mockClear();
  // mockClear forgets calls but keeps return values, so the iPhone test's true has to be set back
  // here.
  isIOS.mockReturnValue(false);
  TestBed.overrideProvider(DbService, { useValue: { setData } });
  TestBed.overrideProvider(PlatformService, { useValue: { isIOS, redirectToPlayStore, exitApp } });
});

async function show(flags: Record<string, boolean>): Promise<void> {
  fixture = TestBed.createComponent(AppUpdate);
  for (const [name, isOn] of Object.entries(flags)) fixture.componentRef.setInput(name, isOn);
  fixture.detectChanges();
  // The prompt opens from a timer, hence the polling. Both kinds have this button, so the wait
  // suits either.
  await vi.waitFor(() => expect(text()).toContain('Update Now'));
}

test('an optional update can be put off, which is remembered', async () => {
  // Both flags are on to show that optional wins over critical.
  await show({ showOptionalUpdate: true, showCriticalUpdate: true });
  expect(text()).toContain('New update available!');
  tap('Ask me later');
  // The button just closes the modal; the one write expected next comes from the close event.
  await vi.waitFor(() => expect(text()).toBe(''));
  expect(setData).toHaveBeenCalledExactlyOnceWith(
    'appUpdateInfo',
    expect.objectContaining({ updatedAt: expect.any(Date) }),
  );
});

test('a critical update can only be made', async () => {
  await show({ showCriticalUpdate: true });
  expect(text()).toContain('Time for an update!');
  expect(text()).not.toContain('Ask me later');
  // A tap beside the prompt must not close it when the update is critical.
  document.querySelector<HTMLElement>('.layer')?.click();
  await fixture.whenStable();
  expect(text()).toContain('Update Now');
  expect(setData).not.toHaveBeenCalled();
});

const NONE = () => Promise.resolve({ updateAvailability: 1 });
const SOME = () => Promise.resolve({ updateAvailability: 2 });
const FAILS = () => Promise.reject(new Error('no store'));

// The last column counts visits to the store. It is 0 just where the in-app update resolves with
// code 0; code 1, a rejection or no update at all each lead to the store once, followed by leaving
// the app.
test.each([
  ['critical, made in the app', 'showCriticalUpdate', SOME, async () => ({ code: 0 }), 0],
  ['critical, called off', 'showCriticalUpdate', SOME, async () => ({ code: 1 }), 1],
  ['critical, none there', 'showCriticalUpdate', NONE, FAILS, 1],
  ['critical, question failed', 'showCriticalUpdate', FAILS, FAILS, 1],
  ['critical, start failed', 'showCriticalUpdate', SOME, FAILS, 1],
  ['optional, none there', 'showOptionalUpdate', NONE, FAILS, 1],
])('%s', async (_case, flag, info, update, storeVisits) => {
  plugin.getAppUpdateInfo.mockImplementation(info);
  plugin.performImmediateUpdate.mockImplementation(update);
  await show({ [flag]: true, showInAppUpdate: true });
  // Called directly and awaited, so the counts are final when they are checked.
  await fixture.componentInstance.updateApp();
  expect(redirectToPlayStore).toHaveBeenCalledTimes(storeVisits);
  expect(exitApp).toHaveBeenCalledTimes(storeVisits);
});

test('an iPhone goes to its store', async () => {
  isIOS.mockReturnValue(true);
  // The in-app flag is on to show that an iPhone ignores it.
  await show({ showOptionalUpdate: true, showInAppUpdate: true });
  tap('Update Now');
  // Leaving the app comes after the redirect, so once this has happened the redirect can be
  // checked without waiting.
  await vi.waitFor(() => expect(exitApp).toHaveBeenCalledTimes(1));
  expect(redirectToPlayStore).toHaveBeenCalledTimes(1);
});
