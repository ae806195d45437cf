/*
 * Stands between the category list and the NgRx store. Four streams read the state through
 * selectors, and one method dispatches the request for it. That method returns nothing, so its
 * outcome is seen through the streams.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { fetchCategoryListPageDataAction } from './store/category-list.actions';
import {
  selectCategoryListError,
  selectCategoryListLoading,
  selectCategoryListPageData,
  selectCategoryListWidgets,
} from './store/category-list.selectors';

@Injectable({ providedIn: 'root' })
export class CategoryListAdapter {
  private readonly store = inject(Store);

  readonly isLoading$ = this.store.select(selectCategoryListLoading);
  readonly isError$ = this.store.select(selectCategoryListError);
  readonly categoryListPageData$ = this.store.select(selectCategoryListPageData);
  readonly categoryListWidgets$ = this.store.select(selectCategoryListWidgets);

  /**
   * Dispatches on each call, without looking at what the store holds already.
   */
  fetchCategoryListPageData(): void {
    this.store.dispatch(fetchCategoryListPageDataAction());
  }
}
