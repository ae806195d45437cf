import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import {
  selectBlockAppGlobally,
  selectIsUserNSA,
} from '../../core/config/store/miscellaneous.selectors';

@Injectable({ providedIn: 'root' })
export class HomeAdapter {
  private readonly store = inject(Store);

  readonly blockAppGlobally$ = this.store.select(selectBlockAppGlobally);
  readonly isUserNSA$ = this.store.select(selectIsUserNSA);
}
