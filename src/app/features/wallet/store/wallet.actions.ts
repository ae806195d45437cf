import { createAction, props } from '@ngrx/store';
import type { WalletBalanceResponse } from '../wallet.records';

export const fetchBalanceRequestAction = createAction('[WALLET] Fetch balance request');
export const fetchBalanceRequestActionSuccess = createAction(
  '[WALLET] Fetch balance request success',
  props<{ balanceData?: WalletBalanceResponse }>(),
);
/** Shares its text with home's no-op; no reducer may react to it. */
export const noopAction = createAction('[HOME] Noop action');
