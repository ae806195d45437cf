import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { ROUTER_REQUEST } from '@ngrx/router-store';
import { Store } from '@ngrx/store';
import {
  type Observable,
  catchError,
  forkJoin,
  map,
  of,
  switchMap,
  takeUntil,
  withLatestFrom,
} from 'rxjs';
import { ErrorService } from '../../../core/analytics/error.service';
import { ApiService } from '../../../core/api/api.service';
import { fetchHomePageDataAction } from '../../orders/store/orders.actions';
import { showRefusedAnswer } from '../../../core/api/show-refused-answer';
import { NO_ROOT, fetchHelpRoot } from '../help-node';
import type { FaqNodeRequest, SupportNode } from '../support.records';
import {
  fetchSupportComplaintCreationRedirections,
  fetchSupportLayoutData,
  fetchSupportLayoutDataErrorAction,
  fetchSupportLayoutDataSuccessAction,
} from './self-serve.actions';
import { selectInteractionId } from './self-serve.selectors';

type Root = NonNullable<FaqNodeRequest['root_node_type']>;

/** The roots of all help. The orders page needs the first one too. */
@Injectable()
export class SupportHomeEffects {
  private readonly actions$ = inject(Actions);
  private readonly apiService = inject(ApiService);
  private readonly errorService = inject(ErrorService);
  private readonly interactionId$ = inject(Store).select(selectInteractionId);

  readonly fetchSupportLayoutData$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchSupportLayoutData),
      withLatestFrom(this.interactionId$),
      switchMap(([{ id, isAnonymousUser }, interactionId]) =>
        forkJoin([
          isAnonymousUser ? of(NO_ROOT) : this.fetchRoot('complaint_creation', interactionId, id),
          this.fetchRoot('faq_nodes', interactionId, id),
        ]).pipe(
          switchMap((supportLayoutData) => [
            fetchSupportLayoutDataSuccessAction({ supportLayoutData }),
            // The complaint form looks up what came on its date.
            fetchHomePageDataAction({ page: 1, appendPastOrders: false, isAside: true }),
          ]),
          catchError((error: unknown) => {
            showRefusedAnswer(this.errorService, 'SELF_SERVE_FAQ_V2', error);
            return of(fetchSupportLayoutDataErrorAction({ error }));
          }),
          // Each page asks anew; a failure would hide the one that the customer goes on to.
          takeUntil(this.actions$.pipe(ofType(ROUTER_REQUEST))),
        ),
      ),
    ),
  );

  readonly fetchSupportComplaintCreationRedirections = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchSupportComplaintCreationRedirections),
      withLatestFrom(this.interactionId$),
      switchMap(([{ id }, interactionId]) =>
        this.fetchRoot('complaint_creation', interactionId, id).pipe(
          map((root) => fetchSupportLayoutDataSuccessAction({ supportLayoutData: [root] })),
          catchError((error: unknown) => of(fetchSupportLayoutDataErrorAction({ error }))),
        ),
      ),
    ),
  );

  private fetchRoot(root: Root, interactionId: string, id?: number): Observable<SupportNode> {
    return fetchHelpRoot(this.apiService, interactionId, root, id);
  }
}
