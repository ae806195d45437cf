import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { afterEach, expect, test, vi } from 'vitest';
import { clearConfig, fetchConfigError } from '../core/config/store/miscellaneous.actions';
import { type AppState, META_REDUCERS, ROOT_REDUCERS } from './root-store';

afterEach(() => vi.restoreAllMocks());

test('every action leaves one line in the console, without what it carries', async () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => undefined);
  TestBed.configureTestingModule({
    providers: [provideStore(ROOT_REDUCERS, { metaReducers: META_REDUCERS })],
  });
  const store = TestBed.inject<Store<AppState>>(Store);
  log.mockClear();
  store.dispatch(fetchConfigError({ data: 'secret' }));
  store.dispatch(clearConfig());
  expect(log.mock.calls).toEqual([
    ['[MISCELLANEOUS] Fetch config error'],
    ['[MISCELLANEOUS] Clear config'],
  ]);
  const state = await firstValueFrom(store);
  expect(state.sku).toEqual(state.dummy);
});
