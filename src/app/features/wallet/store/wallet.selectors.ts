/*
 * Reads single fields out of the wallet's state for adapters and effects, and derives the page
 * offset from which the next transactions request is counted.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import { TransactionBatch } from '../constants/transactions';
import type { WalletState } from '../wallet.records';

/**
 * The name must match the key under which the wallet reducer is registered.
 */
const selectWalletState = createFeatureSelector<WalletState>('wallet');

/**
 * The key's own type K carries through, so each selector returns the exact type of its field.
 */
const pick = <K extends keyof WalletState>(key: K) =>
  createSelector(selectWalletState, (state) => state[key]);

export const selectWalletLoader = pick('loader');
export const selectPaymentMethods = pick('paymentMethods');
export const selectAmountToAdd = pick('amountToAdd');
export const selectWalletBalance = pick('balanceAmount');
export const selectCaptureLoader = pick('captureLoader');
export const selectCaptureStatus = pick('captureStatus');
export const selectCalloutInfo = pick('calloutInfo');
export const selectTransactionsData = pick('transactionsData');
export const selectTransactionLoader = pick('transactionLoader');
export const selectTransactionPaginationLoader = pick('transactionPaginationLoader');

export const selectTransactionsPageOffset = createSelector(
  selectTransactionsData,
  ({ pageOffset }) => {
    // Compared with 0 rather than tested for truth, because 0 is the offset of a held first page.
    const isHeld = pageOffset !== undefined && pageOffset >= 0;
    return isHeld ? pageOffset : TransactionBatch.FETCH_FIRST_BATCH;
  },
);
