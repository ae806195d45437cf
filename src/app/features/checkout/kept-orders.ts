import { Injectable } from '@angular/core';
import { STORAGE_KEYS } from '../../core/storage/storage-keys';
import type { CartRequestBody } from '../cart/cart.records';
import { TransactionRecords } from './transaction-records';

/** An order that was sent, until the server has answered it. */
export interface KeptOrder {
  transactionId: string;
  /** What the customer saw of it, as `shownCart` tells it. */
  shown: string;
  body: CartRequestBody;
  /** Those that the server listed before this one; missing when it didn't tell. */
  knownOrderIds?: number[];
  /** Epoch milliseconds, of the last time. */
  sentAt: number;
}

@Injectable({ providedIn: 'root' })
export class KeptOrders extends TransactionRecords<KeptOrder> {
  protected readonly place = STORAGE_KEYS.UNANSWERED_CHECKOUT;

  /** There is never more than one: a further cart waits for its answer. */
  async read(): Promise<KeptOrder | undefined> {
    return (await this.own())[0];
  }

  protected transactionOf({ transactionId }: KeptOrder): string {
    return transactionId;
  }
}
