/*
 * Stands between the account closing code and the store: two streams bring the help template and
 * the interaction id out, and two methods dispatch changes. The wallet and cart features keep
 * their own state.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { setCartModied } from '../cart/store/cart.actions';
import { setFaqListCloseAccount } from '../support/store/faq.actions';
import {
  selectCloseAccountNodeTemplate,
  selectInteractionId,
} from '../support/store/self-serve.selectors';
import type { SupportNode } from '../support/support.records';
import { fetchBalanceRequestAction } from '../wallet/store/wallet.actions';

@Injectable()
export class CloseAccountAdapter {
  private readonly store = inject(Store);

  readonly faqCloseAccountSelfServe$ = this.store.select(selectCloseAccountNodeTemplate);
  readonly selectInteractionId$ = this.store.select(selectInteractionId);

  /** What was paid out is no longer there to spend. */
  refreshWallet(): void {
    this.store.dispatch(fetchBalanceRequestAction());
    // Marks the cart as changed too, alongside the new balance request.
    this.store.dispatch(setCartModied({ value: true }));
  }

  /**
   * Passes undefined on as it is when called without a node.
   */
  setFaqListCloseAccount(faqData?: SupportNode): void {
    this.store.dispatch(setFaqListCloseAccount({ faqData }));
  }
}
