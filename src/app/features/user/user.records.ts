/*
 * Describes the user slice; UserCurrentState is both the object of values and the union type of
 * them.
 */
import type { Customer } from '../../core/session/customer.records';

export const UserCurrentState = {
  NO_ACTION: '0',
  FETCHING_USER: '1',
  USER_SET: '2',
  ERROR_FETCHING_USER: '3',
} as const;
export type UserCurrentState = (typeof UserCurrentState)[keyof typeof UserCurrentState];

export interface UserState {
  currentState: UserCurrentState;
  error: unknown;
  user: Customer | null;
  fetchingUser: boolean;
  isAnonymousUser: boolean;
}
