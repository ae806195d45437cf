import { Injectable } from '@angular/core';

/** Names one attempt to pay; the server moves money once for it. */
@Injectable({ providedIn: 'root' })
export class PaymentTransaction {
  /** Empty before the first payment. */
  id = '';

  begin(customerId: number | string): void {
    this.id = `${Date.now()}${customerId}`;
  }
}

const TIME_DIGITS = 13;

export const beginOf = (transactionId: string): number =>
  Number(transactionId.slice(0, TIME_DIGITS));
export const customerOf = (transactionId: string): string => transactionId.slice(TIME_DIGITS);
