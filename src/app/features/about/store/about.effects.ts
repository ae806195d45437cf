/*
 * Answers each request for the about data with a call to the API and ends it in a success or an
 * error action. The widgets already in the store matter twice: they fill in for an answer that has
 * none, and they keep a failure from being told to the user.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { catchError, map, of, switchMap } from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import { PageErrors } from '../../../core/api/page-errors';
import { needs } from '../../../core/api/usable-answer';
import type { AboutPageData } from '../about.records';
import * as actions from './about.actions';
import { selectAboutWidgets } from './about.selectors';

@Injectable()
export class AboutEffects {
  private readonly actions$ = inject(Actions);
  private readonly apiService = inject(ApiService);
  private readonly pageErrors = inject(PageErrors);
  /**
   * A signal, so the handlers read the widgets as they are when the answer arrives, not when the
   * request began.
   */
  private readonly widgets = inject(Store).selectSignal(selectAboutWidgets);

  /**
   * A new request drops the one still running. Errors are caught inside the inner stream, as one
   * that reached the outer stream would end its handling of requests.
   */
  readonly fetchAboutData$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.fetchAboutDataRequestAction),
      switchMap(() =>
        this.apiService.get<AboutPageData>({ path: 'ABOUT' }).pipe(
          needs(),
          // A new banner leaves the rest as it was.
          map((answer) => ({ ...answer, widgets: answer.widgets ?? this.widgets() })),
          map((payload) => actions.fetchAboutDataRequestSuccessAction({ payload })),
          catchError((error: unknown) => {
            // What an earlier visit has brought is better than an error.
            if (!this.widgets().length) this.pageErrors.tellRefusal('ABOUT', error);
            return of(actions.fetchAboutDataErrorAction({ error }));
          }),
        ),
      ),
    ),
  );
}
