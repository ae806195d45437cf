/*
 * Gives category pages their view of the store and remembers which page asked last. A page passes
 * itself as the reader when it fetches, and can later ask whether the shared state is still its
 * own.
 */
import { Injectable, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { fetchCategoryPageDataAction } from './store/category-details.actions';
import {
  selectCategoryDetailsError,
  selectCategoryDetailsLoading,
  selectCategoryDetailsWidgets,
  selectCategoryPageData,
} from './store/category-details.selectors';

@Injectable({ providedIn: 'root' })
export class CategoryPageAdapter {
  private readonly store = inject(Store);

  readonly isLoading$ = this.store.select(selectCategoryDetailsLoading);
  readonly isError$ = this.store.select(selectCategoryDetailsError);
  readonly categoryPageData$ = this.store.select(selectCategoryPageData);
  readonly widgets$ = this.store.select(selectCategoryDetailsWidgets);

  /** All category pages that are open share one slice: it holds what was asked for last. */
  private readonly latestReader = signal<object | undefined>(undefined);

  fetchCategoryPageData(reader: object, categoryId: string, subCategory?: string): void {
    // Noted before the dispatch, so isHeldFor already answers for the new reader when the store
    // reacts.
    this.latestReader.set(reader);
    this.store.dispatch(fetchCategoryPageDataAction({ categoryId, subCategory }));
  }

  /**
   * Compares by identity and reads a signal, so a computed that calls it follows a change of
   * reader. Before the first fetch it is false for any reader.
   */
  isHeldFor(reader: object): boolean {
    return this.latestReader() === reader;
  }
}
