/*
 * Checks how PhonePermission turns the answers of the geolocation plugin into the app's own
 * statuses and booleans. The plugin is a plain object of three mocks handed to the constructor, so
 * each test sets the mocks first and then builds a new instance per question.
 */
import type { PermissionState } from '@capacitor/core';
import { beforeEach, expect, test, vi } from 'vitest';
import { PhonePermission } from './location-permission.phone';

const geolocation = {
  checkPermissions: vi.fn(),
  requestPermissions: vi.fn(),
  getCurrentPosition: vi.fn(),
};
const phone = (platform: 'android' | 'ios' = 'android') =>
  new PhonePermission(platform, geolocation);
/**
 * With one argument both precisions share a state; `allow('denied', 'granted')` sets them apart.
 */
const allow = (location: PermissionState, coarseLocation = location) =>
  geolocation.checkPermissions.mockResolvedValue({ location, coarseLocation });
const off = Object.assign(new Error('off'), { code: 'OS-PLUG-GLOC-0007' });

beforeEach(() => vi.resetAllMocks());

test.each([
  ['android', 'granted', 'GRANTED', true],
  ['android', 'prompt-with-rationale', 'DENIED_ONCE', false],
  ['android', 'denied', 'DENIED_ALWAYS', false],
  ['ios', 'prompt', 'not_determined', false],
  ['ios', 'granted', 'authorized_when_in_use', true],
] as const)('on %s "%s" is "%s"', async (platform, state, status, value) => {
  allow(state);
  expect(await phone(platform).getLocationAuthorizationStatus()).toEqual({ status });
  expect(await phone(platform).isLocationAuthorized()).toEqual({ value });
  expect(await phone(platform).isLocationEnabled()).toEqual({ value: true });
});

test('a location that is switched off is off, not refused', async () => {
  // Here the permission check itself fails, so there is no state to translate and the status is
  // null rather than a refusal.
  geolocation.checkPermissions.mockRejectedValue(off);
  expect(await phone().isLocationEnabled()).toEqual({ value: false });
  expect(await phone().getLocationAuthorizationStatus()).toEqual({ status: null });
  geolocation.getCurrentPosition.mockRejectedValue(off);
  expect(await phone().requestHighAccuracy()).toEqual({ granted: false });
  // An error without the plugin's code counts as switched on: a missing position alone says
  // nothing against the setting.
  geolocation.getCurrentPosition.mockRejectedValue(new Error('no fix in time'));
  expect(await phone().requestHighAccuracy()).toEqual({ granted: true });
});

test('an approximate position is a position', async () => {
  allow('denied', 'granted');
  expect(await phone().isLocationAuthorized()).toEqual({ value: true });
});
