/*
 * Read the customer from the 'user' slice; a null customer and a false address flag both come out
 * as undefined.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { UserState } from '../user.records';

const selectUserState = createFeatureSelector<UserState>('user');

export const selectUser = createSelector(selectUserState, ({ user }) => user ?? undefined);

export const selectUserHasAddress = createSelector(
  selectUser,
  (user) => user?.address?.hasAddress || undefined,
);
