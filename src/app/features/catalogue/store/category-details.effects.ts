/*
 * Answers a request for a category page with the loader's actions, or with the error action.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { catchError, of, switchMap } from 'rxjs';
import {
  fetchCategoryPageDataAction,
  fetchCategoryPageDataCompleteAction,
  fetchCategoryPageDataErrorAction,
} from './category-details.actions';
import { ListingPageLoader } from './listing-page';

@Injectable()
export class CategoryDetailsEffects {
  private readonly actions$ = inject(Actions);
  private readonly listingPages = inject(ListingPageLoader);

  /**
   * A new request cancels the one under way, so a late answer can't replace a newer page. The
   * catch sits on the inner stream, since on the outer one the first failure would complete the
   * effect.
   */
  readonly fetchCategoryPage$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchCategoryPageDataAction),
      switchMap(({ categoryId, subCategory = '' }) =>
        this.listingPages
          .fetch(
            'CATEGORY_PAGE',
            categoryId,
            { 'l2-category-id': subCategory },
            fetchCategoryPageDataCompleteAction,
          )
          .pipe(catchError(() => of(fetchCategoryPageDataErrorAction()))),
      ),
    ),
  );
}
