import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import {
  selectBlockAppGlobally,
  selectIsOutsideServedArea,
} from '../../core/config/store/miscellaneous.selectors';
import { CartAdapter } from '../cart/cart.adapter';
import { fetchHomeRequestAction, toggleGiftIcon } from './store/home.actions';
import { selectHomeLoader, selectHomeWidgets, selectShowGiftIcon } from './store/home.selectors';

/** From the early request to the page on a slow phone. */
const FRESH_MS = 5000;

@Injectable({ providedIn: 'root' })
export class HomeAdapter {
  private readonly store = inject(Store);

  readonly loader$ = this.store.select(selectHomeLoader);
  readonly showGiftIcon$ = this.store.select(selectShowGiftIcon);
  readonly widgets$ = this.store.select(selectHomeWidgets);
  readonly blockAppGlobally$ = this.store.select(selectBlockAppGlobally);
  readonly isUserNSA$ = this.store.select(selectIsOutsideServedArea);
  readonly isCartEmpty$ = inject(CartAdapter).isCartEmpty$;

  private readonly isLoading = this.store.selectSignal(selectHomeLoader);
  private readonly widgets = this.store.selectSignal(selectHomeWidgets);
  private askedAheadAt?: number;

  /** Asks while the page's code is still on its way; the page's own first request is then this one. */
  fetchAhead(): void {
    if (this.isAskedAhead()) return;
    this.askedAheadAt = Date.now();
    this.store.dispatch(fetchHomeRequestAction());
  }

  fetchHomePage(): void {
    if (!this.isAskedAhead()) this.store.dispatch(fetchHomeRequestAction());
    this.askedAheadAt = undefined;
  }

  /** A start that led elsewhere leaves an answer behind that is old by the time home opens. */
  private isAskedAhead(): boolean {
    if (this.askedAheadAt === undefined) return false;
    if (this.isLoading()) return true;
    // A failed one is no answer: a page that is opened by a retry asks for itself.
    return !!this.widgets()?.length && Date.now() - this.askedAheadAt < FRESH_MS;
  }

  toggleGiftIcon(flag: boolean): void {
    this.store.dispatch(toggleGiftIcon({ data: flag }));
  }
}
