/*
 * Keeps the transactions page apart from the store's actions and selectors: it offers the state as
 * streams and turns a fetch into a dispatched action.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { fetchTransactionsRequestAction } from '../store/wallet.actions';
import {
  selectTransactionLoader,
  selectTransactionPaginationLoader,
  selectTransactionsData,
} from '../store/wallet.selectors';

@Injectable({ providedIn: 'root' })
export class TransactionsAdapter {
  private readonly store = inject(Store);

  readonly transactionsData$ = this.store.select(selectTransactionsData);
  readonly transactionLoader$ = this.store.select(selectTransactionLoader);
  readonly transactionPaginationLoader$ = this.store.select(selectTransactionPaginationLoader);

  /**
   * Called without an argument, it asks for the page after the held one.
   */
  fetchTransactionsPage(isFirstPage = false): void {
    this.store.dispatch(fetchTransactionsRequestAction({ isFirstPage }));
  }
}
