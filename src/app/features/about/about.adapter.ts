/*
 * Stands between the about feature's components and the store: state goes out as observables, and
 * requests come in as method calls that dispatch actions.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { fetchAboutDataRequestAction, updateAccordionState } from './store/about.actions';
import * as selectors from './store/about.selectors';

@Injectable({ providedIn: 'root' })
export class AboutAdapter {
  private readonly store = inject(Store);

  readonly isLoading$ = this.store.select(selectors.selectAboutIsLoading);
  readonly bannerImage$ = this.store.select(selectors.selectAboutBannerImage);
  readonly widgets$ = this.store.select(selectors.selectAboutWidgets);

  /**
   * Returns before any data has come; the outcome shows in the streams above.
   */
  fetchAboutData(): void {
    this.store.dispatch(fetchAboutDataRequestAction());
  }

  updateAccordion(id: string): void {
    this.store.dispatch(updateAccordionState({ id }));
  }
}
