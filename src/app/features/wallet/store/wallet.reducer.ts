import { createReducer, on } from '@ngrx/store';
import type { WalletState } from '../wallet.records';
import { fetchBalanceRequestActionSuccess } from './wallet.actions';

export const initialWalletState: WalletState = {
  loader: true,
  paymentMethods: [],
  amountToAdd: {},
  calloutInfo: null,
  transactionsData: {},
  transactionLoader: true,
  transactionPaginationLoader: false,
  isFirstPage: null,
  balanceAmount: null,
  captureLoader: false,
  captureStatus: null,
  cartCheckoutStatus: null,
};

export const walletReducer = createReducer(
  initialWalletState,
  on(fetchBalanceRequestActionSuccess, (state, { balanceData }) => ({
    ...state,
    balanceAmount: balanceData?.online ?? null,
  })),
);
