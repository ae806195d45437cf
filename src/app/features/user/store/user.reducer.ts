/*
 * Keeps the customer in the store. Both actions end in holding(), so each of them also clears the
 * error and ends the fetching state.
 */
import { createReducer, on } from '@ngrx/store';
import type { Customer } from '../../../core/session/customer.records';
import { UserCurrentState, type UserState } from '../user.records';
import { updateUser, updateUserHasAddress } from './user.actions';

export const initialUserState: UserState = {
  currentState: UserCurrentState.NO_ACTION,
  error: null,
  user: null,
  fetchingUser: true,
  isAnonymousUser: true,
};

const holding = (state: UserState, user: Customer): UserState => ({
  ...state,
  user,
  currentState: UserCurrentState.USER_SET,
  error: null,
  fetchingUser: false,
});

/**
 * The address flag is merged into the held customer. With none held, spreading null adds nothing,
 * and a customer with just the address results.
 */
export const userReducer = createReducer(
  initialUserState,
  on(updateUser, (state, { data }) => holding(state, data)),
  on(updateUserHasAddress, (state, { hasAddress }) =>
    holding(state, {
      ...state.user,
      address: { ...state.user?.address, hasAddress },
    } as Customer),
  ),
);
