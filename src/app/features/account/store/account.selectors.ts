import { createFeatureSelector, createSelector } from '@ngrx/store';
import { AccountCurrentState, type AccountState } from '../account.records';

const selectAccountState = createFeatureSelector<AccountState>('account');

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

export const selectAccountShowCalendarOption = createSelector(
  selectAccountState,
  ({ deliveryCount }) => Boolean(deliveryCount),
);
export const selectUserDetails = createSelector(
  selectAccountState,
  ({ id, firstName, lastName }) => ({ id, firstName, lastName }),
);
