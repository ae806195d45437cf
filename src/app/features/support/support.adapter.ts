import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { selectOrdersGetHelpTemplateId } from './store/self-serve.selectors';

@Injectable({ providedIn: 'root' })
export class SupportAdapter {
  private readonly store = inject(Store);

  readonly ordersGetHelpId$ = this.store.select(selectOrdersGetHelpTemplateId());
}
