/*
 * Loads the root nodes of help and puts the outcome into the store as a success or an error
 * action. One effect serves the help home page: it fetches the complaint root and the FAQ root
 * together, then asks for the first page of orders. Another fetches the complaint root alone. The
 * third watches for a finished order load and starts the second one if the store holds no roots at
 * that moment. The order matters in the first effect: its success action goes out before the order
 * load that wakes the third.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import {
  type Observable,
  catchError,
  filter,
  forkJoin,
  map,
  of,
  switchMap,
  withLatestFrom,
} from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import { DateService } from '../../../core/text/date.service';
import {
  fetchHomePageDataAction,
  fetchHomePageDataCompleteAction,
} from '../../orders/store/orders.actions';
import { PageErrors } from '../../../core/api/page-errors';
import { SUPPORT_LAYOUT_DEFAULTS } from '../constants/support';
import { NO_ROOT, fetchHelpRoot } from '../help-node';
import type { FaqNodeRequest, SupportNode } from '../support.records';
import {
  fetchSupportComplaintCreationRedirections,
  fetchSupportLayoutData,
  fetchSupportLayoutDataErrorAction,
  fetchSupportLayoutDataSuccessAction,
} from './self-serve.actions';
import { selectInteractionId, supportRootNodes } from './self-serve.selectors';

/**
 * Without undefined and null, so a call of fetchRoot has to name its root.
 */
type Root = NonNullable<FaqNodeRequest['root_node_type']>;

/** The roots of all help. The orders page needs the first one too. */
@Injectable()
export class SupportHomeEffects {
  private readonly actions$ = inject(Actions);
  private readonly apiService = inject(ApiService);
  private readonly pageErrors = inject(PageErrors);
  private readonly dateService = inject(DateService);
  private readonly store = inject(Store);
  /**
   * Has to stand above the effects: fields are set in order, and createEffect runs its function at
   * once.
   */
  private readonly interactionId$ = this.store.select(selectInteractionId);

  /**
   * The answer is a pair, complaint root first. An anonymous user gets NO_ROOT in its place, so
   * the FAQ root stays second. forkJoin waits for both, and one failure fails the pair. A newer
   * request drops the answer to an older one.
   */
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
            // The error is caught inside the inner stream; caught further out, it would end the
            // effect and later requests would go unanswered.
            this.pageErrors.tellRefusal('SELF_SERVE_FAQ_V2', error);
            return of(fetchSupportLayoutDataErrorAction({ error }));
          }),
        ),
      ),
    ),
  );

  /**
   * Inside this field the same bare name means the imported action, not the field. The answer is a
   * list with one root, and a failure goes to the store without a word to PageErrors.
   */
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

  /** The help buttons on the orders lead to this root. */
  readonly fetchRootForOrders$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchHomePageDataCompleteAction),
      withLatestFrom(this.store.select(supportRootNodes)),
      filter(([{ data }, rootNodes]) => !!data && !rootNodes.length),
      map(() =>
        fetchSupportComplaintCreationRedirections({
          id: SUPPORT_LAYOUT_DEFAULTS.FAQ_L1_NODE_ID,
          days: 0,
          isLayoutV2: true,
          toDate: this.dateService.getTodayDateText(),
          isAnonymousUser: false,
        }),
      ),
    ),
  );

  private fetchRoot(root: Root, interactionId: string, id?: number): Observable<SupportNode> {
    return fetchHelpRoot(this.apiService, interactionId, root, id);
  }
}
