/*
 * Checks which text the loader gets from the settings: an empty string for an empty list, the sole
 * quote of a list of one, and a default quote when the setting has no list.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { SETTINGS_DEFAULTS } from '../config/settings-defaults';
import { SettingsService } from '../config/settings.service';
import { LoaderService } from './loader.service';

test('gives one of the quotes that are set now', () => {
  const getSettingsValue = vi.spyOn(TestBed.inject(SettingsService), 'getSettingsValue');
  const service = TestBed.inject(LoaderService);
  getSettingsValue.mockReturnValueOnce({ quotes: [] });
  expect(service.getLoaderText()).toBe('');
  getSettingsValue.mockReturnValueOnce({ quotes: ['only'] });
  expect(service.getLoaderText()).toBe('only');
  getSettingsValue.mockReturnValueOnce({});
  // The pick is random, so only membership in the default list can be checked.
  expect(SETTINGS_DEFAULTS.loaderQuotes.quotes).toContain(service.getLoaderText());
});
