/*
 * Carry either a whole customer or just the address flag to the user reducer.
 */
import { createAction, props } from '@ngrx/store';
import type { Customer } from '../../../core/session/customer.records';

export const updateUser = createAction('[USER] Update user', props<{ data: Customer }>());
export const updateUserHasAddress = createAction(
  '[USER] Update user has address',
  props<{ hasAddress: boolean }>(),
);
