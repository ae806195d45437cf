import { Injectable, inject } from '@angular/core';
import { ONE_DAY_MS } from '../../core/constants/dates';
import { SECOND_DB } from '../../core/storage/db.service';
import { STORAGE_KEYS } from '../../core/storage/storage-keys';
import type { PaymentCaptureRequest } from './payment.records';

interface Kept {
  data: PaymentCaptureRequest;
  at: number;
}

/**
 * The payment whose outcome the server hasn't told yet, from the moment the gateway opens. Money
 * may have moved, so it is asked for again before another payment starts, even after a restart.
 */
@Injectable({ providedIn: 'root' })
export class UnansweredCapture {
  private readonly dbService = inject(SECOND_DB);

  async keep(data: PaymentCaptureRequest): Promise<void> {
    await this.dbService.setData(STORAGE_KEYS.UNANSWERED_CAPTURE, { data, at: Date.now() });
  }

  async read(): Promise<PaymentCaptureRequest | null> {
    const kept = await this.dbService.getData<Kept>(STORAGE_KEYS.UNANSWERED_CAPTURE);
    // One that the server can never answer must not keep the customer from paying.
    return kept && Date.now() - kept.at < ONE_DAY_MS ? kept.data : null;
  }

  async forget(transactionId: string): Promise<void> {
    const kept = await this.read();
    if (kept?.transaction_id !== transactionId) return;
    await this.dbService.removeData(STORAGE_KEYS.UNANSWERED_CAPTURE);
  }
}
