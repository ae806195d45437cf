/*
 * Turns a request for transactions into one server call and its outcome into a success or failure
 * action. Which page is asked for depends on the offset held in the store, so the reducer must
 * have taken in one page before the next is requested. The reducer then replaces or extends the
 * held list.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { catchError, map, of, switchMap, take } from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import { PageErrors } from '../../../core/api/page-errors';
import { needs } from '../../../core/api/usable-answer';
import type { TransactionsPage } from '../wallet.records';
import {
  fetchTransactionsRequestAction,
  fetchTransactionsRequestActionFailure,
  fetchTransactionsRequestActionSuccess,
} from './wallet.actions';
import { selectTransactionsPageOffset } from './wallet.selectors';

@Injectable()
export class TransactionsEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly apiService = inject(ApiService);
  private readonly pageErrors = inject(PageErrors);

  /**
   * The outer switchMap drops an answer still on its way when a new request comes. Errors are
   * caught inside it, so a failed page ends only its own request and the effect goes on listening.
   * With offset 1 held, the next page asks for '2'; a first page asks for '0' whatever is held.
   */
  readonly fetchTransactions$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchTransactionsRequestAction),
      switchMap(({ isFirstPage }) =>
        this.store.select(selectTransactionsPageOffset).pipe(
          take(1),
          switchMap((offset) =>
            this.apiService.get<TransactionsPage>({
              path: 'TRANSACTIONS',
              // As text: the number 0 would be left out of the query.
              queryParams: { pageOffset: String(isFirstPage ? 0 : offset + 1) },
            }),
          ),
          needs(),
          map((transactionsData) => fetchTransactionsRequestActionSuccess({ transactionsData })),
          catchError((error: unknown) => {
            // A lost later page stays quiet, since the list already held remains on screen.
            if (isFirstPage) this.pageErrors.tellRefusal('TRANSACTIONS', error);
            // The held offset doesn't move, so the next request asks for the same page again.
            return of(fetchTransactionsRequestActionFailure());
          }),
        ),
      ),
    ),
  );
}
