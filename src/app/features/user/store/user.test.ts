/*
 * Runs the real reducer and selectors together, without a store.
 */
import { expect, test } from 'vitest';
import type { Customer } from '../../../core/session/customer.records';
import { updateUser, updateUserHasAddress } from './user.actions';
import { initialUserState, userReducer } from './user.reducer';
import { selectUserHasAddress } from './user.selectors';

test('a saved address shows in a held customer, and without one', () => {
  const customer = { id: 1, address: { hasAddress: false } } as Customer;
  const known = userReducer(initialUserState, updateUser({ data: customer }));
  // The held flag is false, yet the selector answers undefined.
  expect(selectUserHasAddress({ user: known })).toBeUndefined();

  const saved = updateUserHasAddress({ hasAddress: true });
  expect(selectUserHasAddress({ user: userReducer(known, saved) })).toBe(true);
  // Starting from no customer, the flag alone creates one that holds nothing but the address.
  expect(userReducer(initialUserState, saved).user).toEqual({ address: { hasAddress: true } });
});
