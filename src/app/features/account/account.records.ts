/*
 * Describes the account's part of the store and the phases it can be in.
 */
import type { Customer, ReferralInfo } from '../../core/session/customer.records';

/**
 * A constant object in place of an enum; the type below is derived from it as the union of 0 to 4,
 * so a new phase is added here only.
 */
export const AccountCurrentState = {
  NO_ACTION: 0,
  FETCHING_DATA: 1,
  IDLE: 2,
  UPDATING_USER: 3,
  DELETING_ACCOUNT: 4,
} as const;
export type AccountCurrentState = (typeof AccountCurrentState)[keyof typeof AccountCurrentState];

export interface AccountState extends Pick<
  Customer,
  'firstName' | 'lastName' | 'mobileNumber' | 'email' | 'isWhatsAppOptIn'
> {
  currentState: AccountCurrentState;
  walletBalance: number | null;
  /** What the last request failed with; empty when it did not. */
  error: unknown;
  deliveryCount: number | null;
  hasAddress: boolean;
  id: number | null;
  referralInfo: ReferralInfo | null;
}
