import { Injectable, inject } from '@angular/core';
import { SECOND_DB } from '../../core/storage/db.service';
import { STORAGE_KEYS } from '../../core/storage/storage-keys';
import { CartTabs } from './cart-tabs';
import type { StoredCart } from './cart.records';

/** The cart on the device, which outlives the app. */
@Injectable({ providedIn: 'root' })
export class CartCopy {
  private readonly dbService = inject(SECOND_DB);
  private readonly cartTabs = inject(CartTabs);

  private latest: StoredCart | null = null;
  private allowWriting!: () => void;
  /** A quick tap at start must not replace the cart that hasn't been read yet. */
  private writing = new Promise<void>((resolve) => (this.allowWriting = resolve));

  async read(): Promise<StoredCart | null> {
    const cart = await this.dbService.getData<StoredCart>(STORAGE_KEYS.CART);
    this.allowWriting();
    return cart;
  }

  write(cart: StoredCart): void {
    this.replace(cart);
  }

  clear(): void {
    this.replace(null);
  }

  /** One after the other, and only the newest of those that wait. */
  private replace(cart: StoredCart | null): void {
    this.latest = cart;
    this.cartTabs.tell(cart);
    this.writing = this.writing.then(async () => {
      if (this.latest !== cart) return;
      if (cart) await this.dbService.setData(STORAGE_KEYS.CART, cart);
      else await this.dbService.removeData(STORAGE_KEYS.CART);
    });
  }
}
