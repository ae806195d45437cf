/*
 * Looks in the second database for records of checkouts and captures without an answer, and
 * imports the code that deals with them only when there are some. Orders are checked before
 * captures.
 */
import { Injectable, Injector, inject } from '@angular/core';
import { SECOND_DB } from '../../core/storage/db.service';
import { STORAGE_KEYS } from '../../core/storage/storage-keys';

/** What an earlier run has left open: only whoever has such money loads the code for it. */
@Injectable({ providedIn: 'root' })
export class UnansweredMoney {
  private readonly injector = inject(Injector);
  private readonly dbService = inject(SECOND_DB);

  async settle(): Promise<void> {
    if (await this.isKept(STORAGE_KEYS.UNANSWERED_CHECKOUT)) {
      const { OrderWatch } = await import('./order-watch');
      // Not awaited, so the look at the order doesn't hold up the captures below.
      void this.injector.get(OrderWatch).look();
    }
    if (await this.isKept(STORAGE_KEYS.UNANSWERED_CAPTURE)) {
      const { PaymentCapture } = await import('./payment-capture');
      await this.injector.get(PaymentCapture).settle();
    }
  }

  /**
   * Any record under the place counts, whoever's it is.
   */
  private async isKept(place: string): Promise<boolean> {
    return (await this.dbService.findData(place)).size > 0;
  }
}
