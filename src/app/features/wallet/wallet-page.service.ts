import { Injectable } from '@angular/core';

@Injectable({ providedIn: 'root' })
export class WalletPageService {
  /** Prepares the payment gateway's checkout script once payments exist. */
  initialize(): Promise<void> {
    return Promise.resolve();
  }
}
