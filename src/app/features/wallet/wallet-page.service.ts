import { Injectable } from '@angular/core';

@Injectable({ providedIn: 'root' })
export class WalletPageService {
  private transactionId = '';

  /** A payment's id is the moment it begins, followed by its customer. */
  setTransactionId(customerId: number | string): void {
    this.transactionId = `${Date.now()}${customerId}`;
  }

  getTransactionId(): string {
    return this.transactionId;
  }

  /** Prepares the payment gateway's checkout script once payments exist. */
  initialize(): Promise<void> {
    return Promise.resolve();
  }
}
