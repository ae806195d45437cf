/*
 * Checks that the namespace export in `app-constants` still carries its tables, and that the two
 * input tables differ where they should. A table that is no longer exported from `./tables` shows
 * up here as a missing key.
 */
import { expect, test } from 'vitest';
import { APP_CONSTANTS } from './app-constants';

test('one hub hands out the tables that other folders keep, too', () => {
  // `toMatchObject` ignores additional keys, so tables may grow freely; an empty `{}` only asks
  // that an object be there.
  expect(APP_CONSTANTS).toMatchObject({
    ROUTES: { HOME: { PATH: 'home' } },
    STORAGE_KEYS: { AUTH_TOKEN: 'authToken' },
    SETTINGS_KEYS: { LOADER_QUOTES: 'loaderQuotes' },
    SETTINGS_DEFAULTS: { loaderQuotes: { quotes: expect.any(Array) } },
    ERROR_TEXTS: { NO_INTERNET: { ACTION_TEXT: 'Retry' } },
    ERROR_ANALYTICS: { CLICK: {} },
    UNKNOWN_STATUS_CODE: 999,
    ANALYTICS_OBJECT_NAMES: { IMPRESSION: {} },
    PERF_EVENT_NAMES: { PAGE_LOAD_TIME: 'page_load_time' },
    SCREEN_NAMES: { HOME: expect.any(String) },
    ORDERS_ANALYTICS: { CLICK: { CANCEL_ITEM: { OBJECT_NAME: 'cancel' } } },
  });
});

test('a number is typed on the telephone keypad unless the field asks for a number field', () => {
  const { INPUT_CONSTANTS, INPUT_CONSTANTS_WITH_NUMBER } = APP_CONSTANTS;
  expect(INPUT_CONSTANTS.TYPES.NUMBER).toBe('tel');
  expect(INPUT_CONSTANTS_WITH_NUMBER.TYPES.NUMBER).toBe('number');
});
