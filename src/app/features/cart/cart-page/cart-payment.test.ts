/*
 * Runs CartPayment against the real cart and wallet reducers, with no effects registered that
 * would call a server. The tests play the server by dispatching its answers, and read the outcome
 * from the recorded action types and the mocked toast and router.
 */
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { type Action, Store, provideStore } from '@ngrx/store';
import { beforeEach, expect, test, vi } from 'vitest';
import { RouterService } from '../../../core/navigation/router.service';
import { ToastService } from '../../../core/ui/toast.service';
import { walletReducer } from '../../wallet/store/wallet.reducer';
import type { Cart, CartItem } from '../cart.records';
import * as actions from '../store/cart.actions';
import { cartReducer } from '../store/cart.reducer';
import { CartPayment } from './cart-payment';

const toastService = { present: vi.fn() };
const routerService = { goToWalletPage: vi.fn() };
let payment: CartPayment;
let asked: string[];

const line = { type: 'addon', sku_id: 1, quantity: 1 } as CartItem;
const cartOf = (sum: string, more: Partial<Cart> = {}): Cart => ({
  uuid: 'one',
  items: [line],
  meta: { cart_footer: { value: { text: sum } }, wallet_info: { is_sufficient: true } },
  ...more,
});
/**
 * CartPayment ends a check inside an Angular effect, so the tick is needed for an answer to be
 * acted on before the next expectation.
 */
const dispatch = (action: Action) => {
  TestBed.inject(Store).dispatch(action);
  TestBed.tick();
};
const answerValidation = (cart = cartOf('₹20')) =>
  dispatch(actions.validateCartRequestCompleteAction({ data: { cart, hasAddress: true } }));
const answerCheck = (cart = cartOf('₹20'), isValid = true) =>
  dispatch(actions.preCheckoutValidateCartRequestSuccessAction({ payload: { cart, isValid } }));
/**
 * The tick lets the effect see the running check before an answer arrives.
 */
const pay = () => {
  payment.payFromWallet();
  TestBed.tick();
};
const countOf = (type: string) => asked.filter((name) => name === type).length;
const orders = () => countOf(actions.checkoutCartRequestAction.type);

// The mocks are shared by all tests, so their calls are reset first. CartPayment has to exist
// before the closing validation, which puts a ₹20 cart on screen as the start of each test.
beforeEach(() => {
  vi.resetAllMocks();
  TestBed.configureTestingModule({
    providers: [
      provideStore({ cart: cartReducer, wallet: walletReducer }),
      provideEffects(),
      CartPayment,
      { provide: ToastService, useValue: toastService },
      { provide: RouterService, useValue: routerService },
    ],
  });
  payment = TestBed.inject(CartPayment);
  asked = [];
  TestBed.inject(Actions).subscribe(({ type }) => asked.push(type));
  answerValidation();
});

// isBusy stops the second tap and the top-up while the check runs. The last answer finds no
// remembered cart, so it orders nothing.
test('the cart on screen is checked, then ordered once, however often the customer taps', () => {
  pay();
  pay();
  payment.topUp(100);
  expect(countOf(actions.preCheckoutValidateCartRequestAction.type)).toBe(1);
  answerCheck();
  expect(orders()).toBe(1);
  pay();
  answerCheck();
  expect(orders()).toBe(1);
  expect(routerService.goToWalletPage).not.toHaveBeenCalled();
});

// The first two rows make CartPayment drop the remembered cart, one through a change of state and
// one directly; the last row shows that the same answer orders when nothing intervenes.
test.each([
  ['another line', () => dispatch(actions.validateCartRequestAction({})), 0],
  ['leaving the page', () => payment.forget(), 0],
  ['nothing', () => undefined, 1],
])('%s happens before the answer', (_, happens, count) => {
  pay();
  happens();
  answerCheck();
  expect(orders()).toBe(count);
});

// The last column counts toasts: lines that ran out are left to the footer without one.
test.each([
  ['a higher sum', cartOf('₹25'), true, 1],
  ['a refused cart', cartOf('₹20'), false, 1],
  ['a line that ran out', cartOf('₹20', { unavailable_items: [line] }), true, 0],
])('%s is shown instead of ordered', (_, cart, isValid, toasts) => {
  pay();
  answerCheck(cart, isValid);
  expect(orders()).toBe(0);
  expect(toastService.present).toHaveBeenCalledTimes(toasts);
  expect(countOf(actions.itemsDateWiseGroupAction.type)).toBe(1);

  // What is on screen by now can be ordered.
  if (cart.unavailable_items) return;
  // The refused answer is now the cart on screen, so a check that returns the same ₹25 matches and
  // is ordered.
  pay();
  answerCheck(cart);
  expect(orders()).toBe(1);
});

// A failed check forgets the cart and leaves the state free, which is why the second attempt isn't
// blocked.
test('a check that fails orders nothing, says so, and can be tried again', () => {
  pay();
  dispatch(actions.preCheckoutValidateCartRequestFailureAction({ data: {} }));
  expect(orders()).toBe(0);
  expect(toastService.present).toHaveBeenCalledTimes(1);
  pay();
  answerCheck();
  expect(orders()).toBe(1);
});
