import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { catchError, map, of, switchMap, withLatestFrom } from 'rxjs';
import { ApiStatusError } from '../../../core/api/api-request';
import { ApiService } from '../../../core/api/api.service';
import { refusalOf } from '../../../core/api/refusal';
import { needs, withLists } from '../../../core/api/usable-answer';
import { selectRouteParams } from '../../../core/navigation/router-state';
import { selectCartState } from '../../cart/store/cart.selectors';
import type { OfferDetails, OfferDiscoveryResponse } from '../offers.records';
import * as actions from './offers.actions';

@Injectable()
export class OffersEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly apiService = inject(ApiService);

  readonly fetchOfferDetailsEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.fetchOfferDetailsRequestAction),
      withLatestFrom(this.store.select(selectRouteParams)),
      switchMap(([, { offerName }]) =>
        this.apiService
          .get<OfferDetails>({ path: 'OFFERS_DETAILS', queryParams: { offerName } })
          .pipe(
            needs('offerName'),
            map((payload) => actions.fetchOfferDetailsRequestSuccessAction({ payload })),
            catchError((payload: unknown) =>
              of(actions.fetchOfferDetailsRequestFailureAction({ payload })),
            ),
          ),
      ),
    ),
  );

  /** What the cart could get, whatever coupon it has. */
  readonly fetchOfferListEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.fetchOffersRequestAction),
      withLatestFrom(this.store.select(selectCartState)),
      switchMap(([, { cartItems: items, uuid }]) =>
        this.apiService
          .post<OfferDiscoveryResponse>({
            path: 'OFFERS_DISCOVERY',
            isRead: true,
            body: { items, ...(uuid && { uuid }) },
          })
          .pipe(
            map((answer) => {
              if (refusalOf(answer)) throw new ApiStatusError(answer);
              return answer.data;
            }),
            withLists('offer_sections'),
            map((payload) => actions.fetchOffersRequestSuccessAction({ payload })),
            catchError((payload: unknown) =>
              of(actions.fetchOffersRequestFailureAction({ payload })),
            ),
          ),
      ),
    ),
  );
}
