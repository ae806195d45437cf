/*
 * Stands between the pages and the store: streams give out state, and methods dispatch requests.
 * The methods return nothing, so a caller learns of the outcome through the streams. Beside the
 * account's own state it also reads from the user and wallet stores.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import type { Customer } from '../../core/session/customer.records';
import { selectUser, selectUserHasAddress } from '../user/store/user.selectors';
import { fetchBalanceRequestAction } from '../wallet/store/wallet.actions';
import { selectWalletBalance } from '../wallet/store/wallet.selectors';
import {
  deleteAccountRequestAction,
  fetchAccountDataRequestAction,
  updateProfileRequestAction,
} from './store/account.actions';
import * as selectors from './store/account.selectors';

@Injectable({ providedIn: 'root' })
export class AccountAdapter {
  /**
   * Each stream below gives its current value on subscription and then emits only when the
   * selected value changes.
   */
  private readonly store = inject(Store);

  readonly id$ = this.store.select(selectors.selectAccountId);
  readonly isLoading$ = this.store.select(selectors.selectAccountIsLoading);
  readonly isUpdatingUser$ = this.store.select(selectors.selectAccountIsUpdatingUser);
  readonly userError$ = this.store.select(selectors.selectAccountError);
  readonly userState$ = this.store.select(selectors.selectAccountCurrentState);
  readonly whatsAppOptIn$ = this.store.select(selectors.selectAccountWhatsAppOptIn);
  readonly referralInfo$ = this.store.select(selectors.selectAccountReferralInfo);
  readonly firstName$ = this.store.select(selectors.selectAccountFirstName);
  readonly lastName$ = this.store.select(selectors.selectAccountLastName);
  readonly email$ = this.store.select(selectors.selectAccountEmail);
  readonly walletBalance$ = this.store.select(selectors.selectAccountWalletBalance);
  readonly showCalendarOption$ = this.store.select(selectors.selectAccountShowCalendarOption);
  readonly showMobileNumber$ = this.store.select(selectors.selectAccountMobileNumber);

  readonly address$ = this.store.select(selectors.selectAccountAddress);
  /** Known from the start of the app on; the profile is fetched by its own pages. */
  readonly user$ = this.store.select(selectUser);
  /**
   * Comes from the user store, whereas address$ comes from the account's, so the two need not
   * change at the same moment.
   */
  readonly hasAddress$ = this.store.select(selectUserHasAddress);
  /** What the account page shows; the profile's own balance may be older. */
  readonly selectWalletBalance$ = this.store.select(selectWalletBalance);

  /**
   * AccountEffects answers with a success or an error action; a second call while the first is
   * under way replaces it.
   */
  fetchAccountData(): void {
    this.store.dispatch(fetchAccountDataRequestAction());
  }

  fetchWalletBalance(): void {
    this.store.dispatch(fetchBalanceRequestAction());
  }

  /**
   * Takes only the fields to change, such as { isWhatsAppOptIn: true }, and they become the
   * request body as they are. Calls in quick succession are saved in the order they were made.
   */
  updateUser(user: Partial<Customer>): void {
    this.store.dispatch(updateProfileRequestAction({ user }));
  }

  /**
   * Needs no argument, because the effect takes the email from the store.
   */
  deleteAccount(): void {
    this.store.dispatch(deleteAccountRequestAction());
  }
}
