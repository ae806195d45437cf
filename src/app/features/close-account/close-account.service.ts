import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, defaultIfEmpty, firstValueFrom, map, of, tap } from 'rxjs';
import type { ApiResponseEnvelope } from '../../core/api/api-request';
import { ApiService } from '../../core/api/api.service';
import { refusalOf } from '../../core/api/refusal';
import { TOAST_TEXTS } from '../../core/constants/toast-texts';
import { ToastService } from '../../core/ui/toast.service';
import { fetchHelpNode } from '../support/help-node';
import { CloseAccountAdapter } from './close-account.adapter';

@Injectable()
export class CloseAccountService {
  private readonly apiService = inject(ApiService);
  private readonly toastService = inject(ToastService);
  private readonly closeAccountAdapter = inject(CloseAccountAdapter);

  /** Whether the slides have come; otherwise those of an earlier visit stay. */
  async getFaqNodesById(interactionId: string, nodeId: number): Promise<boolean> {
    const details = { coupon_code: '', complaint_id: null };
    try {
      const node$ = fetchHelpNode(this.apiService, interactionId, nodeId, details);
      this.closeAccountAdapter.setFaqListCloseAccount(await firstValueFrom(node$));
      return true;
    } catch {
      return false;
    }
  }

  /** True only once the server has agreed to pay the wallet out. */
  refundWallet(): Observable<boolean> {
    return this.isAccepted(this.apiService.post({ path: 'REFUND_WALLET' })).pipe(
      tap((isAccepted) => {
        if (isAccepted) this.closeAccountAdapter.refreshWallet();
      }),
    );
  }

  /** True only once the server has agreed to close the account. */
  closeAccount(reason: string, comments: string): Observable<boolean> {
    return this.isAccepted(
      this.apiService.post({ path: 'CLOSE_ACCOUNT', body: { reason, comments } }),
    );
  }

  tellFailure(): void {
    void this.toastService.present(TOAST_TEXTS.SOME_THING_WENT_WRONG, {
      cssClass: 'vexaToastUpperBottom',
    });
  }

  private isAccepted(answer$: Observable<ApiResponseEnvelope>): Observable<boolean> {
    return answer$.pipe(
      map((answer) => !refusalOf(answer)),
      tap((isAccepted) => {
        if (!isAccepted) this.tellFailure();
      }),
      // The frame has told of it already.
      catchError(() => of(false)),
      defaultIfEmpty(false),
    );
  }
}
