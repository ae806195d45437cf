import { Injectable, inject } from '@angular/core';
import { SECOND_DB } from '../../core/storage/db.service';
import { STORAGE_KEYS } from '../../core/storage/storage-keys';
import type { CartItem } from './cart.records';

interface Kept {
  transactionId: string;
  order: string;
}

/**
 * The order whose outcome the server hasn't told. It may have been placed, so the same cart goes
 * out under the same transaction again, even after a restart: the server takes money once for it.
 */
@Injectable({ providedIn: 'root' })
export class UnansweredCheckout {
  private readonly dbService = inject(SECOND_DB);

  /** The transaction to send the order under; kept until `forget`. */
  async keep(lines: readonly CartItem[], newTransactionId: string): Promise<string> {
    const order = orderText(lines);
    const kept = await this.read();
    if (kept?.order === order) return kept.transactionId;
    const transactionId = newTransactionId;
    await this.dbService.setData(STORAGE_KEYS.UNANSWERED_CHECKOUT, { transactionId, order });
    return transactionId;
  }

  /** These lines may have been ordered already. */
  async isOpenFor(lines: readonly CartItem[]): Promise<boolean> {
    return (await this.read())?.order === orderText(lines);
  }

  async forget(): Promise<void> {
    await this.dbService.removeData(STORAGE_KEYS.UNANSWERED_CHECKOUT);
  }

  private read(): Promise<Kept | null> {
    return this.dbService.getData<Kept>(STORAGE_KEYS.UNANSWERED_CHECKOUT);
  }
}

/**
 * What the customer orders. Between two tries the server may take away a coupon that the first one
 * has used up, and a restart forgets the slot.
 */
export function orderText(lines: readonly CartItem[]): string {
  const texts = lines.map((line) =>
    [
      line.type,
      line.sku_id,
      line.subscription_id,
      Boolean(line.is_reward_sku),
      line.quantity,
      line.delivery_date,
    ].join(),
  );
  return JSON.stringify(texts.sort());
}
