/*
 * Runs the account adapter and effects against a real store with the real reducers, while the API
 * and the services with outside effects are mocks. A test queues the API's answer, calls the
 * adapter or dispatches an action, and then reads the adapter's streams, the mocks' calls or the
 * recorded action types. Answers made with of() arrive synchronously, so the outcome can be read
 * right after the call. Mocks, clock and recorded types are shared by the tests and set up anew
 * before each one.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { ScannedActionsSubject, Store, provideStore } from '@ngrx/store';
import { type Observable, Subject, firstValueFrom, of, throwError } from 'rxjs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ErrorService } from '../../../core/analytics/error.service';
import { MoengageService } from '../../../core/analytics/moengage.service';
import { ApiStatusError } from '../../../core/api/api-request';
import { ApiService } from '../../../core/api/api.service';
import { RouterService } from '../../../core/navigation/router.service';
import { AuthService } from '../../../core/session/auth.service';
import type { Customer } from '../../../core/session/customer.records';
import { UserService } from '../../../core/session/user.service';
import { ToastService } from '../../../core/ui/toast.service';
import { AddressPageAdapter } from '../../address/address-page.adapter';
import { AddressCurrentState } from '../../address/address.records';
import {
  createAddressRequestSuccessAction,
  fetchAddressRequestAction,
} from '../../address/store/address.actions';
import { AddressService } from '../../address/address.service';
import { addressReducer } from '../../address/store/address.reducer';
import { cartReducer } from '../../cart/store/cart.reducer';
import { updateUser } from '../../user/store/user.actions';
import { userReducer } from '../../user/store/user.reducer';
import { walletReducer } from '../../wallet/store/wallet.reducer';
import { AccountAdapter } from '../account.adapter';
import { AccountCurrentState } from '../account.records';
import { AccountEffects } from './account.effects';
import { accountReducer } from './account.reducer';

/**
 * Has no address; the tests that need one spread it over this record.
 */
const customer = {
  id: 7,
  firstName: 'Asha',
  lastName: 'Rao',
  email: 'asha@example.com',
  mobileNumber: '9876543210',
  isWhatsAppOptIn: true,
  walletBalance: 20,
  deliveryCount: 3,
} as Customer;

const get = vi.fn<(options: object) => Observable<unknown>>();
const put = vi.fn<(options: object) => Observable<unknown>>();
const post = vi.fn<(options: object) => Observable<unknown>>();
const authService = { logout: vi.fn() };
const toastService = { present: vi.fn() };
const addressService = {
  getAddressData: vi.fn(),
  setInitialAddressData: vi.fn(),
  setInitialFormData: vi.fn(),
};
const moengageService = { trackProfileCompleted: vi.fn() };

let account: AccountAdapter;
let dispatched: string[];
beforeEach(() => {
  // This also drops answers that were queued with mockReturnValueOnce and not used, which would
  // otherwise be given to the next test's request.
  vi.resetAllMocks();
  // Signing out comes two seconds after a deletion, and the tests step through them with this
  // clock.
  vi.useFakeTimers();
  TestBed.configureTestingModule({
    providers: [
      provideStore({
        account: accountReducer,
        address: addressReducer,
        cart: cartReducer,
        user: userReducer,
        wallet: walletReducer,
      }),
      provideEffects(AccountEffects),
      { provide: ApiService, useValue: { get, put, post } },
      { provide: AuthService, useValue: authService },
      { provide: ToastService, useValue: toastService },
      { provide: AddressService, useValue: addressService },
      { provide: MoengageService, useValue: moengageService },
    ],
  });
  account = TestBed.inject(AccountAdapter);
  TestBed.inject(Store);
  dispatched = [];
  // The subject replays nothing, so actions from the start of the store are not in the list. It
  // emits once the reducers have handled an action, which makes the list's order the order of the
  // state changes.
  TestBed.inject(ScannedActionsSubject).subscribe(({ type }) => dispatched.push(type));
});
// Without this the fake clock would outlast the test.
afterEach(() => vi.useRealTimers());

/**
 * Takes the value of the moment and unsubscribes, so it has to be called again after each step.
 */
const state = () => firstValueFrom(account.userState$);
const error = () => firstValueFrom(account.userError$);

/**
 * The answer is queued first because the request goes out during fetchAccountData. It serves a
 * single call; a further get without a queued answer would return undefined.
 */
function fetch(answer: Observable<unknown>): void {
  get.mockReturnValueOnce(answer);
  account.fetchAccountData();
}

test('a fetched profile brings the address along, when there is one', async () => {
  fetch(of({ customer }));
  expect(addressService.setInitialAddressData).not.toHaveBeenCalled();
  expect(await firstValueFrom(account.firstName$)).toBe('Asha');

  const address = { id: 70, type: 'individualHouse' };
  fetch(of({ customer: { ...customer, address } }));
  expect(addressService.setInitialAddressData).toHaveBeenCalledWith(address);
  expect(await firstValueFrom(account.address$)).toEqual(address);
  // The order counts: the account's success comes first, and the address's own success follows
  // from it.
  expect(dispatched.slice(-2)).toEqual([
    '[ACCOUNT] Fetch account data request success',
    '[Address] Fetch address request success',
  ]);
});

test.each([
  ['failed', throwError(() => new ApiStatusError())],
  ['without an address', of({ customer })],
])('a saved address ends with the account’s answer, also when that %s', async (_, answer) => {
  // Queued before the dispatch, since the saved address alone makes the effects read the account;
  // nothing here calls fetchAccountData.
  get.mockReturnValueOnce(answer);
  const saved = { address: { id: 70 }, state: AddressCurrentState.REFRESHING_ON_HUB_CHANGE };
  TestBed.inject(Store).dispatch(createAddressRequestSuccessAction({ payload: saved }));
  expect(get).toHaveBeenCalledOnce();
  const state$ = TestBed.inject(AddressPageAdapter).addressState$;
  // The address state began as REFRESHING_ON_HUB_CHANGE, and neither answer brings an address that
  // could end it. It has to come to rest all the same.
  expect(await firstValueFrom(state$)).toBe(AddressCurrentState.NO_ACTION);
});

test('a late profile leaves the address that is being entered alone', async () => {
  const url = vi.spyOn(TestBed.inject(RouterService), 'getCurrentUrl');
  url.mockReturnValue('/address/form?address_flow=update');
  const address = { id: 70, type: 'individualHouse' };
  // The id is that of the profile's address, so the address being edited and the one arriving are
  // the same.
  addressService.getAddressData.mockReturnValue({ id: 70 });
  fetch(of({ customer: { ...customer, address } }));
  expect(await firstValueFrom(account.address$)).toEqual(address);

  // Nor does it end the wait for the address that the form has asked for.
  TestBed.inject(Store).dispatch(fetchAddressRequestAction());
  // Only the account's effects are registered, so nothing answers the address request itself. Were
  // the state to leave FETCHING_ADDRESS, the profile would have done it.
  fetch(of({ customer: { ...customer, address } }));
  const { addressState$ } = TestBed.inject(AddressPageAdapter);
  expect(await firstValueFrom(addressState$)).toBe(AddressCurrentState.FETCHING_ADDRESS);
  expect(addressService.setInitialFormData).not.toHaveBeenCalled();
});

// The number is how often the error service is told. An answer of null or a customer that is a
// string is reported once, while a customer that is missing or null passes silently.
test.each([
  [null, 1],
  [{ customer: 'Asha' }, 1],
  [{}, 0],
  [{ customer: null }, 0],
])('a profile answered with %j keeps what is known, with %d errors', async (answer, errors) => {
  const tell = vi.spyOn(TestBed.inject(ErrorService), 'handleGenericError');
  // A good profile goes first, so that there is something to keep.
  fetch(of({ customer }));
  fetch(of(answer));
  expect(tell).toHaveBeenCalledTimes(errors);
  expect(await firstValueFrom(account.firstName$)).toBe('Asha');
  expect(await state()).toBe(AccountCurrentState.IDLE);
});

// None of these answers carries a customer, so the saved fields have to come from the request.
test.each([null, {}, { customer: null }])(
  'a profile is saved when the answer is %j',
  async (answer) => {
    fetch(of({ customer }));
    const address = { hasAddress: true };
    // Gives the user store an address, which must still be there after the save although neither
    // the request nor the answer mentions it.
    TestBed.inject(Store).dispatch(updateUser({ data: { ...customer, address } }));
    put.mockReturnValueOnce(of(answer));
    account.updateUser({ firstName: 'Ila' });
    expect(await error()).toBe('');
    expect(await firstValueFrom(account.firstName$)).toBe('Ila');
    expect(await firstValueFrom(account.lastName$)).toBe('Rao');
    expect(TestBed.inject(UserService).getUser()).toEqual({
      ...customer,
      address,
      firstName: 'Ila',
    });
  },
);

test('the newest of two reads wins, and a failed one keeps what is known', async () => {
  // Stays open while the second read is answered, so that its own answer can come too late.
  const slow = new Subject();
  fetch(slow);
  fetch(of({ customer }));
  // The second read has replaced this one, and 'Old' must not reach the state.
  slow.next({ customer: { ...customer, firstName: 'Old' } });
  fetch(throwError(() => 'down'));
  expect(await firstValueFrom(account.firstName$)).toBe('Asha');
  expect(await state()).toBe(AccountCurrentState.IDLE);
  // The failure is kept as error beside the profile, which still says 'Asha'.
  expect(await error()).toBe('down');
});

test('a customer whose profile does not come is the one that the configuration told of', async () => {
  // A failed read leaves id at null, and that is what lets the configuration's customer in.
  fetch(throwError(() => 'refused'));
  const address = { hasAddress: true, id: 70 };
  TestBed.inject(Store).dispatch(updateUser({ data: { ...customer, address } }));
  expect(await firstValueFrom(account.firstName$)).toBe('Asha');
  expect(await firstValueFrom(account.address$)).toEqual(address);

  fetch(of({ customer: { ...customer, firstName: 'Ila' } }));
  // By now id is 7, so the reducer passes over this customer and the 'Ila' of the fetch stays.
  TestBed.inject(Store).dispatch(updateUser({ data: customer }));
  expect(await firstValueFrom(account.firstName$)).toBe('Ila');
});

test('an update reaches everybody who keeps the customer', async () => {
  fetch(of({ customer }));
  // The two zeros show who takes what: UserService gets the whole record, whereas the account
  // state keeps the walletBalance of 20 from the fetch.
  const changed = { ...customer, firstName: 'Ila', walletBalance: 0, deliveryCount: 0 };
  put.mockReturnValueOnce(of({ customer: changed, isInitialNameUpdate: true }));
  account.updateUser({ firstName: 'Ila' });
  expect(await firstValueFrom(account.firstName$)).toBe('Ila');
  expect(await firstValueFrom(account.walletBalance$)).toBe(20);
  expect(TestBed.inject(UserService).getUser()).toEqual(changed);
  expect(moengageService.trackProfileCompleted).toHaveBeenCalledWith({ userID: 7 });
  // The account takes the new profile first; the user store and the cart are told after it.
  expect(dispatched.slice(-3)).toEqual([
    '[User] Update Profile Request Success',
    '[USER] Update user',
    '[CART PAGE] change isBillingDetailsSetup',
  ]);
});

test('a second update waits for the first, and forgets its failure', async () => {
  const first = new Subject();
  put.mockReturnValueOnce(first).mockReturnValueOnce(of({ customer }));
  account.updateUser({ firstName: '' });
  account.updateUser({ firstName: 'Asha' });
  // The first update has no answer yet, so the second is held back rather than sent beside it.
  expect(put).toHaveBeenCalledTimes(1);
  // A failure must free the queue as well, or the second update would wait forever.
  first.error(new ApiStatusError({ statusCode: 1, statusMessage: 'failure' }));
  expect(put).toHaveBeenCalledTimes(2);
  expect(await firstValueFrom(account.firstName$)).toBe('Asha');

  // The reducer resets error on a request and not on a success, so it takes an update begun after
  // the failure to see it gone.
  put.mockReturnValueOnce(of({ customer }));
  account.updateUser({ isWhatsAppOptIn: true });
  expect(await error()).toBe('');
});

const refused = { statusCode: 1, statusMessage: 'Pay first' };
// A refusal arrives as an ordinary answer with statusCode 1, not as a thrown error, and must still
// end as a failure. The whole answer then becomes the error, hence the comparison with toEqual.
test.each([
  ['accepted', of({ statusCode: 0 }), '', /in progress/],
  ['refused', of(refused), refused, /Unable/],
  ['lost', throwError(() => 'down'), 'down', /Unable/],
])('a deletion that was %s is told as that', async (_case, answer, expected, text) => {
  // The deletion sends the email of the account state, so a profile has to be there first.
  fetch(of({ customer }));
  post.mockReturnValueOnce(answer);
  account.deleteAccount();
  expect(post).toHaveBeenCalledWith(
    expect.objectContaining({ path: 'ACCOUNT_DELETE', body: { email: 'asha@example.com' } }),
  );
  expect(await state()).toBe(AccountCurrentState.IDLE);
  expect(await error()).toEqual(expected);
  expect(toastService.present.mock.lastCall?.[0]).toMatch(text);
  vi.advanceTimersByTime(2000);
  // The row's expected error doubles as the switch: where there is one, the customer stays signed
  // in even after the two seconds.
  expect(authService.logout).toHaveBeenCalledTimes(expected ? 0 : 1);
});

test('a deletion with an ended session says so, then signs out', async () => {
  post.mockReturnValueOnce(throwError(() => new HttpErrorResponse({ status: 401 })));
  account.deleteAccount();
  expect(toastService.present).toHaveBeenCalledWith('Please re-login to explore the app');
  // Neither success nor failure is dispatched for a 401, so the state stays at DELETING_ACCOUNT
  // until the sign-out.
  expect(await state()).toBe(AccountCurrentState.DELETING_ACCOUNT);
  // The millisecond before and the one after pin the delay to exactly 2000.
  vi.advanceTimersByTime(1999);
  expect(authService.logout).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(authService.logout).toHaveBeenCalled();
});
