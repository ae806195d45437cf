/*
 * Answers each fetch action with a request for the explore page and hands the parsed result to the
 * reducer as an action.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { catchError, map, of, switchMap } from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import { readCataloguePage } from '../../widgets/read-catalogue-page';
import {
  fetchSearchExploreWidgetsAction,
  fetchSearchExploreWidgetsCompleteAction,
  noopAction,
} from './search-explore.actions';

@Injectable()
export class SearchExploreEffects {
  private readonly actions$ = inject(Actions);
  private readonly apiService = inject(ApiService);

  /**
   * A new fetch cancels the one still running. Errors are caught inside the inner stream, those of
   * parsing included: caught outside, the first failure would end the handling of later fetches.
   */
  readonly fetchSearchExploreWidgets$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchSearchExploreWidgetsAction),
      switchMap(() =>
        this.apiService.get<unknown>({ path: 'SEARCH_HOME' }).pipe(
          map((answer) =>
            fetchSearchExploreWidgetsCompleteAction({ data: readCataloguePage(answer) }),
          ),
          catchError(() => of(noopAction())),
        ),
      ),
    ),
  );
}
