/*
 * Runs the real root reducers inside an NgRx store built by TestBed, once with the logging
 * meta-reducer and once with `guardedReducers`. Both tests dispatch actions and then look at the
 * console or at the state that comes out.
 */
import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { afterEach, expect, test, vi } from 'vitest';
import { clearConfig, fetchConfigError } from '../core/config/store/miscellaneous.actions';
import { ErrorService } from '../core/analytics/error.service';
import {
  fetchBalanceRequestActionSuccess,
  fetchWalletRequestActionSuccess,
} from '../features/wallet/store/wallet.actions';
import type { WalletDiscoveryResponse } from '../features/wallet/wallet.records';
import { guardedReducers } from './guarded-reducers';
import { type AppState, META_REDUCERS, ROOT_REDUCERS } from './root-store';

afterEach(() => vi.restoreAllMocks());

test('every action leaves one line in the console, without what it carries', async () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => undefined);
  TestBed.configureTestingModule({
    providers: [provideStore(ROOT_REDUCERS, { metaReducers: META_REDUCERS })],
  });
  const store = TestBed.inject<Store<AppState>>(Store);
  // Setting up the store already reduces NgRx's own init action, which the meta-reducer logs;
  // clearing the spy leaves just the two dispatches below.
  log.mockClear();
  store.dispatch(fetchConfigError({ data: 'secret' }));
  store.dispatch(clearConfig());
  expect(log.mock.calls).toEqual([
    ['[MISCELLANEOUS] Fetch config error'],
    ['[MISCELLANEOUS] Clear config'],
  ]);
  const state = await firstValueFrom(store);
  // Both slices use the same reducer and receive the same actions, so they must end up equal.
  expect(state.sku).toEqual(state.dummy);
});

test('an answer that no reducer can use leaves the store alive, and is told', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const handleGenericError = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideStore(ROOT_REDUCERS),
      guardedReducers,
      { provide: ErrorService, useValue: { handleGenericError, logSentryError: vi.fn() } },
    ],
  });
  const store = TestBed.inject<Store<AppState>>(Store);
  // The cast gets a null past the compiler, so that the failure happens at run time, inside a
  // reducer.
  const walletData = null as unknown as WalletDiscoveryResponse;
  store.dispatch(fetchWalletRequestActionSuccess({ walletData }));
  store.dispatch(fetchBalanceRequestActionSuccess({ balanceData: { online: 7 } }));
  // The balance of 7 was dispatched after the failure, so seeing it proves that reducing went on.
  expect((await firstValueFrom(store)).wallet.balanceAmount).toBe(7);
  expect(handleGenericError).toHaveBeenCalledTimes(1);
});
