import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import {
  type Observable,
  catchError,
  defaultIfEmpty,
  firstValueFrom,
  map,
  of,
  tap,
  timeout,
} from 'rxjs';
import { ErrorService } from '../../core/analytics/error.service';
import { createApiErrorRecord } from '../../core/api/api-error';
import type { ApiPathKey } from '../../core/api/api-paths';
import { ApiStatusError } from '../../core/api/api-request';
import { ApiService } from '../../core/api/api.service';
import { refusalOf } from '../../core/api/refusal';
import { showRefusedAnswer } from '../../core/api/show-refused-answer';
import { TOAST_TEXTS } from '../../core/constants/toast-texts';
import { isLengthyArray, isRecord } from '../../core/text/records';
import { ToastService } from '../../core/ui/toast.service';
import { fetchHelpNode } from '../support/help-node';
import type { WalletBalanceResponse } from '../wallet/wallet.records';
import { CloseAccountAdapter } from './close-account.adapter';

/** For a look at the wallet, while the customer waits. */
const PATIENCE_MS = 10_000;

@Injectable()
export class CloseAccountService {
  private readonly apiService = inject(ApiService);
  private readonly errorService = inject(ErrorService);
  private readonly toastService = inject(ToastService);
  private readonly closeAccountAdapter = inject(CloseAccountAdapter);

  /** Whether the slides have come; otherwise those of an earlier visit stay. */
  async getFaqNodesById(interactionId: string, nodeId: number): Promise<boolean> {
    const details = { coupon_code: '', complaint_id: null };
    try {
      const node = await firstValueFrom(
        fetchHelpNode(this.apiService, interactionId, nodeId, details),
      );
      if (!isLengthyArray(node.templates)) throw new ApiStatusError();
      this.closeAccountAdapter.setFaqListCloseAccount(node);
      return true;
    } catch (error) {
      showRefusedAnswer(this.errorService, 'SELF_SERVE_FAQ_V2', error);
      return false;
    }
  }

  /** True only once the server has paid the wallet out, or agreed to. */
  refundWallet(): Observable<boolean> {
    return this.send('REFUND_WALLET');
  }

  /** True only once the server has agreed to close the account. */
  closeAccount(reason: string, comments: string): Observable<boolean> {
    return this.send('CLOSE_ACCOUNT', { reason, comments });
  }

  tellFailure(text: string = TOAST_TEXTS.SOME_THING_WENT_WRONG): void {
    void this.toastService.present(text, { cssClass: 'vexaToastUpperBottom' });
  }

  /**
   * Either request empties the wallet. One whose answer was lost is known by that; the server
   * refuses to do it a second time.
   */
  private send(path: ApiPathKey, body?: object): Observable<boolean> {
    const balanceBefore = this.closeAccountAdapter.walletBalance() ?? 0;
    return this.apiService.post({ path, body, useCustomErrorHandler: true }).pipe(
      map((answer) => {
        if (!isRecord(answer) || refusalOf(answer)) throw new ApiStatusError(answer);
        return true;
      }),
      catchError((error: unknown) =>
        (balanceBefore > 0 ? this.isWalletEmpty() : of(false)).pipe(
          tap((isDone) => {
            if (!isDone) this.tellWhy(path, error);
          }),
        ),
      ),
      tap((isDone) => {
        if (isDone) this.closeAccountAdapter.refreshWallet();
      }),
    );
  }

  private isWalletEmpty(): Observable<boolean> {
    return this.apiService.get<WalletBalanceResponse>({ path: 'BALANCE', silent: true }).pipe(
      timeout(PATIENCE_MS),
      map((answer) => answer?.online === 0),
      catchError(() => of(false)),
      defaultIfEmpty(false),
    );
  }

  private tellWhy(path: ApiPathKey, error: unknown): void {
    if (error instanceof ApiStatusError) return this.tellFailure(error.message);
    const status = error instanceof HttpErrorResponse ? error.status : undefined;
    this.errorService.handleGenericError(createApiErrorRecord(status, '', path));
  }
}
