import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { setFaqListCloseAccount } from '../support/store/faq.actions';
import {
  selectCloseAccountNodeTemplate,
  selectInteractionId,
} from '../support/store/self-serve.selectors';
import type { SupportNode } from '../support/support.records';

@Injectable()
export class CloseAccountAdapter {
  private readonly store = inject(Store);

  readonly faqCloseAccountSelfServe$ = this.store.select(selectCloseAccountNodeTemplate);
  readonly selectInteractionId$ = this.store.select(selectInteractionId);

  setFaqListCloseAccount(faqData?: SupportNode): void {
    this.store.dispatch(setFaqListCloseAccount({ faqData }));
  }
}
