import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { catchError, map, of, switchMap } from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import type { AboutPageData } from '../about.records';
import * as actions from './about.actions';

@Injectable()
export class AboutEffects {
  private readonly actions$ = inject(Actions);
  private readonly apiService = inject(ApiService);

  readonly fetchAboutData$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.fetchAboutDataRequestAction),
      switchMap(() =>
        this.apiService.get<AboutPageData | null>({ path: 'ABOUT' }).pipe(
          map((payload) => actions.fetchAboutDataRequestSuccessAction({ payload })),
          catchError((error: unknown) => of(actions.fetchAboutDataErrorAction({ error }))),
        ),
      ),
    ),
  );
}
