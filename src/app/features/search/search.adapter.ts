import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { selectSearchExploreWidgets } from './store/search-explore.selectors';

@Injectable({ providedIn: 'root' })
export class SearchAdapter {
  private readonly store = inject(Store);

  readonly homeWidgets$ = this.store.select(selectSearchExploreWidgets);
}
