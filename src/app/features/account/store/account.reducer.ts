import { createReducer } from '@ngrx/store';
import { AccountCurrentState, type AccountState } from '../account.records';

export const initialAccountState: AccountState = {
  currentState: AccountCurrentState.IDLE,
  firstName: '',
  lastName: '',
  mobileNumber: '',
  email: '',
  walletBalance: null,
  isWhatsAppOptIn: false,
  error: '',
  deliveryCount: null,
  hasAddress: false,
  id: null,
  referralInfo: null,
};

export const accountReducer = createReducer(initialAccountState);
