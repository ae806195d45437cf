import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';

@Injectable({ providedIn: 'root' })
export class CartService {
  private readonly anonymousPrompts = new Subject<boolean>();
  /** True asks a customer who isn't signed in to do so before adding to the cart. */
  readonly showAnonymousAtcModal$ = this.anonymousPrompts.asObservable();

  private cartId = '';

  getCartId(): string {
    return this.cartId;
  }

  setCartId(id: string): void {
    this.cartId = id;
  }

  openAnonymousAtcModal(): void {
    this.anonymousPrompts.next(true);
  }

  closeAnonymousAtcModal(): void {
    this.anonymousPrompts.next(false);
  }

  /** Nothing is kept yet that could be brought back. */
  updateStoreWithCart(): Promise<void> {
    return Promise.resolve();
  }
}
