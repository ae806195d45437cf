/*
 * Fetches the wallet balance whenever an action asks for it and stores it through a success
 * action. The balance already held decides how loudly a failure is told, and a failed call ends in
 * a no-op that leaves that balance in place.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { catchError, map, of, switchMap, withLatestFrom } from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import type { WalletBalanceResponse } from '../wallet.records';
import {
  fetchBalanceRequestAction,
  fetchBalanceRequestActionSuccess,
  noopAction,
} from './wallet.actions';
import { selectWalletBalance } from './wallet.selectors';

/** What other features ask of the wallet at any time; the rest comes with its pages. */
@Injectable()
export class WalletEffects {
  private readonly actions$ = inject(Actions);
  private readonly apiService = inject(ApiService);
  private readonly balance$ = inject(Store).select(selectWalletBalance);

  /**
   * The balance is read at the moment of the request. With null held and no silent flag,
   * useCustomErrorHandler is false; with silent set, or any balance held, even 0, it is true. A
   * newer request drops the one still running.
   */
  readonly fetchBalance$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchBalanceRequestAction),
      withLatestFrom(this.balance$),
      switchMap(([{ silent }, balance]) =>
        this.apiService
          .get<WalletBalanceResponse>({
            path: 'BALANCE',
            retryCount: 1,
            // The one that is shown will do.
            useCustomErrorHandler: silent || balance !== null,
          })
          .pipe(
            map((balanceData) => fetchBalanceRequestActionSuccess({ balanceData })),
            catchError(() => of(noopAction())),
          ),
      ),
    ),
  );
}
