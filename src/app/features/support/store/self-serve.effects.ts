/*
 * Runs the server calls of the complaint form and turns their answers into actions. Loading the
 * form and ticking an item both fetch sections through fetchSections; a check then decides between
 * the image upload page and sending the complaint at once. Most streams read the store when their
 * action arrives, and requests that a newer choice makes pointless are cancelled by actions. The
 * complaint request is the exception: it is never cancelled, and its answer is sorted by
 * complaintNumber when it arrives.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { ROUTER_REQUEST } from '@ngrx/router-store';
import { Store } from '@ngrx/store';
import {
  EMPTY,
  type Observable,
  catchError,
  distinctUntilChanged,
  exhaustMap,
  filter,
  map,
  mergeMap,
  of,
  switchMap,
  takeUntil,
  withLatestFrom,
} from 'rxjs';
import { REFUSAL_TEXT } from '../../../core/api/api-error';
import { ApiStatusError } from '../../../core/api/api-request';
import { ApiService } from '../../../core/api/api.service';
import { PageErrors } from '../../../core/api/page-errors';
import { withLists } from '../../../core/api/usable-answer';
import { TOAST_TEXTS } from '../../../core/constants/toast-texts';
import { RouterService } from '../../../core/navigation/router.service';
import { isRecord } from '../../../core/text/records';
import { setCartModied } from '../../cart/store/cart.actions';
import { setRefreshRequiredFlag } from '../../orders/store/orders.actions';
import { fetchBalanceRequestAction } from '../../wallet/store/wallet.actions';
import { buildComplaintRequest } from '../complaint-request';
import type {
  ComplaintCreationResult,
  SelfServeNextPages,
  SelfServeNodeRequest,
  SelfServePage,
} from '../support.records';
import { setChatSupportPageHeaderText, setExitPathFaqData } from './faq.actions';
import * as actions from './self-serve.actions';
import { selectFeature, selectFetchIsPodFeedbackAndImageUploadData } from './self-serve.selectors';

const INTERACTION_ID = 'testing';

/** The complaint form: what it shows, what it still needs, and the complaint itself. */
@Injectable()
export class SelfServeEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly apiService = inject(ApiService);
  private readonly pageErrors = inject(PageErrors);
  private readonly routerService = inject(RouterService);

  /**
   * Effects receive an action after the reducers have handled it, so withLatestFrom sees the state
   * with that action already applied.
   */
  private readonly state$ = this.store.select(selectFeature);
  private readonly complaint$ = this.store.select(selectFetchIsPodFeedbackAndImageUploadData);
  /**
   * Stops item and check requests of the previous complaint, whose answers would otherwise land in
   * the new one's form.
   */
  private readonly nextComplaint$ = this.actions$.pipe(ofType(actions.setSelectedIssue));

  /**
   * With switchMap a newer request replaces the running one, so just the latest answer fills the
   * form. takeUntil sits on the inner stream: navigation ends the request, while the effect goes
   * on listening.
   */
  readonly fetchSelfServeData$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.fetchSelfServe),
      withLatestFrom(this.state$),
      switchMap(([{ nodeId, orderHistory }, { date, slot, selectedIssueType }]) => {
        // Has no order_id, so limits in the answer are not applied to any item. Without a selected
        // issue complaint_id is undefined too, and foldSections then empties the issue types.
        const request: SelfServeNodeRequest = {
          node_id: nodeId ?? 1,
          order_date: date,
          time_slot: slot,
          interaction_id: INTERACTION_ID,
          complaint_id: selectedIssueType?.id,
        };
        return this.fetchSections(request).pipe(
          map((selfServeData) =>
            actions.fetchSelfServeSuccess({ selfServeData, request, orderHistory }),
          ),
          catchError((error: unknown) => {
            // A reason that the server gives stands in the page, in place of the form.
            if (!(error instanceof ApiStatusError) || error.message === REFUSAL_TEXT) {
              // Reached by errors that are not an ApiStatusError and by those that carry just the
              // general refusal text. The error action below follows in either case.
              this.pageErrors.tellRefusal('SELF_SERVE_GET', error);
            }
            // Caught inside the inner stream and turned into an action, so a failed request does
            // not end the effect itself.
            return of(actions.fetchSelfServeError({ error }));
          }),
          // Each page asks anew: an answer that comes late would fill another one's form.
          takeUntil(this.actions$.pipe(ofType(ROUTER_REQUEST))),
        );
      }),
    ),
  );

  /** Side by side: each chosen item has limits of its own. */
  readonly setSelectedOrders$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.setSelectedOrders),
      withLatestFrom(this.state$),
      mergeMap(([{ order }, state]) => {
        // The reducers have run by now, so this is the id they left for the tick just made.
        // Without one there are no limits to fetch.
        const id = state.currentSelectedOrderId;
        if (!id) return EMPTY;
        const { selectedItem } = order;
        // order_id is what makes foldSections apply the returned quantity limit and feedback
        // questions to this item.
        const request: SelfServeNodeRequest = {
          node_id: selectedItem.id ?? 1,
          order_date: state.date,
          order_id: id,
          business_category_id: selectedItem.business_category_id,
          interaction_id: INTERACTION_ID,
          item_id: selectedItem.sku_item_id,
          parent_interaction_id: state.parent_interaction_id,
          interaction_source: state.interaction_source,
          complaint_id: state.selectedIssueType?.id,
        };
        // The order matters: the sections bring the limits first, and isOrderDetails then lets the
        // counter appear. The other way round it could show with the old limit, and an
        // order_related section would set the flag back to false.
        return this.fetchSections(request).pipe(
          switchMap((selfServeData) => [
            actions.fetchSelfServeSuccess({ selfServeData, request }),
            actions.setSelectedOrdersAttributes({ id, param: { isOrderDetails: true } }),
          ]),
          // Ticked without its limits, it could neither be counted nor sent.
          catchError((error: unknown) => [
            actions.fetchSelfServeError({ error }),
            actions.setSelectedOrders({ order: { selected: false, selectedItem } }),
          ]),
          takeUntil(this.nextTickOf(id)),
          takeUntil(this.nextComplaint$),
        );
      }),
    ),
  );

  /**
   * With exhaustMap further taps are ignored while a check runs. Dropping it completes the inner
   * stream, so the next tap starts a new check with the changed form.
   */
  readonly fetchIsPodFeedbackAndImageUpload$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.fetchIsPodFeedbackAndImageUpload),
      withLatestFrom(this.complaint$),
      exhaustMap(([{ isRefundApplicable }, complaint]) => {
        // The flag from the action is spread last and so wins over one that the stored complaint
        // may hold.
        const { requestBody } = buildComplaintRequest({ ...complaint, isRefundApplicable });
        const path = 'IS_POD_FEEDBACK_IMAGE_UPLOAD_V2';
        // A statusCode of 0 with null data counts as success with an empty object, which sends the
        // complaint without asking for images. Another status, or data that is not a record,
        // becomes an error with the server's message or a general text.
        return this.apiService.post<SelfServeNextPages | null>({ path, body: requestBody }).pipe(
          map(({ statusCode, statusMessage, data }) =>
            statusCode === 0 && isRecord(data ?? {})
              ? actions.fetchIsPodFeedbackAndImageUploadSuccess({ responseData: data ?? {} })
              : actions.fetchIsPodFeedbackAndImageUploadError({
                  error: statusMessage || TOAST_TEXTS.SOME_THING_WENT_WRONG,
                }),
          ),
          catchError((error: unknown) =>
            of(actions.fetchIsPodFeedbackAndImageUploadError({ error })),
          ),
          takeUntil(this.nextComplaint$),
          takeUntil(this.actions$.pipe(ofType(actions.dropIsPodFeedbackAndImageUpload))),
        );
      }),
    ),
  );

  /** A complaint is sent as it was checked: whoever changes it meanwhile taps "Proceed" again. */
  readonly dropCheckOfChangedForm$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.setSelectedOrders, actions.setQuantity, actions.setServiceIssue),
      map(() => actions.dropIsPodFeedbackAndImageUpload()),
    ),
  );

  /** The question about the delivery photo has no screen: the complaint goes on without it. */
  readonly fetchIsPodFeedbackAndImageUploadSuccess$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.fetchIsPodFeedbackAndImageUploadSuccess),
      withLatestFrom(this.state$),
      switchMap(([{ responseData }, { date, interaction_id }]) => {
        // A missing image_upload_page counts as not required.
        if (!responseData.image_upload_page?.required) return of(actions.createComplaint());
        void this.routerService.goToImageUploadPage({
          state: { isRefundApplicable: !!responseData.is_refund_applicable, orderDate: date },
          queryParams: { interactionId: interaction_id },
        });
        // Nothing is dispatched here, so going to the upload page does not create the complaint
        // yet.
        return EMPTY;
      }),
    ),
  );

  /**
   * Complaints pay money back: each is sent once, whatever is tapped and whatever was answered.
   * What comes back for one that the customer has left behind is nobody's.
   */
  readonly createComplaint$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.createComplaint),
      withLatestFrom(this.state$, this.complaint$),
      distinctUntilChanged(([, a], [, b]) => a.complaintNumber === b.complaintNumber),
      mergeMap(([, { complaintNumber, isRefundApplicable }, complaint]) => {
        // A repeat with the same complaintNumber has been filtered out before this point, also
        // after an error: numbers 4, 4, 5 send two complaints. With mergeMap the request for 4
        // runs on when 5 is sent, where switchMap would unsubscribe from it and lose its result.
        const { requestBody, agentMessage } = buildComplaintRequest({
          ...complaint,
          isRefundApplicable,
        });
        const path = 'COMPLAINT_CREATION';
        const request = { path, body: requestBody, useCustomErrorHandler: true } as const;
        // The state is read a second time when the answer arrives and compared with the number
        // captured at sending. If 4 was sent and the state still says 4, the result is dispatched;
        // if it now says 5, just the balance and the cart are refreshed. Failures are caught
        // before that comparison, so they take the same path and set the refresh flag too. An
        // answer without complaints gets an empty list.
        return this.apiService.post<ComplaintCreationResult | null>(request).pipe(
          map((answer) =>
            this.apiService.fetchModelDataFromRes<ComplaintCreationResult | null>(answer),
          ),
          map((data) => ({ ...data, complaints: data?.complaints ?? [] })),
          map((responseData) => actions.createComplaintSuccess({ responseData })),
          catchError((error: unknown) => of(actions.createComplaintError({ error }))),
          withLatestFrom(this.state$),
          switchMap(([result, now]) => [
            // There it stands with its delivery, also for who didn't wait for the answer.
            setRefreshRequiredFlag({ flag: true }),
            // The summary first: who takes the result may hand both to an agent.
            ...(now.complaintNumber === complaintNumber
              ? [actions.setAgentMessage({ agentMessage }), result]
              : // Nobody looks for its refund, but the money may be back.
                [fetchBalanceRequestAction(), setCartModied({ value: true })]),
          ]),
        );
      }),
    ),
  );

  /**
   * Uses the exit node to name the chat: its parent becomes the title and the node itself the
   * subtitle.
   */
  readonly setExitPathFaqData$ = createEffect(() =>
    this.actions$.pipe(
      ofType(setExitPathFaqData),
      filter(({ showFaqExitState }) => showFaqExitState),
      map(({ pageName, faqName, pageType, faqData }) =>
        setChatSupportPageHeaderText({
          pageName,
          faqName,
          pageType,
          title: faqData.parent_node_name,
          subtitle: faqData.name,
        }),
      ),
    ),
  );

  /** It asks anew, or needs no limits any more. */
  private nextTickOf(id: number): Observable<unknown> {
    // Subscribed to while the first tick is being handled, so that tick does not reach it and just
    // a later one for the same order cancels the request. Ticks for other orders are filtered out,
    // which lets their requests run side by side.
    return this.actions$.pipe(
      ofType(actions.setSelectedOrders),
      filter(({ order }) => order.selectedItem.orderData?.orderId === id),
    );
  }

  /**
   * Shared by the form and item requests. Errors are left to the callers because they differ: the
   * form may show a message, while a failed item is unticked.
   */
  private fetchSections(body: SelfServeNodeRequest): Observable<SelfServePage> {
    return this.apiService.post<SelfServePage>({ path: 'SELF_SERVE_GET', body, isRead: true }).pipe(
      map((answer) => this.apiService.fetchModelDataFromRes<SelfServePage>(answer)),
      withLists('templates'),
    );
  }
}
