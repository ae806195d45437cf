/*
 * Reads the account slice of the store through memoized selectors, built for the plain cases by
 * two small factories: one picks a field, the other compares currentState with a given state. The
 * address is the exception, since it is put together from the address and user stores. The slice
 * must be registered as 'account', or the selectors on it find no state.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { Address } from '../../address/address.records';
import { selectSelectedAddress } from '../../address/store/address.selectors';
import { selectUser } from '../../user/store/user.selectors';
import { AccountCurrentState, type AccountState } from '../account.records';

const selectAccountState = createFeatureSelector<AccountState>('account');

/**
 * Key is inferred from the literal, so member('id') has the type of id and not a union of all
 * field types.
 */
const member = <Key extends keyof AccountState>(key: Key) =>
  createSelector(selectAccountState, (state) => state[key]);

export const selectAccountId = member('id');
export const selectAccountError = member('error');
export const selectAccountCurrentState = member('currentState');
export const selectAccountWhatsAppOptIn = member('isWhatsAppOptIn');
export const selectAccountReferralInfo = member('referralInfo');
export const selectAccountFirstName = member('firstName');
export const selectAccountLastName = member('lastName');
export const selectAccountEmail = member('email');
export const selectAccountMobileNumber = member('mobileNumber');
export const selectAccountWalletBalance = member('walletBalance');

const isIn = (state: AccountCurrentState) =>
  createSelector(selectAccountCurrentState, (current) => current === state);

export const selectAccountIsLoading = isIn(AccountCurrentState.FETCHING_DATA);
export const selectAccountIsUpdatingUser = isIn(AccountCurrentState.UPDATING_USER);

/**
 * Both null and 0 deliveries give false, 3 gives true.
 */
export const selectAccountShowCalendarOption = createSelector(
  selectAccountState,
  ({ deliveryCount }) => Boolean(deliveryCount),
);
/** Until the profile has brought it, the address that the configuration knows. */
export const selectAccountAddress = createSelector(
  selectSelectedAddress,
  selectUser,
  (selected, user) =>
    selected ?? (user?.address?.hasAddress ? (user.address as unknown as Address) : null),
);
/**
 * Each change of the account state makes a new object here, even when these three fields stay the
 * same.
 */
export const selectUserDetails = createSelector(
  selectAccountState,
  ({ id, firstName, lastName }) => ({ id, firstName, lastName }),
);
