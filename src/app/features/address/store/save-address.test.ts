/*
 * Runs the save effects against the real address reducer and adapter, with the API, cart and
 * toasts replaced by mocks. Tests act through the adapter and look at the state it exposes, the
 * calls made and the order of the actions. An answer given with of() arrives at once, while a
 * Subject keeps a request open until the test answers it.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { type Action, ScannedActionsSubject, Store, provideStore } from '@ngrx/store';
import { type Observable, Subject, firstValueFrom, of, throwError } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { ApiService } from '../../../core/api/api.service';
import { miscellaneousReducer } from '../../../core/config/store/miscellaneous.reducer';
import { ToastService } from '../../../core/ui/toast.service';
import { CartService } from '../../cart/cart.service';
import { AddressPageAdapter } from '../address-page.adapter';
import { AddressCurrentState } from '../address.records';
import { AddressType } from '../constants/address';
import { fetchAddressRequestSuccessAction } from './address.actions';
import { addressReducer } from './address.reducer';
import { SaveAddressEffects } from './save-address.effects';

const post = vi.fn<(options?: object) => Observable<unknown>>();
const present = vi.fn();
const cart = { clearCartFromDB: vi.fn(), refreshMiniCart: vi.fn() };

let adapter: AddressPageAdapter;
let store: Store;
let dispatched: string[];
beforeEach(() => {
  // The mocks are shared by the whole module, so calls recorded by one test would count in the
  // next.
  vi.clearAllMocks();
  TestBed.configureTestingModule({
    providers: [
      provideStore({ address: addressReducer, miscellaneous: miscellaneousReducer }),
      provideEffects(SaveAddressEffects),
      { provide: ApiService, useValue: { post } },
      { provide: CartService, useValue: cart },
      { provide: ToastService, useValue: { present } },
    ],
  });
  store = TestBed.inject(Store);
  adapter = TestBed.inject(AddressPageAdapter);
  // Gives each test a customer who already lives at hub 1; without a previous hub no move could be
  // detected. Dispatched before the recording starts, so it doesn't show up in the list.
  store.dispatch(fetchAddressRequestSuccessAction({ payload: { id: 1, hub: { id: 1 } } }));
  dispatched = [];
  // Emits an action after the reducers have handled it, which puts the request ahead of the
  // actions it causes.
  TestBed.inject(ScannedActionsSubject).subscribe(({ type }: Action) => dispatched.push(type));
});

/**
 * Everything has happened by the time this returns if the answer is an of().
 */
const save = (answer: Observable<unknown>) => {
  post.mockReturnValue(answer);
  adapter.updateAddress({ type: AddressType.SKIP }, { context: 'skip-create' });
};
const state = () => firstValueFrom(adapter.addressState$);
const saved = (hub: number) =>
  of({ statusCode: 0, data: { id: 1, type: 'skip', hub: { id: hub } } });

test('a move to another warehouse empties the stored cart, and waits for the account', async () => {
  // Hub 1 to hub 1 is no move; the second save, from 1 to 2, is.
  save(saved(1));
  expect(cart.clearCartFromDB).not.toHaveBeenCalled();

  dispatched = [];
  save(saved(2));
  expect(cart.clearCartFromDB).toHaveBeenCalledOnce();
  expect(dispatched).toEqual([
    '[Address] Create address request',
    '[USER] Update user has address',
    '[Address] Create address request success',
    '[Address] Refreshing the sku data',
  ]);
  expect(await state()).toBe(AddressCurrentState.REFRESHING_ON_HUB_CHANGE);
});

test('a correction made while the first save runs is saved after it, and told apart', async () => {
  const first = new Subject();
  save(first);
  // The number returned matches the count of saves sent, which lets a page tell its own answer
  // from an earlier one.
  expect(adapter.updateAddress({ type: AddressType.SKIP, doorNumber: '14' }, {})).toBe(2);
  expect(post).toHaveBeenCalledOnce();
  const second = new Subject();
  // Must be set before the first save ends, because the second post is made at that very moment.
  post.mockReturnValue(second);
  first.next({ statusCode: 1, statusMessage: 'Closed' });
  // An answer alone doesn't free the queue; the next request starts when the current one
  // completes.
  first.complete();
  expect(post.mock.lastCall?.[0]).toMatchObject({ body: { doorNumber: '14' } });
  expect(await firstValueFrom(adapter.saves$)).toEqual({ sent: 2, answered: 1, isAccepted: false });
  second.next({ statusCode: 0, data: { id: 1, doorNumber: '14', hub: { id: 1 } } });
  expect(await firstValueFrom(adapter.saves$)).toMatchObject({ answered: 2, isAccepted: true });
  expect(await firstValueFrom(adapter.address$)).toMatchObject({ doorNumber: '14' });
});

test('photos of the door sent while earlier ones are on their way are kept as well', async () => {
  const [first, second] = [new Subject(), new Subject()];
  post.mockReturnValueOnce(first).mockReturnValueOnce(second);
  adapter.updateDeliveryInstructions({ doorImage1: 'blurred' });
  adapter.updateDeliveryInstructions({ doorImage1: 'sharp' });
  first.next({ statusCode: 0 });
  first.complete();
  expect(post.mock.lastCall?.[0]).toMatchObject({ body: { doorImage1: 'sharp' } });
  // One of two is still waiting, so the first outcome was held back and the state hasn't moved.
  expect(await state()).toBe(AddressCurrentState.CREATING_DELIVERY_INSTRUCTION);
  // The last outcome is passed on even though it is a refusal.
  second.next({ statusCode: 1, statusMessage: 'Closed' });
  expect(await state()).toBe(AddressCurrentState.NO_ACTION);
  expect(await firstValueFrom(adapter.errorMsg$)).toMatchObject({ message: 'Closed' });
});

// A refusal arrives as a normal answer and shows the server's text; a lost request arrives as an
// error and shows the app's fixed text.
test.each([
  ['refused', of({ statusCode: 1, statusMessage: 'Closed' }), 'Closed'],
  ['lost', throwError(() => ({ status: 500 })), 'Unable to save address'],
])('a save that is %s changes nothing and says why', async (_name, answer, text) => {
  save(answer);
  expect(dispatched.at(-1)).toBe('[Address] Create address request failure');
  expect(present.mock.lastCall?.[0]).toBe(text);
  expect(await firstValueFrom(adapter.errorMsg$)).toBeTruthy();
  // Still the address from the setup, so a failed save doesn't overwrite it.
  expect(await firstValueFrom(adapter.address$)).toEqual({ id: 1, hub: { id: 1 } });
});
