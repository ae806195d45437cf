/*
 * Handles the two requests of the photo page and ends each with its completing action, whatever
 * the outcome. Fetches use switchMap, so a newer date drops the older answer, whereas feedback is
 * queued and none is dropped. Both catch errors inside the inner stream, which keeps the effects
 * alive for the next action.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { catchError, concatMap, map, of, switchMap } from 'rxjs';
import { ApiStatusError } from '../../../core/api/api-request';
import { ApiService } from '../../../core/api/api.service';
import { refusalOf } from '../../../core/api/refusal';
import { PageErrors } from '../../../core/api/page-errors';
import { isEmpty } from '../../../core/text/records';
import { ToastService } from '../../../core/ui/toast.service';
import type { DeliveryProof } from '../delivery-proof.records';
import {
  fetchDeliveryProofAction,
  fetchDeliveryProofCompleteAction,
  sendFeedbackAction,
  sendFeedbackCompleteAction,
} from './delivery-proof.actions';

/**
 * Lifts the toast so that it does not cover the button in the page footer.
 */
const ABOVE_FOOTER = 'vexaToastUpperBottom';

@Injectable()
export class DeliveryProofEffects {
  private readonly actions$ = inject(Actions);
  private readonly apiService = inject(ApiService);
  private readonly pageErrors = inject(PageErrors);
  private readonly toastService = inject(ToastService);

  readonly fetchDeliveryProofData$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchDeliveryProofAction),
      switchMap(({ queryParams }) =>
        this.apiService.get<DeliveryProof[]>({ path: 'DELIVERY_PROOF', queryParams }).pipe(
          map((answer) => {
            // An empty answer such as null means no photos and becomes [], which the page tells
            // apart from a failure.
            const data = isEmpty(answer) ? [] : answer;
            // Anything else that is no array, a plain text for instance, is thrown into the
            // catchError below and treated like a failed request.
            if (!Array.isArray(data)) throw new ApiStatusError();
            return fetchDeliveryProofCompleteAction({ data });
          }),
          catchError((error: unknown) => {
            this.pageErrors.tellRefusal('DELIVERY_PROOF', error);
            // Completing without data ends the loading state and leaves the photos undefined.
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
      concatMap(({ data, imageUrl }) => {
        // Hands back the very object that was sent; a copy would never be matched by the reducer
        // and the answer would stay pending.
        const complete = (isHeld: boolean) =>
          sendFeedbackCompleteAction({ data, imageUrl, isHeld });
        return this.apiService.post({ path: 'DELIVERY_PROOF_FEEDBACK', body: data }).pipe(
          map((answer) => {
            // A request can succeed and still be refused in its body. The refusal text is shown
            // and the answer completes as not held.
            const refusal = refusalOf(answer);
            if (refusal) void this.toastService.present(refusal, { cssClass: ABOVE_FOOTER });
            return complete(!refusal);
          }),
          // The frame has told of it already.
          catchError(() => of(complete(false))),
        );
      }),
    ),
  );
}
