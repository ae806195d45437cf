/*
 * Follows a save through the real reducers, with the redirect replaced by a mock and the timers
 * faked. A small component provides the service, so that destroying it stands for leaving the
 * page. The tests feed the store with answers in a chosen order and look at the two signals, the
 * number of requests sent, and whether the redirect or the cart check ran.
 */
import { Component, inject } from '@angular/core';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CartAdapter } from '../../cart/cart.adapter';
import { cartReducer } from '../../cart/store/cart.reducer';
import { userReducer } from '../../user/store/user.reducer';
import { AddressPageAdapter } from '../address-page.adapter';
import { AddressRedirect } from '../address-redirect.service';
import { AddressCurrentState } from '../address.records';
import { AddressService } from '../address.service';
import * as actions from '../store/address.actions';
import { addressReducer } from '../store/address.reducer';
import { AddressSaving } from './address-saving';

@Component({ template: '', providers: [AddressSaving] })
class Page {
  readonly saving = inject(AddressSaving);
}

const redirect = vi.fn();
let fixture: ComponentFixture<Page>;
let saving: AddressSaving;
let store: Store;
let post: ReturnType<typeof vi.spyOn>;

/**
 * Accepted, but the state is still a refresh, so the save isn't over until accountRead has
 * followed.
 */
const accepted = actions.createAddressRequestSuccessAction({
  payload: { address: { id: 1 }, state: AddressCurrentState.REFRESHING_ON_HUB_CHANGE },
});
const accountRead = actions.fetchAddressRequestSuccessAction({ payload: { id: 1 } });
const refused = actions.createAddressRequestFailureAction({ message: 'Not today' });

/**
 * Refreshes after each event, so that the service's effect sees every state in turn. Dispatched in
 * one go, only the last state would reach it.
 */
function happen(
  ...events: ReturnType<typeof actions.fetchAddressRequestAction>[] | object[]
): void {
  for (const event of events) {
    store.dispatch(event as typeof accepted);
    fixture.detectChanges();
  }
}

beforeEach(() => {
  // Holds the delay before the redirect until a test moves the clock.
  vi.useFakeTimers();
  redirect.mockClear();
  TestBed.configureTestingModule({
    providers: [
      provideStore({ address: addressReducer, cart: cartReducer, user: userReducer }),
      { provide: AddressRedirect, useValue: { redirect } },
    ],
  });
  // The save picks its form by this type.
  TestBed.inject(AddressService).setAddressData('individualHouse', 'formAddressType');
  store = TestBed.inject(Store);
  // The spy still calls the real method, so the store takes note of each save.
  post = vi.spyOn(TestBed.inject(AddressPageAdapter), 'updateAddress');
  fixture = TestBed.createComponent(Page);
  fixture.detectChanges();
  saving = fixture.componentInstance.saving;
});
afterEach(() => vi.useRealTimers());

test('leads back once the address is saved, and only once', () => {
  saving.save('modal');
  // Ignored, because the first save is under way.
  saving.save('modal');
  expect(post).toHaveBeenCalledOnce();
  happen(accepted);
  expect(saving.isSaved()).toBe(false);
  happen(accountRead);
  expect([saving.isSaving(), saving.isSaved()]).toEqual([false, true]);
  // Ignored as well: the save is done, but the redirect is still waiting for its timer.
  saving.save('modal');
  // Well past the reading time of one second, so a second redirect would have shown up.
  vi.advanceTimersByTime(5000);
  expect(post).toHaveBeenCalledOnce();
  expect(redirect).toHaveBeenCalledOnce();
});

test('a refused save is not shown as saved, and can be tried again', () => {
  saving.save('modal');
  happen(refused);
  expect([saving.isSaving(), saving.isSaved()]).toEqual([false, false]);
  saving.save('modal');
  expect(post).toHaveBeenCalledTimes(2);
  // A refused save must not have left a timer behind.
  vi.runAllTimers();
  expect(redirect).not.toHaveBeenCalled();
});

// Their arrival changes the address state in the middle of a save, and that alone must not pass
// for an answer.
test('towers that arrive while it saves don’t end the save', () => {
  saving.save('modal');
  happen(actions.searchPremiseAddressRequestSuccessAction({ payload: { buildings: [] } }));
  expect([saving.isSaving(), saving.isSaved()]).toEqual([true, false]);
  happen(refused);
  expect([saving.isSaving(), saving.isSaved()]).toEqual([false, false]);
});

// Nothing was sent through this service, so it isn't saving and ignores the answers.
test('another page’s save is none of its business', () => {
  happen(
    actions.createAddressRequestAction({ payload: { data: { type: 'skip' } } }),
    accepted,
    accountRead,
  );
  vi.runAllTimers();
  expect(saving.isSaved()).toBe(false);
  expect(redirect).not.toHaveBeenCalled();
});

// The other save is sent first. The accepted answer belongs to it and leaves this save open; the
// refusal that comes next is this save's own.
test('waits for its own answer, not for that of a save before it', () => {
  happen(actions.createAddressRequestAction({ payload: { data: { type: 'skip' } } }));
  saving.save('modal');
  happen(accepted, accountRead);
  expect([saving.isSaving(), saving.isSaved()]).toEqual([true, false]);
  happen(refused);
  expect([saving.isSaving(), saving.isSaved()]).toEqual([false, false]);
});

// Each row gives the events before leaving and those after it. An accepted address has the cart
// checked once, whether the answer comes before or after; a refused one not at all.
test.each([
  ['during the save', 1, [], [accepted, accountRead]],
  ['after it', 1, [accepted, accountRead], []],
  ['during a save that is refused', 0, [], [refused]],
])(
  'who leaves %s isn’t pulled back, and the cart is checked %i times',
  (_when, times, before, after) => {
    TestBed.inject(AddressService).setRedirectFlag('cart');
    const checkCart = vi.spyOn(TestBed.inject(CartAdapter), 'validateCart');
    saving.save('modal');
    happen(...before);
    fixture.destroy();
    // The next page has an origin of its own.
    TestBed.inject(AddressService).setRedirectFlag(undefined);
    // Dispatched directly, since the destroyed fixture has nothing left to refresh.
    for (const event of after) store.dispatch(event);
    vi.runAllTimers();
    expect(redirect).not.toHaveBeenCalled();
    expect(checkCart).toHaveBeenCalledTimes(times);
  },
);
