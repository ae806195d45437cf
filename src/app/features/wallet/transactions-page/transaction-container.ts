/*
 * Connects the transactions layout to the store: state flows down as signals, and the layout's
 * loadMore comes back as a request for the next page.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TransactionsAdapter } from './transactions.adapter';
import { TransactionsLayout } from './transactions-layout';

@Component({
  selector: 'transaction-container',
  imports: [TransactionsLayout],
  template: `
    <transactions-layout
      [transactionLoader]="transactionLoader()"
      [transactionPaginationLoader]="transactionPaginationLoader()"
      [transactionsData]="transactionsData()"
      (loadMore)="loadMore()"
    />
  `,
})
export class TransactionContainer {
  private readonly transactionsAdapter = inject(TransactionsAdapter);

  /**
   * The store emits its current state on subscription, so requireSync holds and the signal's type
   * needs no undefined.
   */
  protected readonly transactionsData = toSignal(this.transactionsAdapter.transactionsData$, {
    requireSync: true,
  });
  protected readonly transactionLoader = toSignal(this.transactionsAdapter.transactionLoader$, {
    requireSync: true,
  });
  protected readonly transactionPaginationLoader = toSignal(
    this.transactionsAdapter.transactionPaginationLoader$,
    { requireSync: true },
  );

  constructor() {
    // Each time the page is built it starts again from the first page, which replaces a list held
    // from an earlier visit.
    this.transactionsAdapter.fetchTransactionsPage(true);
  }

  protected loadMore(): void {
    this.transactionsAdapter.fetchTransactionsPage();
  }
}
