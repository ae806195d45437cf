/*
 * Stands between the wallet's components and the NgRx store, so that they need not know selectors
 * or actions. Reads are observables that follow the store's state; the methods dispatch an action
 * and return nothing, so a result shows up through the observables and not as a return value.
 * Beside the wallet's own state it reads the checkout status and coupon info from the cart, and
 * the user from the user store.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import * as cartActions from '../cart/store/cart.actions';
import {
  selectCartCheckoutStatus,
  selectCouponCodeInfoForWalletPayment,
} from '../cart/store/cart.selectors';
import { selectUser } from '../user/store/user.selectors';
import type { PaymentCaptureRequest } from './payment.records';
import * as actions from './store/wallet.actions';
import * as selectors from './store/wallet.selectors';

@Injectable({ providedIn: 'root' })
export class WalletAdapter {
  /**
   * Must stay above the selections below, which use it while the fields are initialised in order.
   */
  private readonly store = inject(Store);

  readonly loader$ = this.store.select(selectors.selectWalletLoader);
  readonly paymentMethods$ = this.store.select(selectors.selectPaymentMethods);
  readonly selectAmountToAdd$ = this.store.select(selectors.selectAmountToAdd);
  readonly selectWalletBalance$ = this.store.select(selectors.selectWalletBalance);
  readonly selectCaptureLoader$ = this.store.select(selectors.selectCaptureLoader);
  readonly selectCaptureStatus$ = this.store.select(selectors.selectCaptureStatus);
  readonly selectCartCheckoutStatus$ = this.store.select(selectCartCheckoutStatus);
  readonly calloutInfo$ = this.store.select(selectors.selectCalloutInfo);
  readonly user$ = this.store.select(selectUser);
  readonly couponCodeInfoForWalletPayment$ = this.store.select(
    selectCouponCodeInfoForWalletPayment,
  );

  fetchWalletPage(coupon = '', source = ''): void {
    this.store.dispatch(actions.fetchWalletRequestAction({ coupon, source }));
  }

  fetchBalance(): void {
    this.store.dispatch(actions.fetchBalanceRequestAction());
  }

  /** Shows that the server is asked for the money of a payment, and how it answers. */
  showCapture(data: PaymentCaptureRequest): void {
    this.store.dispatch(actions.captureRequestAction({ data }));
  }

  /**
   * Ends what showCapture began: true dispatches the success action, false the failure one, and
   * neither carries data.
   */
  showCaptureStatus(isCaptured: boolean): void {
    const { captureRequestSuccessAction, captureRequestFailureAction } = actions;
    this.store.dispatch(isCaptured ? captureRequestSuccessAction() : captureRequestFailureAction());
  }

  clearCaptureStatus(): void {
    this.store.dispatch(actions.clearCaptureStatus());
  }

  /**
   * Dispatches a cart action, because the status it concerns is read with a cart selector.
   */
  clearCheckoutStatus(): void {
    this.store.dispatch(cartActions.clearCheckoutStatus());
  }
}
