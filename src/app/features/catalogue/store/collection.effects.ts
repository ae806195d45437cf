/*
 * Answers a request for a collection page with the loader's actions, or with the error action.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { catchError, of, switchMap } from 'rxjs';
import {
  fetchCollectionPageDataAction,
  fetchCollectionPageDataCompleteAction,
  fetchCollectionPageDataErrorAction,
} from './collection.actions';
import { ListingPageLoader } from './listing-page';

@Injectable()
export class CollectionEffects {
  private readonly actions$ = inject(Actions);
  private readonly listingPages = inject(ListingPageLoader);

  /**
   * The subCategory travels as 'filter-id' and is an empty string when none was given. A newer
   * request cancels the older one, and the inner catch keeps the effect alive after a failure.
   */
  readonly fetchCollectionPage$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchCollectionPageDataAction),
      switchMap(({ collectionId, subCategory = '' }) =>
        this.listingPages
          .fetch(
            'COLLECTION_PAGE',
            collectionId,
            { 'filter-id': subCategory },
            fetchCollectionPageDataCompleteAction,
          )
          .pipe(catchError(() => of(fetchCollectionPageDataErrorAction()))),
      ),
    ),
  );
}
