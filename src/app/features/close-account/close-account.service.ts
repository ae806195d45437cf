/*
 * Loads the slides that are shown before an account is closed, and sends the two requests that
 * matter: paying out the wallet and closing the account. Both first pass afterPayments, which
 * refuses while money is still expected, and then send, which turns an answer or an error into
 * true or false. A failure is told to the customer on the way, so callers get a plain boolean.
 * Success also refreshes the wallet and marks the cart as changed.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import {
  type Observable,
  catchError,
  defaultIfEmpty,
  defer,
  filter,
  firstValueFrom,
  map,
  of,
  switchMap,
  tap,
  timeout,
} from 'rxjs';
import { ErrorService } from '../../core/analytics/error.service';
import { createApiErrorRecord } from '../../core/api/api-error';
import type { ApiPathKey } from '../../core/api/api-paths';
import { ApiStatusError } from '../../core/api/api-request';
import { ApiService } from '../../core/api/api.service';
import { refusalOf } from '../../core/api/refusal';
import { PageErrors } from '../../core/api/page-errors';
import { TOAST_TEXTS } from '../../core/constants/toast-texts';
import { isLengthyArray, isRecord } from '../../core/text/records';
import { ToastService } from '../../core/ui/toast.service';
import { OrderRoad } from '../checkout/order-road';
import { PaymentCapture } from '../checkout/payment-capture';
import { fetchHelpNode } from '../support/help-node';
import { WALLET_CHECKOUT_STATUS_TEXTS } from '../wallet/constants/wallet-texts';
import type { WalletBalanceResponse } from '../wallet/wallet.records';
import { CloseAccountAdapter } from './close-account.adapter';

/** For a look at the wallet, while the customer waits. */
const PATIENCE_MS = 10_000;

@Injectable()
export class CloseAccountService {
  private readonly apiService = inject(ApiService);
  private readonly errorService = inject(ErrorService);
  private readonly pageErrors = inject(PageErrors);
  private readonly toastService = inject(ToastService);
  private readonly closeAccountAdapter = inject(CloseAccountAdapter);
  private readonly orderRoad = inject(OrderRoad);
  private readonly paymentCapture = inject(PaymentCapture);

  /** Whether the slides have come; otherwise those of an earlier visit stay. */
  async getFaqNodesById(interactionId: string, nodeId: number): Promise<boolean> {
    const details = { coupon_code: '', complaint_id: null };
    try {
      const node = await firstValueFrom(
        fetchHelpNode(this.apiService, interactionId, nodeId, details),
      );
      // A node without slides counts as a failure, thrown here so that the catch below handles it
      // and the stored slides aren't overwritten.
      if (!isLengthyArray(node.templates)) throw new ApiStatusError();
      this.closeAccountAdapter.setFaqListCloseAccount(node);
      return true;
    } catch (error) {
      this.pageErrors.tellRefusal('SELF_SERVE_FAQ_V2', error);
      return false;
    }
  }

  /**
   * True only once the server has paid the wallet out, or agreed to. Nothing is sent for who has
   * left by the time it could be.
   */
  refundWallet(isWanted: () => boolean): Observable<boolean> {
    // Takes the balance first, to have something to compare with if the answer is lost. With 250
    // before and 0 after, the refund counts as done; with 250 or an unknown balance after, it
    // doesn't. An unknown balance before becomes 0, which proves nothing and gives false. When
    // isWanted says no, the stream ends without a value.
    return this.afterPayments(() =>
      this.fetchBalance().pipe(
        filter(isWanted),
        switchMap((before = 0) =>
          this.send('REFUND_WALLET', undefined, () =>
            // The answer may be lost, but not where the money went.
            before > 0 ? this.fetchBalance().pipe(map((after) => after === 0)) : of(false),
          ),
        ),
      ),
    );
  }

  /** True only once the server has agreed to close the account. */
  closeAccount(reason: string, comments: string): Observable<boolean> {
    // Passes no second check, so a lost answer counts as not closed.
    return this.afterPayments(() => this.send('CLOSE_ACCOUNT', { reason, comments }));
  }

  tellFailure(text: string = TOAST_TEXTS.SOME_THING_WENT_WRONG): void {
    void this.toastService.present(text, { cssClass: 'vexaToastUpperBottom' });
  }

  /** Money that came into the wallet afterwards would stay there. */
  private afterPayments(send: () => Observable<boolean>): Observable<boolean> {
    // Deferred, so that each subscription asks anew. The order matters: isMoneyExpected is asked
    // only once the order road is ready.
    return defer(async () => {
      await this.orderRoad.whenReady();
      return this.paymentCapture.isMoneyExpected();
    }).pipe(
      switchMap((isMoneyExpected) => {
        if (!isMoneyExpected) return send();
        this.tellFailure(WALLET_CHECKOUT_STATUS_TEXTS.OPEN);
        return of(false);
      }),
    );
  }

  /**
   * A refusal by the server is final, but any other error leaves open whether the request took
   * effect, and then isDoneAnyway decides. Without one the result is false.
   */
  private send(
    path: ApiPathKey,
    body?: object,
    isDoneAnyway: () => Observable<boolean> = () => of(false),
  ): Observable<boolean> {
    return this.apiService.post({ path, body, useCustomErrorHandler: true }).pipe(
      map((answer) => {
        // Thrown inside the stream, so that a refusal in a normal answer takes the same path as a
        // failed request.
        if (!isRecord(answer) || refusalOf(answer)) throw new ApiStatusError(answer);
        return true;
      }),
      catchError((error: unknown) =>
        (error instanceof ApiStatusError ? of(false) : isDoneAnyway()).pipe(
          tap((isDone) => {
            if (!isDone) this.tellWhy(path, error);
          }),
        ),
      ),
      tap((isDone) => {
        // Placed after the catch, so that a success proven by isDoneAnyway refreshes the wallet as
        // well.
        if (isDone) this.closeAccountAdapter.refreshWallet();
      }),
    );
  }

  /** In rupees; unknown when the server doesn't say. */
  private fetchBalance(): Observable<number | undefined> {
    // Doesn't fail: an error or more than 10 seconds of silence becomes undefined. The default
    // covers a stream that ends empty, which would otherwise end refundWallet without any result.
    return this.apiService.get<WalletBalanceResponse>({ path: 'BALANCE', silent: true }).pipe(
      timeout(PATIENCE_MS),
      map((answer) => answer?.online),
      catchError(() => of(undefined)),
      defaultIfEmpty(undefined),
    );
  }

  private tellWhy(path: ApiPathKey, error: unknown): void {
    // A refusal carries its own message for the customer; other errors go to the general handler,
    // with a status only if they came from HTTP.
    if (error instanceof ApiStatusError) return this.tellFailure(error.message);
    const status = error instanceof HttpErrorResponse ? error.status : undefined;
    this.errorService.handleGenericError(createApiErrorRecord(status, '', path));
  }
}
