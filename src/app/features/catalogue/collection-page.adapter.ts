/*
 * Gives collection pages their view of the store and keeps track of the page that asked last.
 * Fetching names the reader and dispatches the request; isHeldFor then tells a page whether the
 * state is still its own or another has asked since.
 */
import { Injectable, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { fetchCollectionPageDataAction } from './store/collection.actions';
import {
  selectCollectionError,
  selectCollectionLoading,
  selectCollectionPageData,
  selectCollectionWidgets,
} from './store/collection.selectors';

@Injectable({ providedIn: 'root' })
export class CollectionPageAdapter {
  private readonly store = inject(Store);

  readonly isLoading$ = this.store.select(selectCollectionLoading);
  readonly isError$ = this.store.select(selectCollectionError);
  readonly collectionPageData$ = this.store.select(selectCollectionPageData);
  readonly widgets$ = this.store.select(selectCollectionWidgets);

  /** All collection pages that are open share one slice: it holds what was asked for last. */
  private readonly latestReader = signal<object | undefined>(undefined);

  fetchCollectionPageData(reader: object, collectionId: string, subCategory?: string): void {
    // Set ahead of the dispatch, so the new reader is known before any state changes for it.
    this.latestReader.set(reader);
    this.store.dispatch(fetchCollectionPageDataAction({ collectionId, subCategory }));
  }

  /**
   * Object identity decides, so two pages showing the same collection id still count as different
   * readers.
   */
  isHeldFor(reader: object): boolean {
    return this.latestReader() === reader;
  }
}
