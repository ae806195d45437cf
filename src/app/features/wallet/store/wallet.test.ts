import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { ScannedActionsSubject, Store, provideStore } from '@ngrx/store';
import { type Observable, Subject, firstValueFrom, from, of, throwError } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { ErrorService } from '../../../core/analytics/error.service';
import { ApiStatusError } from '../../../core/api/api-request';
import { ApiService } from '../../../core/api/api.service';
import { SECOND_DB } from '../../../core/storage/db.service';
import { cartReducer } from '../../cart/store/cart.reducer';
import { userReducer } from '../../user/store/user.reducer';
import type { PaymentCaptureRequest } from '../payment.records';
import { paymentGroupsOf } from '../payment-methods';
import { UnansweredCapture } from '../unanswered-capture';
import { WalletAdapter } from '../wallet.adapter';
import type { TransactionsPage, WalletDiscoveryResponse } from '../wallet.records';
import { PaymentEffects } from './payment.effects';
import { TransactionsEffects } from './transactions.effects';
import { fetchTransactionsRequestAction } from './wallet.actions';
import { WalletEffects } from './wallet.effects';
import { walletReducer } from './wallet.reducer';
import { selectTransactionPaginationLoader, selectTransactionsData } from './wallet.selectors';

const capture: PaymentCaptureRequest = {
  order_id: 'order_1',
  payment_id: 'pay_1',
  payment_partner: 'RAZORPAY',
  amount: 50_000,
  transaction_id: '17000000000007',
};

const get = vi.fn<(options: object) => Observable<unknown>>();
const post = vi.fn<(options: object) => Observable<unknown>>();
const handleGenericError = vi.fn();
const records = new Map<string, unknown>();
const db = {
  setData: async (key: string, value: unknown) => records.set(key, value),
  getData: async (key: string) => records.get(key) ?? null,
  removeData: async (key: string) => records.delete(key),
};

let store: Store;
let wallet: WalletAdapter;
let dispatched: string[];
beforeEach(() => {
  vi.resetAllMocks();
  records.clear();
  TestBed.configureTestingModule({
    providers: [
      provideStore({ wallet: walletReducer, cart: cartReducer, user: userReducer }),
      provideEffects(PaymentEffects, TransactionsEffects, WalletEffects),
      { provide: ApiService, useValue: { get, post } },
      { provide: ErrorService, useValue: { handleGenericError } },
      { provide: AnalyticsService, useValue: { trackExplicitImpression: vi.fn() } },
      { provide: SECOND_DB, useValue: db },
    ],
  });
  store = TestBed.inject(Store);
  wallet = TestBed.inject(WalletAdapter);
  dispatched = [];
  TestBed.inject(ScannedActionsSubject).subscribe(({ type }) => dispatched.push(type));
});

const status = () => firstValueFrom(wallet.selectCaptureStatus$);
const unanswered = () => TestBed.inject(UnansweredCapture).read();

test('the payment methods keep their order and lose what cannot be shown', () => {
  const answer = {
    'payment-methods': {
      netbanking: { options: [{ id: 'a' }] },
      upi: { options: [] },
      wallet: { options: [] },
      preferred: {},
      card: {},
    },
  } as unknown as WalletDiscoveryResponse;
  expect(paymentGroupsOf(answer)).toEqual([
    { group: 'upi', type: 'line', options: [] },
    { group: 'card', type: 'line' },
  ]);
  expect(paymentGroupsOf({})).toEqual([]);
});

test('a captured payment refreshes the balance and the cart', async () => {
  post.mockReturnValue(of({ statusCode: 0, success: true }));
  get.mockReturnValue(from(Promise.resolve({ online: 700 })));
  wallet.capture(capture);
  await vi.waitFor(() => expect(dispatched).toHaveLength(5));
  expect(await status()).toBe('success');
  expect(post).toHaveBeenCalledWith({
    path: 'CAPTURE',
    body: capture,
    headers: { 'vexa-payment-transaction-id': capture.transaction_id },
  });
  expect(dispatched.slice(1)).toEqual([
    '[WALLET] capture order request success',
    '[WALLET] Fetch balance request',
    '[CART PAGE] cart page modified',
    '[WALLET] Fetch balance request success',
  ]);
  expect(await firstValueFrom(wallet.selectWalletBalance$)).toBe(700);
  await vi.waitFor(async () => expect(await unanswered()).toBeNull());
});

test.each([
  ['an answer without success', of({ statusCode: 0 }), false],
  ['a request that the server refuses', throwError(() => ({ statusCode: 400 })), false],
  ['a time-out', throwError(() => ({ statusCode: 999 })), true],
  ['a server that breaks down', throwError(() => ({ statusCode: 502 })), true],
])(
  '%s counts as failed; only an open outcome is asked for again',
  async (_case, answer, isKept) => {
    post.mockReturnValue(answer);
    wallet.capture(capture);
    await vi.waitFor(async () => expect(await status()).toBe('failure'));
    await new Promise((resolve) => setTimeout(resolve));
    expect(await unanswered()).toEqual(isKept ? capture : null);
  },
);

test('a payment is still asked for after a silent push that told of something else', async () => {
  post.mockReturnValueOnce(throwError(() => ({ statusCode: 999 })));
  wallet.capture(capture);
  await vi.waitFor(async () => expect(await status()).toBe('failure'));
  post.mockReturnValueOnce(of({ statusCode: 0, success: false }));
  wallet.capture({ ...capture, payment_id: 'another', is_auto_capture: true });
  await vi.waitFor(() => expect(post).toHaveBeenCalledTimes(2));
  await new Promise((resolve) => setTimeout(resolve));
  expect(await unanswered()).toEqual(capture);
});

test('a second capture waits for the first: neither is dropped', async () => {
  const first = new Subject();
  post.mockReturnValueOnce(first).mockReturnValueOnce(of({ success: false }));
  get.mockReturnValue(of({}));
  wallet.capture(capture);
  wallet.capture({ ...capture, transaction_id: '17000000000008' });
  await vi.waitFor(() => expect(post).toHaveBeenCalledTimes(1));
  first.next({ success: true });
  first.complete();
  await vi.waitFor(async () => expect(await status()).toBe('failure'));
  expect(post).toHaveBeenCalledTimes(2);
});

test('transactions come page after page, and a lost page can be asked for again', async () => {
  const page = (name: string, pageOffset: number): TransactionsPage => ({
    transactionList: [{ title: name }],
    pageOffset,
  });
  const fetch = (isFirstPage: boolean, answer: Observable<unknown>) => {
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

  fetch(
    false,
    throwError(() => new ApiStatusError()),
  );
  expect(await firstValueFrom(store.select(selectTransactionPaginationLoader))).toBe(false);
  expect(handleGenericError).not.toHaveBeenCalled();
  fetch(false, of(page('c', 2)));
  expect(await titles()).toEqual(['a', 'b', 'c']);
  const offsets = get.mock.calls.map(
    ([options]) => (options as { queryParams: { pageOffset: string } }).queryParams.pageOffset,
  );
  expect(offsets).toEqual(['0', '1', '2', '2']);

  fetch(true, of(page('d', 0)));
  expect(await titles()).toEqual(['d']);
});

test('a page whose first answer is a no says so', () => {
  get.mockReturnValue(throwError(() => new ApiStatusError({ statusCode: 1 })));
  wallet.fetchWalletPage('', 'home');
  expect(handleGenericError).toHaveBeenCalledWith(
    expect.objectContaining({ statusCode: 1, path: 'WALLET_DISCOVERY' }),
  );
});
