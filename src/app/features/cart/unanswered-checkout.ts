import { Injectable, inject } from '@angular/core';
import { SECOND_DB } from '../../core/storage/db.service';
import { STORAGE_KEYS } from '../../core/storage/storage-keys';
import type { CartRequestBody } from './cart.records';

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
  async keep(body: CartRequestBody, newTransactionId: string): Promise<string> {
    const order = orderText(body);
    const kept = await this.dbService.getData<Kept>(STORAGE_KEYS.UNANSWERED_CHECKOUT);
    if (kept?.order === order) return kept.transactionId;
    const transactionId = newTransactionId;
    await this.dbService.setData(STORAGE_KEYS.UNANSWERED_CHECKOUT, { transactionId, order });
    return transactionId;
  }

  async forget(): Promise<void> {
    await this.dbService.removeData(STORAGE_KEYS.UNANSWERED_CHECKOUT);
  }
}

/** What the customer orders. The cart's id and prices may change between two tries. */
export function orderText({ items, coupon_code, selected_slot_id }: CartRequestBody): string {
  const lines = items.map((line) =>
    [
      line.type,
      line.sku_id,
      line.subscription_id,
      line.is_reward_sku,
      line.quantity,
      line.delivery_date,
    ].join(),
  );
  return JSON.stringify([lines.sort(), coupon_code, selected_slot_id]);
}
