/*
 * Gives components the explore widgets and their loading flag as store streams. A fetch is only
 * dispatched here: it returns nothing, and its outcome shows up in those two streams.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { fetchSearchExploreWidgetsAction } from './store/search-explore.actions';
import {
  selectSearchExploreLoading,
  selectSearchExploreWidgets,
} from './store/search-explore.selectors';

@Injectable({ providedIn: 'root' })
export class SearchExploreAdapter {
  private readonly store = inject(Store);

  readonly widgets$ = this.store.select(selectSearchExploreWidgets);
  readonly loadingWidgets$ = this.store.select(selectSearchExploreLoading);

  fetchWidgets(): void {
    this.store.dispatch(fetchSearchExploreWidgetsAction());
  }
}
