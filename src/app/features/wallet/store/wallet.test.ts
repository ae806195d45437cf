import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { ScannedActionsSubject, Store, provideStore } from '@ngrx/store';
import { type Observable, firstValueFrom, of, throwError } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { ErrorService } from '../../../core/analytics/error.service';
import { ApiStatusError } from '../../../core/api/api-request';
import { ApiService } from '../../../core/api/api.service';
import { SECOND_DB } from '../../../core/storage/db.service';
import { cartReducer } from '../../cart/store/cart.reducer';
import { userReducer } from '../../user/store/user.reducer';
import { paymentGroupsOf } from '../payment-methods';
import { WalletAdapter } from '../wallet.adapter';
import type { TransactionsPage, WalletDiscoveryResponse } from '../wallet.records';
import { TransactionsEffects } from './transactions.effects';
import { fetchTransactionsRequestAction } from './wallet.actions';
import { WalletEffects } from './wallet.effects';
import { WalletPageEffects } from './wallet-page.effects';
import { walletReducer } from './wallet.reducer';
import { selectTransactionPaginationLoader, selectTransactionsData } from './wallet.selectors';

/**
 * One mock serves all paths, so a test can read its calls to see what was asked of the server.
 */
const get = vi.fn<(options: object) => Observable<unknown>>();
const post = vi.fn<(options: object) => Observable<unknown>>();
const handleGenericError = vi.fn();
const records = new Map<string, unknown>();
/**
 * Keeps the contract of the real storage as the tests need it: asynchronous, and null for a key
 * that isn't there.
 */
const db = {
  setData: async (key: string, value: unknown) => records.set(key, value),
  getData: async (key: string) => records.get(key) ?? null,
  removeData: async (key: string) => records.delete(key),
};

let store: Store;
let wallet: WalletAdapter;
let dispatched: string[];
beforeEach(() => {
  // Clears the calls and the prepared answers, so neither leaks from one test into the next.
  vi.resetAllMocks();
  records.clear();
  TestBed.configureTestingModule({
    providers: [
      provideStore({ wallet: walletReducer, cart: cartReducer, user: userReducer }),
      provideEffects(WalletPageEffects, TransactionsEffects, WalletEffects),
      { provide: ApiService, useValue: { get, post } },
      { provide: ErrorService, useValue: { handleGenericError } },
      { provide: AnalyticsService, useValue: { trackExplicitImpression: vi.fn() } },
      { provide: SECOND_DB, useValue: db },
    ],
  });
  // The providers must be configured before the first inject, which builds the injector and starts
  // the effects.
  store = TestBed.inject(Store);
  wallet = TestBed.inject(WalletAdapter);
  dispatched = [];
  TestBed.inject(ScannedActionsSubject).subscribe(({ type }) => dispatched.push(type));
});

// Of the five groups only upi and card come through, in the order of the answer. The null options
// of card become an empty list.
test('the payment methods keep their order and lose what cannot be shown', () => {
  const answer = {
    'payment-methods': {
      netbanking: { options: [{ id: 'a' }] },
      upi: { options: [] },
      wallet: { options: [] },
      preferred: {},
      card: { options: null },
    },
  } as unknown as WalletDiscoveryResponse;
  expect(paymentGroupsOf(answer)).toEqual([
    { group: 'upi', type: 'line', options: [] },
    { group: 'card', type: 'line', options: [] },
  ]);
  // An answer without the payment methods key gives an empty list rather than an error.
  expect(paymentGroupsOf({})).toEqual([]);
});

// Walks through two good pages, a lost one, its repeat and a fresh start, all on the same store,
// so each step builds on the state the one before left.
test('transactions come page after page, and a lost page can be asked for again', async () => {
  const page = (name: string, pageOffset: number): TransactionsPage => ({
    transactionList: [{ title: name }],
    pageOffset,
  });
  const fetch = (isFirstPage: boolean, answer: Observable<unknown>) => {
    // Prepared before the dispatch, because the effect calls get while the action is being
    // dispatched.
    get.mockReturnValueOnce(answer);
    store.dispatch(fetchTransactionsRequestAction({ isFirstPage }));
  };
  const titles = async () =>
    (await firstValueFrom(store.select(selectTransactionsData))).transactionList?.map(
      ({ title }) => title,
    );

  fetch(true, of(page('a', 0)));
  fetch(false, of(page('b', 1)));
  expect(await titles()).toEqual(['a', 'b']);

  // The third page is lost; 'a' and 'b' stay held at offset 1.
  fetch(
    false,
    throwError(() => new ApiStatusError()),
  );
  // A loader left on would show the list as still loading after the failure.
  expect(await firstValueFrom(store.select(selectTransactionPaginationLoader))).toBe(false);
  // A later page that fails tells no error; only a first page does.
  expect(handleGenericError).not.toHaveBeenCalled();
  fetch(false, of(page('c', 2)));
  expect(await titles()).toEqual(['a', 'b', 'c']);
  const offsets = get.mock.calls.map(
    ([options]) => (options as { queryParams: { pageOffset: string } }).queryParams.pageOffset,
  );
  // The lost page leaves the held offset at 1, so both the third and the fourth call ask for 1 + 1
  // = '2'.
  expect(offsets).toEqual(['0', '1', '2', '2']);

  // A first page replaces the three held titles instead of joining them.
  fetch(true, of(page('d', 0)));
  expect(await titles()).toEqual(['d']);
});

// The error told must carry the path of the page beside the server's status code.
test('a page whose first answer is a no says so', () => {
  get.mockReturnValue(throwError(() => new ApiStatusError({ statusCode: 1 })));
  wallet.fetchWalletPage('', 'home');
  expect(handleGenericError).toHaveBeenCalledWith(
    expect.objectContaining({ statusCode: 1, path: 'WALLET_DISCOVERY' }),
  );
});

// Null and a plain text arrive as successful answers, yet both must end up in the error path, and
// be told just once.
test.each([
  ['nothing', null],
  ['a text', 'Traceback'],
])('a wallet page of %s is told like a refused one', async (_name, answer) => {
  get.mockReturnValue(of(answer));
  wallet.fetchWalletPage('', '');
  expect(handleGenericError).toHaveBeenCalledOnce();
});

// Null payment methods don't make the answer unusable: no error is told, the loader stops, and the
// amounts to add reach the state unchanged.
test('a wallet page without a way to pay stands, with its amounts', async () => {
  const addMoneyOptions = { options: [{ amount: 500 }] };
  get.mockReturnValue(of({ 'payment-methods': null, addMoneyOptions }));
  wallet.fetchWalletPage('', '');
  expect(handleGenericError).not.toHaveBeenCalled();
  expect(await firstValueFrom(wallet.loader$)).toBe(false);
  expect(await firstValueFrom(wallet.selectAmountToAdd$)).toEqual(addMoneyOptions);
});
