/*
 * Turns a list request into an API call and its outcome into a success or error action. Separately
 * it watches for stored refund data: when that names wallet refunds, it dispatches two further
 * actions, one for the balance and one that marks the cart as modified. Refund data without wallet
 * refunds passes without effect.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { catchError, concatMap, filter, map, of, switchMap } from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import { PageErrors } from '../../../core/api/page-errors';
import { withLists } from '../../../core/api/usable-answer';
import { setCartModied } from '../../cart/store/cart.actions';
import { fetchBalanceRequestAction } from '../../wallet/store/wallet.actions';
import type { ComplaintListResponse } from '../complaints.records';
import {
  fetchComplaintsList,
  fetchComplaintsListError,
  fetchComplaintsListSuccess,
  setComplaintRefundDetails,
} from './complaint.actions';

@Injectable()
export class ComplaintEffects {
  private readonly actions$ = inject(Actions);
  private readonly apiService = inject(ApiService);
  private readonly pageErrors = inject(PageErrors);

  /**
   * Through switchMap a newer request replaces one still under way, whichever list either was
   * meant for, and the older answer is dropped. The flag complaint_timeline is kept from the
   * request and attached to the success action, so the reducer can pick the list.
   */
  readonly fetchComplaintList$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchComplaintsList),
      switchMap(({ date, days, complaint_timeline, resolved_complaints_duration, isAside }) =>
        this.apiService
          .get<ComplaintListResponse | null>({
            path: 'COMPLAINT_LIST_V2',
            useCustomErrorHandler: isAside,
            queryParams: {
              date,
              num_days: days,
              type: 'complaint_date',
              complaint_timeline,
              resolved_complaints_duration,
            },
          })
          .pipe(
            withLists('complaint_list'),
            map((payload) => fetchComplaintsListSuccess({ payload, complaint_timeline })),
            catchError((error: unknown) => {
              // An undefined isAside counts as a full page request, so its failure is told.
              if (!isAside) this.pageErrors.tellRefusal('COMPLAINT_LIST_V2', error);
              // Caught within the inner stream, so the outer one survives and later requests are
              // still served.
              return of(fetchComplaintsListError());
            }),
          ),
      ),
    ),
  );

  /** The money is back: the balance and what a cart lacks are others now. */
  readonly countRefund$ = createEffect(() =>
    this.actions$.pipe(
      ofType(setComplaintRefundDetails),
      filter(({ refundData }) => !!refundData.refund_details?.wallet_refunds),
      concatMap(() => [fetchBalanceRequestAction(), setCartModied({ value: true })]),
    ),
  );
}
