/*
 * Loads the list of all categories on request and checks it before it reaches the store.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { catchError, map, of, switchMap } from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import { needs } from '../../../core/api/usable-answer';
import type { CategoryListPage } from '../catalogue.records';
import { readCategoryList } from '../read-category-list';
import {
  fetchCategoryListPageDataAction,
  fetchCategoryListPageDataCompleteAction,
  fetchCategoryListPageDataErrorAction,
} from './category-list.actions';

@Injectable()
export class CategoryListEffects {
  private readonly actions$ = inject(Actions);
  private readonly apiService = inject(ApiService);

  /**
   * An answer that readCategoryList throws on ends in the catch like a failed request, and both
   * become the error action. The catch belongs inside switchMap: there it ends one request, while
   * the effect goes on listening.
   */
  readonly fetchCollectionPage$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchCategoryListPageDataAction),
      switchMap(() =>
        this.apiService.get<CategoryListPage>({ path: 'CATEGORY_LIST' }).pipe(
          needs('widgets'),
          map((answer) => fetchCategoryListPageDataCompleteAction(readCategoryList(answer))),
          catchError(() => of(fetchCategoryListPageDataErrorAction())),
        ),
      ),
    ),
  );
}
