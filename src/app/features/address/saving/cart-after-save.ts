import { Injectable, inject } from '@angular/core';
import { filter, take } from 'rxjs';
import { CartAdapter } from '../../cart/cart.adapter';
import { AddressPageAdapter } from '../address-page.adapter';

/** The cart asks for an address until it is checked again, also when the saving page was left. */
@Injectable({ providedIn: 'root' })
export class CartAfterSave {
  private readonly addressAdapter = inject(AddressPageAdapter);
  private readonly cartAdapter = inject(CartAdapter);

  /** Once this save has its answer. */
  check(save: number): void {
    this.addressAdapter.saves$
      .pipe(
        filter(({ answered }) => answered >= save),
        take(1),
        filter(({ isAccepted }) => isAccepted),
      )
      .subscribe(() => this.cartAdapter.validateCart());
  }
}
