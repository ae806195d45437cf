import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { catchError, map, of, switchMap } from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import type { WalletBalanceResponse } from '../wallet.records';
import {
  fetchBalanceRequestAction,
  fetchBalanceRequestActionSuccess,
  noopAction,
} from './wallet.actions';

/** What other features ask of the wallet at any time; the rest comes with its pages. */
@Injectable()
export class WalletEffects {
  private readonly actions$ = inject(Actions);
  private readonly apiService = inject(ApiService);

  readonly fetchBalance$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchBalanceRequestAction),
      switchMap(() =>
        this.apiService.get<WalletBalanceResponse>({ path: 'BALANCE' }).pipe(
          map((balanceData) => fetchBalanceRequestActionSuccess({ balanceData })),
          catchError(() => of(noopAction())),
        ),
      ),
    ),
  );
}
