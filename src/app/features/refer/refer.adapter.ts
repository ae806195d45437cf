/*
 * Stands between the pages and the store, so that they need to know neither actions nor selectors.
 * The streams carry state out and the methods dispatch requests in. The methods return nothing; a
 * caller sees the outcome in the streams.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import * as actions from './store/refer.actions';
import * as selectors from './store/refer.selectors';

@Injectable({ providedIn: 'root' })
export class ReferAdapter {
  private readonly store = inject(Store);

  readonly referrerData$ = this.store.select(selectors.selectReferrerData);
  readonly refereeGiftApplyData$ = this.store.select(selectors.selectRefereeGiftApplyData);
  /**
   * Emits the current value on subscription, which the signals made with requireSync depend on.
   */
  readonly isLoading$ = this.store.select(selectors.selectReferIsLoading);
  readonly refereeDelightInfo$ = this.store.select(selectors.selectRefereeDelightInfo);

  fetchReferrerData(): void {
    this.store.dispatch(actions.fetchReferrerDataRequestAction());
  }

  applyRefereeGiftCode(giftCode: string): void {
    this.store.dispatch(actions.applyRefereeGiftCodeRequestAction({ giftCode }));
  }

  clearStoreData(): void {
    this.store.dispatch(actions.clearStoreDataRequestAction());
  }

  clearRefereeDelightData(): void {
    this.store.dispatch(actions.clearRefereeDelightDataRequestAction());
  }
}
