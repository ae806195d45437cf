/*
 * Runs the server side of the wallet store: it loads the payment methods on offer and captures
 * payments. A capture is recorded in UnansweredCapture before it is sent, and the record is
 * dropped only once the outcome is settled. The result then goes to analytics and back to the
 * store as actions.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store, type Action } from '@ngrx/store';
import { type Observable, catchError, concatMap, from, map, of, switchMap, take } from 'rxjs';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { ErrorService } from '../../../core/analytics/error.service';
import type { ApiErrorRecord } from '../../../core/api/api-error';
import type { ApiResponseEnvelope } from '../../../core/api/api-request';
import { ApiService } from '../../../core/api/api.service';
import { isLengthyArray } from '../../../core/text/records';
import { setCartModied } from '../../cart/store/cart.actions';
import { selectDiscountPaymentInstruments } from '../../cart/store/cart.selectors';
import { TRANSACTION_HEADER } from '../constants/payment';
import type { PaymentCaptureRequest } from '../payment.records';
import { showRefusedAnswer } from '../../../core/api/show-refused-answer';
import { UnansweredCapture } from '../unanswered-capture';
import { WALLET_ANALYTICS } from '../wallet-analytics';
import type { WalletDiscoveryResponse } from '../wallet.records';
import {
  captureRequestAction,
  captureRequestFailureAction,
  captureRequestSuccessAction,
  fetchBalanceRequestAction,
  fetchWalletRequestAction,
  fetchWalletRequestActionSuccess,
  noopAction,
} from './wallet.actions';

const { CUSTOM_CHECKOUT_CAPTURE_SUCCESS, CUSTOM_CHECKOUT_CAPTURE_FAILURE } =
  WALLET_ANALYTICS.IMPRESSION;

/**
 * The flag is optional, and capture compares it with true, so an answer without it counts as not
 * captured.
 */
type CaptureAnswer = ApiResponseEnvelope & { success?: boolean };

@Injectable()
export class PaymentEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly apiService = inject(ApiService);
  private readonly errorService = inject(ErrorService);
  private readonly analyticsService = inject(AnalyticsService);
  private readonly unansweredCapture = inject(UnansweredCapture);

  /**
   * switchMap drops an older load when a new one is asked for, so a late answer cannot overwrite a
   * newer one. The catch sits on the inner stream: a failed load ends alone and the effect keeps
   * listening.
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
          map((walletData) => fetchWalletRequestActionSuccess({ walletData })),
          catchError((error: unknown) => {
            showRefusedAnswer(this.errorService, 'WALLET_DISCOVERY', error);
            return of(noopAction());
          }),
        ),
      ),
    ),
  );

  /** One after the other: each stands for money that may have left the customer's account. */
  readonly capture$ = createEffect(() =>
    this.actions$.pipe(
      ofType(captureRequestAction),
      concatMap(({ data }) => from(this.keep(data)).pipe(concatMap(() => this.capture(data)))),
    ),
  );

  /** Offers tied to an instrument change what the server offers to pay with. */
  private couponQuery(coupon: string): Observable<Record<string, string>> {
    // take(1) turns the store's endless stream into one value. Without it, each later change of
    // the instruments would send another request. Only the first instrument is used, and a missing
    // coupon or empty list gives {}.
    return this.store.select(selectDiscountPaymentInstruments).pipe(
      take(1),
      map((instruments) =>
        coupon && isLengthyArray(instruments)
          ? { coupon_code: coupon, ...(instruments[0] as Record<string, string>) }
          : {},
      ),
    );
  }

  /**
   * The record is settled before the outcome is reported, so the actions go out only after forget
   * has finished. In the error branch [undefined] emits once, which lets the report run even when
   * nothing is forgotten; an empty stream would skip it.
   */
  private capture(data: PaymentCaptureRequest): Observable<Action> {
    return this.apiService
      .post<unknown, CaptureAnswer>({
        path: 'CAPTURE',
        body: data,
        headers: { [TRANSACTION_HEADER]: data.transaction_id },
      })
      .pipe(
        concatMap((answer) =>
          from(this.forget(data, answer.success === true)).pipe(
            concatMap(() => this.report(data, answer, answer.success === true)),
          ),
        ),
        catchError((error: Partial<ApiErrorRecord>) =>
          from(isRefusal(error) ? this.forget(data, false) : [undefined]).pipe(
            concatMap(() => this.report(data, error, false)),
          ),
        ),
      );
  }

  // A silent push may tell of something else. The payment itself is kept since its gateway opened,
  // and stays so until it is captured or its own answer says no.
  private async keep(data: PaymentCaptureRequest): Promise<void> {
    // capture$ waits for this before posting, so the record exists by the time the request leaves.
    if (!data.is_auto_capture) await this.unansweredCapture.keep(data);
  }

  private async forget(data: PaymentCaptureRequest, isCaptured: boolean): Promise<void> {
    // A confirmed capture clears the record whoever started it. A silent push that was not
    // captured leaves it, because the customer's own attempt may still be open.
    if (isCaptured || !data.is_auto_capture) {
      await this.unansweredCapture.forget(data.transaction_id);
    }
  }

  private report(
    data: PaymentCaptureRequest,
    answer: unknown,
    isCaptured: boolean,
  ): Observable<Action> {
    const event = isCaptured ? CUSTOM_CHECKOUT_CAPTURE_SUCCESS : CUSTOM_CHECKOUT_CAPTURE_FAILURE;
    this.analyticsService.trackExplicitImpression({
      object_name: event.OBJECT_NAME,
      object_tag: data.transaction_id,
      attribute1: JSON.stringify(answer),
    });
    // A success emits three actions in this order: the capture result, a balance reload and the
    // cart's modified mark. A failure emits just one.
    return isCaptured
      ? of(
          captureRequestSuccessAction(),
          fetchBalanceRequestAction(),
          setCartModied({ value: true }),
        )
      : of(captureRequestFailureAction());
  }
}

/** The server read the request and said no; after anything else it may still have captured. */
function isRefusal({ statusCode = 0 }: Partial<ApiErrorRecord>): boolean {
  // For example, 400 and 422 are refusals, while 401 and 500 are not. An error without a status,
  // such as a lost connection, falls back to 0, so its record is kept.
  return statusCode >= 400 && statusCode < 500 && statusCode !== 401;
}
