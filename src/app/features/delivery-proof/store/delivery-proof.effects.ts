import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { catchError, concatMap, map, of, switchMap } from 'rxjs';
import { ErrorService } from '../../../core/analytics/error.service';
import { ApiService } from '../../../core/api/api.service';
import { showRefusedAnswer } from '../../../core/api/show-refused-answer';
import type { DeliveryProof } from '../delivery-proof.records';
import {
  fetchDeliveryProofAction,
  fetchDeliveryProofCompleteAction,
  sendFeedbackAction,
  sendFeedbackCompleteAction,
} from './delivery-proof.actions';

@Injectable()
export class DeliveryProofEffects {
  private readonly actions$ = inject(Actions);
  private readonly apiService = inject(ApiService);
  private readonly errorService = inject(ErrorService);

  readonly fetchDeliveryProofData$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchDeliveryProofAction),
      switchMap(({ queryParams }) =>
        this.apiService.get<DeliveryProof[]>({ path: 'DELIVERY_PROOF', queryParams }).pipe(
          map((data) => fetchDeliveryProofCompleteAction({ data })),
          catchError((error: unknown) => {
            showRefusedAnswer(this.errorService, 'DELIVERY_PROOF', error);
            return of(fetchDeliveryProofCompleteAction({}));
          }),
        ),
      ),
    ),
  );

  /** One after the other, so that the last answer to a photo arrives last. */
  readonly sendDeliveryProofFeedback$ = createEffect(() =>
    this.actions$.pipe(
      ofType(sendFeedbackAction),
      concatMap(({ data }) =>
        this.apiService.post({ path: 'DELIVERY_PROOF_FEEDBACK', body: data }).pipe(
          map(() => sendFeedbackCompleteAction()),
          catchError(() => of(sendFeedbackCompleteAction())),
        ),
      ),
    ),
  );
}
