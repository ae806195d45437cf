/*
 * Names the requests to fetch, update and delete the account, each with its success and failure.
 * The pages' adapter dispatches the requests, and AccountEffects answers them.
 */
import { createAction, props } from '@ngrx/store';
import type { Customer } from '../../../core/session/customer.records';

export const fetchAccountDataRequestAction = createAction('[ACCOUNT] Fetch account data request');
/**
 * The payload may be an empty object when the answer held no customer.
 */
export const fetchAccountDataRequestSuccessAction = createAction(
  '[ACCOUNT] Fetch account data request success',
  props<{ payload: Partial<Customer> }>(),
);
export const fetchAccountDataErrorAction = createAction(
  '[ACCOUNT] Fetch account data request error',
  props<{ error: unknown }>(),
);

export const updateProfileRequestAction = createAction(
  '[User] Update Profile Request',
  props<{ user: Partial<Customer> }>(),
);
/**
 * Carries the server's customer if it sent one, otherwise just the fields that were sent.
 */
export const updateProfileRequestSuccessAction = createAction(
  '[User] Update Profile Request Success',
  props<{ user: Partial<Customer> }>(),
);
export const updateProfileRequestFailureAction = createAction(
  '[User] Update Profile Request Failure',
  props<{ error: unknown }>(),
);

export const deleteAccountRequestAction = createAction('[User] Delete Account');
export const deleteAccountSuccessRequestAction = createAction('[User] Delete Account Success');
/**
 * Not dispatched when the deletion fails for a missing token, as that leads to a logout instead.
 */
export const deleteAccountFailureRequestAction = createAction(
  '[User] Delete Account Failure',
  props<{ error: unknown }>(),
);
