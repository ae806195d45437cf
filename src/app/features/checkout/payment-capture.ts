import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { createApiErrorRecord } from '../../core/api/api-error';
import type { ApiResponseEnvelope } from '../../core/api/api-request';
import { ApiService } from '../../core/api/api.service';
import { refusalOf } from '../../core/api/refusal';
import { ONE_DAY_MS } from '../../core/constants/dates';
import { TabLocks } from '../../core/storage/tab-locks';
import { within } from '../../core/text/within';
import { setCartModied } from '../cart/store/cart.actions';
import { TRANSACTION_HEADER } from '../wallet/constants/payment';
import { DeviceStandardCheckout } from './gateway/device-standard-checkout';
import { PaymentEvents } from './gateway/payment-events';
import { beginOf } from './payment-transaction';
import type { PaymentCaptureRequest } from '../wallet/payment.records';
import { fetchBalanceRequestAction } from '../wallet/store/wallet.actions';
import { KeptPayments } from './kept-payments';

type CaptureAnswer = ApiResponseEnvelope & { success?: boolean };

/** "open" until the server itself has said yes or no. */
export type CaptureOutcome = 'captured' | 'refused' | 'open';

const SETTLE_LIMIT_MS = 10_000;

const lockOf = (transactionId: string): string => `payment ${transactionId}`;

/** Has the server take over the money of payments, and remembers each until it has said yes or no. */
@Injectable({ providedIn: 'root' })
export class PaymentCapture {
  private readonly store = inject(Store);
  private readonly apiService = inject(ApiService);
  private readonly keptPayments = inject(KeptPayments);
  private readonly tabLocks = inject(TabLocks);
  private readonly deviceCheckout = inject(DeviceStandardCheckout);
  private readonly events = inject(PaymentEvents);

  /**
   * Its gateway opens now. Until the returned function is called nobody asks for this payment:
   * the question would close it. Without one it can't be remembered, and must not begin.
   */
  async begin(data: PaymentCaptureRequest): Promise<(() => void) | undefined> {
    const release = await this.tabLocks.hold(lockOf(data.transaction_id));
    if (await this.keptPayments.keep({ data })) return release;
    release();
    return undefined;
  }

  /** No gateway has opened for it. */
  forget(transactionId: string): Promise<void> {
    return this.keptPayments.forget(transactionId);
  }

  async capture(data: PaymentCaptureRequest): Promise<CaptureOutcome> {
    // A silent push may tell of something else: the payment itself is kept since its gateway opened.
    if (!data.is_auto_capture) await this.keptPayments.keep({ data });
    const { answer, outcome } = await this.ask(data);
    const event = outcome === 'captured' ? 'SUCCESS' : 'FAILURE';
    this.events.report(`CUSTOM_CHECKOUT_CAPTURE_${event}`, data.transaction_id, {
      attributes: [answer],
    });
    if (outcome === 'captured' || (outcome === 'refused' && !data.is_auto_capture))
      await this.forget(data.transaction_id);
    if (outcome === 'captured') {
      this.store.dispatch(fetchBalanceRequestAction({ silent: true }));
      this.store.dispatch(setCartModied({ value: true }));
    }
    return outcome;
  }

  /** Asks for all payments that the server hasn't answered, and tells how each stands. */
  async settle(): Promise<{ data: PaymentCaptureRequest; outcome: CaptureOutcome }[]> {
    const payments = await this.keptPayments.own();
    return Promise.all(
      payments.map(async ({ data }) => {
        const isOver = await this.isGatewayClosed(data.transaction_id);
        return { data, outcome: isOver ? await this.capture(data) : ('open' as const) };
      }),
    );
  }

  /** Whether a payment of the last day may still bring money, after a while of asking for it. */
  async isMoneyExpected(): Promise<boolean> {
    await within(SETTLE_LIMIT_MS, this.settle());
    const open = await this.keptPayments.own();
    return open.some(({ data }) => Date.now() - beginOf(data.transaction_id) < ONE_DAY_MS);
  }

  private async isGatewayClosed(transactionId: string): Promise<boolean> {
    return (
      (await this.tabLocks.isFree(lockOf(transactionId))) &&
      !(await this.deviceCheckout.isAnswerAwaited(transactionId))
    );
  }

  private async ask(
    data: PaymentCaptureRequest,
  ): Promise<{ answer: unknown; outcome: CaptureOutcome }> {
    const request = this.apiService.post<unknown, CaptureAnswer>({
      path: 'CAPTURE',
      body: data,
      headers: { [TRANSACTION_HEADER]: data.transaction_id },
      useCustomErrorHandler: true,
    });
    try {
      const answer = await firstValueFrom(request);
      return { answer, outcome: outcomeOf(answer) };
    } catch (error) {
      const { status, url } = error instanceof HttpErrorResponse ? error : {};
      return { answer: createApiErrorRecord(status, url ?? '', 'CAPTURE'), outcome: 'open' };
    }
  }
}

/** Only an accepted envelope without `success` is a no. */
function outcomeOf(answer: Partial<CaptureAnswer> | null): CaptureOutcome {
  if (answer?.success === true) return 'captured';
  return answer?.statusCode === undefined || refusalOf(answer) ? 'open' : 'refused';
}
