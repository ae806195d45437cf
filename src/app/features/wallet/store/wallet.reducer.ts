/*
 * Holds the wallet's state and derives the next one from each action, without changing the old
 * object. Wallet page, transactions, balance and payment capture each own their fields, so a
 * change in one leaves the others alone. A transactions answer is read in the light of the request
 * before it, whose isFirstPage is kept in the state.
 */
import { createReducer, on } from '@ngrx/store';
import { paymentGroupsOf } from '../payment-methods';
import type { TransactionsPage, WalletState } from '../wallet.records';
import * as actions from './wallet.actions';

/**
 * Both page loaders start as true, so a page shows itself as loading before its first request is
 * reduced. A null balance means not known yet, which differs from a balance of 0.
 */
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
};

/**
 * A request must be reduced before its answer, because the success case looks at state.isFirstPage
 * to choose between replacing and appending. In the balance case, ?? keeps an online amount of 0
 * and turns only a missing one into null.
 */
export const walletReducer = createReducer(
  initialWalletState,
  on(actions.fetchWalletRequestAction, (state) => ({ ...state, loader: true })),
  on(actions.fetchWalletRequestActionSuccess, (state, { walletData }) => ({
    ...state,
    loader: false,
    paymentMethods: paymentGroupsOf(walletData),
    amountToAdd: walletData.addMoneyOptions ?? {},
    calloutInfo: walletData.calloutInfo ?? null,
  })),

  on(actions.fetchTransactionsRequestAction, (state, { isFirstPage }) => ({
    ...state,
    transactionLoader: Boolean(isFirstPage),
    transactionPaginationLoader: true,
    isFirstPage,
  })),
  on(actions.fetchTransactionsRequestActionSuccess, (state, { transactionsData }) => ({
    ...state,
    transactionLoader: false,
    transactionPaginationLoader: false,
    transactionsData: state.isFirstPage
      ? transactionsData
      : withNextPage(state.transactionsData, transactionsData),
  })),
  // The skeleton of a first page stays: it has nothing else to show.
  on(actions.fetchTransactionsRequestActionFailure, (state) => ({
    ...state,
    transactionPaginationLoader: false,
  })),

  on(actions.fetchBalanceRequestActionSuccess, (state, { balanceData }) => ({
    ...state,
    balanceAmount: balanceData?.online ?? null,
  })),

  on(actions.captureRequestAction, (state) => ({
    ...state,
    captureLoader: true,
    captureStatus: null,
  })),
  on(actions.captureRequestSuccessAction, (state) => ({
    ...state,
    captureLoader: false,
    captureStatus: 'success' as const,
  })),
  on(actions.captureRequestFailureAction, (state) => ({
    ...state,
    captureLoader: false,
    captureStatus: 'failure' as const,
  })),
  on(actions.clearCaptureStatus, (state) => ({
    ...state,
    captureLoader: false,
    captureStatus: null,
  })),
);

/**
 * Everything but the list comes from the new page, above all pageOffset, on which the next request
 * builds. Held ['a'] at offset 0 and next ['b'] at offset 1 give ['a', 'b'] at offset 1.
 */
function withNextPage(held: TransactionsPage, next: TransactionsPage): TransactionsPage {
  // Nothing is held before the first page has come, so the new page stands alone.
  if (!held.transactionList) return next;
  return { ...next, transactionList: [...held.transactionList, ...(next.transactionList ?? [])] };
}
