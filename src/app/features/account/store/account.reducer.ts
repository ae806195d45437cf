/*
 * Holds the customer's profile together with what is being done to it. A request sets
 * currentState, and its success or failure puts it back to IDLE. A fetched profile is spread over
 * the state, whereas configuration data gets in only while id is null. A failure changes error and
 * currentState alone, so what was known of the customer stays.
 */
import { createReducer, on } from '@ngrx/store';
import { updateUser } from '../../user/store/user.actions';
import { AccountCurrentState, type AccountState } from '../account.records';
import * as actions from './account.actions';

/**
 * The null id marks that nobody is known yet, and the updateUser case depends on it.
 */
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

const { FETCHING_DATA, IDLE, UPDATING_USER, DELETING_ACCOUNT } = AccountCurrentState;

export const accountReducer = createReducer(
  initialAccountState,
  on(actions.fetchAccountDataRequestAction, (state) => ({ ...state, currentState: FETCHING_DATA })),
  on(actions.fetchAccountDataRequestSuccessAction, (state, { payload }) => ({
    ...state,
    ...payload,
    hasAddress: Boolean(payload.address),
    currentState: IDLE,
  })),

  // The configuration knows the customer too: nobody is a guest because the profile didn't come.
  on(updateUser, (state, { data }) =>
    state.id === null
      ? { ...state, ...data, hasAddress: Boolean(data.address?.hasAddress) }
      : state,
  ),

  on(actions.updateProfileRequestAction, (state) => ({
    ...state,
    currentState: UPDATING_USER,
    error: '',
  })),
  on(actions.updateProfileRequestSuccessAction, (state, { user }) => {
    // The user is laid over the state, so a field it doesn't have keeps its value: { firstName:
    // 'Ila' } leaves the lastName 'Rao'.
    const { firstName, lastName, mobileNumber, email, isWhatsAppOptIn, referralInfo } = {
      ...state,
      ...user,
    };
    // Other fields of the user are passed over: a walletBalance of 0 in it leaves a stored 20
    // alone.
    return {
      ...state,
      firstName,
      lastName,
      mobileNumber,
      email,
      isWhatsAppOptIn,
      referralInfo,
      currentState: IDLE,
    };
  }),

  on(actions.deleteAccountRequestAction, (state) => ({
    ...state,
    currentState: DELETING_ACCOUNT,
    error: '',
  })),
  on(actions.deleteAccountSuccessRequestAction, (state) => ({ ...state, currentState: IDLE })),

  on(
    actions.fetchAccountDataErrorAction,
    actions.updateProfileRequestFailureAction,
    actions.deleteAccountFailureRequestAction,
    (state, { error }) => ({ ...state, currentState: IDLE, error }),
  ),
);
