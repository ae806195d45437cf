/*
 * Opens the transactions page at its empty path and starts its effects with the route, before the
 * component dispatches its first request.
 */
import type { Routes } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { TransactionsEffects } from './store/transactions.effects';
import { TransactionContainer } from './transactions-page/transaction-container';

export default [
  {
    path: '',
    title: 'Transactions',
    component: TransactionContainer,
    providers: [provideEffects(TransactionsEffects)],
  },
] satisfies Routes;
