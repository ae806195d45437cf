import { Injectable } from '@angular/core';
import { STORAGE_KEYS } from '../../core/storage/storage-keys';
import type { CartRequestBody } from '../cart/cart.records';
import { TransactionRecords } from './transaction-records';

/** The tabs of a browser share the cart: one at a time orders it, or looks for its order. */
export const ORDER_LOCK = 'order';

/** An order from right before it is sent until its fate is known. */
export interface KeptOrder {
  transactionId: string;
  body: CartRequestBody;
  /** Those that the server listed before this one; missing when it didn't tell. */
  knownOrderIds?: number[];
  /** Epoch milliseconds. */
  sentAt: number;
  /** Whether the list of orders has come since; missing until it is asked for. */
  isListReached?: boolean;
}

@Injectable({ providedIn: 'root' })
export class KeptOrders extends TransactionRecords<KeptOrder> {
  protected readonly place = STORAGE_KEYS.UNANSWERED_CHECKOUT;

  /** There is never more than one: until its fate is known no cart is paid for. */
  async read(): Promise<KeptOrder | undefined> {
    return (await this.own())[0];
  }

  protected transactionOf({ transactionId }: KeptOrder): string {
    return transactionId;
  }
}
