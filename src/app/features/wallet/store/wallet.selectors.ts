import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { WalletState } from '../wallet.records';

const selectWalletState = createFeatureSelector<WalletState>('wallet');

export const selectWalletBalance = createSelector(
  selectWalletState,
  (state) => state.balanceAmount,
);
