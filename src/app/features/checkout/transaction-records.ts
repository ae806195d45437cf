import { inject } from '@angular/core';
import { ONE_DAY_MS } from '../../core/constants/dates';
import { UserService } from '../../core/session/user.service';
import { SECOND_DB } from '../../core/storage/db.service';
import { beginOf, customerOf } from './payment-transaction';

const KEPT_DAYS = 30;

/**
 * Records of transactions whose outcome nobody has told yet. Each has a place of its own, so that
 * two tabs can't overwrite each other's; they outlive a sign-out, and only their customer sees them.
 */
export abstract class TransactionRecords<T> {
  private readonly dbService = inject(SECOND_DB);
  private readonly userService = inject(UserService);

  /** How the keys of these records begin. */
  protected abstract readonly place: string;
  protected abstract transactionOf(record: T): string;

  /** False when it can be kept nowhere: then nothing may begin that has to be remembered. */
  keep(record: T): Promise<boolean> {
    return this.dbService.setData(`${this.place}/${this.transactionOf(record)}`, record);
  }

  /** Those of the customer who is signed in. */
  async own(): Promise<T[]> {
    const customer = String(this.userService.getUser().id ?? '');
    const records = [...(await this.dbService.findData<T>(this.place)).values()];
    return records.filter((record) => {
      const transactionId = this.transactionOf(record);
      const isRecent = Date.now() - beginOf(transactionId) < KEPT_DAYS * ONE_DAY_MS;
      return isRecent && customerOf(transactionId) === customer;
    });
  }

  async forget(transactionId: string): Promise<void> {
    for (const [key, record] of await this.dbService.findData<T>(this.place)) {
      if (this.transactionOf(record) === transactionId) await this.dbService.removeData(key);
    }
  }
}
