/*
 * Turns order actions into requests and their answers into further actions for this store and
 * those of cart, wallet and products. Both lists follow the newest request, while cancellations
 * run side by side, one at a time per item. Failures are turned into values inside the inner
 * streams, since an error that reached the outer stream would end it. Apart from fetches made
 * aside, a failed request still dispatches its completing action, because the reducer lowers its
 * loading flags on that. A cancellation reloads a list by dispatching the fetch action that these
 * same effects listen to.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import type { Action } from '@ngrx/store';
import {
  EMPTY,
  NEVER,
  type Observable,
  catchError,
  exhaustMap,
  filter,
  groupBy,
  map,
  mergeMap,
  of,
  switchMap,
  takeUntil,
} from 'rxjs';
import { MoengageService } from '../../../core/analytics/moengage.service';
import { type ApiResponseEnvelope, ApiStatusError } from '../../../core/api/api-request';
import { ApiService } from '../../../core/api/api.service';
import { pathSegment } from '../../../core/api/path-segment';
import { refusalOf } from '../../../core/api/refusal';
import { needs } from '../../../core/api/usable-answer';
import { isRecord } from '../../../core/text/records';
import { ToastService } from '../../../core/ui/toast.service';
import { setCartModied } from '../../cart/store/cart.actions';
import { setItemsToDictAction } from '../../goods/store/product.actions';
import { PageErrors } from '../../../core/api/page-errors';
import { fetchBalanceRequestAction } from '../../wallet/store/wallet.actions';
import { readCataloguePage } from '../../widgets/read-catalogue-page';
import type { CataloguePageResponse } from '../../widgets/widget.records';
import { readDeliveries } from '../delivery-lists';
import type { OrderDeliveryList, OrdersPageData } from '../orders.records';
import { RefundToast } from '../refund-toast';
import {
  appendPastOrdersAction,
  cancelOrder,
  dropFutureOrdersAction,
  dropHomePageDataAction,
  fetchFutureOrdersAction,
  fetchFutureOrdersCompleteAction,
  fetchHomePageDataAction,
  fetchHomePageDataCompleteAction,
  orderCancellationCompleted,
  setOrdersPageWidgets,
  setRefreshRequiredFlag,
} from './orders.actions';

const FAILED = 'Oops! Something went wrong';

@Injectable()
export class OrdersEffects {
  private readonly actions$ = inject(Actions);
  private readonly apiService = inject(ApiService);
  private readonly pageErrors = inject(PageErrors);
  private readonly moengageService = inject(MoengageService);
  private readonly toastService = inject(ToastService);
  private readonly refundToast = inject(RefundToast);

  /**
   * Asides are filtered out before switchMap; after it they would cancel a running load of the
   * page itself. A drop ends a first page without any completing action, so the reducer has to
   * lower the flags on the drop action. Further pages ignore the drop.
   */
  readonly fetchOrdersHomePageData$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchHomePageDataAction),
      filter(({ isAside }) => !isAside),
      switchMap(({ page, appendPastOrders }) => {
        // Page 2 with appendPastOrders extends the list, whereas page 1 replaces the whole page,
        // whatever the flag says.
        const isFurther = page > 1 && appendPastOrders;
        const complete = (data?: OrdersPageData): Action =>
          isFurther
            ? appendPastOrdersAction({ data: data?.pastOrders })
            : fetchHomePageDataCompleteAction({ data });
        return this.fetchPage(page, isFurther).pipe(
          switchMap((answer) => [complete(answer.pageData), ...answer.others]),
          catchError((error: unknown) => {
            // The earlier pages are still on screen, so a toast is enough; a first page has
            // nothing to show and reports through PageErrors.
            if (isFurther) void this.toastService.present(FAILED);
            else this.pageErrors.tellRefusal('ORDERS', error);
            return of(complete());
          }),
          takeUntil(isFurther ? NEVER : this.actions$.pipe(ofType(dropHomePageDataAction))),
        );
      }),
    ),
  );

  /** Gives way to "My Orders" itself, and never takes its answer or its place. */
  readonly fetchHomePageDataAside$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchHomePageDataAction),
      switchMap(({ page, isAside }) => {
        // An ordinary fetch also passes through this switchMap, and EMPTY replaces the aside that
        // is still running. That is how the aside gives way.
        if (!isAside) return EMPTY;
        return this.fetchPage(page, true).pipe(
          switchMap(({ pageData, others }) => [
            fetchHomePageDataCompleteAction({ data: pageData }),
            ...others,
          ]),
          catchError(() => EMPTY),
        );
      }),
    ),
  );

  /**
   * A null answer becomes an empty list and thus counts as success. A failure completes without
   * data, and the reducer then keeps the list it has. As takeUntil comes last, a drop silences the
   * error handling too.
   */
  readonly fetchFutureOrdersData$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchFutureOrdersAction),
      switchMap(() =>
        this.apiService.get<OrderDeliveryList | null>({ path: 'FUTURE_ORDERS' }).pipe(
          // After the last one was cancelled there may be no list at all.
          map((answer) => answer ?? {}),
          needs(),
          map((answer) => fetchFutureOrdersCompleteAction({ data: readDeliveries(answer) })),
          catchError((error: unknown) => {
            this.pageErrors.tellRefusal('FUTURE_ORDERS', error);
            return of(fetchFutureOrdersCompleteAction({}));
          }),
          takeUntil(this.actions$.pipe(ofType(dropFutureOrdersAction))),
        ),
      ),
    ),
  );

  /** Each item once, but none in place of another: who comes back to the page can cancel a second. */
  readonly cancelOrder$ = createEffect(() =>
    this.actions$.pipe(
      ofType(cancelOrder),
      groupBy(({ entityId }) => entityId),
      mergeMap((taps$) => taps$.pipe(exhaustMap((tap) => this.cancel(tap)))),
    ),
  );

  /**
   * Deletes one item. The actions after an answer are in a deliberate order:
   * orderCancellationCompleted lowers the loading flag and the fetch after it raises it again, so
   * the other way round the reload would run without a loading state.
   */
  private cancel({ entityId, homePage }: ReturnType<typeof cancelOrder>): Observable<Action> {
    return this.apiService
      .delete({
        path: 'CANCEL_ORDER',
        urlParams: `/${pathSegment(entityId)}`,
        useCustomErrorHandler: true,
      })
      .pipe(
        switchMap((answer) => {
          this.tellOutcome(entityId, answer);
          // After a refusal too: it may answer the second try of a cancellation that went through.
          return [
            fetchBalanceRequestAction(),
            orderCancellationCompleted({ entityId }),
            ...(homePage
              ? [fetchHomePageDataAction({ page: 1, appendPastOrders: false })]
              : // "My Orders" lies below and still holds the item.
                [fetchFutureOrdersAction(), setRefreshRequiredFlag({ flag: true })]),
            // It says how much money is missing.
            setCartModied({ value: true }),
          ];
        }),
        catchError((error: unknown) => {
          // No reload here: the lists stay as they are, and completing the cancellation lowers the
          // loading flag and clears the pick of this item.
          void this.toastService.present(failureTextOf(error));
          return of(orderCancellationCompleted({ entityId }));
        }),
      );
  }

  /** What fails must not hide what is on screen behind the app's error page. */
  private fetchPage(
    page: number,
    isQuiet: boolean,
  ): Observable<{ pageData: OrdersPageData; others: Action[] }> {
    // Quiet for further pages and for asides, but not for a first page.
    const options = { queryParams: { page }, useCustomErrorHandler: isQuiet };
    return this.apiService.get<unknown>({ path: 'ORDERS', ...options }).pipe(
      map((answer) => readCataloguePage<OrdersPageData>(answer)),
      map((answer) => {
        const { pageData } = answer;
        // At least one section must be an object: { pastOrders: null } is a failure, {
        // futureOrders: {} } is a page with an empty list. The throw lands in the caller's
        // catchError.
        if (!pageData || !Object.values(pageData).some(isRecord)) throw new ApiStatusError();
        const others = this.share(answer);
        const { pastOrders: past, futureOrders: future } = pageData;
        // Only sections that came are normalised; the rest of pageData, such as the template for
        // no orders, passes through unchanged.
        const lists = {
          ...(past && { pastOrders: readDeliveries(past) }),
          ...(future && { futureOrders: readDeliveries(future) }),
        };
        return { pageData: { ...pageData, ...lists }, others };
      }),
    );
  }

  /**
   * What came along with the page but belongs elsewhere in the store. An empty or absent widget
   * list dispatches nothing, so the widgets of an earlier answer stay.
   */
  private share({ widgets, itemData }: CataloguePageResponse<OrdersPageData>): Action[] {
    return [
      ...(widgets?.length ? [setOrdersPageWidgets({ widgets })] : []),
      ...(itemData ? [setItemsToDictAction({ itemData })] : []),
    ];
  }

  private tellOutcome(entityId: number, answer: ApiResponseEnvelope): void {
    // A refusal arrives as a successful response, so it has to be told from the body. An empty
    // statusMessage also falls back to the general text.
    if (refusalOf(answer)) {
      void this.toastService.present(answer.statusMessage || FAILED);
      return;
    }
    // Reached on acceptance alone, so refusals neither count as cancellations nor announce a
    // refund.
    this.moengageService.trackDeliveryCancellation({ type: 'addon', entity_id: entityId });
    this.refundToast.show();
  }
}

/** A request that the server called wrong carries the reason, if any. */
function failureTextOf(error: unknown): string | undefined {
  // Only a 400 has its text shown. A 500 with "Traceback" in its body, or a status of 0 without
  // any answer, gives the general text.
  if (!(error instanceof HttpErrorResponse) || error.status !== 400) return FAILED;
  return (error.error as Partial<ApiResponseEnvelope> | null)?.statusMessage;
}
