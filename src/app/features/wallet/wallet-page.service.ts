import { Injectable, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { selectWalletBalance } from './store/wallet.selectors';

@Injectable({ providedIn: 'root' })
export class WalletPageService {
  private readonly balance = toSignal(inject(Store).select(selectWalletBalance));
  private transactionId = '';

  /** Names one attempt to pay; the server moves money once for it. */
  setTransactionId(customerId: number | string): void {
    this.transactionId = `${Date.now()}${customerId}`;
  }

  /** Empty before the first payment. */
  getTransactionId(): string {
    return this.transactionId;
  }

  getWalletBalance(): number | null {
    return this.balance() ?? null;
  }

  /** Prepares the payment gateway's checkout script once payments exist. */
  initialize(): Promise<void> {
    return Promise.resolve();
  }
}
