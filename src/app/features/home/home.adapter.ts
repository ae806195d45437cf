import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import {
  selectBlockAppGlobally,
  selectIsOutsideServedArea,
} from '../../core/config/store/miscellaneous.selectors';
import { CartAdapter } from '../cart/cart.adapter';
import { fetchHomeRequestAction, toggleGiftIcon } from './store/home.actions';
import { selectHomeLoader, selectHomeWidgets } from './store/home.selectors';

@Injectable({ providedIn: 'root' })
export class HomeAdapter {
  private readonly store = inject(Store);

  readonly loader$ = this.store.select(selectHomeLoader);
  readonly widgets$ = this.store.select(selectHomeWidgets);
  readonly blockAppGlobally$ = this.store.select(selectBlockAppGlobally);
  readonly isUserNSA$ = this.store.select(selectIsOutsideServedArea);
  readonly isCartEmpty$ = inject(CartAdapter).isCartEmpty$;

  private isAskedAhead = false;

  /** Asks while the page's code is still on its way; the page's own first request is then this one. */
  fetchAhead(): void {
    if (this.isAskedAhead) return;
    this.isAskedAhead = true;
    this.store.dispatch(fetchHomeRequestAction());
  }

  fetchHomePage(): void {
    if (!this.isAskedAhead) this.store.dispatch(fetchHomeRequestAction());
    this.isAskedAhead = false;
  }

  toggleGiftIcon(flag: boolean): void {
    this.store.dispatch(toggleGiftIcon({ data: flag }));
  }
}
