import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { setInteractionData } from './store/self-serve.actions';
import { selectInteractionId, selectOrdersGetHelpTemplateId } from './store/self-serve.selectors';

@Injectable({ providedIn: 'root' })
export class SupportAdapter {
  private readonly store = inject(Store);

  readonly ordersGetHelpId$ = this.store.select(selectOrdersGetHelpTemplateId());
  /** What the customer does in the help, complaints included, is told under one id. */
  readonly interactionId$ = this.store.select(selectInteractionId);

  beginInteraction(): void {
    this.store.dispatch(setInteractionData({}));
  }
}
