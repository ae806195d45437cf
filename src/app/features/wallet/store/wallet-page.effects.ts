/*
 * Loads the wallet page: it reads the cart's discount instruments once, builds the query from them
 * and the coupon, and sends the answer on as a success action. A failure is told to the customer
 * through the shared page errors, and the stream then ends in a no-op.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { type Observable, catchError, map, of, switchMap, take } from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import { PageErrors } from '../../../core/api/page-errors';
import { needs } from '../../../core/api/usable-answer';
import { isLengthyArray } from '../../../core/text/records';
import { selectDiscountPaymentInstruments } from '../../cart/store/cart.selectors';
import type { WalletDiscoveryResponse } from '../wallet.records';
import {
  fetchWalletRequestAction,
  fetchWalletRequestActionSuccess,
  noopAction,
} from './wallet.actions';

@Injectable()
export class WalletPageEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly apiService = inject(ApiService);
  private readonly pageErrors = inject(PageErrors);

  /**
   * Only the latest request counts, as switchMap lets go of the one before. The referrer is spread
   * last, so it wins over a field of that name in the coupon's query.
   */
  readonly fetchWalletPage$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchWalletRequestAction),
      switchMap(({ coupon, source }) =>
        this.couponQuery(coupon).pipe(
          switchMap((query) =>
            this.apiService.get<WalletDiscoveryResponse>({
              path: 'WALLET_DISCOVERY',
              queryParams: { ...query, referrer: source },
            }),
          ),
          needs(),
          map((walletData) => fetchWalletRequestActionSuccess({ walletData })),
          catchError((error: unknown) => {
            // Told here, inside the inner stream, so the effect outlives the error and can serve
            // another request.
            this.pageErrors.tellRefusal('WALLET_DISCOVERY', error);
            // The wallet reducer has no case for this action, so its state stays as the request
            // left it, with loader true.
            return of(noopAction());
          }),
        ),
      ),
    ),
  );

  /** Offers tied to an instrument change what the server offers to pay with. */
  private couponQuery(coupon: string): Observable<Record<string, string>> {
    // Without take(1), every later change of the instruments in the cart would fetch the wallet
    // page again. Coupon 'X' with a first instrument { a: 'b' } gives { coupon_code: 'X', a: 'b'
    // }; an empty coupon or no instruments gives {}, and then only the referrer is sent.
    return this.store.select(selectDiscountPaymentInstruments).pipe(
      take(1),
      map((instruments) =>
        coupon && isLengthyArray(instruments)
          ? { coupon_code: coupon, ...(instruments[0] as Record<string, string>) }
          : {},
      ),
    );
  }
}
