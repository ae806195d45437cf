/*
 * Declares the messages by which the wallet's adapters, effects and reducer work together. A
 * request action starts a loader or a server call, and a success or failure action brings the
 * outcome back into the state. The type texts identify the actions at run time, so two that share
 * a text can't be told apart by a reducer or an effect.
 */
import { createAction, props } from '@ngrx/store';
import type { PaymentCaptureRequest } from '../payment.records';
import type {
  TransactionsPage,
  WalletBalanceResponse,
  WalletDiscoveryResponse,
} from '../wallet.records';

export const fetchWalletRequestAction = createAction(
  '[WALLET] Fetch wallet page request',
  props<{ coupon: string; source: string }>(),
);
export const fetchWalletRequestActionSuccess = createAction(
  '[WALLET] Fetch wallet page request success',
  props<{ walletData: WalletDiscoveryResponse }>(),
);

/**
 * True replaces the held list with page 0; false appends the page after the held one.
 */
export const fetchTransactionsRequestAction = createAction(
  '[WALLET] Fetch transactions page request',
  props<{ isFirstPage: boolean }>(),
);
export const fetchTransactionsRequestActionSuccess = createAction(
  '[WALLET] Fetch transactions page request success',
  props<{ transactionsData: TransactionsPage }>(),
);
/**
 * Carries no error: the effect has dealt with it by then, and the reducer only needs to stop the
 * pagination loader.
 */
export const fetchTransactionsRequestActionFailure = createAction(
  '[WALLET] Fetch transactions page request failure',
);

/** `silent` after a payment or an order: its failure must not cover how that went. */
export const fetchBalanceRequestAction = createAction(
  '[WALLET] Fetch balance request',
  (options: { silent?: boolean } = {}) => options,
);
/**
 * The reducer stores null for the balance when balanceData is absent.
 */
export const fetchBalanceRequestActionSuccess = createAction(
  '[WALLET] Fetch balance request success',
  props<{ balanceData?: WalletBalanceResponse }>(),
);

export const captureRequestAction = createAction(
  '[WALLET] capture order request',
  props<{ data: PaymentCaptureRequest }>(),
);
export const captureRequestSuccessAction = createAction('[WALLET] capture order request success');
export const captureRequestFailureAction = createAction('[WALLET] capture order request failure');
/**
 * Puts captureStatus back to null, so an earlier outcome isn't taken for that of the next payment.
 */
export const clearCaptureStatus = createAction('[WALLET] clear Payment Capture Status');

/** Shares its text with home's no-op; no reducer may react to it. */
export const noopAction = createAction('[HOME] Noop action');
