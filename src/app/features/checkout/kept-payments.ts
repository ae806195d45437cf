import { Injectable } from '@angular/core';
import { STORAGE_KEYS } from '../../core/storage/storage-keys';
import type { PaymentCaptureRequest } from '../wallet/payment.records';
import { TransactionRecords } from './transaction-records';

/** A payment from the moment its gateway opens until the server says yes or no to it. */
interface KeptPayment {
  data: PaymentCaptureRequest;
}

@Injectable({ providedIn: 'root' })
export class KeptPayments extends TransactionRecords<KeptPayment> {
  protected readonly place = STORAGE_KEYS.UNANSWERED_CAPTURE;

  protected transactionOf({ data }: KeptPayment): string {
    return data.transaction_id;
  }
}
